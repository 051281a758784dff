// The steel, bolts and warning paint of which all mechanisms are made.
#pragma once
#include "art/Figures.h"

namespace Hardware {

constexpr uint32_t lightSteel = 0xd9d3ea, midSteel = Palette::steel, darkSteel = 0x4d4470;
constexpr uint32_t green = 0x7ed348, orange = 0xff7a1c, violet = 0xb65cff;
constexpr double line = 2.5;

// A colour in shadow, and in the light.
constexpr uint32_t Shade(uint32_t colour) {
    return Palette::Mix(colour, Palette::ink, 0.32);
}
constexpr uint32_t Shine(uint32_t colour) {
    return Palette::Mix(colour, Palette::paper, 0.5);
}

// The outline of a box whose corners are cut off.
Strokes::Points Chamfered(const Rectangle& box, double cut);

// Such a box with a light upper edge and a dark lower one.
void Block(Canvas& canvas, const Rectangle& box, uint32_t colour, double cut = 3, double ink = line);

// A ball, with its shadow at the lower right.
void Ball(Canvas& canvas, Point centre, double radius, uint32_t colour, double ink = line);

void Bolt(Canvas& canvas, Point centre, double radius = 2.5);

// Slanted stripes of ink on a colour.
void Warning(Canvas& canvas, const Rectangle& box, uint32_t colour = Palette::gold, double pitch = 16);

// A wheel's outline about the origin. The shares of a tooth's pitch say where it rises and falls.
struct Teeth {
    int count;
    double root, tip;
    double riseEnds = 0.15, fallBegins = 0.45, fallEnds = 0.6;
};
Strokes::Points Toothed(const Teeth& teeth);

// Draws so many times, evenly turned about the origin.
void Around(Canvas& canvas, int times, const std::function<void(int)>& draw);

// A slice of a disc; angles are shares of a turn from the top, clockwise.
void Slice(Canvas& canvas, Point centre, double radius, double from, double to, uint32_t colour);

// The see-through shadow of a drawing.
void Silhouette(Canvas& canvas, const std::function<void(Canvas&)>& draw);

}  // namespace Hardware
