// The start of a race and its clock.
#include <algorithm>
#include <array>

#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "shell/Game.h"

namespace {

struct Gear {
    double topSpeed, lowestPitch;
};
constexpr std::array<Gear, 4> gears{{{0.2, 2}, {0.4, 2.4}, {0.7, 2.8}, {1, 3.2}}};
constexpr double highestPitch = 4;

constexpr int defaultLevelTime = 60 * 60;  // ticks, for a road that names none

}  // namespace

void GameVars::InitRollingStart() {
    doingRollingStart = true;
    doingRollingStartFinal = false;
}

// The road has set both times when it was built.
void GameVars::InitNightwellForLevel() {
    for (int* time : {&raceTimerMin, &raceTimerMax})
        if (*time <= 0) *time = defaultLevelTime;
    raceTimerMax =
        ToInt(Utils::ScaleTo(raceTimerMax, raceTimerMin, 0, numDifficultyLevels - 1, currentDifficulty));
    raceTimer = 0;
}

void GameVars::UpdateNightwellForLevel() {
    if (Game::levelState == Game::levelState_Play) ++raceTimer;
}

void GameVars::UpdateRaceTimer() {
    if (canStart) ++raceTimer;
}

double GameVars::GetGearTime(double speed) {
    double slowest = 0;
    for (const Gear& gear : gears) {
        if (speed <= gear.topSpeed)
            return Utils::ScaleTo(gear.lowestPitch, highestPitch, slowest, gear.topSpeed, speed);
        slowest = gear.topSpeed;
    }
    return highestPitch;
}
