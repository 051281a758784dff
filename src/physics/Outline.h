// Tests of a closed outline, before it is cut into shapes.
#pragma once
#include <vector>

#include "core/Point.h"

class Outline {
public:
    using Points = std::vector<Point>;

    static bool IsDegenerate(const Points& points);  // it encloses nothing
    static bool IsClockwise(const Points& points);   // as seen
    static bool IsSimple(const Points& points);      // no edge crosses another
    static bool CanBeSolid(const Points& points);    // either way round
};
