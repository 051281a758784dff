#include <gtest/gtest.h>

#include <array>
#include <set>
#include <vector>

#include "RecordedGpu.h"
#include "core/Utils.h"
#include "render/gpuPostProcess.h"

namespace {

class RendererTest : public testing::Test {
protected:
    void SetUp() override {
        first.SetPicture(Bitmap(4, 4));
        second.SetPicture(Bitmap(4, 4));
    }
    void TearDown() override {
        gpu::pauseRender = false;
        gpu::SetVisible(true);
    }

    static void StartSprites() {
        gpu::StartRender();
        gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
        gpu::SetCurrentShader("colormul");
    }
    static void DrawAt(gpuTex& page, int x) { gpu::RenderRectangle(&page, x, 0, 1, 1); }

    // The left edge of every quad, in the order in which the GPU draws them.
    std::vector<int> Order() const {
        std::vector<int> order;
        for (const auto& draw : device->draws)
            for (size_t i = 0; i < draw.corners.size(); i += 6) order.push_back(int(draw.corners[i].x));
        return order;
    }

    RecordedGpu device;
    gpuTex first{4, 4, TextureFormat::Bgra, 0}, second{4, 4, TextureFormat::Bgra, 1};
};

}  // namespace

TEST_F(RendererTest, DrawsManySpritesOfAPageInFewCalls) {
    for (auto [sprites, calls] : {std::pair{0, 0}, {1, 1}, {1000, 1}, {2730, 1}, {2731, 2}, {3000, 2}}) {
        StartSprites();
        for (int i = 0; i < sprites; ++i) DrawAt(first, i);
        gpu::EndRender();
        EXPECT_EQ(device->draws.size(), size_t(calls)) << sprites << " sprites";
        const std::vector<int> order = Order();
        ASSERT_EQ(order.size(), size_t(sprites));
        for (int i = 0; i < sprites; ++i) ASSERT_EQ(order[size_t(i)], i);
    }
    EXPECT_EQ(device->presents, 6);
}

TEST_F(RendererTest, AllFilledRectanglesShareOneTexture) {
    std::set<unsigned> textures;
    for (int frame = 0; frame < 3; ++frame) {
        gpu::StartRender();
        Utils::FillRectangle({0, 0, 9, 9}, 0xffff0000);
        gpu::EndRender();
        textures.insert(device->draws.at(0).texture);
    }
    EXPECT_EQ(textures.size(), 1u);
}

TEST_F(RendererTest, StartsANewCallOnlyWhenSomethingIsDrawnDifferently) {
    StartSprites();
    DrawAt(first, 0);
    gpu::SetCurrentShader("normal");  // nothing is drawn with it
    gpu::SetCurrentShader("colormul");
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_NONE);
    DrawAt(first, 1);
    DrawAt(second, 2);
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    DrawAt(second, 3);
    gpu::SetCurrentShader("normal");
    DrawAt(second, 4);
    gpu::EndRender();

    ASSERT_EQ(device->draws.size(), 4u);
    EXPECT_EQ(device->draws[0].corners.size(), 12u);
    EXPECT_NE(device->draws[0].texture, device->draws[1].texture);
    EXPECT_TRUE(device->draws[1].alphaBlending);
    EXPECT_FALSE(device->draws[2].alphaBlending);
    EXPECT_NE(device->draws[2].fragmentStage, device->draws[3].fragmentStage);
    EXPECT_EQ(Order(), (std::vector{0, 1, 2, 3, 4}));
}

TEST_F(RendererTest, DrawsTheSameThroughFastMemory) {
    constexpr unsigned indices[] = {2, 0, 1};
    constexpr double positions[] = {7, 0, 1, 8, 0, 1, 9, 5, 1};
    constexpr double extras[15] = {};
    for (const bool fast : {true, false}) {
        gpu::useFastMem = fast;
        StartSprites();
        DrawAt(first, 3);
        gpu::RenderTriangleList({}, &first, indices, positions, extras);
        gpu::EndRender();
        std::vector<float> xs;
        for (const GpuVertex& corner : device->draws.at(0).corners) xs.push_back(corner.x);
        EXPECT_EQ(xs, (std::vector<float>{3, 4, 3, 4, 4, 3, 9, 7, 8})) << fast;
    }
}

TEST_F(RendererTest, TintsByMultipliers) {
    const ColorTransform none, darkRed{.redMultiplier = 0.75, .redOffset = 50},
        beyond{.redMultiplier = 3, .greenMultiplier = -1};
    for (auto [tint, colour] : std::initializer_list<std::pair<const ColorTransform*, uint32_t>>{
             {nullptr, 0x7F7F7F7F}, {&none, 0x80808080}, {&darkRed, 0x80808060}, {&beyond, 0x808000FF}}) {
        StartSprites();
        gpu::RenderRectangle_Color(&first, 0, 0, 1, 1, 0, 0, 1, 1, tint);
        gpu::EndRender();
        EXPECT_EQ(device->draws.at(0).corners.at(0).colour, colour);
    }
}

TEST_F(RendererTest, DrawsAListLargerThanABufferWhole) {
    constexpr int triangles = 6000;
    std::vector<double> positions, extras;
    std::vector<unsigned> indices;
    for (int i = 0; i < triangles * 3; ++i) {
        positions.insert(positions.end(), {double(i), 0, 0});
        extras.insert(extras.end(), {0, 0, 1, 1, 1});
        indices.push_back(unsigned(i));
    }
    Matrix3D moved;
    moved.Translate(5, 0);
    StartSprites();
    DrawAt(first, 0);
    gpu::RenderTriangleList(moved, &first, indices, positions, extras);
    gpu::EndRender();

    std::vector<float> drawn;
    for (const auto& draw : device->draws)
        for (const GpuVertex& corner : draw.corners) drawn.push_back(corner.x);
    ASSERT_EQ(drawn.size(), size_t(6 + triangles * 3));
    for (int i = 0; i < triangles * 3; ++i) ASSERT_EQ(drawn[size_t(6 + i)], float(i + 5));
}

