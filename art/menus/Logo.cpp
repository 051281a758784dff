#include "art/menus/Logo.h"

#include <array>

#include "art/Brushes.h"

namespace {

constexpr std::string_view name = "RIDGEBURN";
constexpr double lean = 0.26, rise = -0.055;

// The letters as a path, on a base line through the origin.
void Letters(Canvas& canvas, double size) {
    canvas.Transform({1, 0, -lean, 1, 0, 0});
    Brushes::DisplayFont().Outline(canvas, name, 0, 0, size);
}

// Peaks between two edges, as a share of the letters' height and width.
void Ridge(Canvas& canvas, double width, double size, double height, double lift, uint32_t colour) {
    constexpr std::array<double, 19> peaks{0.10, 0.62, 0.30, 0.44, 0.08, 0.80, 0.42, 0.58, 0.16, 0.50,
                                           0.26, 0.92, 0.48, 0.66, 0.20, 0.56, 0.34, 0.84, 0.40};
    std::vector<Point> outline{{-20, 30}};
    for (size_t i = 0; i < peaks.size(); ++i)
        outline.push_back({width * (double(i) / (peaks.size() - 1) * 1.06 - 0.03),
                           -size * (lift + height * peaks[(i * 7 + size_t(lift * 50)) % peaks.size()])});
    outline.push_back({width + 20, 30});
    Brushes::Shape(canvas, outline, colour);
}

}  // namespace

void DrawLogo(Canvas& canvas, double size) {
    const double width = Brushes::DisplayFont().Width(name, size);
    canvas.Save();
    canvas.Rotate(rise);
    canvas.Translate(-width / 2 - size * lean * 0.34, size * 0.34);
    Brushes::Write(canvas, Brushes::DisplayFont(), name, 0, 0,
                   {.size = size,
                    .ink = size * 0.055,
                    .drop = size * 0.11,
                    .dropColour = Palette::signal,
                    .lean = lean});
    canvas.Save();
    Letters(canvas, size);
    canvas.Clip();
    Ridge(canvas, width, size, 0.26, 0.20, Palette::gold);
    Ridge(canvas, width, size, 0.20, 0.02, 0xff8a1c);
    canvas.Restore();
    canvas.Restore();
}
