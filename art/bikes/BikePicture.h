// A picture of a bike with its rider, in any pose and from any side.
//
//   DrawBike(canvas, {.lean = 1, .turn = 150, .scale = 260});
//   DrawBike(canvas, {.mood = RiderMood::Cheering, .wheelie = 20, .turn = -25, .scale = 230});
//
// The rear tyre's foot stands at the canvas's origin, or the point of the road that `pivot` gives.
#pragma once
#include "art/Palette.h"
#include "art/bikes/Posterizer.h"

enum class RiderMood {
    Racing,
    Cheering,  // a fist in the air; keep the bike upright
    Sad,       // stopped, one foot down, the head hanging
};

struct BikePicture {
    double lean = 0;  // -1 fully left to 1 fully right
    double tuck = 0;  // 0 looking out to 1 flat on the tank
    RiderMood mood = RiderMood::Racing;
    double look = 0;     // degrees by which he turns his head to the right, beside what he does in his mood
    double wheelie = 0;  // degrees, nose up
    double fall = 0;     // above 0 to 1: the bike slides away on its side while the rider tumbles over it
    double turn = 0;     // degrees by which the nose points to the right: 0 from behind, 180 from the front
    double pivot = 0;    // metres ahead of the rear axle: 0.7 is the middle, for pictures from the front
    double spin = 0;     // of the wheels

    uint32_t paint = Palette::signal;
    double scale = 150;                   // units for a metre; bike and rider are 1.6 metres high
    double line = 1;                      // weight of the ink lines
    double rim = 0;                       // units of paper around it, as on a cut-out sticker
    double grain = 0.25;                  // the finest detail, in units
    double distance = 4.4, height = 1.7;  // of the camera, in metres
    Vector3 light{-0.50, 0.74, -0.45};    // toward the lamp
    Layer layer = Layer::All;

    View Camera() const { return {scale, distance, height, turn, light}; }
};

void DrawBike(Canvas& canvas, const BikePicture& picture);

// Where a place of the upright bike (see BikeModel) comes to lie in the picture.
Point FindOnBike(const BikePicture& picture, Vector3 place);
