/*
 * Paints three machines in flat layers, standing on y = 0 with height as negative y. No state
 * passes between the calls; what counts is the order of strokes, as later ones cover earlier ones,
 * so large bodies come before the details that lie on them. A body with stripes is drawn as an
 * outline first, and the same outline then goes to Inside to hold its bands.
 */
#include "art/places/CityMachines.h"

#include "art/places/CityLights.h"

using namespace Brushes;
using namespace CityLights;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t steelLit = 0x9d90d0, steelShade = 0x4c3f86, white = 0xfff4e6, whiteShade = 0xb3a6dc;

}  // namespace

void CityMachines::DrawSkyTrain(Canvas& canvas) {
    Contact(canvas, 44);
    // The second polygon is the shaded part. It runs out to 99 where the pillar ends at 74, so its
    // outer edges need not follow the outline.
    TwoTone(canvas, {{-30, 0}, {-22, -150}, {-74, -190}, {74, -190}, {22, -150}, {30, 0}},
            {{4, 9}, {4, -150}, {20, -176}, {99, -200}, {99, 9}}, steelLit, steelShade);
    Box(canvas, -236, -212, 472, 26, steelLit, 5);
    Box(canvas, -236, -200, 472, 14, steelShade);
    Tube(canvas, {{-228, -199}, {228, -199}}, pink, 5);
    const Points train{{-226, -222}, {-226, -300}, {150, -300}, {196, -284}, {224, -240}, {222, -222}};
    Shape(canvas, train, white, 5.5);
    // The bands are 480 wide though the train spans -226 to 224; Inside keeps them to its slanted
    // ends.
    Inside(canvas, train, [&] {
        Box(canvas, -240, -252, 480, 40, 0x22b9c8);
        Box(canvas, -240, -236, 480, 30, 0x14708f);
        Box(canvas, -240, -304, 480, 10, whiteShade);
        Shape(canvas, {{160, -290}, {192, -280}, {214, -246}, {166, -246}}, 0x2a2060);
        Box(canvas, -42, -310, 7, 100, Palette::ink);
    });
    for (double x = -212; x < 130; x += 43) {
        // Of the starts -212, -169, -126, -83, -40, 3, 46 and 89 this drops -40, whose pane would
        // cover the dark joint at -42.
        if (x > -60 && x < -30) continue;
        Box(canvas, x, -286, 33, 30, 0xffe08a, 3);
    }
}

void CityMachines::DrawTram(Canvas& canvas) {
    Contact(canvas, 218);
    Beam(canvas, {{-20, -168}, {14, -190}, {-16, -210}}, 5, steelLit, 3.5);
    Beam(canvas, {{-44, -211}, {16, -211}}, 5, steelLit, 3.5);
    const Points body{{-216, -18}, {-220, -110}, {-200, -160}, {200, -160}, {220, -110}, {216, -18}};
    Shape(canvas, body, 0xffcf6a, 5.5);
    Inside(canvas, body, [&] {
        Box(canvas, -230, -66, 460, 60, 0x2b8f9c);
        Box(canvas, -230, -40, 460, 40, 0x1c6078);
        Box(canvas, -230, -170, 460, 18, white);
        Box(canvas, -230, -72, 460, 7, white);
    });
    // Panes are 44 wide and leave gaps from -56 to -6 and from 88 to 150 for the doors drawn next,
    // so panes and doors must move together.
    for (const double x : {-200.0, -150.0, -100.0, -6.0, 44.0, 150.0})
        Box(canvas, x, -140, 44, 52, 0xfff0b8, 4);
    for (const double x : {-50.0, 98.0}) {
        Box(canvas, x, -142, 40, 122, 0x3a2f78, 4);
        Box(canvas, x + 6, -134, 12, 70, 0xfff0b8), Box(canvas, x + 22, -134, 12, 70, 0xfff0b8);
    }
    Box(canvas, -212, -18, 424, 13, 0x2a2048, 4);
    for (const double x : {-150.0, -110.0, 110.0, 150.0}) Disc(canvas, x, -10, 12, 0x2a2048, 3);
    Disc(canvas, 206, -52, 8, 0xfff6d0, 4);
}

void CityMachines::DrawCrane(Canvas& canvas) {
    constexpr uint32_t paint = 0xffb84a, paintShade = 0xb7626a;
    Contact(canvas, 122);
    const auto girder = [&](const Points& points, double width, uint32_t colour) {
        Beam(canvas, points, width, colour, 5);
    };
    // The far legs and the brace go first, in the shaded paint, so that the near legs can cover
    // the brace's right end.
    girder({{44, -12}, {30, -300}}, 12, paintShade), girder({{-92, 0}, {-78, -300}}, 12, paintShade);
    girder({{-90, -117}, {84, -230}}, 7, paintShade);
    girder({{0, -308}, {4, -444}}, 13, paint);
    girder({{4, -440}, {-176, -316}}, 5, paint), girder({{4, -440}, {150, -316}}, 5, paint);
    Box(canvas, -192, -318, 372, 20, paint, 5);
    Box(canvas, -192, -307, 372, 9, paintShade);
    girder({{-110, 0}, {-96, -300}}, 17, paint), girder({{92, 0}, {78, -300}}, 17, paint);
    Box(canvas, -116, -128, 216, 15, paint, 5);
    Box(canvas, 96, -298, 52, 34, white, 5), Box(canvas, 102, -290, 24, 18, 0x4fd8e6);
    // The cables run 2 below the top of the container at -228, which is painted afterwards and
    // hides their ends.
    Beam(canvas, {{-160, -296}, {-160, -226}}, 4, Palette::ink),
        Beam(canvas, {{-124, -296}, {-124, -226}}, 4, Palette::ink);
    Box(canvas, -190, -228, 96, 42, 0x22b9c8, 5);
    for (double x = -180; x < -100; x += 16) Box(canvas, x, -222, 6, 30, 0x14708f);
    Disc(canvas, 4, -450, 8, pink, 4);
    Box(canvas, -44, -42, 96, 42, pink, 5);
    for (double x = -34; x < 44; x += 16) Box(canvas, x, -36, 6, 30, 0xa83a92);
}
