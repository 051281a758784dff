// The strokes that all drawings share.
#include <gtest/gtest.h>

#include <vector>

#include "art/Brushes.h"

namespace {

// How many pixels are bare though nothing leads to them from above.
int CountSpecks(const Bitmap& picture) {
    const auto isBare = [&](int x, int y) { return picture.At(x, y)[3] < 128; };
    std::vector<char> reached(size_t(picture.width) * size_t(picture.height));
    std::vector<std::pair<int, int>> edge;
    const auto reach = [&](int x, int y) {
        if (x < 0 || y < 0 || x >= picture.width || y >= picture.height || !isBare(x, y)) return;
        char& here = reached[size_t(y) * size_t(picture.width) + size_t(x)];
        if (!here) edge.push_back({x, y});
        here = 1;
    };
    for (int x = 0; x < picture.width; ++x) reach(x, 0);
    while (!edge.empty()) {
        const auto [x, y] = edge.back();
        edge.pop_back();
        reach(x - 1, y), reach(x + 1, y), reach(x, y - 1), reach(x, y + 1);
    }
    int specks = 0;
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x)
            specks += isBare(x, y) && !reached[size_t(y) * size_t(picture.width) + size_t(x)];
    return specks;
}

}  // namespace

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
