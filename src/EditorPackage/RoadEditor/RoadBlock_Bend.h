// Turns the road: "bend_curve" degrees in all, spread evenly, positive to the right.

#pragma once
#include "EditorPackage/RoadEditor/RoadBlockBase.h"

class RoadBlock_Bend : public RoadBlockBase {
public:
    RoadBlock_Bend();

    double GetBlockChangeX() const;  // degrees a segment

    void CreateRoadSegment(Road& road) override;
    void ResetFullColumnPostCreate(Road&) override { donePostCreate = false; }
    void FullColumnPostCreate(Road& road) override;

private:
    inline static bool donePostCreate = false;  // the first bend lays out the road for all
};
