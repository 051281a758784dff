/*
 * Builds every sign from one chevron that points right, repeated, mirrored or turned upward as
 * `kind` asks.
 */
#include "art/hud/BendArrows.h"

#include "art/Brushes.h"

using Brushes::Shape;

namespace {

// Points to the right, its middle at the origin.
void DrawChevron(Canvas& canvas, uint32_t colour, uint32_t dark) {
    const Point outline[]{{-25, -31}, {-1, -31}, {26, 0}, {-1, 31}, {-25, 31}, {2, 0}};
    Shape(canvas, outline, colour, 5);
    Shape(canvas, {{26, 0}, {-1, 31}, {-25, 31}, {2, 0}}, dark);
}

}  // namespace

void BendArrows::Draw(Canvas& canvas, int kind) {
    canvas.Save();
    if (kind == 6) {
        canvas.Rotate(-1.5708);
        DrawChevron(canvas, Palette::paper, 0xe2cfb4);
        return canvas.Restore();
    }
    if (kind < 3) canvas.Scale(-1, 1);
    // Kinds 0 to 2 point left and 3 to 5 right, so kind 4 gives two chevrons.
    const int count = kind % 3 + 1;
    const bool sharp = count == 3;
    // Centres the row: three chevrons stand at -40, 0 and 40.
    canvas.Translate(-(count - 1) * 20.0, 0);
    for (int i = 0; i < count; ++i) {
        const bool tip = sharp && i == count - 1;
        DrawChevron(canvas, tip ? Palette::signal : Palette::gold, tip ? 0xc4253c : 0xf5a31c);
        canvas.Translate(40, 0);
    }
    canvas.Restore();
}
