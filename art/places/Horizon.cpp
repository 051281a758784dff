#include "art/places/Horizon.h"

#include <cmath>
#include <numbers>

#include "art/places/Dice.h"

using std::numbers::pi;

namespace {

void Band(Canvas& canvas, double from, double to, uint32_t colour) {
    canvas.Rect(0, from, Horizon::turn, to - from);
    canvas.SetColour(colour);
    canvas.Fill();
}

}  // namespace

void Horizon::Around(Canvas& canvas, const std::function<void()>& draw) {
    for (const double shift : {-turn, 0.0, turn}) {
        canvas.Save();
        canvas.Translate(shift, 0);
        draw();
        canvas.Restore();
    }
}

void Horizon::Sky(Canvas& canvas, const Place& place, std::array<double, 3> edges) {
    Band(canvas, top, bottom, place.sky[0]);
    for (size_t i = 0; i < edges.size(); ++i) {
        Band(canvas, edges[i], bottom, place.sky[i + 1]);
        Brushes::Halftone(canvas, {0, edges[i] - 40, turn, 40}, place.sky[i + 1],
                          {.pitch = 16, .start = 0.12, .end = 0.92});
    }
}

void Horizon::Sun(Canvas& canvas, const Place& place, Point centre, double radius) {
    const uint32_t glow = Palette::Mix(place.sky[2], place.sun, 0.35);
    Brushes::Disc(canvas, centre.x, centre.y, radius * 1.62, glow, 0, 0.30);
    Brushes::Disc(canvas, centre.x, centre.y, radius * 1.28, glow, 0, 0.55);
    Brushes::Disc(canvas, centre.x, centre.y, radius, place.sun);
}

void Horizon::Rays(Canvas& canvas, Point centre, double inner, double outer, int count, uint32_t colour,
                   double alpha) {
    const double step = 2 * pi / count;
    for (int i = 0; i < count; ++i) {
        const auto at = [&](double angle, double radius) {
            return Point{centre.x + std::cos(angle) * radius, centre.y + std::sin(angle) * radius};
        };
        const double from = i * step, to = from + step * 0.5;
        canvas.Polygon(std::array{at(from, inner), at(from, outer), at(to, outer), at(to, inner)});
    }
    canvas.SetColour(colour, alpha);
    canvas.Fill();
}

void Horizon::Stars(Canvas& canvas, int count, double lowest, int seed) {
    Dice dice(seed);
    for (int i = 0; i < count; ++i) {
        const double x = dice.Between(4, turn - 4), y = lowest + (top - lowest) * dice.Next();
        canvas.Circle(x, y, dice.Chance(0.25) ? 2.1 : 1.2);
    }
    canvas.SetColour(Palette::paper, 0.85);
    canvas.Fill();
}

void Horizon::Cloud(Canvas& canvas, const Place& place, Point at, double width, int seed) {
    constexpr struct { double share, y, height; } slabs[] = {{0.46, 0, 13}, {1.0, 13, 15}, {0.66, 28, 10}};
    Around(canvas, [&] {
        Dice dice(seed);
        for (const auto& slab : slabs) {
            const double left = at.x - width / 2 + width * (1 - slab.share) * dice.Between(0.35, 0.75);
            Brushes::Shape(canvas, Brushes::Slab(left, at.y + slab.y, width * slab.share, slab.height, 1.6),
                           slab.y > 20 ? place.cloudShade : place.cloud);
        }
    });
}

