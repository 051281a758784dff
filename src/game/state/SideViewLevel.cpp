/*
 * Resets and advances the shared static state of a side-view level: race places, parking bays, the
 * bomb's ticks and a set of counters. InitSideViewForLevel has to run before the first SetBay,
 * since it empties the bay list. SetBay then fills that list, GetCurrentBayGO reads the bay whose
 * turn it is, and GotBay moves on until the level is won. The race places are worked out afresh
 * from GameVars::racerList at each call.
 */
#include "game/state/SideViewLevel.h"

#include <algorithm>
#include <map>

#include "core/Defs.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "modes2d/things/pickups/ScorePopups.h"
#include "objects/GameObjects.h"
#include "shell/Game.h"

namespace {

const std::map<std::string_view, std::vector<Point>> keeperActions{
    {"stationary", {{0, -1}}},
    {"jump1", {{0, 3}, {1, 0}}},
    {"crouch1", {{0, 3}, {2, 0}}},
    {"jumpcrouch1", {{0, 3}, {1, 0}, {2, 0}}},
};

}  // namespace

void SideViewLevel::InitSideViewForLevel() {
    InitBaysForLevel();
    if (!Game::isRoadGame) GameVars::playerFinalPosition = 0;  // where there is no line to cross
    endFlagGO = nullptr;
    endX = endpost_xpos = nowhere;
    crossedLine = bossDefeated = collectedBonus = showingIngameTutorial = false;
    numKicks = totalGoals = numGoalsScored = totalRefs = numRefsHit = 0;
    numPigsActive = pigsUsed = numAnimalsKilled = 0;
    upgradeTimer = fastforwardoffset = renderDebugMode = 0;
    snakeUpgrade = snakeUpgrade_None;
    const Level* level = Levels::GetCurrent();
    maxKicks = level ? level->failKicks : 0;
    goldKicks = level ? level->goldKicks : 0;
}

void SideViewLevel::FindMarkers() {
    patrolMarkers = GameObjects::GetGameObjVectorByName("patrol_marker");
    jumpMarkers = GameObjects::GetGameObjVectorByName("jump_marker");
    runMarkers = GameObjects::GetGameObjVectorByName("run_marker");
    footballGO = GameObjects::GetGameObjByName("football");
}

// Racers level with the player don't count: with racers at 50, 80 and 120 and the player at 80 the
// result is 1. Without a player it stays 0.
void SideViewLevel::UpdatePlayerPosition() {
    playerRacePosition = 0;
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    for (const GameObj* racer : GameVars::racerList)
        if (racer->xpos > player->xpos) ++playerRacePosition;
}

void SideViewLevel::CalculateFinalPositions() {
    finalPositions = GameVars::racerList;
    // Sorts a copy, so racerList keeps its order. Racers with equal xpos stay in the order they
    // had there.
    std::ranges::stable_sort(finalPositions, std::greater{}, &GameObj::xpos);
    const auto player = std::ranges::find(finalPositions, std::string_view("player"), &GameObj::name);
    GameVars::playerFinalPosition = player == finalPositions.end() ? 0 : int(player - finalPositions.begin());
}

void SideViewLevel::InitBaysForLevel() {
    baysList.clear();
    totalBays = nextBayToGet = 0;
}

void SideViewLevel::SetBay(GameObj& bay) {
    // The number in type is also the bay's index in baysList, as both start from zero together in
    // InitBaysForLevel.
    bay.type = totalBays++;
    baysList.push_back(&bay);
}

GameObj* SideViewLevel::GetCurrentBayGO() {
    return nextBayToGet >= 0 && nextBayToGet < int(baysList.size()) ? baysList[size_t(nextBayToGet)]
                                                                    : nullptr;
}

void SideViewLevel::GotBay() {
    // With three bays the first two calls raise the index to 1 and 2 and return; the third makes
    // it 3 and wins.
    if (++nextBayToGet < totalBays) return;
    Game::CompleteLevel(true);
}

void SideViewLevel::AddToBombTimer(int seconds) {
    constexpr int mostSeconds = 3;
    // The cap comes first so that timer and popup agree: a call with 5 adds three seconds of ticks
    // and passes 3 to the popup.
    seconds = std::min(seconds, mostSeconds);
    bombTimer += int(Defs::fps) * seconds;
    InitPlusSeconds(GameObjects::AddObj(700, 200, -100), seconds);
}

int SideViewLevel::KeeperNextAction(std::string_view name, int step) {
    const auto action = keeperActions.find(name);
    if (action == keeperActions.end()) return step;
    // Wraps after the last step: jumpcrouch1 has three, so steps 0, 1 and 2 lead to 1, 2 and 0.
    return step + 1 < int(action->second.size()) ? step + 1 : 0;
}

std::optional<Point> SideViewLevel::GetKeeperAction(std::string_view name, int step) {
    const auto action = keeperActions.find(name);
    if (action == keeperActions.end() || step < 0 || step >= int(action->second.size())) return {};
    return action->second[size_t(step)];
}
