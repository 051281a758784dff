// A vector in the plane, kept as a direction and a length: how things move.
//
// 0 points right; with y growing downward, a growing angle turns clockwise as seen. A negative length points
// the other way.
#pragma once
#include <cmath>

#include "core/Point.h"

struct Vec {
    double rot = 0, speed = 0;

    void Set(double newRot, double newSpeed) { rot = newRot, speed = newSpeed; }
    void SetFromDxDy(double dx, double dy) { rot = std::atan2(dy, dx), speed = std::sqrt(dx * dx + dy * dy); }

    double X() const { return std::cos(rot) * speed; }
    double Y() const { return std::sin(rot) * speed; }

    void Add(const Vec& other) { SetFromDxDy(X() + other.X(), Y() + other.Y()); }

    // Dormant: nothing in the game calls these.
    void SetAng(double newRot) { rot = newRot; }
    double UnitX() const { return std::cos(rot); }
    double UnitY() const { return std::sin(rot); }
    Point GetUnitTangent() const;  // a quarter turn clockwise

    double dotRot(double angle) const;  // of the two unit directions
    void AddRot(double angle);          // and comes back into one turn
    void NormalizeRot();
    bool NearRot(double target, double tolerance) const;

    // Turns by one step toward the direction from the first point to the second, the shorter way round. True
    // once it points there.
    bool RotateToRequiredRot(double step, double x0, double y0, double x1, double y1);
};