void Horizon::Peak(Canvas& canvas, const Mountain& mountain) {
    const double w = mountain.width / 2, h = mountain.height;
    Dice dice(mountain.seed);
    // Both slopes as shares of width and height; they sag below the straight line and are torn a little.
    Strokes::Points left{{-w, 4}}, right{{w, 4}}, crease{{0, -h}};
    for (const double t : {0.25, 0.45, 0.62, 0.8}) {
        const double sag = 0.08 * std::sin(pi * t);
        left.push_back(
            {-w * (1 - t) + w * dice.Between(-0.03, 0.03), -h * (t - sag + dice.Between(-0.03, 0.05))});
        right.push_back(
            {w * (1 - t) + w * dice.Between(-0.03, 0.03), -h * (t - sag + dice.Between(-0.03, 0.05))});
    }
    for (const double t : {0.82, 0.66, 0.48, 0.3, 0.0})
        crease.push_back({w * (1 - t) * dice.Between(-0.18, 0.26), -h * t});
    Strokes::Points outline = left;
    outline.push_back({0, -h});
    outline.insert(outline.end(), right.rbegin(), right.rend());
    Strokes::Points shadow = crease;
    shadow.insert(shadow.end(), {{w * 1.2, 4}, {w * 1.2, -h}});
    const double c = mountain.capShare;
    const Strokes::Points cap{{-w, -h * 1.1},
                              {-w, -h * (1 - c)},
                              {-w * c * 0.75, -h * (1 - c * 1.15)},
                              {-w * c * 0.45, -h * (1 - c * 0.75)},
                              {-w * c * 0.2, -h * (1 - c * 1.35)},
                              {w * c * 0.1, -h * (1 - c * 0.8)},
                              {w * c * 0.35, -h * (1 - c * 1.25)},
                              {w * c * 0.6, -h * (1 - c * 0.85)},
                              {w, -h * (1 - c)},
                              {w, -h * 1.1}};
    Around(canvas, [&] {
        canvas.Translate(mountain.x, 0);
        Strokes::Inside(canvas, outline, [&] {
            Brushes::Shape(canvas, outline, mountain.lit);
            Brushes::Shape(canvas, cap, mountain.cap);
            Strokes::Inside(canvas, shadow, [&] {
                Brushes::Shape(canvas, outline, mountain.dark);
                Brushes::Shape(canvas, cap, Palette::Mix(mountain.cap, mountain.dark, 0.45));
            });
        });
    });
}

void Horizon::Hills(Canvas& canvas, uint32_t colour, double low, double high, int waves, int seed) {
    Dice dice(seed);
    const double first = dice.Between(0, 2 * pi), second = dice.Between(0, 2 * pi);
    Strokes::Points points{{turn, 4}, {0, 4}};
    for (double x = 0; x <= turn; x += 8) {
        const double angle = 2 * pi * x / turn;
        const double wave =
            0.5 + 0.32 * std::sin(angle * waves + first) + 0.18 * std::sin(angle * (waves * 2 + 1) + second);
        points.push_back({x, -low - (high - low) * wave});
    }
    Brushes::Shape(canvas, points, colour);
}

void Horizon::RoundTrees(Canvas& canvas, uint32_t colour, double foot, double size, int seed) {
    Around(canvas, [&] {
        Dice dice(seed);
        for (double x = 0; x < turn;) {
            const double radius = size * dice.Between(0.5, 1);
            Brushes::Disc(canvas, x, foot - radius * 0.5, radius, colour);
            x += radius * dice.Between(0.9, 1.9);
        }
    });
}

void Horizon::Firs(Canvas& canvas, uint32_t colour, double foot, double size, int seed) {
    Around(canvas, [&] {
        Dice dice(seed);
        for (double x = 0; x < turn;) {
            const double high = size * dice.Between(0.5, 1), wide = high * 0.27;
            Brushes::Shape(canvas,
                           {{x - wide, foot + 3},
                            {x - wide * 0.5, foot - high * 0.45},
                            {x - wide * 0.62, foot - high * 0.42},
                            {x, foot - high},
                            {x + wide * 0.62, foot - high * 0.42},
                            {x + wide * 0.5, foot - high * 0.45},
                            {x + wide, foot + 3}},
                           colour);
            x += wide * dice.Between(0.8, 2.1);
        }
    });
}

void Horizon::Mist(Canvas& canvas, uint32_t colour, double from, double height) {
    Brushes::Halftone(canvas, {0, from - height, turn, height}, colour,
                      {.pitch = 16, .start = 0, .end = 0.95});
    Band(canvas, from, 4, colour);
}

void Horizon::Ground(Canvas& canvas, const Place& place) {
    Band(canvas, 0, bottom, place.ground);
}
