// Lines the road with scenery: the pictures of a billboard group, every "bb_freq" segments, with random
// places, sizes and choices that are the same on every ride.
#pragma once
#include "EditorPackage/RoadEditor/RoadBlockBase.h"

class RoadBlock_Billboard : public RoadBlockBase {
public:
    RoadBlock_Billboard();
    void CreateRoadSegment(Road& road) override;
    void ResetFullColumnPostCreate(Road&) override { donePostCreate = false; }
    void FullColumnPostCreate(Road& road) override;

private:
    inline static bool donePostCreate = false;  // the first block lifts the billboards of all
};
