// Trees, bushes and rocks for the roadside, each with its foot at the origin. Their light comes from above,
// as the game also shows them mirrored.
#pragma once
#include <cstdint>

#include "art/places/Strokes.h"

namespace Nature {

// The two tones of a thing; a third, lighter one for its upper planes follows from them.
struct Tones {
    uint32_t lit, dark;
};

// A mass of leaves around a point: lumps that each have their own shadow.
void Crown(Canvas& canvas, Point centre, double radius, Tones leaf, int seed);
void Trunk(Canvas& canvas, double height, double width, Tones wood);
void BroadTree(Canvas& canvas, double height, Tones leaf, Tones wood, int seed);

// Five tiers of branches; `snow` lies on them when it isn't 0.
void Fir(Canvas& canvas, double height, double width, Tones leaf, Tones wood, uint32_t snow = 0);

// A rock of a few big planes.
void Rock(Canvas& canvas, double width, double height, Tones stone, int seed);

// Blades that spread from one root.
void Tuft(Canvas& canvas, double width, double height, Tones leaf, int seed);

}  // namespace Nature
