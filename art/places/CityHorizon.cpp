/*
 * Draws the skyline's houses and sights from plain shapes, coloured by the Tones handed in.
 * DrawHouses fills a whole turn of the horizon and DrawDowntown a single cluster, both by calling
 * House with chance sizes; the remaining functions draw one sight each at a given x. Up is
 * negative y, and most feet reach 4 below y = 0. Nearly all of them shift the canvas to their own
 * origin and must restore it before returning. Within a sight, later shapes cover the joins of
 * earlier ones.
 */
#include "art/places/CityHorizon.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/places/CityLights.h"

using namespace Brushes;
using namespace CityLights;
using namespace Figures;
using Horizon::turn;
using Palette::Mix;
using std::numbers::pi;
using Strokes::Points;

namespace {

// One house with its foot at (0, 0); five kinds of roof keep the row alive.
void House(Canvas& canvas, double width, double height, const CityHorizon::Tones& tones, int seed) {
    Dice dice(seed);
    // The right-hand strip of this width is the side in shade; windows keep to the lit part left
    // of it.
    const double side = width * dice.Between(0.24, 0.36);
    const int roof = dice.Below(5);
    // Roof pieces come before the walls and reach 1 into them, so no gap shows between. The fifth
    // value matches no branch and leaves a flat roof.
    if (roof == 0) {
        Box(canvas, width * 0.2, -height - 12, width * 0.5, 13, tones.lit);
        Box(canvas, width * 0.42, -height - 30, 2, 20, tones.trim);
    }
    if (roof == 1)
        Shape(canvas, {{0, -height + 1}, {width - side, -height - 14}, {width, -height + 1}}, tones.lit);
    if (roof == 2)
        for (const double at : {0.15, 0.5}) Box(canvas, width * at, -height - 7, width * 0.2, 8, tones.shade);
    if (roof == 3) {
        Box(canvas, width * 0.3, -height - 9, 2, 10, tones.trim),
            Box(canvas, width * 0.3 + 9, -height - 9, 2, 10, tones.trim);
        Box(canvas, width * 0.3 - 3, -height - 19, 17, 11, tones.shade);
    }
    Box(canvas, 0, -height, width, height + 4, tones.lit);
    Box(canvas, width - side, -height, side, height + 4, tones.shade);
    Box(canvas, 0, -height, width - side, 2.5, tones.trim);
    // Narrow houses stay blank. At a width of 22 with the widest shaded side, the window area is
    // still about 7 across, so it never turns negative.
    if (tones.windows > 0 && width > 22)
        DrawWindows(canvas, {4, -height + 8, width - side - 7, height - 10},
                    {4.5, 5.5, 8, 9.5, tones.windows, tones.shade, seed + 1});
    // The sign hangs where the lit and shaded sides meet. On a house 100 high it runs from 90 down
    // to 45; above a height of 30 its lower end always stays below its upper one.
    if (tones.windows > 0 && height > 30 && dice.Chance(0.3))  // a sign down the corner
        Tube(canvas, {{width - side, -height + 10}, {width - side, -height * 0.45}},
             std::array{pink, cyan, lime, amber}[size_t(dice.Below(4))], 3.6);
}

}  // namespace

void CityHorizon::DrawHouses(Canvas& canvas, const Row& row, const Tones& tones) {
    Dice dice(row.seed);
    for (double x = 0; x < turn - 1;) {
        double width = row.width * dice.Between(0.65, 1.4);
        // This also trims a house that would run past the end. With a row width of 40, a rest
        // under 24 is added to the current house, so no sliver is left over. The 1 taken off in
        // the loop's test absorbs rounding.
        if (turn - x - width < row.width * 0.6) width = turn - x;  // the last one ends where the first begins
        // Four houses in ten may reach the full height, and the others stop at 45 percent of the
        // range. Between 20 and 100 that limit is 56, which lets a few stand out.
        const double most = dice.Chance(0.4) ? row.high : row.low + (row.high - row.low) * 0.45;
        canvas.Save();
        canvas.Translate(x, 0);
        House(canvas, width, dice.Between(row.low, most), tones, dice.Below(100000));
        canvas.Restore();
        x += width;
    }
}

