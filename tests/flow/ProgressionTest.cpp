// What can be bought, learnt and collected.
#include <gtest/gtest.h>

#include "core/Config.h"
#include "core/ExternalData.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/progression/CarUpgrades.h"
#include "game/progression/Skills.h"
#include "level/Levels.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

namespace {

class Progression : public testing::Test {
protected:
    void SetUp() override {
        Vars::InitOnce([] {});
        CarData::InitOnce();
        CarUpgrades::InitOnce();
        Skills::InitOnce();
        // Twenty-five levels let the test of the features reach 24 complete ones and go one
        // beyond.
        for (int i = 0; i < 25; ++i) Levels::AddEmptyLevel();
        GameVars::InitOnce();
        GameVars::InitForLevel();
    }
};

}  // namespace

TEST_F(Progression, UpgradesStopAtTheirHighestLevelExceptForDevelopers) {
    CarInfo& bike = CarData::GetInfo(0);
    bike.upgradeLevels = {3, 0, 14};
    // Turning rises from 14 to 15 and stays there at the second try. With usedebug set it goes
    // round to 0 instead, so every level can be reached again.
    for (auto [developer, levels] : {std::pair{false, "3-0-15-"}, {false, "3-0-15-"}, {true, "3-0-0-"}}) {
        Config::usedebug = developer;
        bike.IncrementUpgradeLevel(CarInfo::UPGRADE_TURNING);
        EXPECT_EQ(bike.GetLevelsString(), levels);
    }
}

TEST_F(Progression, ACellOfTheTuningHoldsUntilTheTuningIsReadAgain) {
    constexpr int maxSpeed = 3;
    CarData::SetValue(maxSpeed, 0, 77);
    // There is no cell 8: writing to it has no effect, and reading it gives 0.
    CarData::SetValue(8, 0, 5);
    EXPECT_EQ(CarData::GetValue(maxSpeed, 0), 77);
    EXPECT_EQ(CarData::GetValue(8, 0), 0);
    CarData::UpdateVars();
    EXPECT_EQ(CarData::GetValue(maxSpeed, 0), CarData::maxSpeed);
    EXPECT_NE(CarData::maxSpeed, 77);
}

TEST_F(Progression, TheCatalogueOpensColumnByColumn) {
    // The walk starts with item 1 and takes whatever unlocking has just marked as new for the next
    // column. All items of a column must cost the same.
    std::vector<int> column{1}, prices, sizes;
    while (!column.empty()) {
        prices.push_back(CarUpgrades::GetItemPrice(column[0]));
        sizes.push_back(int(column.size()));
        for (int id : column) {
            EXPECT_EQ(CarUpgrades::GetItemPrice(id), prices.back());
            CarUpgrades::GetItemByID(id)->newlyAvailable = false;
            CarUpgrades::UnlockNextItems(id);
        }
        // Unlocking from item 1 again must not mark its open followers as new, or they would turn
        // up in the next column once more.
        CarUpgrades::UnlockNextItems(1);  // what is open is no news
        if (prices.size() > 8) FAIL();
        column.clear();
        for (int id = 1; id <= 24; ++id)
            if (CarUpgrades::GetItemByID(id)->newlyAvailable) column.push_back(id);
    }
    EXPECT_EQ(prices, (std::vector{100, 200, 300, 500, 700, 1000, 1300, 1600}));
    // The sizes add up to 24, so each item of the catalogue opens exactly once.
    EXPECT_EQ(sizes, (std::vector{1, 2, 3, 4, 3, 4, 3, 4}));
}

TEST_F(Progression, OwnedPartsRaiseTheirCategory) {
    for (int id : {5, 10}) CarUpgrades::GetItemByID(id)->owned = true;
    CarUpgrades::SharedObject kept = CarUpgrades::ToSharedObject();
    // Three values are kept for each of the 24 items.
    ASSERT_EQ(kept.values.size(), 72u);
    CarUpgrades::ResetEverything();
    CarUpgrades::GetItemByID(24)->owned = true;
    kept.values.resize(68);  // without the last part
    CarUpgrades::FromSharedObject(kept);
    CarUpgrades::CalculateCurrentLevelsFromOwnedUpgrades();
    EXPECT_DOUBLE_EQ(CarUpgrades::GetScaledUpgradeVal(1, 0.5, CarUpgrades::CAT_BRAKE), 1.2);
    EXPECT_EQ(CarUpgrades::GetCurrentLevel(CarUpgrades::CAT_GRIP), 0);
}

TEST_F(Progression, SkillsCostMoreAndGoRound) {
    // Only two of the eight levels are given, as in a shorter record. Level 4 of 16 makes the 25
    // percent, and the two skills have different prices at the same level.
    Skills::FromSharedObject({{4, 4}});
    EXPECT_EQ(Skills::GetByName("topspeed")->GetUpgradeCost(), 300);
    EXPECT_EQ(Skills::GetByName("accel")->GetUpgradeCost(), 250);
    EXPECT_EQ(Skills::GetPercentByIndex(Skills::SKILL_ACCEL), 25);
    Skills::SetFull();
    EXPECT_TRUE(Skills::IsFullyUpgraded());
    EXPECT_EQ(Skills::GetByName("jumps")->GetUpgradeCost(), 1200);
    // An upgrade from the highest level, 16, starts again at 0 and leaves the other skills alone.
    Skills::GetByName("jumps")->Upgrade();
    EXPECT_EQ(Skills::ToSharedObject().levels, (std::vector{16, 16, 16, 16, 0, 16, 16, 16}));
}

