#include "art/effects/Gantry.h"

#include <cmath>
#include <numbers>

#include "art/Strokes.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::signal;
using Palette::skyBlue;
using Strokes::Points;

namespace {

constexpr uint32_t steel = 0xc9c2dc, steelDark = 0x7d7399, night = 0x2c1c48;
constexpr double half = 306;  // from the middle of the road to where a tower hides the banner's end

// The lattice beam that carries a banner.
void DrawBeam(Canvas& canvas, double top) {
    Shape(canvas, {{-half, top}, {half, top}, {half, top + 30}, {-half, top + 30}}, night, 5);
    for (int i = 0; i < 18; ++i) {
        const double x = -half + i * 34, lean = i % 2 ? 1 : 0;
        canvas.MoveTo(x, top + 5 + 20 * lean);
        canvas.LineTo(x + 34, top + 25 - 20 * lean);
    }
    canvas.SetColour(steelDark);
    canvas.Stroke(6);
    for (const double y : {top, top + 24})
        Shape(canvas, {{-half, y}, {half, y}, {half, y + 7}, {-half, y + 7}}, steel);
}

void DrawChequers(Canvas& canvas, const Rectangle& box, double size) {
    Shape(canvas, {{box.x, box.y}, {box.Right(), box.y}, {box.Right(), box.Bottom()}, {box.x, box.Bottom()}},
          paper);
    int row = 0;
    for (double y = box.y; y < box.Bottom(); y += size, ++row)
        for (double x = box.x + row % 2 * size; x < box.Right(); x += size * 2) canvas.Rect(x, y, size, size);
    canvas.SetColour(ink);
    canvas.Fill();
}

void DrawStar(Canvas& canvas, double x, double y, double radius) {
    Points star;
    for (int i = 0; i < 10; ++i) {
        const double angle = std::numbers::pi * (i / 5.0 - 0.5), reach = i % 2 ? radius * 0.46 : radius;
        star.push_back({x + reach * std::cos(angle), y + reach * std::sin(angle)});
    }
    Shape(canvas, star, gold, 4);
}

// A start lamp under its hood.
void DrawLamp(Canvas& canvas, double x, double y) {
    Disc(canvas, x, y, 18, 0x7ed348, 5);
    canvas.Save();
    canvas.Circle(x, y, 18);
    canvas.Clip();
    Disc(canvas, x - 4, y + 5, 13, 0xd6ff9a);
    Shape(canvas, {{x - 20, y - 20}, {x + 20, y - 20}, {x + 20, y - 8}, {x - 20, y - 8}}, ink, 0, 0.55);
    canvas.Restore();
}

}  // namespace

void Gantry::DrawStartBanner(Canvas& canvas) {
    DrawBeam(canvas, -536);
    const Points board{{-half, -512}, {half, -512}, {half, -368}, {-half, -368}};
    Shape(canvas, board, gold, 5);
    Strokes::Inside(canvas, board, [&] {
        Brushes::FadeIn(canvas, {-half, -368, half * 2, 10}, 0xff8f1f, 82, {.pitch = 20, .end = 0.95});
        for (const double side : {-1.0, 1.0})
            for (int i = 0; i < 2; ++i) {
                const double x = side * (300 - i * 38);
                Shape(canvas,
                      {{x, -520},
                       {x - side * 20, -520},
                       {x - side * 62, -440},
                       {x - side * 20, -360},
                       {x, -360},
                       {x - side * 42, -440}},
                      ink);
            }
        Shape(canvas, {{-half, -512}, {half, -512}, {half, -504}, {-half, -504}}, paper);
    });
    Brushes::Write(canvas, Brushes::DisplayFont(), "START", 6, -394,
                   {.size = 122, .align = Brushes::Align::Centre, .ink = 7, .drop = 8, .spacing = 2});
    Shape(canvas, {{-126, -372}, {126, -372}, {112, -312}, {-112, -312}}, night, 5);
    for (int i = -2; i <= 2; ++i) DrawLamp(canvas, i * 44, -341);
}

