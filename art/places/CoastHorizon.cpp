/*
 * Draws the sea and the distant landmarks of the coast's horizon. Heights are negative above y =
 * 0, and seaLine is where the water begins. Most of the larger pieces save the canvas, move the
 * origin to their own x, draw in local coordinates and restore it, so each Save needs its Restore.
 * Slat, Cliff and House are shared by several of them. Chance comes from Dice started with fixed
 * seeds, and the order in which numbers are taken is part of how a piece looks. Tones carry the
 * colours, so the same shapes serve day and dusk.
 */
#include "art/places/CoastHorizon.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Figures.h"

using namespace Brushes;
using namespace Figures;
using Horizon::turn;
using Strokes::Points;

namespace {

// A light slat on the water, pointed at both ends.
void Slat(Canvas& canvas, double x, double y, double length, double thick, uint32_t colour,
          double alpha = 1) {
    // The point is the middle of the slat: at x = 100 with a length of 20 it runs from 90 to 110,
    // and it is thickest at its centre.
    Shape(canvas, {{x - length / 2, y}, {x, y - thick / 2}, {x + length / 2, y}, {x, y + thick / 2}}, colour,
          0, alpha);
}

// Rock below and turf above, with an edge that hangs over in tongues.
void Cliff(Canvas& canvas, const Points& top, const CoastHorizon::Tones& tones, double turf, int seed) {
    // The ridge must hold at least one point and run from left to right, since front and back are
    // taken as its left and right ends.
    Dice dice(seed);
    Points whole = top, green = top;
    // The foot spreads 26 beyond the ridge on both sides and ends at 4, just below zero.
    whole.push_back({top.back().x + 26, 4});
    whole.push_back({top.front().x - 26, 4});
    // Counts down to 0 without letting the unsigned index go below it inside the body. Going back
    // from right to left under the ridge closes the turf into one outline.
    for (size_t i = top.size(); i--;) {
        const Point at = top[i];
        // The first point has no neighbour on its left, so it stands in for one and the last
        // tongue hangs straight below it.
        const Point before = i ? top[i - 1] : at;
        // The turf is short below a ridge point and long halfway between two. With a turf of 20 it
        // hangs 10 to 16 and then 20 to 30, which makes the tongues.
        green.push_back({at.x, at.y + turf * dice.Between(0.5, 0.8)});
        green.push_back({(at.x + before.x) / 2, (at.y + before.y) / 2 + turf * dice.Between(1, 1.5)});
    }
    Shape(canvas, whole, tones.rock);
    Strokes::Inside(canvas, whole, [&] {
        // Buttresses, each with its shaded flank.
        for (double x = top.front().x - 20; x < top.back().x + 26;) {
            // The width is at least 16, so the loop moves on and ends. Taking more or fewer
            // numbers here would leave the turf alone, as its numbers are already drawn.
            const double width = dice.Between(16, 34);
            Shape(canvas,
                  {{x + width * 0.5, -300},
                   {x + width * 0.62, -60},
                   {x + width * 0.42, -30},
                   {x + width * 0.55, 9},
                   {x + width, 9},
                   {x + width, -300}},
                  tones.rockShade);
            x += width;
        }
        Shape(canvas, green, tones.turf);
        // The ridge points come first in the copy, so lowering just those moves the upper edge and
        // keeps the tongues. With a turf of 20, a light strip 11 deep stays visible along the top.
        Points shade = green;
        for (size_t i = 0; i < top.size(); ++i) shade[i].y += turf * 0.55;
        Shape(canvas, shade, tones.turfShade);
    });
}

void House(Canvas& canvas, double x, double y, double width, double height, const CoastHorizon::Tones& tones,
           Dice& dice) {
    // The point is the left end of the foot. The wall goes 3 deeper, so that no gap shows on
    // sloping ground.
    Box(canvas, x, y - height, width, height + 3, tones.wall);
    Box(canvas, x + width * 0.68, y - height, width * 0.32, height + 3, tones.wallShade);
    // Windows stand 6 apart, so a house of 14 gets one and a house of 20 gets two.
    const int windows = width > 17 ? 2 : 1;
    for (int i = 0; i < windows; ++i) Box(canvas, x + 3 + i * 6, y - height + 4, 3, 4, tones.lamp);
    // Takes a number from the caller's dice for each house, with or without a dome, and so affects
    // the houses that follow.
    if (dice.Chance(0.16))
        Shape(canvas,
              {{x, y - height},
               {x + width * 0.18, y - height - 6},
               {x + width * 0.5, y - height - 9},
               {x + width * 0.82, y - height - 6},
               {x + width, y - height}},
              tones.roof);
}

}  // namespace

