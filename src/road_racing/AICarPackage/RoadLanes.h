// The eight lanes between which rivals and traffic choose, from left to right.
#pragma once

class RoadLanes {
public:
    static constexpr int numLanes = 8;
    // Kept free on either side: this share of the half width, and at least so much.
    static constexpr double edgeOffsetMultiplier = 0.3, edgeOffsetMin = 300;

    static int GetRandomLane();
    static double GetLaneXPos(int lane, double z);

    // One tick's move from x toward a lane: at `xvel` from afar, at a tenth of it close by.
    static double EaseToward(double x, double laneX, double xvel);
};
