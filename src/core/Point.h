// A place or a distance in the plane.
#pragma once

struct Point {
    double x = 0, y = 0;

    bool operator==(const Point&) const = default;
};
