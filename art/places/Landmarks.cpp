/*
 * Builds the far landmarks of the backdrops from a few flat shapes, usually a lit one with a dark
 * one laid over its right side. The figures pass through At, so their numbers are local units
 * around a foot or centre at (0, 0), with y growing downward and heights negative. House and Tower
 * are the building blocks that Village, Castle and Hut set side by side. Nothing sorts by depth: a
 * later shape covers an earlier one, so the order of the calls decides what stands in front.
 */
#include "art/places/Landmarks.h"

#include <cmath>
#include <numbers>

#include "art/Figures.h"

using Brushes::Shape;
using Figures::Box;
using Landmarks::Tones;
using std::numbers::pi;

namespace {

// Translate comes before Scale so that the foot itself is not scaled: with size 0.5 and a foot at
// x = 640, a local x of -70 lands at 605. Restore also undoes what `draw` moves or turns, which
// WindWheel and Mill rely on.
void At(Canvas& canvas, Point foot, double size, const std::function<void()>& draw) {
    canvas.Save();
    canvas.Translate(foot.x, foot.y);
    canvas.Scale(size, size);
    draw();
    canvas.Restore();
}

// A gabled house seen from its long side: lit front, dark end, roof.
void House(Canvas& canvas, double x, double width, double wall, double roof, const Tones& tones) {
    // Here `x` is the left edge, while Tower takes its middle. The 4 extra units carry the wall
    // below the foot, so that it sinks into the hill instead of ending on its edge.
    Box(canvas, x, -wall, width, wall + 4, tones.lit);
    Box(canvas, x + width * 0.7, -wall, width * 0.3, wall + 4, tones.dark);
    // The ridge runs from 12% to 58% of the width. Its right end is also the tip of the dark
    // gable, so the two roof shapes share the slanted edge down to the corner at 70%, where the
    // front meets the dark end.
    Shape(canvas,
          {{x - 3, -wall},
           {x + width * 0.12, -wall - roof},
           {x + width * 0.58, -wall - roof},
           {x + width * 0.7, -wall}},
          tones.roof);
    Shape(canvas, {{x + width * 0.7, -wall}, {x + width * 0.58, -wall - roof}, {x + width + 3, -wall}},
          tones.roofDark);
    // Starts stay below 60% of the width to keep the windows on the lit front. A house 30 wide
    // gets them at 4 and 12; the next, at 20, is past the limit of 18.
    if (tones.window)
        for (double at = x + 4; at < x + width * 0.6; at += 8)
            Box(canvas, at, -wall * 0.7, 4, 5, tones.window);
}

// A round or square tower with a pointed roof.
void Tower(Canvas& canvas, double x, double width, double height, double roof, const Tones& tones) {
    Box(canvas, x - width / 2, -height, width, height + 4, tones.lit);
    // The dark side runs from 10% right of the middle to the right edge at 50%. The dark part of
    // the roof starts at the same 10%, so both change tone on one line.
    Box(canvas, x + width * 0.1, -height, width * 0.4, height + 4, tones.dark);
    Shape(canvas, {{x - width * 0.66, -height}, {x, -height - roof}, {x + width * 0.66, -height}},
          tones.roof);
    Shape(canvas, {{x + width * 0.1, -height}, {x, -height - roof}, {x + width * 0.66, -height}},
          tones.roofDark);
    if (tones.window) Box(canvas, x - width * 0.25, -height * 0.8, 3.5, 6, tones.window);
}

}  // namespace

void Landmarks::Village(Canvas& canvas, Point foot, double size, const Tones& tones) {
    At(canvas, foot, size, [&] {
        House(canvas, -70, 26, 12, 10, tones);
        House(canvas, 34, 30, 14, 12, tones);
        // The church comes before the houses at 4 and -16, which therefore stand in front of its
        // foot.
        Tower(canvas, -2, 13, 42, 34, tones);
        House(canvas, 4, 34, 20, 14, tones);
        House(canvas, -44, 30, 15, 13, tones);
        House(canvas, 60, 22, 10, 9, tones);
        House(canvas, -16, 18, 9, 8, tones);
    });
}

