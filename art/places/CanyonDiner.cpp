/*
 * Draws the diner in three layers: the sign behind, the wagon before it and the awning over the
 * door. The helpers share one set of coordinates, with the ground at y 0 and the middle of the
 * wagon at x 0. They are tied together by numbers alone: the arrow's tip at x 52, the door from 28
 * to 74 and the awning from 12 to 93 have to agree.
 */
#include "art/Figures.h"
#include "art/places/CanyonBuildings.h"

using namespace Brushes;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t steelLit = 0xe9e2ea, steelShade = 0x8c86ac, teal = 0x27b7ae, tealShade = 0x14727f;
constexpr uint32_t glass = 0xffe08a;

// An arrow of light that leaps from the roof and points down at the door.
void DrawSign(Canvas& canvas) {
    // The posts start at y -120, below the roof at -158, so the wagon must be drawn later to hide
    // their feet. Their tops at -300 end behind the arrow.
    for (double x : {-176.0, -132.0}) {
        Beam(canvas, {{x, -120}, {x, -300}}, 18, Palette::ink);
        Beam(canvas, {{x, -120}, {x, -300}}, 9, steelShade);
    }
    const Points arrow{{-222, -236}, {-222, -306}, {-190, -340}, {-150, -350}, {24, -350},  {70, -326},
                       {84, -284},   {84, -262},   {122, -262},  {52, -184},   {-18, -262}, {22, -262},
                       {22, -276},   {4, -290},    {-140, -290}, {-158, -274}, {-158, -236}};
    Shape(canvas, arrow, 0x2b1a4e, 6);
    // The same points that made the dark face are stroked in gold, so one list shapes both the
    // face and its rim.
    canvas.Polygon(arrow);
    canvas.SetColour(Palette::gold);
    canvas.Stroke(8);
    // The bulbs are placed by hand along the middle of the arrow: -190 lies halfway between the
    // tail's edges at -222 and -158, and -320 halfway between -350 and -290. A new arrow needs new
    // bulbs.
    for (const Point& bulb : {Point{-190, -258},
                              {-188, -292},
                              {-160, -318},
                              {-122, -320},
                              {-84, -320},
                              {-46, -320},
                              {-8, -320},
                              {30, -310},
                              {52, -280},
                              {52, -246},
                              {52, -216}})
        Disc(canvas, bulb.x, bulb.y, 9, Palette::paper);
}

void DrawWagon(Canvas& canvas) {
    const Points hull{{-228, -14}, {-228, -118}, {-208, -148}, {-176, -158},
                      {176, -158}, {208, -148},  {228, -118},  {228, -14}};
    Shape(canvas, hull, steelLit, 6);
    // The bands are 460 wide, a little more than the hull's 456, and Inside cuts them to its
    // rounded corners. Later bands lie on earlier ones, so their order matters.
    Inside(canvas, hull, [&] {
        Box(canvas, -230, -160, 460, 15, Palette::paper);
        Box(canvas, -230, -62, 460, 50, steelShade);
        Box(canvas, -230, -54, 460, 20, teal);
        Box(canvas, -230, -38, 460, 6, tealShade);
        Box(canvas, 190, -170, 50, 170, Palette::ink, 0, .22);
    });
    // x takes the values -206, -147, -88, -29, 30, 89 and 148. The one at 30 is skipped because
    // the door stands there, which leaves six windows.
    for (double x = -206; x < 200; x += 59) {
        if (x > 10 && x < 40) continue;
        Box(canvas, x, -128, 46, 50, 0x3b2a60, 4);
        Box(canvas, x, -128, 46, 50, glass);
        Shape(canvas, {{x + 26, -128}, {x + 46, -128}, {x + 22, -78}, {x + 2, -78}}, Palette::paper, 0, .8);
    }
    Box(canvas, 28, -132, 46, 118, teal, 5);
    Box(canvas, 37, -122, 28, 48, glass, 4);
    Box(canvas, -214, -14, 428, 14, 0x4a2f5e, 5);
    // The step is wider than the door, 20 to 82 against 28 to 74, and lies over the plinth.
    Box(canvas, 20, -12, 62, 12, steelLit, 4);
}

void DrawAwning(Canvas& canvas) {
    const Points cloth{{18, -156}, {85, -156}, {93, -130}, {12, -130}};
    Shape(canvas, cloth, 0xff8a3c, 5);
    for (const double stripe : {1.0, 3.0}) {
        // Five stripes fill the cloth: 5 * 13.4 = 67 along the top from 18 to 85, and 5 * 16.2 =
        // 81 along the hem from 12 to 93. Stripes 1 and 3 are painted, which leaves the orange in
        // the middle and at both ends.
        const double top = 18 + stripe * 13.4, low = 12 + stripe * 16.2;
        Shape(canvas, {{top, -156}, {top + 13.4, -156}, {low + 16.2, -130}, {low, -130}}, Palette::paper);
    }
}

}  // namespace

void CanyonBuildings::DrawDiner(Canvas& canvas) {
    Contact(canvas, 238);
    DrawSign(canvas);
    DrawWagon(canvas);
    DrawAwning(canvas);
}
