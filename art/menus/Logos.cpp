#include "art/menus/Logos.h"

#include <numbers>

#include "art/Brushes.h"
#include "art/editions/Brands.h"

using Brushes::Shape;

namespace {

// A plate for a mark of 40 x 40 units and a name beside it.
void Plate(Canvas& canvas, std::string_view name, std::string_view role, uint32_t colour) {
    Shape(canvas, Brushes::Slab(-100, -26, 200, 60, 0.12), Palette::ink, 2.5);
    Shape(canvas, Brushes::Slab(-104, -31, 200, 60, 0.12), Palette::paper, 2.5);
    Shape(canvas, Brushes::Slab(-104, -31, 58, 60, 0.12), colour);
    Brushes::Write(canvas, Brushes::DisplayFont(), name, -38, 7,
                   {.size = 25, .colour = Palette::ink, .lean = 0.12});
    Brushes::Write(canvas, Brushes::LabelFont(), role, -38, 22,
                   {.size = 15, .colour = 0x6c6785, .spacing = 1, .lean = 0.12});
    canvas.Translate(-72, -1);
}

void DrawStudio(Canvas& canvas, const Brand& brand) {
    Plate(canvas, brand.word, brand.motto, brand.colour);
    brand.drawMark(canvas, 1);
}

}  // namespace

void Logos::DrawGristow(Canvas& canvas, int) {
    DrawStudio(canvas, Brands::Get("gristow"));
}

void Logos::DrawDuskwin(Canvas& canvas, int) {
    DrawStudio(canvas, Brands::Get("duskwin"));
}

void Logos::DrawCorlette(Canvas& canvas, int) {
    Plate(canvas, "CORLETTE", "ENGINE", Palette::gold);
    for (int i = 0; i < 8; ++i) {
        canvas.Save();
        canvas.Rotate(std::numbers::pi * i / 4);
        canvas.Rect(-4, -19, 8, 12);
        canvas.SetColour(Palette::ink);
        canvas.Fill();
        canvas.Restore();
    }
    Brushes::Disc(canvas, 0, 0, 14, Palette::ink);
    Brushes::Disc(canvas, 0, 0, 6, Palette::gold);
}
