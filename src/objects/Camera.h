// Where the game is seen from. In the road race it stands on the road, in segments along z.
#pragma once
#include "core/Defs.h"

class Camera {
public:
    void Reset() { *this = Camera(); }

    // The scale of what stands at depth z, and where it is seen: drawn toward the middle of the screen the
    // deeper it lies.
    double PerspectiveTransform(double screenX, double screenY, double atZ);

    double x = 0, y = 0, z = 0;
    double toX = 0, toY = 0;
    double scale = 1;
    double fl = Defs::displayarea_w / 2;  // focal length: at this depth everything is half as large

    double transformX = 0, transformY = 0, transformZ = 0;  // what PerspectiveTransform found
};
