// The textures of the race repeat: whatever the rider sees must run on over their edges.
#include <gtest/gtest.h>

#include <cstdlib>

#include "art/Library.h"
#include "platform/Canvas.h"

namespace {

Bitmap Draw(const char* name, int frame, Rectangle area) {
    Canvas canvas;
    Library::FindClip(name)->draw(canvas, frame);
    EXPECT_EQ(canvas.Bounds(), area) << name << " " << frame;
    return canvas.Rasterise(int(area.width), int(area.height), {1, 0, 0, 1, -area.x, -area.y});
}

int Step(const uint8_t* a, const uint8_t* b) {
    return std::abs(a[0] - b[0]) + std::abs(a[1] - b[1]) + std::abs(a[2] - b[2]);
}

// How many rows change their colour from the right border to the left one.
int BreaksAcross(const Bitmap& picture) {
    int breaks = 0;
    for (int y = 0; y < picture.height; ++y)
        breaks += Step(picture.At(picture.width - 1, y), picture.At(0, y)) > 12;
    return breaks;
}

class Stage : public testing::TestWithParam<int> {};
INSTANTIATE_TEST_SUITE_P(All, Stage, testing::Range(0, 12));

TEST_P(Stage, HorizonJoinsRoundTheFullTurn) {
    const Bitmap horizon = Draw("roller_bg", GetParam(), {0, -512, 2048, 1024});
    EXPECT_LT(BreaksAcross(horizon), 80);  // a house may end there, but not a ridge or a ray
    for (size_t i = 3; i < horizon.pixels.size(); i += 4)
        ASSERT_EQ(horizon.pixels[i], 255) << "a hole in the sky";
}

// The game maps a whole page over the road, so each must be filled to its edges and no further.
TEST_P(Stage, RoadAndVergeFillTheirPages) {
    Draw("roadtex", GetParam(), {0, 0, 512, 512});
    const Bitmap verge = Draw("sidetex", GetParam(), {0, 0, 512, 512});
    EXPECT_LT(BreaksAcross(verge), 24) << "the verge repeats sideways";
}

}  // namespace
