// The slope of the ground at a place, for objects that are to stand on it.
#pragma once
#include "level/LevelBase.h"

class SurfaceAngle {
public:
    // In radians: the direction of the first edge that passes near the place, among the lines whose material
    // takes a snap. 0 without one.
    static double GetNearestLineRotation(const EdLineList& lines, double x, double y);

    // Where the point falls on the line through two others: 0 at the first, 1 at the second, and on beyond
    // them. Not a number when the two are the same.
    static double ClosestPointOnLine(double x0, double y0, double x1, double y1, double px, double py);
};
