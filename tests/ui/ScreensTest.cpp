// What the screens show of the player's progress, and where their buttons lead.
#include <gtest/gtest.h>

#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"
#include "game/LevelResults.h"
#include "level/Levels.h"
#include "platform/Stage.h"
#include "shell/Game.h"

namespace {

// A new player before twelve stages.
class Screens : public testing::Test {
protected:
    void SetUp() override {
        UIX::InitOnce();
        Levels::list.clear();
        for (int i = 1; i <= 12; ++i) {
            Levels::list.push_back(std::make_unique<Level>());
            Levels::list.back()->id = std::to_string(i);
        }
        Game::ResetEverything();
        LevelResults::Clear();
    }
    void TearDown() override {
        UI::currentScreen->Stop();
        UI::InitOnce();
    }

    UIX_Instance& Node(const std::string& name) {
        return *UI::currentScreen->pageInst->pageInstance->Descendant(name);
    }

    // Presses a button, lets the page fade, and gives the next screen.
    std::string Press(const std::string& name) {
        Node(name).MouseClick();
        for (int i = 0; i < 22; ++i) Stage::frame.Send();
        return UI::currentScreenName;
    }

    // 0 to 3 lit stars, or none at all.
    std::string Stars(const std::string& parent) {
        std::string stars;
        for (const char* star : {".star1", ".star2", ".star3"})
            if (Node(parent + star).visible) stars += Node(parent + star).frame == 1 ? '*' : '-';
        return stars;
    }
};

}  // namespace

TEST_F(Screens, ANewPlayerHasOneOpenStage) {
    UI::StartTransitionImmediate("title");
    EXPECT_EQ(Press("buttonPlay"), "levelselect");
    for (int i = 1; i <= 12; ++i) {
        const std::string icon = "icon" + std::to_string(i);
        EXPECT_EQ(Node(icon).button_canPress, i == 1);
        EXPECT_EQ(Node(icon + ".lock").visible, i != 1);
        EXPECT_EQ(Node(icon + ".newicon").visible, i == 1);
        EXPECT_EQ(Stars(icon), "");
    }
}

TEST_F(Screens, StagesShowTheBestResult) {
    const struct {
        int bestPlace, rating;
        const char *text, *stars;
    } cases[] = {{0, 0, "Best: 1st", "***"},
                 {1, 1, "Best: 2nd", "**-"},
                 {2, 2, "Best: 3rd", "*--"},
                 {4, 99999, "Best: 5th", "---"}};
    for (const auto& [bestPlace, rating, text, stars] : cases) {
        Level& level = *Levels::GetLevel(0);
        level.complete = true, level.bestPlace = bestPlace, level.rating = rating;
        UI::StartTransitionImmediate("levelselect");
        EXPECT_EQ(Node("icon1.text_info1").GetText(), text);
        EXPECT_EQ(Stars("icon1"), stars);
    }
}

TEST_F(Screens, NextGoesOnOnlyAfterAFinishedRace) {
    GameVars::isPractice = true;
    UI::StartTransitionImmediate("levelselect");
    EXPECT_EQ(Press("buttonNext"), "title");
    EXPECT_FALSE(GameVars::isPractice);

    LevelResults::wasSuccessful = true;
    for (auto [index, zone] : {std::pair(10, "A"), {11, "B"}, {13, "D"}}) {
        Levels::currentIndex = index;
        GameVars::raceScore = 875.6;
        UI::StartTransitionImmediate("levelselect");
        EXPECT_EQ(Press("buttonNext"), "gamecomplete");
        EXPECT_EQ(Node("text1").GetText(), std::string("You finished in zone ") + zone);
        EXPECT_EQ(Node("text2").GetText(), "You Scored 875");
    }
}

TEST_F(Screens, TheResultNamesPlaceAndPrize) {
    LevelResults::wasSuccessful = true;
    LevelResults::lastPosition = 3;
    LevelResults::lastLevelCash = 7000;
    LevelResults::failedToQualify = true;
    Levels::GetCurrent()->rating = 99999;
    UI::StartTransitionImmediate("levelcomplete");
    EXPECT_EQ(Node("textTitle").GetText(), "STAGE COMPLETE");
    EXPECT_EQ(Node("textArea.text2").GetText(), "You placed:4th");
    EXPECT_EQ(Node("textArea.text3").GetText(), "FAILED TO QUALIFY");
    EXPECT_EQ(Node("textArea.text4").GetText(), "Level Cash $:7000");
    EXPECT_EQ(Stars("textArea"), "");
    EXPECT_EQ(Node("rider").frame, 1) << "a beaten rider";
    EXPECT_FALSE(Node("btn_continue").visible);

    LevelResults::lastPosition = 0;
    LevelResults::failedToQualify = false;
    LevelResults::nextLevelIsAvailale = true;
    Levels::GetCurrent()->rating = 0;
    UI::StartTransitionImmediate("levelcomplete");
    EXPECT_EQ(Node("textArea.text3").GetText(), "");
    EXPECT_EQ(Stars("textArea"), "***");
    EXPECT_EQ(Node("rider").frame, 0) << "a cheering one";
    EXPECT_EQ(Press("btn_continue"), "levelselect");

    LevelResults::wasSuccessful = false;
    LevelResults::distanceComplete = 0.457;
    UI::StartTransitionImmediate("levelcomplete");
    EXPECT_EQ(Node("textTitle").GetText(), "OUT OF TIME");
    EXPECT_EQ(Node("textArea.text2").GetText(), "Completed 45% of the stage");
}

TEST_F(Screens, EveryStageUpToTheLastOpenOneCanBePractised) {
    Levels::GetLevel(2)->available = true;
    UI::StartTransitionImmediate("practice");
    for (int i = 1; i <= 12; ++i) {
        const std::string icon = "icon" + std::to_string(i);
        EXPECT_EQ(Node(icon).button_canPress, i <= 3);
        EXPECT_EQ(Node(icon + ".lock").visible, i > 3);
    }
}

TEST_F(Screens, TheLatestRequestCounts) {
    UI::StartTransitionImmediate("title", "practice");
    EXPECT_EQ(UI::returnScreenName, "practice");
    UI::StartTransition("practice");
    for (int i = 0; i < 5; ++i) Stage::frame.Send();
    UI::StartTransition("levelselect", "title");
    for (int i = 0; i < 10; ++i) Stage::frame.Send();
    EXPECT_EQ(UI::currentScreenName, "title");
    Stage::frame.Send();
    EXPECT_EQ(UI::currentScreenName, "levelselect");
    EXPECT_EQ(UI::returnScreenName, "title");

    UI::StartTransitionImmediate("no such screen");  // nobody gets lost
    EXPECT_EQ(UI::currentScreenName, "title");
}
