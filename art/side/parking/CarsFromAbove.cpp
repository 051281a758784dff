#include "art/side/parking/CarsFromAbove.h"

#include "art/side/mechanisms/Hardware.h"

using namespace Hardware;
using Brushes::Disc, Brushes::Shape, Figures::Beam, Figures::Box, Strokes::Points;
using Palette::gold, Palette::ink, Palette::paper, Palette::signal, Palette::skyBlue;

namespace {

constexpr uint32_t glass = 0x2a2a5e, glint = 0x8fd8e8, wood = 0xc98a52;
constexpr double frontAxle = -30, rearAxle = 30, track = 21;

// Where along the car its windscreen begins, its roof begins and ends, and its rear window ends.
struct Build {
    uint32_t paint;
    double screen, roofFront, roofRear, window;
    double nose = 13;  // half the width of its front edge
};

// The whole outline from its right half, given from front to rear.
Points Mirrored(Points half) {
    for (size_t i = half.size(); i-- > 0;) half.push_back({-half[i].x, half[i].y});
    return half;
}

Points GetOutline(const Build& build) {
    return Mirrored({{build.nose, -49}, {20, -44}, {22, -34}, {21, 0}, {22, 34}, {21, 45}, {16, 49}});
}

void DrawTyre(Canvas& canvas, Point at, double turn) {
    canvas.Save();
    canvas.Translate(at.x, at.y);
    canvas.Rotate(turn);
    Shape(canvas, Chamfered({-3.5, -9, 7, 18}, 2), darkSteel, 1.5);
    canvas.Restore();
}

void DrawCabin(Canvas& canvas, const Build& build) {
    const Points windows = Mirrored(
        {{9, build.screen - 2}, {17, build.screen + 2}, {17.5, build.window - 2}, {12, build.window}});
    Shape(canvas, windows, glass, 1.2);
    Strokes::Inside(canvas, windows, [&] {
        Shape(canvas, Brushes::Slab(-12, build.screen - 3, 6, build.roofFront - build.screen + 3, 0.6),
              glint);
        for (double side : {-1.0, 1.0}) {
            Beam(canvas, {{side * 12, build.roofFront + 1}, {side * 18, build.screen + 2}}, 2, build.paint);
            Beam(canvas, {{side * 12, build.roofRear - 1}, {side * 18, build.window - 1}}, 2.5, build.paint);
        }
    });
    Shape(canvas, Chamfered({-13.5, build.roofFront, 27, build.roofRear - build.roofFront}, 3),
          Palette::Mix(build.paint, paper, 0.18), 1);
}

// `marks` paints the bodywork, under the windows.
void DrawCar(
    Canvas& canvas, const Build& build, const std::function<void()>& marks = [] {}) {
    const Points outline = GetOutline(build);
    for (double side : {-1.0, 1.0})
        Beam(canvas, {{side * 20, build.screen + 5}, {side * 25, build.screen + 7}}, 3, build.paint, 1.4);
    Shape(canvas, outline, Shade(build.paint), 2.2);
    Strokes::Inside(canvas, outline, [&] {
        Shape(canvas, Mirrored({{build.nose - 2, -47}, {18, -38}, {18, 40}, {14, 45}}), build.paint);
        marks();
        for (double side : {-1.0, 1.0}) {
            Shape(canvas, {{side * 10, -50}, {side * 21, -48}, {side * 20, -40}, {side * 11, -44}}, paper, 1);
            Shape(canvas, {{side * 10, 46}, {side * 21, 43}, {side * 21, 50}, {side * 10, 50}}, 0xa81f2f, 1);
            Beam(canvas, {{side * 9, -41}, {side * 12, build.screen - 5}}, 0.9, Shade(build.paint));
        }
    });
    DrawCabin(canvas, build);
}

void DrawTaxiSign(Canvas& canvas) {
    Box(canvas, -9, 1, 18, 8, paper, 1.2);
    for (int i = 0; i < 6; ++i) Box(canvas, -9 + i * 3, i % 2 ? 5 : 1, 3, 4, ink);
}

void DrawLoad(Canvas& canvas, double top, double length) {
    Box(canvas, -16, top, 32, length, darkSteel, 1.2);
    for (double x = -11; x < 14; x += 7.3) Beam(canvas, {{x, top + 2}, {x, top + length - 2}}, 1, midSteel);
    Block(canvas, {-13, top + 4, 16, 15}, wood, 1, 1.2);
    Beam(canvas, {{-11, top + 6}, {1, top + 17}}, 1.2, Shade(wood));
    Disc(canvas, 6, top + length - 10, 6.5, skyBlue, 1.2);
    Disc(canvas, 6, top + length - 10, 4, Shade(skyBlue));
}

void DrawSurfboard(Canvas& canvas) {
    for (double y : {2.0, 28.0}) Beam(canvas, {{-15, y}, {15, y}}, 1.8, lightSteel, 1);
    Strokes::Curve(canvas, {{0, -20}, {7, 2}, {6, 32}, {0, 44}, {-6, 32}, {-7, 2}}, paper, 1.4);
    Beam(canvas, {{0, -15}, {0, 40}}, 2.5, orange);
}

constexpr Build playerBuild{signal, -17, -4, 18, 31, 11};

void DrawDent(Canvas& canvas, Point at, double way) {
    const auto to = [&](double x, double y) { return Point{at.x + way * x, at.y + y}; };
    Shape(canvas, {to(0, -8), to(7, -5), to(4, -1), to(10, 2), to(4, 5), to(0, 9)}, darkSteel, 1);
    Beam(canvas, {to(3, -3), to(12, -8)}, 1, lightSteel);
}

void DrawCrack(Canvas& canvas, Point at) {
    for (Point ray : {Point{-8, -3}, Point{-5, 4}, Point{7, 3}, Point{5, -5}, Point{0, 5}})
        Beam(canvas, {at, {at.x + ray.x, at.y + ray.y}}, 0.9, paper);
}

}  // namespace

