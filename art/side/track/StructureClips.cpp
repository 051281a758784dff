// What track builders put up: ramps, decks and bridges, and the rims of water, mud and ice.
//
// What carries the bike is gold on top, as on the road; what only holds it up is paler and has no gold.
#include <cmath>
#include <numbers>

#include "art/Clip.h"
#include "art/side/Props.h"

using Brushes::Disc;
using Brushes::Shape;
using Figures::Beam;
using Figures::Box;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using namespace Props;

namespace {

constexpr Tones timber{0xb0806a, 0x7d5460}, mud{0xbf8c3c, 0x5f3a22};

// Stands on the origin and rises to the right, along the curve that its definition's shape follows.
template <int length, int height>
void DrawRamp(Canvas& canvas, int) {
    constexpr double bend = 1.6, half = length / 2.0;
    Strokes::Points top;
    for (int i = 0; i <= 24; ++i)
        top.push_back({-half + length * i / 24.0, -height * std::pow(i / 24.0, bend)});
    Strokes::Points outline = top;
    outline.insert(outline.end(), {{half, 5}, {-half, 5}});
    Shape(canvas, outline, blue.dark, 2.5);
    Strokes::Inside(canvas, outline, [&] {
        for (double x = half - 30; x > -half; x -= 44) {
            Shape(canvas,
                  {{x - 24, -height},
                   {x - 4, -height},
                   {x + 24, -height * 0.3},
                   {x + 6, 5},
                   {x - 14, 5},
                   {x + 4, -height * 0.3}},
                  blue.lit);
        }
        Beam(canvas, top, 20, ink);
        Beam(canvas, top, 16, yellow.dark);
        Beam(canvas, top, 10, gold);
    });
}

// 256 long; the origin is the middle of its upper edge.
void DrawDeck(Canvas& canvas, int) {
    Box(canvas, -128, -2, 256, 22, ink);
    Box(canvas, -127, 0, 254, 6, gold);
    for (double x = -127; x < 127; x += 32) {
        Box(canvas, x, 7.5, 30, 10.5, wood.lit);
        Box(canvas, x, 14, 30, 4, wood.dark);
        Disc(canvas, x + 15, 11, 1.3, ink);
    }
}

// Hangs 240 down from the origin.
void DrawTrestle(Canvas& canvas, int) {
    constexpr double storey = 80, half = 30;
    for (double y = 0; y < 3 * storey; y += storey) {
        Beam(canvas, {{-half, y + 6}, {half, y + storey - 6}}, 5, timber.dark);
        Beam(canvas, {{half, y + 6}, {-half, y + storey - 6}}, 5, timber.lit);
        Box(canvas, -half - 10, y, 2 * half + 20, 6, timber.dark);
    }
    for (const double x : {-half, half}) {
        Box(canvas, x - 5, 0, 10, 3 * storey, timber.lit);
        Box(canvas, x + 1, 0, 4, 3 * storey, timber.dark);
    }
}

void DrawBridgePlank(Canvas& canvas, int) {
    Block(canvas, -31, -7, 62, 14, wood, 4);
    Box(canvas, -31, -7, 62, 4, gold);
    for (const double x : {-25.0, 25.0}) Disc(canvas, x, 1, 2.2, ink);
}

// Stands on the origin; ropes are tied 190 above it.
void DrawMast(Canvas& canvas, int) {
    Beam(canvas, {{-30, 6}, {0, -70}, {30, 6}}, 6, timber.dark, 1);
    Block(canvas, -7, -200, 14, 206, timber, 5);
    Shape(canvas, {{0, -234}, {34, -224}, {0, -214}}, Palette::skyBlue, 1);
    Beam(canvas, {{0, -200}, {0, -236}}, 2, ink);
    for (const double y : {-194.0, -189.0, -184.0}) Beam(canvas, {{-8, y}, {8, y}}, 3, cream.lit, 1);
}

// Stands on the origin, 260 wide; its beam is 210 above the ground.
void DrawTimberFrame(Canvas& canvas, int) {
    for (const double side : {-1.0, 1.0}) {
        Beam(canvas, {{side * 116, -164}, {side * 76, -208}}, 8, timber.dark, 1);
        Block(canvas, side * 116 - 7, -210, 14, 240, timber, 5);
    }
    Block(canvas, -134, -220, 268, 16, timber, 5);
}

// Hangs from the origin.
void DrawLantern(Canvas& canvas, int) {
    Disc(canvas, 0, 36, 46, gold, 0, 0.12);
    Disc(canvas, 0, 36, 28, gold, 0, 0.18);
    Beam(canvas, {{0, 0}, {0, 24}}, 2, ink);
    Shape(canvas, {{-6, 27}, {6, 27}, {8, 45}, {-8, 45}}, 0xffe9a0, line);
    Shape(canvas, {{-9, 28}, {0, 20}, {9, 28}}, iron.lit, 1);
}

// Polygons have no outline of their own: rims are laid end to end along their upper edge.
constexpr double rim = 128;

Strokes::Points RimBand(double top, double depth, double swing, int waves) {
    Strokes::Points outline{{rim / 2, top}, {-rim / 2, top}};
    for (double x = -rim / 2; x <= rim / 2; x += 2)
        outline.push_back({x, top + depth + swing * std::cos(2 * std::numbers::pi * waves * x / rim)});
    return outline;
}

void DrawWaterRim(Canvas& canvas, int) {
    Shape(canvas, RimBand(0, 12, 3, 2), 0x6fdcf0);
    Shape(canvas, RimBand(-2, 5, 1.5, 4), paper);
}

void DrawMudRim(Canvas& canvas, int) {
    for (const Point bubble : {Point{-34, 6}, {-22, 3.5}, {30, 5}})
        Ball(canvas, {bubble.x, -1}, bubble.y * 1.5, mud);
    Shape(canvas, RimBand(0, 11, 4, 3), mud.dark);
    Shape(canvas, RimBand(0, 6, 2, 3), mud.lit);
    Box(canvas, -rim / 2, -2, rim, 3, ink);
    Beam(canvas, {{-6, 4}, {8, 4}}, 2, sand.lit);
}

void DrawIceRim(Canvas& canvas, int) {
    Box(canvas, -rim / 2, 0, rim, 9, 0x4fb8e0);
    Box(canvas, -rim / 2, 0, rim, 6, snow.lit);
    Box(canvas, -rim / 2, -2, rim, 3, ink);
    Props::At(canvas, {24, -2}, 0, 1, [&] { Shape(canvas, MakeLump(1, 8, 10, 0.25), paper); });
}

constexpr Clip clips[] = {
    {"ramp_small", 1, DrawRamp<180, 56>},
    {"ramp_big", 1, DrawRamp<280, 120>},
    {"deck", 1, DrawDeck},
    {"deco_trestle", 1, DrawTrestle},
    {"bridge_plank", 1, DrawBridgePlank},
    {"deco_mast", 1, DrawMast},
    {"deco_timbers", 1, DrawTimberFrame},
    {"deco_lantern", 1, DrawLantern},
    {"rim_water", 1, DrawWaterRim},
    {"rim_mud", 1, DrawMudRim},
    {"rim_ice", 1, DrawIceRim},
};

}  // namespace

std::span<const Clip> StructureClips() {
    return clips;
}