void CoastHorizon::DrawSea(Canvas& canvas, const Sea& sea) {
    Box(canvas, 0, seaLine, turn, 60, sea.deep);
    // The lighter tones start 14 and 32 below the sea line, so the deep one stays pure next to the
    // horizon.
    FadeIn(canvas, {0, seaLine + 14, turn, 60}, sea.middle, 8, {.pitch = 8, .start = 0.3, .end = 0.95});
    FadeIn(canvas, {0, seaLine + 32, turn, 60}, sea.shallow, 8, {.pitch = 8, .start = 0.3, .end = 0.95});
    Dice dice(6);
    for (int i = 0; i < 90; ++i) {
        // One number sets position, length and thickness together, so lower slats look nearer. At
        // 0.5 a slat lies 23 below the sea line, 29 long and 2.4 thick.
        const double near = dice.Next();
        // At near = 1 a slat is 46 long, 23 to either side, so the margin of 30 keeps it within
        // the sea's ends.
        Slat(canvas, dice.Between(30, turn - 30), seaLine + 4 + near * 38, 12 + near * 34, 1.6 + near * 1.6,
             sea.glint, 0.75);
    }
}

void CoastHorizon::DrawGlitter(Canvas& canvas, double x, double width, uint32_t colour) {
    Dice dice(2);
    // Counts on a negative seaLine: rows run from just below it down to zero, while near grows
    // from about 0 towards 1.
    for (double y = seaLine + 3; y < 0; y += 5) {
        const double near = (y - seaLine) / -seaLine;
        // Three slats overlap in a row. For a width of 190 they are 57 to 152 long at the horizon,
        // and both length and scatter shrink towards the viewer.
        for (int i = 0; i < 3; ++i)
            Slat(canvas, x + dice.Between(-0.32, 0.32) * width * (1 - near * 0.3), y,
                 width * dice.Between(0.3, 0.8) * (1 - near * 0.35), 4.4, colour);
    }
}

void CoastHorizon::DrawIsland(Canvas& canvas, double x, double width, double height, uint32_t lit,
                              uint32_t dark) {
    // The foot lies 1 below the sea line, so no sky shows between island and water.
    const double w = width / 2, h = height, y = seaLine + 1;
    Shape(canvas,
          {{x - w, y},
           {x - w * 0.6, y - h * 0.34},
           {x - w * 0.3, y - h * 0.5},
           {x - w * 0.06, y - h},
           {x + w * 0.1, y - h * 0.96},
           {x + w * 0.36, y - h * 0.45},
           {x + w * 0.7, y - h * 0.28},
           {x + w, y}},
          lit);
    // Repeats the right slope of the lit outline point for point. Change one and the other must
    // follow, or a light edge appears.
    Shape(canvas,
          {{x - w * 0.1, y},
           {x + w * 0.1, y - h * 0.4},
           {x - w * 0.02, y - h * 0.6},
           {x + w * 0.04, y - h * 0.97},
           {x + w * 0.1, y - h * 0.96},
           {x + w * 0.36, y - h * 0.45},
           {x + w * 0.7, y - h * 0.28},
           {x + w, y}},
          dark);
}

void CoastHorizon::DrawVillage(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, 0);
    Cliff(canvas,
          {{-236, -20},
           {-200, -54},
           {-140, -92},
           {-84, -128},
           {-20, -158},
           {26, -164},
           {76, -140},
           {124, -102},
           {186, -70},
           {236, -22}},
          tones, 60, 3);
    // The houses have their own dice, so changing the cliff does not rearrange the village.
    Dice dice(12);
    // Ten rows from -146 to -11. The upper ones come first, so lower houses stand in front of
    // them.
    for (double y = -146; y < -10; y += 15) {
        // Rows widen with the hill, from 24 on either side at the top to about 202 at the bottom.
        const double half = 24 + (y + 146) * 1.32;
        for (double at = -half + dice.Between(0, 8); at < half * 0.94;) {
            // Taken before the choice of house or garden, so a garden uses up this number too,
            // although it moves on by 9 regardless.
            const double width = dice.Between(14, 27);
            if (dice.Chance(0.24)) {  // a garden with cypresses
                Shape(canvas, {{at, y + 3}, {at + 4, y - 22}, {at + 8, y + 3}}, tones.turfShade);
                at += 9;
            } else {
                House(canvas, at, y, width, dice.Between(13, 24), tones, dice);
                // The step may be one less than the width, so houses can touch or overlap
                // slightly.
                at += width + dice.Between(-1, 3);
            }
        }
    }
    // The tower's foot is at -156, just below the ridge, which is near -161 here.
    Box(canvas, -6, -204, 17, 48, tones.wall);
    Box(canvas, 5, -204, 6, 48, tones.wallShade);
    Box(canvas, -1, -196, 7, 11, tones.lamp);
    Shape(canvas, {{-9, -203}, {-4, -213}, {2, -219}, {9, -213}, {14, -203}}, tones.roof);
    canvas.Restore();
}

