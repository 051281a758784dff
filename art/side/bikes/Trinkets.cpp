/*
 * Paints what a bike shows off: a length of aerial, bare or topped, and a fish seen from the side.
 * The toppers share one signature and are drawn about the aerial's tip, so a frame number can pick
 * them from a table.
 */
#include "art/side/bikes/Trinkets.h"

#include "art/Figures.h"

using namespace Brushes;
using namespace Palette;

namespace {

constexpr double halfLength = 17, line = 1.1;

void Pennant(Canvas& canvas, uint32_t colour) {
    Shape(canvas, {{0, -1}, {-17, 4}, {0, 9}}, colour, line);
}

void Ball(Canvas& canvas, uint32_t colour) {
    Disc(canvas, 0, 0, 4.5, colour, line);
    Disc(canvas, -1.4, -1.4, 1.3, paper);
}

void Star(Canvas& canvas, uint32_t colour) {
    Figures::Star(canvas, {0, -1}, 7, colour, line);
}

void Chequers(Canvas& canvas, uint32_t colour) {
    constexpr double square = 3.5;
    Figures::Box(canvas, -4 * square, 0, 4 * square, 3 * square, paper, line);
    // Starting at row 0 or 1 by turns staggers the columns: two squares, one, two, one, over the
    // pale box.
    for (int column = 0; column < 4; ++column)
        for (int row = column % 2; row < 3; row += 2)
            Figures::Box(canvas, -(column + 1) * square, row * square, square, square, colour);
}

}  // namespace

void Trinkets::Aerial(Canvas& canvas, int frame) {
    Figures::Beam(canvas, {{0, -halfLength}, {0, halfLength}}, 0.8, paper, 0.5);
    if (frame == 0) return;
    constexpr void (*toppers[])(Canvas&, uint32_t) = {Pennant, Ball, Star, Chequers};
    constexpr uint32_t colours[] = {signal, gold, skyBlue, bikePaints[5]};
    canvas.Save();
    canvas.Translate(0, -halfLength);
    // Frame 0 has already returned, so frames 1 to 16 pair four toppers with four colours. Frame 7
    // gives 6 % 4 = 2, the star, and 6 / 4 = 1, gold. A frame above 16 would read past the
    // colours.
    toppers[(frame - 1) % 4](canvas, colours[(frame - 1) / 4]);
    canvas.Restore();
}

void Trinkets::Haddock(Canvas& canvas, int) {
    constexpr uint32_t back = 0x5f8fb8, belly = 0xd9e8ee;
    Shape(canvas, {{-10, 0}, {-20, -7}, {-18, 0}, {-20, 7}}, back, line);
    Shape(canvas, {{-4, -5}, {-1, -10}, {7, -6}}, back, line);
    const Strokes::Points body{{-13, 0}, {-2, -6}, {11, -6}, {20, 0}, {11, 6}, {-2, 6}};
    Strokes::Curve(canvas, body, back, line);
    // The box is larger than the belly; the body's outline trims it.
    Strokes::InsideCurve(canvas, body, [&] { Figures::Box(canvas, -14, 1, 36, 8, belly); });
    Disc(canvas, 13, -1.5, 2.2, paper, 0.7);
    Disc(canvas, 13.5, -1.5, 0.9, ink);
}
