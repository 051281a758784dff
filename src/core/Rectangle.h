// An upright rectangle: right and bottom follow from its place and size.
#pragma once
#include "core/Point.h"

struct Rectangle {
    double x = 0, y = 0, width = 0, height = 0;

    double Right() const { return x + width; }
    double Bottom() const { return y + height; }

    // True for points inside and on the left and top edges, false for those on the right and bottom ones.
    bool Contains(Point p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Bottom(); }

    bool operator==(const Rectangle&) const = default;
};
