// What the rider collects. Each begins with the thing itself and ends in a few notes.
#include "Recipes.h"
#include "effects/Materials.h"
#include "effects/Tones.h"

// A handful of coins.
Stereo CashPickup() {
    Noise noise(745);
    Stereo sound(ToFrames(0.6));
    Scatter(sound, {3400, 9500, 6, 0.16}, 7, 0, 0.16, 0.45, noise);
    Add(sound, Chimes("10 15 19", 0.09, 0.4), 0.01, 0.7);
    return sound;
}

// One coin of many in a row: short enough to end before the next.
Stereo CoinPickup() {
    Stereo sound(ToFrames(0.16));
    Add(sound, Chimes("15 19", 0.05, 0.1), 0, 0.7);
    FadeEnds(sound, 0.0005, 0.04);
    return sound;
}

Stereo NitroPickup() {
    Stereo sound(ToFrames(0.8));
    Add(sound, Chimes("8 12 15", 0.15, 0.5), 0, 0.7);
    Add(sound, Whoosh(0.5, 700, 7000, 750), 0, 0.8);
    Add(sound, Thump(80, 0.16), 0, 0.4);
    FadeEnds(sound, 0.0005, 0.1);
    return sound;
}

// Warm and low, like a breath.
Stereo HealthPickup() {
    Stereo sound(ToFrames(1));
    Add(sound, Chimes("g4 b4 d5 g5", 0.2, 0.7), 0, 0.8);
    Add(sound, Whoosh(0.45, 500, 1500, 755), 0, 0.4);
    AddRoom(sound, 0.9, 0.1);
    return sound;
}

// All colours of the fan, from top to bottom and up again.
Stereo ColourPickup() {
    Stereo sound(ToFrames(1));
    Add(sound, Chimes("e6 d6 b5 g6 b6", 0.25, 0.6), 0, 0.7);
    AddRoom(sound, 1.1, 0.12);
    return sound;
}

// Two ticks of a clock, then time to spare.
Stereo TimePickup() {
    Stereo sound(ToFrames(0.85));
    Add(sound, MetalClick(2100, 760), 0, 1.2);
    Add(sound, MetalClick(1700, 761), 0.08, 1.2);
    Add(sound, Chimes("a5 e6", 0.14, 0.55), 0.13, 0.8);
    return sound;
}

// The lid, then what lies under it.
Stereo ChestPickup() {
    Noise noise(770);
    Stereo sound(ToFrames(1.4));
    Add(sound, Struck({180, 1500, 9, 0.14}, noise), 0, 1.4);
    Add(sound, Chimes("e5 a5 b5 e6", 0.24, 0.9), 0.1, 0.7);
    Scatter(sound, {3400, 9500, 6, 0.16}, 6, 0.1, 0.4, 0.2, noise);
    AddRoom(sound, 1, 0.12);
    return sound;
}

Stereo Parked() {
    Stereo sound(ToFrames(1.1));
    Add(sound, Chimes("g5 b5 d6", 0.3, 0.75), 0, 0.8);
    AddRoom(sound, 0.9, 0.1);
    return sound;
}