void CarsFromAbove::DrawParked(Canvas& canvas, int kind) {
    enum { saloon, taxi, pickup, van, estate, coupe };
    constexpr Build builds[parkedCars]{{skyBlue, -20, -8, 20, 33},      {gold, -21, -9, 19, 31},
                                       {green, -25, -15, 2, 7, 16},     {0xe9e4f2, -35, -25, 44, 46, 17},
                                       {0x3f7bff, -21, -9, 36, 43, 15}, {violet, -9, 3, 21, 37, 9}};
    for (double x : {-track, track})
        for (double y : {frontAxle, rearAxle}) DrawTyre(canvas, {x * 0.95, y}, 0);
    DrawCar(canvas, builds[kind]);
    if (kind == saloon) Box(canvas, -8, -3, 16, 9, glass, 1);
    if (kind == taxi) DrawTaxiSign(canvas);
    if (kind == pickup) DrawLoad(canvas, 10, 34);
    if (kind == estate) DrawSurfboard(canvas);
    if (kind == coupe) Block(canvas, {-20, 40, 40, 6}, darkSteel, 1, 1.2);
    if (kind == van)
        for (double y = -16; y < 40; y += 10) Beam(canvas, {{-9, y}, {9, y}}, 1.6, midSteel);
}

void CarsFromAbove::DrawTrailer(Canvas& canvas, int) {
    Beam(canvas, {{-12, -22}, {0, -48}, {12, -22}}, 2.5, midSteel, 1.6);
    Disc(canvas, 0, -48, 3.5, gold, 1.5);
    for (double x : {-23.0, 23.0}) DrawTyre(canvas, {x, 10}, 0);
    Shape(canvas, Chamfered({-20, -26, 40, 66}, 2), orange, 2.2);
    DrawLoad(canvas, -22, 55);
    Warning(canvas, {-18, 35, 36, 4}, paper, 8);
}

void CarsFromAbove::DrawPlayer(Canvas& canvas, int damage) {
    const auto stripes = [&](double from, double to) {
        for (double x : {-6.0, 1.5}) Box(canvas, x, from, 4.5, to - from, paper);
    };
    for (double x : {-16.0, 16.0}) Beam(canvas, {{x, 46}, {x, 51}}, 3, gold, 1.2);
    DrawCar(canvas, playerBuild, [&] {
        stripes(-50, 50);
        if (damage > 0) DrawDent(canvas, {-22, -32}, 1);
        if (damage > 1) DrawDent(canvas, {22, 33}, -1);
        if (damage > 2) DrawDent(canvas, {22, -30}, -1);
        if (damage > 3) DrawDent(canvas, {-22, 28}, 1);
        if (damage > 4) Figures::Star(canvas, {0, -34}, 15, Shade(darkSteel), 1);
    });
    stripes(playerBuild.roofFront, playerBuild.roofRear);
    if (damage > 2) DrawCrack(canvas, {5, -11});
    if (damage > 3) DrawCrack(canvas, {-3, 25});
    if (damage > 4) Figures::Star(canvas, {0, -34}, 8, orange);
    canvas.Rotate(damage > 3 ? 0.1 : 0);  // the wing comes loose
    Block(canvas, {damage > 3 ? -16.0 : -20.0, 37, 40, 5.5}, darkSteel, 1, 1.2);
}

void CarsFromAbove::DrawPlayerWheels(Canvas& canvas, int step) {
    constexpr double fullLock = 0.6;
    for (double x : {-track, track}) {
        DrawTyre(canvas, {x, frontAxle}, fullLock * (2.0 * step / (wheelSteps - 1) - 1));
        DrawTyre(canvas, {x, rearAxle}, 0);
    }
}

void CarsFromAbove::DrawPlayerShadow(Canvas& canvas, int) {
    Silhouette(canvas, [](Canvas& figure) { DrawCar(figure, playerBuild); });
}

void CarsFromAbove::DrawPlayerLights(Canvas& canvas, int coasting) {
    for (double side : {-1.0, 1.0}) {
        const Point lamp{side * 15, 47};
        const double reach = coasting ? 9 : 20;
        canvas.SetGlow(lamp, reach, signal, 0.85);
        canvas.Circle(lamp.x, lamp.y, reach);
        canvas.Fill();
        Beam(canvas, {{side * 11.5, 47.5}, {side * 18.5, 45.5}}, 3, coasting ? orange : paper);
    }
}
