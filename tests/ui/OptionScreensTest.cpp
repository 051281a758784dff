// The screens that no button of the road game leads to.
#include "core/Numbers.h"
#include "game/Game_Tollander.h"
#include "game/LevelResults.h"
#include "objects/GameObj.h"
#include "render/TextPackage/TextStrings.h"
#include "ui/ScreenFixture.h"

using OptionScreens = Screens;

TEST_F(OptionScreens, GiftsAreSavedWhileTheirShopIsStillOpen) {
    GameVars::SetFeatureActive(4, true);
    UI::StartTransitionImmediate("giftshop");
    EXPECT_TRUE(Node("feature5.tick").visible);
    Press("feature3");
    Press("feature5");
    StartAgain();
    EXPECT_TRUE(GameVars::GetFeatureActive(2));
    EXPECT_FALSE(GameVars::GetFeatureActive(4));
}

TEST_F(OptionScreens, AFlagChangesTheLanguage) {
    TextStrings::InitOnce();
    UI::StartTransitionImmediate("language");
    std::string frames;
    for (int i = 1; i <= 8; ++i) frames += NumberToText(Node("flag" + std::to_string(i)).frame);
    EXPECT_EQ(frames, "14362578");
    EXPECT_EQ(Press("flag3"), "language");
    EXPECT_EQ(Node("textTitle").GetText(), "Sprachen");
}

TEST_F(OptionScreens, ADifficultyIsChosen) {
    UI::StartTransitionImmediate("difficultyselect");
    Press("difficulty3");
    EXPECT_EQ(GameVars::currentDifficulty, 2);
}

TEST_F(OptionScreens, OnlyBikesThatAreBoughtCanBeChosen) {
    GameVars::upgradeLevels[GameVars::UPGRADE_CAR] = 2;
    UI::StartTransitionImmediate("playerselect");
    for (int i = 1; i <= 16; ++i) {
        const std::string icon = "icon" + std::to_string(i);
        EXPECT_EQ(Node(icon).mouseEnabled, i <= 3);
        EXPECT_EQ(Node(icon + ".cars").visible, i <= 3);
        EXPECT_EQ(Node(icon + ".blackCars").visible, i > 3);
    }
    EXPECT_TRUE(Node("haddock.lock").visible);
    EXPECT_FALSE(Node("haddock").button_canPress);
    Node("icon3").MouseClick();
    Update(11);
    StartAgain();
    EXPECT_EQ(GameVars::playerBikeDefIndex, 2);
}

TEST_F(OptionScreens, WhatWasUnlockedFliesToItsPlace) {
    Game_Tollander::InitRacerProfiles();
    Levels::GetLevel(7)->displayName = "Dusk";
    LevelResults::unlockedNewLevel = true;
    LevelResults::unlockedNewLevelIndex = 7;
    UI::StartTransitionImmediate("unlocked");
    EXPECT_EQ(Node("text_info2").GetText(), "Dusk Unlocked!");
    EXPECT_FALSE(Node("level8").visible || Node("characterTop").visible || Node("levelTop.lock").visible);
    EXPECT_EQ(Node("levelTop.level").frame, 7);
    EXPECT_GT(Node("levelTop").scaleX, 4);
    Update(60);
    EXPECT_DOUBLE_EQ(Node("levelTop").x, Node("level8").x);
    EXPECT_DOUBLE_EQ(Node("levelTop").scaleX, Node("level8").scaleX);

    LevelResults::unlockedNewRacer = true;
    LevelResults::unlockedNewRacerIndex = 2;
    UI::StartTransitionImmediate("unlocked");
    EXPECT_EQ(Node("text_info2").GetText(), Game_Tollander::GetRacerProfile(3).GetName() + " Unlocked!");
    EXPECT_EQ(Node("characterTop.character.icon").frame, 3);
}

TEST_F(OptionScreens, AFailureTellsAShareOfTheWayFrom0To99) {
    GameObj player;
    GameVars::playerGO = &player;
    GameVars::startX = 100;
    for (auto [end, x, percent] :
         {std::tuple(300, 200, "49"), {300, 300, "99"}, {300, 900, "99"}, {300, 0, "0"}, {100, 100, "0"}}) {
        GameVars::endX = end;
        player.xpos = x;
        UI::StartTransitionImmediate("levelfailed");
        EXPECT_EQ(Node("text4").GetText(), std::string("You reached ") + percent + "% of the way.");
    }
}

TEST_F(OptionScreens, TheStripOfMatchesStandsWhereItWasLeft) {
    GameVars::missionSelectXPos = 5000;
    UI::StartTransitionImmediate("matchselect");
    EXPECT_EQ(Node("icon6").x, 270);
    Press("pageLeft");
    Update(20);
    EXPECT_NEAR(Node("icon5").x, 270, 1);
    Press("btn_back");
    StartAgain();
    UI::StartTransitionImmediate("matchselect");
    EXPECT_NEAR(Node("icon5").x, 270, 2);

    UIX_PageInstance& page = *UI::currentScreen->pageInst;
    EXPECT_EQ(page.GetDPadControl("icon1.level2")->left, "icon6.level3");
    page.GetDPadControl("icon3.level1")->hoverCallback(Node("icon3.level1"));
    EXPECT_DOUBLE_EQ(Node("icon3").x, 240);
}

TEST_F(OptionScreens, ACupCountsItsStarsAndTellsWhetherTheyWereEnough) {
    Levels::currentIndex = 4;
    Levels::GetLevel(3)->rating = 2;
    Levels::GetLevel(4)->rating = 0;
    Game::newMatchUnlocked = true;
    UI::StartTransitionImmediate("matchcomplete");
    Update(250);
    EXPECT_EQ(Node("text2").GetText(), "SILVER CUP COMPLETE");
    EXPECT_EQ(Node("text4").GetText(), "STARS: 8/15");
    EXPECT_EQ(Marks("level1.star", 5), "***--");
    EXPECT_EQ(Marks("level2.star", 5), "*****");
    EXPECT_EQ(Marks("level3.star", 5), "-----");
    EXPECT_EQ(Marks("cup", 4), "****");

    Levels::currentIndex = 9;
    Game::newMatchFailedToUnlock = true;
    UI::StartTransitionImmediate("matchcomplete");
    Update(250);
    EXPECT_EQ(Node("text2").GetText(), "GET 10 STARS TO UNLOCK SILVER CUP");
    EXPECT_EQ(Marks("cup", 4), "");
}
