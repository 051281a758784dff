// What things are made of: pieces that several effects share.
#pragma once
#include "studio/Stereo.h"
#include "synth/Oscillators.h"

// A struck body rings at many unrelated pitches, the higher ones dying sooner.
struct Body {
    double lowestHz, highestHz;
    int modes;
    double seconds;
    double bend = 0;  // how much higher it starts: metal that gives way sinks in pitch
};
Samples Struck(const Body& body, Noise& noise);

// A dull blow, its pitch falling to `hz`.
Samples Thump(double hz, double seconds);

// The first instant of a hard blow, gone within a few milliseconds.
Stereo Crack(uint32_t seed);

// Many small breaks, close together at first and then fewer, spread over both sides.
Stereo Crumple(double seconds, int pieces, double lowestHz, double highestHz, Noise& noise);

// Pieces that fall at any time between two moments, anywhere between the sides.
void Scatter(Stereo& sound, const Body& body, int pieces, double from, double to, double gain, Noise& noise);

// Noise that starts bright and turns dull, as all bursts do.
Stereo Burst(double seconds, double startHz, double endHz, uint32_t seed);

// Air rushing past: noise whose pitch runs from one end to the other.
Stereo Whoosh(double seconds, double fromHz, double toHz, uint32_t seed);
