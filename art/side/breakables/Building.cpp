/*
 * Paints the breakables of wood, stone, sand and snow from tinted solids, beams and discs. Later
 * shapes cover earlier ones, so the order of calls settles what lies in front. Where a picture
 * needs irregularity it takes it from dice with a fixed seed or from numbered lumps, which keeps
 * it alike from one drawing to the next. The sand block alone uses its frame, to crumble.
 */
#include "art/Dice.h"
#include "art/side/Props.h"
#include "art/side/breakables/Breakables.h"
#include "core/PointMath.h"

using namespace Brushes;
using namespace Figures;
using namespace Props;
using Palette::ink, Palette::paper;
using Strokes::Points;

namespace {

void Nail(Canvas& canvas, double x, double y) {
    Disc(canvas, x, y, 1.1, ink);
}

// With battlements, and narrower at the top as a bucket leaves it.
void SandTower(Canvas& canvas, double x, double halfWidth, double height) {
    const double top = -height, tooth = halfWidth * 0.4;
    // The foot is 3 wider than the top on either side. Five steps of 0.4 half widths span the full
    // top: for a half width of 18 that is 5 * 7.2 = 36. Steps 0, 2 and 4 stand at full height, and
    // 1 and 3 drop by 6 to form the gaps.
    Points outline{{x - halfWidth - 3, 0}};
    for (int i = 0; i < 5; ++i) {
        const double y = top + (i % 2 ? 6 : 0);
        outline.push_back({x - halfWidth + i * tooth, y});
        outline.push_back({x - halfWidth + (i + 1) * tooth, y});
    }
    outline.push_back({x + halfWidth + 3, 0});
    Solid(canvas, outline, sand, 4);
    Box(canvas, x - halfWidth, top + 11, 2 * halfWidth, 2, sand.dark);
    Beam(canvas, {{x - 1, top + 21}, {x - 1, top + 26}}, 4.5, oldWood.dark);
}

}  // namespace

void Breakables::DrawCrate(Canvas& canvas, int) {
    Box(canvas, -28, -24, 56, 48, wood.dark, line);
    for (const double x : {-11.0, 0.0, 11.0}) Box(canvas, x - 0.5, -24, 1, 48, oldWood.dark);
    // The brace goes over the boards but before the frame, whose uprights and rails then cover its
    // ends.
    Solid(canvas, {{-22, 12}, {16, -18}, {22, -12}, {-16, 18}}, wood, 1.2, 1.1);
    for (const double x : {-27.5, 20.5}) Block(canvas, x, -23, 7, 46, wood, 1.5);
    for (const double y : {-24.0, 17.0}) {
        Block(canvas, -28, y, 56, 7, wood, 1.5);
        for (const double x : {-24.0, 24.0}) Nail(canvas, x, y + 3.2);
    }
}

void Breakables::DrawPost(Canvas& canvas, int) {
    Solid(canvas, {{-7, 31}, {-7, -26}, {-3, -31}, {3, -31}, {7, -26}, {7, 31}}, wood, 3.5);
    Beam(canvas, {{-3, -6}, {-2, 4}, {-3, 14}}, 0.9, wood.dark);
    Oval(canvas, {0, 21}, 1.6, 2.6, oldWood.dark);
    for (const double y : {-20.0, -16.0}) Beam(canvas, {{-7, y + 1}, {7, y - 1}}, 2.4, cream.dark, 1);
}

void Breakables::DrawPlank(Canvas& canvas, int) {
    Solid(canvas, {{-58, -7}, {58, -7}, {56, -1}, {58, 7}, {-58, 7}, {-56, 1}}, wood);
    Beam(canvas, {{-44, -2}, {-20, -3}, {-8, -1}}, 0.9, wood.dark);
    Beam(canvas, {{12, 0}, {26, -3}, {44, -2}}, 0.9, wood.dark);
    Oval(canvas, {2, -1}, 3.4, 1.8, oldWood.lit);
    for (const double x : {-51.0, 50.0})
        for (const double y : {-3.0, 2.5}) Nail(canvas, x, y);
}

void Breakables::DrawBlock(Canvas& canvas, int) {
    constexpr Tones bricks[] = {{0xe2714a, 0xb04a3e}, {0xf0905a, 0xc45f42}, {0xd85c48, 0xa03c3c}};
    constexpr double half = 28, course = 14;
    Box(canvas, -half, -half, 2 * half, 2 * half, cream.dark, line);
    Dice dice(3);
    for (int row = 0; row < 4; ++row) {
        // A brick is 28 long, and odd rows begin half a brick early, at -42. Clamping to the
        // block's edge turns that row into a half, a whole and a half: -28 to -14, -14 to 14, 14
        // to 28. Even rows hold two whole bricks.
        for (double x = row % 2 ? -1.5 * half : -half; x < half; x += half) {
            const double left = std::max(x, -half) + 0.9, right = std::min(x + half, half) - 0.9;
            // Each brick is drawn in by 0.9 on every side, so 1.8 of the cream box shows between
            // neighbours as mortar.
            const double top = -half + row * course + 0.9, bottom = top + course - 1.8;
            Solid(canvas, {{left, top}, {right, top}, {right, bottom}, {left, bottom}}, bricks[dice.Below(3)],
                  2, 0);
        }
    }
}