void CityHorizon::DrawDowntown(Canvas& canvas, double x, const Tones& tones, int seed) {
    Dice dice(seed);
    constexpr int houses = 9;
    // The back row is drawn first and is taller, so it shows over the front one.
    for (const bool front : {false, true})
        for (int i = 0; i < houses; ++i) {
            // Runs from 0.17 at the ends to 1 at the fifth house. Before chance plays in, the back
            // row thus goes from about 76 to 174 and the front one from 46 to 104.
            const double middle = std::sin(pi * (i + 0.5) / houses);  // the highest stand in the middle
            const double height = (front ? 34 + 70 * middle : 56 + 118 * middle) * dice.Between(0.8, 1.15);
            canvas.Save();
            canvas.Translate(x + (i - houses / 2.0) * 39 + (front ? 14 : 0), 0);
            // The back row takes the front's lit colour as its shade and a paler one for its
            // light, which keeps the two rows apart.
            House(
                canvas, dice.Between(28, 44), height,
                front ? tones : Tones{Mix(tones.lit, tones.trim, 0.22), tones.lit, tones.trim, tones.windows},
                dice.Below(100000));
            canvas.Restore();
        }
}

void CityHorizon::DrawBridge(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, 0);
    constexpr double deck = -64, top = -186, towers[] = {95, 365};
    // The sag is a parabola, deepest halfway: the main cable hangs from -186 to -82, still 18
    // above the deck. On the side cables four times the sag must stay under the drop, here 88
    // against 122, or the cable dips below the deck and its hangers get a negative height.
    const auto cable = [&](double from, double high, double to, double low, double sag) {
        Points points;
        for (int i = 0; i <= 14; ++i) {
            const double t = i / 14.0, y = high + (low - high) * t + sag * 4 * t * (1 - t);
            points.push_back({from + (to - from) * t, y});
            if (i % 2 == 0) Box(canvas, points.back().x - 0.7, y, 1.4, deck - y, tones.trim);
        }
        Beam(canvas, points, 3.4, tones.trim);
        for (const Point& bulb : points) Disc(canvas, bulb.x, bulb.y, 2.2, 0xffe08a);
    };
    cable(towers[0], top, towers[1], top, 104);
    cable(towers[0], top, -20, deck, 22), cable(towers[1], top, 480, deck, 22);
    for (const double tower : towers) {
        for (const double leg : {-9.0, 5.0}) Box(canvas, tower + leg, top - 6, 5, 196, tones.lit);
        for (const double y : {top, -138.0, -98.0}) Box(canvas, tower - 9, y, 19, 6, tones.lit);
        Disc(canvas, tower, top - 10, 3, pink);
    }
    // The deck comes after the towers, so the road crosses in front of their legs.
    Box(canvas, -40, deck, 540, 9, tones.lit);
    // The step of 15 is odd, so the position turns from even to odd at each lamp and the colours
    // alternate. Negative odd positions give -1, which counts as true as well.
    for (double at = -34; at < 490; at += 15)
        Box(canvas, at, deck + 2, 6, 3, int(at) % 2 ? 0xffe08a : 0xffa86a);
    canvas.Restore();
}

