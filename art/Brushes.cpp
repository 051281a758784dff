/*
 * Each shape is first laid down as a path on the canvas and then painted, with ink first and
 * colour over it. Shape and Disc hand their path to Fill, while Pipe and Write draw the same path
 * several times, from the back layer to the front one. Halftone gathers its dots in one path, and
 * FadeIn sets a flat box against such dots. Changes of position, slant and line cap stand between
 * Save and Restore, so they don't reach the caller's next drawing.
 */
#include "art/Brushes.h"

#include <algorithm>
#include <cmath>

#include "platform/EmbeddedFiles.h"

namespace {

// Dots stand in a staggered grid whose gaps have their middles 0.5 of a pitch from the nearest
// dots. At 0.56, dots of size 1 therefore close the surface.
constexpr double dotRadius = 0.56;  // of a dot of size 1, as a share of the pitch

}  // namespace

void Brushes::Fill(Canvas& canvas, uint32_t fill, double ink, double alpha) {
    if (ink > 0) {
        canvas.SetColour(Palette::ink);
        // A stroke lies half on each side of the path, so twice the ink is needed; the fill then
        // covers the inner half. The path has to survive the stroke, because the fill uses it
        // again.
        canvas.StrokeKeep(ink * 2);
    }
    canvas.SetColour(fill, alpha);
    canvas.Fill();
}

void Brushes::Shape(Canvas& canvas, std::span<const Point> points, uint32_t fill, double ink, double alpha) {
    canvas.Polygon(points);
    Fill(canvas, fill, ink, alpha);
}

void Brushes::Shape(Canvas& canvas, std::initializer_list<Point> points, uint32_t fill, double ink,
                    double alpha) {
    // The explicit span picks the other overload; passing the list on as it is would call this one
    // again without end.
    Shape(canvas, std::span(points.begin(), points.size()), fill, ink, alpha);
}

void Brushes::Disc(Canvas& canvas, double x, double y, double radius, uint32_t fill, double ink,
                   double alpha) {
    canvas.Circle(x, y, radius);
    Fill(canvas, fill, ink, alpha);
}

void Brushes::Pipe(Canvas& canvas, std::span<const Point> points, double width, uint32_t lit, uint32_t dark,
                   double ink) {
    // With width 20 and ink 3 the layers are 26, 20 and 10 wide. The last is shifted right by 5,
    // so on an upright stem it covers just the right half.
    const auto line = [&](uint32_t colour, double size, double shift) {
        canvas.Save();
        canvas.Translate(shift, 0);
        canvas.Polyline(points);
        canvas.SetColour(colour);
        canvas.Stroke(size);
        canvas.Restore();
    };
    canvas.Save();
    canvas.SetCap(Canvas::Cap::Round);
    line(Palette::ink, width + ink * 2, 0);
    line(lit, width, 0);
    line(dark, width * 0.5, width * 0.25);
    canvas.Restore();
}

std::array<Point, 4> Brushes::Slab(double x, double y, double width, double height, double lean) {
    // Only the top edge moves: a slab 100 high with lean 0.21 has it 21 further right than the
    // bottom.
    const double shift = height * lean;
    return {{{x + shift, y}, {x + width + shift, y}, {x + width, y + height}, {x, y + height}}};
}

void Brushes::Halftone(Canvas& canvas, const Rectangle& box, uint32_t colour, const Dots& dots) {
    // Rows lie half a pitch apart, hence the 2. The loops run one step further, so dots stand on
    // the far edges too and reach beyond the box.
    const int rows = int(std::ceil(box.height / dots.pitch * 2)),
              columns = int(std::ceil(box.width / dots.pitch));
    for (int row = 0; row <= rows; ++row) {
        for (int column = 0; column <= columns; ++column) {
            const double x = box.x + (column + row % 2 * 0.5) * dots.pitch, y = box.y + row * dots.pitch / 2;
            const double t = dots.sideways ? (x - box.x) / box.width : (y - box.y) / box.height;
            // The clamp is for dots past the edge: in a box 90 wide with pitch 9, odd rows end at
            // 94.5, where t would be 1.05.
            const double size = dots.start + (dots.end - dots.start) * std::clamp(t, 0.0, 1.0);
            if (size > 0.04) canvas.Circle(x, y, size * dots.pitch * dotRadius);
        }
    }
    // One fill for all dots keeps a transparent colour even where they overlap.
    canvas.SetColour(colour, dots.alpha);
    canvas.Fill();
}

void Brushes::FadeIn(Canvas& canvas, const Rectangle& box, uint32_t colour, double fade, const Dots& dots) {
    Halftone(canvas, {box.x, box.y - fade, box.width, fade}, colour, dots);
    // Rows of dots that touch leave only specks: the flat colour begins midway between the first two.
    const double touching = std::sqrt(0.5) / 2 / dotRadius;  // the size of such dots
    // Rows start at 0 and pitch / 2, so this is midway, and each step leads to the next midway
    // point. With pitch 9, fade 90 and sizes 0 to 1, dots touch from size 0.63 and the loop stops
    // at 60.75. The flat colour then rises 29.25 above the box. If the dots never touch, it begins
    // at the box itself.
    double top = dots.pitch / 4;
    while (top < fade && dots.start + (dots.end - dots.start) * top / fade < touching) top += dots.pitch / 2;
    const double above = std::max(fade - top, 0.0);
    canvas.Rect(box.x, box.y - above, box.width, box.height + above);
    canvas.SetColour(colour);
    canvas.Fill();
}

const Font& Brushes::DisplayFont() {
    static const Font font(FindFile(EmbeddedFonts(), "LeagueSpartan-Black.otf").bytes);
    return font;
}

const Font& Brushes::LabelFont() {
    static const Font font(FindFile(EmbeddedFonts(), "BebasNeue-Bold.otf").bytes);
    return font;
}

double Brushes::Write(Canvas& canvas, const Font& font, std::string_view text, double x, double y,
                      const Lettering& style) {
    const double width = font.Width(text, style.size, style.spacing);
    const double left = style.align == Align::Left     ? x
                        : style.align == Align::Centre ? x - width / 2
                                                       : x - width;
    const auto stamp = [&](double shift, uint32_t colour, double ink) {
        canvas.Save();
        canvas.Translate(left + shift, y + shift);
        // Letters rise towards negative y, so this moves their tops right and leaves the base line
        // in place: 24 up gives 5 to the right at lean 0.21.
        canvas.Transform({1, 0, -style.lean, 1, 0, 0});
        font.Outline(canvas, text, 0, 0, style.size, style.spacing);
        canvas.SetColour(colour);
        if (ink > 0) canvas.StrokeKeep(ink * 2);
        canvas.Fill();
        canvas.Restore();
    };
    // Copies half a unit apart merge into a solid shadow, the farthest first: drop 3 gives six,
    // from 3 down to 0.5.
    for (int step = int(style.drop * 2); step > 0; --step) stamp(step / 2.0, style.dropColour, style.ink);
    if (style.ink > 0) stamp(0, Palette::ink, style.ink);
    stamp(0, style.colour, 0);
    return width;
}
