// The shadow on the road under a vehicle.
#pragma once
#include "art/bikes/View.h"
#include "platform/Canvas.h"

// A patch of the road in metres, seen by the camera of the vehicle that stands on it.
struct GroundPatch {
    double x, z;           // its middle
    double width, length;  // from its middle to its rim
    double darkness;
};

// A soft, round one.
void DrawGroundPatch(Canvas& canvas, const View& view, const GroundPatch& patch);

// The hard shadow under something square.
void DrawGroundBox(Canvas& canvas, const View& view, const GroundPatch& patch);
