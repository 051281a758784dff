// A 2D affine map: x' = a x + c y + tx, y' = b x + d y + ty.
#pragma once
#include <cmath>
#include "core/Point.h"

struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Point Apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }

    // False for one that squeezes everything onto a line, or isn't made of numbers.
    bool IsInvertible() const { return std::isnormal(a * d - b * c) && std::isfinite(tx + ty); }

    // The map that does this one first and then `next`.
    Matrix Then(const Matrix& next) const {
        return {next.a * a + next.c * b,
                next.b * a + next.d * b,
                next.a * c + next.c * d,
                next.b * c + next.d * d,
                next.a * tx + next.c * ty + next.tx,
                next.b * tx + next.d * ty + next.ty};
    }

    // These three act after what the matrix does already.
    void Translate(double x, double y) { tx += x, ty += y; }
    void Scale(double x, double y) { *this = Then({x, 0, 0, y, 0, 0}); }
    void Rotate(double radians) {
        const double sine = std::sin(radians), cosine = std::cos(radians);
        *this = Then({cosine, sine, -sine, cosine, 0, 0});
    }

    bool operator==(const Matrix&) const = default;
};
