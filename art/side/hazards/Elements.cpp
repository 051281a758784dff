/*
 * Paints rocks, ice, water, fire and smoke for the side view. Most shapes are irregular lumps or
 * billows chosen by a seed, and the variant or flicker number feeds that seed, so a given frame
 * comes out alike each time. Details are layered over a base shape, from the back or outside
 * toward the front or middle. The flame and the wreckage reuse pictures from the effects at a
 * smaller scale.
 */
#include "art/Dice.h"
#include "art/effects/Debris.h"
#include "art/effects/Fire.h"
#include "art/side/Props.h"
#include "art/side/hazards/Hazards.h"

using namespace Brushes;
using namespace Figures;
using namespace Props;
using Palette::gold, Palette::ink, Palette::paper;
using Strokes::Points;

namespace {

constexpr Tones sandstone{0xe08a5a, 0xa8503f}, dripstone{0xbfe6f2, 0x6f9fd0};

// With a light plane on top and a crack.
void Stone(Canvas& canvas, int seed, int corners, double radius, Tones tones) {
    const Points outline = MakeLump(seed, corners, radius);
    Solid(canvas, outline, tones, radius * 0.24);
    Strokes::Inside(canvas, outline, [&] {
        // From here the details are in units of the stone's radius, so one set fits all sizes.
        // Stroke widths are scaled as well, hence 1.2 / radius for the crack. The light plane
        // reaches out to -1.2, past the edge, and the outline trims it.
        canvas.Scale(radius, radius);
        Shape(canvas, {{-1.2, 0}, {-0.4, -0.2}, {0.1, -0.55}, {0.3, -1.2}, {-1.2, -1.2}},
              Palette::Mix(tones.lit, paper, 0.4));
        Beam(canvas, {{1.1, -0.3}, {0.5, -0.1}, {0.3, 0.25}, {-0.05, 0.3}}, 1.2 / radius, ink);
        Shape(canvas, {{-0.55, 0.25}, {-0.35, 0.2}, {-0.3, 0.4}, {-0.48, 0.44}}, tones.dark);
    });
}

}  // namespace

void Hazards::DrawRock(Canvas& canvas, int variant) {
    // Higher variants are smaller and have fewer corners: variant 2 has 6 corners and a radius of
    // 21.
    Stone(canvas, variant + 2, 8 - variant, 25 - 2 * variant, sandstone);
}

void Hazards::DrawBoulder(Canvas& canvas, int) {
    Stone(canvas, 5, 13, 43, sandstone);
}

void Hazards::DrawStalactite(Canvas& canvas, int variant) {
    // Variant 0 is the whole spike; the others are broken lumps, with the variant as their seed.
    if (variant > 0) return Solid(canvas, MakeLump(variant, 6, 22, 0.5), dripstone, 4, 2.5);
    const Points spike{{-19, -36}, {19, -36}, {14, -16}, {11, -8}, {8, -14},  {6, 14},
                       {0, 40},    {-5, 12},  {-8, -6},  {-12, 4}, {-15, -18}};
    Strokes::TwoTone(canvas, spike, {{5, -40}, {22, -40}, {12, 42}, {0, 42}}, dripstone.lit, dripstone.dark,
                     line);
    Shape(canvas, {{-11, -32}, {-6, -32}, {-3, 4}}, paper);
}

void Hazards::DrawFlame(Canvas& canvas, int) {
    At(canvas, {0, 13}, 0, 0.45, [&] { Fire::DrawFlame(canvas, 0); });
}

void Hazards::DrawJet(Canvas& canvas, int flicker) {
    // Each flicker has its own seed, so the jet's height, streaks and drops change between frames
    // but not between drawings of one frame.
    Dice dice(flicker + 4);
    const double top = -dice.Between(74, 86);
    Strokes::TwoTone(canvas, {{-5, 3}, {-7, -35}, {-14, top}, {14, top}, {7, -35}, {5, 3}},
                     {{2, 5}, {5, top}, {20, top}, {20, 5}}, teal.lit, teal.dark, 1.2);
    for (const double x : {-3.0, 1.0}) {
        const double from = -dice.Between(4, 36);
        Beam(canvas, {{x, from}, {x * 1.8, from - 24}}, 1.6, paper);
    }
    // The middle puff comes last, in front, and the side ones sit 14 * 0.5 = 7 lower, which rounds
    // the crown.
    for (const double x : {-14.0, 14.0, 0.0})
        At(canvas, {x, top + std::abs(x) * 0.5}, 0, 1,
           [&] { Billow(canvas, dice.Below(99), 13, snow.lit, 1.2); });
    for (int i = 0; i < 8; ++i) {
        // Even drops go left and odd ones right, moving outward as they fall: one that has fallen
        // 40 is 37 from the middle and 52 below the top.
        const double fallen = dice.Between(0, 55), side = i % 2 ? 1 : -1;
        Oval(canvas, {side * (27 + fallen * 0.25), top + 12 + fallen}, 3.6, 5.6, teal.lit, 0.9);
    }
}

// Single wedges around an empty middle: they stay opaque, and mustn't hide the bike.
void Hazards::DrawRays(Canvas& canvas, int) {
    constexpr int rays = 14;
    Dice dice(6);
    // Long gold and short pale rays alternate; the even count lets that pattern close around the
    // circle. A ray shifts by at most a fifth of a step, so neighbours can't swap places.
    for (int i = 0; i < rays; ++i) {
        const double tip = i % 2 ? dice.Between(74, 84) : dice.Between(90, 100);
        At(canvas, {}, (i + dice.Between(-0.2, 0.2)) * 6.283 / rays, 1, [&] {
            // The wedge starts at 0.45 of its length, so even the shortest, 74, leaves the inner
            // 33 empty.
            Shape(canvas, {{tip * 0.45, 0}, {tip * 0.68, -4.5}, {tip, 0}, {tip * 0.68, 4.5}},
                  i % 2 ? paper : gold, 1.4);
        });
    }
}

void Hazards::DrawFireball(Canvas& canvas, int) {
    // Layers go from the largest to the smallest, so each leaves a rim of the one before. The
    // inner ones sit slightly up and to the left.
    Billow(canvas, 1, 68, red.lit, 2.2);
    At(canvas, {-3, -4}, 0, 1, [&] {
        Billow(canvas, 1, 56, orange.lit);
        Billow(canvas, 3, 41, gold);
        Shape(canvas, MakeLump(4, 16, 30, 0.55), paper);
    });
}

void Hazards::DrawWreckage(Canvas& canvas, int variant) {
    At(canvas, {}, 0, 0.3, [&] { Debris::DrawPiece(canvas, variant); });
}

void Hazards::DrawSmoke(Canvas& canvas, int variant) {
    const double radius = 9 + 1.5 * variant;
    Billow(canvas, variant + 1, radius, metal.dark, 1.1);
    // The same seed gives the light puff the shape of the dark one. Being smaller and moved up and
    // left, it leaves the wider dark edge below on the right. For variant 2 the radii are 12 and
    // 9.12.
    At(canvas, {-0.9, -1.1}, 0, 1, [&] { Billow(canvas, variant + 1, radius * 0.76, metal.lit); });
}
