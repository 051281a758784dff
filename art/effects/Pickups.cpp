/*
 * Draws what a rider can collect, and the small amounts that pop up afterwards, as shapes painted
 * over one another from back to front. Draw is the way in for a numbered kind: it moves the
 * origin, lays a shadow where one is wanted and calls the drawing from a table. Some drawings
 * move, turn or scale the canvas without undoing it, so Draw wraps the call in Save and Restore.
 * The coin serves the single cash, the triple cash and the popups alike.
 */
#include "art/effects/Pickups.h"

#include <cmath>
#include <numbers>

#include "art/Strokes.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::skyBlue;
using Strokes::Points;

namespace {

constexpr uint32_t goldDark = 0xd98a1c, green = 0x5fc24a, steel = 0xd9d3ea, steelDark = 0x8a80a6;

// A pickup is caught from one "baseTurboMagnet" left of its place to three right of it.
constexpr double middleOfCatch = 53;

// The corners are given for a bolt two units tall, so `size` is half its height: 31 makes one of
// 62 units, before any scale already on the canvas.
void DrawBolt(Canvas& canvas, double size, uint32_t colour, double line) {
    const auto at = [&](double x, double y) { return Point{x * size, y * size}; };
    Shape(canvas,
          {at(0.4, -1), at(-0.66, 0.16), at(-0.08, 0.16), at(-0.4, 1), at(0.7, -0.22), at(0.1, -0.22)},
          colour, line);
}

void DrawCoin(Canvas& canvas, double x, double y, double radius) {
    // This darker disc, moved to the lower right, shows only as a crescent and gives the coin its
    // thickness. At a radius of 50 it is moved by 6 and 5 units.
    Disc(canvas, x + radius * 0.12, y + radius * 0.1, radius, goldDark, 5);
    Disc(canvas, x, y, radius, gold);
    canvas.Circle(x, y, radius * 0.74);
    canvas.SetColour(goldDark);
    canvas.Stroke(radius * 0.1);
    Brushes::Write(
        canvas, Brushes::DisplayFont(), "$", x, y + radius * 0.43,
        {.size = radius * 1.2, .colour = paper, .align = Brushes::Align::Centre, .ink = 3, .lean = 0});
}

// The upper coin comes first, so the lower two cover its edge. Their centres are 62 apart with a
// radius of 34 each, so they overlap by 6.
void DrawTripleCash(Canvas& canvas) {
    DrawCoin(canvas, 0, -30, 34);
    DrawCoin(canvas, -31, 20, 34);
    DrawCoin(canvas, 31, 20, 34);
}

void DrawHealth(Canvas& canvas) {
    const Points heart{{0, 54},  {-34, 24}, {-54, -8}, {-44, -38}, {-18, -42},
                       {0, -24}, {18, -42}, {44, -38}, {54, -8},   {34, 24}};
    Strokes::Curve(canvas, heart, green, 6);
    // The shade reaches out to 60, past the heart's own edge at 54, so it has to be confined to
    // the same points as the outline.
    Strokes::InsideCurve(canvas, heart, [&] {
        Shape(canvas, {{10, 60}, {60, 60}, {60, -44}, {46, -20}}, 0x2f8f4a);
        Disc(canvas, -30, -20, 9, paper, 0, 0.8);
    });
    Shape(canvas,
          {{-9, -24},
           {9, -24},
           {9, -6},
           {27, -6},
           {27, 12},
           {9, 12},
           {9, 30},
           {-9, 30},
           {-9, 12},
           {-27, 12},
           {-27, -6},
           {-9, -6}},
          paper, 4);
}

// A spray can with the colours of all bikes.
void DrawColours(Canvas& canvas) {
    for (size_t i = 0; i < 7; ++i) {
        // The blobs fan out over the can from 1.08 to 1.92 half turns, which is upward because y
        // grows downward. Every second one stands 8 units farther out, so the row looks loose.
        const double angle = std::numbers::pi * (1.08 + 0.14 * double(i)), reach = i % 2 ? 58 : 50;
        Disc(canvas, reach * std::cos(angle) * 0.98, -6 + reach * std::sin(angle), 14, Palette::bikePaints[i],
             4);
    }
    // The nozzle ends at -22 and the can begins at -25, so the can, painted later, hides the
    // joint.
    Shape(canvas, {{-10, -40}, {10, -40}, {10, -22}, {-10, -22}}, paper, 4);
    const Points can{{-27, 54}, {-27, -12}, {-16, -25}, {16, -25}, {27, -12}, {27, 54}};
    Shape(canvas, can, steel, 5);
    Strokes::Inside(canvas, can, [&] {
        for (int i = 0; i < 4; ++i) {
            // Each band is 13 tall and 13 below the last, so the four join without a gap. They
            // slope by 12 and reach 3 units past the can on both sides, where the clipping trims
            // them.
            const double y = -4.0 + i * 13;
            Shape(canvas, {{-30, y + 6}, {30, y - 6}, {30, y + 7}, {-30, y + 19}},
                  Palette::bikePaints[size_t(std::array{5, 1, 2, 4}[size_t(i)])]);
        }
        Shape(canvas, {{10, -30}, {30, -30}, {30, 60}, {14, 60}}, ink, 0, 0.3);
    });
}

void DrawPopup(Canvas& canvas, const char* text) {
    DrawCoin(canvas, -26, -22, 20);
    Brushes::Write(canvas, Brushes::DisplayFont(), text, 0, -8, {.size = 40, .colour = gold, .ink = 4});
}

}  // namespace

