/*
 * Draws a power pole, a water tower, a stranded truck and a skull on a fence, each as a roadside
 * picture around its own origin. The ground is at y 0 and heights are negative. Each function
 * starts with the contact on the ground and then paints from back to front, so the order of calls
 * decides what hides what. Thin timbers get their outline by drawing a wide beam in ink and a
 * narrower one in colour over it.
 */
#include "art/places/CanyonBuildings.h"

#include <array>

#include "art/Figures.h"

using namespace Brushes;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t wood = 0xb87350, woodShade = 0x6a3a52;
constexpr uint32_t steelShade = 0x8c86ac;
constexpr uint32_t teal = 0x27b7ae, tealShade = 0x14727f;

}  // namespace

void CanyonBuildings::DrawPole(Canvas& canvas) {
    Contact(canvas, 19, 1);
    // The post starts at y 20, below the ground line, and AboveGround wraps it so that its lower
    // end does not show.
    AboveGround(canvas, [&] { Pipe(canvas, Points{{0, 20}, {0, -414}}, 16, wood, woodShade, 5); });
    // The braces end at y -388, within the upper crossarm that spans -400 to -385, so the arm
    // drawn later covers their ends.
    Beam(canvas, {{0, -330}, {-60, -388}}, 9, Palette::ink),
        Beam(canvas, {{0, -330}, {60, -388}}, 9, Palette::ink);
    // Each row is the height of a crossarm and how far it reaches to either side. A row with one
    // number would still compile and leave the reach at zero.
    for (const auto& [y, reach] : {std::array{-392.0, 84.0}, {-344.0, 62.0}}) {
        // Four insulators, two to a side: a reach of 84 gives x of -74, -37.8, 37.8 and 74. They
        // stand 2 deep in the arm, which is drawn after them and hides their feet.
        for (double x : {-reach + 10, -reach * .45, reach * .45, reach - 10})
            Box(canvas, x - 6, y - 26, 12, 20, Palette::paper, 4);
        Box(canvas, -reach, y - 8, reach * 2, 15, wood, 4.5);
        Box(canvas, -reach, y, reach * 2, 7, woodShade);
    }
    // A hawk that waits.
    Shape(canvas,
          {{20, -402},
           {12, -434},
           {22, -456},
           {36, -462},
           {50, -452},
           {42, -446},
           {44, -420},
           {34, -398},
           {30, -386}},
          0x6a3a52, 4);
    // The pale breast follows the front edge of the hawk above, and the hawk's tail hangs over the
    // upper arm. If the arm moves, both shapes must move with it.
    Shape(canvas, {{38, -440}, {44, -438}, {42, -416}, {34, -404}}, Palette::paper);
}

void CanyonBuildings::DrawWaterTower(Canvas& canvas) {
    Contact(canvas, 94, 2);
    // The back pair of legs. Ink of 16 under wood of 8 leaves a rim of 4 on either side.
    for (double x : {-1.0, 1.0}) Beam(canvas, {{x * 36, 0}, {x * 30, -210}}, 16, Palette::ink);
    for (double x : {-1.0, 1.0}) Beam(canvas, {{x * 36, 0}, {x * 30, -210}}, 8, woodShade);
    // Both braces are laid in ink before either gets its wood. Finishing them one by one would let
    // the ink of the second cut through the wood of the first where they cross.
    Beam(canvas, {{-76, -70}, {70, -190}}, 11, Palette::ink),
        Beam(canvas, {{76, -70}, {-70, -190}}, 11, Palette::ink);
    Beam(canvas, {{-76, -70}, {70, -190}}, 4, wood), Beam(canvas, {{76, -70}, {-70, -190}}, 4, wood);
    for (double x : {-1.0, 1.0}) {
        Beam(canvas, {{x * 84, -4}, {x * 70, -210}}, 24, Palette::ink);
        Beam(canvas, {{x * 84, -4}, {x * 70, -210}}, 14, x < 0 ? wood : woodShade);
    }
    // The platform covers the tops of the legs, which end at y -210, inside its span of -218 to
    // -204.
    Box(canvas, -92, -218, 184, 14, wood, 5);
    const Points tank{{-82, -218}, {-78, -366}, {78, -366}, {82, -218}};
    TwoTone(canvas, tank, Points{{18, -210}, {18, -370}, {99, -370}, {99, -210}}, teal, tealShade);
    // Staves and hoops run past the tank, from -370 to -210 and from -99 to 99, and Inside trims
    // them. So they need not follow its slanting sides.
    Inside(canvas, tank, [&] {
        for (double x : {-54.0, -26.0, 2.0, 30.0, 58.0}) Box(canvas, x, -370, 4, 160, tealShade, 0, .6);
        for (double y : {-346.0, -240.0}) Box(canvas, -99, y, 198, 9, Palette::ink, 0, .75);
    });
    Star(canvas, {0, -288}, 40, Palette::paper, 0);
    // The roof comes after the tank, because its eaves at -98 and 98 overhang the tank's top at
    // -78 and 78.
    TwoTone(canvas, {{-98, -364}, {0, -438}, {98, -364}}, {{14, -350}, {0, -450}, {110, -350}}, 0xf0a35a,
            0xa34e5c);
    Disc(canvas, 0, -440, 9, Palette::gold, 4.5);
}

