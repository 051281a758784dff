// Sums with upright rectangles. One without width or height holds nothing.
#pragma once
#include <algorithm>
#include <cmath>

#include "core/Matrix.h"
#include "core/Rectangle.h"

namespace Boxes {

inline bool IsEmpty(const Rectangle& box) {
    return !(box.width > 0 && box.height > 0);
}

inline Rectangle Between(double left, double top, double right, double bottom) {
    return {left, top, right - left, bottom - top};
}

inline Rectangle Union(const Rectangle& a, const Rectangle& b) {
    if (IsEmpty(a) || IsEmpty(b)) return IsEmpty(b) ? a : b;
    return Between(std::min(a.x, b.x), std::min(a.y, b.y), std::max(a.Right(), b.Right()),
                   std::max(a.Bottom(), b.Bottom()));
}

inline Rectangle Overlap(const Rectangle& a, const Rectangle& b) {
    const Rectangle both = Between(std::max(a.x, b.x), std::max(a.y, b.y), std::min(a.Right(), b.Right()),
                                   std::min(a.Bottom(), b.Bottom()));
    return IsEmpty(both) ? Rectangle() : both;
}

// The box around a box that is moved, scaled and turned.
inline Rectangle Through(const Rectangle& box, const Matrix& m) {
    if (IsEmpty(box)) return {};
    const Point corner = m.Apply({box.x, box.y});
    const Point across{m.a * box.width, m.b * box.width}, down{m.c * box.height, m.d * box.height};
    return {corner.x + std::min(across.x, 0.0) + std::min(down.x, 0.0),
            corner.y + std::min(across.y, 0.0) + std::min(down.y, 0.0), std::abs(across.x) + std::abs(down.x),
            std::abs(across.y) + std::abs(down.y)};
}

// All pixels that ink within the box can touch.
inline Rectangle Pixels(const Rectangle& box) {
    if (IsEmpty(box)) return {};
    return Between(std::floor(box.x) - 1, std::floor(box.y) - 1, std::ceil(box.Right()) + 1,
                   std::ceil(box.Bottom()) + 1);
}

}  // namespace Boxes
