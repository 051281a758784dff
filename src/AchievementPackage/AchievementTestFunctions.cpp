/*
 * Looks up tests, actions and race fields by the names that the award data uses. A caller first
 * puts the arguments into Utils' parameters, then calls RunTest or RunAction, which finds the
 * function in a table. The tests read those parameters, and compare them with the race's fields,
 * the statistics or the state of the game.
 */
#include "AchievementPackage/AchievementTestFunctions.h"

#include <map>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "level/Levels.h"

namespace {

using Race = AchievementTestFunctions;

// GetField finds a count only if it is entered here, so a new field needs its line as well.
const std::map<std::string_view, int Race::*> counts{
    {"num_hits", &Race::num_hits},
    {"num_crashes", &Race::num_crashes},
    {"boost_times_used", &Race::boost_times_used},
    {"numNitroOvertakes", &Race::numNitroOvertakes},
    {"top_speed_int", &Race::top_speed_int},
    {"race_time", &Race::race_time},
    {"race_place", &Race::race_place},
};

const std::map<std::string_view, bool Race::*> flags{
    {"hit_another_car", &Race::hit_another_car},
    {"caused_another_car_to_crash", &Race::caused_another_car_to_crash},
    {"crashed", &Race::crashed},
    {"hit_cone", &Race::hit_cone},
    {"used_brake", &Race::used_brake},
    {"released_accelerator", &Race::released_accelerator},
    {"off_road_edge", &Race::off_road_edge},
    {"at_full_boost", &Race::at_full_boost},
    {"raining_when_crossed_line", &Race::raining_when_crossed_line},
};

int Value() {
    return Utils::GetParamInt("value");
}

int Statistic() {
    return Stats::GetValueByName(Utils::GetParamString("stat"));
}

// An unknown name counts as 0, so AchTest_IntLessOrEqual passes on it when the value is 0 or more.
int Variable(const Race& race) {
    return race.GetField(Utils::GetParamString("variable")).value_or(0);
}

// Stays optional so that an unknown flag equals neither 1 nor 0: AchTest_FlagSet and
// AchTest_FlagNotSet both fail on it.
std::optional<int> Flag(const Race& race) {
    return race.GetField(Utils::GetParamString("flag"));
}

bool Always(const Race&) {
    return true;
}

// As all tests of an award must pass, one entry with this keeps the award from being earned.
bool Never(const Race&) {
    return false;
}

// The entries are plain function pointers, which can't hold a race of their own, so RunTest hands
// them the one it was called on.
const std::map<std::string_view, bool (*)(const Race&)> tests{
    {"AchTest_Stat_GreaterOrEqual", [](const Race&) { return Statistic() >= Value(); }},
    {"AchTest_Stat_LessOrEqual", [](const Race&) { return Statistic() <= Value(); }},
    {"AchTest_IntGreaterOrEqual", [](const Race& race) { return Variable(race) >= Value(); }},
    {"AchTest_IntLessOrEqual", [](const Race& race) { return Variable(race) <= Value(); }},
    {"AchTest_FlagSet", [](const Race& race) { return Flag(race) == 1; }},
    {"AchTest_FlagNotSet", [](const Race& race) { return Flag(race) == 0; }},
    {"AchTest_NitroOvertake",
     [](const Race& race) { return race.numNitroOvertakes >= Utils::GetParamInt("number"); }},
    {"AchTest_GetCash", [](const Race&) { return GameVars::cash >= Utils::GetParamInt("cash"); }},
    {"AchTest_PercentComplete", [](const Race&) { return Value() <= 100; }},
    {"AchTest_FinishAll",
     [](const Race&) { return Levels::CountCompleteLevels() == int(Levels::list.size()); }},

    {"AchTest_NotUsingSpecialCar", Always},
    {"AchTest_LevelUnlocked", Always},
    {"AchTest_FinishedNotLastPlace", Always},
    {"AchTest_DontHitSides", Always},

    {"AchTest_Speed", Never},
    {"AchTest_Place", Never},
    {"AchTest_UsingSpecialCar", Never},
    {"AchTest_FullyUpgrade", Never},
    {"AchTest_PurchaseAllCars", Never},
    {"AchTest_WetWeather", Never},
    {"AchTest_DryWeather", Never},
    {"AchTest_LevelTime", Never},
    {"AchTest_WinAllLevels", Never},
    {"AchTest_CompleteAllLevels", Never},
    {"AchTest_AllGreenLights", Never},
    {"AchTest_LevelComplete", Never},
    {"AchTest_CompleteAllEvents", Never},
    {"AchTest_Cones", Never},
    {"AchTest_Nitros", Never},
    {"AchTest_CashPickup", Never},
    {"AchTest_FinishPlace", Never},
    {"AchTest_FinishTime", Never},
    {"AchTest_Falls", Never},
};

constexpr int cashReward = 100;

// The empty actions are still known names, so RunAction accepts them without a message.
const std::map<std::string_view, void (*)()> actions{
    {"AchPass_Cash", [] { GameVars::Earn(cashReward); }},
    {"AchPass_Null", [] {}},
    {"AchPass_UnlockLevel", [] {}},
    {"AchPass_UnlockCar", [] {}},
};

}  // namespace

void AchievementTestFunctions::ResetForLevel() {
    constexpr int notFinished = 9999999;
    *this = {};
    // Must follow the assignment, which brings back the header's defaults. Until the race writes
    // real results, these high numbers keep tests for a low time or place from passing.
    race_time = race_place = notFinished;
}

bool AchievementTestFunctions::HasTest(std::string_view name) {
    return tests.contains(name);
}

bool AchievementTestFunctions::HasAction(std::string_view name) {
    return actions.contains(name);
}

bool AchievementTestFunctions::RunTest(std::string_view name) const {
    // The check comes first because at() throws for a name that isn't in the table.
    if (HasTest(name)) return tests.at(name)(*this);
    Utils::traceerror("there is no achievement test \"", name, "\"");
    return false;
}

void AchievementTestFunctions::RunAction(std::string_view name) {
    if (HasAction(name))
        actions.at(name)();
    else if (!name.empty())
        Utils::traceerror("there is no achievement action \"", name, "\"");
}

// No name is in both tables, so the order of the two lookups doesn't matter.
std::optional<int> AchievementTestFunctions::GetField(std::string_view name) const {
    if (counts.contains(name)) return this->*counts.at(name);
    if (flags.contains(name)) return int(this->*flags.at(name));
    return {};
}
