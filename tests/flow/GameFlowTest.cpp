// From the start of a level to its results.
#include <gtest/gtest.h>

#include "MissionPackage/Missions.h"
#include "TemporaryFolder.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/LevelResults.h"
#include "game/PauseMenu.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "platform/Files.h"
#include "platform/Stage.h"
#include "shell/Game.h"

namespace {

// A player among rivals on an endless plain, in the second of three levels.
class GameFlow : public testing::Test {
protected:
    void SetUp() override {
        Files::SetHomeFolder(folder.path);
        Vars::InitOnce([] {});
        Levels::list.clear();
        for (int i = 0; i < 3; ++i) Levels::list.push_back(std::make_unique<Level>());
        Missions::InitOnce();
        Game::ResetEverything();
        Levels::currentIndex = 1;
        GameObjects::InitOnce(10);
        Game::LeaveLevel("");  // forgets where the last test wanted to go
        Start();
    }

    void Start() {
        GameObjects::ClearAll();
        GameVars::InitForLevel();
        Game_Tollander::ResetRacerList();
        Game::gameState = Game::gameState_Play;
        Game::pause = false;
        Game::levelTimer = 0;
        Game::InitLevelState(Game::levelState_LevelStart);
    }

    GameObj& AddRacer(double z, double speed = 0) {
        GameObj& racer = GameObjects::AddObj(0, 0, z);
        racer.zvel = speed;
        racer.updateFunction = [&racer] { racer.oldzpos = racer.zpos, racer.zpos += racer.zvel; };
        Game_Tollander::AddToRacerList(racer);
        return racer;
    }
    void AddPlayer(double z) {
        GameVars::playerGO = &AddRacer(z);
        GameVars::playerGO->colFlag_isPlayer = true;
    }

    // The player has reached the line behind so many others.
    void Finish(int place) {
        for (int i = 0; i < 12; ++i) AddRacer(i < place ? 200 : 50);
        AddPlayer(100);
        Game_Tollander::CalculateRacePositions(true);
        Game::levelSuccessFlag = true;
        Game::InitLevelState(Game::levelState_Complete);
    }

    static void Tick(int ticks) {
        for (int i = 0; i < ticks; ++i) Game::UpdateGameplay();
    }

    const TemporaryFolder folder{"/dev/shm"};
};

}  // namespace

TEST_F(GameFlow, PlacesPayAndOpenTheWay) {
    struct Case {
        int place, difficulty, cash, score;
        bool opensNext, failed;
    };
    for (const Case& c : {Case{0, 0, 10000, 10000, true, false}, Case{1, 0, 9000, 9000, true, false},
                          Case{2, 2, 8000, 24000, true, false}, Case{3, 0, 7000, 7000, false, true},
                          Case{4, 2, 6000, 18000, false, true}, Case{11, 1, 0, 0, false, true}}) {
        Game::ResetEverything();
        Levels::currentIndex = 1;
        GameVars::currentDifficulty = c.difficulty;
        Start();
        Finish(c.place);
        EXPECT_EQ(LevelResults::lastPosition, c.place);
        EXPECT_EQ(GameVars::cash, c.cash);
        EXPECT_EQ(GameVars::currentScore, c.score);
        EXPECT_FALSE(Levels::list[1]->available) << "a run may lead past locked levels";
        EXPECT_EQ(Levels::list[2]->available, c.opensNext);
        EXPECT_EQ(LevelResults::failedToQualify, c.failed);
    }
    GameVars::currentDifficulty = 0;
}

TEST_F(GameFlow, AWorsePlaceTakesNothingAway) {
    Finish(0);
    Start();
    Finish(5);
    EXPECT_EQ(Levels::list[1]->rating, 0);
    EXPECT_EQ(Levels::list[1]->bestPlace, 0);
    EXPECT_EQ(Levels::list[1]->lastPlace, 5);
    EXPECT_FALSE(LevelResults::failedToQualify);
}

TEST_F(GameFlow, AnEnormousScoreStaysTheHighest) {
    GameVars::raceScore = 1e12;
    Finish(0);
    EXPECT_EQ(GameVars::highScore, 2147483647);
}

TEST_F(GameFlow, PracticeChangesNothing) {
    GameVars::isPractice = true;
    Finish(0);
    EXPECT_EQ(GameVars::cash, 0);
    EXPECT_FALSE(Levels::list[1]->complete);
}

