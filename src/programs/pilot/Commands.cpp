// Short cuts into the game.

#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "programs/pilot/Rider.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"

namespace {

// Straight to the start of a stage, counted from 1.
void Race(const Words& words) {
    const int index = WholeNumber(words[1]) - 1;
    if (!Levels::GetLevel(index)) Fail("there is no stage " + words[1]);
    Levels::currentIndex = Missions::currentMissionLevelIndex = index;
    GameVars::currentDifficulty = words.size() > 2 ? WholeNumber(words[2]) : 0;
    GameVars::isPractice = false;
    UI::StartTransitionImmediate("gamescreen");
}

void Ride(const Words& words) {
    if (words[1] != "on" && words[1] != "off") Fail("riding is on or off");
    Rider::TakeOver(words[1] == "on");
}

const Commands commands{
    {"race", {1, 2, When::Running, Race}},
    {"ride", {1, 1, When::Running, Ride}},
};

}  // namespace
