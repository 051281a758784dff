// The strip along the edges of a closed outline that run to the right.
#pragma once
#include <vector>

#include "core/Point.h"

struct PolygonStrip {
    // It reaches so far above and below each edge, but not out of the outline where that is thinner.
    PolygonStrip(const std::vector<Point>& outline, double above, double below);

    // Its edges, point over point. Between two pieces of it they don't run to the right.
    std::vector<Point> upper, lower;
};
