// The city from afar: rows of houses all around, and the sights that stand out of them.
#pragma once
#include "art/places/Horizon.h"

namespace CityHorizon {

struct Tones {
    uint32_t lit, shade;  // of a house
    uint32_t trim;        // roofs' edges and the lines of steel
    double windows;       // share of those with a light; 0 draws none
};

// Houses side by side around the whole horizon, a few of them nearly `high`.
struct Row {
    double low, high, width;
    int seed;
};
void DrawHouses(Canvas& canvas, const Row& row, const Tones& tones);

// The quarter of the highest houses, 360 units wide.
void DrawDowntown(Canvas& canvas, double x, const Tones& tones, int seed);
void DrawBridge(Canvas& canvas, double x, const Tones& tones);  // spans 460 units to the right
void DrawNeedle(Canvas& canvas, double x, const Tones& tones);
void DrawBigWheel(Canvas& canvas, double x, const Tones& tones);
void DrawHarbour(Canvas& canvas, double x, const Tones& tones);
void DrawTwins(Canvas& canvas, double x, const Tones& tones);
void DrawPagoda(Canvas& canvas, double x, const Tones& tones);
// A dragon of neon, 470 units long, that winds along the roofs.
void DrawDragon(Canvas& canvas, double x, double y);
// Beams that sweep the sky from behind the houses.
void DrawSearchlights(Canvas& canvas, double x, uint32_t colour);

}  // namespace CityHorizon
