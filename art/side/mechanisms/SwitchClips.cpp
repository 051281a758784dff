// Switches and what presses them. A switch is green once it is on; those for the floor stand on their origin.
#include "art/Clip.h"
#include "art/side/mechanisms/Hardware.h"
#include "art/side/mechanisms/Movers.h"

using namespace Hardware;
using Brushes::Disc, Brushes::Shape, Figures::Beam, Figures::Box;
using Palette::gold, Palette::ink, Palette::paper, Palette::signal, Palette::skyBlue;

namespace {

constexpr int dialSteps = 12, vanishFrames = 10;

void DrawLever(Canvas& canvas, int thrown) {
    const Point knob{thrown ? 17.0 : -17.0, -24};
    Beam(canvas, {{0, 2}, knob}, 4, lightSteel, 2);
    Ball(canvas, knob, 7, thrown ? green : signal, 2);
    Disc(canvas, 0, 3, 10, darkSteel, line);
    Block(canvas, {-20, 2, 40, 15}, midSteel);
    Disc(canvas, 0, 9, 3.5, thrown ? green : Shade(signal), 1.2);
    for (double x : {-13.0, 13.0}) Bolt(canvas, {x, 9}, 2);
}

// The low ramp in which buttons and plates sit.
void DrawFoot(Canvas& canvas, double half, double ramp, double height) {
    Strokes::TwoTone(canvas, {{-half - ramp, 0}, {-half, -height}, {half, -height}, {half + ramp, 0}},
                     {{-half - ramp, 0}, {-half - ramp, -3}, {half + ramp, -3}, {half + ramp, 0}}, midSteel,
                     darkSteel, line);
}

template <uint32_t colour>
void DrawButton(Canvas& canvas, int pressed) {
    const double top = pressed ? -16 : -26;
    Box(canvas, -9, top + 4, 18, -top - 8, lightSteel, 2);
    Block(canvas, {-22, top, 44, 10}, pressed ? green : colour, 4);
    DrawFoot(canvas, 24, 10, 9);
    Warning(canvas, {-20, -7, 40, 4}, gold, 8);
}

void DrawTimerButton(Canvas& canvas, int frame) {
    constexpr Point dial{0, -62};
    Beam(canvas, {{30, -4}, {30, dial.y}, dial}, 3, midSteel, 2);
    Disc(canvas, dial.x, dial.y, 18, gold, line);
    Disc(canvas, dial.x, dial.y, 14, paper, 1.2);
    if (frame > 0) Slice(canvas, dial, 12.5, 0, double(frame) / dialSteps, frame > 3 ? green : signal);
    Beam(canvas, {dial, {dial.x, dial.y - 11}}, 2, ink);
    Disc(canvas, dial.x, dial.y, 2.5, ink);
    DrawButton<gold>(canvas, frame > 0);
}

void DrawPlate(Canvas& canvas, int pressed) {
    const double top = pressed ? -14 : -16;
    Block(canvas, {-56, top, 112, 9}, pressed ? green : orange);
    DrawFoot(canvas, 60, 34, 9);
    Warning(canvas, {-54, -7.5, 108, 4.5}, gold, 10);
    for (double x : {-66.0, 66.0}) Disc(canvas, x, -4, 2.2, pressed ? green : signal, 1);
}

// It shrinks to its middle, and leaves its outline in dashes.
void DrawVanishingBlock(Canvas& canvas, int frame) {
    constexpr double halfWidth = 80, halfHeight = 16, dash = 8;
    for (double x = -halfWidth; x < halfWidth; x += 2 * dash)
        for (double y : {-halfHeight, halfHeight})
            Beam(canvas, {{x + 4, y}, {x + 4 + dash, y}}, 1.6, paper, 0.8);
    for (double x : {-halfWidth, halfWidth}) Beam(canvas, {{x, -6}, {x, 6}}, 1.6, paper, 0.8);
    const double size = 1 - double(frame) / (vanishFrames - 1);
    if (size <= 0) return;
    for (int i = 0; i < 5; ++i) {
        canvas.Save();
        canvas.Translate((i - 2) * 2 * halfHeight, 0);
        canvas.Rotate((1 - size) * (i % 2 ? 1 : -1));
        canvas.Scale(size, size);
        Block(canvas, {-halfHeight, -halfHeight, 2 * halfHeight, 2 * halfHeight}, violet, 2);
        Shape(canvas, {{0, -8}, {7, -1}, {0, 6}, {-7, -1}}, paper, 1.2);
        canvas.Restore();
    }
}

void DrawFootball(Canvas& canvas, int) {
    Disc(canvas, 0, 0, 12, paper, 2);
    Shape(canvas,
          Toothed({.count = 5, .root = 4.8, .tip = 4.8, .riseEnds = 0, .fallBegins = 0, .fallEnds = 0}), ink);
    Around(canvas, 5, [&](int) {
        Beam(canvas, {{4, 0}, {9, 0}}, 1, ink);
        Shape(canvas, {{8, 0}, {11.5, -4}, {12.5, 0}, {11.5, 4}}, ink);
    });
}

void DrawBeachball(Canvas& canvas, int) {
    constexpr uint32_t panels[]{signal, paper, skyBlue, paper, gold, paper};
    Disc(canvas, 0, 0, 30, paper, line);
    for (int i = 0; i < 6; ++i) Slice(canvas, {}, 30, i / 6.0, (i + 1) / 6.0, panels[i]);
    Disc(canvas, 0, 0, 6, paper, 1.5);
}

void DrawSpikyBall(Canvas& canvas, int) {
    Around(canvas, 9, [&](int) { Shape(canvas, {{11, -4.5}, {21, 0}, {11, 4.5}}, lightSteel, 1.8); });
    Ball(canvas, {}, 14, darkSteel, 2);
    Disc(canvas, 0, 0, 4.5, signal, 1.2);
}

// A ladybird on the wing.
void DrawBug(Canvas& canvas, int) {
    Strokes::Curve(canvas, {{3, -6}, {-6, -22}, {-17, -22}, {-10, -9}}, paper, 1.5);
    for (double x : {-6.0, 0.0, 6.0}) Beam(canvas, {{x, 6}, {x - 3, 13}}, 1.6, ink);
    Beam(canvas, {{14, -2}, {17, -11}, {21, -12}}, 1.4, ink);
    Disc(canvas, 12, 2, 6, darkSteel, 1.8);
    Disc(canvas, 14.5, 0.5, 2, paper);
    Strokes::Curve(canvas, {{-14, 5}, {-9, -7}, {3, -9}, {10, -1}, {8, 7}, {-4, 8}}, signal, 2);
    for (Point spot : {Point{-7, 1}, Point{-1, -4}, Point{3, 3}}) Disc(canvas, spot.x, spot.y, 2.2, ink);
}

void DrawWeight(Canvas& canvas, int) {
    canvas.Circle(0, -27, 7);
    canvas.SetColour(ink);
    canvas.StrokeKeep(7.5);
    canvas.SetColour(lightSteel);
    canvas.Stroke(3.5);
    Strokes::TwoTone(canvas, {{-19, -22}, {19, -22}, {28, 22}, {-28, 22}},
                     {{12, -22}, {19, -22}, {28, 22}, {19, 22}}, Palette::Mix(darkSteel, midSteel, 0.4),
                     darkSteel, line);
    Brushes::Write(canvas, Brushes::DisplayFont(), "50", -3, 10,
                   {.size = 24, .align = Brushes::Align::Centre});
}

void DrawHitTarget(Canvas& canvas, int pressed) {
    Movers::DrawTarget(canvas, pressed ? green : signal);
}

constexpr FrameLabel leverLabels[] = {{"on", 0}, {"off", 1}};

constexpr Clip clips[] = {
    {"switch_lever", 2, DrawLever, leverLabels},
    {"switch_target", 2, DrawHitTarget},
    {"switch_once", 2, DrawButton<signal>},
    {"switch_2way", 2, DrawButton<skyBlue>},
    {"switch_timer", dialSteps + 1, DrawTimerButton},
    {"switch_weight", 2, DrawPlate},
    {"block_disappear", vanishFrames, DrawVanishingBlock},
    {"ball_tiny", 1, DrawFootball},
    {"beachball", 1, DrawBeachball},
    {"spikyball", 1, DrawSpikyBall},
    {"bug", 1, DrawBug},
    {"iron_weight", 1, DrawWeight},
};

}  // namespace

std::span<const Clip> SwitchClips() {
    return clips;
}
