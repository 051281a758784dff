/*
 * Draws small signs out of flat shapes, darker layers first where they serve as shadows. Burst,
 * Star and Padlock grow with the radius they are given, while Go and the count plates have fixed
 * sizes. ScorePanel is just two count plates side by side.
 */
#include "art/menus/Badges.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/Brushes.h"
#include "art/menus/Icons.h"

using std::numbers::pi;

namespace {

constexpr uint32_t amber = 0xf08a1c;  // gold in the shade

// The canvas is moved rather than the points, so a shadow can use the very outline of the shape
// that goes over it.
void Moved(Canvas& canvas, double dx, double dy, std::span<const Point> points, uint32_t colour, double ink) {
    canvas.Save();
    canvas.Translate(dx, dy);
    Brushes::Shape(canvas, points, colour, ink);
    canvas.Restore();
}

}  // namespace

void Badges::Burst(Canvas& canvas, std::string_view word, double radius) {
    std::vector<Point> burst;
    // Points 15 degrees apart alternate between 0.94 and 1.2 of the radius, which makes twelve
    // spikes.
    for (int i = 0; i < 24; ++i) {
        const double reach = radius * (i % 2 ? 1.2 : 0.94);
        burst.push_back({std::cos(pi * i / 12) * reach, std::sin(pi * i / 12) * reach});
    }
    Moved(canvas, 2, 3, burst, Palette::ink, 2);
    Brushes::Shape(canvas, burst, Palette::signal, 2.2);
    // Longer words get smaller letters: with a radius of 20, three letters are 18.3 high and six
    // 9.2. Shorter words count as three, which limits their size and keeps an empty word from
    // dividing by zero.
    const double size = radius * 2.5 / double(std::max<size_t>(word.size(), 3)) * 1.1;
    Brushes::Write(canvas, Brushes::LabelFont(), word, 1, size * 0.345,
                   {.size = size, .align = Brushes::Align::Centre, .spacing = 0.4, .lean = 0.12});
}

void Badges::Star(Canvas& canvas, double radius, bool lit) {
    // Even corners are tips, odd ones the notches between them, 36 degrees apart. Corner 0 points
    // straight up.
    const auto corner = [&](int i) {
        const double angle = -pi / 2 + pi * i / 5, reach = i % 2 ? radius * 0.48 : radius;
        return Point{std::cos(angle) * reach, std::sin(angle) * reach};
    };
    std::vector<Point> star;
    for (int i = 0; i < 10; ++i) star.push_back(corner(i));
    const uint32_t light = lit ? Palette::gold : Palette::Mix(Palette::ink, Palette::paper, 0.30);
    const uint32_t shade = lit ? amber : Palette::Mix(Palette::ink, Palette::paper, 0.19);
    // The outline follows the size but stays at 1.6 or more: a radius of 20 gives 2.8, one of 10
    // would give only 1.4.
    Brushes::Shape(canvas, star, light, std::max(1.6, radius * 0.14));
    // Shades the half of each point that comes after its tip, clockwise, so the star looks folded.
    for (int i = 0; i < 10; i += 2) Brushes::Shape(canvas, {{0, 0}, corner(i), corner(i + 1)}, shade);
}

void Badges::Padlock(Canvas& canvas, double r) {
    // The same arc twice, wide in ink and then narrow in paper, leaves an ink rim of 0.23 r on
    // both sides of the shackle.
    for (const auto& [colour, width] : {std::pair{Palette::ink, 0.80}, {Palette::paper, 0.34}}) {
        canvas.SetColour(colour);
        canvas.Arc(0, -r * 0.62, r * 0.62, pi, 0);
        canvas.Stroke(r * width);
    }
    Brushes::Shape(canvas, {{-r, -r * 0.45}, {r, -r * 0.45}, {r, r}, {-r, r}}, Palette::gold, r * 0.2);
    Brushes::Shape(canvas, {{r * 0.2, -r * 0.45}, {r, -r * 0.45}, {r, r}, {r * 0.2, r}}, amber);
    Brushes::Disc(canvas, 0, r * 0.12, r * 0.24, Palette::ink);
    Brushes::Shape(canvas,
                   {{-r * 0.1, r * 0.1}, {r * 0.1, r * 0.1}, {r * 0.17, r * 0.66}, {-r * 0.17, r * 0.66}},
                   Palette::ink);
}

void Badges::Go(Canvas& canvas, std::string_view word) {
    constexpr double width = 84, height = 32;
    // A slanted plate is wider than `width` by its lean, so both are halved to bring the middle to
    // the origin.
    const double left = -(width + height * Brushes::slant) / 2;
    Brushes::Shape(canvas, Brushes::Slab(left + 3, -height / 2 + 4, width, height), Palette::ink, 2.5);
    Brushes::Shape(canvas, Brushes::Slab(left, -height / 2, width, height), Palette::signal, 2.5);
    canvas.Save();
    canvas.Translate(-26, 0);
    // Shears the icon to the plate's slant: what lies above its middle moves right, what lies
    // below moves left.
    canvas.Transform({1, 0, -Brushes::slant, 1, 0, 0});
    canvas.Scale(8.5, 8.5);
    Icons::Forward(canvas, Palette::paper);
    canvas.Restore();
    Brushes::Write(canvas, Brushes::LabelFont(), word, -11, 9.2, {.size = 27, .spacing = 1});
}

void Badges::CountPlate(Canvas& canvas, double left, uint32_t edge) {
    constexpr double width = 142;
    Brushes::Shape(canvas, Brushes::Slab(left + 3, 4, width, 32), Palette::ink, 0, 0.5);
    Brushes::Shape(canvas, Brushes::Slab(left, 0, width, 32), Palette::ink);
    Brushes::Shape(canvas, Brushes::Slab(left, 0, 8, 32), edge);
}

void Badges::ScorePanel(Canvas& canvas) {
    CountPlate(canvas, 0, Palette::signal);
    // The second plate starts at 150, 8 after the end of the first, which is 142 wide.
    CountPlate(canvas, 150, Palette::gold);
}
