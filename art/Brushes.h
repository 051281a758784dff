// The few strokes from which all drawings are made: flat shapes with thick ink, slanted plates, print dots
// and lettering.
#pragma once
#include <array>
#include <span>
#include <string_view>
#include <vector>

#include "art/Palette.h"
#include "platform/Canvas.h"
#include "platform/Font.h"

namespace Brushes {

constexpr double slant = 0.21;  // of every slanted edge and letter: 12 degrees

// Fills the canvas's path; `ink` is the width of the outline around it, outside the shape.
void Fill(Canvas& canvas, uint32_t fill, double ink = 0, double alpha = 1);

// A flat polygon and a disc, filled so.
void Shape(Canvas& canvas, std::span<const Point> points, uint32_t fill, double ink = 0, double alpha = 1);
void Shape(Canvas& canvas, std::initializer_list<Point> points, uint32_t fill, double ink = 0,
           double alpha = 1);
void Disc(Canvas& canvas, double x, double y, double radius, uint32_t fill, double ink = 0, double alpha = 1);

// A round stem along points, with light on the left and shadow on the right.
void Pipe(Canvas& canvas, std::span<const Point> points, double width, uint32_t lit, uint32_t dark,
          double ink = 3);

// The slanted box of all panels and buttons; its lower left corner stands at (x, y + height).
std::array<Point, 4> Slab(double x, double y, double width, double height, double lean = slant);

// Print dots that grow from `start` to `end` (0 to 1, the share of the pitch) down the box, or across it.
struct Dots {
    double pitch = 9, start = 0, end = 1, alpha = 1;
    bool sideways = false;
};
void Halftone(Canvas& canvas, const Rectangle& box, uint32_t colour, const Dots& dots = {});

// A flat box that fades in: above it, dots of its colour grow over a height of `fade`.
void FadeIn(Canvas& canvas, const Rectangle& box, uint32_t colour, double fade, const Dots& dots);

// The two typefaces: titles, places and signs; buttons, numbers and small print.
const Font& DisplayFont();
const Font& LabelFont();

enum class Align { Left, Centre, Right };

struct Lettering {
    double size = 24;
    uint32_t colour = Palette::paper;
    Align align = Align::Left;
    double ink = 0;   // outline around the letters
    double drop = 0;  // length of the hard shadow to the lower right
    uint32_t dropColour = Palette::ink;
    double spacing = 0;
    double lean = slant;
};
// Writes one line on the base line y and returns its width.
double Write(Canvas& canvas, const Font& font, std::string_view text, double x, double y,
             const Lettering& style);

}  // namespace Brushes
