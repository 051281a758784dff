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
#include "game/Stats.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "physics/PhysicsBase.h"
#include "platform/Files.h"
#include "platform/Stage.h"
#include "platform/Xml.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

// A player among rivals on an endless plain, in the second of three levels.
class GameFlow : public testing::Test {
protected:
    // The managers are static and outlive a test, so each one begins by emptying the levels and
    // resetting the game. The home folder is set first, so that whatever is loaded or saved
    // afterwards uses this test's own folder. The middle level is chosen so that there is one
    // before it and one after it.
    void SetUp() override {
        Files::SetHomeFolder(folder.path);
        Vars::InitOnce([] {});
        Levels::list.clear();
        for (int i = 0; i < 3; ++i) Levels::AddEmptyLevel();
        Missions::InitOnce();
        Game::ResetEverything();
        Levels::currentIndex = 1;
        GameObjects::InitOnce(10);
        Game::LeaveLevel("");  // forgets where the last test wanted to go
        Start();
    }

    // Begins another race in the same career: objects, racers, timers and pause are cleared, while
    // cash, scores and level records stay. Tests call it again to run several races in a row. The
    // racer list must be emptied along with the objects, or places would be counted against racers
    // of the last race.
    void Start() {
        GameObjects::ClearAll();
        GameVars::InitForLevel();
        Game_Tollander::ResetRacerList();
        Game::gameState = Game::gameState_Play;
        Game::pause = false;
        Game::levelTimer = 0;
        Game::InitLevelState(Game::levelState_LevelStart);
    }

    // Racers move by their own zvel once a tick, and a higher z is further ahead. The update
    // function holds a reference to the object, so an object must stay at its address while others
    // are added.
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
        // Places count from 0. Of the 12 rivals, as many as the place stand ahead at 200 and the
        // rest behind at 50, so Finish(2) makes the player at 100 third of 13. The final places
        // and the success flag must be set before the state changes, because entering Complete
        // works out the results at once, without a tick.
        for (int i = 0; i < 12; ++i) AddRacer(i < place ? 200 : 50);
        AddPlayer(100);
        Game_Tollander::CalculateRacePositions(true);
        Game::levelSuccessFlag = true;
        Game::InitLevelState(Game::levelState_Complete);
    }

    // Gives the current level limits of 60 and 90 seconds. A limit kept in GameVars changes only
    // when InitForLevel runs again.
    static void GiveTheRoadItsTimes() {
        Levels::GetCurrent()->FromXML(XmlDocument("<level><road><block btype='levelinfo' z='0' dist='100' "
                                                  "params='level_time_1=60,level_time_2=90'/></road></level>")
                                          .Root());
    }

    // Runs game ticks only. Buttons and pages live on Stage::frame, which tests send by
    // themselves.
    static void Tick(int ticks) {
        for (int i = 0; i < ticks; ++i) Game::UpdateGameplay();
    }

    // A new fixture is made for each test, so each gets a folder of its own. On Linux /dev/shm is
    // held in memory.
    const TemporaryFolder folder{"/dev/shm"};
};

}  // namespace

