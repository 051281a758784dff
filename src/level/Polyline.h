// The geometry of a row of points: of an outline, or of a way to travel along.
//
// A closed one has a last edge, which leads from the last point back to the first.
#pragma once
#include <cstddef>
#include <vector>

#include "core/Point.h"
#include "core/Rectangle.h"

class Polyline {
public:
    using Points = std::vector<Point>;

    // Grows a rectangle until the point lies in it or on its right or bottom edge.
    static void Inflate(Rectangle& rectangle, Point point);
    // One unit at the first point, grown by all the others.
    static Rectangle GetBounds(const Points& points);

    // All of these go by the closed outline.
    //
    // Without the points that lie on the one before.
    static Points WithoutRepeats(Points points);
    // Without those on the straight way between their neighbours, too: only such an outline can be cut into
    // triangles for certain.
    static Points GetCorners(Points points);
    static bool Contains(const Points& points, Point place);
    static bool IsNear(const Points& points, Point place, double tolerance);

    struct Lengths {
        double total = 0;
        std::vector<double> segments, ratios;  // of each edge, and its share of the total
    };
    static Lengths Measure(const Points& points, bool closed);

    // The point at t, from 0 to 1: by length, or with the same share of t for every edge.
    static Point GetPointByLength(const Points& points, const std::vector<double>& ratios, double t);
    static Point GetPointByEdge(const Points& points, double t, bool closed);

    // The same on the smooth curve through the points. It needs four: fewer give (0, 0).
    static constexpr size_t fewestCurvePoints = 4;
    static Point GetPointOnCurve(const Points& points, double t, bool closed);
};
