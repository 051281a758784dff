// The ways from one screen to the next.
#include "UIPackage/screens/walkthrough/UI_Walkthrough.h"
#include "core/Config.h"
#include "game/walkthrough/Walkthrough.h"
#include "platform/Image.h"
#include "platform/display/Display.h"
#include "platform/display/DisplayDriver.h"
#include "render/TexturePackage/Preparing.h"
#include "shell/Main.h"
#include "ui/ScreenFixture.h"

namespace {

class ScreenChanges : public Screens {
protected:
    void SetUp() override {
        Screens::SetUp();
        Display::Root()->AddChild(Main::clip);
        UI::StartTransitionImmediate("title");
    }

    static void PassFrames(int frames) {
        for (int i = 0; i < frames; ++i) {
            DisplayDriver::StartFrame();
            Stage::frame.Send();
            DisplayDriver::EndFrame();
        }
    }
};

}  // namespace

TEST_F(ScreenChanges, TheLatestRequestCounts) {
    UI::StartTransitionImmediate("title", "practice");
    EXPECT_EQ(UI::returnScreenName, "practice");
    UI::StartTransition("practice");
    Update(5);
    UI::StartTransition("levelselect", "title");
    Update(10);
    EXPECT_EQ(UI::currentScreenName, "title");
    Update(1);
    EXPECT_EQ(UI::currentScreenName, "levelselect");
    EXPECT_EQ(UI::returnScreenName, "title");

    UI::StartTransitionImmediate("no such screen");  // nobody gets lost
    EXPECT_EQ(UI::currentScreenName, "title");
}

TEST_F(ScreenChanges, ARestartFadesInANewScreenOfTheSameKind) {
    const auto before = UI::currentScreen->pageInst;
    UI::currentScreen->Restart();
    Update(12);
    EXPECT_EQ(UI::currentScreenName, "title");
    EXPECT_FALSE(before->IsRunning());
    EXPECT_NEAR(Node("generic").alpha, 0.02, 1e-9);
    EXPECT_EQ(Main::clip->Children(), std::vector{UI::currentScreen->GetClip()});
}

TEST_F(ScreenChanges, LeavingForNoScreenCallsWhenThePageHasFaded) {
    int calls = 0;
    UI::StartTransition(std::nullopt, [&] { ++calls; });
    Update(10);
    EXPECT_EQ(calls, 0);
    Update(30);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(UI::currentScreen);
    EXPECT_TRUE(Main::clip->Children().empty());
}

TEST_F(ScreenChanges, AnOverlayHasThePointerUntilItIsRemoved) {
    UI::StartOverlay("credits");
    EXPECT_EQ(UI::currentScreen->screenTemplate->name, "title");
    EXPECT_EQ(UIX::GetPageOnShow()->pageName, "page_credits");
    UI::RemoveOverlay();
    EXPECT_EQ(UIX::GetPageOnShow()->pageName, "page_title");
    EXPECT_EQ(Main::clip->Children().size(), 1u);
}

TEST_F(ScreenChanges, AWaitAsksInItsFourthFrameAndHoldsOthersOff) {
    UI::WaitAndStartTransition(Main::clip, "credits");
    UI::WaitAndStartTransition(Main::clip, "controls");
    PassFrames(4 + 10);
    EXPECT_EQ(UI::currentScreenName, "title");
    PassFrames(1);
    EXPECT_EQ(UI::currentScreenName, "credits");
    UI::WaitAndStartTransition(Main::clip, "controls");
    PassFrames(15);
    EXPECT_EQ(UI::currentScreenName, "controls");
}

TEST_F(ScreenChanges, TheNextScreenComesWhenTheWipeIsOver) {
    UI::useFullTransition = true;
    UI::StartTransitionImmediate(std::nullopt, {});
    UI::StartTransition("credits");
    PassFrames(10);
    EXPECT_TRUE(UI::isInTransition);
    EXPECT_FALSE(UI::currentScreen);
    PassFrames(10);
    ASSERT_TRUE(UI::currentScreen);
    EXPECT_FALSE(UI::isInTransition);
    EXPECT_EQ(UIX::GetPageOnShow()->pageName, "page_credits");
    EXPECT_EQ(Main::clip->Children(), std::vector{UI::currentScreen->GetClip()});

    UI::StartTransitionImmediate(std::nullopt, {});
    UI::StartTransition("controls");
    PassFrames(3);
    UI::StartTransitionImmediate("title");  // breaks the wipe off
    PassFrames(30);
    EXPECT_EQ(UIX::GetPageOnShow()->pageName, "page_title");
    EXPECT_EQ(Main::clip->Children().size(), 1u);
}

TEST_F(ScreenChanges, TheViewerSavesThumbnailsUntilALevelHasNone) {
    Walkthrough::InitScreens();
    for (const size_t level : {0u, 1u, 3u})
        Walkthrough::walkthroughScreens[level].thumbBD =
            std::make_shared<Image>(WalkthroughScreen::thumbW, WalkthroughScreen::thumbH, 0xff0000ff);
    FileDialog::user = [this](const std::string& name) { return home / name; };
    UI_Walkthrough::SaveScreenshots();
    for (int i = 0; i < 10; ++i) Stage::RunFrame(false);
    const Bitmap second = Bitmap::LoadPng(home / "screenshot_level_2.png");
    ASSERT_EQ(second.height, 38);
    EXPECT_EQ(second.At(59, 37)[2], 255);
    EXPECT_FALSE(Files::Read(home / "screenshot_level_4.png"));
}

TEST_F(ScreenChanges, ABarFillsWhileDrawingsAreRasterised) {
    Config::loadTextureFiles = false;
    std::erase_if(Preparing::GetPreparingList(), [](const auto& entry) { return entry.type == "font"; });
    UI::StartTransitionImmediate("preparingscreen");
    const ClipPtr bar = UI::currentScreen->GetClip()->Child("loaderBar.loadBar");
    EXPECT_EQ(bar->scaleX, 0);
    PassFrames(2);
    EXPECT_DOUBLE_EQ(bar->scaleX, 39.0 / double(Preparing::GetPreparingList().size() - 1));
}
