// The brushes that paint bikes stand apart: the game links the others, and shall not carry the models.
#include "art/Strokes.h"
#include "art/menus/PosterBrushes.h"

// Paints five bikes, the rearmost first, so that a bike further ahead lies over the one behind it.
// The player, i = 0, comes last and on top at x.
void PosterBrushes::PassingPack(Canvas& canvas, double x) {
    constexpr double foot = 503, pitch = 88;
    for (size_t i = 5; i-- > 0;) {
        canvas.Save();
        // Every second bike stands 9 units higher, which makes two lanes: i = 1 is at x - 88 and
        // 494, i = 2 at x - 176 and 503.
        canvas.Translate(x - double(i) * pitch, foot - double(i % 2) * 9);
        Strokes::Contact(canvas, 36);
        for (const double height : {16, 30, 42})  // the wind behind it
            Brushes::Shape(canvas, {{-34, -height}, {-62 - height * 0.4, 1 - height}, {-34, 2 - height}},
                           Palette::paper, 0, 0.6);
        // The paints go by place in the pack, so bikePaints needs at least five.
        DrawBike(canvas, {.tuck = 0.8,
                          .turn = 84,
                          .pivot = 0.7,
                          .paint = Palette::bikePaints[i],
                          .scale = 36,
                          .line = 1.25,
                          .grain = 0.1,
                          .height = 1,
                          .light = {-0.3, 0.6, -0.7}});
        canvas.Restore();
    }
}

void PosterBrushes::BikeAt(Canvas& canvas, Point foot, const BikePicture& bike) {
    canvas.Save();
    canvas.Translate(foot.x, foot.y);
    DrawBike(canvas, bike);
    canvas.Restore();
}
