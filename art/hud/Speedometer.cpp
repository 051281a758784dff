#include "art/hud/Speedometer.h"

#include <cmath>
#include <numbers>
#include <string>

#include "art/Brushes.h"
#include "core/SpeedDial.h"

using Brushes::Disc;
using Brushes::Shape;
using Palette::gold;
using Palette::ink;
using Palette::paper;
using Palette::signal;

namespace {

constexpr double radius = 62, sweep = SpeedDial::sweep;

Point OnDial(double degrees, double distance) {
    const double angle = degrees * std::numbers::pi / 180;
    return {std::sin(angle) * distance, -std::cos(angle) * distance};
}

}  // namespace

void Speedometer::DrawDial(Canvas& canvas, int) {
    Disc(canvas, 4, 4, radius + 4, ink, 0, 0.45);
    Disc(canvas, 0, 0, radius + 4, ink);
    constexpr int marks = 18;
    for (int i = 0; i < marks; ++i) {
        const double from = -sweep + i * 2 * sweep / marks + 1.6, to = from + 2 * sweep / marks - 3.2;
        const double inner = radius - (i < 9 ? 11 : i < 14 ? 14 : 17);  // the ring swells with speed
        Shape(canvas, {OnDial(from, radius), OnDial(to, radius), OnDial(to, inner), OnDial(from, inner)},
              i < 9    ? paper
              : i < 14 ? gold
                       : signal);
    }
    for (int number = 100; number <= SpeedDial::lastNumber; number += 100) {
        const Point at = OnDial(-sweep + number * 2 * sweep / SpeedDial::lastNumber, 33);
        Brushes::Write(canvas, Brushes::LabelFont(), std::to_string(number), at.x, at.y + 6,
                       {.size = 17, .align = Brushes::Align::Centre, .lean = 0});
    }
    Brushes::Write(canvas, Brushes::LabelFont(), "KM/H", 0, 52,
                   {.size = 14, .colour = Palette::steel, .align = Brushes::Align::Centre, .lean = 0});
}

void Speedometer::DrawNeedle(Canvas& canvas, int) {
    Shape(canvas, {{-6.5, 8}, {-2, -56}, {2, -56}, {6.5, 8}}, signal, 2.5);
    Shape(canvas, {{0, 8}, {0, -56}, {2, -56}, {6.5, 8}}, 0xc4253c);
}

void Speedometer::DrawTurboNeedle(Canvas& canvas, int) {
    Shape(canvas, {{-4, 4}, {0, -42}, {4, 4}}, Palette::skyBlue, 2);
}

void Speedometer::DrawCap(Canvas& canvas, int) {
    Disc(canvas, 0, 0, 9, paper, 3);
    Disc(canvas, 0, 0, 3.5, ink);
}
