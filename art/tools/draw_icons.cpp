// Writes the icons of the programs' windows.
//   draw_icons ROAD.png SIDE.png EDITOR.png
#include "art/icon/GameIcon.h"
#include "platform/Canvas.h"

int main(int argc, char** argv) {
    if (argc != GameIcon::frames + 1) return 2;
    constexpr int pixels = 128;
    constexpr double scale = pixels / GameIcon::size;
    for (int frame = 0; frame < GameIcon::frames; ++frame) {
        Canvas canvas;
        GameIcon::Draw(canvas, frame);
        const Bitmap icon = canvas.Rasterise(pixels, pixels, {scale, 0, 0, scale, 0, 0});
        if (!icon.SavePng(argv[frame + 1])) return 1;
    }
}
