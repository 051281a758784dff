/*
 * Draws the strip of ground surface for each land, and the loose spikes, tufts and edge pieces
 * that match it. DrawStrip paints from back to front inside a clip, so the order of its calls
 * decides what stays visible. Hem sets how deep the cover hangs, for the ink rim, the shade, the
 * light part and the kerb stones alike.
 */
#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Figures.h"
#include "art/side/terrain/Ground.h"
#include "art/side/terrain/Lands.h"

using Brushes::Shape;
using Figures::Box;
using Palette::ink;

namespace {

constexpr double width = 512, height = 64, surface = 34;

// How far the cover hangs down over the soil.
double Hem(Land::Top top, double x) {
    // Whole multiples of turn, and a grass period of 16 that divides 512, make the depth at both
    // ends equal, so strips can be joined.
    const double turn = 2 * std::numbers::pi * x / width;
    switch (top) {
        case Land::Top::Grass:
            // A zigzag of 16: at x = 0 the blade hangs 11 + 9 * 0.7 = 17.3, at x = 8 only 11.
            return 11 + 9 * std::abs(std::fmod(x, 16) / 8 - 1) * (0.7 + 0.3 * std::sin(5 * turn));
        case Land::Top::Snow:
            return 12 + 8 * std::abs(std::sin(6 * turn)) + 2 * std::sin(5 * turn);
        case Land::Top::Sand:
            return 15 + 3 * std::sin(7 * turn) + 2 * std::sin(3 * turn);
        case Land::Top::Kerb:
            break;
    }
    return 17;
}

void DrawCover(Canvas& canvas, Land::Top top, uint32_t colour, double share, double lower, double alpha = 1) {
    Strokes::Points outline{{width, surface}, {0, surface}};
    // Runs back from left to right and includes x = width, which closes the outline. Grass at x =
    // 0 reaches 53.3 in ink, 51.3 in shade and 45.65 in the light colour.
    for (double x = 0; x <= width; x += 2) outline.push_back({x, surface + Hem(top, x) * share + lower});
    Shape(canvas, outline, colour, 0, alpha);
}

void Tuft(Canvas& canvas, Point root, double tall, uint32_t colour) {
    Strokes::Points blades{{-4, 0}, {-7, -tall * 0.7}, {-2, -3}, {0, -tall},
                           {2, -3}, {7, -tall * 0.8},  {4, 0}};
    for (Point& point : blades) point = {point.x + root.x, point.y + root.y};
    Shape(canvas, blades, colour, 1.2);
}

void DrawTufts(Canvas& canvas, const Land& land) {
    Dice dice(3);
    for (double x = 30; x < width - 30; x += dice.Between(40, 110))
        Tuft(canvas, {x, surface}, dice.Between(7, 13), land.topShade);
}

void Edge(Canvas& canvas, uint32_t colour) {
    Box(canvas, 0, 0, 16, 8, colour);
    Box(canvas, 0, 0, 16, 2, ink);
}

void DrawKerbStones(Canvas& canvas, const Land& land) {
    // Stones 32 wide every 64 leave the shade showing between them; those that begin off the strip
    // are cut by the clip.
    for (double x = -64; x < width + 64; x += 64)
        Shape(canvas, Brushes::Slab(x, surface, 32, Hem(land.top, x)), land.topColour);
}

}  // namespace

void Ground::DrawStrip(Canvas& canvas, int frame) {
    const Land& land = lands[frame];
    canvas.Save();
    canvas.Rect(0, 0, width, height);
    canvas.Clip();
    Box(canvas, 0, 0, width, height, ink, 0, 0.005);  // too faint to see: it gives the picture its size
    // Before the soil and the surface line, which then cover the roots.
    if (land.top == Land::Top::Grass) DrawTufts(canvas, land);
    // The fill begins where the strip ends: down to there the soil lies in the cover's shadow.
    Box(canvas, 0, surface, width, height - surface, Palette::Mix(land.soilShade, ink, 0.3));
    DrawCover(canvas, land.top, ink, 1, 2);
    DrawCover(canvas, land.top, land.topShade, 1, 0);
    if (land.top == Land::Top::Kerb)
        DrawKerbStones(canvas, land);
    else
        DrawCover(canvas, land.top, land.topColour, 0.5, 3);
    Box(canvas, 0, surface - 1, width, 3, ink);
    canvas.Restore();
}

void Ground::DrawSpike(Canvas& canvas, int frame) {
    // Frames 0, 1 and 2 put the tip at (-1.5, -13), (0, -11) and (1.5, -13).
    const Point tip{(frame - 1) * 1.5, -13.0 + frame % 2 * 2};
    Strokes::TwoTone(canvas, {{-4, 0}, tip, {4, 0}}, {{0.5, 0}, tip, {4, 0}}, Palette::paper, Palette::steel,
                     1);
}

void Ground::DrawTuft(Canvas& canvas, int) {
    Tuft(canvas, {}, 11, lands[0].topShade);
}

void Ground::DrawTurfEdge(Canvas& canvas, int) {
    Edge(canvas, lands[0].topColour);
}

void Ground::DrawSoilEdge(Canvas& canvas, int) {
    Edge(canvas, lands[0].soilShade);
}
