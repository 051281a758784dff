/*
 * Answers questions about an editable outline by handing its points to Polyline and CatmullRom.
 * Some results are also kept in members: the bounds, the edge lengths with their shares, and the
 * length of the curve. These don't follow when points change; they hold what the last call that
 * computes them found.
 */
#include "level/PhysLine.h"

#include "core/Utils.h"
#include "level/Polyline.h"

void PhysLine::inflateRectByPoint(Rectangle& rectangle, Point point) {
    Polyline::Inflate(rectangle, point);
}

void PhysLine::CalcBoundingRectangle() {
    boundingRectangle = Polyline::GetBounds(points);
}

bool PhysLine::PointInPoly(double px, double py) {
    if (points.size() == 2) return PointOnLine(px, py, 2);
    // Refreshes the member for its readers; Contains works out bounds of its own. An outline of
    // two points returns before this and leaves the old rectangle.
    CalcBoundingRectangle();
    return Polyline::Contains(points, {px, py});
}

bool PhysLine::PointInConvexPoly(double px, double py) const {
    for (size_t i = 0; i < points.size(); ++i) {
        const Point a = points[i], b = points[(i + 1) % points.size()];
        if (Utils::DotProduct(b.x - a.x, b.y - a.y, b.x - px, b.y - py) < 0) return false;
    }
    return true;
}

bool PhysLine::PointOnLine(double px, double py, double tolerance) const {
    return Polyline::IsNear(points, {px, py}, tolerance);
}

double PhysLine::CalculateLength(bool closed) {
    const Polyline::Lengths lengths = Polyline::Measure(points, closed);
    segmentLengths = lengths.segments;
    segmentRatios = lengths.ratios;
    return lengths.total;
}

Point PhysLine::GetInterpolatedPoint1(double t, bool closed) {
    // Measured anew on each call, since the shares must fit the present points and the same choice
    // of closed.
    CalculateLength(closed);
    return Polyline::GetPointByLength(points, segmentRatios, t);
}

Point PhysLine::GetInterpolatedPoint(double t, bool closed, bool spline) const {
    return spline ? GetPointOnCatmullRom(t, closed) : Polyline::GetPointByEdge(points, t, closed);
}

Point PhysLine::GetPointOnCatmullRom(double t, bool closed) const {
    return Polyline::GetPointOnCurve(points, t, closed);
}

double PhysLine::CalculateCatmullRomLength() {
    catmullRomLength = CatmullRom::Length([this](double t) { return GetPointOnCatmullRom(t, true); });
    return catmullRomLength;
}

void PhysLine::DrawCatmullRom(Bitmap& bitmap, uint32_t argb, double offsetX, double offsetY) const {
    // With fewer points each t would give (0, 0), and the curve would shrink to a dot there.
    if (points.size() < Polyline::fewestCurvePoints) return;
    CatmullRom::Draw([this](double t) { return GetPointOnCatmullRom(t, true); }, bitmap, argb, offsetX,
                     offsetY);
}
