/*
 * Draws eleven emblems about the origin, one function for each, by layering shapes from back to
 * front. DrawEmblem picks the function by the number of the emblem and puts Save and Restore
 * around it, so a drawing may turn the canvas without undoing it. What is drawn later covers what
 * came before, so the order of the calls inside a drawing matters.
 */
#include "art/display/game/editions/GameEmblems.h"

#include <cmath>
#include <numbers>

#include "art/Figures.h"

using Brushes::Disc;
using Brushes::Shape;
using Figures::Beam;
using namespace Palette;

namespace {

// The width of the main outlines. Small details take thinner ones or none.
constexpr double line = 2.2;

// Turns run clockwise from the top, as y grows downwards: 0 gives {0, -radius} and 0.25 gives
// {radius, 0}.
Point Around(double turns, double radius) {
    return {radius * std::sin(turns * 2 * std::numbers::pi),
            -radius * std::cos(turns * 2 * std::numbers::pi)};
}

void DrawWheel(Canvas& canvas) {
    // The gold spikes go first, so that the tyre covers their right ends and they trail out to the
    // left of it.
    Shape(canvas,
          {{0, -22}, {-30, -24}, {-22, -14}, {-42, -8}, {-26, 0}, {-38, 12}, {-20, 13}, {-28, 24}, {0, 22}},
          gold, line);
    Disc(canvas, 5, 0, 26, ink);
    Disc(canvas, 5, 0, 17, paper);
    // The wheel's middle is at x 5, so 5 is added to the outer ends too. The first spoke runs from
    // {5, 0} to {5, -17}, and the hub then hides where the five meet.
    for (int i = 0; i < 5; ++i)
        Beam(canvas, {{5, 0}, {5 + Around(i / 5.0, 17).x, Around(i / 5.0, 17).y}}, 3.4, ink);
    Disc(canvas, 5, 0, 5, signal, 1.6);
}

void DrawBall(Canvas& canvas) {
    Disc(canvas, 0, 0, 25, paper, line);
    // The loop gathers the five corners of the middle patch, which is filled after it and so
    // covers the inner ends of the seams.
    Strokes::Points patch;
    for (int i = 0; i < 5; ++i) {
        patch.push_back(Around(i / 5.0, 10));
        Beam(canvas, {patch.back(), Around(i / 5.0, 20)}, 2, ink);
        // A dark patch at the rim points inwards to radius 17, so the seam, which ends at 20, runs
        // into it.
        Shape(canvas,
              {Around(i / 5.0, 17), Around(i / 5.0 + 0.05, 25), Around(i / 5.0, 26),
               Around(i / 5.0 - 0.05, 25)},
              ink);
    }
    Shape(canvas, patch, ink);
}

void DrawRocket(Canvas& canvas) {
    // The rocket is given upright, with its nose at the top, and this turn makes it lean.
    canvas.Rotate(0.7);
    Shape(canvas, {{-7, 16}, {7, 16}, {0, 38}}, gold, line);
    Shape(canvas, {{0, -6}, {19, 22}, {0, 13}, {-19, 22}}, signal, line);
    // The body comes after the tail and the fins and hides where they join it.
    Strokes::Curve(
        canvas, {{0, -34}, {0, -34}, {12, -12}, {9, 17}, {9, 17}, {-9, 17}, {-9, 17}, {-12, -12}, {0, -34}},
        paper, line);
    Disc(canvas, 0, -8, 5, skyBlue, 1.8);
}

void DrawFish(Canvas& canvas) {
    // The tail and the fin begin inside the body's outline, so the body has to be drawn over them.
    Shape(canvas, {{-12, 0}, {-33, -16}, {-28, 0}, {-33, 16}}, signal, line);
    Shape(canvas, {{-8, -12}, {-4, -26}, {14, -14}}, signal, line);
    Figures::Oval(canvas, {6, 0}, 50, 34, gold, line);
    Beam(canvas, {{6, -10}, {2, 0}, {6, 10}}, 2.4, ink);
    Disc(canvas, 18, -4, 4.4, paper, 1.4);
    Disc(canvas, 19, -4, 2, ink);
}

void DrawCastle(Canvas& canvas) {
    Figures::Box(canvas, -20, -2, 40, 28, steel, line);
    // The towers stand on the ends of the wall and cover its corners.
    for (double x : {-20, 20}) {
        Figures::Box(canvas, x - 8, -10, 16, 36, paper, line);
        Shape(canvas, {{x - 11, -10}, {x, -30}, {x + 11, -10}}, signal, line);
        Figures::Box(canvas, x - 2, -2, 4, 9, ink);
    }
    // The disc is as wide as the box below it, 12 units, so together they make a gate with a round
    // top.
    Disc(canvas, 0, 14, 6, ink);
    Figures::Box(canvas, -6, 14, 12, 12, ink);
}

void DrawGem(Canvas& canvas) {
    Shape(canvas, {{-16, -21}, {16, -21}, {29, -6}, {0, 27}, {-29, -6}}, 0x8fe8f0, line);
    Shape(canvas, {{-16, -21}, {0, -21}, {-11, -6}, {-29, -6}}, paper);
    Shape(canvas, {{11, -6}, {29, -6}, {0, 27}}, skyBlue);
    // One line draws all the inner edges over the facets. To do so without a break it goes back
    // along the widest part from 29 to 11.
    Beam(canvas, {{-29, -6}, {29, -6}, {11, -6}, {0, -21}, {-11, -6}, {0, 27}, {11, -6}}, 1.6, ink);
}

void DrawGhost(Canvas& canvas) {
    // The arc passes over the head and ends at the right, at {22, -6}. The loop then makes the
    // wavy hem from right to left, with y 27 and 18 in turn, and closing the path draws the left
    // side.
    canvas.Arc(0, -6, 22, std::numbers::pi, 0);
    for (int i = 0; i <= 6; ++i) canvas.LineTo(22 - i * 44 / 6.0, i % 2 ? 18 : 27);
    canvas.ClosePath();
    Brushes::Fill(canvas, paper, line);
    for (double x : {-8, 8}) Figures::Oval(canvas, {x, -8}, 7.2, 11, ink);
    Figures::Oval(canvas, {0, 6}, 8, 10, ink);
}

void DrawBolt(Canvas& canvas) {
    Shape(canvas, {{-2, -29}, {18, -29}, {7, -8}, {21, -8}, {-12, 30}, {-3, 4}, {-18, 4}}, gold, line);
    Shape(canvas, {{-2, -29}, {4, -29}, {-10, 0}, {-16, 0}}, paper);
}

void DrawTree(Canvas& canvas) {
    Figures::Box(canvas, -4, 16, 8, 12, 0x9a5a3a, line);
    // The lowest tier goes first, so the higher ones overlap it. They narrow upwards: the reach is
    // 25.6, 20.4 and then 15.2.
    for (double y : {19, 6, -7}) {
        const double reach = 18 + y * 0.4;
        Shape(canvas, {{-reach, y}, {0, y - 23}, {reach, y}}, 0x7ed348, line);
        Shape(canvas, {{3, y}, {0, y - 23}, {reach, y}}, 0x3d9b6e);
    }
}

void DrawBomb(Canvas& canvas) {
    Beam(canvas, {{6, -10}, {12, -20}, {21, -22}}, 3, paper, 1.6);
    Beam(canvas, {{4, -6}, {8, -13}}, 10, steel, line);
    Disc(canvas, -4, 7, 21, ink);
    Beam(canvas, {{-18, 5}, {-15, -3}, {-8, -7}}, 3.4, paper);
    Figures::Star(canvas, {23, -22}, 9, gold, 1.6);
}

void DrawCrown(Canvas& canvas) {
    Shape(canvas, {{-27, -14}, {-13, 0}, {0, -21}, {13, 0}, {27, -14}, {22, 20}, {-22, 20}}, gold, line);
    Shape(canvas, {{-23, 12}, {23, 12}, {22, 20}, {-22, 20}}, 0xf08a1c);
    // The balls sit 2 units above the three upper points of the crown, so they have to move with
    // them.
    for (Point tip : {Point{-27, -16}, {0, -23}, {27, -16}}) Disc(canvas, tip.x, tip.y, 3.6, paper, 1.8);
    Disc(canvas, 0, 4, 4, signal, 1.6);
}

}  // namespace

void DrawEmblem(Canvas& canvas, OtherGamesData::Emblem emblem) {
    // The order must be that of OtherGamesData::Emblem, whose value is the index. A value past the
    // end makes at() throw.
    constexpr std::array drawings{DrawWheel, DrawBall, DrawRocket, DrawFish, DrawCastle, DrawGem,
                                  DrawGhost, DrawBolt, DrawTree,   DrawBomb, DrawCrown};
    canvas.Save();
    drawings.at(size_t(emblem))(canvas);
    canvas.Restore();
}
