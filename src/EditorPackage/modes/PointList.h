// What the modes that edit lines do with a line's points. Places and reaches are in world units.
#pragma once
#include <span>
#include <string>
#include <vector>

#include "core/Point.h"

class PointList {
public:
    using Points = std::vector<Point>;

    // The index of a point that is nearer to the place than the reach, or -1.
    static int FindFirstPoint(const Points& points, Point place, double reach);
    static int FindLastPoint(const Points& points, Point place, double reach);

    // The index of the point at which the first edge starts that passes the place, or -1. Only a closed line
    // has an edge from its last point to its first.
    static int FindEdge(const Points& points, Point place, bool closed, double reach = 2);

    static Points Scaled(Points points, Point centre, double factor);

    // "0,0, 10,-4": whole numbers that count from the origin, as the vertices of a shape are written.
    static std::string GetVertexPairs(std::span<const Point> points, Point origin = {});
};