// The first place pays 10000 and each one behind it 1000 less, down to nothing. The score is the
// pay times difficulty + 1: third place at difficulty 2 pays 8000 and scores 8000 * 3 = 24000.
// Places 0 to 2 qualify and open the next level.
TEST_F(GameFlow, PlacesPayAndOpenTheWay) {
    struct Case {
        int place, difficulty, cash, score;
        bool opensNext, failed;
    };
    for (const Case& c : {Case{0, 0, 10000, 10000, true, false}, Case{1, 0, 9000, 9000, true, false},
                          Case{2, 2, 8000, 24000, true, false}, Case{3, 0, 7000, 7000, false, true},
                          Case{4, 2, 6000, 18000, false, true}, Case{11, 1, 0, 0, false, true}}) {
        // Cash and opened levels would add up from case to case, so everything is reset first, and
        // the level chosen again after that.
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
    // Difficulty is static, so it is put back for the tests that follow.
    GameVars::currentDifficulty = 0;
}

// Lower is better for rating and place, so a later sixth place changes only lastPlace. It would
// fail on a fresh level, but a level once won stays qualified.
TEST_F(GameFlow, AWorsePlaceTakesNothingAway) {
    Finish(0);
    Start();
    Finish(5);
    EXPECT_EQ(Levels::list[1]->rating, 0);
    EXPECT_EQ(Levels::list[1]->bestPlace, 0);
    EXPECT_EQ(Levels::list[1]->lastPlace, 5);
    EXPECT_FALSE(LevelResults::failedToQualify);
}

// Scores beyond 2147483647 do not fit a 32-bit int, so they must be stored and compared in a wider
// type. The third race, 3e9 after 5.9e9, shows that a lower score leaves the best one standing
// even up there.
TEST_F(GameFlow, ABestScoreIsBeatenHoweverFastTheBike) {
    for (auto [score, best] : {std::pair(8e8, 8e8), {5.9e9, 5.9e9}, {3e9, 5.9e9}, {1.9e10, 1.9e10}}) {
        Start();
        GameVars::raceScore = score;
        Finish(0);
        EXPECT_EQ(double(GameVars::highScore), best);
    }
}

// The win adds 10000 to 2147480000, which is 6353 more than an int can hold. Both sums stop at the
// largest int instead of turning negative.
TEST_F(GameFlow, EnormousFortunesStayAtTheTop) {
    GameVars::cash = GameVars::currentScore = 2147480000;
    Finish(0);
    EXPECT_EQ(GameVars::cash, 2147483647);
    EXPECT_EQ(GameVars::currentScore, 2147483647);
}

// The counts include each other: a win counts in all three. Places 0, 2, 3, 0, 1 give two wins,
// three of second or better and four of third or better; the fourth place counts nowhere. The
// practice win at the end adds nothing.
TEST_F(GameFlow, PlacesAreCountedAsTheirNamesSay) {
    for (int place : {0, 2, 3, 0, 1}) {
        Start();
        Finish(place);
    }
    GameVars::isPractice = true;
    Start();
    Finish(0);
    GameVars::isPractice = false;
    EXPECT_EQ(Stats::GetValueByName("1st Places"), 2);
    EXPECT_EQ(Stats::GetValueByName("2nd Or Better"), 3);
    EXPECT_EQ(Stats::GetValueByName("3rd Or Better"), 4);
}

// The same finish outside practice would pay 10000 and complete the level.
TEST_F(GameFlow, PracticeChangesNothing) {
    GameVars::isPractice = true;
    Finish(0);
    EXPECT_EQ(GameVars::cash, 0);
    EXPECT_FALSE(Levels::list[1]->complete);
}

// The late rival starts at 90 and rides 120 ticks to 210, past the player, who stands at 100. The
// current place falls from 1 to 2, but the final place was taken at the line and stays. The race
// clock is stopped, and tick 121 ends the state.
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

// The first 100 ticks count one each, and the next 100, with canStart set, two each: 100 + 200 =
// 300. A paused game adds nothing.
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

// Continue lets the five ticks count; Quit holds the race still and leads to the title. Only
// EndFrame changes the screen, so a button pressed in the middle of a frame does not tear the
// level down there.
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
        // A click takes effect only after the button and page have had some frames to play out, so
        // frames are sent before the pause is checked.
        for (int frame = 0; frame < 20; ++frame) Stage::frame.Send();
        EXPECT_FALSE(PauseMenu::IsPaused());
        Tick(5);
        EXPECT_EQ(Game::levelTimer, ticks);
        Game::EndFrame();
        EXPECT_EQ(UI::currentScreenName, screen);
    }
    // Quit has left the title screen running, and it would go on into the next test.
    UI::currentScreen->Stop();
}