void Landmarks::Castle(Canvas& canvas, Point foot, double size, const Tones& tones) {
    At(canvas, foot, size, [&] {
        Tower(canvas, -8, 18, 72, 34, tones);
        Tower(canvas, 22, 13, 56, 26, tones);
        // The main building hides the lower part of the two towers above; the tower after it
        // stands in front of its left end.
        House(canvas, -34, 60, 40, 16, tones);
        Tower(canvas, -40, 15, 50, 24, tones);
        Box(canvas, -58, -18, 112, 22, tones.lit);
        Box(canvas, 20, -18, 34, 22, tones.dark);
        // Eleven battlements, from x = -58 to 42, each overlapping the wall's top by 1 unit. The
        // tone changes at x = 20 like the wall below: 12 is the last lit one, 22 the first dark
        // one.
        for (double x = -58; x < 52; x += 10) Box(canvas, x, -23, 5, 6, x < 20 ? tones.lit : tones.dark);
        Tower(canvas, 52, 14, 30, 18, tones);
    });
}

void Landmarks::WindWheel(Canvas& canvas, Point foot, double height, uint32_t colour, double angle) {
    // The hub lies 100 units above the foot, so `height` measures the mast alone. A wing that
    // points straight up reaches 52% higher.
    At(canvas, foot, height / 100, [&] {
        Shape(canvas, {{-2.6, 4}, {-1.2, -100}, {1.2, -100}, {2.6, 4}}, colour);
        // The origin moves to the hub before the turn; the other way round, the hub itself would
        // swing about the foot.
        canvas.Translate(0, -100);
        canvas.Rotate(angle);
        for (int i = 0; i < 3; ++i) {
            Shape(canvas, {{-1, 0}, {-3.4, -12}, {0, -52}, {2, -10}}, colour);
            canvas.Rotate(2 * pi / 3);
        }
        Brushes::Disc(canvas, 0, 0, 3, colour);
    });
}

void Landmarks::Mill(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark) {
    At(canvas, foot, size, [&] {
        Shape(canvas, {{-16, 4}, {-10, -50}, {-5, -61}, {5, -61}, {10, -50}, {16, 4}}, lit);
        Shape(canvas, {{4, 4}, {2, -61}, {5, -61}, {10, -50}, {16, 4}}, dark);
        // From here on the origin is the hub of the sails. The slight turn keeps the cross from
        // standing upright.
        canvas.Translate(0, -52);
        canvas.Rotate(0.4);
        for (int i = 0; i < 4; ++i) {
            Shape(canvas, {{-1.2, 0}, {1.2, 0}, {1, -46}, {-1, -46}}, dark);
            // Four slats per sail, at y = -14, -22, -30 and -38. Each is 6 long in a step of 8,
            // which leaves gaps of 2, and the last ends at -44, just short of the arm's tip at
            // -46.
            for (double y = -14; y > -44; y -= 8) Box(canvas, 2, y - 6, 9, 6, dark);
            canvas.Rotate(pi / 2);
        }
    });
}

void Landmarks::Pagoda(Canvas& canvas, Point foot, double size, const Tones& tones) {
    At(canvas, foot, size, [&] {
        for (int i = 0; i < 5; ++i) {
            // A storey is 16 high and 2.2 narrower to each side than the one below: half widths of
            // 17, 14.8, 12.6, 10.4 and 8.2. Working upward lets each new wall cover the top of the
            // roof beneath it.
            const double y = -i * 16.0, w = 17 - i * 2.2, eaves = w * 1.75;
            Box(canvas, -w, y - 12, w * 2, 14, tones.lit);
            Box(canvas, w * 0.3, y - 12, w * 0.7, 14, tones.dark);
            if (tones.window) Box(canvas, -w * 0.5, y - 8, 5, 6, tones.window);
            Shape(canvas,
                  {{-eaves, y - 13},
                   {-w * 1.1, y - 16},
                   {-w * 0.6, y - 21},
                   {w * 0.6, y - 21},
                   {w * 1.1, y - 16},
                   {eaves, y - 13},
                   {w, y - 10},
                   {-w, y - 10}},
                  tones.roof);
            Shape(canvas,
                  {{w * 0.3, y - 21},
                   {w * 0.6, y - 21},
                   {w * 1.1, y - 16},
                   {eaves, y - 13},
                   {w, y - 10},
                   {w * 0.3, y - 10}},
                  tones.roofDark);
        }
        // The last roof ends at -64 - 21 = -85. The spire starts at -82, so the two overlap by 3
        // units.
        Box(canvas, -1, -108, 2, 26, tones.roofDark);
    });
}

