#include "art/places/Nature.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/places/Dice.h"

using Palette::Mix;
using std::numbers::pi;

void Nature::Crown(Canvas& canvas, Point centre, double radius, Tones leaf, int seed) {
    struct Lump {
        double x, y, radius;
    };
    Dice dice(seed);
    std::vector<Lump> lumps{{0, 0, radius * 0.74}};
    for (const auto& [ring, count, size] : {std::tuple{0.66, 8, 0.46}, {0.34, 5, 0.42}})
        for (int i = 0; i < count; ++i) {
            const double angle = 2 * pi * (i + dice.Between(-0.2, 0.2)) / count;
            lumps.push_back({std::cos(angle) * radius * ring, std::sin(angle) * radius * ring * 0.86,
                             radius * size * dice.Between(0.86, 1.14)});
        }
    canvas.Save();
    canvas.Translate(centre.x, centre.y);
    for (const Lump& lump : lumps) Brushes::Disc(canvas, lump.x, lump.y, lump.radius + 5, Palette::ink);
    std::ranges::sort(lumps, [](const Lump& a, const Lump& b) { return a.y > b.y; });
    const uint32_t deep = Mix(leaf.dark, Palette::ink, 0.25), tip = Mix(leaf.lit, Palette::paper, 0.28);
    for (const auto& [x, y, r] : lumps) {
        const bool low = y > radius * 0.42;
        canvas.Save();
        canvas.Circle(x, y, r);
        canvas.Clip();
        Brushes::Disc(canvas, x, y, r, low ? deep : leaf.dark);
        Brushes::Disc(canvas, x, y - r * 0.42, r * 0.98, low ? leaf.dark : leaf.lit);
        if (y < -radius * 0.38) Brushes::Disc(canvas, x, y - r * 0.78, r * 0.8, tip);
        canvas.Restore();
    }
    canvas.Restore();
}

void Nature::Trunk(Canvas& canvas, double height, double width, Tones wood) {
    const double w = width / 2;
    Strokes::TwoTone(canvas,
                     {{-w * 1.9, 2},
                      {-w * 1.1, -height * 0.14},
                      {-w * 0.8, -height},
                      {w * 0.8, -height},
                      {w * 1.1, -height * 0.14},
                      {w * 1.9, 2}},
                     {{w * 0.2, 2}, {w * 0.1, -height}, {w * 3, -height}, {w * 3, 2}}, wood.lit, wood.dark);
}

void Nature::BroadTree(Canvas& canvas, double height, Tones leaf, Tones wood, int seed) {
    const double radius = height * 0.34;
    Strokes::Contact(canvas, radius * 0.8);
    Trunk(canvas, height * 0.5, height * 0.08, wood);
    Crown(canvas, {0, -height + radius}, radius, leaf, seed);
}

void Nature::Fir(Canvas& canvas, double height, double width, Tones leaf, Tones wood, uint32_t snow) {
    constexpr int tiers = 5;
    Strokes::Contact(canvas, width * 0.42);
    Trunk(canvas, height * 0.16, height * 0.06, wood);
    for (int i = 0; i < tiers; ++i) {
        const double low = -height * (0.1 + 0.165 * i), reach = width / 2 * (1 - 0.165 * i);
        const double high = i == tiers - 1 ? -height : low - height * 0.3;
        Strokes::Points outline{{0, high}};
        for (int j = 0; j <= 8; ++j)
            outline.push_back({reach * (1 - j / 4.0),
                               low + (j % 2 ? height * 0.04 : 0) - std::abs(j - 4) * height * 0.005});
        Strokes::TwoTone(canvas, outline,
                         {{0, high}, {reach * 0.12, low + 40}, {reach * 1.2, low + 40}, {reach * 1.2, high}},
                         leaf.lit, leaf.dark);
        const uint32_t top = snow ? snow : Mix(leaf.lit, Palette::paper, 0.28);
        const double depth = snow ? 0.62 : 0.36;
        Strokes::Inside(canvas, outline, [&] {
            Brushes::Shape(canvas,
                           {{0, high},
                            {reach * depth, high + (low - high) * depth},
                            {reach * 0.2, high + (low - high) * (depth - 0.12)},
                            {0, high + (low - high) * (depth + 0.1)},
                            {-reach * 0.3, high + (low - high) * (depth - 0.1)},
                            {-reach * depth, high + (low - high) * depth}},
                           top);
        });
    }
}

void Nature::Rock(Canvas& canvas, double width, double height, Tones stone, int seed) {
    Dice dice(seed);
    const auto at = [&](double x, double y) {
        return Point{(x + dice.Between(-0.05, 0.05)) * width, -(y + dice.Between(-0.05, 0.05)) * height};
    };
    const Point left = at(-0.47, 0.42), topLeft = at(-0.22, 0.93), topRight = at(0.16, 1),
                right = at(0.45, 0.5), ridgeLeft = at(-0.16, 0.58), ridgeRight = at(0.14, 0.62);
    const Point footLeft{-width / 2, 0}, footRight{width / 2, 0};
    Strokes::Contact(canvas, width * 0.56);
    Brushes::Shape(canvas, {footLeft, left, topLeft, topRight, right, footRight}, stone.lit, 5);
    Brushes::Shape(canvas, {ridgeRight, topRight, right, footRight, {width * 0.08, 0}}, stone.dark);
    Brushes::Shape(canvas, {left, topLeft, topRight, ridgeRight, ridgeLeft},
                   Mix(stone.lit, Palette::paper, 0.35));
}

void Nature::Tuft(Canvas& canvas, double width, double height, Tones leaf, int seed) {
    Dice dice(seed);
    Strokes::Points outline{{-width * 0.2, 0}};
    constexpr int blades = 9;
    for (int i = 0; i < blades; ++i) {
        const double angle = pi * (0.1 + 0.8 * i / (blades - 1)), reach = dice.Between(0.7, 1);
        outline.push_back({-std::cos(angle) * width / 2 * reach, -std::sin(angle) * height * reach});
        outline.push_back({-std::cos(angle + 0.16) * width * 0.14, -std::sin(angle + 0.16) * height * 0.3});
    }
    outline.push_back({width * 0.2, 0});
    Strokes::Contact(canvas, width * 0.4);
    Strokes::TwoTone(canvas, outline,
                     {{-width, 0}, {-width * 0.2, -height * 0.34}, {width * 0.2, -height * 0.34}, {width, 0}},
                     leaf.lit, leaf.dark);
}
