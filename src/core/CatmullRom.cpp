/*
 * Computes points of a Catmull-Rom curve, and measures or draws any curve by sampling it at even
 * steps of t.
 */
#include "core/CatmullRom.h"

#include "core/Numbers.h"
#include "core/Utils.h"

Point CatmullRom::PointOnCurve(double t, Point p0, Point p1, Point p2, Point p3) {
    const auto along = [t](double a, double b, double c, double d) {
        // At t = 0 only 2 * b is left, which is p1; at t = 1 the terms add up to 2 * c, which is
        // p2. Neighbouring stretches therefore meet.
        return 0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t +
                      (3 * b - a - 3 * c + d) * t * t * t);
    };
    return {along(p0.x, p1.x, p2.x, p3.x), along(p0.y, p1.y, p2.y, p3.y)};
}

double CatmullRom::Length(const Curve& curve) {
    constexpr int steps = 40;
    double length = 0;
    Point last = curve(0);
    for (int i = 1; i <= steps; ++i) {
        const Point next = curve(i / double(steps));
        // The sum of 40 chords, so a bend comes out slightly short.
        length += Utils::DistBetweenPoints(last.x, last.y, next.x, next.y);
        last = next;
    }
    return length;
}

void CatmullRom::Draw(const Curve& curve, Bitmap& bitmap, uint32_t argb, double offsetX, double offsetY) {
    constexpr int dots = 1000;
    for (int i = 0; i < dots; ++i) {
        const Point point = curve(i / double(dots));
        const int x = ToInt(point.x + offsetX), y = ToInt(point.y + offsetY);
        if (x < 0 || y < 0 || x >= bitmap.width || y >= bitmap.height) continue;
        uint8_t* pixel = bitmap.At(x, y);
        // The shifts put the bytes in the order red, green, blue, alpha.
        for (int shift : {16, 8, 0, 24}) *pixel++ = uint8_t(argb >> shift);
    }
}
