// A parrot that looks to the right: perched on the origin, and flying about it.
#include <cmath>
#include <numbers>

#include "art/Clip.h"
#include "art/side/Props.h"

using namespace Brushes;
using namespace Props;
using Palette::gold, Palette::ink, Palette::paper;
using std::numbers::pi;

namespace {

constexpr Tones green{0x7ed348, 0x2f9f5a};
constexpr int flapFrames = 6, beatFrames = 8;

// Level, the tail to the left.
void Body(Canvas& canvas) {
    Shape(canvas, {{-7, -2}, {-27, -1}, {-23, 2}, {-7, 3}}, blue.lit, 1.1);
    Shape(canvas, {{-7, 0}, {-22, 4}, {-18, 6}, {-6, 4}}, red.lit, 1.1);
    Strokes::Curve(canvas, {{-11, 1}, {-1, -5.5}, {10, -3}, {9, 4.5}, {-1, 6}}, green.lit, 1.2);
}

void Head(Canvas& canvas, Point at, double nod) {
    At(canvas, at, nod, 1, [&] {
        Shape(canvas, {{-4, -3}, {-7, -10}, {-2, -7}, {-1, -11}, {2, -4}}, gold, 1);
        Disc(canvas, 0, 0, 5.2, orange.lit, 1.2);
        Shape(canvas, {{4, -2.5}, {8.5, -1}, {9, 4.5}, {6.5, 2.5}, {3.5, 2.5}}, paper, 1);
        Disc(canvas, 1, -1, 1.9, paper);
        Disc(canvas, 1.3, -1, 1, ink);
    });
}

// `lift` goes from -1, down, over 0, folded, to 1.
void Wing(Canvas& canvas, double lift) {
    const double up = -20 * lift;
    Shape(canvas, {{6, -2}, {4, up * 0.6 - 2}, {-12, up}, {-8, up * 0.6 + 2}, {-10, up * 0.4 + 2}, {-3, 2}},
          teal.lit, 1.1);
    Shape(canvas, {{6, -2}, {4, up * 0.6 - 2}, {-3, up * 0.4}, {-2, 2}}, green.dark);
}

// First it stretches its wing, then it bobs its head.
void DrawPerched(Canvas& canvas, int frame) {
    const double swing = std::sin(pi * (frame % flapFrames) / (flapFrames - 1));
    const double stretch = frame < flapFrames ? swing : 0, bow = swing - stretch;
    for (const double x : {-1.0, 2.5}) Figures::Beam(canvas, {{x, -8}, {x, -1}, {x + 3, -1}}, 1, gold, 0.8);
    At(canvas, {0, -14}, -0.7 + 0.4 * bow, 1, [&] {
        Body(canvas);
        Wing(canvas, stretch);
        Head(canvas, {12, -2}, 0.7 + 0.3 * bow);
    });
}

void DrawFlying(Canvas& canvas, int frame) {
    const double lift = std::cos(2 * pi * frame / beatFrames);
    canvas.Translate(0, 1.5 * lift);
    Body(canvas);
    Head(canvas, {12, -2}, 0);
    Wing(canvas, lift);
}

void DrawFeather(Canvas& canvas, int frame) {
    constexpr uint32_t colours[] = {green.lit, teal.lit, red.lit, gold, blue.lit, orange.lit};
    canvas.Rotate(frame * 1.1);
    Strokes::Curve(canvas, {{-6, 0}, {1, -3}, {8, 0}, {1, 3}}, colours[frame], 1);
    Figures::Beam(canvas, {{-9, 0.5}, {4, 0}}, 0.7, ink);
}

constexpr FrameLabel flaps[] = {
    {"flap1", 0}, {"flap1_end", flapFrames - 1}, {"flap2", flapFrames}, {"flap2_end", 2 * flapFrames - 1}};
constexpr Clip clips[] = {
    {"parrot", 2 * flapFrames, DrawPerched, flaps},
    {"parrotFly", beatFrames, DrawFlying},
    {"feathers", 6, DrawFeather},
};

}  // namespace

std::span<const Clip> ParrotClips() {
    return clips;
}
