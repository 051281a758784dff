// A straight line between two points, with its direction and normal. Moving its ends later changes neither.
//
// Dormant: nothing in the game calls this.
#pragma once
#include "core/Rectangle.h"

struct Line {
    Line(double startX, double startY, double endX, double endY);

    double x0, y0, x1, y1;
    double dx, dy;
    double length;
    double dir;        // radians
    double udx, udy;   // the direction, one unit long
    double normalDir;  // to the left when going from start to end, as seen
    double nx, ny;
    Rectangle boundingRect;  // both ends included
};
