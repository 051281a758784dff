// A 4 x 4 transform of column vectors: sixteen numbers, column after column, the translation in 12 to 14.
#pragma once
#include <array>
#include <cmath>

#include "core/Point.h"

struct Matrix3D {
    std::array<double, 16> m{1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

    // Where the point (x, y, z, 1) lands in the plane.
    Point Apply(double x, double y, double z = 0) const {
        return {m[0] * x + m[4] * y + m[8] * z + m[12], m[1] * x + m[5] * y + m[9] * z + m[13]};
    }

    // The transform that does this one first and then `next`.
    Matrix3D Then(const Matrix3D& next) const {
        Matrix3D result;
        for (size_t column = 0; column < 4; ++column)
            for (size_t row = 0; row < 4; ++row) {
                double sum = 0;
                for (size_t k = 0; k < 4; ++k) sum += next.m[k * 4 + row] * m[column * 4 + k];
                result.m[column * 4 + row] = sum;
            }
        return result;
    }

    // These three act after what the transform does already.
    void Translate(double x, double y, double z = 0) {
        *this = Then({{1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, x, y, z, 1}});
    }
    void Scale(double x, double y, double z = 1) {
        *this = Then({{x, 0, 0, 0, 0, y, 0, 0, 0, 0, z, 0, 0, 0, 0, 1}});
    }
    void Rotate(double radians) {  // about the z axis: clockwise as seen, since y points down
        const double sine = std::sin(radians), cosine = std::cos(radians);
        *this = Then({{cosine, sine, 0, 0, -sine, cosine, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1}});
    }

    bool operator==(const Matrix3D&) const = default;
};
