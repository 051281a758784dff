#include "physics/Outline.h"

#include "core/PointMath.h"
#include "core/Triangulate.h"
#include "level/Polyline.h"

namespace {

constexpr double samePlace = 0.01;  // pixels

// True when c and d lie on different sides of the line through a and b.
bool Separates(Point a, Point b, Point c, Point d) {
    return SideOfWay(a, b, c) * SideOfWay(a, b, d) < 0;
}

}  // namespace

bool Outline::IsDegenerate(const Points& points) {
    return points.size() < 3 || std::abs(Triangulate::area(points)) < samePlace * samePlace;
}

bool Outline::IsClockwise(const Points& points) {
    return Triangulate::area(points) > 0;
}

bool Outline::IsSimple(const Points& points) {
    const Points corners = Polyline::GetCorners(points);
    for (size_t i = 0; i < corners.size(); ++i) {
        for (size_t j = i + 2; j < corners.size(); ++j) {
            const Point a = corners[i], b = corners[i + 1];
            const Point c = corners[j], d = corners[(j + 1) % corners.size()];
            if (Separates(a, b, c, d) && Separates(c, d, a, b)) return false;
        }
    }
    return true;
}

bool Outline::CanBeSolid(const Points& points) {
    return IsSimple(points) && Triangulate::process(Polyline::GetCorners(points));
}
