// Buttons and dialogs that are made of clips.
#include "AudioPackage/Audio.h"
#include "OffscreenWindow.h"
#include "UIPackage/UI.h"
#include "UIPackage/clips/Notices.h"
#include "art/display/game/AnimatedButton.h"
#include "platform/ScriptedInput.h"
#include "platform/SoundDevice.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

// One button about (100, 100), with three frames and all the children that the kinds ask for.
class ButtonClips : public OffscreenWindow {
protected:
    static void SetUpTestSuite() { Open(800, 512); }
    void SetUp() override {
        Display::Root()->AddChild(Main::clip);
        button = AddAnimatedButton(*Main::clip, "button", {100, 100}, {"GO", 80, 40}, true);
        button->SetFrames(3, [](DisplayClip&, int) {});
        for (const char* name : {"highlight", "toggleIcon"}) button->AddClip(name);
    }

    static void Move(Point to) {
        ScriptedInput::MovePointer(to.x, to.y);
        Stage::RunFrame(false);
    }
    static void Press(bool down) {
        ScriptedInput::PointerButton(down);
        Stage::RunFrame(false);
    }
    static void Click(const ClipPtr& clip) {
        Move(clip->LocalToGlobal({0, 0}));
        Press(true);
        Press(false);
    }

    UI::Callback Note(const std::string& what) {
        return [this, what](DisplayEvent&) { heard += what + " "; };
    }

    static constexpr Point on{100, 100}, off{700, 20};
    ClipPtr button;
    std::string heard;
};

}  // namespace

TEST_F(ButtonClips, AnAnimatedOneActsOnThePressAndTicksOnlyWhileItMay) {
    UI::AddAnimatedClipTickButton(button, Note("press"), "TICK", true, Note("hover"));
    Move(on);
    Press(true);
    EXPECT_EQ(heard, "press ");
    EXPECT_TRUE(button->Child("buttonAnimation")->IsPlaying());
    EXPECT_FALSE(button->Child("tick")->visible);
    Press(false);

    UI::AnimatedClipTickButtonSetCanPress(*button, false);
    Click(button);
    EXPECT_EQ(heard, "press press ");
    EXPECT_FALSE(UI::GetAnimatedClipTickState(*button));
}

TEST_F(ButtonClips, CaptionsGoRound) {
    UI::AddAnimatedClipCycleButton(button, {}, {"A", "B", "C"}, 2);
    for (const char* caption : {"C", "A", "B", "C"}) {
        EXPECT_EQ(button->Field("buttonName")->GetText(), caption);
        Click(button);
    }
    EXPECT_EQ(UI::GetAnimatedClipCycleIndex(*button), 0);
}

TEST_F(ButtonClips, OneOfThreeFramesActsWhenThePointerIsReleasedOverIt) {
    UI::AddClipButton(button, Note("click"), Note("over"), Note("out"));
    Move(on);
    EXPECT_EQ(button->CurrentFrame(), 2);
    Press(true);
    EXPECT_EQ(button->CurrentFrame(), 3);
    Move(off);
    Press(false);
    EXPECT_EQ(button->CurrentFrame(), 1);
    Press(true);
    Move(on);
    Press(false);
    EXPECT_EQ(heard, "over out over click ");
}

TEST_F(ButtonClips, ThoseOfAListEndTogetherAndDisabledOnesDoNothing) {
    UI::StartAddButtons();
    UI::AddBarebonesClipButton(button, Note("click"));
    UI::DisableClipButton(*button);
    Click(button);
    EXPECT_FALSE(button->Child("highlight")->visible);
    UI::EnableClipButton(*button);
    Click(button);
    EXPECT_TRUE(button->Child("highlight")->visible);
    UI::RemoveAllButtons();
    Click(button);
    EXPECT_EQ(heard, "click ");
}

TEST_F(ButtonClips, MuteTheirOwnKindOfSound) {
    SoundDevice::OpenForRecording();
    Audio::InitOnce();
    UI::AddAnimatedMusicMuteButton(button);
    Click(button);
    EXPECT_TRUE(Audio::IsMuteMusic() && !Audio::IsMuteSFX() && button->Child("toggleIcon")->visible);

    UI::RemoveAnimatedMusicMuteButton(button);
    UI::InitSFXMuteButton(button);
    EXPECT_FALSE(button->Child("toggleIcon")->visible);
    Stage::pointerDown.Add([this] { heard += "stage "; });
    Click(button);
    EXPECT_TRUE(Audio::IsMuteMusic() && Audio::IsMuteSFX() && button->Child("toggleIcon")->visible);
    EXPECT_EQ(heard, "");
}

TEST_F(ButtonClips, AQuestionCoversTheScreenUntilItIsAnswered) {
    UI::AddAnimatedClipButton(button, Note("behind"));
    for (const char* answer : {"btn_yes", "btn_no"}) {
        UI::AddAreYouSureDialog(*Main::clip, "Sure?", [this](bool yes) { heard += yes ? "yes " : "no "; });
        Click(button);
        Click(Main::clip->Children().back()->Child(answer));
    }
    Click(button);
    EXPECT_EQ(heard, "yes no behind ");
}

TEST_F(ButtonClips, WhatAClickClosesKeepsItFromThePageBehind) {
    const int listener = Stage::pointerUp.Add([this] { heard += "page "; });
    const auto clickNewest = [](DisplayClip& parent, const char* name) {
        const ClipPtr clip = parent.Children().back();
        Click(*name ? clip->Child(name) : clip);
        EXPECT_FALSE(clip->IsOnStage());
    };
    Notices::Show({.problem = "The disk is full"});
    clickNewest(*Display::Root(), "buttonOk");
    UI::AddAreYouSureDialog(*Main::clip, "Sure?", {});
    clickNewest(*Main::clip, "btn_no");
    UI::InitHelp(*Main::clip);
    clickNewest(*Main::clip, "buttonCancel");
    UI::PlayMovie(button, {}, true);
    clickNewest(*Main::clip, "");
    EXPECT_EQ(heard, "");
    Stage::pointerUp.Remove(listener);
}

TEST_F(ButtonClips, TheHelpTurnsItsPagesAndLetsTheGameGoOn) {
    Game::pause = true;
    UI::AddHelpButton(Main::clip, button);
    Click(button);
    const ClipPtr help = Main::clip->Children().back();
    EXPECT_FALSE(help->Child("buttonPrevious")->visible);
    for (int i = 0; i < 5; ++i) Click(help->Child("buttonNext"));
    EXPECT_EQ(help->CurrentFrame(), help->TotalFrames());
    EXPECT_FALSE(help->Child("buttonNext")->visible);
    Click(help->Child("buttonCancel"));
    EXPECT_FALSE(Game::pause || help->IsOnStage());
}

TEST_F(ButtonClips, AMovieEndsByAClickOnlyWhereItMayBeSkipped) {
    const auto over = [this] { heard += "over "; };
    UI::PlayMovie(button, over);
    Click(button);
    EXPECT_TRUE(button->IsOnStage() && button->IsPlaying());
    UI::StopMovie();
    UI::PlayMovie(button, over, true);
    Click(button);
    UI::StopMovie();
    EXPECT_EQ(heard, "over over ");
    EXPECT_FALSE(button->IsOnStage());
}
