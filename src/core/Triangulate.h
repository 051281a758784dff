// Cuts a polygon into triangles by clipping its ears.
#pragma once
#include <optional>
#include <vector>

#include "core/Point.h"

class Triangulate {
public:
    // Three corners for each triangle. None for fewer than three points, points on one line or a point that
    // repeats. The outline may run either way round but must not cross itself.
    static std::optional<std::vector<Point>> process(const std::vector<Point>& outline);

    // Positive for an outline that runs clockwise as seen.
    static double area(const std::vector<Point>& outline);

    // True on the border too.
    static bool insideTriangle(Point a, Point b, Point c, Point p);
};
