// The side view's drawings, looked at closely.
#include <gtest/gtest.h>

#include "art/Library.h"
#include "platform/Canvas.h"

namespace {

// How many see-through pixels what is painted shuts in. The picture has an empty edge.
int CountShutIn(const Bitmap& picture) {
    const int pixels = picture.width * picture.height;
    const auto isClear = [&](int i) { return picture.pixels[size_t(i) * 4 + 3] < 128; };
    std::vector<bool> isOpen(size_t(pixels), false);
    std::vector<int> next{0};
    while (!next.empty()) {
        const int at = next.back();
        next.pop_back();
        if (at < 0 || at >= pixels || isOpen[size_t(at)] || !isClear(at)) continue;
        isOpen[size_t(at)] = true;
        for (int step : {-1, 1, -picture.width, picture.width}) next.push_back(at + step);
    }
    int count = 0;
    for (int i = 0; i < pixels; ++i) count += isClear(i) && !isOpen[size_t(i)];
    return count;
}

}  // namespace

TEST(SideArt, OfOneLengthLiesSideBySide) {
    Library::UseSideView();
    for (const auto& [clip, length] :
         std::initializer_list<std::pair<const char*, double>>{{"machine_panel", 200}, {"truss", 160}}) {
        Canvas canvas;
        Library::FindClip(clip)->draw(canvas, 0);
        EXPECT_GE(canvas.Bounds().x, -length / 2 - 0.01) << clip;
        EXPECT_LE(canvas.Bounds().Right(), length / 2 + 0.01) << clip;
    }
}

TEST(SideArt, KeepsNoSpecksInTheLettersThatPopUp) {
    constexpr double scale = 4;
    Library::UseSideView();
    for (std::string_view name : {"BoostStrengthPopup", "PlusSeconds", "StartRaceText"}) {
        const Clip& clip = *Library::FindClip(name);
        for (int frame = 0; frame < clip.frames; ++frame) {
            Canvas canvas;
            clip.draw(canvas, frame);
            const Rectangle box = canvas.Bounds();
            const Bitmap picture =
                canvas.Rasterise(int(box.width * scale) + 3, int(box.height * scale) + 3,
                                 {scale, 0, 0, scale, 1 - box.x * scale, 1 - box.y * scale});
            EXPECT_EQ(CountShutIn(picture), 0) << name << " " << frame;
        }
    }
}
