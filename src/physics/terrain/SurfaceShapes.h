// The shapes with which a line's object dresses its line. An object keeps them among its `kind` states.
#pragma once
#include <vector>

#include "core/Point.h"
#include "physics/terrain/VectorSurface.h"

// Three corners for each triangle, and their places on a texture page.
struct TexturedTriangles {
    std::vector<Point> vertices, uvtData;
};

struct SurfaceShapes {
    using Points = std::vector<Point>;

    Points surfacePointsList0, surfacePointsList1;  // the strip's upper and lower edge
    Points surfacePointsList2, surfacePointsList3;  // the same of the fill under an open line
    Points surfacePointsList4;                      // the outline of a polygon's fill

    TexturedTriangles strip, fill;
    std::vector<int> surfaceSegmentList0, surfaceSegmentList1;  // their lists on the GPU

    VectorSurface fillScreenClip, fillScreenClipMiniMap;
    std::vector<VectorSurface> fillScreenClipList, fillScreenClipListMiniMap;  // of a line cut into parts
};
