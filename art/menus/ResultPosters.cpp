// After the finish. For a winner the stands are full, and paper rains; for who has lost, it is rain.
#include "art/Dice.h"
#include "art/Figures.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/menus/Vista.h"
#include "art/places/Crowd.h"

using namespace PosterBrushes;

namespace {

// A prop is given a drawing that needs nothing but the canvas, so the step becomes part of the
// function itself: Spectators<2> and Spectators<3> are two different drawings.
template <int step>
void Spectators(Canvas& canvas) {
    Crowd::DrawSpectators(canvas, step);
}

void Soaked(Canvas& canvas) {
    Crowd::DrawSoakedSpectators(canvas);
}

// A bank of cloud that hangs from the top of the picture down to its billows.
void CloudBank(Canvas& canvas, double base, double size, uint32_t colour, int seed) {
    // The box gives the bank its body, and the discs along its foot hide the straight edge. They
    // hang 0.4 to 0.8 of the size below the base: with a base of 120 and a size of 62 the billows
    // end between about 145 and 170.
    Dice dice(seed);
    Figures::Box(canvas, 0, 0, Posters::width, base, colour);
    // Starts one size left of the page and runs on past the right edge, so that both corners get
    // their billows.
    for (double x = -size; x < Posters::width + size; x += size * dice.Between(0.9, 1.4))
        Brushes::Disc(canvas, x, base - size * 0.3, size * dice.Between(0.7, 1.1), colour);
}

void Rain(Canvas& canvas, int count) {
    constexpr double slope = 0.22;
    Dice dice(9);
    for (int i = 0; i < count; ++i) {
        // The longest drops end at 460, lower than the upper edge of the finishing line.
        // DrawDefeat paints that line afterwards and so covers their ends.
        const double x = dice.Between(0, Posters::width + 100), y = dice.Between(0, 420),
                     length = dice.Between(16, 40);
        Brushes::Shape(
            canvas,
            {{x, y}, {x + 1.8, y}, {x + 1.8 - length * slope, y + length}, {x - length * slope, y + length}},
            0xd5dcf6, 0, 0.6);
    }
}

// The finishing line, seen along it.
void Line(Canvas& canvas, uint32_t road, uint32_t paint) {
    // The edges rise by 20 units over the width of 800, which is the 0.025 that the squares below
    // use for their own height.
    constexpr double width = Posters::width, height = Posters::height, square = 18;
    Brushes::Shape(canvas, {{0, 444}, {width, 424}, {width, height}, {0, height}}, road);
    Brushes::Shape(canvas, {{0, 440}, {width, 420}, {width, 428}, {0, 448}}, paint);
    // Even columns have squares in rows 0 and 2, odd ones in row 1, which makes the chequers. The
    // last column begins at 795, so the pattern runs out past the right edge.
    for (int i = 0; i < 46; ++i)
        for (int row = i % 2; row < 3; row += 2) {
            // A row lies 10 units lower and 5 further left than the one above, the same slant as
            // the sides of a square, so the squares meet at their corners.
            const double x = i * square - 10 - row * 5, y = 458 - x * 0.025 + row * 10;
            Brushes::Shape(
                canvas, {{x + 5, y}, {x + 5 + square, y - 0.4}, {x + square, y + 9.6}, {x, y + 10}}, paint);
        }
}

}  // namespace

