// Short cuts into the game.
#include <algorithm>
#include <array>

#include "MissionPackage/MissionType.h"
#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "programs/pilot/Rider.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"

namespace {

// Gives the current stage's objective this type, until the progress is wiped.
void SetMode(const std::string& mode) {
    constexpr std::array modes{MissionType::RR_RACE,    MissionType::RR_HEADTOHEAD, MissionType::RR_TIMETRIAL,
                               MissionType::RR_PICKUPS, MissionType::RR_NOWALLS,    MissionType::RR_PRACTICE};
    MissionObjective* objective = Missions::GetCurrentMissionLevelObjective();
    // A missing objective fails with the same message as an unknown mode. The lines below rely on
    // Fail not returning, since they use the objective.
    if (!objective || std::ranges::count(modes, mode) == 0) Fail("there is no mode " + mode);
    // Practice is a flag and not a type of objective, so the objective keeps the type it had.
    GameVars::isPractice = mode == MissionType::RR_PRACTICE;
    if (!GameVars::isPractice) objective->type = mode;
}

// Straight to the start of a stage, counted from 1.
void Race(const Words& words) {
    Session::FinishStartUp();
    const int index = WholeNumber(words[1]) - 1;
    if (!Levels::GetLevel(index)) Fail("there is no stage " + words[1]);
    // Both indices move together, and before SetMode, which asks Missions for the current
    // objective.
    Levels::currentIndex = Missions::currentMissionLevelIndex = index;
    GameVars::currentDifficulty = words.size() > 2 ? WholeNumber(words[2]) : 0;
    // Clears what an earlier race may have left; only SetMode can turn it on again. The mode is
    // the third word, so it can't be given without a difficulty.
    GameVars::isPractice = false;
    if (words.size() > 3) SetMode(words[3]);
    UI::StartTransitionImmediate("gamescreen");
}

void Ride(const Words& words) {
    if (words[1] != "on" && words[1] != "off") Fail("riding is on or off");
    Rider::TakeOver(words[1] == "on");
}

const Commands shortCutCommands{
    {"race", {1, 3, When::Running, Race}},
    {"ride", {1, 1, When::Running, Ride}},
};

}  // namespace
