#include "art/menus/Loading.h"

#include "art/menus/Logo.h"
#include "art/menus/PosterBrushes.h"

void Loading::DrawGround(Canvas& canvas) {
    canvas.Rect(0, 0, 800, 512);
    canvas.Clip();
    PosterBrushes::Ground(canvas, 0x2a1a4e);
    PosterBrushes::Rays(canvas, {400, 220}, 0x33215c, 26);
    Brushes::Halftone(canvas, {0, 330, 800, 190}, Palette::signal,
                      {.pitch = 15, .start = 0, .end = 0.85, .alpha = 0.55});
}

void Loading::DrawPage(Canvas& canvas, int) {
    DrawGround(canvas);
    canvas.Translate(400, 220);
    DrawLogo(canvas, nameSize);
}

void Loading::DrawTrack(Canvas& canvas) {
    Brushes::Shape(canvas, Brushes::Slab(4, 5, barWidth, barHeight), Palette::ink, 3);
    Brushes::Shape(canvas, Brushes::Slab(0, 0, barWidth, barHeight), Palette::ink, 3);
}

void Loading::DrawFill(Canvas& canvas, double share) {
    Brushes::Shape(canvas, Brushes::Slab(0, 0, barWidth * share, barHeight), Palette::gold);
    Brushes::Shape(canvas, Brushes::Slab(0, barHeight * 0.7, barWidth * share, barHeight * 0.3), 0xf08a1c);
}

void Loading::DrawBar(Canvas& canvas, int frame) {
    DrawTrack(canvas);
    DrawFill(canvas, (frame + 1.0) / steps);
}
