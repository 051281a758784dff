#include "art/Figures.h"
#include "art/places/CoastBuildings.h"

using namespace Brushes;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t skin = 0xa86bf0, skinShade = 0x6a3bb5, sucker = 0xffc4ee;
constexpr uint32_t wood = 0xd19a63, woodShade = 0x85536a;

void DrawCounter(Canvas& canvas) {
    Box(canvas, -150, -160, 300, 160, 0x3a2a5e, 5);
    Box(canvas, -130, -142, 260, 64, 0xffdf8c);
    for (const double x : {-104.0, -70.0, -40.0, 24.0, 60.0, 96.0}) {
        Box(canvas, x - 7, -112, 14, 30, x < 0 ? 0x19b3b8 : 0xf08a4a, 3.5);
        Box(canvas, x - 3, -126, 6, 14, x < 0 ? 0x19b3b8 : 0xf08a4a);
    }
    Box(canvas, -166, -82, 332, 18, wood, 5);
    Box(canvas, -150, -60, 300, 60, 0x2bb5b0);
    for (double x = -150; x < 150; x += 50) Box(canvas, x, -60, 25, 60, Palette::paper);
    Box(canvas, -150, -14, 300, 14, Palette::ink, 0, 0.35);
    for (const double x : {-100.0, -30.0, 100.0}) {
        Beam(canvas, {{x, 0}, {x, -42}}, 7, woodShade, 4);
        Oval(canvas, {x, -46}, 40, 13, Palette::gold, 4);
    }
}

void DrawRoof(Canvas& canvas) {
    const Points roof{{-186, -152}, {-136, -214}, {136, -214}, {186, -152}};
    Shape(canvas, roof, Palette::paper, 5);
    Inside(canvas, roof, [&] {
        for (int i = -4; i < 4; i += 2)
            Shape(canvas, {{i * 34.0, -214}, {i * 34.0 + 34, -214}, {i * 47.0 + 47, -150}, {i * 47.0, -150}},
                  0xffb43c);
        Box(canvas, -200, -166, 400, 20, Palette::ink, 0, 0.22);
    });
}

// A glass with a straw, and a cone.
void DrawTreats(Canvas& canvas) {
    Beam(canvas, {{158, -350}, {168, -376}}, 5, 0x19c3d6, 3);
    Shape(canvas, {{128, -352}, {176, -352}, {168, -308}, {138, -308}}, 0xffc24a, 5);
    Shape(canvas, {{-122, -300}, {-136, -346}, {-94, -346}}, 0xe0a25a, 5);
    Disc(canvas, -115, -356, 22, 0xffa9d0, 5);
    Disc(canvas, -121, -363, 8, Palette::paper);
}

void DrawArms(Canvas& canvas) {
    const auto arm = [&](const Points& points, double width) {
        const Points bent = Smooth(points);
        Beam(canvas, bent, width, skin, 5);
        Points shifted = bent;
        for (Point& point : shifted) point.y += width * 0.24;
        Beam(canvas, shifted, width * 0.42, skinShade);
    };
    arm({{-40, -226}, {-96, -232}, {-136, -206}, {-158, -160}, {-178, -120}, {-200, -126}, {-198, -146}}, 24);
    arm({{40, -226}, {96, -232}, {136, -206}, {154, -166}, {176, -138}, {198, -150}, {190, -170}}, 24);
    arm({{-44, -236}, {-112, -254}, {-146, -286}, {-138, -318}, {-118, -318}}, 22);
    arm({{44, -236}, {112, -254}, {150, -282}, {152, -312}}, 22);
    arm({{-20, -214}, {-44, -180}, {-76, -168}, {-84, -186}}, 22);
    arm({{22, -214}, {30, -176}, {62, -160}, {78, -176}}, 22);
}

void DrawHead(Canvas& canvas) {
    const Points head{{-64, -226}, {-80, -282}, {-70, -338}, {-30, -370}, {24, -372},
                      {66, -342},  {80, -286},  {64, -226},  {0, -206}};
    Curve(canvas, head, skin, 5.5);
    InsideCurve(canvas, head, [&] {
        Oval(canvas, {8, -196}, 190, 70, skinShade);
        Oval(canvas, {-26, -352}, 74, 34, 0xc99bff);
        for (const Point& spot : {Point{48, -330}, {60, -306}, {30, -350}})
            Disc(canvas, spot.x, spot.y, 6, sucker);
    });
    for (const double x : {-28.0, 28.0}) {
        Oval(canvas, {x, -270}, 38, 48, Palette::paper, 5);
        Oval(canvas, {x + (x < 0 ? 5 : -5), -264}, 18, 28, Palette::ink);
        Disc(canvas, x - 2, -274, 5, Palette::paper);
    }
}

}  // namespace

void CoastBuildings::DrawOctopusBar(Canvas& canvas) {
    Contact(canvas, 190);
    DrawCounter(canvas);
    DrawRoof(canvas);
    DrawTreats(canvas);
    DrawArms(canvas);
    DrawHead(canvas);
}
