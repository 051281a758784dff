#include <cmath>

#include "art/Dice.h"
#include "art/side/Props.h"
#include "art/side/hazards/Hazards.h"

using namespace Brushes;
using namespace Figures;
using namespace Props;
using Palette::gold, Palette::ink, Palette::paper;
using Strokes::Points;

namespace {

constexpr Tones hull{0xb65cff, 0x7a36c4};  // the bandits' colour

void WarningSign(Canvas& canvas, Point at) {
    At(canvas, at, 0, 1, [&] {
        Shape(canvas, {{-11, 8}, {0, -12}, {11, 8}}, gold, line);
        Shape(canvas, {{2, -6}, {-4, 2}, {-0.5, 2}, {-2, 7}, {4, -0.5}, {0.5, -0.5}}, ink);
    });
}

void Cabin(Canvas& canvas) {
    const Points shell{{-38, -10}, {-22, -26}, {14, -27}, {42, -14}, {55, 8}, {40, 23}, {0, 25}, {-28, 14}};
    Strokes::Curve(canvas, shell, hull.lit, line);
    Strokes::InsideCurve(canvas, shell, [&] {
        Shape(canvas, {{-45, 6}, {60, 13}, {60, 30}, {-45, 30}}, hull.dark);
        Shape(canvas, {{-45, 2}, {60, 9}, {60, 13}, {-45, 6}}, gold);
        Shape(canvas, {{14, -30}, {62, -30}, {62, 6}, {20, 3}}, 0xa8ecf0, 1.2);
        Disc(canvas, 29, -6, 6.5, 0xf2b083, 1.1);
        Shape(canvas, {{22, -5}, {37, -5}, {33, 3}, {23, 2}}, red.lit, 1);
        Shape(canvas, {{18, -11}, {24, -12}, {25, -18}, {32, -18}, {33, -12}, {40, -11}, {29, -9.5}},
              iron.dark, 1);
        Disc(canvas, 33, -7, 1, ink);
        Shape(canvas, {{41, 3}, {46, -10}, {49, -6}, {45, 3}}, paper, 0, 0.8);
    });
    Shape(canvas, {{-16, -19}, {7, -20}, {10, -2}, {-16, -4}}, iron.dark, 1.1);
    Star(canvas, {-3.5, -11}, 6.5, gold);
}

}  // namespace

void Hazards::DrawHelicopter(Canvas& canvas, int) {
    for (const double x : {-14.0, 24.0}) Beam(canvas, {{x, 20}, {x - 3, 35}}, 2.5, metal.dark, 1.2);
    Beam(canvas, {{-32, 36}, {40, 36}, {49, 30}}, 3, metal.lit, 1.2);
    Solid(canvas,
          {{-28, -18},
           {-96, -16},
           {-106, -38},
           {-115, -38},
           {-109, -8},
           {-114, 4},
           {-106, 4},
           {-98, -7},
           {-26, 8}},
          hull, 3);
    for (const double x : {-84.0, -73.0})
        Shape(canvas, {{x, -16}, {x + 6, -16}, {x + 4, -4}, {x - 2, -5}}, gold);
    Block(canvas, -2.5, -44, 5, 12, metal, 1.5);
    Block(canvas, -34, -31, 12, 6, metal, 2);
    Solid(canvas, {{-26, -22}, {-22, -35}, {10, -35}, {18, -22}}, iron, 2);
    Cabin(canvas);
}

void Hazards::DrawBlades(Canvas& canvas, int flicker) {
    constexpr Point hub{0, -45}, tailHub{-106, -14};
    constexpr double span = 92;
    Oval(canvas, hub, 2 * span, 9, paper, 0, 0.4);
    const double reach = span * (1 - 0.17 * flicker), skew = flicker % 2 ? 2.5 : -2.5;
    for (const double side : {-1.0, 1.0})
        Shape(canvas,
              {hub, {side * reach, hub.y + side * skew - 1.5}, {side * reach, hub.y + side * skew + 1.5}},
              iron.lit, 1);
    Ball(canvas, hub, 3.5, yellow);
    Disc(canvas, tailHub.x, tailHub.y, 16, paper, 0, 0.4);
    At(canvas, tailHub, flicker * 0.63, 1, [&] { Beam(canvas, {{-14, 0}, {14, 0}}, 2, iron.lit, 1); });
    Ball(canvas, tailHub, 2.2, yellow);
}

