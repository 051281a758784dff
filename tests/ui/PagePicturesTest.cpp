// What pages show: in the game, above it, and in the layout editor.
#include "LoadedArt.h"
#include "UIPackage/UIX.h"
#include "UIPackage/screens/UI_Shop.h"
#include "core/Config.h"
#include "game/CarData.h"
#include "platform/Desktop.h"
#include "platform/Image.h"
#include "platform/display/Display.h"
#include "shell/KeyReader.h"

namespace {

class PagePictures : public LoadedArt {
protected:
    void SetUp() override {
        Config::usedebug = true;
        UIX::InitOnce();
        UIX::CreateDisplayObjs();
        page->CreateFromPageDef(*UIX::GetPageDefByName("page_highscores"));
    }

    uint32_t EditorPixel(int x, int y, Point scroll = {}, std::function<bool(int)> isLayerVisible = {}) {
        Canvas canvas;
        page->RenderEditor({canvas, scroll, std::move(isLayerVisible)});
        Image picture(1, 1);
        picture.Draw(canvas, {1, 0, 0, 1, -double(x), -double(y)});
        return picture.GetPixel(0, 0);
    }

    static bool IsRed(uint32_t pixel) { return (pixel >> 16 & 255) > 200 && (pixel & 255) < 90; }

    const std::shared_ptr<UIX_PageInstance> page = std::make_shared<UIX_PageInstance>();
};

}  // namespace

TEST_F(PagePictures, TheEditorSeesThemScrolledAndByLayers) {
    UIX_Instance& button = *page->Child("btn_back");
    const int x = int(button.x) + 72, y = int(button.y);
    EXPECT_TRUE(IsRed(EditorPixel(x, y)));
    EXPECT_TRUE(IsRed(EditorPixel(x - 300, y - 100, {300, 100})));
    button.editorLayer = 3;
    EXPECT_EQ(EditorPixel(x, y, {}, [](int layer) { return layer == 5; }), 0u);
    EXPECT_TRUE(IsRed(EditorPixel(x, y, {}, [](int layer) { return layer == 2; })));

    const auto noLayer = [](int) { return false; };
    const int edge = int(button.x + button.component->collisions[0].rect.Right());
    EXPECT_NE(EditorPixel(edge, y, {}, noLayer), 0u);
    EXPECT_EQ(EditorPixel(edge + 2, y, {}, noLayer), 0u);
    button.editor_selected = true;
    EXPECT_NE(EditorPixel(edge + 2, y, {}, noLayer), 0u);
}

TEST_F(PagePictures, AThumbnailFillsItsBoxAndStaysInIt) {
    for (const char* name : {"Component_MenuBackground", "Component_StageIcon", "Component_Text"}) {
        UIX_Instance node;
        node.component = UIX::GetComponentByName(name);
        Canvas canvas;
        node.RenderInRectangle(canvas, {100, 100, 90, 90});
        Image picture(300, 300);
        picture.Draw(canvas);
        int inside = 0, outside = 0;
        for (int y = 0; y < 300; ++y)
            for (int x = 0; x < 300; ++x) {
                if (picture.GetPixel(x, y) == 0) continue;
                inside += Rectangle{102, 102, 86, 86}.Contains({double(x), double(y)});
                outside += !Rectangle{98, 98, 94, 94}.Contains({double(x), double(y)});
            }
        EXPECT_GT(inside, 400) << name;
        EXPECT_EQ(outside, 0) << name;
    }
}

TEST_F(PagePictures, GListsTheEntryAnimationsOfTheNamedNodes) {
    KeyReader::InitOnce();
    Stage::keyDown.Send(KeyReader::KEY_G);
    Stage::frame.Send();
    EditorPixel(0, 0);
    EXPECT_TRUE(Desktop::GetClipboard().ends_with(
        "Child(\"btn_back\"));\ngo->InitAppear(UIX_GameObj::EDGE_BOTTOM, 1);\n"));
}

TEST_F(PagePictures, AClipStandsWhereItsNodeIsDrawn) {
    ScreenSize::Calculate(1620, 1024);
    UIX_Instance& node = *page->Child("btn_back");
    const ClipPtr advert = DisplayClip::Make();
    node.AddClipDisplayChild(advert, 3, 0);
    EXPECT_FALSE(advert->IsOnStage());
    page->Update();
    EXPECT_TRUE(advert->IsOnStage());
    EXPECT_EQ(advert->x, node.x * 2 + 10 + 3);
    node.RemoveClipDisplayChild();
    EXPECT_FALSE(advert->IsOnStage());
}

TEST_F(PagePictures, AShopsBarRisesToItsShareOfTheHighest) {
    CarData::ResetEverything();
    CarData::GetInfo(0).upgradeLevels = {2, 8, 0};
    UI_Shop shop;
    UIX_Instance& node = *page->Child("bg");
    node.renderFunction = [&](UIX_Instance& bar, int frame, const Matrix3D& matrix, const ColorTransform&) {
        shop.RenderBarCB(CarInfo::UPGRADE_SPEED, bar, frame, matrix);
    };
    Canvas canvas;
    page->StartEditor(canvas);
    for (int i = 0; i < 30; ++i) {
        canvas.Clear();
        page->RenderWithoutReset();
    }
    Image picture(20, 512);
    picture.Draw(canvas);
    EXPECT_EQ(picture.GetPixel(10, 380), 0u);
    EXPECT_NE(picture.GetPixel(10, 388), 0u);
}
