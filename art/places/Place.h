// The colours of one place at one time of day, from far to near.
//
// The backdrop, the road and its verge of a stage are drawn with one of these. The roadside pictures stand
// under both skies of their place and know their own colours.
#pragma once
#include <array>
#include <cstdint>

#include "platform/Canvas.h"

struct Place {
    std::array<uint32_t, 4> sky;  // from the top down to the horizon
    uint32_t sun, cloud, cloudShade;
    uint32_t haze;                            // what lies between the ridges
    uint32_t far, farShade;                   // the last ridge
    uint32_t near, nearShade;                 // hills, woods or houses before it
    uint32_t ground, groundBand, groundMark;  // the verge: two bands and the streaks on them
    uint32_t road, roadBand, roadMark;
    uint32_t line, kerb, kerbLight;
    uint32_t stone, stoneShade;  // cliffs on the horizon
};

// A drawing that knows its own colours, such as a tree beside the road.
using Picture = void (*)(Canvas&);

// One step of a thing that moves: steps 1 to `steps` make a round, step 0 is how it stands still.
constexpr int steps = 3;
template <void (*draw)(Canvas&, int), int step>
void Step(Canvas& canvas) {
    draw(canvas, step);
}

// What riders pass closely, drawn larger by some percent so that it stays sharp there. Its row in the road
// data has the scale of the drawing as it is shown here.
template <void (*draw)(Canvas&), int percent>
void Large(Canvas& canvas) {
    canvas.Scale(percent / 100.0, percent / 100.0);
    draw(canvas);
}

// A drawing for any time of day.
using Scene = void (*)(Canvas&, const Place&);
