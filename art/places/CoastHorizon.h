// What the coast road sees far away: the sea, what sails on it and what stands over it.
//
// The sea's edge lies above the land's, as if the road ran high over the water.
#pragma once
#include "art/places/Horizon.h"

namespace CoastHorizon {

constexpr double seaLine = -46;

struct Sea {
    uint32_t deep, middle, shallow, glint;
};
void DrawSea(Canvas& canvas, const Sea& sea);
// The low sun's path on the water.
void DrawGlitter(Canvas& canvas, double x, double width, uint32_t colour);

// Every tone that land and houses need: the last two are the walls' light and shaded sides.
struct Tones {
    uint32_t turf, turfShade, rock, rockShade, wall, wallShade;
    uint32_t roof;
    uint32_t lamp;  // in the windows at dusk, dark by day
};

void DrawIsland(Canvas& canvas, double x, double width, double height, uint32_t lit, uint32_t dark);
// A slope full of white houses, with a bell tower on top.
void DrawVillage(Canvas& canvas, double x, const Tones& tones);
// A headland with its lighthouse, and at dusk its beam.
void DrawLighthouse(Canvas& canvas, double x, const Tones& tones, bool lit);
// Cliffs on either side of a gorge, and the railway's arches across it.
void DrawViaduct(Canvas& canvas, double x, const Tones& tones);
// A gate of rock that the waves have left.
void DrawSeaGate(Canvas& canvas, double x, const Tones& tones);
void DrawMills(Canvas& canvas, double x, const Tones& tones);
void DrawSail(Canvas& canvas, double x, double height, uint32_t sail, uint32_t spinnaker, uint32_t hull);
// The flukes of a whale that dives.
void DrawWhale(Canvas& canvas, double x, uint32_t lit, uint32_t dark);
void DrawLiner(Canvas& canvas, double x, const Tones& tones);
// Palms along the promenade, standing before everything else.
void DrawPalms(Canvas& canvas, double x, int count, uint32_t colour, int seed);

}  // namespace CoastHorizon
