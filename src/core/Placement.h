// How a thing's own space lies in the level: sized, mirrored, turned and put in its place, in this order.
// Bodies, sprites and the editor's view all go by it.
#pragma once
#include "core/PointMath.h"

struct Placement {
    // As levels give it: the degrees are those of the thing before it is mirrored.
    static Placement InLevel(Point at, double degrees, double scale, bool isMirrored);

    // From such degrees to those by which one sees the thing turned, clockwise, and back.
    static double ToOrFromSeen(double degrees, bool isMirrored) { return isMirrored ? -degrees : degrees; }

    Point origin = {};
    double angle = 0;  // radians, clockwise as seen
    double scale = 1;
    bool isMirrored = false;  // left for right

    // Into the frame that turns with the thing, such as its body's, and back.
    Point Sized(Point own) const { return Mirrored(own) * scale; }
    Point Unsized(Point turned) const { return scale == 0 ? Point{} : Mirrored(turned) / scale; }

    // Into the level, and back.
    Point Apply(Point own) const { return origin + Rotated(Sized(own), angle); }
    Point ToOwn(Point inLevel) const { return Unsized(Rotated(inLevel - origin, -angle)); }

private:
    Point Mirrored(Point p) const { return {isMirrored ? -p.x : p.x, p.y}; }
};
