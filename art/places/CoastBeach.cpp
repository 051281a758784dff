/*
 * Draws a boat, a parasol and a camper van as roadside pictures. Each stands on y = 0 with
 * negative y going up, and begins with its contact on the ground. Big outlines are kept as point
 * lists, so that Inside can confine stripes and shade to them; those stripes run past the outline
 * on purpose. Small parts follow on top.
 */
#include "art/places/CoastBeach.h"

#include "art/Figures.h"

using namespace Brushes;
using namespace Figures;
using namespace Strokes;

void CoastBeach::DrawBoat(Canvas& canvas) {
    Contact(canvas, 122);
    // The mast goes first, so that sails and hull cover it.
    Beam(canvas, {{-6, -60}, {2, -214}}, 8, 0xd19a63, 4.5);
    Shape(canvas, {{10, -206}, {88, -92}, {8, -86}}, Palette::paper, 5);
    // The band has no clipping, so its corners are worked out on the sail's edge: at y = -118 the
    // edge from (10, -206) to (88, -92) is at x = 70. Move a sail corner and the band must follow.
    Shape(canvas, {{8, -124}, {70, -118}, {88, -92}, {8, -86}}, 0xffc24a);
    Shape(canvas, {{-14, -190}, {-66, -92}, {-12, -88}}, Palette::paper, 5);
    Shape(canvas, {{-46, -126}, {-13, -128}, {-12, -88}, {-66, -92}}, 0xffc24a);
    const Points hull{{-136, -94}, {-96, -76}, {0, -68}, {92, -76},  {142, -102},
                      {122, -46},  {84, -4},   {-74, 0}, {-112, -36}};
    Shape(canvas, hull, 0x2f8fd6, 5.5);
    Inside(canvas, hull, [&] {
        Shape(canvas, {{-150, -56}, {150, -60}, {150, 20}, {-150, 20}}, Palette::paper);
        Shape(canvas, {{-150, -28}, {150, -32}, {150, 20}, {-150, 20}}, 0x1d5aa0);
        // This band runs 8 above and 8 below the hull's upper edge, so its lower half is what
        // shows as a rim.
        Shape(canvas,
              {{-150, -104},
               {-96, -84},
               {0, -76},
               {92, -84},
               {150, -110},
               {150, -92},
               {92, -68},
               {0, -60},
               {-96, -68},
               {-150, -86}},
              0xffc24a);
    });
    Oval(canvas, {104, -72}, 18, 13, Palette::paper, 3.5), Disc(canvas, 106, -72, 4, Palette::ink);
}

void CoastBeach::DrawParasol(Canvas& canvas) {
    Contact(canvas, 84);
    Shape(canvas, {{-84, 0}, {-66, -16}, {34, -16}, {44, 0}}, 0xffc24a, 4.5);
    Shape(canvas, {{-58, 0}, {-42, -16}, {-22, -16}, {-34, 0}}, Palette::paper);
    Beam(canvas, {{22, 0}, {-6, -150}}, 7, Palette::paper, 4.5);
    canvas.Save();
    canvas.Translate(-8, -160);
    // The pole leans 28 sideways over 150 of height, an angle of about 0.18, and the shade turns
    // by as much to sit square on it.
    canvas.Rotate(-0.18);
    const Points shade{{-96, 38}, {-82, -4}, {-44, -34}, {0, -44}, {44, -34}, {82, -4},
                       {96, 38},  {64, 28},  {32, 38},   {0, 28},  {-32, 38}, {-64, 28}};
    Shape(canvas, shade, Palette::paper, 5);
    Inside(canvas, shade, [&] {
        // Four wedges meet just above the crown, and the paper left between them makes the white
        // panels.
        Shape(canvas, {{0, -46}, {-100, 10}, {-100, 50}, {-62, 50}}, 0x17b5bd);
        Shape(canvas, {{0, -46}, {-30, 50}, {2, 50}}, 0x17b5bd);
        Shape(canvas, {{0, -46}, {32, 50}, {66, 50}}, 0x17b5bd);
        Shape(canvas, {{0, -46}, {100, -20}, {100, 50}, {90, 50}}, 0x17b5bd);
        Shape(canvas, {{-100, 26}, {100, 20}, {100, 50}, {-100, 50}}, Palette::ink, 0, 0.22);
    });
    // The knob belongs to the tilted shade, so it comes before Restore. The ball after it uses
    // upright coordinates again.
    Disc(canvas, 0, -48, 6, Palette::gold, 4);
    canvas.Restore();
    Disc(canvas, 64, -20, 20, 0xff9fc4, 4.5);
    // The stripe's corners lie on the ball's rim, about 20 from its centre, so it needs no
    // clipping.
    Shape(canvas, {{52, -36}, {64, -40}, {68, 0}, {56, -2}}, Palette::paper);
}

void CoastBeach::DrawCamper(Canvas& canvas) {
    Contact(canvas, 146);
    // The suffix u makes the colour unsigned in the pair's type. The upper board comes first, so
    // the lower one overlaps it.
    for (const auto& [y, colour] : {std::pair{-192.0, 0xffc24au}, {-178.0, 0xff9fc4u}})
        Curve(canvas, {{-120, y}, {-60, y - 8}, {70, y - 8}, {128, y}, {70, y + 7}, {-60, y + 7}}, colour,
              4.5);
    const Points body{{-138, -20}, {-140, -92}, {-126, -146}, {-104, -164},
                      {112, -164}, {132, -146}, {138, -92},   {138, -20}};
    Shape(canvas, body, Palette::paper, 5.5);
    Inside(canvas, body, [&] {
        Shape(canvas, {{-150, -92}, {-96, -84}, {150, -84}, {150, 0}, {-150, 0}}, 0x18b0b4);
        Box(canvas, -150, -40, 300, 40, 0x127c8c);
        Box(canvas, -150, -90, 300, 6, Palette::ink);
        Box(canvas, -150, -170, 300, 10, 0xcabfd8);
    });
    for (const double x : {-122.0, -60.0, 4.0, 68.0}) {
        Box(canvas, x, -146, 50, 44, 0x2f3a78, 4);
        Shape(canvas, {{x, -146}, {x + 26, -146}, {x, -116}}, 0x8fe4ea);
        // The leftmost window, at -122, gets no curtain.
        if (x > -70)
            Shape(canvas, {{x + 50, -146}, {x + 34, -146}, {x + 40, -102}, {x + 50, -102}}, 0xffc24a);
    }
    Box(canvas, -64, -100, 4, 70, Palette::ink);
    Disc(canvas, -130, -64, 9, 0xffe27a, 4);
    // The wheels cover the body's lower edge and reach to y = 4, just below the ground line.
    for (const double x : {-84.0, 84.0}) {
        Disc(canvas, x, -24, 28, 0x2f2145, 4);
        Disc(canvas, x, -24, 14, Palette::paper);
        Disc(canvas, x, -24, 6, 0x8f88a8);
    }
    Box(canvas, -148, -26, 22, 10, Palette::paper, 4), Box(canvas, 126, -26, 22, 10, Palette::paper, 4);
}
