// Machines and tricks of the side-scrolling courses.
#include "Recipes.h"
#include "effects/Materials.h"
#include "effects/Tones.h"

Stereo JumpUp() {
    Stereo sound = Whoosh(0.32, 400, 2600, 780);
    Add(sound, Thump(95, 0.14), 0, 0.6);
    return sound;
}

Stereo MineJump() {
    Stereo sound = Whoosh(0.6, 300, 4500, 790);
    Add(sound, Thump(55, 0.3), 0, 0.6);
    Add(sound, Burst(0.25, 5000, 400, 791), 0, 0.9);
    return sound;
}

// A heavy lever that falls into its notch.
Stereo SwitchClack() {
    Noise noise(800);
    Stereo sound(ToFrames(0.25));
    Add(sound, MetalClick(700, 801), 0, 0.9, -0.1);
    Add(sound, Struck({380, 3200, 12, 0.09}, noise), 0.05, 1.4, 0.1);
    Add(sound, Thump(120, 0.08), 0.05, 0.4);
    return sound;
}

Stereo Portal() {
    Stereo sound = Whoosh(0.9, 2800, 400, 810);
    Sine low, high;
    const auto wobble = [&](double t) {
        return low.Next(160 + 240 * t + 50 * high.Next(19)) * Plateau(t, 0.05, 0.5, 0.8);
    };
    Add(sound, Make(0.8, wobble), 0, 0.5);
    FadeEnds(sound, 0.003, 0.1);
    return sound;
}
