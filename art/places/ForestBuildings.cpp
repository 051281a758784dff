/*
 * Builds four structures from flat-coloured polygons and curves, with y = 0 as the ground and
 * negative y going up. A later call paints over an earlier one, so the order of calls inside a
 * function decides what stands in front. Details that must end at an edge are drawn oversized
 * inside a clip made from the same points as that edge. Nothing is kept between calls, and the
 * canvas is the only thing the functions receive.
 */
#include "art/places/ForestBuildings.h"

#include <cmath>

#include "art/places/Buildings.h"
#include "art/places/ForestNature.h"

using Brushes::Shape;
using ForestNature::stone;
using ForestNature::wood;
using Nature::Tones;
using Palette::Mix;
using Palette::paper;
using Strokes::Curve;

namespace {

constexpr Tones vermilion{0xe56a35, 0x97354a};
constexpr uint32_t moss = 0x8fae4a;

}  // namespace

void ForestBuildings::DrawCoveredBridge(Canvas& canvas) {
    const Buildings::House house{.front = 200,
                                 .side = 230,
                                 .wall = 150,
                                 .roof = 78,
                                 .plaster = 0xb4574a,
                                 .plasterDark = 0x74344c,
                                 .tiles = 0x6f6a8c,
                                 .tilesDark = 0x413a5e,
                                 .eaves = 26};
    const double left = house.Left(), right = house.Right();
    Buildings::DrawHouse(canvas, house, [&] {
        Strokes::Inside(canvas, house.Gable(), [&] {
            // The boards are 240 high while wall and roof together make 150 + 78 = 228, so they
            // overshoot the gable and rely on the enclosing Inside to trim them to its slopes.
            Buildings::Boards(canvas, {left, -240, 200, 240}, 22, 0x93404a, true);
        });
        // Offsets from the corner run from 24 to 204 in steps of 30, seven posts each with a
        // window; the last window ends at 224, short of the side length of 230.
        for (double x = right + 24; x < right + 220; x += 30) {
            const double y = -(x - right) * 0.1;
            Shape(canvas, {{x, y - 4}, {x, y - 92}, {x + 4, y - 92}, {x + 4, y - 4}}, 0x5a2844);
            Shape(canvas, {{x, y - 104}, {x, y - 130}, {x + 20, y - 132}, {x + 20, y - 106}}, Palette::ink);
        }
        const Strokes::Points mouth{{left + 34, 2},     {left + 34, -104},  {left + 62, -134},
                                    {right - 62, -134}, {right - 34, -104}, {right - 34, 2}};
        Shape(canvas, mouth, 0x2a1a3e, 6);
        // Daylight at its other end.
        Shape(canvas, {{left + 84, 0}, {left + 84, -62}, {right - 84, -62}, {right - 84, 0}}, 0xffd58a);
        // The floor narrows from the mouth to the daylight and has to follow it, because its far
        // edge at -8 covers the lowest strip of the light.
        Shape(canvas, {{left + 34, 2}, {left + 84, -8}, {right - 84, -8}, {right - 34, 2}}, 0x8a5a4a);
        Shape(canvas, {{left + 78, -156}, {right - 78, -156}, {right - 78, -184}, {left + 78, -184}}, paper,
              4);
    });
}

void ForestBuildings::DrawGate(Canvas& canvas) {
    Strokes::Contact(canvas, 34, -128);
    Strokes::Contact(canvas, 34, 128);
    for (const double side : {-1.0, 1.0}) {
        // The foot is centred on 142 and the top on 126, so either post leans inward by 16. The
        // half-widths and the shade offsets below are not multiplied by side, which keeps the
        // shade on the right of both posts.
        const Strokes::Points post{
            {side * 142 - 17, 2}, {side * 126 - 14, -300}, {side * 126 + 14, -300}, {side * 142 + 17, 2}};
        Strokes::TwoTone(
            canvas, post,
            {{side * 142 + 3, 2}, {side * 126 + 3, -300}, {side * 126 + 40, -300}, {side * 142 + 40, 2}},
            vermilion.lit, vermilion.dark);
        Strokes::Inside(canvas, post, [&] {
            Shape(
                canvas,
                {{side * 142 - 30, 4}, {side * 142 - 30, -34}, {side * 142 + 30, -34}, {side * 142 + 30, 4}},
                Palette::ink);
        });
    }
    Strokes::TwoTone(canvas, {{-172, -222}, {172, -222}, {172, -246}, {-172, -246}},
                     {{-180, -220}, {-180, -231}, {180, -231}, {180, -220}}, vermilion.lit, vermilion.dark);
    // Spans the gap from the lower beam's top at -246 to the upper beam's underside at -286, with
    // a little overlap at both ends. The upper beam is drawn afterwards and hides the top edge.
    Shape(canvas, {{-16, -244}, {16, -244}, {16, -290}, {-16, -290}}, Palette::gold, 4);
    Strokes::TwoTone(canvas,
                     {{-206, -330}, {-110, -312}, {110, -312}, {206, -330}, {196, -286}, {-196, -286}},
                     {{-210, -284}, {-210, -300}, {210, -300}, {210, -284}}, vermilion.lit, vermilion.dark);
    Shape(canvas,
          {{-214, -346},
           {-110, -326},
           {110, -326},
           {214, -346},
           {208, -326},
           {110, -308},
           {-110, -308},
           {-208, -326}},
          0x3f2c50, 5);
    // The straw rope and its paper streamers.
    Brushes::Pipe(canvas,
                  std::array<Point, 5>{{{-124, -206}, {-60, -186}, {0, -180}, {60, -186}, {124, -206}}}, 13,
                  0xf7d98a, 0xc9954a, 4);
    for (const double x : {-78.0, -26.0, 26.0, 78.0})
        Shape(canvas,
              {{x - 9, -176},
               {x + 9, -176},
               {x + 2, -156},
               {x + 14, -156},
               {x - 2, -124},
               {x - 2, -146},
               {x - 14, -146}},
              paper, 3);
}

