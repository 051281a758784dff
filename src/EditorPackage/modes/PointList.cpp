#include "EditorPackage/modes/PointList.h"

#include "core/PointMath.h"
#include "objects/Collision.h"

namespace {

constexpr double edgeReach = 2;
constexpr double scalePerUnit = 0.001;

}  // namespace

int PointList::FindFirstPoint(const Points& points, Point place, double reach) {
    for (size_t i = 0; i < points.size(); ++i)
        if (Length(points[i] - place) < reach) return int(i);
    return -1;
}

int PointList::FindLastPoint(const Points& points, Point place, double reach) {
    for (size_t i = points.size(); i-- > 0;)
        if (Length(points[i] - place) < reach) return int(i);
    return -1;
}

int PointList::FindEdge(const Points& points, Point place, bool closed) {
    for (size_t i = 0; i + (closed ? 0 : 1) < points.size(); ++i) {
        const Point from = points[i], to = points[(i + 1) % points.size()];
        const double along = Collision::ClosestPointOnLine(from.x, from.y, to.x, to.y, place.x, place.y);
        const Point foot{Collision::closestX, Collision::closestY};
        if (along >= 0 && along <= 1 && Length(foot - place) < edgeReach) return int(i);
    }
    return -1;
}

PointList::Points PointList::ScaledByDrag(Points points, Point centre, double cursorX) {
    const double factor = 1 + (cursorX - centre.x) * scalePerUnit;
    for (Point& point : points) point = centre + (point - centre) * factor;
    return points;
}
