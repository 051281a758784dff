/*
 * Finds once, at construction, which corners and edges the polygons of a body share, and answers
 * from that table afterwards. A first pass files each corner under its exact coordinates, and a
 * second links those of different shapes that fall on the same place. Corners that differ by the
 * least rounding don't adjoin.
 */
#include "platform/physics/Seams.h"

#include <algorithm>
#include <map>
#include <utility>

#include "core/PointMath.h"

namespace {

constexpr double sameDirection = 0.005;  // radians

// Wraps round, so callers may pass one past the last corner.
Point GetCorner(const RigidShape& shape, size_t corner) {
    return shape.corners[corner % shape.corners.size()];
}

}  // namespace

Seams::Seams(std::span<const RigidShape> shapes) : corners(shapes.size()) {
    std::multimap<std::pair<double, double>, std::pair<size_t, size_t>>
        places;  // to the shape and its corner
    for (size_t shape = 0; shape < shapes.size(); ++shape) {
        // Such a shape keeps an empty list, as a circle does, and its edges are never divided by
        // their length.
        if (!shapes[shape].HasExtent()) continue;
        for (const Point& place : shapes[shape].corners) {
            const size_t corner = corners[shape].size();
            places.insert({{place.x, place.y}, {shape, corner}});
            corners[shape].push_back({place, shapes[shape].GetEdgeNormal(corner), false, {}});
        }
    }

    for (const auto& [place, own] : places) {
        const RigidShape& shape = shapes[own.first];
        Corner& corner = corners[own.first][own.second];
        for (auto [other, end] = places.equal_range(place); other != end; ++other) {
            const auto [index, itsCorner] = other->second;
            const RigidShape& neighbour = shapes[index];
            if (index == own.first || neighbour.filter != shape.filter) continue;
            const Point before = GetCorner(neighbour, itsCorner + neighbour.corners.size() - 1);
            for (Point next : {before, GetCorner(neighbour, itsCorner + 1)})
                corner.onwards.push_back((next - corner.place) / Length(next - corner.place));
            // Neighbours run along the edge that they share in opposite directions.
            if (before == GetCorner(shape, own.second + 1)) corner.edgeIsShared = true;
        }
    }
}

bool Seams::Hide(size_t shape, Point direction) const {
    if (corners[shape].empty()) return false;
    // A direction square to an edge, within the tolerance, is settled by that edge alone. The dot
    // product rules out the opposite edge, whose cross product is near zero too.
    for (const Corner& corner : corners[shape])
        if (Dot(corner.edgeNormal, direction) > 0 &&
            std::abs(Cross(corner.edgeNormal, direction)) <= sameDirection)
            return corner.edgeIsShared;

    const auto reach = [direction](const Corner& corner) { return Dot(corner.place, direction); };
    const Corner& foremost = *std::ranges::max_element(corners[shape], {}, reach);
    // Otherwise a corner faces that way, and it is hidden if a neighbour's edge leads further on
    // from it. In the boxes above, (0.6, -0.8) meets the left one's corner (10, 0), where the
    // right one's top edge (1, 0) gives 0.6: hidden.
    return std::ranges::any_of(foremost.onwards,
                               [direction](Point edge) { return Dot(edge, direction) > sameDirection; });
}