// It made it this far.
void CanyonBuildings::DrawTruck(Canvas& canvas) {
    Contact(canvas, 132, 2);
    // A cactus rides in the back.
    Pipe(canvas, Points{{92, -112}, {116, -116}, {116, -140}}, 13, 0x4fae6b, 0x1f6f66, 4.5);
    // Cactus and rear wheel come before the body, which hides the cactus's foot and the top of the
    // wheel.
    Pipe(canvas, Points{{92, -80}, {92, -152}}, 24, 0x4fae6b, 0x1f6f66, 4.5);
    Disc(canvas, 80, -20, 26, 0x2f2145, 4), Disc(canvas, 80, -20, 11, steelShade);
    canvas.Save();
    // Tilts the body with its windows, rust and headlamp, so that the front, on the left, sinks.
    // The wheels are drawn outside Save and Restore, and their centres, -14 in front and -20
    // behind, already follow the tilt.
    canvas.Rotate(-0.05);
    const Points body{{-128, -26}, {-126, -74}, {-108, -84}, {-58, -88}, {-40, -134},
                      {-28, -140}, {20, -140},  {32, -132},  {38, -88},  {126, -86},
                      {128, -30},  {108, -24},  {20, -14},   {-116, -16}};
    TwoTone(canvas, body, Points{{-140, -46}, {140, -50}, {140, 10}, {-140, 10}}, 0x58b9a8, 0x27767f);
    Shape(canvas, {{-44, -90}, {-31, -126}, {-24, -130}, {-10, -130}, {-10, -90}}, 0x2f2145);
    Shape(canvas, {{0, -90}, {0, -130}, {18, -130}, {25, -90}}, 0x2f2145);
    // The rust patches overshoot the outline on purpose, for Inside cuts them to the edge of the
    // body.
    Inside(canvas, body, [&] {
        Shape(canvas, {{-128, -92}, {-78, -92}, {-84, -72}, {-104, -78}, {-128, -58}}, 0xd97742);
        Shape(canvas, {{60, -90}, {128, -90}, {128, -60}, {104, -66}, {92, -54}, {76, -70}}, 0xd97742);
        Shape(canvas, {{-10, -20}, {6, -44}, {30, -34}, {44, -12}}, 0xa84f4d);
        Box(canvas, -6, -90, 4, 80, Palette::ink);
        Box(canvas, 40, -90, 5, 80, Palette::ink);
    });
    Disc(canvas, -120, -62, 10, Palette::paper, 4);
    canvas.Restore();
    // The front wheel lies over the body, unlike the rear one, and its hub has the colour of the
    // rust.
    Disc(canvas, -78, -14, 26, 0x2f2145, 4), Disc(canvas, -78, -14, 11, 0xd97742);
    // Sand has drifted over the front wheel.
    Shape(canvas, {{-150, 17}, {-118, -12}, {-76, -7}, {-30, 17}}, 0xf4b65a);
}

void CanyonBuildings::DrawSkull(Canvas& canvas) {
    Contact(canvas, 52, 22);
    AboveGround(canvas, [&] {
        Pipe(canvas, Points{{0, 20}, {-4, -128}}, 20, wood, woodShade, 5);
        Pipe(canvas, Points{{62, 20}, {66, -84}}, 15, wood, woodShade, 5);
    });
    // The middle point hangs lower than both ends, at -44 between -56 and -62, which makes the
    // wire sag.
    Beam(canvas, {{0, -56}, {34, -44}, {64, -62}}, 5, Palette::ink);
    Beam(canvas, {{0, -28}, {36, -18}, {64, -34}}, 5, Palette::ink);
    // Horns wider than the post is high.
    Shape(canvas,
          {{-14, -136},
           {-44, -136},
           {-70, -150},
           {-84, -182},
           {-72, -172},
           {-50, -158},
           {-4, -158},
           {42, -158},
           {64, -172},
           {76, -182},
           {62, -150},
           {36, -136},
           {6, -136}},
          Palette::paper, 5);
    // The head covers the middle of the horns, which are one shape from tip to tip.
    Shape(canvas,
          {{-28, -156}, {20, -156}, {16, -122}, {8, -84}, {2, -76}, {-10, -76}, {-16, -84}, {-24, -122}},
          Palette::paper, 5);
    // The shaded half reuses the right edge of the head point for point, so a change to one must
    // be made to both. The eyes mirror each other about x -4, where the post has its top.
    Shape(canvas, {{2, -156}, {20, -156}, {16, -122}, {8, -84}, {2, -76}}, 0xd9bfae);
    Shape(canvas, {{-20, -134}, {-8, -128}, {-12, -114}, {-20, -120}}, Palette::ink);
    Shape(canvas, {{12, -134}, {0, -128}, {4, -114}, {12, -120}}, Palette::ink);
    Box(canvas, -9, -92, 3, 9, Palette::ink), Box(canvas, -1, -92, 3, 9, Palette::ink);
    Shape(canvas, {{18, 2}, {8, -22}, {20, -14}, {26, -36}, {34, -14}, {48, -24}, {42, 2}}, 0x9bd77c, 4);
}
