// What shines in the city: neon tubes, lit windows, the cones under its lamps.
#pragma once
#include <initializer_list>

#include "art/Figures.h"

namespace CityLights {

constexpr uint32_t pink = 0xff57ae, cyan = 0x35e0e8, lime = 0x9df57a, amber = 0xffb347;

// A bent glass tube: a dark rim, the colour, a pale heart.
void Tube(Canvas& canvas, const Strokes::Points& points, uint32_t colour, double width = 8);
void Ring(Canvas& canvas, Point centre, double radius, uint32_t colour, double width = 8);

// Rows of windows that fill a wall. Some are lit, in one of the colours, the others dark.
struct Windows {
    double width, height;  // of one window
    double across, down;   // from one window to the next
    double lit;            // share of those with a light
    uint32_t dark;
    int seed;
};
void DrawWindows(Canvas& canvas, const Rectangle& wall, const Windows& windows);

}  // namespace CityLights