// The debug buttons are on the page but hidden, and are bound here by hand. Option 3 sets its own
// switch and no neighbour's. The previous-level button comes last because it also ends the pause;
// it goes from level 1 to 0.
TEST_F(GameFlow, ThePausePagesHiddenButtonsWorkOnceTheyAreBound) {
    UIX::InitOnce();
    PauseMenu::Pause();
    const auto page = UIX::GetPageOnShow();
    UIX_Instance &option = *page->Child("option3"), &previous = *page->Child("prevLevel");
    EXPECT_FALSE(option.visible || previous.visible);
    UIX::AddTickButton(&option, PauseMenu::UIX_DebugClicked);
    UIX::AddAnimatedButton(&previous, PauseMenu::UIX_buttonPrevLevelPressed);
    for (UIX_Instance* button : {&option, &previous}) {
        button->visible = true;
        button->MouseClick();
        for (int frame = 0; frame < 20; ++frame) Stage::frame.Send();
    }
    EXPECT_TRUE(EngineDebug::mobileTest[3]);
    EXPECT_FALSE(EngineDebug::mobileTest[2] || PauseMenu::IsPaused());
    EXPECT_EQ(Levels::currentIndex, 0);
}

// Tick 121 is the one that leaves the results, and here the player's update pauses the game within
// it. Both things then hold at once: the page is up and the state is Null. StopLevel has to clear
// the pause page, since Start itself sets back only Game::pause.
TEST_F(GameFlow, APauseInTheTickOfTheResultsDoesNotHoldTheNextRace) {
    UIX::InitOnce();
    Finish(0);
    Tick(120);
    GameVars::playerGO->updateFunction = PauseMenu::Pause;
    Tick(1);
    ASSERT_TRUE(PauseMenu::IsPaused());
    ASSERT_EQ(Game::levelState, Game::levelState_Null);
    Game::StopLevel();
    Start();
    Tick(5);
    EXPECT_EQ(Game::levelTimer, 5);
}

TEST_F(GameFlow, HarderStagesLeaveLessTime) {
    EXPECT_EQ(GameVars::raceTimerMax, 3600) << "on a road that names no time";
    GiveTheRoadItsTimes();
    for (auto [difficulty, time] : {std::pair{0, 5400}, {2, 4500}, {2, 4500}, {4, 3600}}) {
        GameVars::currentDifficulty = difficulty;
        GameVars::InitForLevel();
        EXPECT_EQ(GameVars::raceTimerMax, time);
    }
}

// A trial shows what is left: 5400 - 400 = 5000, and never less than 0, as with 6000 ticks of
// 5400. InitForLevel is not run after the road gets its times, so the display must ask for the
// limit itself; the one set at the start, 3600, would show 3200. Practice shows no time.
TEST_F(GameFlow, AClockWouldCountUpInRacesAndDownInTrials) {
    GiveTheRoadItsTimes();
    for (auto [mode, ticks, shown] :
         std::initializer_list<std::tuple<const char*, int, int>>{{"rr_race", 400, 400},
                                                                  {"rr_timetrial", 400, 5000},
                                                                  {"rr_pickups", 6000, 0},
                                                                  {"rr_practice", 400, 0}}) {
        Missions::GetCurrentMissionLevelObjective()->type = mode;
        GameVars::raceTimer = ticks;
        EXPECT_EQ(GameVars::GetRaceTimerForDisplay(), shown) << mode;
    }
}

// Time played grows only in states where objects move: 10 ticks are 10 * 100 / 60 = 16 hundredths.
// The level timer follows each state's own rule and counts the ticks one by one only in Play.
TEST_F(GameFlow, EachStateMovesItsOwnThings) {
    struct Case {
        int state;
        bool objectsMove;
        int levelTimer;
    };
    for (const Case& c : {Case{Game::levelState_Play, true, 10},
                          {Game::levelState_Null, false, 0},
                          {Game::levelState_BonusSectionStart, true, 0},
                          {Game::levelState_BonusSection, true, 600},
                          {Game::levelState_PlayerDead, false, 90}}) {
        Start();
        Stats::ResetStats();
        const GameObj& rival = AddRacer(0, 1);
        AddPlayer(5);
        Game::InitLevelState(c.state);
        Tick(10);
        EXPECT_EQ(rival.zpos, c.objectsMove ? 10 : 0) << c.state;
        EXPECT_EQ(Stats::GetValueString(0), c.objectsMove ? "00.00:16" : "00.00:00") << c.state;
        EXPECT_EQ(Game::levelTimer, c.levelTimer) << c.state;
    }
    Start();
    // Fast forward runs four steps in each tick, so 10 ticks make 40.
    GameVars::doingFastForward = true;
    Tick(10);
    EXPECT_EQ(Game::levelTimer, 40);
}

