#include "art/side/mechanisms/Movers.h"

#include "art/side/mechanisms/Hardware.h"

using namespace Hardware;
using Brushes::Disc, Brushes::Shape;
using Palette::ink, Palette::paper, Palette::signal;

void Movers::DrawTarget(Canvas& canvas, uint32_t colour) {
    Around(canvas, 4, [&](int) { Shape(canvas, Chamfered({16, -4, 10, 8}, 2), midSteel, 2); });
    Disc(canvas, 0, 0, 21, colour, line);
    Disc(canvas, 0, 0, 15, paper);
    Disc(canvas, 0, 0, 10, colour);
    Disc(canvas, 0, 0, 4.5, paper);
}

// A girder under a deck, with warning paint at both ends.
void Movers::DrawPlatform(Canvas& canvas, double width, uint32_t colour) {
    constexpr double end = 26;
    const double half = width / 2;
    Shape(canvas, Chamfered({-half, -12, width, 24}, 3), Shade(darkSteel), line);
    const int bays = int((width - 2 * end) / 24) * 2;
    Strokes::Points lattice;
    for (int i = 0; i <= bays; ++i)
        lattice.push_back({-half + end + (width - 2 * end) * i / bays, i % 2 ? 9.0 : -4.0});
    Figures::Beam(canvas, lattice, 2.5, midSteel);
    Figures::Box(canvas, -half + end, 8.5, width - 2 * end, 3.5, Shade(colour));
    for (double x : {-half + 1, half - end - 1}) Warning(canvas, {x, -3, end, 13}, Palette::gold, 12);
    Block(canvas, {-half, -12, width, 9}, colour, 2, 1.5);
}

void Movers::DrawSaw(Canvas& canvas) {
    Shape(
        canvas,
        Toothed({.count = 14, .root = 31, .tip = 41, .riseEnds = 0.8, .fallBegins = 0.85, .fallEnds = 0.86}),
        lightSteel, line);
    for (double from : {0.05, 0.55}) Slice(canvas, {}, 29, from, from + 0.2, midSteel);
    Disc(canvas, 0, 0, 14, signal, 2);
    Bolt(canvas, {}, 5);
}

void Movers::DrawGuide(Canvas& canvas) {
    Shape(canvas, {{0, -12}, {12, 0}, {0, 12}, {-12, 0}}, violet, 2);
    Disc(canvas, 0, 0, 3, ink);
}
