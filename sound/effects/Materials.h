// What things are made of: pieces that several effects share.
#pragma once

#include "studio/Dynamics.h"
#include "studio/Loudness.h"
#include "studio/Rooms.h"
#include "synth/Delay.h"
#include "synth/Filters.h"
#include "synth/Oscillators.h"
#include "synth/Overdrive.h"
#include "synth/PluckedString.h"

// A struck body rings at many unrelated pitches, the higher ones dying sooner.
struct Body {
    double lowestHz, highestHz;
    int modes;
    double seconds;
};
Samples Struck(const Body& body, Noise& noise);

// A dull blow, its pitch falling to `hz`.
Samples Thump(double hz, double seconds);

// Many small breaks, close together at first and then fewer, spread over both sides.
Stereo Crumple(double seconds, int pieces, double lowestHz, double highestHz, Noise& noise);

// Noise that starts bright and turns dull, as all bursts do.
Stereo Burst(double seconds, double startHz, double endHz, uint32_t seed);

// A clear tone like a small bell.
Samples Chime(double hz, double seconds);

// Air rushing past: noise whose pitch runs from one end to the other.
Stereo Whoosh(double seconds, double fromHz, double toHz, uint32_t seed);
