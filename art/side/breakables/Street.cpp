/*
 * Paints the breakable things of a street about fixed coordinates, ignoring the frame. Each is
 * layered from back to front, and many joints are hidden simply by drawing the next part over
 * them. The whole and the broken hydrant share one routine and differ in the outline of the barrel
 * and what is put around it.
 */
#include "art/side/Props.h"
#include "art/side/breakables/Breakables.h"

using namespace Brushes;
using namespace Figures;
using namespace Props;
using Palette::gold, Palette::ink, Palette::paper;
using Strokes::Points;

namespace {

constexpr uint32_t glass = 0xa8ecf0;

void SmallPrint(Canvas& canvas, std::string_view text, double y, double size, uint32_t colour) {
    Write(canvas, LabelFont(), text, 0, y,
          {.size = size, .colour = colour, .align = Align::Centre, .spacing = 0.6, .lean = 0});
}

// All but its cap.
void HydrantBarrel(Canvas& canvas, const Points& barrel) {
    // The side outlets are one block that passes behind the barrel: it spans -15 to 15, and the
    // barrel, about 10 to either side, leaves only the ends in view. The foot comes after the
    // barrel to cover its lower edge.
    Block(canvas, -15, -7, 30, 9, metal, 2);
    Solid(canvas, barrel, yellow, 4);
    Block(canvas, -14, 21, 28, 6, yellow, 2);
    Ball(canvas, {0, -2}, 5, metal);
    Disc(canvas, 0, -2, 1.6, ink);
}

}  // namespace

void Breakables::DrawSwitchCover(Canvas& canvas, int) {
    const Points dome{{-25, 10}, {-25, -9}, {-18, -16}, {18, -16}, {25, -9}, {25, 10}};
    Shape(canvas, dome, glass, 0, 0.55);
    Shape(canvas, {{-17, 8}, {-7, -14}, {-1, -14}, {-11, 8}}, paper, 0, 0.8);
    Shape(canvas, {{-7, 8}, {3, -14}, {5, -14}, {-5, 8}}, paper, 0, 0.8);
    // The rim follows the same points as the glass but is left open below, where the striped base
    // runs along.
    Beam(canvas, dome, 2, metal.lit, 1.2);
    Stripes(canvas, {-27, 10, 54, 6}, gold, ink, 5);
}

void Breakables::DrawPhonebooth(Canvas& canvas, int) {
    Solid(canvas, {{-27, -38}, {-22, -46}, {0, -50}, {22, -46}, {27, -38}}, teal, 2);
    Block(canvas, -27, -38, 54, 82, teal, 5);
    Box(canvas, -19, -35, 36, 9, paper, 1);
    SmallPrint(canvas, "PHONE", -27.3, 9, ink);
    Box(canvas, -19, -21, 36, 50, glass, 1.2);
    Box(canvas, -6, -14, 13, 19, iron.lit, 1);
    Beam(canvas, {{-7, -12}, {-10, -10}, {-10, 0}, {-7, 2}}, 3, ink);
    Shape(canvas, {{-19, 24}, {17, 0}, {17, 7}, {-16, 29}, {-19, 29}}, paper, 0, 0.7);
    // The bars come after the telephone and the streak of light, so that they cross in front of
    // both. Two each way divide the window into nine panes of nearly equal size.
    for (const double y : {-5.0, 12.0}) Box(canvas, -19, y, 36, 1.8, teal.dark);
    for (const double x : {-8.0, 4.0}) Box(canvas, x, -21, 1.8, 50, teal.dark);
    // Overlaps the cabinet by 2, from 42 to 44, and so covers its lower edge.
    Block(canvas, -30, 42, 60, 6, iron, 2);
}

void Breakables::DrawBarrier(Canvas& canvas, int) {
    for (const double x : {-30.0, 30.0}) {
        Block(canvas, x - 2.5, -22, 5, 44, metal, 2);
        Block(canvas, x - 9, 20, 18, 4, iron, 1);
        Ball(canvas, {x, -27}, 5, yellow);
    }
    // The boards are drawn over the posts and run 12 past the middle of each, from -42 to 42.
    for (const double y : {-19.0, -1.0}) Stripes(canvas, {-42, y, 84, 11}, paper, orange.lit, 9);
}

