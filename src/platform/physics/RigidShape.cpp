/*
 * Decides how two shapes meet, measures their areas and tells which of them Box2D can take.
 * Polygon puts the corners into one winding, on which HasExtent and GetEdgeNormal rely. GetMoments
 * asks HasExtent first, so a shape that gets no fixture gets no mass either.
 */
#include "platform/physics/RigidShape.h"

#include <algorithm>
#include <numbers>
#include <utility>

#include "core/PointMath.h"

namespace {

// Box2D welds corners that are nearer than these, and stops the program when too few are left.
constexpr double shortestEdge = 0.25, leastWidth = 0.05;
// Box2D's own default limit for a polygon.
constexpr size_t mostCorners = 8;
constexpr double longestEdge = 1e6;

// Positive for corners that run clockwise as seen, with y downward. Fewer than three corners give
// 0.
double SignedArea(std::span<const Point> corners) {
    double twice = 0;
    for (size_t i = 2; i < corners.size(); ++i)
        twice += Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
    return twice / 2;
}

}  // namespace

// Both sides must agree: each one's group has to be in the other's mask. The order matters, as a
// pair that matches as sensors never gets to collide, even if its collision bits match too.
std::optional<Interaction> ShapeFilter::Meets(const ShapeFilter& other) const {
    if ((sensorGroup & other.sensorMask) && (other.sensorGroup & sensorMask)) return Interaction::Sensor;
    if ((fluidGroup & other.fluidMask) && (other.fluidGroup & fluidMask)) return Interaction::Fluid;
    if ((collisionGroup & other.collisionMask) && (other.collisionGroup & collisionMask))
        return Interaction::Collision;
    return std::nullopt;
}

// The sum of the triangles that fan out from the first corner.
AreaMoments AreaMoments::OfPolygon(std::span<const Point> corners) {
    double area = 0, inertiaAboutFirst = 0;
    Point weighted;
    for (size_t i = 2; i < corners.size(); ++i) {
        const Point a = corners[i - 1] - corners[0], b = corners[i] - corners[0];
        // The absolute value makes either winding give the same result.
        const double part = std::abs(Cross(a, b)) / 2;
        area += part;
        weighted = weighted + (a + b) * (part / 3);
        inertiaAboutFirst += part * (Dot(a, a) + Dot(a, b) + Dot(b, b)) / 6;
    }
    if (area == 0) return {};
    const Point offset = weighted / area;
    // Moves the inertia from the first corner to the centre. A square of side 6 has 864 about its
    // corner, less 36 * 18, which is 216.
    return {area, corners[0] + offset, inertiaAboutFirst - area * Dot(offset, offset)};
}

RigidShape RigidShape::Polygon(std::vector<Point> points, ShapeMaterial madeOf, ShapeFilter meets) {
    if (SignedArea(points) < 0) std::ranges::reverse(points);
    return {std::move(points), {}, 0, madeOf, meets, {}};
}

RigidShape RigidShape::Circle(Point at, double ofRadius, ShapeMaterial madeOf, ShapeFilter meets) {
    return {{}, at, ofRadius, madeOf, meets, {}};
}

bool RigidShape::HasExtent() const {
    if (IsCircle()) return IsFinite(centre) && radius >= leastWidth && radius < longestEdge;
    if (corners.size() < 3 || corners.size() > mostCorners) return false;
    double longest = 0;
    for (size_t i = 0; i < corners.size(); ++i) {
        const double edge = Length(corners[(i + 1) % corners.size()] - corners[i]);
        // Written as a negation so that an edge that is no number fails too.
        if (!(edge >= shortestEdge && edge < longestEdge)) return false;
        longest = std::max(longest, edge);
    }
    // Area over the longest edge stands for the width. A triangle 100 long and 0.08 high has 4 /
    // 100 = 0.04 and is refused, though its edges are long enough. Corners in the wrong winding
    // give a negative value and are refused as well.
    return SignedArea(corners) / longest >= leastWidth;
}

AreaMoments RigidShape::GetMoments() const {
    if (!HasExtent()) return {};
    if (!IsCircle()) return AreaMoments::OfPolygon(corners);
    const double area = std::numbers::pi * radius * radius;
    return {area, centre, area * radius * radius / 2};
}

// The last corner's edge runs back to the first. An edge of no length would divide by zero, so
// check HasExtent before. The top edge (10, 0) gives (0, -1), which is up.
Point RigidShape::GetEdgeNormal(size_t corner) const {
    const Point edge = corners[(corner + 1) % corners.size()] - corners[corner];
    return -Perpendicular(edge) / Length(edge);
}
