/*
 * Holds five drawings for the sky, which Pictures hands out as one list of functions. The clouds
 * are nothing but slabs passed to DrawSlabs. The balloon and the airship fill a curved skin, put
 * coloured bands and then a see-through shadow inside it, and add the basket or cabin below.
 */
#include "art/places/Clouds.h"

#include "art/Strokes.h"

using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::Mix;
using Palette::paper;
using Strokes::Curve;
using Strokes::Points;

namespace {

// Stacked slabs that let the sky through, so that a cloud suits any hour; the lowest lies in shadow.
void DrawSlabs(Canvas& canvas, std::initializer_list<Rectangle> slabs) {
    const auto paint = [&](uint32_t colour) {
        canvas.SetColour(colour, 0.84);
        canvas.Fill();
    };
    for (const Rectangle& slab : slabs) {
        canvas.Polygon(Brushes::Slab(slab.x, slab.y, slab.width, slab.height, 1.6));
        // The upper slabs gather in one path, filled at once when the last but one is in, so their
        // opacity is laid on in a single coat. The last slab then gets the shadow colour alone.
        // The list runs from top to bottom and needs at least two entries.
        if (&slab == slabs.end() - 2) paint(paper);
    }
    paint(Mix(paper, 0x8a7fc0, 0.42));
}

void DrawLongCloud(Canvas& canvas) {
    // A slab's y plus its height gives the next one's y, so that they meet without gap or overlap:
    // -92 + 32 = -60, -60 + 34 = -26.
    DrawSlabs(canvas, {{-90, -92, 200, 32}, {-236, -60, 400, 34}, {-150, -26, 250, 24}});
}

void DrawTallCloud(Canvas& canvas) {
    DrawSlabs(canvas,
              {{-30, -128, 110, 28}, {-110, -100, 220, 32}, {-176, -68, 300, 34}, {-100, -34, 200, 26}});
}

void DrawWisp(Canvas& canvas) {
    DrawSlabs(canvas, {{-70, -46, 170, 17}, {-150, -29, 220, 15}, {-40, -14, 120, 12}});
}

// What flies has no ink either: nobody can run into it.
void DrawBalloon(Canvas& canvas) {
    const Points skin{{0, -330},  {74, -308},  {114, -248},  {110, -186},  {66, -116}, {26, -76},
                      {-26, -76}, {-66, -116}, {-110, -186}, {-114, -248}, {-74, -308}};
    Curve(canvas, skin, gold);
    Strokes::InsideCurve(canvas, skin, [&] {
        Curve(canvas, {{-30, -336}, {-76, -240}, {-34, -70}, {-14, -70}, {-36, -240}, {-6, -336}}, 0xf07a2e);
        Curve(canvas, {{30, -336}, {76, -240}, {34, -70}, {14, -70}, {36, -240}, {6, -336}}, 0xf07a2e);
        Shape(canvas, {{-120, -236}, {120, -236}, {120, -204}, {-120, -204}}, paper);
        // Blue 12 high on paper 32 high leaves a pale edge of 10 above and below.
        Shape(canvas, {{-120, -226}, {120, -226}, {120, -214}, {-120, -214}}, Palette::skyBlue);
        // The shadow goes over the finished bands, which show through its 0.24.
        Curve(canvas, {{-130, -170}, {0, -130}, {130, -170}, {130, -60}, {-130, -60}}, ink, 0, 0.24);
    });
    for (const double side : {-1.0, 1.0})
        Shape(canvas, {{side * 24, -78}, {side * 20, -78}, {side * 15, -38}, {side * 19, -38}}, 0x6a4458);
    Shape(canvas, {{-22, -40}, {22, -40}, {18, -4}, {-18, -4}}, 0xa8663e);
    Shape(canvas, {{-24, -42}, {24, -42}, {24, -32}, {-24, -32}}, 0x6a4458);
}

void DrawAirship(Canvas& canvas) {
    // The fin comes before the hull, whose tail covers its root at x = 128.
    Shape(canvas, {{128, -128}, {196, -188}, {214, -188}, {196, -110}, {214, -34}, {196, -34}, {128, -92}},
          0x157f94);
    const Points hull{{-214, -110}, {-180, -152}, {-90, -178}, {20, -178}, {120, -152},
                      {190, -112},  {120, -70},   {20, -44},   {-90, -44}, {-180, -70}};
    Curve(canvas, hull, paper);
    Strokes::InsideCurve(canvas, hull, [&] {
        Shape(canvas, {{-230, -128}, {230, -128}, {230, -94}, {-230, -94}}, Palette::skyBlue);
        Shape(canvas, {{-60, -200}, {-20, -200}, {-60, -20}, {-100, -20}}, gold);
        Shape(canvas, {{0, -200}, {16, -200}, {-24, -20}, {-40, -20}}, gold);
        Curve(canvas, {{-230, -88}, {-90, -74}, {60, -74}, {230, -100}, {230, -20}, {-230, -20}}, ink, 0,
              0.26);
    });
    // The cabin's top at -46 overlaps the hull's lowest points at -44, so no sky shows between
    // them.
    Curve(canvas, {{-74, -46}, {40, -46}, {30, -14}, {-56, -14}}, 0x5a4a80);
    for (const double x : {-48.0, -24.0, 0.0})
        Shape(canvas, {{x, -36}, {x + 14, -36}, {x + 14, -25}, {x, -25}}, 0xffe9a0);
}

// The span exposes this order, so a new picture put in the middle shifts the index of those after
// it. The array lives as long as the program, which keeps the returned view valid.
constexpr Picture pictures[]{DrawLongCloud, DrawTallCloud, DrawWisp, DrawBalloon, DrawAirship};

}  // namespace

std::span<const Picture> Clouds::Pictures() {
    return pictures;
}
