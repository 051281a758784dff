/*
 * Builds three towers from one kind of block: a lit face, a shaded strip on its right, windows on
 * both and a bright edge on top. What stands on a roof is painted before the block, which then
 * hides its foot. Doors, neon and the big screen come after and cover the windows behind them.
 */
#include "art/places/CityTowers.h"

#include "art/places/CityLights.h"

using namespace Brushes;
using namespace CityLights;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t wall = 0x6553ab, wallShade = 0x392c73, edge = 0xab97e6, dark = 0x43357f;

// A block with its right side in the shade and a bright cornice.
void Block(Canvas& canvas, double x, double foot, double width, double height, double side, int seed) {
    Box(canvas, x, foot - height, width, height, wall, 5);
    Box(canvas, x + width - side, foot - height, side, height, wallShade);
    DrawWindows(canvas, {x + 12, foot - height + 26, width - side - 20, height - 40},
                {18, 24, 29, 40, 0.5, dark, seed});
    // A block uses two seeds, seed and seed + 1, so callers step by at least two: 3, 5, 7, 9, 12.
    // The columns here come to int((side - 2) / 26), so a side under 28 gets no windows.
    DrawWindows(canvas, {x + width - side + 8, foot - height + 26, side - 14, height - 40},
                {14, 24, 26, 40, 0.25, 0x2c2160, seed + 1});
    Box(canvas, x, foot - height, width - side, 10, edge);
}

}  // namespace

void CityTowers::DrawGlassTower(Canvas& canvas) {
    Contact(canvas, 124);
    Beam(canvas, {{-50, -430}, {-50, -500}}, 6, edge, 4);
    Disc(canvas, -50, -502, 7, amber, 4);
    // The bushes are discs around -438 that reach below the roof at -430; the block painted next
    // cuts them off flat.
    for (const double x : {-14.0, 22.0, 54.0}) Disc(canvas, x, -438, x > 0 ? 22 : 26, 0x1f8f8a, 4.5);
    Block(canvas, -112, 0, 224, 430, 66, 3);
    Box(canvas, -112, -56, 224, 56, 0x2a2060, 5);
    for (const double x : {-100.0, -46.0, 8.0}) Box(canvas, x, -46, 44, 46, 0xffd98a);
    Box(canvas, 62, -46, 40, 46, 0x4fd8e6);
    Tube(canvas, {{-112, -62}, {112, -62}}, pink, 7);
    for (const double y : {-170.0, -290.0}) Box(canvas, -118, y, 236, 9, edge, 4);
}

void CityTowers::DrawDecoTower(Canvas& canvas) {
    Contact(canvas, 128);
    Beam(canvas, {{0, -450}, {0, -506}}, 7, edge, 4);
    // From the top down, as a lower block covers the foot of the one above: -350 lies 10 below the
    // middle roof at -360, and -210 lies 2 below the roof at -212.
    Block(canvas, -46, -350, 92, 100, 30, 5);
    Block(canvas, -80, -210, 160, 150, 50, 7);
    Block(canvas, -116, 0, 232, 212, 70, 9);
    Tube(canvas, {{-46, -350}, {-46, -452}, {0, -478}, {46, -452}, {46, -350}}, cyan, 7);
    Tube(canvas, {{-80, -212}, {-80, -360}, {-58, -360}}, cyan, 7);
    Tube(canvas, {{80, -212}, {80, -360}, {58, -360}}, cyan, 7);
    Box(canvas, -34, -66, 68, 66, 0x2a2060, 5);
    Box(canvas, -22, -56, 20, 56, 0xffd98a), Box(canvas, 2, -56, 20, 56, 0xffd98a);
}

void CityTowers::DrawScreenTower(Canvas& canvas) {
    Contact(canvas, 142);
    Block(canvas, -132, 0, 264, 396, 60, 12);
    // The screen: an evening on some other coast.
    const Points screen{{-118, -372}, {60, -372}, {60, -124}, {-118, -124}};
    Shape(canvas, screen, 0xf56aa8, 6);
    Inside(canvas, screen, [&] {
        Box(canvas, -118, -372, 178, 84, 0x9a4ad0);
        Disc(canvas, -28, -236, 74, 0xffdc7a);
        // Bars in the screen's own pink cut the sun's lower half into slices. They thicken from 4
        // to 11.5 on steps of 16, so the slices between them shrink from 12 to 7.
        for (int i = 0; i < 4; ++i) Box(canvas, -118, -236 + i * 16, 178, 4 + i * 2.5, 0xf56aa8);
        Box(canvas, -118, -172, 178, 60, 0x2450b8);
        for (const double x : {-84.0, -28.0, 26.0})
            Beam(canvas, {{x - 14, -152}, {x + 14, -152}}, 6, 0x4fd8e6);
        Beam(canvas, Smooth({{38, -120}, {22, -200}, {28, -290}}), 10, 0x2a1a5e);
        // A leaf runs from the crown at (28, -296) to its tip, widest halfway, 12 above and below
        // the tip's height: the tip (-34, -296) gives x = -3 with y = -308 and -284.
        for (const Point& tip : {Point{-34, -296}, {-22, -328}, {20, -346}, {58, -330}, {76, -296}})
            Shape(canvas, {{28, -296}, {(28 + tip.x) / 2, tip.y - 12}, tip, {(28 + tip.x) / 2, tip.y + 12}},
                  0x2a1a5e);
    });
    Tube(canvas, {{-118, -372}, {60, -372}, {60, -124}, {-118, -124}, {-118, -372}}, cyan, 5);
    Box(canvas, -132, -96, 264, 96, 0x2a2060, 5);
    for (const double x : {-116.0, -54.0, 8.0}) Box(canvas, x, -70, 50, 70, 0xffd98a);
    // Awnings are 74 wide on steps of 62, so a later one covers 12 of its left neighbour.
    for (const double x : {-116.0, -54.0, 8.0})
        Shape(canvas, {{x - 5, -70}, {x + 55, -70}, {x + 62, -50}, {x - 12, -50}},
              x < -100 ? pink
              : x < 0  ? cyan
                       : lime,
              4);
}
