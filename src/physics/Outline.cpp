#include "physics/Outline.h"

#include "core/PointMath.h"
#include "core/Triangulate.h"

namespace {

constexpr double samePlace = 0.01;  // pixels

bool IsCorner(Point before, Point point, Point after) {
    const Point chord = after - before;
    return std::abs(Cross(chord, point - before)) > samePlace * Length(chord);
}

// True when c and d lie on different sides of the line through a and b.
bool Separates(Point a, Point b, Point c, Point d) {
    return Cross(b - a, c - a) * Cross(b - a, d - a) < 0;
}

}  // namespace

Outline::Points Outline::GetCorners(Points points) {
    for (size_t i = 0; i < points.size() && points.size() >= 3;) {
        const size_t count = points.size();
        if (IsCorner(points[(i + count - 1) % count], points[i], points[(i + 1) % count]))
            ++i;
        else
            points.erase(points.begin() + std::ptrdiff_t(i));
    }
    return points;
}

bool Outline::IsDegenerate(const Points& points) {
    return points.size() < 3 || std::abs(Triangulate::area(points)) < samePlace * samePlace;
}

bool Outline::IsClockwise(const Points& points) {
    return Triangulate::area(points) > 0;
}

bool Outline::IsSimple(const Points& points) {
    const Points corners = GetCorners(points);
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
    return IsSimple(points) && Triangulate::process(GetCorners(points));
}