void Gantry::DrawFinishBanner(Canvas& canvas) {
    DrawBeam(canvas, -552);
    // A cloth that sags between the towers, its hem in scallops.
    Points cloth{{half, -530}, {-half, -530}};
    for (int i = 0; i <= 48; ++i) {
        const double t = i / 24.0 - 1, scallop = std::abs(std::sin(i * std::numbers::pi / 8));
        cloth.push_back({t * half, -352 + 30 * (1 - t * t) + 14 * scallop});
    }
    Shape(canvas, cloth, paper, 5);
    Strokes::Inside(canvas, cloth, [&] {
        DrawChequers(canvas, {-half, -530, half * 2, 234}, 34);
        for (int i = 0; i < 6; ++i) {  // folds
            const double x = -half + 51 + i * 102;
            Shape(canvas, {{x + 24, -530}, {x + 51, -530}, {x + 51, -290}, {x + 38, -290}}, 0x6a4f9a, 0, 0.4);
        }
    });
    const Points plate{{-214, -522}, {250, -522}, {214, -378}, {-250, -378}};
    Shape(canvas, {{-205, -511}, {259, -511}, {223, -367}, {-241, -367}}, ink, 4);
    Shape(canvas, plate, signal, 6);
    Strokes::Inside(canvas, plate, [&] {
        Brushes::FadeIn(canvas, {-260, -378, 520, 10}, 0xb81f3c, 72, {.pitch = 20, .end = 0.95});
        Shape(canvas, {{-260, -522}, {260, -522}, {260, -513}, {-260, -513}}, 0xff9a7a);
    });
    Brushes::Write(canvas, Brushes::DisplayFont(), "FINISH", 2, -407,
                   {.size = 118, .align = Brushes::Align::Centre, .ink = 7, .drop = 9});
    for (int i = -2; i <= 2; ++i) DrawStar(canvas, i * 58, -556 - (i ? 0 : 6), i ? 24 : 34);
}

void Gantry::DrawTower(Canvas& canvas) {
    Strokes::Contact(canvas, 74);
    // A flag that streams away from the road.
    const Points flag{{-4, -628},   {-44, -640}, {-86, -622}, {-128, -632}, {-112, -598},
                      {-132, -566}, {-88, -556}, {-46, -572}, {-4, -560}};
    Shape(canvas, {{-5, -640}, {5, -640}, {5, -540}, {-5, -540}}, steel, 4);
    Strokes::Curve(canvas, flag, skyBlue, 5);
    Strokes::InsideCurve(canvas, flag, [&] {
        Shape(canvas, {{-60, -650}, {-30, -650}, {-30, -550}, {-60, -550}}, paper);
        Shape(canvas, {{-140, -580}, {0, -580}, {0, -540}, {-140, -540}}, ink, 0, 0.3);
    });
    const Points shaft{{-25, -556}, {25, -556}, {28, -40}, {-28, -40}};
    Shape(canvas, shaft, paper, 6);
    Strokes::Inside(canvas, shaft, [&] {
        for (int i = 0; i < 8; ++i) {  // arrows that climb the tower
            const double y = -50.0 - i * 66;
            Shape(canvas, {{-30, y}, {0, y - 30}, {30, y}, {30, y - 33}, {0, y - 63}, {-30, y - 33}}, ink);
        }
        Shape(canvas, {{10, -560}, {30, -560}, {30, -30}, {12, -30}}, 0x6a4f9a, 0, 0.45);
    });
    Shape(canvas, {{-36, -572}, {36, -572}, {32, -548}, {-32, -548}}, gold, 5);
    const Points block{{-48, -58}, {48, -58}, {60, 0}, {-60, 0}};
    Strokes::TwoTone(canvas, block, {{-70, 4}, {-70, -20}, {70, -20}, {70, 4}}, gold, 0xd98a1c, 5);
    Strokes::Inside(canvas, block, [&] {
        for (double x = -70; x < 70; x += 44)
            Shape(canvas, {{x, 0}, {x + 22, 0}, {x + 44, -58}, {x + 22, -58}}, ink);
    });
}
