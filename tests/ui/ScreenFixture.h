// A new player before twelve stages, on the game's own pages without their pictures.
#pragma once
#include <gtest/gtest.h>

#include "TemporaryFolder.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "level/Levels.h"
#include "platform/Files.h"
#include "platform/Stage.h"
#include "shell/Game.h"

class Screens : public testing::Test {
protected:
    void SetUp() override {
        Files::SetHomeFolder(home.path);
        UIX::InitOnce();
        for (int i = 1; i <= 12; ++i) {
            Levels::AddEmptyLevel();
            Levels::list.back()->id = std::to_string(i);
        }
        Game::ResetEverything();
    }
    void TearDown() override { UI::StartTransitionImmediate(std::nullopt, {}); }

    template <class Screen>
    static Screen& Current() {
        return dynamic_cast<Screen&>(*UI::currentScreen);
    }

    static UIX_Instance& Node(const std::string& path) {
        UIX_Instance* node = UI::currentScreen->pageInst->pageInstance->Descendant(path);
        if (!node) throw std::runtime_error("the page has no " + path);
        return *node;
    }

    static void Update(int updates) {
        for (int i = 0; i < updates; ++i) Stage::frame.Send();
    }

    // Presses a button, lets the page fade, and gives the next screen.
    static std::string Press(const std::string& name) {
        Node(name).MouseClick();
        Update(22);
        return UI::currentScreenName;
    }

    // Forgets all that wasn't saved.
    static void StartAgain() {
        Game::ResetEverything();
        SaveData::Load();
    }

    // The marks prefix1, prefix2 … that are shown: * for a lit one, - for a dark one.
    static std::string Marks(const std::string& prefix, int count) {
        std::string marks;
        for (int i = 1; i <= count; ++i) {
            const UIX_Instance& mark = Node(prefix + std::to_string(i));
            if (mark.visible) marks += mark.frame == 1 ? '*' : '-';
        }
        return marks;
    }
    static std::string Stars(const std::string& parent) { return Marks(parent + ".star", 3); }

    TemporaryFolder home;
};
