#include <gtest/gtest.h>

#include <filesystem>
#include <random>

#include "RecordedGpu.h"
#include "TemporaryFolder.h"
#include "core/Config.h"
#include "core/ExternalData.h"
#include "level/LevelDobjCache.h"
#include "platform/Canvas.h"
#include "platform/Image.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/Preparing.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/TexturePackage/baking/ColourBleed.h"
#include "render/TexturePackage/baking/RasterCache.h"

namespace fs = std::filesystem;

namespace {

LibraryClip Box(const std::string& name, const Rectangle& box, uint32_t colour = 0xFF0000) {
    return {name, 1, [=](Canvas& canvas, int) {
                canvas.Rect(box.x, box.y, box.width, box.height);
                canvas.SetColour(colour);
                canvas.Fill();
            }};
}

DisplayObj& Add(const LibraryClip& clip, const PreparingModifier& rule) {
    GraphicObjects::findClip = [=](std::string_view) { return clip; };
    return *GraphicObjects::Add(clip.name, rule);
}

class Baking : public testing::Test {
protected:
    void SetUp() override { StartAnew(); }

    static void StartAnew() {
        GraphicObjects::InitOnce();
        TexturePages::InitOnce();
        Config::loadTextureFiles = false;
    }

    int Bake(uint32_t colour) {
        StartAnew();
        Add(Box("sun", {0, 0, 60, 60}, colour), PreparingData::mod_hud);
        Add(Box("moon", {0, 0, 50, 50}), PreparingData::mod_hud);
        Add(Box("sky", {0, 0, 64, 64}), PreparingData::mod_separate);
        Config::saveTextureFiles = true;
        TexturePages::bakedFolder = folder.path;
        TexturePages::Create();
        EXPECT_TRUE(TexturePages::problems.empty());
        return TexturePages::changedPages;
    }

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
    const DisplayObjFrame nothing = Add(Box("nothing", {}), PreparingData::mod_separate).frames[0];
    EXPECT_EQ(std::pair(nothing.xoffset, nothing.xoffsetxf), std::pair(0.0, -1.0)) << "one clear texel";
    for (const auto& c : cases) {
        const DisplayObjFrame& frame = Add(Box("box", box), c.rule).frames[0];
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
    TexturePages::Create();
    EXPECT_EQ(TexturePages::pages.size(), 2u);
}

TEST_F(Baking, MovesWholeSpritesOntoFurtherPages) {
    for (const char* name : {"herd", "flock"}) {
        LibraryClip clip = Box(name, {0, 0, 1000, 1000});
        clip.frames = 3;
        Add(clip, PreparingData::mod_default_noscale);
    }
    Add(Box("rider", {0, 0, 100, 100}), PreparingData::mod_characters);
    TexturePages::Create();
    EXPECT_TRUE(TexturePages::problems.empty());
    for (const auto& [name, page] : {std::pair{"herd", 0}, {"flock", 2}, {"rider", 3}})
        for (const DisplayObjFrame& frame : GraphicObjects::GetDisplayObjByName(name)->frames)
            EXPECT_EQ(frame.gpuTexPageIndex, page) << name;
    EXPECT_EQ(TexturePages::pages.at(3)->width, 256);
}

TEST_F(Baking, GivesADetailedDrawingMoreTexelsAtTheSameSize) {
    const DisplayObjFrame& frame = Add(Box("crate", {-10, -20, 30, 40}), PreparingData::mod_side).frames[0];
    TexturePages::Create();
    EXPECT_EQ(frame.sourceRect, (Rectangle{0, 0, 34, 44}));
    EXPECT_EQ(frame.xoffset, -12);
    EXPECT_EQ(frame.u1 * 2048, 68);
    const Bitmap page = TexturePages::pages[0]->Compose();
    for (const auto& [x, alpha] : {std::pair{3, 0}, {4, 255}, {63, 255}, {64, 0}})
        EXPECT_EQ(page.At(x, 40)[3], alpha) << x;
}

TEST_F(Baking, CarriesLabelsIntoTheGame) {
    LibraryClip lever = Box("lever", {0, 0, 10, 10});
    lever.frames = 8;
    lever.labels = {{"off", 0}, {"on", 4}, {"broken", 7}};
    Add(lever, PreparingData::mod_hud);
    TexturePages::Create();
    GraphicObjects::Load(GraphicObjects::GetLayoutText(), GraphicObjects::GetLabelsText());
    const DisplayObj& loaded = *GraphicObjects::GetDisplayObjByName("lever");
    for (const auto& [label, frame] : lever.labels) {
        EXPECT_EQ(loaded.GetFrameIndexLabel(label), frame);
        EXPECT_EQ(loaded.GetLabelAtThisFrame(frame), label);
    }
    EXPECT_TRUE(loaded.DoesFrameIndexLabelExist("off"));
    EXPECT_FALSE(loaded.DoesFrameIndexLabelExist("stuck"));
}

TEST_F(Baking, StretchesAFrameOverItsPageOrGivesItNoPicture) {
    PreparingModifier stretched = PreparingData::mod_separate_scale_up;
    stretched.forcedRectangle = {0, 0, 64, 128};
    const DisplayObjFrame& frame = Add(Box("wall", {-10, -20, 30, 50}), stretched).frames[0];
    EXPECT_EQ(Add(Box("ghost", {0, 0, 30, 50}), PreparingData::mod_skipbitmapcreate).GetNumFrames(), 1);
    TexturePages::Create();
    EXPECT_TRUE(TexturePages::problems.empty());
    ASSERT_EQ(TexturePages::pages.size(), 3u);
    EXPECT_EQ(frame.sourceRect, (Rectangle{0, 0, 30, 50}));
    const Bitmap page = TexturePages::pages[2]->Compose();
    EXPECT_EQ(page.At(0, 0)[3] + page.At(63, 127)[3], 2 * 255);
}

TEST_F(Baking, MovesFramesByTheExportedOffsets) {
    ExternalData::xml_ExportedBitmapsData = XmlDocument(R"(<data>
        <item clipname="bike" xoff="99"/>
        <item clipname="bike" clipframe="0" xoff="5" xoffxf="25" yoff="10"/>
        <item clipname="bike" clipframe="7" xoff="1"/>
        <item clipname="car" xoff="2"/></data>)");
    GraphicObjects::findClip = [](std::string_view) { return Box("bike", {0, 0, 30, 40}); };
    Preparing::DoPreparingObject({"gfx", "bike", &PreparingData::mod_bike});
    const DisplayObj& bike = *GraphicObjects::GetDisplayObjByName("bike");
    EXPECT_EQ(bike.GetXOffset(0), -4);
    EXPECT_EQ(bike.GetXOffsetXF(0), -20);
    EXPECT_EQ(bike.GetYOffset(0), -8);
    EXPECT_FALSE(bike.origClip);
}

TEST_F(Baking, KeepsALevelsOwnSpritesUntilTheNextOne) {
    GraphicObjects::findClip = [](std::string_view name) {
        return name == "flag" ? std::optional(Box("flag", {0, 0, 8, 8})) : std::nullopt;
    };
    EXPECT_EQ(LevelDobjCache::Add("banner", PreparingData::mod_separate, 1), nullptr);
    DisplayObj* flag = LevelDobjCache::Add("flag", PreparingData::mod_separate, 2);
    EXPECT_EQ(flag->GetBitmapData(0)->GetPixel(15, 15), 0xFFFF0000);
    EXPECT_EQ(LevelDobjCache::list.size(), 1u);
    LevelDobjCache::InitForLevel();
    EXPECT_TRUE(LevelDobjCache::list.empty());
}

TEST_F(Baking, TakesEachFrameAsTheCallbackLeavesIt) {
    uint32_t colour = 0;
    const LibraryClip lamp{"lamp", 2, [&](Canvas& canvas, int) {
                               Box("", {0, 0, 8, 8}, colour).draw(canvas, 0);
                           }};
    DisplayObj sprite(lamp, 2, PreparingData::mod_separate,
                      [&](const LibraryClip&, int frame) { colour = frame ? 0x00FF00 : 0x0000FF; });
    EXPECT_EQ(sprite.GetBitmapData(0)->GetPixel(15, 15), 0xFF0000FF);
    EXPECT_EQ(sprite.GetBitmapData(1)->GetPixel(15, 15), 0xFF00FF00);

    Image target(40, 40);
    sprite.RenderAtRotScaled_Vector(0, target, 20, 0, 2, 0, nullptr, true);
    EXPECT_EQ(target.GetPixel(5, 15), 0xFF00FF00);
    EXPECT_EQ(target.GetPixel(21, 15), 0u);
}

TEST_F(Baking, LeavesAnUnknownDrawingOutOfTheLayout) {
    EXPECT_FALSE(GraphicObjects::Add("unicorn"));
    Preparing::RemoveAllUnwantedClips();
    EXPECT_EQ(GraphicObjects::GetLayoutText(), "<data>\n<graphicobjects>\n</graphicobjects>\n</data>\n");
}

TEST_F(Baking, MakesPagesThatCanBeDrawnAtOnce) {
    const RecordedGpu device;
    DisplayObj& sun = Add(Box("sun", {0, 0, 60, 60}), PreparingData::mod_separate);
    TexturePages::Create();
    gpu::StartRender();
    gpu::SetCurrentShader("normal");
    sun.RenderAt(0, 10, 10);
    gpu::EndRender();
    ASSERT_EQ(device->draws.size(), 1u);
    EXPECT_NE(device->draws[0].texture, 0u);
}

TEST_F(Baking, NamesADrawingThatIsTooLarge) {
    Add(Box("whale", {0, 0, 2100, 100}), PreparingData::mod_hud);
    Add(Box("shrimp", {0, 0, 10, 10}), PreparingData::mod_hud);
    TexturePages::Create();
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
    EXPECT_EQ(after.size(), 4u);
    for (const auto& [file, time] : before) EXPECT_EQ(after.at(file), time);

    const Bitmap page = Bitmap::LoadPng(folder / "TexturePage_1.png");
    const Rectangle& sun = GraphicObjects::GetDisplayObjByName("sun")->frames[0].sourceRect;
    const uint8_t* texel = page.At(int(sun.x) + 30, int(sun.y) + 30);
    EXPECT_EQ(std::vector(texel, texel + 4), (std::vector<uint8_t>{255, 255, 0, 255}));
    RasterCache::SetFolder("");
}

TEST_F(Baking, GivesClearTexelsTheColourBesideThem) {
    Bitmap picture(16, 16);
    picture.At(0, 8)[0] = 200, picture.At(0, 8)[3] = 255;
    BleedColours(picture);
    for (const auto& [x, y] : {std::pair{1, 8}, {15, 8}, {1, 7}, {4, 8}}) {  // around the edge, too
        EXPECT_EQ(picture.At(x, y)[0], 200) << x << ", " << y;
        EXPECT_EQ(picture.At(x, y)[3], 0) << x << ", " << y;
    }
    EXPECT_EQ(picture.At(8, 8)[0], 0);
}

TEST_F(Baking, GivesAFrameAPageOfItsOwnBeforeTheOthersArePacked) {
    const DisplayObj& sun = Add(Box("sun", {0, 0, 60, 20}), PreparingData::mod_hud);
    TexturePages::CreateSeparate({"gfx", "sun"}, 0);
    TexturePages::Create();
    ASSERT_EQ(TexturePages::pages.size(), 3u);
    EXPECT_EQ(sun.frames[0].gpuTexPageIndex, 0);
    EXPECT_EQ(TexturePages::pages[0]->width, 64);
    EXPECT_EQ(sun.frames[0].v1, 24 / 32.0);
    EXPECT_TRUE(TexturePages::pages[2]->items.empty());
}

TEST_F(Baking, RasterisesABlankFrameWhenItIsAskedFor) {
    DisplayObj sun;
    sun.origClip = Box("sun", {-2.5, -3.5, 10, 10});
    sun.CreateBlankBitmapsFromClip(*sun.origClip);
    EXPECT_EQ(sun.GetXOffset(0), -3);
    EXPECT_FALSE(sun.GetBitmapData(0));

    sun.CreateSingleBitmapdataFrame(0);
    EXPECT_EQ(sun.GetSourceRect(0), (Rectangle{0, 0, 11, 11}));
    EXPECT_EQ(sun.GetYOffset(0), -4);
    EXPECT_EQ(sun.GetBitmapData(0)->GetPixel(5, 5), 0xFFFF0000);
    EXPECT_TRUE(TexturePages::dobjFrames.empty());
}

TEST_F(Baking, PacksAFrameThatHoldsItsBitmap) {
    DisplayObjFrame frame;
    frame.CreateFromClip_Bitmap(Box("sun", {0, 0, 8, 4}), 0, 2, PreparingData::mod_separate);
    TexturePages::Create();
    ASSERT_EQ(frame.gpuTexPageIndex, 2);
    EXPECT_EQ(TexturePages::pages[2]->Compose().At(15, 7)[3], 255);
}