// Before a star, to be seen from afar.
void Pickups::DrawNitro(Canvas& canvas) {
    constexpr int points = 24;
    Points star;
    for (int i = 0; i < points; ++i) {
        // Long and short reaches alternate, so 24 points give 12 spikes. The number has to stay
        // even, or two long points would meet where the star closes.
        const double angle = 2 * std::numbers::pi * i / points, reach = i % 2 ? 92 : 132;
        star.push_back({reach * std::sin(angle), -46 + reach * std::cos(angle)});
    }
    Shape(canvas, star, gold, 6);
    Disc(canvas, 0, -46, 80, paper);
    // From here the bottle has its own units, enlarged and tilted about a point 38 above the
    // origin. The change is still on the canvas when the method returns.
    canvas.Translate(0, -38);
    canvas.Scale(1.45, 1.45);
    canvas.Rotate(0.2);
    Shape(canvas, {{-11, -62}, {11, -62}, {11, -40}, {-11, -40}}, steel, 4);
    Shape(canvas, {{-19, -68}, {19, -68}, {19, -57}, {-19, -57}}, gold, 4);
    const Points bottle{{-32, 46}, {-32, -20}, {-20, -43}, {20, -43},
                        {32, -20}, {32, 46},   {22, 54},   {-22, 54}};
    Strokes::TwoTone(canvas, bottle, {{12, -60}, {40, -60}, {40, 60}, {16, 60}}, skyBlue, 0x0c86a8, 5);
    Strokes::Inside(canvas, bottle, [&] {
        Shape(canvas, {{-24, -60}, {-16, -60}, {-16, 60}, {-24, 60}}, paper, 0, 0.7);
        Shape(canvas, {{-40, 38}, {40, 38}, {40, 46}, {-40, 46}}, ink, 0, 0.35);
    });
    canvas.Translate(0, 4);
    DrawBolt(canvas, 31, gold, 4);
}

void Pickups::DrawCash(Canvas& canvas) {
    DrawCoin(canvas, 0, 0, 50);
}

void Pickups::DrawTime(Canvas& canvas) {
    Shape(canvas, {{-9, -62}, {9, -62}, {9, -44}, {-9, -44}}, steelDark, 4);
    Shape(canvas, {{-20, -70}, {20, -70}, {20, -58}, {-20, -58}}, gold, 4);
    canvas.Save();
    canvas.Rotate(0.75);
    Shape(canvas, {{-8, -60}, {8, -60}, {8, -46}, {-8, -46}}, gold, 4);
    canvas.Restore();
    Disc(canvas, 0, 2, 50, gold, 5);
    Disc(canvas, 0, 2, 38, paper, 3);
    // The blue quarter follows the face's radius of 38 about (0, 2), its corners lying on that
    // circle, and the two hands are painted along its straight edges.
    Shape(canvas, {{0, 2}, {0, -36}, {19, -31}, {33, -17}, {38, 2}}, skyBlue);
    for (int i = 0; i < 12; ++i) {
        const double angle = std::numbers::pi * i / 6;
        // Marks 0, 3, 6 and 9 are twice as large as the others.
        Disc(canvas, 31 * std::cos(angle), 2 + 31 * std::sin(angle), i % 3 ? 1.8 : 3.6, ink);
    }
    Shape(canvas, {{-4, 4}, {4, 4}, {2, -30}, {-2, -30}}, ink, 1);
    Shape(canvas, {{0, -2}, {0, 6}, {22, 4}, {22, 0}}, ink, 1);
    Disc(canvas, 0, 2, 5, Palette::signal, 2);
}

void Pickups::Draw(Canvas& canvas, int kind) {
    // `kind` must lie from 0 to 5. The order of this table gives the numbers their meaning, so the
    // two constants below have to change with it.
    constexpr void (*drawings[kinds])(Canvas&) = {DrawNitro,  DrawCash,    DrawTripleCash,
                                                  DrawHealth, DrawColours, DrawTime};
    constexpr int nitro = 0, tripleCash = 2;  // may hang too high for a shadow
    // This shift stays on the canvas after the return; only the shadow's and the drawing's own
    // changes are undone.
    canvas.Translate(middleOfCatch, 0);
    if (kind != nitro && kind != tripleCash) {
        canvas.Save();
        canvas.Translate(0, 94);
        Strokes::Contact(canvas, 46);
        canvas.Restore();
    }
    canvas.Save();
    drawings[kind](canvas);
    canvas.Restore();
}

void Pickups::DrawOneCash(Canvas& canvas, int) {
    DrawPopup(canvas, "1");
}

void Pickups::DrawTwoCash(Canvas& canvas, int) {
    DrawPopup(canvas, "2");
}
