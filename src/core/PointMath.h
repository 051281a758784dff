// Reckoning with points as vectors. With y growing downward, a growing angle turns clockwise as seen.
#pragma once
#include <cmath>

#include "core/Point.h"

constexpr Point operator+(Point a, Point b) {
    return {a.x + b.x, a.y + b.y};
}
constexpr Point operator-(Point a, Point b) {
    return {a.x - b.x, a.y - b.y};
}
constexpr Point operator-(Point a) {
    return {-a.x, -a.y};
}
constexpr Point operator*(Point a, double factor) {
    return {a.x * factor, a.y * factor};
}
constexpr Point operator/(Point a, double divisor) {
    return {a.x / divisor, a.y / divisor};
}

constexpr double Dot(Point a, Point b) {
    return a.x * b.x + a.y * b.y;
}
// Positive when b lies clockwise of a.
constexpr double Cross(Point a, Point b) {
    return a.x * b.y - a.y * b.x;
}
inline double Length(Point a) {
    return std::sqrt(Dot(a, a));
}
inline bool IsFinite(Point a) {
    return std::isfinite(a.x) && std::isfinite(a.y);
}

// On which side of the way from a to b p lies as seen: 1 for the right, -1 for the left. On the line it is 0,
// also where turning or scaling has rounded p off it.
inline int SideOfWay(Point a, Point b, Point p) {
    constexpr double EPSILON = 1e-6;  // pixels
    const double area = Cross(b - a, p - a), none = EPSILON * Length(b - a);
    return area > none ? 1 : area < -none ? -1 : 0;
}

// A quarter turn clockwise, and any turn about the origin.
constexpr Point Perpendicular(Point a) {
    return {-a.y, a.x};
}
inline Point Rotated(Point a, double radians) {
    return a * std::cos(radians) + Perpendicular(a) * std::sin(radians);
}