void CoastHorizon::DrawLighthouse(Canvas& canvas, double x, const Tones& tones, bool lit) {
    canvas.Save();
    canvas.Translate(x, 0);
    // Both beams start from this point, which lies inside the lamp box drawn later. They come
    // before the cliff and tower and so pass behind them.
    const Point lamp{14, -196};
    for (const double side : {-1.0, 1.0})  // both rise out of the view before they end
        if (lit) Shape(canvas, {lamp, {side * 900, -560}, {side * 900, -420}}, tones.lamp, 0, 0.3);
    Cliff(canvas,
          {{-150, -16},
           {-120, -44},
           {-92, -50},
           {-62, -82},
           {-10, -92},
           {40, -90},
           {74, -72},
           {98, -66},
           {118, -22}},
          tones, 20, 5);
    Shape(canvas, {{1, -84}, {7, -184}, {21, -184}, {27, -84}}, tones.wall);
    for (const double y : {-104.0, -136.0, -168.0}) {
        // The tower narrows by 0.06 on each side per unit of height, and the bands follow: half
        // the width is 11.4 at -104 and about 7.6 at -168.
        const double half = 12.6 + (y + 84) * 0.06;
        Box(canvas, 14 - half, y - 9, half * 2, 14, tones.roof);
    }
    // Drawn over the bands at 0.7, so that their colour still shows through in the shade.
    Shape(canvas, {{16, -84}, {16, -184}, {21, -184}, {27, -84}}, tones.wallShade, 0, 0.7);
    Box(canvas, 4, -188, 20, 4, tones.rockShade);
    Box(canvas, 8, -202, 12, 14, lit ? tones.lamp : Palette::gold);
    Shape(canvas, {{5, -202}, {14, -212}, {23, -202}}, tones.roof);
    Dice dice(4);
    House(canvas, -34, -86, 30, 15, tones, dice);
    Shape(canvas, {{-37, -100}, {-30, -110}, {-8, -110}, {-1, -100}}, tones.roof);
    canvas.Restore();
}

void CoastHorizon::DrawViaduct(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, 0);
    Cliff(canvas, {{-250, -30}, {-214, -92}, {-170, -112}, {-130, -122}, {-92, -112}}, tones, 24, 7);
    Cliff(canvas, {{96, -108}, {130, -136}, {176, -150}, {220, -120}, {262, -64}, {290, -22}}, tones, 24, 9);
    // From -106 to 116 is 222, exactly six spans of 37. Change one of these and the others must
    // still divide evenly.
    constexpr double deck = -96, from = -106, to = 116, span = 37;
    // The whole bridge is one outline: along the top of the deck, then back from right to left,
    // down each pier and up around each arch.
    Points wall{{from, deck - 9}, {to, deck - 9}, {to, deck}};
    // The added 1 ends the loop after six arches: right goes 116, 79 and so on to -69, and -106 no
    // longer passes.
    for (double right = to; right > from + 1; right -= span) {
        wall.push_back({right - 4, 4});
        wall.push_back({right - 9, 4}), wall.push_back({right - 9, deck + 24});
        for (int i = 0; i <= 6; ++i) {
            const double angle = std::numbers::pi * i / 6;
            // Half a circle from the right side of the opening to the left. It springs 24 below
            // the deck and rises 15, which leaves 9 of wall above its crown.
            wall.push_back({right - span / 2 - 4 + std::cos(angle) * 14, deck + 24 - std::sin(angle) * 15});
        }
        wall.push_back({right - span + 1, 4});
    }
    wall.push_back({from, deck});
    Shape(canvas, wall, tones.wall);
    Box(canvas, from, deck - 2, to - from, 4, tones.wallShade);
    // Carriages are 27 long and 29 apart, leaving gaps of 2. The train runs from -70 to 73 and
    // stays on the deck.
    for (int i = 0; i < 5; ++i) {
        Box(canvas, -70 + i * 29, deck - 20, 27, 11, tones.roof);
        Box(canvas, -67 + i * 29, deck - 18, 21, 4, tones.lamp);
    }
    canvas.Restore();
}