void CityHorizon::DrawNeedle(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, 0);
    Shape(canvas,
          {{-22, 4}, {-5, -70}, {-4, -206}, {4, -206}, {5, -70}, {22, 4}, {10, 4}, {0, -56}, {-10, 4}},
          tones.lit);
    // The shaded half repeats corners of the lit shape beneath it, as it does on the saucer below.
    // Move the points of both together.
    Shape(canvas, {{1, -56}, {1, -206}, {4, -206}, {5, -70}, {22, 4}, {10, 4}}, tones.shade);
    Shape(
        canvas,
        {{-12, -150}, {-34, -162}, {-34, -168}, {-16, -180}, {16, -180}, {34, -168}, {34, -162}, {12, -150}},
        tones.lit);
    Shape(canvas, {{2, -150}, {6, -180}, {16, -180}, {34, -168}, {34, -162}, {12, -150}}, tones.shade);
    Tube(canvas, {{-32, -165}, {32, -165}}, cyan, 3.4);
    Shape(canvas, {{-13, -180}, {-8, -192}, {8, -192}, {13, -180}}, 0xffe08a);
    Shape(canvas, {{-2, -204}, {0, -246}, {2, -204}}, tones.trim);
    Disc(canvas, 0, -246, 2.6, pink);
    canvas.Restore();
}

void CityHorizon::DrawBigWheel(Canvas& canvas, double x, const Tones& tones) {
    constexpr double radius = 74;
    constexpr int cabins = 14;
    canvas.Save();
    // The origin is the hub. With a radius of 74 the rim stays 24 above the ground, and the
    // supports, 102 long downward, end 4 below it.
    canvas.Translate(x, -98);
    Beam(canvas, {{-36, 102}, {0, 0}, {36, 102}}, 6, tones.lit);
    for (int i = 0; i < cabins; ++i) {
        const double angle = 2 * pi * i / cabins;
        Beam(canvas, {{0, 0}, {std::cos(angle) * radius, std::sin(angle) * radius}}, 1.6, tones.trim);
    }
    Ring(canvas, {0, 0}, radius, pink, 3.6);
    Ring(canvas, {0, 0}, radius * 0.52, cyan, 2.6);
    for (int i = 0; i < cabins; ++i) {
        const double angle = 2 * pi * i / cabins;
        // Cabins sit 4 below their spoke's end, so they hang down wherever they are on the wheel.
        // The last takes the second colour and the first the first, so no neighbours match where
        // the circle closes.
        Disc(canvas, std::cos(angle) * radius, std::sin(angle) * radius + 4, 6,
             std::array{amber, cyan, lime}[size_t(i % 3)]);
    }
    Disc(canvas, 0, 0, 9, amber);
    canvas.Restore();
}

void CityHorizon::DrawHarbour(Canvas& canvas, double x, const Tones& tones) {
    constexpr uint32_t boxes[]{0x22a6b8, 0xe0609a, 0xf0a24a, 0x5c7be0};
    canvas.Save();
    canvas.Translate(x, 0);
    for (int i = 0; i < 3; ++i) {
        // The middle crane has its arm raised: the lift moves only the arm's outer end, and the
        // inner end stays on the frame.
        const double at = i * 92, lift = i == 1 ? 34 : 0;
        Shape(canvas, {{at, 4}, {at + 5, -96}, {at + 10, -96}, {at + 6, 4}}, tones.lit);
        Shape(canvas, {{at + 42, 4}, {at + 36, -96}, {at + 41, -96}, {at + 48, 4}}, tones.lit);
        Box(canvas, at + 4, -50, 38, 4, tones.lit);
        Shape(canvas,
              {{at - 44, -100 - lift},
               {at + 6, -102},
               {at + 76, -102},
               {at + 76, -95},
               {at + 6, -95},
               {at - 44, -95 - lift}},
              tones.lit);
        Beam(canvas, {{at - 40, -99 - lift}, {at + 22, -138}, {at + 72, -101}}, 2, tones.trim);
        Beam(canvas, {{at + 22, -98}, {at + 22, -140}}, 4, tones.lit);
        Disc(canvas, at + 22, -142, 2.6, pink);
    }
    // Stacks repeat as 1, 2, 3 and 4 high. A box's colour index moves by 1 to the side and by 2
    // upward, so touching boxes differ.
    for (int column = 0; column < 13; ++column)
        for (int row = 0; row < (column * 5 % 4) + 1; ++row)
            Box(canvas, -60 + column * 25, -12 - row * 11, 23, 10,
                Mix(boxes[(column + row * 2) % 4], tones.lit, 0.35));
    canvas.Restore();
}

