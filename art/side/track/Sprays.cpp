/*
 * Draws the small particles that fly off a bike. For crumbs, drops, flames and debris the frame
 * picks one of several variants; for the splash it is a moment in time, so those frames have to be
 * played in order. Most outlines come from MakeLump, with the frame in its first argument to vary
 * the shape.
 */
#include "art/side/track/Sprays.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/side/Props.h"
#include "core/PointMath.h"

using Brushes::Disc, Brushes::Shape;
using Palette::gold, Palette::ink, Palette::paper;
using Props::MakeLump;
using Strokes::Points;

namespace {

constexpr double pi = std::numbers::pi;

}  // namespace

void Sprays::DrawCrumb(Canvas& canvas, int frame, uint32_t colour) {
    Strokes::TwoTone(canvas, MakeLump(frame + 3, 5, 2 + 0.6 * frame), {{-9, 6}, {9, -3}, {9, 9}}, colour,
                     Palette::Mix(colour, ink, 0.3), 1.1);
}

void Sprays::DrawDrop(Canvas& canvas, int frame, uint32_t colour) {
    // Frames 0 to 4 grow from 2.2 to 5.
    const double radius = 2.2 + 0.7 * frame;
    Strokes::Curve(canvas, MakeLump(frame + 11, 6, radius), colour, 1.1);
    Disc(canvas, -radius * 0.3, -radius * 0.3, radius * 0.25, Palette::Mix(colour, paper, 0.6));
}

// A crown that rises and sinks, and drops that fly on.
void Sprays::DrawSplash(Canvas& canvas, int frame) {
    constexpr uint32_t water = 0x8fe3ee;
    constexpr int jets = 5;
    // Age runs from 1/11 to 10/11 and never reaches 0 or 1, where the crown would have no height.
    const double age = (frame + 1.0) / (splashFrames + 1), reach = 12 + 20 * age;
    // The root makes the rise quicker than the fall: the crown is about 28 high in frame 0, 34 in
    // frame 2 and 5 in frame 9.
    const double height = 34 * std::sin(pi * std::sqrt(age));
    Points crown{{-reach * 0.8, 2}};
    for (int i = 0; i < jets; ++i) {
        // Five jets lie at -1, -0.5, 0, 0.5 and 1; the outer tips reach 55% of the middle one's
        // height, with a notch between neighbours.
        const double side = 2.0 * i / (jets - 1) - 1;
        crown.push_back({side * reach * 1.15, -height * (1 - 0.45 * side * side)});
        if (i + 1 < jets) crown.push_back({(side + 0.25) * reach * 0.75, -height * 0.3});
        // Peaks at an age of about 0.59, well after the crown, so the drops are still high when it
        // has almost sunk.
        const double flight = 4 * age * (1 - age * 0.85);
        Disc(canvas, side * (10 + 44 * age), -flight * (44 - 16 * side * side), 4.2 - 3 * age, paper, 1.2);
    }
    crown.push_back({reach * 0.8, 2});
    Strokes::TwoTone(canvas, crown, {{-60, -height * 0.22}, {60, -height * 0.22}, {60, 4}, {-60, 4}}, paper,
                     water, 1.5);
}

// Without a direction: they are left behind in a row, however the bike is turned.
void Sprays::DrawFlame(Canvas& canvas, int frame) {
    // From the largest to the smallest, since each lump would hide a smaller one drawn before it.
    Shape(canvas, MakeLump(frame + 1, 14, 19, 0.62), 0xff5a24);
    Shape(canvas, MakeLump(frame + 7, 12, 13, 0.66), gold);
    Strokes::Curve(canvas, MakeLump(frame, 5, 5.5), paper);
}

// Of each paint: a piece of the shell, a bent strip, and a nut or a splinter of glass.
void Sprays::DrawDebris(Canvas& canvas, int frame) {
    constexpr uint32_t paints[debrisSets] = {0xff7a1c, Palette::skyBlue, gold, 0x7ed348};
    // Frame 7 is set 2, piece 1: the strip of the gold set.
    const int set = frame / debrisInSet, piece = frame % debrisInSet;
    const uint32_t paint = paints[set];
    canvas.Rotate(frame * 1.3);
    if (piece == 0) {
        Strokes::TwoTone(canvas, {{-8, -4}, {3, -7}, {9, 1}, {2, 2}, {-1, 7}},
                         {{-9, 3}, {9, -2}, {9, 9}, {-9, 9}}, paint, Palette::Mix(paint, ink, 0.3), 1.4);
    } else if (piece == 1) {
        Figures::Beam(canvas, {{-7, 3}, {0, -2}, {7, 0}}, 2.6, 0xd9d3ea, 1.4);
    } else if (set == 0) {
        Shape(canvas, MakeLump(2, 6, 4.5), Palette::steel, 1.4);
        Disc(canvas, 0, 0, 1.8, ink);
    } else {
        Shape(canvas, {{-5, 3}, {0, -6}, {4, 4}}, 0xc9f3f5, 1.2);
    }
}