void CoastHorizon::DrawSeaGate(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, -12);
    // The outline climbs the outer side, comes down on the right and returns around the opening,
    // so the arch is open at the water and needs no separate hole.
    const Points gate{{-74, 14}, {-62, -40}, {-66, -78}, {-40, -106}, {-4, -112}, {34, -98},
                      {56, -70}, {58, -30},  {78, 14},   {30, 14},    {28, -30},  {16, -56},
                      {-8, -66}, {-26, -50}, {-32, -20}, {-34, 14}};
    Shape(canvas, gate, tones.rock);
    Strokes::Inside(canvas, gate, [&] {
        Shape(canvas, {{6, -120}, {-2, -94}, {14, -76}, {10, -58}, {34, -40}, {32, 20}, {90, 20}, {90, -120}},
              tones.rockShade);
        Shape(canvas,
              {{-80, -84}, {-44, -88}, {-20, -96}, {0, -92}, {30, -86}, {70, -70}, {70, -130}, {-80, -130}},
              tones.turf);
        // Covers the right part of the turf just drawn, along the same lower edge.
        Shape(canvas, {{0, -92}, {30, -86}, {70, -70}, {70, -130}, {6, -130}}, tones.turfShade);
    });
    Shape(canvas, {{112, 14}, {116, -28}, {128, -48}, {140, -40}, {148, 14}}, tones.rock);
    Shape(canvas, {{130, 14}, {132, -46}, {140, -40}, {148, 14}}, tones.rockShade);
    canvas.Restore();
}

void CoastHorizon::DrawMills(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, 0);
    Cliff(canvas, {{-170, -18}, {-120, -52}, {-70, -72}, {0, -84}, {60, -78}, {110, -60}, {160, -20}}, tones,
          34, 13);
    for (const auto& [at, foot, size] :
         {std::tuple{-74.0, -66.0, 0.8}, {-4.0, -78.0, 1.0}, {66.0, -72.0, 0.9}}) {
        canvas.Save();
        // Moving before scaling puts the origin at the mill's foot, so smaller mills shrink
        // towards the ground. Each foot is set a few units below the cliff's ridge; change the
        // ridge and these must follow.
        canvas.Translate(at, foot);
        canvas.Scale(size, size);
        Shape(canvas, {{-13, 2}, {-10, -40}, {10, -40}, {13, 2}}, tones.wall);
        Shape(canvas, {{4, 2}, {3, -40}, {10, -40}, {13, 2}}, tones.wallShade);
        Shape(canvas, {{-12, -39}, {0, -56}, {12, -39}}, tones.roof);
        for (int i = 0; i < 6; ++i) {
            // Six sails, 60 degrees apart, starting at 18 degrees so that none points straight up.
            const double angle = std::numbers::pi * (i / 3.0 + 0.1);
            const auto tip = [&](double more, double reach) {
                return Point{std::cos(angle + more) * reach, -42 + std::sin(angle + more) * reach};
            };
            Shape(canvas, {{0, -42}, tip(0, 31), tip(0.42, 25)}, i % 2 ? tones.wall : tones.wallShade);
        }
        canvas.Restore();
    }
    canvas.Restore();
}

void CoastHorizon::DrawSail(Canvas& canvas, double x, double height, uint32_t sail, uint32_t spinnaker,
                            uint32_t hull) {
    // A taller boat sits lower on the water and so looks nearer: a height of 30 puts it about 17
    // below the sea line, a height of 76 about 27. All its other measures are shares of the
    // height.
    const double h = height, y = seaLine + 10 + h * 0.22;
    Shape(canvas,
          {{x + h * 0.05, y - h * 0.1},
           {x + h * 0.05, y - h},
           {x + h * 0.2, y - h * 0.6},
           {x + h * 0.42, y - h * 0.12}},
          sail);
    Shape(canvas,
          {{x, y - h * 0.1},
           {x, y - h * 0.94},
           {x - h * 0.3, y - h * 0.62},
           {x - h * 0.4, y - h * 0.3},
           {x - h * 0.28, y - h * 0.1}},
          spinnaker);
    Shape(canvas,
          {{x - h * 0.38, y - h * 0.08}, {x + h * 0.46, y - h * 0.1}, {x + h * 0.34, y}, {x - h * 0.28, y}},
          hull);
    // The light slat covers the lower edge of the hull and sets the boat in the water.
    Slat(canvas, x, y + 2, h * 1.1, 3, Palette::paper, 0.8);
}

