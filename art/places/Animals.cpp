/*
 * Paints the animals as flat shapes laid over one another from back to front, so the order of the
 * calls decides what hides what. Up is negative y, with the ground at 0. The shadow comes first,
 * then what is on the far side, the body, and last what is nearest. Markings are drawn larger than
 * the body and clipped to its curve, which is why a body's points are kept in a variable and used
 * twice.
 */
#include "art/places/Animals.h"

#include "art/Strokes.h"

using Strokes::Curve;
using Strokes::Points;

namespace {

constexpr uint32_t hide = 0xfff4dc, hideDark = 0xcdb9c4, patch = 0x4a2f4e, nose = 0xf0a08c, horn = 0xe8c98a;

// A leg from the belly to the hoof; `taper` is the width of its ankle as a share of that of the thigh.
void Leg(Canvas& canvas, double x, double top, double width, uint32_t colour, double step = 0,
         double taper = 0.7) {
    // Half the width, made a fifth wider: 24 gives 14.4 at the thigh and, with a taper of 0.7,
    // about 10 at the ankle. `step` shifts the hoof sideways and the middle of the leg by half as
    // much, so the leg bends instead of sliding.
    const double w = width / 2 * 1.2, ankle = w * taper;
    Brushes::Shape(canvas,
                   {{x - w, top},
                    {x + w, top},
                    {x + ankle + step / 2, top * 0.5},
                    {x + ankle + step, 0},
                    {x - ankle + step, 0},
                    {x - ankle + step / 2, top * 0.5}},
                   colour, 4);
    // The hoof covers the lowest 11 units and spreads by 2 on either side.
    Brushes::Shape(canvas,
                   {{x - ankle + step, -11},
                    {x + ankle + step, -11},
                    {x + ankle + 2 + step, 0},
                    {x - ankle - 2 + step, 0}},
                   Palette::ink);
}

}  // namespace

void Animals::Cow(Canvas& canvas) {
    Strokes::Contact(canvas, 120, 6);
    // The far legs, in the darker hide. Their tops at -74 lie behind the body, which hides where
    // they begin.
    for (const double x : {-46.0, 72.0}) Leg(canvas, x, -74, 24, hideDark);
    const Points body{{-84, -150}, {-20, -162}, {50, -158}, {104, -164}, {116, -130},
                      {108, -74},  {56, -56},   {-10, -50}, {-64, -60},  {-92, -98}};
    // The tail swings behind.
    Brushes::Pipe(canvas, std::array<Point, 4>{{{106, -156}, {128, -130}, {130, -96}, {124, -72}}}, 7, hide,
                  hideDark, 4);
    Curve(canvas, {{116, -78}, {132, -78}, {134, -50}, {122, -38}, {112, -54}}, patch, 4);
    // Outlined and filled before the markings, which would otherwise be painted over.
    Curve(canvas, body, hide, 5);
    Strokes::InsideCurve(canvas, body, [&] {
        // The belly's shade goes under the patches, so these keep their full colour over it.
        Curve(canvas, {{-100, -86}, {-30, -74}, {40, -84}, {130, -96}, {130, -30}, {-100, -30}}, hideDark);
        Curve(canvas, {{-34, -170}, {22, -172}, {30, -128}, {4, -96}, {-30, -112}}, patch);
        Curve(canvas, {{66, -176}, {128, -176}, {124, -104}, {92, -92}, {70, -128}}, patch);
        Curve(canvas, {{20, -74}, {52, -80}, {60, -48}, {14, -44}}, patch);
    });
    // Comes after the body but before the near legs, since the hind one passes in front of it.
    Curve(canvas, {{58, -62}, {88, -62}, {84, -46}, {64, -44}}, nose, 4);
    Leg(canvas, -68, -74, 26, hide);
    Leg(canvas, 94, -80, 26, hide, 3);
    // The head turns to the road.
    canvas.Save();
    // From here the head has its own origin on its middle line, so that horns, ears and eyes can
    // be pairs with x mirrored.
    canvas.Translate(-98, -146);
    Curve(canvas, {{-26, -30}, {-44, -58}, {-36, -66}, {-14, -40}}, horn, 4);
    Curve(canvas, {{26, -30}, {44, -58}, {36, -66}, {14, -40}}, horn, 4);
    Curve(canvas, {{-26, -22}, {-58, -34}, {-66, -20}, {-34, -4}}, patch, 4);
    Curve(canvas, {{26, -22}, {58, -34}, {66, -20}, {34, -4}}, patch, 4);
    const Points head{{-32, -34}, {0, -42}, {32, -34}, {32, 4}, {24, 34}, {0, 40}, {-24, 34}, {-32, 4}};
    // Covers the roots of the horns and ears, which therefore have to be drawn earlier.
    Curve(canvas, head, patch, 5);
    Strokes::InsideCurve(canvas, head, [&] {
        // A pale blaze, narrow above and wide below; the clip cuts off what sticks out of the
        // head.
        Curve(canvas, {{-8, -50}, {8, -50}, {12, 0}, {40, 20}, {0, 60}, {-40, 20}, {-12, 0}}, hide);
    });
    Curve(canvas, {{-28, 16}, {0, 10}, {28, 16}, {28, 40}, {0, 48}, {-28, 40}}, nose, 4);
    for (const double side : {-1.0, 1.0}) {
        Brushes::Disc(canvas, side * 11, 28, 4.5, Palette::ink);
        Brushes::Disc(canvas, side * 18, -8, 7.5, hide);
        // The pupil sits one unit further in and lower than the white, which gives the eye its
        // look.
        Brushes::Disc(canvas, side * 17, -7, 5, Palette::ink);
    }
    // The bell below is measured from the feet again, not from the head.
    canvas.Restore();
    Brushes::Shape(canvas, {{-110, -92}, {-84, -92}, {-78, -60}, {-116, -60}}, Palette::gold, 4);
    // Shares its right edge with the shape before it and darkens that side.
    Brushes::Shape(canvas, {{-96, -92}, {-84, -92}, {-78, -60}, {-92, -60}}, 0xc98a1e);
}

