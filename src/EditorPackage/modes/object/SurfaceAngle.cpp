#include "EditorPackage/modes/object/SurfaceAngle.h"

#include <cmath>

#include "EditorPackage/modes/PointList.h"
#include "level/PolyMaterials.h"

std::optional<double> SurfaceAngle::GetNearestLineRotation(const EdLineList& lines, double x, double y) {
    constexpr double reach = 20;  // world units
    for (const auto& line : lines) {
        const PolyMaterial* material = line->GetCurrentPolyMaterial();
        if (!material || !material->takeSnap) continue;
        const int edge = PointList::FindEdge(line->points, {x, y}, !line->IsOpen(), reach);
        if (edge == -1) continue;
        const Point from = line->GetPoint(edge), to = line->GetPoint((edge + 1) % line->GetNumPoints());
        return std::atan2(to.y - from.y, to.x - from.x);
    }
    return std::nullopt;
}
