#include "EditorPackage/modes/object/SurfaceAngle.h"

#include "core/PointMath.h"
#include "level/PolyMaterials.h"

namespace {

constexpr double reach = 20;  // world units

bool PassesNear(Point from, Point to, Point place) {
    const double t = SurfaceAngle::ClosestPointOnLine(from.x, from.y, to.x, to.y, place.x, place.y);
    return t >= 0 && t <= 1 && Length(from + (to - from) * t - place) < reach;
}

}  // namespace

double SurfaceAngle::GetNearestLineRotation(const EdLineList& lines, double x, double y) {
    for (const auto& line : lines) {
        const PolyMaterial* material = line->GetCurrentPolyMaterial();
        if (!material || !material->takeSnap) continue;
        const EdLine::Points& points = line->points;
        for (size_t i = 0; i < points.size(); ++i) {
            const Point from = points[i], to = points[(i + 1) % points.size()];
            if (PassesNear(from, to, {x, y})) return std::atan2(to.y - from.y, to.x - from.x);
        }
    }
    return 0;
}

double SurfaceAngle::ClosestPointOnLine(double x0, double y0, double x1, double y1, double px, double py) {
    const Point along{x1 - x0, y1 - y0};
    return Dot({px - x0, py - y0}, along) / Dot(along, along);
}