void Animals::Sheep(Canvas& canvas) {
    Strokes::Contact(canvas, 78);
    // All four legs lie behind the wool, so they need no near and far colours.
    for (const double x : {-34.0, -12.0, 34.0, 54.0}) Leg(canvas, x, -40, 13, patch);
    const Points wool{{-62, -82}, {-50, -104}, {-24, -104}, {-6, -120}, {20, -112}, {42, -118},
                      {56, -100}, {78, -92},   {74, -68},   {80, -48},  {54, -40},  {34, -28},
                      {10, -36},  {-14, -26},  {-34, -38},  {-58, -44}, {-70, -62}};
    Curve(canvas, wool, hide, 5);
    Strokes::InsideCurve(canvas, wool, [&] {
        Curve(canvas,
              {{-90, -58},
               {-50, -66},
               {-30, -54},
               {0, -62},
               {24, -52},
               {50, -66},
               {100, -60},
               {90, -10},
               {-90, -10}},
              hideDark);
    });
    Curve(canvas, {{-64, -112}, {-92, -110}, {-96, -100}, {-70, -96}}, patch, 4);
    // Drawn over the wool and the ear's root; the tuft that follows hides the top of the face.
    Curve(canvas, {{-62, -118}, {-46, -104}, {-50, -76}, {-70, -56}, {-86, -62}, {-86, -92}}, patch, 5);
    Curve(canvas, {{-80, -124}, {-60, -132}, {-42, -120}, {-46, -104}, {-66, -106}, {-80, -110}}, hide, 4);
    Brushes::Disc(canvas, -72, -90, 5, hide);
    // One unit to the left of the white, so the eye looks ahead.
    Brushes::Disc(canvas, -73, -90, 2.8, Palette::ink);
}

void Animals::Stag(Canvas& canvas) {
    constexpr uint32_t coat = 0xb8683c, coatDark = 0x7a3d40, light = 0xf3cf9b;
    Strokes::Contact(canvas, 84, 8);
    // The strong taper makes slender legs: 26 gives 15.6 at the thigh but only about 5 at the
    // ankle.
    for (const double x : {-26.0, 62.0}) Leg(canvas, x, -100, 26, coatDark, -5, 0.34);
    // Antlers: two beams with three points each.
    for (const double side : {-1.0, 1.0}) {
        // The roots stand 9 to either side of x = -62, and `side` mirrors every other point. They
        // are drawn before the neck and head, which cover where the antlers begin.
        const double x = -62 + side * 9;
        const auto beam = [&](Point from, Point middle, Point to) {
            Brushes::Pipe(canvas, std::array<Point, 3>{from, middle, to}, 7, light, 0xc9986a, 4);
        };
        beam({x, -220}, {x + side * 34, -252}, {x + side * 30, -306});
        beam({x + side * 20, -240}, {x + side * 18, -262}, {x + side * 6, -278});
        beam({x + side * 33, -262}, {x + side * 52, -274}, {x + side * 56, -294});
    }
    const Points body{{-56, -156}, {-10, -150}, {44, -152}, {78, -140}, {84, -106},
                      {60, -84},   {10, -78},   {-34, -78}, {-60, -110}};
    const Points neck{{-86, -200}, {-62, -216}, {-44, -204}, {-30, -156},
                      {-34, -108}, {-64, -116}, {-72, -160}};
    Curve(canvas, body, coat, 5);
    Curve(canvas, neck, coat, 5);
    Strokes::InsideCurve(canvas, body, [&] {
        // Filled once more without an outline, to wipe out the part of the neck's line that
        // crosses the body. The neck gets the same below, so the two join without a seam.
        Curve(canvas, body, coat);
        Curve(canvas, {{-80, -104}, {-20, -100}, {30, -106}, {100, -116}, {100, -60}, {-80, -60}}, coatDark);
        Curve(canvas, {{66, -150}, {100, -150}, {100, -104}, {76, -108}}, light);
    });
    Strokes::InsideCurve(canvas, neck, [&] {
        Curve(canvas, neck, coat);
        Curve(canvas, {{-90, -180}, {-66, -176}, {-52, -130}, {-40, -100}, {-90, -90}}, light);
    });
    Leg(canvas, -44, -100, 26, coat, 2, 0.34);
    // A wider thigh with a smaller taper: 34 gives 20.4 above and 5.7 at the ankle, close to the
    // other legs.
    Leg(canvas, 68, -108, 34, coat, 6, 0.28);
    Curve(canvas, {{-48, -214}, {-18, -228}, {-22, -212}, {-42, -202}}, coatDark, 4);
    // Follows the ear and the antlers and overlaps their roots.
    Curve(canvas,
          {{-80, -224}, {-56, -224}, {-46, -206}, {-62, -190}, {-100, -178}, {-114, -184}, {-110, -196}},
          coat, 5);
    Curve(canvas, {{-114, -192}, {-106, -196}, {-102, -186}, {-110, -180}}, Palette::ink);
    Brushes::Disc(canvas, -74, -208, 4.5, Palette::ink);
}