TEST_F(GameFlow, TheResultsComeTwoSecondsAfterTheLine) {
    Finish(1);
    GameObj& late = AddRacer(90, 1);
    const int clock = GameVars::raceTimer;
    Tick(120);
    EXPECT_EQ(Game::levelState, Game::levelState_Complete);
    EXPECT_EQ(GameVars::raceTimer, clock);
    EXPECT_GT(late.zpos, GameVars::playerGO->zpos);
    EXPECT_EQ(Game_Tollander::GetCurrentPlayerPosition(), 2);
    EXPECT_EQ(Game_Tollander::GetFinalPlayerPosition(), 1);
    Tick(1);
    EXPECT_EQ(Game::levelState, Game::levelState_Null);
}

TEST_F(GameFlow, TheClockRunsTwiceAsFastOnceTheRaceIsOn) {
    AddPlayer(0);
    Tick(100);
    GameVars::canStart = true;
    Tick(100);
    EXPECT_EQ(GameVars::raceTimer, 300);
    Game::pause = true;
    Tick(100);
    EXPECT_EQ(GameVars::raceTimer, 300);
}

TEST_F(GameFlow, ThePausePageHoldsTheRaceUntilItIsLeft) {
    UIX::InitOnce();
    UI::InitOnce();
    AddPlayer(0);
    for (auto [button, screen, ticks] : std::initializer_list<std::tuple<const char*, const char*, int>>{
             {"buttonContinue", "", 5}, {"buttonQuit", "title", 0}}) {
        Start();
        PauseMenu::Pause();
        Tick(100);
        EXPECT_EQ(Game::levelTimer, 0);
        UIX::GetPageOnShow()->Child(button)->MouseClick();
        for (int frame = 0; frame < 20; ++frame) Stage::frame.Send();
        EXPECT_FALSE(PauseMenu::IsPaused());
        Tick(5);
        EXPECT_EQ(Game::levelTimer, ticks);
        Game::EndFrame();
        EXPECT_EQ(UI::currentScreenName, screen);
    }
    UI::currentScreen->Stop();
}

TEST_F(GameFlow, HarderStagesLeaveLessTime) {
    for (auto [difficulty, easiest, hardest, time] :
         {std::array{0, 5400, 3600, 5400}, {2, 5400, 3600, 4500}, {4, 5400, 3600, 3600}, {2, 0, 0, 3600}}) {
        GameVars::currentDifficulty = difficulty;
        GameVars::raceTimerMin = hardest;
        GameVars::raceTimerMax = easiest;
        GameVars::InitForLevel();
        EXPECT_EQ(GameVars::raceTimerMax, time);
    }
    GameVars::currentDifficulty = 0;
}

TEST_F(GameFlow, TheSideOfTheFinishChoosesTheRoute) {
    Levels::list.resize(14);
    for (auto [sides, way] : std::initializer_list<std::pair<const char*, const char*>>{
             {"LLLL", "0 1 3 6 10"}, {"RRRR", "0 2 5 9 13"}, {"RLRL", "0 2 4 8 12"}}) {
        GameVars::InitRace();
        GameVars::Race_GetLevelIndex();
        std::string ridden = "0";
        for (const char* side = sides; *side; ++side) {
            GameVars::Race_LevelComplete(*side == 'R', 1);
            GameVars::Race_LevelComplete(*side == 'R', 1);  // the same stage, tried again
            GameVars::Race_GetLevelIndex();
            ridden += " " + std::to_string(Levels::currentIndex);
        }
        EXPECT_EQ(ridden, way);
    }
}

TEST_F(GameFlow, UpgradesOfTheFirstVehicleMakeTheBikeBetter) {
    CarData::UpdateVars();
    const double speed = CarData::maxSpeed, turning = CarData::maxTurnVel, nitro = CarData::turboMaxVel;
    CarData::GetInfo(0).upgradeLevels = {5, 0, 15};
    CarData::GetInfo(1).SetMaxLevels();
    CarData::UpdateVars();
    EXPECT_DOUBLE_EQ(CarData::maxSpeed, speed + Vars::GetVarAsNumber("maxSpeedUpgradeRange") / 3);
    EXPECT_DOUBLE_EQ(CarData::maxTurnVel, turning + Vars::GetVarAsNumber("maxTurnVelUpgradeRange"));
    EXPECT_DOUBLE_EQ(CarData::turboMaxVel, nitro);
}

TEST(Engine, ClimbsThroughFourGears) {
    for (auto [speed, pitch] : std::initializer_list<std::pair<double, double>>{
             {0, 2}, {0.1, 3}, {0.2, 4}, {0.3, 3.2}, {0.55, 3.4}, {0.85, 3.6}, {1, 4}, {1.5, 4}})
        EXPECT_NEAR(GameVars::GetGearTime(speed), pitch, 1e-9) << speed;
}
