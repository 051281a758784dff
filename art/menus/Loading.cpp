#include "art/menus/Loading.h"

#include "art/menus/Logo.h"
#include "art/menus/PosterBrushes.h"

void Loading::DrawPage(Canvas& canvas, int) {
    canvas.Rect(0, 0, 800, 512);
    canvas.Clip();
    PosterBrushes::Ground(canvas, 0x2a1a4e);
    PosterBrushes::Rays(canvas, {400, 220}, 0x33215c, 26);
    Brushes::Halftone(canvas, {0, 330, 800, 190}, Palette::signal,
                      {.pitch = 15, .start = 0, .end = 0.85, .alpha = 0.55});
    canvas.Translate(400, 220);
    DrawLogo(canvas, 126);
}

void Loading::DrawBar(Canvas& canvas, int frame) {
    constexpr double width = 420, height = 24;
    Brushes::Shape(canvas, Brushes::Slab(4, 5, width, height), Palette::ink, 3);
    Brushes::Shape(canvas, Brushes::Slab(0, 0, width, height), Palette::ink, 3);
    const double filled = width * (frame + 1) / steps;
    Brushes::Shape(canvas, Brushes::Slab(0, 0, filled, height), Palette::gold);
    Brushes::Shape(canvas, Brushes::Slab(0, height * 0.7, filled, height * 0.3), 0xf08a1c);
}