void Landmarks::ShrineGate(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark) {
    At(canvas, foot, size, [&] {
        Shape(canvas, {{-30, 2}, {-26, -52}, {-20, -52}, {-22, 2}}, lit);
        Shape(canvas, {{30, 2}, {26, -52}, {20, -52}, {22, 2}}, dark);
        Box(canvas, -34, -44, 68, 5, lit);
        Shape(canvas, {{-44, -62}, {0, -57}, {44, -62}, {40, -50}, {-40, -50}}, lit);
        // Drawn over the lit beam but ending higher, so that a lit strip remains along its
        // underside.
        Shape(canvas, {{-44, -64}, {0, -59}, {44, -64}, {43, -58}, {0, -54}, {-43, -58}}, dark);
    });
}

void Landmarks::Waterfall(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark,
                          uint32_t water) {
    At(canvas, foot, size, [&] {
        Shape(canvas,
              {{-76, 4},
               {-62, -48},
               {-52, -54},
               {-44, -104},
               {-16, -118},
               {22, -112},
               {44, -96},
               {50, -50},
               {66, -40},
               {80, 4}},
              lit);
        Shape(canvas, {{8, 4}, {12, -112}, {22, -112}, {44, -96}, {50, -50}, {66, -40}, {80, 4}}, dark);
        Shape(canvas, {{-44, -60}, {-34, -96}, {-28, -70}, {-34, -30}}, dark);
        // The water starts just under the rim and widens from 22 to 38 units at the foot. It must
        // follow the dark side of the rock, whose left edge it covers.
        Shape(canvas, {{-12, -117}, {10, -114}, {12, -60}, {18, 4}, {-20, 4}, {-13, -60}}, water);
        for (const double x : {-7.0, 1.0, 7.0})
            Shape(canvas, {{x, -100 + x}, {x + 2, -100 + x}, {x + 2, -26 + x * 3}, {x, -26 + x * 3}},
                  Palette::Mix(water, dark, 0.35));
        // Only the first pair names its type; the others take it from there. The discs overlap
        // into one row of foam from -29 to 29, wider than the foot of the water.
        for (const auto& [x, radius] : {std::pair{-20.0, 9.0}, {-7.0, 12.0}, {8.0, 11.0}, {21.0, 8.0}})
            Brushes::Disc(canvas, x, 2, radius, water);
    });
}

void Landmarks::Lake(Canvas& canvas, Point centre, double width, uint32_t water, uint32_t light) {
    // The outline is 100 units wide, so `width` is the true width, and the lake stays about 8% as
    // deep as it is wide.
    At(canvas, centre, width / 100, [&] {
        Strokes::Curve(canvas,
                       {{-50, 1}, {-36, -3}, {-10, -4}, {22, -3.6}, {46, -1.6}, {50, 1}, {30, 4}, {-34, 4}},
                       water);
        for (const auto& [x, y, length] :
             {std::tuple{-30.0, -0.6, 26.0}, {-6.0, 1.4, 30.0}, {8.0, -2.2, 18.0}, {24.0, 0.2, 16.0}})
            Shape(canvas, {{x, y}, {x + length * 0.2, y - 0.5}, {x + length, y}, {x + length * 0.2, y + 0.5}},
                  light);
    });
}

void Landmarks::CableRailway(Canvas& canvas, Point from, Point to, int cabins, uint32_t rope,
                             uint32_t cabin) {
    // A parabola added to the straight line: 4t(1 - t) is 0 at both ends and 1 in the middle, so
    // the rope meets `from` and `to` exactly and hangs 18 units lower halfway.
    const auto sag = [&](double t) {
        return Point{from.x + (to.x - from.x) * t, from.y + (to.y - from.y) * t + 18 * t * (1 - t) * 4};
    };
    canvas.MoveTo(from.x, from.y);
    for (int i = 1; i <= 16; ++i) canvas.LineTo(sag(i / 16.0).x, sag(i / 16.0).y);
    canvas.SetColour(rope);
    canvas.Stroke(2);
    // The 0.4 keeps cabins off both ends: three of them hang at t = 0.13, 0.47 and 0.8. With no
    // cabins the loop does not run, so nothing is divided by zero.
    for (int i = 0; i < cabins; ++i)
        At(canvas, sag((i + 0.4) / cabins), 1, [&] {
            Box(canvas, -0.8, 0, 1.6, 8, rope);
            Box(canvas, -9, 8, 18, 13, cabin);
            Box(canvas, -7, 10, 14, 5, rope);
        });
}