void Hazards::DrawFlameThrower(Canvas& canvas, int) {
    Beam(canvas, {{64, -6}, {36, -38}}, 3, iron.lit, 1.2);
    const Points pipe{{64, 90}, {64, -30}, {55, -40}, {9, -40}, {0, -31}, {0, -20}};
    Pipe(canvas, pipe, 8, metal.lit, metal.dark, line);
    for (const double y : {-8.0, 40.0}) Block(canvas, 57.5, y, 13, 5, iron, 1.5);
    Solid(canvas, {{-7, -26}, {7, -26}, {15, -8}, {-15, -8}}, iron, 3);
    Stripes(canvas, {-15, -9, 30, 6}, gold, ink, 4);
    Shape(canvas, {{-4, -1}, {4, -1}, {0, 9}}, teal.lit, 1);

    Solid(canvas, {{44, 146}, {44, 92}, {52, 80}, {76, 80}, {84, 92}, {84, 146}}, red, 7);
    Stripes(canvas, {41, 142, 46, 8}, gold, ink, 6);
    Shape(canvas, {{62, 96}, {76, 112}, {62, 128}, {48, 112}}, paper, 1.1);
    Strokes::Curve(canvas, {{62, 102}, {65, 109}, {68, 114}, {62, 121}, {56, 114}, {60, 109}}, orange.lit,
                   0.8);
    Ball(canvas, {64, 66}, 7, cream);
    Beam(canvas, {{64, 66}, {68, 62}}, 1.3, red.lit);
}

void Hazards::DrawFence(Canvas& canvas, int flicker) {
    constexpr double half = 55;
    Dice dice(flicker + 1);
    for (const double x : {-half, half}) Block(canvas, x - 4, -76, 8, 76, iron, 2.5);
    for (int wire = 0; wire < 3; ++wire) {
        const double y = -66.0 + wire * 22;
        Beam(canvas, {{-half, y}, {half, y}}, 1.2, ink);
        Points spark{{-half, y}};
        for (double x = 10 - half; x < half; x += 10) spark.push_back({x, y + dice.Between(-8, 8)});
        spark.push_back({half, y});
        if (wire != flicker) {
            Beam(canvas, spark, 3, gold, 1);
            Beam(canvas, spark, 1.2, paper);
        }
        for (const double x : {-half, half}) Ball(canvas, {x, y}, 4.5, cream);
    }
    for (const double x : {-half, half}) WarningSign(canvas, {x, -86});
}

void Hazards::DrawMine(Canvas& canvas, int) {
    for (const double side : {-1.0, 1.0})
        Beam(canvas, {{side * 11, -10}, {side * 16, -18}}, 2.4, metal.lit, 1.1);
    Ball(canvas, {0, -16}, 5, red);
    Disc(canvas, -1.5, -18, 1.4, paper);
    Solid(canvas, {{-19, -5}, {-14, -12}, {-6, -15}, {6, -15}, {14, -12}, {19, -5}}, iron, 2);
    Stripes(canvas, {-22, -6, 44, 6}, gold, ink, 4.5);
}

void Hazards::DrawBomb(Canvas& canvas, int) {
    for (int i = 0; i < 8; ++i)
        At(canvas, {}, i * 0.785, 1, [&] { Shape(canvas, {{-3, -10}, {0, -18}, {3, -10}}, gold, 1.1); });
    Ball(canvas, {}, 12, iron);
    Ball(canvas, {}, 4, red);
    Disc(canvas, -6, -6, 1.7, paper);
}
