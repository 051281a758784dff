// The strokes that all drawings share.
#include <gtest/gtest.h>

#include "Specks.h"
#include "art/Brushes.h"

TEST(Brushes, AColourThatFadesInLeavesNoSpecks) {
    constexpr int scale = 4, width = 80, flat = 10;
    struct Case {
        double fade;
        Brushes::Dots dots;
    };
    for (const auto& [fade, dots] : {Case{40, {.pitch = 16, .start = 0.12, .end = 0.92}},
                                     Case{26, {.pitch = 16, .start = 0, .end = 0.95}},
                                     Case{42, {.pitch = 13, .start = 0.1, .end = 0.94}},
                                     Case{90, {.pitch = 20, .start = 0, .end = 0.95}},
                                     Case{8, {.pitch = 8, .start = 0.3, .end = 0.95}}}) {
        Canvas canvas;
        Brushes::FadeIn(canvas, {0, 0, width, flat}, Palette::gold, fade, dots);
        const Bitmap picture =
            canvas.Rasterise(width * scale, int(fade + flat) * scale, {scale, 0, 0, scale, 0, fade * scale});
        EXPECT_EQ(CountSpecks(picture), 0) << "pitch " << dots.pitch << ", fade " << fade;
        EXPECT_LT(picture.At(int(dots.pitch) * scale / 2, 0)[3], 128) << "it begins in dots";
    }
}