// Updates before InitRollingStartFinal do not use up the final stretch, however many there are: it
// still takes its full 121. A normal start without a countdown is over after a single update.
TEST_F(GameFlow, AStartWithoutACountdownEndsByItself) {
    for (int i = 0; i < 1000; ++i) GameVars::UpdateRollingStart();
    GameVars::InitRollingStartFinal();
    int updates = 0;
    for (; GameVars::IsDoingRollingStart(); ++updates) GameVars::UpdateRollingStart();
    EXPECT_EQ(updates, 121);

    Start();
    GameVars::InitNormalStart();
    EXPECT_TRUE(GameVars::IsDoingNormalStart() && !GameVars::IsDoingRollingStart());
    GameVars::UpdateNormalStart();
    EXPECT_FALSE(GameVars::IsDoingNormalStart());
}

// The player is halfway between the checkpoints, (200 - 100) / (300 - 100) = 0.5, and the result
// is kept a little below that.
TEST_F(GameFlow, AFailurePaysNothingAndKeepsHowFarItGot) {
    GameVars::StartCheckpointZ = 100;
    GameVars::FinalCheckpointZ = 300;
    AddPlayer(200);
    GameVars::playerGO->xpos = -1;
    Game::levelSuccessFlag = false;
    Game::InitLevelState(Game::levelState_Complete);
    EXPECT_DOUBLE_EQ(LevelResults::distanceComplete, 0.495);
    EXPECT_FALSE(LevelResults::wasSuccessful || LevelResults::crossedLineSide || Levels::list[1]->complete);
    EXPECT_EQ(GameVars::cash, 0);
}

// Bays are numbered in the order they are set, and type holds that number. Each GotBay moves on to
// the next; the third ends the level as a success although the flag was false before, and leaves
// no current bay. The race is already in Play at the first check without a tick, as LevelStart
// passes straight on.
TEST_F(GameFlow, TheLastBayWinsTheLevel) {
    AddPlayer(0);
    Game::levelSuccessFlag = false;
    for (int i = 0; i < 3; ++i) GameVars::SetBay(GameObjects::AddObj(0, 0, 0));
    for (int bay = 0; bay < 3; ++bay) {
        EXPECT_EQ(Game::levelState, Game::levelState_Play);
        EXPECT_EQ(GameVars::GetCurrentBayGO()->type, bay);
        GameVars::GotBay();
    }
    EXPECT_TRUE(LevelResults::wasSuccessful);
    EXPECT_EQ(GameVars::GetCurrentBayGO(), nullptr);
}

// z is set to -x so that the two axes disagree. Along x only the rival at 1500 is ahead of the
// player at 1000, which is place 1; along z two would be ahead.
TEST_F(GameFlow, SideViewRacesRunAlongX) {
    for (double x : {950, 1500, 20, 1000}) GameVars::AddRacerToList(&GameObjects::AddObj(x, 0, -x));
    GameVars::playerGO = GameVars::racerList.back();
    GameVars::playerGO->name = "player";
    GameVars::UpdatePlayerPosition();
    GameVars::CalculateFinalPositions();
    EXPECT_EQ(GameVars::playerRacePosition, 1);
    EXPECT_EQ(GameVars::playerFinalPosition, 1);
    EXPECT_EQ(GameVars::finalPositions[0]->xpos, 1500);
}

