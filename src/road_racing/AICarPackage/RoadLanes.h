// The eight lanes between which rivals and traffic choose, from left to right.
#pragma once

class RoadLanes {
public:
    static constexpr int numLanes = 8;

    static int GetRandomLane();
    static double GetLaneXPos(int lane, double z);
};
