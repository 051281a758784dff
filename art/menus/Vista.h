// A stage as a poster shows it: a window of its backdrop, a road that runs at the reader, and whatever stands
// beside the road.
//
// The middle of the horizon is (0, 0); y grows toward the reader.
#pragma once
#include <span>

#include "art/places/Stages.h"
#include "platform/Canvas.h"

namespace Vista {

// A bend seen from the rider's height. At `bottom` the road is `width` wide, with its middle at x = `foot`;
// it ends at x = `end` on the horizon and swings out by `swing` on its way there.
struct Course {
    double foot = 0, end = 0, swing = 0;
    double width = 400, bottom = 100;
    double dash = 0.7;  // length of the lane marks, as a share of a kerb stone's
};
void DrawRoad(Canvas& canvas, const Place& place, const Course& course);

// The backdrop with its column `heading` in the middle, and the plain before it.
void DrawBackdrop(Canvas& canvas, const Stage& stage, double heading, double zoom = 1);

struct Prop {
    Picture picture;
    double x, y, scale;  // of its foot
    bool mirrored = false;
};
void DrawProps(Canvas& canvas, std::span<const Prop> props);

}  // namespace Vista
