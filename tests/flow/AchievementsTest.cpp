// Statistics, and the awards that ask for them.
#include "AchievementPackage/Achievements.h"

#include <gtest/gtest.h>

#include "UIPackage/UIX.h"
#include "core/ByteArray.h"
#include "core/DataFiles.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "game/hud/HudController.h"
#include "level/Levels.h"
#include "shell/Game.h"

namespace {

// Wraps the rows in the root element and puts them in place of the data file before InitOnce,
// which builds the list of awards from that file. Nothing here puts the former data back, so the
// test that counts the full list of 30 calls InitOnce without coming through here.
void Load(const std::string& rows) {
    DataFiles::Replace("Achievements_Data.xml", "<achievements>" + rows + "</achievements>");
    Achievements::InitOnce();
}

}  // namespace

// "Total Spins" is no row in the table, so adding to it leaves no trace in the values below. Test
// keeps the higher number, so 20 after 50 leaves $50.
TEST(Stats, CountByNameAndReadAsTheirKind) {
    Stats::InitOnce();
    Stats::AddStat_Dollar("Spent");
    Stats::Add("Total Time Played", 123);
    Stats::Add("Total Crashes", 3);
    Stats::Add("Total Spins", 1);
    Stats::Test("Spent", 50);
    Stats::Test("Spent", 20);
    EXPECT_EQ(Stats::GetValueByName("Total Time Played"), 2);
    EXPECT_EQ(Stats::GetString(9), "Total Crashes:  3");
    // Time is kept in ticks, 60 to the second: 123 ticks are 2 whole seconds, which is what
    // GetValueByName gives, and 3 ticks over, shown as 3 * 100 / 60 = 5 hundredths.
    const std::string values = "00.02:05\n0\n0\n0\n0\n0\n0\n0\n0\n3\n";
    EXPECT_EQ(Stats::GetAllValuesString(), values + "$50\n");

    // The row "Spent" was added by hand and is gone after the reset and the reading back; only the
    // ten standing rows return with their values.
    ByteArray record;
    Stats::ToByteArray(record);
    Stats::ResetStats();
    EXPECT_EQ(Stats::GetValueString(0), "00.00:00");
    Stats::FromByteArray(record);
    EXPECT_EQ(record.position, 50u);
    EXPECT_EQ(Stats::GetAllValuesString(), values);
}

// The first time tried must be taken even though nothing was recorded before it; after that only a
// lower one counts, and Add leaves such a stat alone.
TEST(Stats, KeepTheLowestOrTheBestLevel) {
    Stat lap("Lap", Stat::Type::lowest);
    lap.Test(500);
    lap.Test(700);
    lap.Add(1);
    EXPECT_EQ(lap.value, 500);

    // InitForLevel starts a new count but keeps the record, so levels of 3, 5 and 4 jumps leave 5,
    // neither the sum of 12 nor the last count.
    Stat jumps("Jumps");
    jumps.isBestPerLevelType = true;
    for (int inLevel : {3, 5, 4}) {
        jumps.InitForLevel();
        for (int i = 0; i < inLevel; ++i) jumps.Add(1);
    }
    EXPECT_EQ(jumps.value, 5);
}

// The award is due at 7200 ticks. One tick less is 119 whole seconds and earns nothing. The second
// TestAll after the last tick shows that an award already earned is not counted or queued again.
TEST(Achievements, TwoMinutesOfPlayEarnOneAwardAndItsPopUp) {
    Stats::InitOnce();
    Achievements::InitOnce();
    ASSERT_EQ(Achievements::GetNumAchievements(), 30);
    Stats::Add("Total Time Played", 120 * 60 - 1);
    Achievements::TestAll(false);
    EXPECT_EQ(Achievements::CountAchievementsComplete(), 0);
    Stats::Add("Total Time Played", 1);
    Achievements::TestAll(false);
    Achievements::TestAll(false);
    EXPECT_EQ(Achievements::CountAchievementsComplete(), 1);
    EXPECT_TRUE(Achievements::HasAchievement("Time Player A"));

    UIX::Load(
        "<uix><page name='hud'><instance component='Sign' params='uix_instancename=sign' "
        "pos='400,50,0'/></page>"
        "<component name='Sign'><instance component='Text' params='uix_instancename=text1'/></component>"
        "<component name='Text' type='text'/></uix>");
    const auto hud = UIX::StartPage_Overlay("hud");
    UIX_Instance& sign = *hud->Child("sign");
    hud->gameObjects.AddInstance(&sign).InitAchievementsPopup(UIX_GameObj::POPUP_REST);
    // The queue has no argument for the sign; it is reached through the HUD controller, so this
    // must be set before the first UpdateDisplayQueue.
    Game::hudController.achievement_inst = &sign;

    // UpdateDisplayQueue answers true while an award is still being shown, and the page's own
    // Update moves the sign. One height is kept for each round.
    std::vector<double> heights;
    while (Achievements::UpdateDisplayQueue()) {
        hud->gameObjects.Update();
        heights.push_back(sign.y);
    }
    // The sign comes in from above the screen, still rests at its laid out height of 50 in round
    // 180, and is gone upwards within the 52 rounds left. The size is asserted first because the
    // lines below index into the list.
    ASSERT_EQ(heights.size(), 232u);
    EXPECT_EQ(sign.Child("text1")->GetText(), "TIME PLAYER A");
    EXPECT_LT(heights.front(), -100);
    EXPECT_EQ(heights[179], 50);
    EXPECT_LT(heights.back(), -50);
    UIX::StopPage_Overlay();
}

