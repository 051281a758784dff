/*
 * Computes bounds, hits, lengths and positions for a row of points, without keeping state of its
 * own. Measure yields the shares that GetPointByLength needs, and both must be given the same
 * points. Edges are numbered by their first point, and After wraps round, so the last index stands
 * for the closing edge. IsNear also reads results that Collision leaves in shared variables.
 */
#include "level/Polyline.h"

#include <algorithm>
#include <cmath>

#include "core/CatmullRom.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "objects/Collision.h"

namespace {

constexpr double rounding = 1e-9;  // by which the shares of the edges may fall short of 1

// Cuts towards zero: -1.5 becomes -1, not -2.
Point Whole(Point point) {
    return {std::trunc(point.x), std::trunc(point.y)};
}

bool IsCorner(Point before, Point point, Point after) {
    constexpr double samePlace = 0.01;  // pixels
    const Point chord = after - before;
    // The cross product is the chord's length times the point's distance from it, so this compares
    // distances without dividing. For a chord from (0, 0) to (10, 0) and the point (5, 0.005),
    // 0.05 isn't above 0.1: no corner. If both neighbours coincide, both sides are 0 and the point
    // goes as well.
    return std::abs(Cross(chord, point - before)) > samePlace * Length(chord);
}

Point After(const Polyline::Points& points, size_t index) {
    return points[(index + 1) % points.size()];
}

}  // namespace

void Polyline::Inflate(Rectangle& rectangle, Point point) {
    // All four edges are worked out before the rectangle is overwritten, as width and height
    // depend on the old ones.
    const double left = std::min(rectangle.x, point.x), right = std::max(rectangle.Right(), point.x);
    const double top = std::min(rectangle.y, point.y), bottom = std::max(rectangle.Bottom(), point.y);
    rectangle = {left, top, right - left, bottom - top};
}

Rectangle Polyline::GetBounds(const Points& points) {
    if (points.empty()) return {};
    Rectangle bounds{points[0].x, points[0].y, 1, 1};
    for (Point point : points) Inflate(bounds, point);
    return bounds;
}

Polyline::Points Polyline::WithoutRepeats(Points points) {
    points.erase(std::ranges::unique(points).begin(), points.end());
    // One removal is enough: after unique, the point before the last differs from it and so from
    // the first.
    if (points.size() > 1 && points.back() == points.front()) points.pop_back();
    return points;
}

Polyline::Points Polyline::GetCorners(Points points) {
    // The index stays put after a removal, because the next point has slid into its place. Removal
    // stops once two points are left.
    for (size_t i = 0; i < points.size() && points.size() >= 3;) {
        const size_t count = points.size();
        if (IsCorner(points[(i + count - 1) % count], points[i], points[(i + 1) % count]))
            ++i;
        else
            points.erase(points.begin() + std::ptrdiff_t(i));
    }
    return points;
}

bool Polyline::Contains(const Points& points, Point place) {
    if (!GetBounds(points).Contains(place)) return false;
    bool inside = false;
    for (size_t i = 0; i < points.size(); ++i) {
        Point a = Whole(points[i]), b = Whole(After(points, i));
        // Puts the upper end first, which the half-open test below relies on.
        if (b.y < a.y) std::swap(a, b);
        // Without one of its ends, or a corner at this height would count twice.
        const bool isLevel = a.y <= place.y && place.y < b.y;
        // Counts the edges to the right of the place; an odd count means inside. In a square from
        // 0 to 10, (5, 5) has only the edge at x = 10 to its right. Level edges never pass
        // isLevel, so the division can't be by zero.
        if (isLevel && place.x < PointBetween(a, b, (place.y - a.y) / (b.y - a.y)).x) inside = !inside;
    }
    return inside;
}

bool Polyline::IsNear(const Points& points, Point place, double tolerance) {
    for (size_t i = 0; i < points.size(); ++i) {
        const Point a = points[i], b = After(points, i);
        // The closest point comes back through Collision's shared closestX and closestY, so it
        // must be read before another call replaces it.
        const double along = Collision::ClosestPointOnLine(a.x, a.y, b.x, b.y, place.x, place.y);
        const double distance =
            Utils::DistBetweenPoints(place.x, place.y, Collision::closestX, Collision::closestY);
        // Beyond the ends of an edge nothing counts, even within the tolerance.
        if (along >= 0 && along <= 1 && distance < tolerance) return true;
    }
    return false;
}

Polyline::Lengths Polyline::Measure(const Points& points, bool closed) {
    Lengths lengths;
    if (points.size() < 2) return lengths;
    // Three points make two edges when open and three when closed. Two closed points count the way
    // there and back.
    for (size_t i = 0; i < points.size() - (closed ? 0 : 1); ++i) {
        const Point a = points[i], b = After(points, i);
        lengths.total += lengths.segments.emplace_back(Utils::DistBetweenPoints(a.x, a.y, b.x, b.y));
    }
    // If all points coincide, the shares are 0 instead of a division by zero; GetPointByLength
    // then skips every edge and returns the end.
    for (double length : lengths.segments)
        lengths.ratios.push_back(lengths.total > 0 ? length / lengths.total : 0);
    return lengths;
}

Point Polyline::GetPointByLength(const Points& points, const std::vector<double>& ratios, double t) {
    // Written as a negation so that NaN is turned away too.
    if (ratios.empty() || !(t >= 0 && t <= 1 + rounding)) return {};
    double start = 0;
    for (size_t i = 0; i < ratios.size(); ++i) {
        const double end = start + ratios[i];
        // With shares 0.25 and 0.75, t = 0.5 falls on the second edge, at (0.5 - 0.25) / 0.75, a
        // third of the way. Edges without length are passed over, which keeps the divisor above 0.
        if (t <= end && end > start)
            return PointBetween(points[i], After(points, i), (t - start) / (end - start));
        start = end;
    }
    // Reached when the shares add up to slightly less than t through rounding.
    return After(points, ratios.size() - 1);
}

Point Polyline::GetPointByEdge(const Points& points, double t, bool closed) {
    if (points.empty()) return {};
    const int last = int(points.size()) - 1;
    const double along = t * (closed ? last + 1 : last);
    // Three open points at t = 0.75 give along 1.5: halfway on edge 1. When closed, t = 1 gives 3,
    // and the clamp to edge 2 with the remainder 1 lands on the first point.
    const int edge = std::clamp(ToInt(along), 0, last);
    return PointBetween(points[size_t(edge)], After(points, size_t(edge)), along - edge);
}

Point Polyline::GetPointOnCurve(const Points& points, double t, bool closed) {
    if (points.size() < fewestCurvePoints) return {};
    const int last = int(points.size()) - 1;
    const double along = t * (last + 1);
    const int stretch = std::clamp(ToInt(along), 0, last);
    // Neighbours past an end wrap round when closed; when open the end point is repeated. At
    // stretch 0, at(-1) is the last point or point 0.
    const auto at = [&](int offset) {
        return points[size_t(closed ? Utils::AddIntAndLoop(0, last, stretch, offset)
                                    : std::clamp(stretch + offset, 0, last))];
    };
    return CatmullRom::PointOnCurve(along - stretch, at(-1), at(0), at(1), at(2));
}
