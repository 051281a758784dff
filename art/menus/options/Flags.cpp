#include "art/menus/options/Flags.h"

#include "art/Figures.h"
#include "art/menus/PosterBrushes.h"

using Brushes::Disc;
using Figures::Box;
using Palette::gold;
using Palette::paper;

namespace {

// The cloth, about the origin.
constexpr double width = 150, height = 92, left = -width / 2, top = -height / 2;
constexpr uint32_t red = 0xe42c34, blue = 0x2450b0, green = 0x1f9a56;

void Across(Canvas& canvas, std::initializer_list<uint32_t> colours) {
    double y = top;
    for (uint32_t colour : colours) {
        Box(canvas, left, y, width, height, colour);
        y += height / double(colours.size());
    }
}

void Upright(Canvas& canvas, std::initializer_list<uint32_t> colours) {
    double x = left;
    for (uint32_t colour : colours) {
        Box(canvas, x, top, width, height, colour);
        x += width / double(colours.size());
    }
}

void Cross(Canvas& canvas, double x, double thickness, uint32_t colour) {
    Box(canvas, x - thickness / 2, top, thickness, height, colour);
    Box(canvas, left, -thickness / 2, width, thickness, colour);
}

void Britain(Canvas& canvas) {
    Across(canvas, {blue});
    for (const auto& [thickness, colour] : {std::pair{18.0, paper}, {6.0, red}})
        for (const double side : {-1, 1})
            Figures::Beam(canvas, {{left, top * side}, {-left, -top * side}}, thickness, colour);
    Cross(canvas, 0, 30, paper);
    Cross(canvas, 0, 18, red);
}

void Shield(Canvas& canvas, double x) {
    Brushes::Shape(canvas, {{x - 9, -11}, {x + 9, -11}, {x + 9, 6}, {x, 13}, {x - 9, 6}}, red, 1.2);
    Brushes::Shape(canvas, {{x - 5, -7}, {x + 5, -7}, {x + 5, 4}, {x, 8}, {x - 5, 4}}, paper);
}

void Spain(Canvas& canvas) {
    Across(canvas, {red, gold, gold, red});
    Shield(canvas, -30);
}

void Portugal(Canvas& canvas) {
    Upright(canvas, {green, green, red, red, red});
    Disc(canvas, -15, 0, 21, gold);
    Shield(canvas, -15);
}

void Turkey(Canvas& canvas) {
    Across(canvas, {red});
    Disc(canvas, -20, 0, 25, paper);
    Disc(canvas, -13, 0, 20, red);
    canvas.Save();
    canvas.Translate(14, 0);
    canvas.Rotate(-0.314);
    Figures::Star(canvas, {0, 0}, 13, paper);
    canvas.Restore();
}

void Sweden(Canvas& canvas) {
    Across(canvas, {0x1f74bc});
    Cross(canvas, -20, 18, gold);
}

constexpr struct {
    std::string_view language;
    void (*draw)(Canvas&);
} flags[Flags::count] = {
    {"ENGLISH", Britain},
    {"ESPAÑOL", Spain},
    {"DEUTSCH",
     [](Canvas& canvas) {
         Across(canvas, {0x2c2438, red, gold});
     }},
    {"FRANÇAIS",
     [](Canvas& canvas) {
         Upright(canvas, {blue, paper, red});
     }},
    {"NEDERLANDS",
     [](Canvas& canvas) {
         Across(canvas, {red, paper, blue});
     }},
    {"PORTUGUÊS", Portugal},
    {"TÜRKÇE", Turkey},
    {"SVENSKA", Sweden},
    {"ITALIANO",
     [](Canvas& canvas) {
         Upright(canvas, {green, paper, red});
     }},
};

}  // namespace

void Flags::Draw(Canvas& canvas, int frame) {
    constexpr double caption = 32;
    PosterBrushes::Window(canvas, width + 10, height + caption + 10, [&] {
        canvas.Save();
        canvas.Transform({1, 0, -0.12, 1, 0, 0});
        canvas.Translate(0, -caption / 2);
        flags[frame].draw(canvas);
        for (const double x : {-42, 34})  // the folds of the cloth
            Brushes::Shape(canvas, Brushes::Slab(x - 16, top, 20, height, 0.2), Palette::ink, 0, 0.12);
        canvas.Restore();
        PosterBrushes::Caption(canvas, flags[frame].language, (height - caption) / 2, caption);
    });
}
