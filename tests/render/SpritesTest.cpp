#include <gtest/gtest.h>

#include <cmath>
#include <map>
#include <numbers>

#include "RecordedGpu.h"
#include "core/Config.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePageIncludes.h"
#include "render/TexturePackage/TexturePages.h"

namespace {

// A picture of 30 x 40 whose registration point lies 10 from the left and 20 from the top.
DisplayObjFrame SmallFrame(gpuTex& texture) {
    DisplayObjFrame frame;
    frame.xoffset = -10;
    frame.yoffset = -20;
    frame.sourceRect = {0, 0, 30, 40};
    frame.u0 = frame.v0 = 0;
    frame.u1 = frame.v1 = 1;
    frame.gpuTexture = &texture;
    frame.MakeVertexBuffer();
    return frame;
}

bool Overlap(const Rectangle& a, const Rectangle& b) {
    return a.x < b.Right() && b.x < a.Right() && a.y < b.Bottom() && b.y < a.Bottom();
}

}  // namespace

TEST(Sprites, TurnScaleAndMirrorAboutTheirRegistrationPoint) {
    const RecordedGpu device;
    gpuTex texture(32, 64);
    DisplayObjFrame frame = SmallFrame(texture), fine = SmallFrame(texture);
    fine.modifierScale = 2;
    fine.modifierOneOverScale = 0.5;
    const double quarter = std::numbers::pi / 2;
    Matrix3D moved;
    moved.Translate(100, 100);

    // Where the picture's top left and bottom right corners land.
    const struct {
        const char* what;
        std::function<void()> draw;
        Point topLeft, bottomRight;
    } cases[] = {
        {"plain", [&] { frame.RenderAt(100, 100); }, {90, 80}, {120, 120}},
        {"mirrored", [&] { frame.RenderAtXFlip(100, 100); }, {110, 80}, {80, 120}},
        {"turned", [&] { frame.RenderAtRot(100, 100, quarter); }, {120, 90}, {80, 120}},
        {"scaled", [&] { frame.RenderAtRotScaled(100, 100, 2); }, {80, 60}, {140, 140}},
        {"turned, scaled", [&] { frame.RenderAtRotScaled(100, 100, 2, quarter); }, {140, 80}, {60, 140}},
        {"speck", [&] { frame.RenderAtRotScaled(100, 100, 0); }, {99.99, 99.98}, {100.02, 100.02}},
        {"mirrored, scaled", [&] { frame.RenderAtRotScaled_Xflip(100, 100, 2); }, {120, 60}, {60, 140}},
        {"about a centre", [&] { frame.RenderAtRotScaled_Offset(100, 100, -5, 0, 2); }, {70, 60}, {130, 140}},
        {"by matrix", [&] { fine.RenderAtMatrix3D(moved); }, {95, 90}, {110, 110}},
    };
    for (const auto& c : cases) {
        gpu::StartRender();
        gpu::SetCurrentShader("normal");
        c.draw();
        gpu::EndRender();
        ASSERT_EQ(device->draws.size(), 1u) << c.what;
        const auto& corners = device->draws[0].corners;  // of two triangles
        EXPECT_NEAR(corners[0].x, c.topLeft.x, 0.001) << c.what;
        EXPECT_NEAR(corners[0].y, c.topLeft.y, 0.001) << c.what;
        EXPECT_NEAR(corners[4].x, c.bottomRight.x, 0.001) << c.what;
        EXPECT_NEAR(corners[4].y, c.bottomRight.y, 0.001) << c.what;
    }
}

TEST(Sprites, WithoutAPictureDrawNothing) {
    const RecordedGpu device;
    DisplayObj sprite;
    sprite.frames.resize(2);
    gpu::StartRender();
    gpu::SetCurrentShader("normal");
    for (int frame : {-1, 0, 1, 2}) sprite.RenderAtRotScaled(frame, 100, 100);
    gpu::EndRender();
    EXPECT_TRUE(device->draws.empty());
}

// The art as it is built into the game.
TEST(SpriteLayout, IsWrittenBackByteForByte) {
    const std::string_view layout = TexturePageIncludes::GetText("GraphicObjectsLayout.xml");
    GraphicObjects::Load(layout);
    ASSERT_GT(GraphicObjects::displayObjs.size(), 1u);
    EXPECT_TRUE(GraphicObjects::GetLayoutText() == layout);
}

class SpriteLayoutOf : public testing::TestWithParam<bool> {};
INSTANTIATE_TEST_SUITE_P(Each, SpriteLayoutOf, testing::Bool(),
                         [](const auto& game) { return game.param ? "RoadGame" : "SideViewGame"; });

TEST_P(SpriteLayoutOf, GivesEachFrameAPlaceOfItsOwn) {
    Config::isRoadGame = GetParam();
    TexturePages::Create();
    TexturePages::LoadGraphicObjectsForPreparing();
    std::map<int, std::vector<Rectangle>> pages;
    for (const auto& sprite : GraphicObjects::displayObjs)
        for (const DisplayObjFrame& frame : sprite->frames) {
            if (std::isnan(frame.u0)) continue;  // a character that the font lacks
            ASSERT_TRUE(frame.gpuTexture) << sprite->origName;
            const Rectangle place{frame.u0, frame.v0, frame.u1 - frame.u0, frame.v1 - frame.v0};
            EXPECT_TRUE(place.x >= 0 && place.y >= 0 && place.Right() <= 1 && place.Bottom() <= 1)
                << sprite->origName;
            const double detail = place.width * frame.gpuTexture->width / frame.sourceRect.width;
            EXPECT_DOUBLE_EQ(frame.v1 * frame.gpuTexture->height, frame.sourceRect.Bottom() * detail)
                << sprite->origName;
            for (const Rectangle& other : pages[frame.gpuTexPageIndex])
                ASSERT_FALSE(Overlap(place, other)) << sprite->origName;
            pages[frame.gpuTexPageIndex].push_back(place);
        }
    EXPECT_EQ(pages.size(), TexturePages::pages.size());
    GraphicObjects::InitOnce();
    TexturePages::InitOnce();
}
