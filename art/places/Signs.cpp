/*
 * Draws the warning signs and the ends of walls, and lists them in frame order. The warnings share
 * one template: it sets up pole and diamond, moves the origin to the middle of the diamond and
 * lets a symbol function draw there, so symbols know nothing of height or pole. The other pictures
 * stand on the ground at y 0 and draw themselves whole.
 */
#include "art/places/Signs.h"

#include "art/Figures.h"
#include "art/hud/Keys.h"

using Brushes::Disc;
using Brushes::Shape;
using Figures::Beam;
using Figures::Box;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::skyBlue;
using Strokes::Points;

namespace {

constexpr uint32_t steel = 0xb9b2cf;

// The symbols have their middle at the origin and reach 60 to every side.
void DrawCattle(Canvas& canvas) {
    Shape(canvas,
          {{-34, -26},
           {50, -26},
           {56, -14},
           {54, 38},
           {42, 38},
           {38, 12},
           {-12, 14},
           {-16, 38},
           {-28, 38},
           {-32, 2},
           {-44, -6},
           {-60, -2},
           {-66, -14},
           {-52, -32},
           {-58, -46},
           {-44, -36},
           {-36, -44}},
          ink);
    Disc(canvas, 26, 14, 9, ink);
}

void DrawDigger(Canvas& canvas) {
    Disc(canvas, 4, -46, 12, ink);
    Beam(canvas, {{-8, -28}, {-26, 0}, {-42, 36}}, 15, ink);
    Beam(canvas, {{-24, 0}, {-6, 14}, {-8, 36}}, 13, ink);
    Beam(canvas, {{-6, -26}, {4, 0}}, 10, ink);
    Beam(canvas, {{-34, -22}, {30, 20}}, 6, ink);
    Shape(canvas, {{8, 42}, {38, 4}, {62, 42}}, ink);
}

void DrawRockfall(Canvas& canvas) {
    Shape(canvas, {{-50, 42}, {-50, -40}, {-30, -52}, {-22, -20}, {-10, -6}, {-12, 16}, {6, 42}}, ink);
    // The rocks grow as they fall to the right. Every corner is a share of `size` away from `at`:
    // the one at (22, -6) with size 14 reaches from 8 to 36 across and from -20 to 8 down.
    for (const auto& [at, size] : {std::pair{Point{4, -38}, 11.0}, {{22, -6}, 14.0}, {{42, 26}, 17.0}})
        Shape(canvas,
              {{at.x - size, at.y - size * 0.4},
               {at.x, at.y - size},
               {at.x + size, at.y - size * 0.2},
               {at.x + size * 0.5, at.y + size},
               {at.x - size * 0.7, at.y + size * 0.8}},
              ink);
}

void DrawNarrows(Canvas& canvas) {
    // One side is mirrored into the other. The middle lines of the beams are 72 apart at the foot
    // and 30 at the top.
    for (const double side : {-1.0, 1.0})
        Beam(canvas, {{side * 36, 44}, {side * 36, 14}, {side * 15, -12}, {side * 15, -50}}, 14, ink);
}

void DrawJump(Canvas& canvas) {
    Shape(canvas, {{-56, 40}, {14, 6}, {14, 40}}, ink);
    // The track ends at (26, -26), inside the arrowhead, which is drawn after it and covers the
    // end.
    Beam(canvas, Figures::Smooth({{-44, 10}, {-8, -14}, {26, -26}}), 12, ink);
    Shape(canvas, {{16, -50}, {58, -30}, {26, 0}}, ink);
}

// The symbol is a template argument, so each sign becomes a plain function that fits into a list
// of `Picture`.
template <Picture symbol, uint32_t colour = gold>
void DrawDiamond(Canvas& canvas) {
    // The diamond reaches from -398 to -142, and the pole runs up behind it to its middle. The
    // pale rim lies 16 inside the corners.
    constexpr double middle = -270, reach = 128, rim = 112;
    Strokes::Contact(canvas, 30);
    Box(canvas, -8, middle, 16, -middle, steel, 4);
    // The origin stays moved to the end of the function, so anything measured from the ground must
    // be drawn before this.
    canvas.Translate(0, middle);
    Shape(canvas, {{0, -reach}, {reach, 0}, {0, reach}, {-reach, 0}}, colour, 6);
    canvas.Polygon(Points{{0, -rim}, {rim, 0}, {0, rim}, {-rim, 0}});
    canvas.SetColour(paper);
    canvas.Stroke(6);
    symbol(canvas);
}

void DrawHandsUp(Canvas& canvas) {
    // x is the left edge of a post 16 wide, so -130 and 114 put the outer edges at -130 and 130.
    for (const double x : {-130.0, 114.0}) Box(canvas, x, -140, 16, 140, steel, 4);
    Shape(canvas, Brushes::Slab(-220, -330, 400, 200), skyBlue, 6);
    const Brushes::Lettering style{.size = 84, .ink = 5, .drop = 4};
    Brushes::Write(canvas, Brushes::DisplayFont(), "HANDS", -160, -242, style);
    Brushes::Write(canvas, Brushes::DisplayFont(), "UP!", -176, -156, style);
    // Move and scale are not undone, so the key has to come after the lettering.
    canvas.Translate(90, -184);
    canvas.Scale(2.3, 2.3);
    Keys::DrawLettered(canvas, "Z");
}

// Walls are seen from their end: one length stands behind the other.
void DrawStoneWall(Canvas& canvas) {
    constexpr uint32_t stone = 0xc9c0cf, shade = 0x8d84a3, moss = 0x7fae4a;
    Strokes::Contact(canvas, 90);
    // From the bottom up, each course is 7 narrower on either side and its top 36 higher: half is
    // 72 at the foot and 51 at the top.
    for (int row = 0; row < 4; ++row) {
        // The joint changes between 20 and -16 so that it never runs on into the next course. The
        // lowest course has stones from -72 to 18 and from 22 to 72, with a gap of 4.
        const double half = 72 - row * 7, split = row % 2 ? -16 : 20, top = -36 * (row + 1);
        for (const auto& [left, right] : {std::pair{-half, split - 2}, {split + 2, half}})
            Strokes::TwoTone(
                canvas,
                {{left, top + 30},
                 {left + 5, top + 2},
                 {right - 6, top},
                 {right, top + 8},
                 {right - 2, top + 34}},
                {{left - 4, top + 40}, {left - 4, top + 24}, {right + 4, top + 20}, {right + 4, top + 40}},
                stone, shade, 4);
    }
    Strokes::Curve(canvas, {{-54, -140}, {-30, -160}, {24, -162}, {54, -142}, {20, -134}, {-14, -140}}, moss,
                   4);
}

void DrawConcreteWall(Canvas& canvas) {
    const Points block{{-66, 0},   {-66, -26}, {-36, -62}, {-26, -160},
                       {26, -160}, {36, -62},  {66, -26},  {66, 0}};
    Strokes::Contact(canvas, 84);
    Strokes::TwoTone(canvas, block, {{-70, 2}, {-70, -26}, {70, -26}, {70, 2}}, paper, 0xbfae9f);
    // The blue band is a plain box, 80 wide, and wider than the stem there; the clip gives it the
    // slant of the sides.
    Strokes::Inside(canvas, block, [&] { Box(canvas, -40, -162, 80, 58, skyBlue); });
}

void DrawSnowWall(Canvas& canvas) {
    const Points bank{{-96, 0}, {-84, -70}, {-58, -128}, {-14, -160}, {40, -148}, {76, -92}, {96, 0}};
    Strokes::TwoTone(canvas, bank, {{-100, 4}, {-100, -40}, {-30, -58}, {30, -44}, {100, -70}, {100, 4}},
                     0xf4f8ff, 0x9fb8e6, 4);
}

// This list is the last one in objects_gen, so a picture added at its end moves no other frame,
// while one put in between moves those after it.
constexpr Picture pictures[]{DrawDiamond<DrawCattle>,
                             DrawDiamond<DrawDigger>,
                             DrawDiamond<DrawRockfall>,
                             DrawDiamond<DrawNarrows>,
                             DrawDiamond<DrawJump, skyBlue>,
                             DrawHandsUp,
                             DrawStoneWall,
                             DrawConcreteWall,
                             DrawSnowWall};

}  // namespace

std::span<const Picture> Signs::Pictures() {
    return pictures;
}
