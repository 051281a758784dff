// A point in space with a simple perspective: z is the depth away from the eye, which sits at depth -1.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <limits>

// Three axes, each by its x, y and z.
struct Matrix3 {
    double x0 = 1, y0 = 0, z0 = 0;
    double x1 = 0, y1 = 1, z1 = 0;
    double x2 = 0, y2 = 0, z2 = 1;

    void Init() { *this = {}; }
};

struct V3 {
    static constexpr double unset = std::numeric_limits<double>::quiet_NaN();

    double x = unset, y = unset, z = unset;
    double x1 = unset, y1 = unset, z1 = unset;  // where the last projection put it

    void FromXYZ(double newX, double newY, double newZ) { x = newX, y = newY, z = newZ; }
    void FromV3(const V3& other) { FromXYZ(other.x, other.y, other.z); }

    // Projects the point around a centre. Keep it before the eye: z above -1.
    void PerspectiveTransform(double centreX, double centreY, double fov) {
        const double scale = 1 / (1 + z) * fov;
        x1 = centreX + x * scale;
        y1 = centreY + y * scale;
        z1 = z;
    }
    void PerspectiveTransform1(double fov) { PerspectiveTransform(0, 0, fov); }
    // The same without perspective.
    void PerspectiveTransformDummy(double centreX, double centreY) {
        x1 = centreX + x;
        y1 = centreY + y;
    }

    // x steps along the first axis, y along the second, z along the third.
    void MatrixTransform(const Matrix3& m) {
        FromXYZ(x * m.x0 + y * m.x1 + z * m.x2, x * m.y0 + y * m.y1 + z * m.y2,
                x * m.z0 + y * m.z1 + z * m.z2);
    }
};
