/*
 * Draws the flags, posts and floor lines for the two ends of a track, with y = 0 at the foot and
 * negative y upwards. The public functions only choose colours, words and sizes; DrawFlag,
 * DrawPost and DrawLine do the work for both ends, so a change to one of them shows at the start
 * and at the finish.
 */
#include "art/side/track/Flags.h"

#include <cmath>

#include "art/Figures.h"

using Brushes::Shape;
using Palette::gold, Palette::ink, Palette::paper, Palette::signal, Palette::skyBlue;
using Strokes::Points;

namespace {

constexpr uint32_t lightSteel = 0xd9d3ea, darkSteel = 0x8a80a6;
constexpr double line = 2.5;

void DrawPole(Canvas& canvas, double x, double height, double width) {
    const Point pole[]{{x, 0}, {x, -height}};
    Brushes::Pipe(canvas, pole, width, lightSteel, darkSteel, line);
}

// A cloth that the wind lifts; it has `first` alone, or `second` on every other square.
void DrawFlag(Canvas& canvas, double way, uint32_t first, uint32_t second, bool chequered) {
    constexpr int columns = 6, rows = 4, steps = 4;
    constexpr double square = 13, top = -168;
    // Turns cloth squares into points. The sine is 0 at column 0, so the cloth stays fixed at the
    // pole, and its swing grows with the column; way = -1 mirrors it to the left.
    const auto at = [way](double column, double row) {
        return Point{way * (3 + column * square),
                     top + row * square + std::sin(column * 1.15) * (1 + column)};
    };
    // Goes along the upper edge and back along the lower one. Patches that touch sample the same
    // curve at the same steps, so their edges agree.
    const auto patch = [&](int left, int right, int upper, int lower) {
        Points outline;
        for (int i = left * steps; i <= right * steps; ++i) outline.push_back(at(double(i) / steps, upper));
        for (int i = right * steps; i >= left * steps; --i) outline.push_back(at(double(i) / steps, lower));
        return outline;
    };
    Shape(canvas, patch(0, columns, 0, rows), first, line);
    // Chequered cloth gets the second colour where column + row is odd; plain cloth gets it as one
    // stripe along row 2.
    for (int column = 0; column < columns; ++column)
        for (int row = 0; row < rows; ++row)
            if (chequered ? (column + row) % 2 : row == 2)
                Shape(canvas, patch(column, column + 1, row, row + 1), second);
    // A faint fold over columns 2 to 4, laid on after the squares so that it darkens both colours.
    Shape(canvas, patch(2, 4, 0, rows), ink, 0, 0.16);
    DrawPole(canvas, 0, -top + 4, 5);
    Brushes::Disc(canvas, 0, top - 8, 6, gold, line);
}

// A board on a mast of lattice.
void DrawPost(Canvas& canvas, std::string_view word, uint32_t colour) {
    constexpr double height = 96, half = 11, bay = 24;
    Points lattice;
    // Five points, zigzagging from side to side; the last is at 4 * 24 = 96, exactly the height of
    // the mast.
    for (int i = 0; i * bay <= height; ++i) lattice.push_back({i % 2 ? half : -half, -i * bay});
    Figures::Beam(canvas, lattice, 2.5, darkSteel, 2);
    for (double x : {-half, half}) DrawPole(canvas, x, height, 5);

    // The same board in ink, 5 to the right and 5 lower, serves as the shadow of the coloured one.
    Shape(canvas, Brushes::Slab(-79, -height - 45, 156, 50), ink, line);
    Shape(canvas, Brushes::Slab(-84, -height - 50, 156, 50), colour, line);
    Shape(canvas, Brushes::Slab(-84, -height - 6, 156, 6), ink, 0, 0.3);
    Brushes::Write(canvas, Brushes::DisplayFont(), word, -4, -height - 15,
                   {.size = 36, .align = Brushes::Align::Centre, .ink = 2, .drop = 2.5});
}

// Paint across the ground's strip, slanted as it would be seen from the side.
void DrawLine(Canvas& canvas, int columns, uint32_t second) {
    constexpr int rows = 4;
    constexpr double width = 11, height = 7, top = -4, lean = 0.5;
    // Two columns give -11 - 14 = -25, four give -22 - 14 = -36. Each row above the lowest is then
    // moved 3.5 further right, to follow the slant.
    const double left = -columns * width / 2 - rows * height * lean;
    Shape(canvas, Brushes::Slab(left, top, columns * width, rows * height, lean), paper, 1.5);
    for (int row = 0; row < rows; ++row)
        for (int column = row % 2; column < columns; column += 2)
            Shape(canvas,
                  Brushes::Slab(left + column * width + (rows - 1 - row) * height * lean, top + row * height,
                                width, height, lean),
                  second);
}

}  // namespace

void Flags::DrawStartFlag(Canvas& canvas, int) {
    DrawFlag(canvas, -1, gold, paper, false);
}

void Flags::DrawEndFlag(Canvas& canvas, int) {
    DrawFlag(canvas, 1, paper, ink, true);
}

void Flags::DrawStartPost(Canvas& canvas, int) {
    DrawPost(canvas, "START", skyBlue);
}

void Flags::DrawFinishPost(Canvas& canvas, int) {
    DrawPost(canvas, "FINISH", signal);
}

void Flags::DrawStartLine(Canvas& canvas, int) {
    DrawLine(canvas, 2, skyBlue);
}

void Flags::DrawFinishLine(Canvas& canvas, int) {
    DrawLine(canvas, 4, ink);
}
