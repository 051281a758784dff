// Smooth curves that run through given points.
#pragma once
#include <cstdint>
#include <functional>

#include "core/Point.h"
#include "platform/Bitmap.h"

class CatmullRom {
public:
    // The point at t, from 0 to 1, of the stretch from p1 to p2. Its neighbours give it its direction.
    static Point PointOnCurve(double t, Point p0, Point p1, Point p2, Point p3);

    // Dormant: nothing in the game calls these.
    //
    // Both take a whole curve as a function of t from 0 to 1.
    using Curve = std::function<Point(double)>;
    static double Length(const Curve& curve);
    static void Draw(const Curve& curve, Bitmap& bitmap, uint32_t argb, double offsetX, double offsetY);
};
