#include "game/Game_Tollander.h"

#include <algorithm>
#include <cctype>

#include "game/GameVars.h"
#include "objects/GameObj.h"

namespace {

int FindPlayer(const std::vector<GameObj*>& order) {
    const auto player = std::ranges::find(order, true, &GameObj::colFlag_isPlayer);
    return player == order.end() ? -1 : int(player - order.begin());
}

}  // namespace

std::string RacerProfile::GetName() const {
    std::string capitals = isPlayer ? GameVars::playerName : name;
    std::ranges::transform(capitals, capitals.begin(), [](unsigned char c) { return char(std::toupper(c)); });
    return capitals;
}

void Game_Tollander::ResetAllCarsTouched() {
    for (GameObj* racer : racerList) racer->touchedPlayer = false;
}

void Game_Tollander::CalculateRacePositions(bool freeze) {
    currentPositions = racerList;
    std::ranges::stable_sort(currentPositions, std::greater{}, &GameObj::zpos);
    int place = 0;
    for (GameObj* racer : currentPositions) {
        racer->racePosition = place++;
        if (!freeze) continue;
        racer->finalRacePosition = racer->racePosition;
        racer->finalRaceTime = GameVars::raceTimer;
    }
    if (freeze) finalPositions = currentPositions;
}

int Game_Tollander::GetCurrentPlayerPosition() {
    return FindPlayer(currentPositions);
}

int Game_Tollander::GetFinalPlayerPosition() {
    return FindPlayer(finalPositions);
}

void Game_Tollander::InitRacerProfiles() {
    racerProfiles = {{"PLAYER", true}};
    for (const char* name : {"Flint", "Magpie", "Dusty", "Tarmac", "Bramble", "Kestrel", "Sprocket",
                             "Halfpint", "Gravel", "Juniper", "Rook", "Cinder", "Longshot", "Mistral",
                             "Pepper", "Ferrous", "Quill", "Sundown", "Thistle"})
        racerProfiles.push_back({name});
}
