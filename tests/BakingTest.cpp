/*
 * Tests the way from drawings to texture pages: how frames are cut, packed, saved and loaded
 * again, and how colours spread into clear texels. The packing tests add frames under a rule, call
 * PackFrames and check the frames and pages that result. GraphicObjects and TexturePages hold
 * static state that outlasts a test, so the fixture empties them before each one.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <random>

#include "TemporaryFolder.h"
#include "platform/Canvas.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/TexturePackage/baking/BakedFolder.h"
#include "render/TexturePackage/baking/ColourBleed.h"
#include "render/TexturePackage/baking/RasterCache.h"

namespace fs = std::filesystem;

namespace {

// Makes a one-frame clip that fills a rectangle. The drawing captures by value, since it runs
// after the parameters are gone, and it ignores its number, so added frames look alike.
LibraryClip Box(const std::string& name, const Rectangle& box, uint32_t colour = 0xFF0000) {
    return {name, 1, [=](Canvas& canvas, int) {
                canvas.Rect(box.x, box.y, box.width, box.height);
                canvas.SetColour(colour);
                canvas.Fill();
            }};
}

class Baking : public testing::Test {
protected:
    void SetUp() override { StartAnew(); }

    static void StartAnew() {
        GraphicObjects::InitOnce();
        TexturePages::pages.clear();
        TexturePages::dobjFrames.clear();
        TexturePages::problems.clear();
    }

    // Bakes the same three drawings from scratch into the fixture's folder and returns how many
    // pages were reported as changed. Only the sun's colour varies between calls, which shows what
    // one changed drawing costs.
    int Bake(uint32_t colour) {
        StartAnew();
        GraphicObjects::Add(Box("sun", {0, 0, 60, 60}, colour), PreparingData::mod_hud);
        GraphicObjects::Add(Box("moon", {0, 0, 50, 50}), PreparingData::mod_hud);
        GraphicObjects::Add(Box("sky", {0, 0, 64, 64}), PreparingData::mod_separate);
        TexturePages::PackFrames();
        BakedFolder baked(folder.path);
        const int changed = baked.SavePages();
        EXPECT_TRUE(baked.problems.empty());
        return changed;
    }

    // Maps each cached file to its time of writing, so that a rewritten file shows even if its
    // content is the same.
    std::map<std::string, fs::file_time_type> KeptPictures() const {
        std::map<std::string, fs::file_time_type> files;
        for (const auto& file : fs::directory_iterator(folder / "cache"))
            files[file.path().string()] = file.last_write_time();
        return files;
    }

    const TemporaryFolder folder;
};

}  // namespace

TEST_F(Baking, CutsFramesByTheirRule) {
    const Rectangle box{-10, -20, 30, 40};
    // With a border of 2, the box from -10 to 20 starts at -12 and is 30 + 4 = 34 wide; mirrored,
    // it starts at -20 - 2 = -22. The scaled row fits a factor of 1.5: -15 - 2 = -17 and 45 + 4 =
    // 49.
    const struct {
        const char* what;
        const PreparingModifier& rule;
        double x, mirroredX, y, width, height;
    } cases[] = {
        {"a border of 2", PreparingData::mod_hud, -12, -22, -22, 34, 44},
        {"scaled, with a border", PreparingData::mod_ui, -17, -32, -32, 49, 64},
        {"no border on a page of its own", PreparingData::mod_separate, -10, -20, -20, 30, 40},
        {"a forced rectangle", PreparingData::mod_separate_background, 0, -1024, 0, 1024, 512},
    };
    for (const auto& c : cases) {
        const DisplayObjFrame& frame = GraphicObjects::Add(Box("box", box), c.rule).frames[0];
        EXPECT_EQ(frame.xoffset, c.x) << c.what;
        EXPECT_EQ(frame.xoffsetxf, c.mirroredX) << c.what;
        EXPECT_EQ(frame.yoffset, c.y) << c.what;
        EXPECT_EQ(frame.sourceRect, (Rectangle{0, 0, c.width, c.height})) << c.what;
    }
}

TEST_F(Baking, FillsASharedPageAlmostWhole) {
    // Bikes, cars, roadside pictures and small things, in the sizes and shares that the game has.
    const std::vector<std::pair<double, double>> sizes{{92, 104},  {92, 104},  {92, 104},  {92, 104},
                                                       {212, 132}, {156, 136}, {156, 136}, {52, 52},
                                                       {52, 52},   {14, 12}};
    std::mt19937 random(1);
    // Takes 80 to 119 percent, rounded down: 92 becomes 73 to 109. The fixed seed gives every run
    // the same sizes.
    const auto varied = [&](double size) { return std::floor(size * (80 + int(random() % 40)) / 100); };
    std::vector<std::unique_ptr<DisplayObjFrame>> frames;
    for (double filled = 0; filled < 0.93 * 2048 * 2048;) {
        DisplayObjFrame& frame = *frames.emplace_back(std::make_unique<DisplayObjFrame>());
        const auto& [width, height] = sizes[frames.size() % sizes.size()];
        frame.modifier = &PreparingData::mod_default;
        frame.sourceRect = {0, 0, varied(width), varied(height)};
        filled += frame.sourceRect.width * frame.sourceRect.height;
        TexturePages::AddDobjFrame(frame);
    }
    TexturePages::PackFrames();
    // Two counts the shared pages, as in TouchesOnlyWhatHasChanged; a third would mean that frames
    // with about 93% of one page's area had overflowed.
    EXPECT_EQ(TexturePages::pages.size(), 2u);
}

TEST_F(Baking, MovesWholeSpritesOntoFurtherPages) {
    for (const char* name : {"herd", "flock"}) {
        LibraryClip clip = Box(name, {0, 0, 1000, 1000});
        clip.frames = 3;
        GraphicObjects::Add(clip, PreparingData::mod_default_noscale);
    }
    GraphicObjects::Add(Box("rider", {0, 0, 100, 100}), PreparingData::mod_characters);
    TexturePages::PackFrames();
    EXPECT_TRUE(TexturePages::problems.empty());
    // Three squares of 1000 leave room for at most one more on a page of 2048, so the flock goes
    // to page 2 as a whole instead of being split.
    for (const auto& [name, page] : {std::pair{"herd", 0}, {"flock", 2}, {"rider", 3}})
        for (const DisplayObjFrame& frame : GraphicObjects::GetDisplayObjByName(name)->frames)
            EXPECT_EQ(frame.gpuTexPageIndex, page) << name;
    EXPECT_EQ(TexturePages::pages.at(3)->width, 256);
}

TEST_F(Baking, GivesADetailedDrawingMoreTexelsAtTheSameSize) {
    const DisplayObjFrame& frame =
        GraphicObjects::Add(Box("crate", {-10, -20, 30, 40}), PreparingData::mod_side).frames[0];
    TexturePages::PackFrames();
    EXPECT_EQ(frame.sourceRect, (Rectangle{0, 0, 34, 44}));
    EXPECT_EQ(frame.xoffset, -12);
    // The 34 units take 68 texels, two for each unit, from the page's left edge.
    EXPECT_EQ(frame.u1 * 2048, 68);
    const Bitmap page = TexturePages::pages[0]->Compose();
    // The border of 2 units is 4 texels wide, so the 30 units of colour cover texels 4 to 63 of
    // this row.
    for (const auto& [x, alpha] : {std::pair{3, 0}, {4, 255}, {63, 255}, {64, 0}})
        EXPECT_EQ(page.At(x, 40)[3], alpha) << x;
}

TEST_F(Baking, CarriesLabelsIntoTheGame) {
    LibraryClip lever = Box("lever", {0, 0, 10, 10});
    lever.frames = 8;
    // Labels on the first and the last of the 8 frames cover both ends of the range.
    lever.labels = {{"off", 0}, {"on", 4}, {"broken", 7}};
    GraphicObjects::Add(lever, PreparingData::mod_hud);
    TexturePages::PackFrames();
    const std::string layout = GraphicObjects::Save(), labels = GraphicObjects::SaveLabels();

    GraphicObjects::Load(layout);
    GraphicObjects::LoadLabels(labels);
    const DisplayObj& loaded = *GraphicObjects::GetDisplayObjByName("lever");
    for (const auto& [label, frame] : lever.labels) {
        EXPECT_EQ(loaded.GetFrameIndexLabel(label), frame);
        EXPECT_EQ(loaded.GetLabelAtThisFrame(frame), label);
    }
    EXPECT_TRUE(loaded.DoesFrameIndexLabelExist("off"));
    EXPECT_FALSE(loaded.DoesFrameIndexLabelExist("stuck"));
}

TEST_F(Baking, NamesADrawingThatIsTooLarge) {
    GraphicObjects::Add(Box("whale", {0, 0, 2100, 100}), PreparingData::mod_hud);
    GraphicObjects::Add(Box("shrimp", {0, 0, 10, 10}), PreparingData::mod_hud);
    TexturePages::PackFrames();
    // Only the whale, wider than a page of 2048, may be named, not the shrimp. ASSERT ends the
    // test on an empty list before its first entry is read.
    ASSERT_EQ(TexturePages::problems.size(), 1u);
    EXPECT_TRUE(TexturePages::problems[0].starts_with("whale frame 0")) << TexturePages::problems[0];
}

TEST_F(Baking, TouchesOnlyWhatHasChanged) {
    RasterCache::SetFolder(folder / "cache");
    EXPECT_EQ(Bake(0xFF0000), 3);  // the two shared pages and the sky's
    const auto before = KeptPictures();
    EXPECT_EQ(before.size(), 3u);
    EXPECT_EQ(Bake(0xFF0000), 0);
    EXPECT_EQ(Bake(0xFFFF00), 1);
    const auto after = KeptPictures();
    // The sun's new picture joins the three old ones, whose files stay as they were.
    EXPECT_EQ(after.size(), 4u);
    for (const auto& [file, time] : before) EXPECT_EQ(after.at(file), time);

    const Bitmap page = Bitmap::LoadPng(folder / "TexturePage_1.png");
    const Rectangle& sun = GraphicObjects::GetDisplayObjByName("sun")->frames[0].sourceRect;
    // 30 texels in from the corner is past the border and well inside the sun's 60 by 60 square.
    const uint8_t* texel = page.At(int(sun.x) + 30, int(sun.y) + 30);
    EXPECT_EQ(std::vector(texel, texel + 4), (std::vector<uint8_t>{255, 255, 0, 255}));
    RasterCache::SetFolder("");
}

TEST_F(Baking, GivesClearTexelsTheColourBesideThem) {
    Bitmap picture(16, 16);
    picture.At(0, 8)[0] = 200, picture.At(0, 8)[3] = 255;
    BleedColours(picture);
    // The texel at (0, 8) is the only painted one. Its neighbour across the left edge is x = 15,
    // so the spreading has to wrap round.
    for (const auto& [x, y] : {std::pair{1, 8}, {15, 8}, {1, 7}, {4, 8}}) {  // around the edge, too
        EXPECT_EQ(picture.At(x, y)[0], 200) << x << ", " << y;
        EXPECT_EQ(picture.At(x, y)[3], 0) << x << ", " << y;
    }
    // Eight texels away, either way round, is beyond the spreading's reach.
    EXPECT_EQ(picture.At(8, 8)[0], 0);
}
