/*
 * Ranks the racers by how far along the road they are. CalculateRacePositions rebuilds the current
 * order on each call and, when told to freeze, copies it as the final one along with places and
 * times. The player's place is then looked up in either order, and is -1 when the player isn't in
 * it.
 */
#include "game/Game_Tollander.h"

#include <algorithm>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"

namespace {

int FindPlayer(const std::vector<GameObj*>& order) {
    const auto player = std::ranges::find(order, true, &GameObj::colFlag_isPlayer);
    return player == order.end() ? -1 : int(player - order.begin());
}

}  // namespace

void Game_Tollander::ResetAllCarsTouched() {
    for (GameObj* racer : racerList)
        if (!racer->colFlag_isPlayer) racer->touchedPlayer = false;
}

bool Game_Tollander::AreAllCarsTouched() {
    // Also true when the list is empty or holds the player alone.
    return std::ranges::all_of(
        racerList, [](const GameObj* racer) { return racer->colFlag_isPlayer || racer->touchedPlayer; });
}

void Game_Tollander::CalculateRacePositions(bool freeze) {
    currentPositions.clear();
    // Sorted in one by one, since a stable sort would ask for memory in every tick.
    for (GameObj* racer : racerList) {
        // Finds the first racer who is further back. On a tie the newcomer goes behind those
        // already there, so equal racers keep the order of racerList.
        const auto behind =
            std::ranges::upper_bound(currentPositions, racer->zpos, std::greater{}, &GameObj::zpos);
        currentPositions.insert(behind, racer);
    }
    int place = 0;
    for (GameObj* racer : currentPositions) {
        racer->racePosition = place++;
        if (!freeze) continue;
        racer->finalRacePosition = racer->racePosition;
        racer->finalRaceTime = GameVars::raceTimer;
    }
    if (freeze) finalPositions = currentPositions;
}

void Game_Tollander::UpdatePlayerRacePositionStuff() {
    // minmax must not be given an empty list.
    if (racerList.empty() || !GameVars::playerGO) return;
    const auto [last, leader] = std::ranges::minmax(racerList, {}, &GameObj::zpos);
    // With the last at 1000, the leader at 3000 and the player at 2500 this is 0.75. When all are
    // level there is no span to divide by, so 1 is set.
    rubberBandAISpeedOffset =
        last->zpos < leader->zpos
            ? Utils::ScaleToAndLimit(0, 1, last->zpos, leader->zpos, GameVars::playerGO->zpos)
            : 1;
}

int Game_Tollander::GetCurrentPlayerPosition() {
    return FindPlayer(currentPositions);
}

int Game_Tollander::GetFinalPlayerPosition() {
    return FindPlayer(finalPositions);
}
