// The border to Box2D, which reckons in metres and in floats, and stops the program at what is no number.
#pragma once
#include <box2d/box2d.h>

#include <algorithm>
#include <cmath>

#include "core/Point.h"

constexpr double pixelsPerMetre = 32;

// Defined for every input: what is no number becomes 0, and nothing is so large that its square overflows.
inline float ToFloat(double value) {
    constexpr double largest = 1e12;
    return std::isnan(value) ? 0 : float(std::clamp(value, -largest, largest));
}

inline float ToMetres(double pixels) {
    return ToFloat(pixels / pixelsPerMetre);
}
inline b2Vec2 ToMetres(Point pixels) {
    return {ToMetres(pixels.x), ToMetres(pixels.y)};
}
// Of an inertia, a torque or an angular impulse.
inline float ToSquareMetres(double squarePixels) {
    return ToMetres(squarePixels / pixelsPerMetre);
}

inline Point ToPixels(b2Vec2 metres) {
    return {metres.x * pixelsPerMetre, metres.y * pixelsPerMetre};
}
