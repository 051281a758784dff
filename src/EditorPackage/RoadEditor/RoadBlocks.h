// The simple kinds of road blocks.
#pragma once
#include "EditorPackage/RoadEditor/RoadBlockBase.h"

// Sets the width, with a ramp before the block.
class RoadBlock_Width : public RoadBlockBase {
public:
    RoadBlock_Width();
    void CreateRoadSegment(Road& road) override;
};

// Lays the pattern of a road surface.
class RoadBlock_Surface : public RoadBlockBase {
public:
    RoadBlock_Surface();
    void CreateRoadSegment(Road& road) override;
};

// Sets the ground beside the road.
class RoadBlock_Edge : public RoadBlockBase {
public:
    RoadBlock_Edge();
    void CreateRoadSegment(Road& road) override;
};

// Keeps riders on the road on some sides.
class RoadBlock_SolidEdge : public RoadBlockBase {
public:
    RoadBlock_SolidEdge();
    void CreateRoadSegment(Road& road) override;
};

class RoadBlock_Weather : public RoadBlockBase {
public:
    RoadBlock_Weather();
    void CreateRoadSegment(Road& road) override;
};

// The level's backdrop, times and rivals; where there are several, the last one counts.
class RoadBlock_LevelInfo : public RoadBlockBase {
public:
    RoadBlock_LevelInfo();
    void FullColumnPostCreate(Road& road) override;
};

// Where traffic comes from: the traffic generator reads it.
class RoadBlock_Aizone : public RoadBlockBase {
public:
    RoadBlock_Aizone();
};

// A caption for whoever edits the road.
class RoadBlock_Label : public RoadBlockBase {
public:
    RoadBlock_Label();
};

// Kept for old roads; it changes nothing.
class RoadBlock_Rotation : public RoadBlockBase {
public:
    RoadBlock_Rotation();
};
