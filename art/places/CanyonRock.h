// Red rock in steps: every butte, spire and mesa of the canyon, near ones with ink and far ones without.
#pragma once
#include <cstdint>
#include <span>

class Canvas;

struct RockTones {
    uint32_t lit, shade;  // the side to the light and the one away from it
    uint32_t cap;         // level tops and the pale layers of the stone
    uint32_t deep;        // clefts on the shaded side
};

// One corner of the outline on either side. Two steps at the same height make a ledge.
struct RockStep {
    double high, left, right;
};

// Draws the rock with its foot on y = 0 at x. `steps` go from the foot up.
void DrawRock(Canvas& canvas, double x, std::span<const RockStep> steps, const RockTones& tones, double ink,
              int seed);
