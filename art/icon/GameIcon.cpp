#include "art/icon/GameIcon.h"

#include <array>

#include "art/Brushes.h"
#include "art/bikes/BikePicture.h"
#include "art/menus/PosterBrushes.h"

// A few large shapes: it is still to be known at 32 pixels.
void GameIcon::Draw(Canvas& canvas, int) {
    constexpr double corner = 46;
    canvas.MoveTo(corner, 0);
    for (const auto& [x, y, turn] : {std::array{size - corner, corner, -1.0},
                                     {size - corner, size - corner, 0.0},
                                     {corner, size - corner, 1.0},
                                     {corner, corner, 2.0}})
        canvas.Arc(x, y, corner, turn * 1.5708, (turn + 1) * 1.5708);
    canvas.ClosePath();
    canvas.Clip();
    canvas.SetColour(0x5a2686);
    canvas.Rect(0, 0, size, size);
    canvas.Fill();
    PosterBrushes::Rays(canvas, {138, 110}, 0x7a3398, 16);
    Brushes::Disc(canvas, 138, 110, 96, Palette::gold);
    Brushes::Disc(canvas, 138, 110, 80, 0xffe9a0);
    Brushes::Shape(canvas, {{0, 178}, {size, 158}, {size, size}, {0, size}}, 0x413164);
    Brushes::Shape(canvas, {{0, 172}, {size, 152}, {size, 160}, {0, 180}}, Palette::paper);
    canvas.Translate(146, 204);
    BikePicture bike = PosterBrushes::oncomingBike;
    bike.scale = 116, bike.line = 1.2;
    DrawBike(canvas, bike);
}
