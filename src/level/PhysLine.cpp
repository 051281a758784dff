#include "level/PhysLine.h"

#include <algorithm>

#include "core/Utils.h"
#include "objects/Collision.h"

namespace {

// True when any edge passes the test, the one from the last point back to the first included.
template <class Test>
bool AnyEdge(const std::vector<Point>& points, Test test) {
    for (size_t i = 0; i < points.size(); ++i)
        if (test(points[i], points[(i + 1) % points.size()])) return true;
    return false;
}

}  // namespace

void PhysLine::inflateRectByPoint(Rectangle& rectangle, Point point) {
    const double left = std::min(rectangle.x, point.x), right = std::max(rectangle.Right(), point.x);
    const double top = std::min(rectangle.y, point.y), bottom = std::max(rectangle.Bottom(), point.y);
    rectangle = {left, top, right - left, bottom - top};
}

void PhysLine::CalcBoundingRectangle() {
    boundingRectangle = points.empty() ? Rectangle() : Rectangle{points[0].x, points[0].y, 1, 1};
    for (Point point : points) inflateRectByPoint(boundingRectangle, point);
}

bool PhysLine::PointInPoly(double px, double py) {
    if (points.size() == 2) return PointOnLine(px, py, 2);
    CalcBoundingRectangle();
    if (!boundingRectangle.Contains({px, py})) return false;
    bool inside = false;
    AnyEdge(points, [&](Point a, Point b) {
        if (a.y > b.y) std::swap(a, b);
        const bool level = a.y <= py && py < b.y;  // without the lower end, which the next edge counts
        if (level && px < PointBetween(a, b, (py - a.y) / (b.y - a.y)).x) inside = !inside;
        return false;
    });
    return inside;
}

bool PhysLine::PointInConvexPoly(double px, double py) const {
    return !AnyEdge(points, [=](Point a, Point b) {
        return Utils::DotProduct(b.x - a.x, b.y - a.y, b.x - px, b.y - py) < 0;
    });
}

bool PhysLine::PointOnLine(double px, double py, double tolerance) const {
    return AnyEdge(points, [=](Point a, Point b) {
        const double t = Collision::ClosestPointOnLine(a.x, a.y, b.x, b.y, px, py);
        return t >= 0 && t <= 1 &&
               Utils::DistBetweenPoints(px, py, Collision::closestX, Collision::closestY) < tolerance;
    });
}

double PhysLine::CalculateLength(bool closed) {
    segmentLengths.clear();
    segmentRatios.clear();
    if (points.size() < 2) return 0;
    double total = 0;
    for (size_t i = 0; i < points.size() - (closed ? 0 : 1); ++i) {
        const Point a = points[i], b = points[(i + 1) % points.size()];
        total += segmentLengths.emplace_back(Utils::DistBetweenPoints(a.x, a.y, b.x, b.y));
    }
    for (double length : segmentLengths) segmentRatios.push_back(length / total);
    return total;
}

Point PhysLine::GetInterpolatedPoint1(double t, bool closed) {
    CalculateLength(closed);
    double start = 0;
    for (size_t i = 0; i < segmentRatios.size(); ++i) {
        const double end = start + segmentRatios[i];
        if (t >= start && t <= end && end > start)
            return PointBetween(points[i], points[(i + 1) % points.size()], (t - start) / (end - start));
        start = end;
    }
    return {};
}

Point PhysLine::GetInterpolatedPoint(double t, bool closed, bool spline) const {
    if (spline) return GetPointOnCatmullRom(t, closed);
    if (points.empty()) return {};
    const int last = int(points.size()) - 1;
    const double along = t * (closed ? last + 1 : last);
    const int edge = std::clamp(ToInt(along), 0, last);
    return PointBetween(points[size_t(edge)], points[size_t(edge + 1) % points.size()], along - edge);
}

Point PhysLine::GetPointOnCatmullRom(double t, bool closed) const {
    const int count = int(points.size());
    if (count < 4) return {};
    const double along = std::min(count * t, double(count - 1));
    const int stretch = std::clamp(ToInt(along), 0, count - 1);
    const auto at = [&](int offset) {
        return points[size_t(closed ? Utils::AddIntAndLoop(0, count - 1, stretch, offset)
                                    : std::clamp(stretch + offset, 0, count - 1))];
    };
    return PointOnCurve(count * t - stretch, at(-1), at(0), at(1), at(2));
}

double PhysLine::CalculateCatmullRomLength() {
    catmullRomLength = CatmullRom::Length([this](double t) { return GetPointOnCatmullRom(t, true); });
    return catmullRomLength;
}

void PhysLine::DrawCatmullRom(Bitmap& bitmap, uint32_t argb, double offsetX, double offsetY) const {
    if (points.size() < 4) return;
    CatmullRom::Draw([this](double t) { return GetPointOnCatmullRom(t, true); }, bitmap, argb, offsetX,
                     offsetY);
}