TEST_F(RendererTest, PutsPreBuiltListsAndOverlaysOnTopOfWhatCameBefore) {
    const std::array<Point, 7> points{{{1, 0}, {2, 0}, {1, 1}, {2, 0}, {2, 1}, {1, 1}, {9, 9}}};
    const int list = gpu::MakeIndieTriangleList(points, points);
    StartSprites();
    DrawAt(first, 0);
    gpu::RenderPreUploadedTriangleList1({}, &first, gpu::GetTriangleList(list));
    DrawAt(first, 2);
    gpuPostProcess::ApplyEffect_ColorMult(1, 0, 0, 0.5);
    gpu::SetCurrentShader("colormul");
    DrawAt(first, 3);
    gpu::EndRender();
    EXPECT_EQ(Order(), (std::vector{0, 1, 2, 0, 3}));
}

TEST_F(RendererTest, KeepsTheListsOfALevelUntilItEnds) {
    const std::array<Point, 3> points{{{0, 0}, {1, 0}, {0, 1}}};
    const int old = gpu::MakeIndieTriangleList(points, points);
    const std::array<unsigned, 6> indices{0, 1, 2, 1, 3, 2};
    const std::array<double, 12> corners{0, 0, 1, 2, 0, 1, 0, 2, 1, 2, 2, 1};
    const std::array<double, 20> extras{};
    gpu::StartCreateDobjVertexBuffer();
    for (int x : {10, 20}) {
        Matrix3D place;
        place.Translate(x, 0);
        const ColorTransform faded{.alphaOffset = -128};
        gpu::AppendTriangleListToDobjVertexBuffer(place, indices, corners, extras,
                                                  x == 20 ? &faded : nullptr);
    }
    const int sprites = gpu::FinishCreateDobjVertexBuffer();
    EXPECT_EQ(sprites, old + 1);

    StartSprites();
    gpu::RenderPreUploadedTriangleList1({}, &first, gpu::GetTriangleList(sprites));
    gpu::RenderPreUploadedTriangleList1_WithRange(0, 0, &first, gpu::GetTriangleList(sprites), 6, 2);
    gpu::RenderPreUploadedTriangleList1_WithRange(0, 0, &first, gpu::GetTriangleList(sprites), 6, 3);
    gpu::EndRender();
    EXPECT_EQ(Order(), (std::vector{10, 20, 20}));  // a range beyond the end draws nothing
    EXPECT_EQ(device->draws[0].corners[0].colour, 0xFFFFFFFF);
    EXPECT_EQ(device->draws[0].corners[6].colour, 0x7FFFFFFF);

    gpu::ReleaseTriangleLists();
    EXPECT_GT(gpu::MakeIndieTriangleList(points, points), sprites);
    for (int ended : {-1, old, sprites}) {
        StartSprites();
        gpu::RenderPreUploadedTriangleList1({}, &first, gpu::GetTriangleList(ended));
        gpu::EndRender();
        EXPECT_TRUE(device->draws.empty());
    }
}

TEST_F(RendererTest, MakesTexturesOnFirstUseAndEndsThemWithTheirOwner) {
    auto third = std::make_unique<gpuTex>(4, 4);
    third->SetPicture(Bitmap(4, 4));
    EXPECT_TRUE(device->textures.empty());
    for (int frame = 0; frame < 2; ++frame) {
        StartSprites();
        DrawAt(*third, 0);
        gpu::EndRender();
        EXPECT_EQ(device->textures.size(), 1u);
    }
    third.reset();
    EXPECT_TRUE(device->textures.empty());
}

TEST_F(RendererTest, DrawsNothingWhileNoPictureIsWanted) {
    const auto drawFrame = [&] {
        device->presents = 0;
        device->draws.clear();
        StartSprites();
        DrawAt(first, 0);
        gpuPostProcess::ApplyEffect_ColorMult(1, 1, 1, 1);
        gpu::EndRender();
        return device->presents + int(device->draws.size());
    };
    gpu::pauseRender = true;
    EXPECT_EQ(drawFrame(), 0);
    gpu::pauseRender = false;
    device->pictureIsDue = false;
    EXPECT_EQ(drawFrame(), 0);
    device->pictureIsDue = true;
    gpu::SetVisible(false);
    EXPECT_EQ(drawFrame(), 0);
    gpu::SetVisible(true);
    EXPECT_EQ(drawFrame(), 3);

    device->draws.clear();
    DrawAt(first, 0);  // outside of a frame
    gpu::StartRender();
    DrawAt(first, 0);  // no program selected
    gpu::SetCurrentShader("no such program");
    DrawAt(first, 0);
    gpu::EndRender();
    EXPECT_TRUE(device->draws.empty());
}

TEST_F(RendererTest, RecordsWhichPagesEachFrameHasBound) {
    gpu::recordTextureUsage = true;
    for (gpuTex* later : {&first, &second}) {
        StartSprites();
        DrawAt(first, 0);
        DrawAt(*later, 1);
        gpu::EndRender();
    }
    EXPECT_EQ(gpu::perFrameTextureUsage, (std::vector<std::vector<int>>{{first.id}, {first.id, second.id}}));
}
