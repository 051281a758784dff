// The shapes with which a line's object dresses its line. An object keeps them among its `kind` states.
#pragma once
#include <span>
#include <vector>

#include "core/Point.h"
#include "physics/terrain/VectorSurface.h"

struct SurfaceShapes {
    using Points = std::vector<Point>;
    using Indices = std::vector<size_t>;

    // Three points for each triangle: those that the indices name.
    static Points Unroll(const Points& points, std::span<const size_t> order) {
        Points unrolled;
        for (size_t index : order) unrolled.push_back(points[index]);
        return unrolled;
    }

    // Where the level's origin lies among the points, and how large they show the level. The pictures keep to
    // it.
    Point origin;
    double zoom = 1;

    Points surfacePointsList0, surfacePointsList1;  // the strip's upper and lower edge
    Points surfacePointsList2, surfacePointsList3;  // the same of the fill under an open line
    Points surfacePointsList4;                      // the outline of a polygon's fill

    // Quads: four corners each, their places on a texture page, and six indices.
    Points vertices, uvtData;  // the strip
    Indices indices;
    Points vertices1, uvtData1;  // the fill under an open line
    Indices indices1;
    std::vector<int> surfaceSegmentList0, surfaceSegmentList1;  // their lists on the GPU

    VectorSurface fillScreenClip;

    // Dormant: nothing in the game calls these.
    VectorSurface fillScreenClipMiniMap;
    std::vector<VectorSurface> fillScreenClipList, fillScreenClipListMiniMap;  // of a line cut into parts
};
