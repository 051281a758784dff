#include "objects/Collision.h"

#include <algorithm>
#include <cmath>

#include "core/Poly.h"
#include "core/Utils.h"
#include "objects/GameObj_Base.h"

namespace {

double Dist2To(const Line& line, Point p) {
    return Collision::Dist2ToLine(line.x0, line.y0, line.x1, line.y1, p.x, p.y);
}

// Steps from the object's place toward where it stood before, as seen from the point that it touches, until
// the line is a radius away. It stays where it is when even that doesn't free it.
void PushOff(GameObj_Base& object, const Line& line, Point touched, Point offset, double radius) {
    constexpr int steps = 50;
    const double stepX = (object.oldxpos + offset.x - touched.x) / steps;
    const double stepY = (object.oldypos + offset.y - touched.y) / steps;
    Point centre{object.xpos + offset.x, object.ypos + offset.y};
    for (int i = 0; i < steps; ++i) {
        centre = {centre.x + stepX, centre.y + stepY};
        if (Dist2To(line, centre) <= radius * radius) continue;
        object.xpos = centre.x - offset.x;
        object.ypos = centre.y - offset.y;
        return;
    }
}

}  // namespace

double Collision::ClosestPointOnLine(double x0, double y0, double x1, double y1, double px, double py) {
    const double dx = x1 - x0, dy = y1 - y0;
    const double t = Utils::DotProduct(px - x0, py - y0, dx, dy) / Utils::GetLength(dx, dy);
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
    return Utils::Dist2BetweenPoints(closestX, closestY, px, py);
}

bool Collision::SideOfLine(double x0, double y0, double x1, double y1, double px, double py) {
    return Utils::DotProduct(x1 - x0, y1 - y0, px - x0, py - y0) >= 0;
}

bool Collision::SideOfLine1(const Line& line, double px, double py) {
    return SideOfLine(line.x0, line.y0, line.x1, line.y1, px, py);
}

bool Collision::PointInConvexPoly(double px, double py, const std::vector<Line>& lines) {
    return std::ranges::all_of(lines, [px, py](const Line& line) {
        return Utils::DotProduct(line.x0 - px, line.y0 - py, line.nx, line.ny) >= 0;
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
    const Point centre{object.xpos + offsetX, object.ypos + offsetY};
    const Line* nearest = nullptr;
    double distance = radius * radius;
    Point touched;
    for (const Line& line : polygon.lineList) {
        if (!SideOfLine1(line, centre.x, centre.y) || Dist2To(line, centre) >= distance) continue;
        nearest = &line;
        distance = Dist2To(line, centre);
        touched = {closestX, closestY};
    }
    if (nearest) PushOff(object, *nearest, touched, {offsetX, offsetY}, radius);
    return nearest != nullptr;
}
