// The real game from its preloader on, in a window that nobody sees, on the clock of its frames. It can start
// only once in a process.
#pragma once
#include <gtest/gtest.h>

#include <cstdlib>

#include "LicPackage/LicDef.h"
#include "LoopbackServer.h"
#include "TemporaryFolder.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Services.h"
#include "platform/Desktop.h"
#include "platform/Files.h"
#include "platform/ScriptedInput.h"
#include "platform/SoundDevice.h"
#include "platform/Stage.h"
#include "platform/web/Http.h"
#include "shell/Preloader.h"

class WholeGame : public testing::Test {
protected:
    using Texts = std::vector<std::string>;

    void Start(int edition = LicDef::LICENSOR_MOBILE) {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        Files::SetHomeFolder(home.path);
        Desktop::browser = [this](const std::string& address) { opened.push_back(address); };
        Stage::UseFrameClock();
        SoundDevice::OpenForRecording();
        ASSERT_TRUE(Stage::Open("test", 800, 512)) << Stage::Problem();
        LicDef::licensor = edition;
        Preloader::Start();
    }
    void TearDown() override {
        SoundDevice::Close();
        Stage::Close();
    }

    static void Frames(int count) {
        for (int i = 0; i < count; ++i) Stage::RunFrame(false);
    }
    static bool Reaches(std::string_view screen) {
        return PassFramesUntil([screen] { return UI::currentScreenName == screen; });
    }
    static void WaitForReplies() {
        EXPECT_TRUE(PassFramesUntil([] { return !Http::IsBusy(); }));
    }

    static UIX_Instance& Node(std::string_view name) { return *UIX::GetPageOnShow()->Child(name); }

    // Both wait until a button has sprung back and made its call.
    static void Click(Point place) {
        ScriptedInput::MovePointer(place.x, place.y);
        ScriptedInput::PointerButton(true);
        Frames(1);
        ScriptedInput::PointerButton(false);
        Frames(15);
    }
    static void Click(const UIX_Instance& node) { Click(node.currentMatrix.Apply(0, 0)); }

    TemporaryFolder home;
    Texts opened;  // in the browser
};
