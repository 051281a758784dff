/*
 * Draws keyboard keys as pictures. DrawArrow and DrawLettered both lay down a cap with DrawCap
 * first, then put the symbol or the letters on it, moved up by `face` to sit in the middle of the
 * raised front.
 */
#include "art/hud/Keys.h"

#include <algorithm>
#include <numbers>

#include "art/Brushes.h"

using Brushes::Shape;

namespace {

constexpr double half = 13, face = -2;  // the face lies above the key's front side

void DrawCap(Canvas& canvas, double halfWidth) {
    const auto rounded = [&](double bottom) {
        constexpr double pi = std::numbers::pi, radius = 4;
        canvas.Arc(halfWidth - radius, radius - half, radius, -pi / 2, 0);
        canvas.Arc(halfWidth - radius, bottom - radius, radius, 0, pi / 2);
        canvas.Arc(radius - halfWidth, bottom - radius, radius, pi / 2, pi);
        canvas.Arc(radius - halfWidth, radius - half, radius, pi, 1.5 * pi);
        canvas.ClosePath();
    };
    // The same outline is filled twice, the lighter one ending 4 units higher. That leaves the
    // key's front side showing below a face from -13 to 9, whose middle is at -2, the value of
    // `face`.
    rounded(half);
    Brushes::Fill(canvas, 0xbfae9f, 2.2);
    rounded(half + 2 * face);
    Brushes::Fill(canvas, Palette::paper);
}

}  // namespace

void Keys::DrawArrow(Canvas& canvas, Arrow arrow) {
    DrawCap(canvas, half);
    canvas.Save();
    canvas.Translate(0, face);
    // The order of Arrow matters: it runs clockwise from Up, a quarter turn a step. Right is 1,
    // which takes the tip from (0, -8) to (8, 0).
    canvas.Rotate(int(arrow) * std::numbers::pi / 2);
    Shape(canvas, {{0, -8}, {7, 0}, {2.4, 0}, {2.4, 7.5}, {-2.4, 7.5}, {-2.4, 0}, {-7, 0}}, Palette::ink);
    canvas.Restore();
}

void Keys::DrawLettered(Canvas& canvas, std::string_view letters) {
    constexpr double size = 21, margin = 8;
    // Short text keeps the square key, longer text widens it: letters 60 wide give half a width of
    // 38.
    DrawCap(canvas, std::max(half, Brushes::LabelFont().Width(letters, size) / 2 + margin));
    Brushes::Write(canvas, Brushes::LabelFont(), letters, 0, face + 7.5,
                   {.size = size, .colour = Palette::ink, .align = Brushes::Align::Centre, .lean = 0});
}
