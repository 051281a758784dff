/*
 * Draws the parts of the speedometer about one common middle. DrawDial takes its angles from
 * SpeedDial, so ring and numbers follow that scale; the needles are drawn upright and the cap is
 * meant to go over them last. `radius` ties the ring, the disc under it and the turbo needle
 * together.
 */
#include "art/hud/Speedometer.h"

#include <cmath>
#include <numbers>
#include <string>
#include <utility>

#include "art/Brushes.h"
#include "core/SpeedDial.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::signal;

namespace {

constexpr double radius = 62;

// Angles start at the top and grow clockwise, as y points down: 0 degrees is straight up, 90 gives
// (distance, 0) on the right.
Point OnDial(double degrees, double distance) {
    const double angle = degrees * std::numbers::pi / 180;
    return {std::sin(angle) * distance, -std::cos(angle) * distance};
}

}  // namespace

void Speedometer::DrawDial(Canvas& canvas, int) {
    Disc(canvas, 4, 4, radius + 4, ink, 0, 0.45);
    Disc(canvas, 0, 0, radius + 4, ink);
    constexpr int mark = 25, fast = 200, onlyWithNitro = SpeedDial::tunedNumber;  // km/h
    constexpr double gap = 1.6;                                                   // degrees
    // One mark for each 25 km/h, shortened by 1.6 degrees at both ends, which leaves 3.2 between
    // neighbours. Its start decides the colour: the mark from 175 is still paper, the one from 200
    // is gold. Marks grow inwards with speed, their inner edge going from 51 to 48 to 45.
    for (int number = 0; number < SpeedDial::lastNumber; number += mark) {
        const double from = SpeedDial::GetAngle(number) + gap, to = SpeedDial::GetAngle(number + mark) - gap;
        const auto [width, colour] = number < fast            ? std::pair{11, paper}
                                     : number < onlyWithNitro ? std::pair{14, gold}
                                                              : std::pair{17, signal};
        const double inner = radius - width;
        Shape(canvas, {OnDial(from, radius), OnDial(to, radius), OnDial(to, inner), OnDial(from, inner)},
              colour);
    }
    // Unlike the marks, the numbers include the end of the scale if that is a full hundred.
    for (int number = 100; number <= SpeedDial::lastNumber; number += 100) {
        // `at` is the middle of the number; 6 further down is the line that the text stands on.
        const Point at = OnDial(SpeedDial::GetAngle(number), 33);
        Brushes::Write(canvas, Brushes::LabelFont(), std::to_string(number), at.x, at.y + 6,
                       {.size = 17, .align = Brushes::Align::Centre, .lean = 0});
    }
    Brushes::Write(canvas, Brushes::LabelFont(), "KM/H", 0, 52,
                   {.size = 14, .colour = Palette::steel, .align = Brushes::Align::Centre, .lean = 0});
}

void Speedometer::DrawNeedle(Canvas& canvas, int) {
    // Slim over the numbers, and no longer than to the ring: it would be lost on the red marks.
    Shape(canvas, {{-6, 8}, {-4, -19}, {-1.6, -25}, {-1.4, -48}, {1.4, -48}, {1.6, -25}, {4, -19}, {6, 8}},
          signal, 2);
    // Darkens the right half, with the corners of the shape above, so both have to change
    // together.
    Shape(canvas, {{0, 8}, {0, -48}, {1.4, -48}, {1.6, -25}, {4, -19}, {6, 8}}, 0xc4253c);
}

void Speedometer::DrawTurboNeedle(Canvas& canvas, int) {
    // Here the tip points inwards: it ends 50 from the middle, while the base at 67 stands just
    // outside the disc, which has a radius of 66.
    constexpr double halfWidth = 7, tip = radius - 12, rim = radius + 5;
    Shape(canvas, {{-halfWidth, -rim}, {0, -tip}, {halfWidth, -rim}}, Palette::skyBlue, 2.5);
}

void Speedometer::DrawCap(Canvas& canvas, int) {
    Disc(canvas, 0, 0, 9, paper, 3);
    Disc(canvas, 0, 0, 3.5, ink);
}