// Standing at z 500 must not count as distance ridden when the game is not a road game. The level
// timer shows that the update really ran.
TEST_F(GameFlow, DepthInTheSideViewEarnsNoScore) {
    Game::isRoadGame = false;
    PhysicsBase::Init();
    GameVars::playerGO = &GameObjects::AddObj(0, 0, 500);
    Game::UpdateGameplay();
    EXPECT_EQ(Game::levelTimer, 1);
    EXPECT_EQ(GameVars::raceScore, 0);
}

// The offset is the share of rivals behind the player. One rival ahead gives 0 / 1 = 0, and
// another behind gives 1 / 2. Alone there is nothing to divide by, and the answer is 1.
TEST_F(GameFlow, TheRubberBandTellsWhereInTheFieldThePlayerLies) {
    AddPlayer(100);
    Game_Tollander::UpdatePlayerRacePositionStuff();
    EXPECT_EQ(Game_Tollander::rubberBandAISpeedOffset, 1) << "alone";
    for (auto [rival, share] : {std::pair{300.0, 0.0}, {-100, 0.5}}) {
        AddRacer(rival);
        Game_Tollander::UpdatePlayerRacePositionStuff();
        EXPECT_EQ(Game_Tollander::rubberBandAISpeedOffset, share);
    }
}

// First, second and third place score 100, 98 and 96, and the same order counts for both races, so
// the totals are 200, 196 and 192. The player scores under YOURNAME without being given a racerID
// here. InitRacerProfiles wipes the results in between, so the table can only come from the kept
// object.
TEST_F(GameFlow, EveryFinisherScoresInTheChampionship) {
    AddRacer(300).racerID = 1;
    AddRacer(100).racerID = 0;
    AddPlayer(200);
    Game_Tollander::CalculateRacePositions(true);
    EXPECT_FALSE(Game_Tollander::HasChampionshipBeenPlayed(3));
    for (int race : {3, 4}) Game_Tollander::StoreChampionshipRaceResults(race);
    const auto kept = Game_Tollander::ToSharedObject();
    Game_Tollander::InitRacerProfiles();
    Game_Tollander::FromSharedObject(kept);

    EXPECT_TRUE(Game_Tollander::HasChampionshipBeenPlayed(3));
    std::string table;
    // Profiles that rode no race are in the list too and are passed over.
    for (const RacerProfile* rider : Game_Tollander::GetChampionshipResultList())
        if (rider->GetNumChampionshipRacesPlayed() > 0)
            table += rider->GetName() + " " + std::to_string(rider->championshipTotalScore) + " ";
    EXPECT_EQ(table, "MAGPIE 200 YOURNAME 196 FLINT 192 ");
    EXPECT_EQ(Game_Tollander::GetSingleChampionshipResultList(3)[1]->championshipScore, 98);
}

// Stages lie in rows: 0, then 1 and 2, 3 to 5, 6 to 9, and 10 to 13. A left finish leads to the
// nearer of two stages in the next row and a right finish to the one after it: from 4, left is 7
// and right is 8. Out of the fourth row the side no longer matters, so 9 leads to 13.
TEST_F(GameFlow, TheSideOfTheFinishChoosesTheRoute) {
    while (Levels::list.size() < 14) Levels::AddEmptyLevel();
    for (auto [sides, way] : std::initializer_list<std::pair<const char*, const char*>>{
             {"LLLL", "0 1 3 6 10"}, {"RRRR", "0 2 5 9 13"}, {"RLRL", "0 2 4 8 12"}}) {
        GameVars::InitRace();
        GameVars::Race_GetLevelIndex();
        std::string ridden = "0";
        for (const char* side = sides; *side; ++side) {
            // The stage is first finished on the wrong side. Trying it again must replace that
            // result, or the run would move two rows on.
            GameVars::Race_LevelComplete(*side != 'R', 0.5);
            GameVars::Race_LevelComplete(*side == 'R', 1);  // the same stage, tried again
            GameVars::Race_GetLevelIndex();
            ridden += " " + std::to_string(Levels::currentIndex);
        }
        EXPECT_EQ(ridden, way);
    }
}

