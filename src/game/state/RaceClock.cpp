/*
 * Works out how long a stage should take, counts the race's ticks and gives the engine's pitch.
 * The stage's time comes from the road's own two limits, between which the difficulty chooses.
 * Reading it rewrites both limits, which are shared and public, so the order of calls decides what
 * raceTimerMax holds. Level start stores the chosen time there, after the limits have been read.
 */
#include "game/state/RaceClock.h"

#include <algorithm>
#include <array>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "MissionPackage/MissionType.h"
#include "MissionPackage/Missions.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "shell/Game.h"

namespace {

// Goes with the next array by index. The speeds have to ascend, since GetGearTime takes the first
// gear that isn't exceeded.
constexpr std::array gearTimes{0.2, 0.4, 0.7, 1.0};          // the top speed of each gear
constexpr std::array gearTimesMinLevel{1.0, 1.2, 1.4, 1.6};  // where its pitch begins, in idle pitches
constexpr double idlePitch = 2, highestPitch = 4;

constexpr int defaultLevelTime = 60 * 60;  // for a road that names none: the rivals divide by it

void ReadTimeLimits() {
    // The loop doesn't stop at a match: with several such blocks, the last one decides. The road
    // gives seconds, which become ticks here.
    for (const auto& block : RoadLayout::OfCurrentLevel().GetBlocks()) {
        if (block->type != "levelinfo") continue;
        RaceClock::raceTimerMin = ToInt(block->objParameters.GetValueNumber("level_time_1") * Defs::fps);
        RaceClock::raceTimerMax = ToInt(block->objParameters.GetValueNumber("level_time_2") * Defs::fps);
    }
}

}  // namespace

int RaceClock::GetRaceTimeForMissionLevel() {
    ReadTimeLimits();
    // Each limit is replaced by itself, so a road may name just one of them.
    for (int* limit : {&raceTimerMin, &raceTimerMax})
        if (*limit <= 0) *limit = defaultLevelTime;
    // Difficulty 0 gets the longest time and the highest difficulty the shortest.
    return ToInt(Utils::ScaleTo(raceTimerMax, raceTimerMin, 0, GameVars::numDifficultyLevels - 1,
                                GameVars::currentDifficulty));
}

void RaceClock::InitNightwellForLevel() {
    // The call first sets raceTimerMax to the road's own limit, then its result replaces that. A
    // later call to GetRaceTimeForMissionLevel puts the road's limit back.
    raceTimerMax = GetRaceTimeForMissionLevel();
    raceTimer = 0;
}

void RaceClock::UpdateNightwellForLevel() {
    if (Game::levelState == Game::levelState_Play) ++raceTimer;
}

void RaceClock::UpdateRaceTimer() {
    if (GameVars::canStart) ++raceTimer;
}

int RaceClock::GetRaceTimerForDisplay() {
    MissionLevel* level = Missions::GetCurrentMissionLevel();
    const MissionObjective* objective = level ? level->GetObjective(0) : nullptr;
    if (!objective) return 0;
    // Also rewrites the two limits, even for a race that shows raceTimer and doesn't use the
    // stage's time.
    const int stageTime = GetRaceTimeForMissionLevel();
    const std::string& type = objective->type;
    if (type == MissionType::RR_RACE || type == MissionType::RR_HEADTOHEAD) return raceTimer;
    if (type == MissionType::RR_TIMETRIAL || type == MissionType::RR_PICKUPS ||
        type == MissionType::RR_NOWALLS)
        return std::max(stageTime - raceTimer, 0);
    return 0;
}

double RaceClock::GetGearTime(double speed) {
    double slowest = 0;
    for (size_t gear = 0; gear < gearTimes.size(); ++gear) {
        // A speed of exactly 0.2 is still first gear, at pitch 4. Just above it, second gear
        // begins again at 2 × 1.2 = 2.4 and reaches 4 at 0.4.
        if (speed <= gearTimes[gear])
            return Utils::ScaleTo(idlePitch * gearTimesMinLevel[gear], highestPitch, slowest, gearTimes[gear],
                                  speed);
        slowest = gearTimes[gear];
    }
    // Reached by speeds above 1, which stay at the top pitch.
    return highestPitch;
}

int RaceClock::GetGearTimeMax() {
    return int(gearTimes.size()) - 1;
}
