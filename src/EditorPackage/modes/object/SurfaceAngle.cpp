#include "EditorPackage/modes/object/SurfaceAngle.h"

#include <cmath>

#include "EditorPackage/modes/PointList.h"
#include "core/PointMath.h"
#include "level/PolyMaterials.h"

double SurfaceAngle::GetNearestLineRotation(const EdLineList& lines, double x, double y) {
    constexpr double reach = 20;  // world units
    for (const auto& line : lines) {
        const PolyMaterial* material = line->GetCurrentPolyMaterial();
        if (!material || !material->takeSnap) continue;
        const bool isClosed = !line->IsOpen();
        const EdLine::Points edges = isClosed ? line->GetOutline() : line->GetGround();
        const int edge = PointList::FindEdge(edges, {x, y}, isClosed, reach);
        if (edge == -1) continue;
        const Point way = edges[size_t(edge + 1) % edges.size()] - edges[size_t(edge)];
        return std::atan2(way.y, way.x);
    }
    return 0;
}