void Breakables::DrawCone(Canvas& canvas, int) {
    const Points cone{{-10, 10}, {-2.5, -18}, {2.5, -18}, {10, 10}};
    Solid(canvas, cone, orange);
    // The box is plain, and the cone's outline gives the band its slant: about 5.4 to either side
    // at its top, y = -7, and 7.3 at its bottom, y = 0.
    Strokes::Inside(canvas, cone, [&] { Box(canvas, -10, -7, 20, 7, paper); });
    Block(canvas, -13, 9, 26, 4, orange, 1.5);
}

void Breakables::DrawPostbox(Canvas& canvas, int) {
    // The legs begin at 16 and the body ends at 18, so the body must follow to hide their tops.
    for (const double x : {-17.0, 12.0}) Block(canvas, x, 16, 5, 9, blue, 2);
    Solid(canvas, {{-18, 18}, {-18, -12}, {-14, -21}, {-6, -25}, {6, -25}, {14, -21}, {18, -12}, {18, 18}},
          blue, 4);
    Box(canvas, -12, -15, 22, 6, metal.lit, 1);
    Box(canvas, -10, -13, 18, 2, ink);
    Box(canvas, -10, -2, 18, 12, paper, 1);
    Beam(canvas, {{-10, -2}, {-1, 5}, {8, -2}}, 1, ink);
}

void Breakables::DrawHydrant(Canvas& canvas, int) {
    // The straight top at -14 meets the cap at -15; the brim, from -16 to -12, is drawn last to
    // cover that seam.
    HydrantBarrel(canvas, {{-10, 22}, {-10, -14}, {10, -14}, {10, 22}});
    Block(canvas, -2.5, -28, 5, 5, metal, 1);
    Solid(canvas, {{-10, -15}, {-8, -21}, {-3, -24}, {3, -24}, {8, -21}, {10, -15}}, red, 2);
    Block(canvas, -13, -16, 26, 4, red, 1.5);
}

void Breakables::DrawBrokenHydrant(Canvas& canvas, int) {
    // The puddle goes first, so that the hydrant stands in it.
    Oval(canvas, {0, 26}, 32, 3.5, teal.lit, 1.1);
    // The lower corners match the whole hydrant's, so the two pictures line up; only the top is
    // torn into peaks, and no cap is drawn.
    HydrantBarrel(canvas,
                  {{-10, 22}, {-11, -27}, {-6, -21}, {-2, -26}, {3, -20}, {7, -25}, {11, -22}, {10, 22}});
    Beam(canvas, {{3, -20}, {0, -15}, {4, -11}}, 1, ink);
}

void Breakables::DrawBin(Canvas& canvas, int) {
    Solid(canvas, {{-13, 20}, {-16, -13}, {16, -13}, {13, 20}}, metal, 5);
    // The lower ends are drawn toward the middle to follow the bin's narrowing sides: a rib at -8
    // ends at -6.8.
    for (const double x : {-8.0, -1.0, 6.0}) Beam(canvas, {{x, -6}, {x * 0.85, 14}}, 1.5, iron.lit);
    // Drawn before the lid, which covers the ends of the handle.
    Beam(canvas, {{-5, -18}, {-4, -22}, {4, -22}, {5, -18}}, 1.2, metal.lit, 1);
    Solid(canvas, {{-18, -12}, {-16, -17}, {0, -19}, {16, -17}, {18, -12}}, metal, 2);
}

void Breakables::DrawMetalPost(Canvas& canvas, int) {
    Block(canvas, -7, -50, 14, 100, iron, 3);
    // Five rivets, from -32 to 32 in steps of 16, which keeps them clear of the stripes at both
    // ends.
    for (double y = -32; y < 40; y += 16) Disc(canvas, -1, y, 1.7, metal.lit, 0.7);
    for (const double y : {-50.0, 41.0}) Stripes(canvas, {-7, y, 14, 9}, gold, ink, 4);
}