void Landmarks::Observatory(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark) {
    At(canvas, foot, size, [&] {
        Box(canvas, -24, -16, 48, 20, lit);
        Box(canvas, 6, -16, 18, 20, dark);
        // With y growing downward, the angles from pi to 2 pi give the upper half of the circle,
        // resting on the building's top at -16.
        canvas.Arc(0, -16, 20, pi, 2 * pi);
        canvas.SetColour(lit);
        canvas.Fill();
        Shape(canvas, {{6, -16}, {8, -34}, {15, -29}, {20, -16}}, dark);
        Shape(canvas, {{-8, -16}, {-7, -35}, {0, -37}, {0, -16}}, Palette::Mix(dark, Palette::ink, 0.5));
        Shape(canvas, {{-5, -30}, {-16, -46}, {-12, -48}, {0, -32}}, dark);
    });
}

void Landmarks::Balloon(Canvas& canvas, Point centre, double size, uint32_t first, uint32_t second) {
    At(canvas, centre, size, [&] {
        const Strokes::Points skin{{0, -30}, {22, -20}, {27, 2},  {16, 24},  {6, 34},
                                   {-6, 34}, {-16, 24}, {-27, 2}, {-22, -20}};
        Strokes::Curve(canvas, skin, first);
        // Cut to the skin, the stripes and the shade may run past its outline: the shade reaches x
        // = 34, the skin only 27.
        Strokes::InsideCurve(canvas, skin, [&] {
            for (const double x : {-17.0, 6.0})
                Strokes::Curve(canvas,
                               {{x * 0.3, -32}, {x + 11, 0}, {x * 0.4 + 4, 36}, {x * 0.4 - 1, 36}, {x, 0}},
                               second);
            Strokes::Curve(canvas, {{8, -34}, {34, -20}, {34, 30}, {6, 38}, {20, 4}}, Palette::ink, 0, 0.22);
        });
        Shape(canvas, {{-5, 42}, {5, 42}, {4, 50}, {-4, 50}}, Palette::Mix(second, Palette::ink, 0.5));
        // The ropes bridge the gap between the skin, which ends at 34, and the basket at 42.
        Shape(canvas, {{-6, 33}, {-5, 33}, {-4, 42}, {-5, 42}}, Palette::Mix(second, Palette::ink, 0.5));
        Shape(canvas, {{6, 33}, {5, 33}, {4, 42}, {5, 42}}, Palette::Mix(second, Palette::ink, 0.5));
    });
}

void Landmarks::Birds(Canvas& canvas, Point first, double size, int count, uint32_t colour) {
    for (int i = 0; i < count; ++i) {
        // The whole-number division is intended: birds 1 and 2 get rank 1, birds 3 and 4 rank 2,
        // one to each side of the leader at rank 0. Size falls by 5% a rank and would reach 0 at
        // rank 20, so `count` must stay below 40.
        const double rank = (i + 1) / 2, side = i % 2 ? 1 : -1;
        At(canvas, {first.x + rank * 17 * size, first.y + side * rank * 7 * size}, size * (1 - 0.05 * rank),
           [&] {
               // Wing tips are raised by 0, 2 or 4 units in turn, so that neighbours do not beat
               // in step.
               const double beat = i % 3 * 2.0;
               Shape(
                   canvas,
                   {{-11, -4 - beat}, {-4, -4}, {0, 0}, {4, -4}, {11, -4 - beat}, {5, -1}, {0, 4}, {-5, -1}},
                   colour);
           });
    }
}

void Landmarks::Hut(Canvas& canvas, Point foot, double size, const Tones& tones) {
    // Starting at -16 with a width of 32 centres the hut on its foot.
    At(canvas, foot, size, [&] { House(canvas, -16, 32, 13, 13, tones); });
}