void CoastHorizon::DrawWhale(Canvas& canvas, double x, uint32_t lit, uint32_t dark) {
    canvas.Save();
    canvas.Translate(x, -16);
    // The right half mirrors the left around x = 0, so a point changed on one side needs its twin
    // changed too.
    Strokes::Curve(canvas,
                   {{-13, 4},
                    {-8, -22},
                    {-14, -38},
                    {-44, -50},
                    {-58, -66},
                    {-34, -66},
                    {-10, -58},
                    {0, -48},
                    {10, -58},
                    {34, -66},
                    {58, -66},
                    {44, -50},
                    {14, -38},
                    {8, -22},
                    {13, 4}},
                   dark);
    Shape(canvas, {{-50, -62}, {-32, -62}, {-8, -52}, {-4, -40}, {-16, -44}, {-40, -54}}, lit);
    // The foam hides the cut end of the tail at y = 4, so it must come after it.
    Slat(canvas, 0, 3, 84, 8, Palette::paper, 0.9);
    Slat(canvas, -8, 10, 130, 5, Palette::paper, 0.6);
    canvas.Restore();
}

void CoastHorizon::DrawLiner(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, seaLine + 16);
    // Decks are 9 apart but 10 high, so each overlaps the one below by 1 and no gap shows.
    for (const auto& [left, width, y] :
         {std::tuple{-52.0, 122.0, -26.0}, {-44.0, 100.0, -35.0}, {-34.0, 72.0, -44.0}}) {
        Box(canvas, left, y, width, 10, tones.wall);
        // Stops 6 before the end, so the last window stays on the deck: the lowest has 14, ending
        // at 61 of 70.
        for (double at = left + 5; at < left + width - 6; at += 8) Box(canvas, at, y + 3, 4, 3, tones.lamp);
    }
    for (const double at : {-14.0, 14.0}) {
        Shape(canvas, {{at, -44}, {at + 3, -62}, {at + 15, -62}, {at + 14, -44}}, tones.roof);
        Shape(canvas, {{at + 2.5, -58}, {at + 3, -62}, {at + 15, -62}, {at + 14.8, -58}}, Palette::gold);
    }
    // The hull follows the decks and covers the bottom of the lowest one.
    Shape(canvas, {{-92, -20}, {96, -20}, {84, 0}, {-74, 0}}, tones.wall);
    Shape(canvas, {{-84, -9}, {91, -9}, {84, 0}, {-74, 0}}, tones.roof);
    Slat(canvas, 0, 1, 210, 4, Palette::paper, 0.8);
    canvas.Restore();
}

void CoastHorizon::DrawPalms(Canvas& canvas, double x, int count, uint32_t colour, int seed) {
    Dice dice(seed);
    for (int i = 0; i < count; ++i) {
        const double high = dice.Between(44, 78), bow = dice.Between(-10, 12);
        const Point top{x + bow, -high};
        // The trunk is 5 wide at the foot and 2.8 at the top. Halfway up it has taken just 0.3 of
        // the bow, so it curves instead of leaning.
        Shape(canvas,
              {{x - 2.4, 4},
               {x + bow * 0.3 - 1.6, -high * 0.5},
               {top.x - 1.2, top.y},
               {top.x + 1.6, top.y},
               {x + bow * 0.3 + 1.8, -high * 0.5},
               {x + 2.6, 4}},
              colour);
        // Shares of half a turn, from nearly level on the left to nearly level on the right. None
        // is 0.5, so no leaf stands upright.
        for (const double angle : {0.05, 0.2, 0.38, 0.62, 0.8, 0.95}) {
            const double reach = high * 0.32, a = std::numbers::pi * angle;
            // The added 0.4 of the reach makes the leaves droop: the outermost tips end below the
            // crown, the inner ones above it.
            const Point tip{top.x - std::cos(a) * reach, top.y - std::sin(a) * reach * 0.6 + reach * 0.4};
            const Point bend{top.x - std::cos(a) * reach * 0.6,
                             top.y - std::sin(a) * reach * 0.7 - reach * 0.12};
            // Each leaf is a thin four-cornered shape, widest at the bend.
            Shape(canvas, {top, bend, tip, {bend.x, bend.y + reach * 0.26}}, colour);
        }
        // Moves this function's own copy of x, so count palms stand in a row to the right of the
        // given place.
        x += dice.Between(26, 54);
    }
}
