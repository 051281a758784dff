/*
 * Ties the clip names of the bikes and trinkets to the functions that draw them; the frame number
 * of a body clip is passed on as its rider.
 */
#include "art/Clip.h"
#include "art/side/bikes/SideBikes.h"
#include "art/side/bikes/Trinkets.h"

namespace {

// The bike is a template argument because a clip's function receives just a canvas and a frame.
template <int bike>
void Body(Canvas& canvas, int rider) {
    SideBikes::DrawBody(canvas, bike, rider);
}

template <int bike>
void Wheel(Canvas& canvas, int) {
    SideBikes::DrawWheel(canvas, bike);
}

// From car1 on the name is one ahead of the bike, so car8 is bike 7; car0 repeats bike 0.
constexpr Clip clips[] = {
    {"car0_body", 2, Body<0>},  // the tuning panel counts from 0
    {"car0_wheel", 1, Wheel<0>},       {"car1_body", 2, Body<0>},
    {"car1_wheel", 1, Wheel<0>},       {"car2_body", 2, Body<1>},
    {"car2_wheel", 1, Wheel<1>},       {"car3_body", 2, Body<2>},
    {"car3_wheel", 1, Wheel<2>},       {"car4_body", 2, Body<3>},
    {"car4_wheel", 1, Wheel<3>},       {"car5_body", 2, Body<4>},
    {"car5_wheel", 1, Wheel<4>},       {"car6_body", 2, Body<5>},
    {"car6_wheel", 1, Wheel<5>},       {"car7_body", 2, Body<6>},
    {"car7_wheel", 1, Wheel<6>},       {"car8_body", 2, Body<7>},
    {"car8_wheel", 1, Wheel<7>},       {"aerial_piece", Trinkets::aerialFrames, Trinkets::Aerial},
    {"haddock", 1, Trinkets::Haddock},
};

}  // namespace

std::span<const Clip> SideBikeClips() {
    return clips;
}
