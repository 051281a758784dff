// What the randomisers do to single blocks. All draw random numbers that differ in every run.
#pragma once

class RoadBlockBase;
class RoadBlock_SplineHeight;

class WidthTools {
public:
    static void MakeRandomPushFromEditor(RoadBlockBase& block, double minWidth, double maxWidth,
                                         double minChangeDist, double maxChangeDist);
};

class BendTools {
public:
    // In degrees for the whole block.
    static void MakeRandomFromEditor(RoadBlockBase& block, double left, double right);
    // From a to b degrees a segment. A bias of 1 makes it turn right, one of -1 left.
    static void MakeRandomPushFromEditor(RoadBlockBase& block, double a, double b, double bias);
};

class HeightTools {
public:
    struct Hills {
        double heightRange, frequency, smoothness;  // each from 0 to 1
        double slope;                               // from one point to the next, in the block's scale
    };
    // Replaces the points from a to b, which are shares of the block. The live road follows at once.
    static void MakeRandomRoadFromEditor(RoadBlock_SplineHeight& block, double a, double b, Hills hills);
};
