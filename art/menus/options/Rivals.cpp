/*
 * Builds a round badge with a helmet for any rider from the rider's number alone, with no table of
 * riders. The number is taken modulo the paints, the patterns and the grounds separately, so that
 * neighbours differ in several ways at once. A pattern is a function that paints freely past the
 * shell, and a clip to the shell's curve trims it. The lock is a veil of the same radius, drawn
 * over a finished badge.
 */
#include "art/menus/options/Rivals.h"

#include <iterator>

#include "art/Figures.h"
#include "art/menus/Badges.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::ink;
using Palette::Mix;
using Palette::paper;

namespace {

constexpr double radius = 27;

// Seen from the side, looking right.
const Strokes::Points& Shell() {
    // Built once on first use. The same points serve for the paint and for the clip, so the two
    // edges can't drift apart.
    static const Strokes::Points shell{{-17, 12}, {-20, -2}, {-14, -15}, {0, -20}, {14, -15}, {20, -4},
                                       {21, 7},   {22, 14},  {14, 18},   {0, 15},  {-10, 14}};
    return shell;
}

void Stripe(Canvas& canvas, uint32_t colour) {
    canvas.Arc(0, 0, 14, 2.6, 5.6);
    canvas.SetColour(colour);
    canvas.Stroke(5);
}

void Star(Canvas& canvas, uint32_t colour) {
    Figures::Star(canvas, {-9, -4}, 9, colour);
}

void Flash(Canvas& canvas, uint32_t colour) {
    Shape(canvas, {{10, -18}, {-8, -12}, {-6, -7}, {-22, 2}, {-12, 0}, {-20, 12}, {2, -4}, {-1, -8}}, colour);
}

void Chequers(Canvas& canvas, uint32_t colour) {
    // Odd rows start one column later, which staggers the boxes: row 0 begins at x = -22, row 1 at
    // -17.
    for (int row = 0; row < 3; ++row)
        for (int column = row % 2; column < 8; column += 2)
            Figures::Box(canvas, -22 + column * 5, -21 + row * 5, 5, 5, colour);
}

void Halves(Canvas& canvas, uint32_t colour) {
    Shape(canvas, {{-24, -8}, {24, 8}, {24, 24}, {-24, 24}}, colour);
}

}  // namespace

void Rivals::DrawHelmet(Canvas& canvas, int rider) {
    // Rider 7 gets pattern 7 % 5 = 2, the flash, on ground 7 % 3 = 1. Five and three share no
    // factor, so such a pair returns only after 15 riders.
    constexpr void (*patterns[])(Canvas&, uint32_t){Stripe, Star, Flash, Chequers, Halves};
    constexpr uint32_t grounds[]{0x3b2a63, 0x1f6f86, 0x6a3a8e};
    const uint32_t paint = Palette::bikePaints[size_t(rider) % Palette::bikePaints.size()];
    // Pale paints take the signal colour for their pattern, as paper would hardly show on them.
    const bool isLight = paint == 0xf2f2f2 || paint == Palette::gold;

    Disc(canvas, 2, 3, radius, ink, 2);
    Disc(canvas, 0, 0, radius, paper, 2);
    Disc(canvas, 0, 0, radius - 2.5, grounds[size_t(rider) % std::size(grounds)]);
    canvas.Scale(0.92, 0.92);
    Strokes::Curve(canvas, Shell(), paint, 2);
    // The shade, the visor and its gleam follow the pattern, so they lie over it.
    Strokes::InsideCurve(canvas, Shell(), [&] {
        patterns[size_t(rider) % std::size(patterns)](canvas, isLight ? Palette::signal : paper);
        Shape(canvas, {{-24, 6}, {0, 10}, {26, 13}, {26, 24}, {-24, 24}}, ink, 0, 0.25);
        Shape(canvas, {{-1, -4}, {4, -8}, {24, -10}, {24, 7}, {8, 5}}, Mix(Palette::skyBlue, ink, 0.35), 1.8);
        Shape(canvas, {{7, -6}, {22, -8}, {22, -3}, {9, -2}}, Mix(Palette::skyBlue, paper, 0.5));
    });
    Disc(canvas, 0, -3, 1.8, paper, 1.2);
}

void Rivals::DrawLock(Canvas& canvas, int) {
    Disc(canvas, 0, 0, radius, ink, 0, 0.62);
    canvas.Translate(15, 15);
    Badges::Padlock(canvas, 7.5);
}