// Works from the back to the front: ground, rays, the pale disc, the crowd, and the confetti over
// them. It leaves the foot of the page to its caller.
void Posters::DrawStands(Canvas& canvas) {
    constexpr Point middle{594, 250};
    Ground(canvas, 0xffb72b);
    Rays(canvas, middle, Palette::gold, 20);
    Brushes::Disc(canvas, middle.x, middle.y, 204, Palette::paper);
    canvas.Save();
    // The print dots fill a box over the lower half of the disc, and the clip cuts them to its
    // round edge. It has to be gone again before the crowd is painted.
    canvas.Circle(middle.x, middle.y, 204);
    canvas.Clip();
    Brushes::Halftone(canvas, {384, 250, 420, 210}, 0xff8a3c, {.pitch = 13, .start = 0, .end = 1.05});
    canvas.Restore();
    // The crowd's places rise from 448 at the left to 432 at the right, much like the finishing
    // line before it.
    Vista::DrawProps(canvas, std::array<Vista::Prop, 5>{{{Spectators<2>, 30, 448, 0.62},
                                                         {Spectators<1>, 380, 440, 0.62},
                                                         {Spectators<2>, 560, 436, 0.62},
                                                         {Spectators<3>, 738, 432, 0.62, true},
                                                         {Spectators<0>, 206, 444, 0.62, true}}});
    Confetti(canvas, {0, 0, width, 420}, 100, 2);
}

void Posters::DrawResult(Canvas& canvas) {
    DrawStands(canvas);
    // After the stands, so that the road covers whatever of the crowd reaches below its edge.
    Line(canvas, 0x513e67, Palette::paper);
    Heading(canvas);
}

void Posters::DrawEmptyStands(Canvas& canvas) {
    constexpr Point middle{594, 250};
    Ground(canvas, 0x7f86b8);
    Brushes::Halftone(canvas, {0, 170, width, 240}, 0xa3abd0, {.pitch = 15, .start = 0, .end = 0.95});
    Brushes::Disc(canvas, middle.x, middle.y, 204, 0xc3c9e4);
    // The lighter bank hangs lower and comes first; the darker one then covers its upper part, and
    // both hide the top of the disc.
    CloudBank(canvas, 120, 62, 0x656a9e, 5);
    CloudBank(canvas, 78, 48, 0x4d4f86, 8);
    Vista::DrawProps(canvas, std::array<Vista::Prop, 4>{{{Soaked, 110, 446, 0.62},
                                                         {Soaked, 380, 440, 0.62, true},
                                                         {Soaked, 650, 434, 0.62},
                                                         {Soaked, 918, 430, 0.62, true}}});
    Rain(canvas, 150);
}

void Posters::DrawDefeat(Canvas& canvas) {
    DrawEmptyStands(canvas);
    Line(canvas, 0x453c68, 0xc3c9e4);
    Heading(canvas);
}

void Posters::DrawEndOfRun(Canvas& canvas) {
    canvas.Save();
    // The backdrop has its horizon at y = 0, so this puts it at 392, in the middle of the page.
    canvas.Translate(width / 2, 392);
    Vista::DrawBackdrop(canvas, stages[10], 1010, 1.1);
    canvas.Restore();
    Firework(canvas, {470, 96}, 92, Palette::gold);
    Firework(canvas, {706, 84}, 70, 0xff5ca8);
    Firework(canvas, {612, 190}, 54, Palette::skyBlue);
    Firework(canvas, {330, 180}, 48, 0xb65cff);
    Vista::DrawProps(canvas, std::array<Vista::Prop, 3>{{{Spectators<1>, 420, 440, 0.62},
                                                         {Spectators<2>, 600, 438, 0.62},
                                                         {Spectators<3>, 770, 440, 0.62, true}}});
    Confetti(canvas, {300, 0, 500, 420}, 70, 5);
    Brushes::Shape(canvas, {{0, 434}, {width, 434}, {width, height}, {0, height}}, stages[10].place.road);
    Brushes::Shape(canvas, {{0, 434}, {width, 434}, {width, 441}, {0, 441}}, Palette::paper);
    // Three bars, 38 high and 6 apart, painted after the confetti so that it doesn't disturb them.
    // Their right ends step back from 356 to about 345 and so lie along one slant.
    for (const double y : {268, 312, 356})
        Brushes::Shape(canvas,
                       {{0, y}, {356 - (y - 268) * 0.12, y}, {351 - (y - 268) * 0.12, y + 38}, {0, y + 38}},
                       Palette::ink, 0, 0.88);
    Heading(canvas, "RUN COMPLETE", 470);
}