void ForestBuildings::DrawStoneLantern(Canvas& canvas) {
    Strokes::Contact(canvas, 62);
    // Stacks one tapering block: low and high are half-widths at foot and top. With (-112, -134,
    // 30, 46) the block widens upward from 60 to 92, and its shade starts at x = 6 below and 9.2
    // above, running out to twice the half-width.
    const auto part = [&](double foot, double top, double low, double high, Tones tones) {
        Strokes::TwoTone(canvas, {{-low, foot}, {-high, top}, {high, top}, {low, foot}},
                         {{low * 0.2, foot}, {high * 0.2, top}, {high * 2, top}, {low * 2, foot}}, tones.lit,
                         tones.dark);
    };
    part(2, -24, 54, 44, stone);
    part(-24, -116, 19, 15, stone);
    part(-112, -134, 30, 46, stone);
    part(-134, -182, 34, 34, stone);
    Shape(canvas, {{-20, -142}, {-20, -174}, {20, -174}, {20, -142}}, 0xffe27a, 4);
    Shape(canvas, {{-3, -142}, {-3, -174}, {3, -174}, {3, -142}}, stone.dark);
    // Drawn after the light box so that its underside at -178 covers the box's top at -182.
    Strokes::TwoTone(
        canvas,
        {{-74, -186}, {-62, -198}, {-20, -228}, {20, -228}, {62, -198}, {74, -186}, {56, -178}, {-56, -178}},
        {{-80, -176}, {-80, -194}, {80, -194}, {80, -176}}, moss, stone.dark);
    part(-226, -252, 10, 5, stone);
}

void ForestBuildings::DrawPaperLanterns(Canvas& canvas) {
    for (const double x : {-168.0, 168.0}) {
        Strokes::Contact(canvas, 26, x);
        Strokes::TwoTone(canvas, {{x - 9, 2}, {x - 8, -262}, {x + 8, -262}, {x + 9, 2}},
                         {{x + 2, 2}, {x + 2, -270}, {x + 20, -270}, {x + 20, 2}}, wood.lit, wood.dark);
    }
    canvas.MoveTo(-168, -250);
    canvas.CurveTo(-80, -206, 80, -206, 168, -250);
    canvas.SetColour(Palette::ink);
    canvas.Stroke(5);
    for (int i = 0; i < 5; ++i) {
        // Gives tops of -228, -221, -214, -221 and -228, following the sag of the cord, whose
        // lowest point is -217. The dark cap starts 3 above the top, so the middle lantern just
        // touches the cord.
        const double x = -116 + i * 58, y = -214 + std::abs(i - 2) * -7.0;
        const uint32_t paperColour = std::array{0xffd54au, 0xff9a4au, 0xfff0c4u}[size_t(i) % 3];
        const Strokes::Points skin{{x - 14, y},      {x + 14, y},      {x + 25, y + 30},
                                   {x + 14, y + 60}, {x - 14, y + 60}, {x - 25, y + 30}};
        Curve(canvas, skin, paperColour, 5);
        Strokes::InsideCurve(canvas, skin, [&] {
            Shape(canvas, {{x - 40, y + 40}, {x + 40, y + 40}, {x + 40, y + 70}, {x - 40, y + 70}},
                  Mix(paperColour, 0xc2402f, 0.45));
            for (const double line : {14.0, 28.0})
                Shape(
                    canvas,
                    {{x - 40, y + line}, {x + 40, y + line}, {x + 40, y + line + 3}, {x - 40, y + line + 3}},
                    Mix(paperColour, 0xc2402f, 0.45));
        });
        // The two caps come after the clip has ended, since they stick out above and below the
        // skin by 3 and 4.
        Shape(canvas, {{x - 11, y - 3}, {x + 11, y - 3}, {x + 11, y + 5}, {x - 11, y + 5}}, Palette::ink);
        Shape(canvas, {{x - 11, y + 56}, {x + 11, y + 56}, {x + 11, y + 64}, {x - 11, y + 64}}, Palette::ink);
    }
}
