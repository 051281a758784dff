/*
 * Paints the parts of which posters are made: grounds, rays, plates, framed windows and their
 * captions. Whole-page strokes count from the page's upper left corner, while windows, veils and
 * captions lie about the origin, so a caller moves the canvas first. Spotlight and Caption paint
 * far past a window's edges and rely on the clip that Window sets around its picture. The leaning
 * shapes of a window share one lean, which keeps their edges parallel.
 */
#include "art/menus/PosterBrushes.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Strokes.h"
#include "art/menus/Posters.h"

using std::numbers::pi;

namespace {

constexpr double cardLean = 0.12;

// A slab's x is its lower left corner, and its top is moved right by height * lean. Half of the
// whole breadth, lean included, therefore puts the middle at the origin: 100 x 50 starts at -53
// and ends at 53.
std::array<Point, 4> CentredSlab(double width, double height) {
    return Brushes::Slab(-(width + height * cardLean) / 2, -height / 2, width, height, cardLean);
}

}  // namespace

void PosterBrushes::Ground(Canvas& canvas, uint32_t colour) {
    canvas.Rect(0, 0, Posters::width, Posters::height);
    canvas.SetColour(colour);
    canvas.Fill();
}

// The rays are triangles that reach 1000 units out, more than the page's diagonal of about 950.
// With a count of 20 a ray is 9 degrees wide, and the next begins 18 degrees on.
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
    // A band runs from its edge down past the foot of the page, and the next one paints over its
    // lower part. That is why the edges must go from the top down, and why the sky needs one
    // colour more than there are edges.
    for (size_t i = 0; i < edges.size(); ++i) {
        Brushes::FadeIn(canvas, {0, edges[i], Posters::width, Posters::height}, place.sky[i + 1], 42,
                        {.pitch = 13, .start = 0.1, .end = 0.94});
    }
}

void PosterBrushes::Confetti(Canvas& canvas, const Rectangle& box, int count, int seed) {
    constexpr std::array colours{Palette::paper, Palette::signal, Palette::skyBlue, Palette::gold, 0xb65cffu};
    Dice dice(seed);
    for (int i = 0; i < count; ++i) {
        canvas.Save();
        canvas.Translate(box.x + box.width * dice.Next(), box.y + box.height * dice.Next());
        // Half a turn is enough, since a rectangle looks the same after it.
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
        // Odd rays are shorter: with a radius of 100 their sparks sit at 72, the others at 100.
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
    // Nine units less high than the plate beneath, so a strip of that shows along the foot. Both
    // right edges have the same slope.
    Brushes::Shape(canvas, {{0, 0}, {width, 0}, {width - 14, 65}, {0, 65}}, Palette::ink);
    if (!title.empty())
        Brushes::Write(canvas, Brushes::DisplayFont(), title, 28, 49, {.size = 44, .drop = 3});
}

void PosterBrushes::Card(Canvas& canvas, const Rectangle& box, double lean) {
    // The lower left corner moves in by the inset and a bit more, because the leaning side has
    // already gone lean * inset to the right at that height. An inset of 5 with a lean of 0.12
    // gives 5.6.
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

void PosterBrushes::Quiet(Canvas& canvas, uint32_t dots) {
    Ground(canvas, 0x2a1a4e);
    Rays(canvas, {120, -60}, 0x33215c, 26);
    Brushes::Halftone(canvas, {0, 330, Posters::width, 190}, dots,
                      {.pitch = 15, .start = 0, .end = 0.85, .alpha = 0.55});
}

void PosterBrushes::FootRoad(Canvas& canvas, const Place& place) {
    constexpr double top = 452, kerb = 34;
    const auto band = [&](double from, double to, uint32_t colour) {
        Brushes::Shape(canvas, {{0, from}, {Posters::width, from}, {Posters::width, to}, {0, to}}, colour);
    };
    band(top, Posters::height, place.road);
    band(top, top + 7, place.kerbLight);
    // The kerb's light strip is there already, so dark stones of 34 units with gaps of 34 are
    // enough.
    for (double x = 0; x < Posters::width; x += kerb * 2)
        Brushes::Shape(canvas, {{x + 5, top}, {x + kerb + 5, top}, {x + kerb, top + 7}, {x, top + 7}},
                       place.kerb);
}

void PosterBrushes::Window(Canvas& canvas, double width, double height, const std::function<void()>& draw) {
    // Must equal the inset of the dark plate in Card, or the picture would cover the frame or
    // leave a gap.
    constexpr double border = 5;
    Card(canvas, {-(width + height * cardLean) / 2, -height / 2, width, height}, cardLean);
    canvas.Save();
    canvas.Polygon(CentredSlab(width - 2 * border, height - 2 * border));
    canvas.Clip();
    draw();
    canvas.Restore();
}

void PosterBrushes::Veil(Canvas& canvas, double width, double height) {
    Brushes::Shape(canvas, CentredSlab(width, height), Palette::ink, 0, 0.62);
}

void PosterBrushes::Caption(Canvas& canvas, std::string_view text, double top, double height,
                            uint32_t plate) {
    // Two units higher than asked, to overlap what lies below.
    Brushes::Shape(canvas, Brushes::Slab(-Posters::width, top, Posters::width * 2, height + 2), plate);
    const double size = height * 0.88;
    // The text moves against top, so that it follows the window's lean: at a top of -50 it goes 6
    // right, less the fixed 3.
    Brushes::Write(canvas, Brushes::LabelFont(), text, -top * cardLean - 3, top + height / 2 + size * 0.35,
                   {.size = size, .align = Brushes::Align::Centre, .spacing = size * 0.04});
}

void PosterBrushes::Spotlight(Canvas& canvas, uint32_t colour, Point centre) {
    Brushes::Disc(canvas, centre.x, centre.y, Posters::width, colour);
    Rays(canvas, centre, Palette::Mix(colour, Palette::paper, 0.16), 14);
}
