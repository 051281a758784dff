// One stroke of each drum. The seed makes strokes of the same drum differ a little.
#pragma once
#include <cstdint>

#include "studio/Stereo.h"

Samples Kick(uint32_t seed);
Samples SoftKick(uint32_t seed);
Samples Snare(uint32_t seed);
Samples Clap(uint32_t seed);
Samples ClosedHat(uint32_t seed);
Samples OpenHat(uint32_t seed);
Samples Ride(uint32_t seed);
Samples Shaker(uint32_t seed);
Samples Tom(double hz, uint32_t seed);
Stereo CrashCymbal(uint32_t seed);
