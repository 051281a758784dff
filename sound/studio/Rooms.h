// What a room gives back.
#pragma once
#include "studio/Stereo.h"

// The room's answer alone, without the sound itself.
Stereo Reverb(const Stereo& dry, double seconds, double brightnessHz, double preDelay = 0.015);

// Echoes that jump from side to side.
Stereo PingPong(const Stereo& dry, double seconds, double feedback, double brightnessHz);
