#include "art/menus/PosterBrushes.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/menus/Posters.h"

using std::numbers::pi;

void PosterBrushes::Ground(Canvas& canvas, uint32_t colour) {
    canvas.Rect(0, 0, Posters::width, Posters::height);
    canvas.SetColour(colour);
    canvas.Fill();
}

void PosterBrushes::Rays(Canvas& canvas, Point centre, uint32_t colour, int count, double alpha) {
    for (int i = 0; i < count; ++i) {
        const auto at = [&](double angle) {
            return Point{centre.x + std::cos(angle) * 1000, centre.y + std::sin(angle) * 1000};
        };
        const double from = 2 * pi * i / count;
        Brushes::Shape(canvas, {centre, at(from), at(from + pi / count)}, colour, 0, alpha);
    }
}

void PosterBrushes::Sky(Canvas& canvas, const Place& place, std::array<double, 3> edges) {
    Ground(canvas, place.sky[0]);
    for (size_t i = 0; i < edges.size(); ++i) {
        canvas.Rect(0, edges[i], Posters::width, Posters::height);
        canvas.SetColour(place.sky[i + 1]);
        canvas.Fill();
        Brushes::Halftone(canvas, {0, edges[i] - 42, Posters::width, 42}, place.sky[i + 1],
                          {.pitch = 13, .start = 0.1, .end = 0.94});
    }
}

void PosterBrushes::Confetti(Canvas& canvas, const Rectangle& box, int count, int seed) {
    constexpr std::array colours{Palette::paper, Palette::signal, Palette::skyBlue, Palette::gold, 0xb65cffu};
    Dice dice(seed);
    for (int i = 0; i < count; ++i) {
        canvas.Save();
        canvas.Translate(box.x + box.width * dice.Next(), box.y + box.height * dice.Next());
        canvas.Rotate(dice.Between(0, pi));
        const double size = dice.Between(4, 9);
        canvas.Rect(-size, -size * 0.32, size * 2, size * 0.64);
        canvas.SetColour(colours[size_t(dice.Below(int(colours.size())))]);
        canvas.Fill();
        canvas.Restore();
    }
}

void PosterBrushes::Firework(Canvas& canvas, Point centre, double radius, uint32_t colour) {
    constexpr int count = 16;
    for (int i = 0; i < count; ++i) {
        canvas.Save();
        canvas.Translate(centre.x, centre.y);
        canvas.Rotate(2 * pi * i / count);
        const double reach = radius * (i % 2 ? 0.72 : 1);
        Brushes::Shape(canvas,
                       {{radius * 0.2, 0}, {reach * 0.92, -radius * 0.035}, {reach * 0.92, radius * 0.035}},
                       colour);
        Brushes::Disc(canvas, reach, 0, radius * 0.055, i % 2 ? Palette::paper : colour);
        canvas.Restore();
    }
}

void PosterBrushes::Heading(Canvas& canvas, std::string_view title, double width) {
    Brushes::Shape(canvas, {{0, 0}, {width, 0}, {width - 16, 74}, {0, 74}}, Palette::signal);
    Brushes::Shape(canvas, {{0, 0}, {width, 0}, {width - 14, 65}, {0, 65}}, Palette::ink);
    if (!title.empty())
        Brushes::Write(canvas, Brushes::DisplayFont(), title, 28, 49, {.size = 44, .drop = 3});
}

void PosterBrushes::Card(Canvas& canvas, const Rectangle& box, double lean) {
    const auto plate = [&](double inset, uint32_t colour, double ink) {
        const double high = box.height - inset * 2;
        Brushes::Shape(
            canvas,
            Brushes::Slab(box.x + inset + lean * inset, box.y + inset, box.width - inset * 2, high, lean),
            colour, ink);
    };
    canvas.Save();
    canvas.Translate(6, 7);
    plate(0, Palette::ink, 2.5);
    canvas.Restore();
    plate(0, Palette::paper, 2.5);
    plate(5, Palette::ink, 0);
}