void Breakables::DrawSandcastle(Canvas& canvas, int) {
    // The pole reaches down to -76 and the middle tower up to -80, so drawing the tower afterwards
    // hides the pole's foot. The wall then covers that tower's base, and the side towers cover the
    // wall's ends.
    Beam(canvas, {{0, -76}, {0, -98}}, 1.2, paper, 0.8);
    Shape(canvas, {{1, -98}, {17, -93}, {1, -87}}, teal.lit, 1.2);
    SandTower(canvas, 0, 18, 80);
    Block(canvas, -42, -32, 84, 32, sand);
    for (const double x : {-44.0, 44.0}) SandTower(canvas, x, 14, 54);
    Shape(canvas, {{-9, 0}, {-9, -15}, {-5, -21}, {0, -23}, {5, -21}, {9, -15}, {9, 0}}, oldWood.dark, 1.1);
    Star(canvas, {-45, -11}, 6, orange.lit, 1);
    Ball(canvas, {43, -10}, 3, cream);
}

void Breakables::DrawSandLump(Canvas& canvas, int) {
    Solid(canvas, MakeLump(4, 7, 11), sand);
    Disc(canvas, 13, 9, 2, sand.lit, 1);
}

void Breakables::DrawSnowball(Canvas& canvas, int) {
    At(canvas, {-17, -17}, 0, 1, [&] {
        // The twig begins inside the ball's radius of 41, so it must be drawn before the ball to
        // look stuck into it.
        Beam(canvas, {{26, -22}, {38, -31}, {44, -30}}, 2.2, oldWood.lit, 1.1);
        Ball(canvas, {}, 41, snow);
        Points spiral;
        // The radius grows with the angle, from 4 to about 32 at the last step of 10.75, and so
        // the spiral stays within the ball.
        for (double angle = 0; angle < 11; angle += 0.25)
            spiral.push_back(Rotated({4 + 2.6 * angle, 0}, angle));
        Beam(canvas, spiral, 2.2, snow.dark);
        // Each stone's x doubles as its angle, which turns the same lump differently in each
        // place.
        for (const Point at : {Point{-25, 8}, {10, 21}, {-4, -29}})
            At(canvas, at, at.x, 1, [&] { Solid(canvas, MakeLump(2, 5, 3.4), stone, 1, 1); });
    });
}

// From the second frame on it is lumps, which sink and dwindle.
void Breakables::DrawSandBlock(Canvas& canvas, int frame) {
    // Seeded afresh for each frame. The lumps draw the same numbers in the same order every time,
    // so each keeps its own fall and spin as it ages; a draw that depended on the frame would make
    // them jump about.
    Dice dice(8);
    if (frame == 0) {
        Solid(canvas, {{-40, -20}, {40, -20}, {40, 14}, {34, 20}, {8, 18}, {-12, 20}, {-35, 19}, {-40, 13}},
              sand, 4);
        Beam(canvas, {{-38, -7}, {-15, -9}, {12, -6}, {37, -8}}, 1.6, sand.dark);
        Beam(canvas, {{-38, 6}, {-8, 7}, {16, 4}, {37, 6}}, 1.6, sand.dark);
        Beam(canvas, {{-14, -20}, {-10, -12}, {-15, -5}, {-11, 1}}, 1, ink);
        Beam(canvas, {{20, 19}, {16, 11}, {21, 4}}, 1, ink);
        for (int i = 0; i < 16; ++i)
            Disc(canvas, dice.Between(-35, 33), dice.Between(-16, 13), 0.9, wood.dark);
        return;
    }
    const double age = frame / double(sandBlockFrames);
    for (int i = 0; i < 10; ++i) {
        // Two rows of five, 16 apart: lump 7 starts at x = -32 + 2 * 16 = 0 in the lower row.
        const Point home{-32.0 + i % 5 * 16, i < 5 ? -10.0 : 10.0};
        // At frame 6 the age is 0.5: the lumps have spread by a tenth, dropped by 5 to 15 and
        // shrunk to a radius of 7. The age stays below 1 in the last frame, so the radius never
        // reaches zero.
        const Point at{home.x * (1 + 0.2 * age), home.y + dice.Between(20, 60) * age * age};
        At(canvas, at, dice.Between(-2, 2) * age, 1,
           [&] { Solid(canvas, MakeLump(i, 6, 12.5 - 11 * age), sand, 2); });
    }
}
