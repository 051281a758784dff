#include "art/menus/Logos.h"

#include <numbers>

#include "art/Brushes.h"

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

}  // namespace

void Logos::DrawMaker(Canvas& canvas, int frame) {
    const bool ours = frame == 0;
    Shape(canvas, Brushes::Slab(-58, -14, 112, 30), Palette::ink, 0, 0.5);
    Shape(canvas, Brushes::Slab(-61, -17, 112, 30), Palette::ink);
    // A wheel with a tail: the first letter of the name.
    canvas.SetColour(ours ? Palette::gold : Palette::skyBlue);
    canvas.Circle(-40, -2, 7.5);
    canvas.Stroke(4.5);
    Shape(canvas, {{-40, 1}, {-36, -1}, {-27, 9}, {-33, 10}}, ours ? Palette::gold : Palette::skyBlue);
    Brushes::Write(canvas, Brushes::LabelFont(), ours ? "QUORVEL" : "SORBEND", -22, 6,
                   {.size = 22, .spacing = 1.2});
}

void Logos::DrawGristow(Canvas& canvas, int) {
    Plate(canvas, "GRISTOW", "GAME DESIGN", 0x35b08a);
    Shape(canvas, {{-20, 18}, {-8, -8}, {-2, 2}, {6, -16}, {20, 18}}, Palette::ink);
    Shape(canvas, {{6, -16}, {10, -6}, {5, -2}, {2, -7}}, Palette::paper);
}

void Logos::DrawDuskwin(Canvas& canvas, int) {
    Plate(canvas, "DUSKWIN", "PICTURES", 0x7a4ad0);
    canvas.Arc(0, 6, 15, std::numbers::pi, 0);
    canvas.SetColour(Palette::gold);
    canvas.Fill();
    for (int i = 0; i < 3; ++i) {
        canvas.Rect(-20 + i * 4, 8 + i * 5, 40 - i * 8, 3);
        canvas.SetColour(Palette::ink);
        canvas.Fill();
    }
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