void CityHorizon::DrawTwins(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, 0);
    for (const double at : {-62.0, 24.0}) {
        // Every tier stands on the ground, and the narrower, taller one is painted over the last.
        // Its shade loses width with the inset and so ends on the tier's right edge.
        for (const auto& [inset, high] : {std::pair{0.0, 150.0}, {5.0, 184.0}, {10.0, 206.0}}) {
            Box(canvas, at + inset, -high, 40 - inset * 2, high, tones.lit);
            Box(canvas, at + 26, -high, 14 - inset, high, tones.shade);
        }
        DrawWindows(canvas, {at + 3, -142, 22, 140}, {4.5, 5.5, 8, 9.5, 0.6, tones.shade, int(at) + 99});
        DrawWindows(canvas, {at + 7, -178, 17, 26}, {4.5, 5.5, 7, 9.5, 0.8, tones.shade, int(at) + 98});
        Shape(canvas, {{at + 10, -205}, {at + 20, -244}, {at + 30, -205}}, tones.trim);
        Tube(canvas, {{at, -151}, {at + 40, -151}}, amber, 3),
            Tube(canvas, {{at + 5, -185}, {at + 35, -185}}, amber, 3);
    }
    // The walkway is 48 long over a gap of 46, so it overlaps each tower by 1.
    Box(canvas, -23, -112, 48, 11, tones.trim);
    DrawWindows(canvas, {-20, -109, 42, 6}, {5, 5, 8, 9, 1, tones.shade, 5});
    canvas.Restore();
}

void CityHorizon::DrawPagoda(Canvas& canvas, double x, const Tones& tones) {
    canvas.Save();
    canvas.Translate(x, 0);
    Shape(canvas, {{-120, 4}, {-70, -24}, {0, -36}, {70, -24}, {120, 4}}, tones.shade);
    for (int tier = 0; tier < 5; ++tier) {
        // Storeys rise by 29 and lose 6 on either side, from a half width of 44 to 20. Working
        // upward lets the next wall cover the peak of the roof beneath, which rises 32 over its
        // foot.
        const double foot = -30 - tier * 29, half = 44 - tier * 6;
        Box(canvas, -half * 0.62, foot - 20, half * 1.24, 21, Mix(amber, tones.lit, 0.25));
        for (double at = -half * 0.62; at < half * 0.62; at += 8)
            Box(canvas, at, foot - 20, 2.5, 21, tones.shade);
        Shape(canvas,
              {{-half * 1.12, foot - 20},
               {-half * 0.8, foot - 22},
               {-half * 0.5, foot - 32},
               {half * 0.5, foot - 32},
               {half * 0.8, foot - 22},
               {half * 1.12, foot - 20},
               {half * 1.2, foot - 26},
               {half * 0.9, foot - 15},
               {-half * 0.9, foot - 15},
               {-half * 1.2, foot - 26}},
              tones.lit);
        Box(canvas, -half * 0.9, foot - 17, half * 1.8, 2.4, tones.trim);
    }
    Box(canvas, -1.5, -206, 3, 26, tones.trim);
    for (const double y : {-188.0, -194.0, -200.0}) Box(canvas, -4, y, 8, 2, tones.trim);
    canvas.Restore();
}

void CityHorizon::DrawSearchlights(Canvas& canvas, double x, uint32_t colour) {
    // Each beam widens from 6 at the foot to about 67 at the top. A lean of 0.5 puts the middle of
    // its upper end 280 to the right of x.
    for (const double lean : {-0.42, 0.1, 0.5})
        Shape(canvas,
              {{x - 3, 0}, {x + 3, 0}, {x + (lean + 0.06) * 560, -560}, {x + (lean - 0.06) * 560, -560}},
              colour, 0, 0.16);
}
