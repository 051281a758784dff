// The real game in the developer's configuration, with the editor open and a hand on the mouse and the keys.
#pragma once
#include <gtest/gtest.h>

#include <cstdlib>

#include "EditorPackage/shell/PhysEditor.h"
#include "TemporaryFolder.h"
#include "UIPackage/UI.h"
#include "core/DataFiles.h"
#include "level/Levels.h"
#include "platform/Files.h"
#include "platform/ScriptedInput.h"
#include "platform/SoundDevice.h"
#include "platform/Stage.h"
#include "platform/display/Display.h"
#include "render/gpu.h"
#include "shell/Game.h"
#include "shell/Preloader.h"

class OpenEditor : public testing::Test {
protected:
    // Replace data sets before. The window is that many times as large as the view.
    void Open(int mode = PhysEditor::editMode_Commands1, double scale = 1) {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        Files::SetHomeFolder(home.path);
        Game::usedebug = true;
        PhysEditor::Install();
        Stage::UseFrameClock();
        SoundDevice::OpenForRecording();
        ASSERT_TRUE(Stage::Open("test", int(Defs::editor_total_w * scale), int(Defs::displayarea_h * scale)));
        Preloader::Start();
        for (int i = 0; i < 600 && UI::currentScreenName != "title"; ++i) Frames();
        Tap(KeyReader::KEY_SPACE);
        ASSERT_TRUE(PhysEditor::IsOpen());
        PhysEditor::SetEditMode(mode);
    }

    void TearDown() override {
        if (HasFailure())
            Shot(Files::ProgramFolder() + testing::UnitTest::GetInstance()->current_test_info()->name() +
                 ".png");
        PhysEditor::CloseEditor();
        SoundDevice::Close();
        gpu::UseDevice(nullptr);
        Stage::Close();
    }

    static void Frames(int count = 1) {
        for (int i = 0; i < count; ++i) Stage::RunFrame(false);
    }
    static void Shot(const std::string& file) {
        Stage::RunFrame();
        Stage::Picture().SavePng(file);
    }

    static void Key(int key, bool down) {
        ScriptedInput::Key(key, down);
        Frames();
    }
    static void Tap(int key) {
        Key(key, true);
        Key(key, false);
    }

    // Places are in the view's pixels.
    static void MoveTo(Point place) {
        ScriptedInput::MovePointer(place.x * PhysEditor::GetWindowScale(),
                                   place.y * PhysEditor::GetWindowScale());
        Frames();
    }
    static void Click(Point place) {
        MoveTo(place);
        ScriptedInput::PointerButton(true);
        ScriptedInput::PointerButton(false);
        Frames();
    }

    // By its path from the editor's clip, or from the stage: "listBox.width_width.buttonPlus".
    static ClipPtr Find(const std::string& path) {
        const ClipPtr clip = PhysEditor::editorClip->Child(path);
        return clip ? clip : Display::Root()->Child(path);
    }
    static Point PlaceOf(const std::string& path) {
        const ClipPtr clip = Find(path);
        if (!clip) throw std::runtime_error("there is no clip " + path);
        const Rectangle box = clip->GetBounds(clip->GetStageMatrix());
        const double scale = PhysEditor::GetWindowScale();
        return {(box.x + box.width / 2) / scale, (box.y + box.height / 2) / scale};
    }
    static void Click(const std::string& path) { Click(PlaceOf(path)); }

    // In place of what the field holds, without Enter.
    static void TypeInto(const std::string& path, const std::string& text) {
        Click(path);
        Display::GetFocus()->SelectAll();
        Tap(KeyReader::KEY_DELETE);
        ScriptedInput::Type(text);
        Frames();
    }

    TemporaryFolder home;
};
