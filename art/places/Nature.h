// Trees, bushes and rocks for the roadside, each with its foot at the origin. Their light comes from above,
// as the game also shows them mirrored.
#pragma once
#include <cstdint>

#include "art/Strokes.h"

namespace Nature {

// The two tones of a thing; a third, lighter one for its upper planes follows from them.
struct Tones {
    uint32_t lit, dark;
};

struct Lump {
    double x, y, radius;
};

// Lumps of leaves, the lowest drawn first: each is lit above and dark below, with a ragged edge.
void Foliage(Canvas& canvas, std::vector<Lump> lumps, Tones leaf, int seed);

// A stem that widens into its roots and leans over by `lean`.
void Trunk(Canvas& canvas, double height, double width, Tones wood, double lean = 0);
// A limb from one point to another, thinner at its end.
void Branch(Canvas& canvas, Point from, Point to, double width, uint32_t colour);

// Tiers of ragged branches; `snow` lies on them when it isn't 0.
struct FirShape {
    double height, width;
    int tiers = 6;
    uint32_t snow = 0;
};
void Fir(Canvas& canvas, const FirShape& shape, Tones leaf, Tones wood, int seed);

// A rock of a few big planes, with `cap` (snow, moss) on its top when it isn't 0.
void Rock(Canvas& canvas, double width, double height, Tones stone, int seed, uint32_t cap = 0);

// Blades that spread from one root.
void Tuft(Canvas& canvas, double width, double height, Tones leaf, int seed);

// A low bush with a flat foot.
void Bush(Canvas& canvas, double width, double height, Tones leaf, int seed);

}  // namespace Nature
