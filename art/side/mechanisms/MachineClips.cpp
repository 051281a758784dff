// Machines that carry, throw and bar the way. What turns has its origin at its axle.
#include <cmath>

#include "art/Clip.h"
#include "art/side/mechanisms/Hardware.h"

using namespace Hardware;
using Brushes::Disc, Brushes::Shape, Figures::Beam, Figures::Box;
using Palette::gold, Palette::ink, Palette::paper, Palette::signal, Palette::skyBlue;

namespace {

constexpr int beltFrames = 12, springFrames = 12;

void DrawHub(Canvas& canvas, double radius, uint32_t colour) {
    Disc(canvas, 0, 0, radius, colour, line);
    Disc(canvas, 0, 0, radius * 0.62, Shade(colour));
    Bolt(canvas, {}, radius * 0.4);
}

template <uint32_t colour>
void DrawCog(Canvas& canvas, int) {
    Shape(canvas, Toothed({.count = 12, .root = 50, .tip = 62}), colour, line);
    Disc(canvas, 0, 0, 41, Shade(colour), 1.5);
    Around(canvas, 6, [&](int) { Disc(canvas, 28, 0, 8, Shade(darkSteel), 1.5); });
    DrawHub(canvas, 14, midSteel);
}

void DrawPaddleWheel(Canvas& canvas, int) {
    canvas.Circle(0, 0, 62);
    canvas.SetColour(ink);
    canvas.StrokeKeep(10);
    canvas.SetColour(midSteel);
    canvas.Stroke(5);
    Around(canvas, 4, [&](int) {
        Block(canvas, {0, -10, 150, 20}, skyBlue);
        Warning(canvas, {112, -7, 34, 14}, gold, 12);
        for (double x : {62.0, 96.0}) Bolt(canvas, {x, 0}, 3);
    });
    Shape(canvas, Toothed({.count = 10, .root = 32, .tip = 40}), gold, line);
    DrawHub(canvas, 22, signal);
}

void DrawSeesaw(Canvas& canvas, int) {
    Block(canvas, {-150, -9, 300, 18}, orange);
    for (double x : {-146.0, 110.0}) Warning(canvas, {x, -6, 36, 12}, paper, 12);
    for (double x : {-80.0, -45.0, 45.0, 80.0}) Bolt(canvas, {x, -1});
    DrawHub(canvas, 15, midSteel);
}

// A barrier that reaches up from its hinge, on which a pointer asks for the click.
void DrawDoor(Canvas& canvas, int) {
    const Strokes::Points boom = Chamfered({-9, -180, 18, 180}, 5);
    Shape(canvas, boom, paper, line);
    Strokes::Inside(canvas, boom, [&] {
        for (double y = -186; y < 0; y += 40)
            Shape(canvas, {{-9, y + 8}, {9, y}, {9, y + 20}, {-9, y + 28}}, signal);
        Box(canvas, 4, -180, 5, 180, ink, 0, 0.25);
    });
    Disc(canvas, 0, 0, 21, darkSteel, line);
    Disc(canvas, 0, 0, 16, skyBlue, 1.2);
    Shape(canvas, {{-5, -11}, {8, 1}, {2.5, 2}, {5.5, 9}, {2, 10.5}, {-1, 3.5}, {-5, 7}}, paper, 1.5);
}

// One frame a tick is 100 units a second: the cleats move by their distance in all frames together.
void DrawConveyor(Canvas& canvas, int frame) {
    constexpr double half = 126, pitch = 20, radius = 14;
    const double phase = double(frame) / beltFrames;
    Beam(canvas, {{-half, 0}, {half, 0}}, 2 * radius, Shade(darkSteel), line);
    Beam(canvas, {{-half, 0}, {half, 0}}, 2 * radius - 11, midSteel, 1);
    Strokes::Inside(canvas, Chamfered({-half, -radius, 2 * half, 2 * radius}, 0), [&] {
        for (double x = -half - pitch; x < half + pitch; x += pitch) {
            Box(canvas, x + phase * pitch, -radius + 0.5, 10, 4, gold);
            Box(canvas, x - phase * pitch, radius - 4.5, 10, 4, Shade(gold));
        }
    });
    for (int roller = -3; roller <= 3; ++roller) {
        const Point axle{roller * half / 3, 0};
        Disc(canvas, axle.x, 0, 7.5, lightSteel, 1.2);
        for (int i = 0; i < 3; ++i) Slice(canvas, axle, 7.5, (i + phase) / 3, (i + phase + 0.5) / 3, orange);
        Disc(canvas, axle.x, 0, 2, ink);
    }
}

// It is squashed, shoots up and settles; the first and the last frame are at rest.
void DrawSpringboard(Canvas& canvas, int frame) {
    constexpr double heights[springFrames]{24, 15, 22, 38, 44, 36, 22, 18, 25, 29, 26, 24};
    constexpr int coils = 5;
    const double top = -heights[frame];
    for (double x : {-26.0, 26.0}) {
        Strokes::Points spring;
        for (int i = 0; i <= coils; ++i)
            spring.push_back({x + (i % 2 ? 9 : -9), -4 + (top + 10) * i / coils});
        Beam(canvas, spring, 2.2, lightSteel, 1.4);
    }
    Block(canvas, {-46, -5, 92, 5}, darkSteel, 1);
    Block(canvas, {-50, top, 100, 9}, green);
    for (double x : {-24.0, 0.0, 24.0})
        Shape(canvas, {{x - 6, top + 7}, {x, top + 1.5}, {x + 6, top + 7}}, ink);
}

void DrawPulley(Canvas& canvas, int) {
    Disc(canvas, 0, 0, 15, gold, line);
    Disc(canvas, 0, 0, 10.5, Shade(gold), 1);
    Shape(canvas, {{-6, 4}, {-11, -20}, {11, -20}, {6, 4}}, midSteel, 2);
    Block(canvas, {-22, -26, 44, 8}, darkSteel, 2);
    Bolt(canvas, {0, -1}, 3.2);
}

constexpr Clip clips[] = {
    {"cog", 1, DrawCog<gold>},
    {"cog_solid", 1, DrawCog<orange>},
    {"paddle_wheel", 1, DrawPaddleWheel},
    {"seesaw", 1, DrawSeesaw},
    {"door_switch", 1, DrawDoor},
    {"conveyor", beltFrames, DrawConveyor},
    {"springboard", springFrames, DrawSpringboard},
    {"pulley", 1, DrawPulley},
};

}  // namespace

std::span<const Clip> MachineClips() {
    return clips;
}
