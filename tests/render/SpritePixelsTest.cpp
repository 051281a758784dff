// Sprites without the GPU, as the editor draws and picks them.
#include <gtest/gtest.h>

#include "LoadedArt.h"
#include "core/Config.h"
#include "platform/Canvas.h"
#include "platform/Image.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TexturePackage/SpritesOnCanvas.h"

namespace {

constexpr uint32_t grey = 0xFF404040, darkRed = 0xFF800000;

// A darkRed picture of 4 x 4 about its middle.
DisplayObjFrame RedSquare() {
    DisplayObjFrame frame;
    frame.CreateStandalone(std::make_shared<Image>(4, 4, darkRed));
    frame.xoffset = frame.yoffset = -2;
    return frame;
}

double MeanDifference(const Bitmap& a, const Bitmap& b) {
    double sum = 0;
    for (size_t i = 0; i < a.pixels.size(); ++i)
        if (i % 4 != 3) sum += std::abs(a.pixels[i] - b.pixels[i]);
    return sum / double(a.pixels.size());
}

using SpritePixels = LoadedArt;

}  // namespace

TEST_F(SpritePixels, AreOnlyInTheDeveloperConfiguration) {
    DisplayObj& bike = *GraphicObjects::GetDisplayObjByName("player_base");
    EXPECT_FALSE(bike.GetBitmapData(7));
    Config::usedebug = true;
    ASSERT_TRUE(bike.GetBitmapData(7));
    EXPECT_EQ(bike.GetBitmapData(7)->Width(), bike.GetWidth(7));
    EXPECT_FALSE(bike.GetBitmapData(15));
}

// Of pages in all three formats.
TEST_F(SpritePixels, LookOnACanvasAsTheGpuDrawsThem) {
    Config::usedebug = true;
    const ColorTransform paint{1, 0.4, 0.2, 0.8};
    const auto draw = [&] {
        GraphicObjects::GetDisplayObjByName("sidetex")->RenderAt(0, 0, 0);
        GraphicObjects::GetDisplayObjByName("player_base")->RenderAtXFlip(3, 600, 300);
        GraphicObjects::GetDisplayObjByName("player_body")->RenderAtRotScaled(3, 300, 400, 1.5, 0.3, &paint);
        TextRenderer::RenderAt(0, 600, 440, "Ridgeburn");
    };
    const Bitmap byGpu = Picture(draw);
    Canvas canvas;
    {
        const SpritesOnCanvas redirection(canvas);
        draw();
    }
    Image onCanvas(800, 512, 0xFF000000);
    onCanvas.Draw(canvas);
    EXPECT_LT(MeanDifference(byGpu, onCanvas.ToBitmap()), 0.5);
    EXPECT_EQ(MeanDifference(byGpu, Picture(draw)), 0);
}

TEST(SpritesInBitmaps, LandAndBlendAsAsked) {
    DisplayObjFrame frame = RedSquare();
    const ColorTransform toBlue{0, 1, 1, 1, 0, 0, 200, 0};
    const struct {
        const char* what;
        std::function<void(Image&)> draw;
        int inside, outside;  // along the row y = 10
        uint32_t colour;
    } cases[] = {
        {"layer", [&](Image& to) { frame.RenderAtRotScaledLayer(to, 10, 10, 2); }, 12, 15, darkRed},
        {"additive", [&](Image& to) { frame.RenderAtRotScaledAdditive(to, 10, 10); }, 11, 12, 0xFFC04040},
        {"overlay", [&](Image& to) { frame.RenderAtRotScaledOverlay(to, 10, 10); }, 11, 12, 0xFF400000},
        {"about another point",
         [&](Image& to) { frame.RenderAtRotScaledWithOffset(to, 10, 10, 2, 0, &toBlue, 5, 0); }, 17, 9,
         0xFF0000C8},
        {"through a window",
         [&](Image& to) {
             frame.RenderAtRotScaled_SourceRect(to, 10, 10, 1, 0, nullptr, {0, 0, 2, 2}, -2, -2);
         },
         11, 12, darkRed},
    };
    for (const auto& c : cases) {
        Image target(24, 24, grey);
        c.draw(target);
        EXPECT_EQ(target.GetPixel(c.inside, 10), c.colour) << c.what;
        EXPECT_EQ(target.GetPixel(c.outside, 10), grey) << c.what;
    }
}

TEST(SpritesInBitmaps, HitWhereBothAreOpaque) {
    DisplayObjFrame frame = RedSquare();
    Image target(24, 24, 0xFE000000);
    target.SetPixel(10, 10, grey);
    for (const auto& [x, hits] : {std::pair{8, false}, {9, true}, {12, true}, {13, false}})
        EXPECT_EQ(frame.HitTestRotScaled(target, x, 10), hits) << x;
}
