#include "objects/Collision.h"

#include <algorithm>
#include <cmath>

#include "core/Poly.h"
#include "objects/GameObj_Base.h"

namespace {

double Dist2To(const Line& line, Point p) {
    return Collision::Dist2ToLine(line.x0, line.y0, line.x1, line.y1, p.x, p.y);
}

}  // namespace

double Collision::DistBetween(const GameObj_Base& a, const GameObj_Base& b) {
    return DistBetweenPoints(a.xpos, a.ypos, b.xpos, b.ypos);
}

double Collision::Dist2Between(const GameObj_Base& a, const GameObj_Base& b) {
    return Dist2BetweenPoints(a.xpos, a.ypos, b.xpos, b.ypos);
}

double Collision::ClosestPointOnLine(double x0, double y0, double x1, double y1, double px, double py) {
    const double dx = x1 - x0, dy = y1 - y0;
    const double t = DotProduct(px - x0, py - y0, dx, dy) / Utils::GetLength(dx, dy);
    closestInfiniteX = x0 + t * dx;
    closestInfiniteY = y0 + t * dy;
    const double held = Utils::LimitNumber(0, 1, t);
    closestX = x0 + held * dx;
    closestY = y0 + held * dy;
    return t;
}

double Collision::DistToLine(double x0, double y0, double x1, double y1, double px, double py) {
    return std::sqrt(Dist2ToLine(x0, y0, x1, y1, px, py));
}

double Collision::Dist2ToLine(double x0, double y0, double x1, double y1, double px, double py) {
    ClosestPointOnLine(x0, y0, x1, y1, px, py);
    return Dist2BetweenPoints(closestX, closestY, px, py);
}

bool Collision::SideOfLine(double x0, double y0, double x1, double y1, double px, double py) {
    return DotProduct(x1 - x0, y1 - y0, px - x0, py - y0) >= 0;
}

bool Collision::SideOfLine1(const Line& line, double px, double py) {
    return SideOfLine(line.x0, line.y0, line.x1, line.y1, px, py);
}

bool Collision::PointInConvexPoly(double px, double py, const std::vector<Line>& lines) {
    return std::ranges::all_of(lines, [px, py](const Line& line) {
        return DotProduct(line.x0 - px, line.y0 - py, line.nx, line.ny) >= 0;
    });
}

bool Collision::LineLineIntersection(const Line& a, const Line& b) {
    const double slopeA = a.dy / a.dx, slopeB = b.dy / b.dx;
    const double heightA = a.y0 - slopeA * a.x0, heightB = b.y0 - slopeB * b.x0;
    const double x = (heightA - heightB) / (slopeB - slopeA);
    const double y = slopeA * x + heightA;
    if (!a.boundingRect.Contains({x, y}) || !b.boundingRect.Contains({x, y})) return false;
    IntersectionX = x;
    IntersectionY = y;
    return true;
}

bool Collision::PolyCollision(GameObj_Base& object, const Poly& polygon, double offsetX, double offsetY,
                              double radius) {
    ++stats_numPolyCollisionTests;
    const Point centre{object.xpos + offsetX, object.ypos + offsetY};
    const Line* nearest = nullptr;
    double least = radius * radius;
    for (const Line& line : polygon.lineList) {
        const double distance = Dist2To(line, centre);  // no number for a line without length
        if (distance < least && SideOfLine1(line, centre.x, centre.y)) {
            nearest = &line;
            least = distance;
        }
    }
    if (!nearest) return false;

    ++stats_numIntersections;
    ClosestPointOnLine(nearest->x0, nearest->y0, nearest->x1, nearest->y1, centre.x, centre.y);
    Intersected(object, *nearest, closestX, closestY, offsetX, offsetY, radius);
    PolyCollision_LineHit = *nearest;
    return true;
}

void Collision::Intersected(GameObj_Base& object, const Line& line, double cx, double cy, double offsetX,
                            double offsetY, double radius) {
    constexpr int steps = 50;
    const double stepX = (object.oldxpos + offsetX - cx) / steps;
    const double stepY = (object.oldypos + offsetY - cy) / steps;
    Point centre{object.xpos + offsetX, object.ypos + offsetY};
    for (int i = 0; i < steps; ++i) {
        centre = {centre.x + stepX, centre.y + stepY};
        if (Dist2To(line, centre) > radius * radius) {
            object.xpos = centre.x - offsetX;
            object.ypos = centre.y - offsetY;
            return;
        }
    }
}

bool Collision::GameObjectInPolyBoundingBox(const GameObj_Base& object, const Poly& polygon) {
    if (!polygon.boundingRectangle) return false;
    ++stats_numBBTests;
    const Rectangle& box = *polygon.boundingRectangle;
    const double margin = object.radius + 50;
    return object.xpos >= box.x - margin && object.xpos <= box.Right() + margin &&
           object.ypos >= box.y - margin && object.ypos <= box.Bottom() + margin;
}

void Collision::Update() {
    stats_numBBTests = stats_numPolyCollisionTests = stats_numIntersections = 0;
}