// Each TestAll() looks at one award and moves on to the next. At index 0 the first is earned, the
// second is refused because it belongs to level 3, and the third, having no tests, passes at once
// and pays 100. In the next turn the first is already done, and the second is earned at index 2.
TEST(Achievements, TakeTurnsAndKeepToTheirLevels) {
    Load(
        "<achievement name='any' specificlevel='1-01'/><achievement name='third' specificlevel='3'/>"
        "<achievement name='paid'><pass func='AchPass_Cash'/></achievement>");
    for (auto [level, complete, cash] :
         {std::array{0, 1, 0}, {0, 1, 0}, {0, 2, 100}, {2, 2, 100}, {2, 3, 100}, {2, 3, 100}}) {
        Levels::currentIndex = level;
        Achievements::TestAll();
        EXPECT_EQ(Achievements::CountAchievementsComplete(), complete);
        EXPECT_EQ(GameVars::cash, cash);
    }
    // ClearAll forgets what was earned but leaves waiting pop-ups in the queue. After the record
    // is read and the level reset, the awards are back and the queue is empty.
    ByteArray record;
    Achievements::ToByteArray(record);
    Achievements::ClearAll();
    EXPECT_TRUE(Achievements::displayQueue.IsDisplayQueueActive());
    EXPECT_FALSE(Achievements::AllComplete());
    Achievements::FromByteArray(record);
    Achievements::ResetForLevel();
    EXPECT_FALSE(Achievements::displayQueue.IsDisplayQueueActive());
    EXPECT_TRUE(Achievements::AllComplete());
}

TEST(Achievements, TestsReadTheRaceByName) {
    struct Case {
        std::string test, parameters;
        bool passes;
    };
    Stats::InitOnce();
    GameVars::cash = 50;
    // A flag can be read as a number, true being 1, and an unknown number reads as 0. An unknown
    // flag is neither set nor unset, so both flag tests refuse it. No crash has been added to the
    // stats, so a limit of 5 could not be met if it were read.
    for (const Case& c :
         {Case{"IntGreaterOrEqual", "variable=num_crashes,value=2", true},
          {"IntGreaterOrEqual", "variable=num_crashes,value=3", false},
          {"IntGreaterOrEqual", "variable=crashed,value=1", true},
          {"IntLessOrEqual", "variable=race_place,value=3", false},
          {"IntLessOrEqual", "variable=nothing,value=0", true},
          {"FlagSet", "flag=crashed", true},
          {"FlagNotSet", "flag=used_brake", true},
          {"FlagSet", "flag=nothing", false},
          {"FlagNotSet", "flag=nothing", false},
          {"Stat_GreaterOrEqual", "stat=Total Crashes, value=5", true},  // " value" is another name
          {"Stat_LessOrEqual", "stat=Total Crashes,value=-1", false},
          {"GetCash", "cash=51", false},
          {"Speed", "", false},
          {"Unheard", "", false}}) {
        // The second test passes in every case, cash being 50, so the outcome hangs on the first.
        // It also shows that one passing test is not enough: "cash=51" fails beside it. With a
        // single award loaded, one TestAll reaches it.
        Load("<achievement><test func='AchTest_" + c.test + "' params='" + c.parameters +
             "'/><test func='AchTest_GetCash' params='cash=50'/></achievement>");
        Achievements::testFunctions.num_crashes = 2;
        Achievements::testFunctions.crashed = true;
        Achievements::TestAll();
        EXPECT_EQ(Achievements::AllComplete(), c.passes) << c.test << " " << c.parameters;
    }
}