TEST_F(GameFlow, AStageThatThePlayerPicksCountsInTheRun) {
    while (Levels::list.size() < 14) Levels::AddEmptyLevel();
    struct Ride {
        int stage;
        bool right;
        int next;
    };
    GameVars::InitRace();
    // The way on depends on how many stages were ridden and how many ended on the right, not on
    // the stage picked. Stage 6 first in the run leads to 2, as stage 0 would. Riding 6 twice in a
    // row replaces the first try, so 8 becomes 7. An earlier 6 with another stage in between still
    // counts.
    for (const Ride& ride : {Ride{6, true, 2}, {2, false, 4}, {6, true, 8}, {6, false, 7}, {0, true, 11}}) {
        Levels::currentIndex = ride.stage;
        GameVars::Race_LevelComplete(ride.right, 1);
        GameVars::Race_GetLevelIndex();
        EXPECT_EQ(Levels::currentIndex, ride.next);
    }
}

// The three levels are speed, nitro and turning, with 15 as the top: 5 of 15 adds a third of the
// speed range, 15 the whole turning range, and 0 nothing. The second vehicle is at its highest
// levels to show that they do not count.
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

// The first gear climbs from 2 to 4 over speeds 0 to 0.2. By 0.3 the next gear has begun and the
// pitch has dropped to 3.2. Later gears start higher than the first, and beyond full speed the
// pitch stays at 4.
TEST(Engine, ClimbsThroughFourGears) {
    for (auto [speed, pitch] : std::initializer_list<std::pair<double, double>>{
             {0, 2}, {0.1, 3}, {0.2, 4}, {0.3, 3.2}, {0.55, 3.4}, {0.85, 3.6}, {1, 4}, {1.5, 4}})
        EXPECT_NEAR(GameVars::GetGearTime(speed), pitch, 1e-9) << speed;
}

// A limit belongs to the lower rank, so 20 is still E and 21 is D. Index 0 stands for both E and
// POO, so the index alone does not tell them apart.
TEST(Ranks, GoFromEToTripleA) {
    for (auto [percent, name, index] :
         std::initializer_list<std::tuple<double, const char*, int>>{{20, "E", 0},
                                                                     {21, "D", 1},
                                                                     {60, "C", 2},
                                                                     {90, "A", 4},
                                                                     {95, "AA", 5},
                                                                     {97, "POO", 0},
                                                                     {100, "AAA", 6}}) {
        EXPECT_EQ(Game::GetRankString(percent), name);
        EXPECT_EQ(Game::GetRankIndex(percent), index);
    }
}

// The jolt may reach 5 at most and shrinks evenly, over 15 updates or 30 for a strong one. After
// the first of 15 the bound is 5 * 14 / 15, about 4.67. It must be exactly 0 at the last update
// and not before, or the picture would stay off its place.
TEST(Shakes, AJoltDiesDown) {
    for (auto [strong, pictures] : {std::pair{false, 15}, {true, 30}}) {
        Game::StartScreenShake(strong);
        for (int left = pictures - 1; left >= 0; --left) {
            Game::UpdateScreenShake();
            EXPECT_LE(std::abs(Game::screenShakeY), 5.0 * left / pictures);
            EXPECT_EQ(Game::screenShakeY != 0, left > 0);
        }
        EXPECT_EQ(Game::screenShakeScale, 1);
    }
}

TEST(Shakes, TheCameraDriftsFurtherAtSpeed) {
    for (auto [speed, reach] : {std::pair{-3, 1.0}, {900, 5.0}}) {
        Game::InitSteadyCameraForLevel();
        double furthest = 0;
        for (int tick = 0; tick < 10000; ++tick) {
            Game::UpdateSteadyCam(speed);
            furthest = std::max(furthest, std::abs(Game::shakeCamX));
        }
        // The furthest drift must lie between about 0.9 and 1.0 times the reach, so it neither
        // leaves its range nor stays far inside it: for a reach of 5, from 4.5 to 5. A negative
        // speed gives the small reach of 1.
        EXPECT_NEAR(furthest, 0.95 * reach, 0.0501 * reach);
    }
}
