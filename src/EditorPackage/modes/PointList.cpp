/*
 * Searches a line's points and edges in index order, and scales or writes out points without
 * changing the caller's list.
 */
#include "EditorPackage/modes/PointList.h"

#include "core/Numbers.h"
#include "core/PointMath.h"
#include "objects/Collision.h"

int PointList::FindFirstPoint(const Points& points, Point place, double reach) {
    for (size_t i = 0; i < points.size(); ++i)
        if (Length(points[i] - place) < reach) return int(i);
    return -1;
}

int PointList::FindLastPoint(const Points& points, Point place, double reach) {
    // Counting down makes the later of two coinciding points win. The test comes before the
    // decrement, so an empty list is never indexed.
    for (size_t i = points.size(); i-- > 0;)
        if (Length(points[i] - place) < reach) return int(i);
    return -1;
}

int PointList::FindEdge(const Points& points, Point place, bool closed, double reach) {
    // Four points give edges 0 to 2 when open and 0 to 3 when closed, the last leading back to
    // point 0. Adding 1 to i avoids the unsigned underflow that size() - 1 would have on an empty
    // list.
    for (size_t i = 0; i + (closed ? 0 : 1) < points.size(); ++i) {
        const Point from = points[i], to = points[(i + 1) % points.size()];
        const double along = Collision::ClosestPointOnLine(from.x, from.y, to.x, to.y, place.x, place.y);
        // The call leaves its result in Collision's shared statics, so it is read before another
        // call can overwrite it.
        const Point foot{Collision::closestX, Collision::closestY};
        if (along >= 0 && along <= 1 && Length(foot - place) < reach) return int(i);
    }
    return -1;
}

PointList::Points PointList::Scaled(Points points, Point centre, double factor) {
    for (Point& point : points) point = centre + (point - centre) * factor;
    return points;
}

std::string PointList::GetVertexPairs(std::span<const Point> points, Point origin) {
    std::string pairs;
    for (Point point : points) {
        if (!pairs.empty()) pairs += ", ";
        pairs += std::to_string(ToInt(point.x - origin.x)) + "," + std::to_string(ToInt(point.y - origin.y));
    }
    return pairs;
}