TEST_F(Progression, ABoostBurnsTheLastTankWithinReach) {
    struct Case {
        int tankLevel;
        std::vector<size_t> full;
        int burnt;
        bool someAreLeft;
    };
    EXPECT_EQ(GameVars::UseBoost(), 0) << "a level begins with one";
    // The result is the index of the burnt tank, or -1 when no full tank is within reach: at tank
    // level 0 the full tank 3 cannot be used. With tanks 2 and 9 full at level 9, the higher one
    // goes first.
    for (const Case& c :
         {Case{0, {0, 3}, 0, false}, {9, {2, 9}, 9, true}, {0, {3}, -1, true}, {16, {1, 4}, 4, false}}) {
        GameVars::upgradeLevels[GameVars::UPGRADE_NITRO_TANKS] = c.tankLevel;
        GameVars::boosts = {};
        for (size_t tank : c.full) GameVars::boosts[tank].value = PlayerBoost::maxValue;
        EXPECT_EQ(GameVars::UseBoost(), c.burnt);
        EXPECT_EQ(GameVars::CanUseBoost(), c.someAreLeft);
    }
}

TEST_F(Progression, QuickPickupsPayMore) {
    // Each pickup within 60 ticks of the one before raises the pay from 10 to 30 and then to 60,
    // where it stays. After 59 ticks the step still holds; after 60 the pay is back at 10.
    for (auto [ticksLater, cash] : {std::pair{0, 10}, {30, 30}, {59, 60}, {30, 60}, {60, 10}}) {
        for (int i = 0; i < ticksLater; ++i) GameVars::UpdateForFrame();
        EXPECT_EQ(GameVars::GetCashFromLevel(), cash);
        GameVars::StartCashPickupTimer();
        GameVars::IncrementCashLevel();
    }
}

TEST_F(Progression, TheFirstFeatureOpensAtExactlyTwentyFourLevels) {
    int complete = 0;
    for (const auto& level : Levels::list) {
        level->complete = true;
        // The comparison is for equality: the feature is open at 24 complete levels and locked
        // again at 25.
        EXPECT_EQ(GameVars::IsFeatureLocked(0), ++complete != 24);
        EXPECT_TRUE(GameVars::IsFeatureLocked(1));
    }
    // Features count from 0, so index 4 is useFeature5. The indices -1 and 8 lie outside the list
    // and must be ignored.
    for (int index : {-1, 4, 8}) GameVars::SetFeatureActive(index, true);
    EXPECT_TRUE(GameVars::useFeature5);
    EXPECT_FALSE(GameVars::GetFeatureActive(8));
}

TEST_F(Progression, CoinsAndTrophiesAreCountedAndShown) {
    GameVars::CollectCoin(7);
    // Coins are kept for each level, so number 7 is free again on the next one. The box shows the
    // sum over both levels, while the level's own count is 1.
    Levels::currentIndex = 1;
    EXPECT_FALSE(GameVars::IsCoinCollected(7));
    GameVars::CollectCoin(7);
    EXPECT_EQ(GameVars::numLevelCoinsCollected, 1);
    const ClipPtr box = ClipLibrary::Create("CoinBox"), shelf = ClipLibrary::Create("TrophyShelf");
    GameVars::InitCoinBoxClip(*box);
    EXPECT_EQ(box->Field("coinsCollected")->GetText(), "2/250");

    // Trophies count from 0 and their clips from 1, so trophy 9 lights up trophy10. Those not yet
    // won stay black.
    GameVars::SetHasTrophy(9);
    GameVars::InitTrophiesClip(*shelf);
    EXPECT_EQ(shelf->Field("numberText")->GetText(), "1/10");
    EXPECT_EQ(shelf->Child("trophy1")->filter, ClipFilter::Black);
    EXPECT_EQ(shelf->Child("trophy10")->filter, ClipFilter::None);

    GameVars::ResetEverything();
    EXPECT_EQ(GameVars::GetTotalCoinsCollected() + GameVars::GetNumTrophies(), 0);
}

TEST_F(Progression, MarkersAreFoundByClipAndFrame) {
    ExternalData::xml_ExportedBitmapsData = XmlDocument(
        "<data><item clipname='lights' clipframe='1' markers='1,2'/><item clipname='lights' markers='9,9'/>"
        "<item clipname='lights' clipframe='1' markers='4,5,6'/></data>");
    GameVars::InitExternalObjects();
    // An item has to match both name and frame, so the one without a frame is left out. Each match
    // gives one point from its first two numbers, and the 6 is dropped.
    EXPECT_EQ(GameVars::GetExternalOffsetsByName("lights", 1), (std::vector<Point>{{1, 2}, {4, 5}}));
}
