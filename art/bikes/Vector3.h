// Places and directions in space, in metres: x to the right, y up, z forward.
#pragma once
#include <cmath>
#include <numbers>

struct Vector3 {
    double x = 0, y = 0, z = 0;

    friend Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend Vector3 operator*(Vector3 a, double k) { return {a.x * k, a.y * k, a.z * k}; }
};

inline double Dot(Vector3 a, Vector3 b) {
    return a.x * b.x + a.y * b.y + a.z * b.z;
}
inline Vector3 Cross(Vector3 a, Vector3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
inline double Length(Vector3 a) {
    return std::sqrt(Dot(a, a));
}
inline Vector3 Unit(Vector3 a) {
    const double length = Length(a);
    return length > 0 ? a * (1 / length) : a;
}
inline Vector3 Mix(Vector3 a, Vector3 b, double t) {
    return a + (b - a) * t;
}

// Turns about one axis through the origin, in degrees. Seen by someone behind the bike: positive TurnZ leans
// to the left, positive TurnX pushes the nose down, positive TurnY points it to the right.
inline Vector3 TurnX(Vector3 p, double degrees) {
    const double c = std::cos(degrees * std::numbers::pi / 180),
                 s = std::sin(degrees * std::numbers::pi / 180);
    return {p.x, p.y * c - p.z * s, p.y * s + p.z * c};
}
inline Vector3 TurnY(Vector3 p, double degrees) {
    const double c = std::cos(degrees * std::numbers::pi / 180),
                 s = std::sin(degrees * std::numbers::pi / 180);
    return {p.x * c + p.z * s, p.y, p.z * c - p.x * s};
}
inline Vector3 TurnZ(Vector3 p, double degrees) {
    const double c = std::cos(degrees * std::numbers::pi / 180),
                 s = std::sin(degrees * std::numbers::pi / 180);
    return {p.x * c - p.y * s, p.x * s + p.y * c, p.z};
}
