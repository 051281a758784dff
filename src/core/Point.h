// A place or a distance in the plane.
#pragma once

struct Point {
    double x = 0, y = 0;

    bool operator==(const Point&) const = default;
};

// The place that lies `share` of the way from a to b.
constexpr Point PointBetween(Point a, Point b, double share) {
    return {a.x + (b.x - a.x) * share, a.y + (b.y - a.y) * share};
}
