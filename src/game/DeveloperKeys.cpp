/*
 * Compares a table of keys with the keyboard and calls the function of each one pressed, then
 * shifts the road's texture scale while a bracket is held. A separate question tells how many
 * updates the level gets in the tick. Game::UpdateGameplay asks for both only while a level runs,
 * so the keys do nothing during a pause.
 */
#include "game/DeveloperKeys.h"

#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "objects/GameObj.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"

namespace {

void ReloadVars() {
    Vars::ReloadXML([] {
        Vars::TraceAll();
        RoadData::UpdateVars();
    });
}

void GoToTheFinish() {
    if (GameVars::playerGO) GameVars::playerGO->zpos = GameVars::FinalCheckpointZ;
}

struct DeveloperKey {
    int key;
    void (*pressed)();
};

// The two upgrade keys call UpdateVars themselves, as new levels would otherwise count only from
// the next start on. Keys 1 to 4 flip one bit each of debugMode, so they combine: 1 and 4 together
// give 1 + 8 = 9.
constexpr DeveloperKey keys[] = {
    {KeyReader::KEY_NUM_1, [] { CarData::GetPlayerInfo().SetMinLevels(), CarData::UpdateVars(); }},
    {KeyReader::KEY_NUM_2, [] { CarData::GetPlayerInfo().SetMaxLevels(), CarData::UpdateVars(); }},
    {KeyReader::KEY_NUM_3, [] { RoadData::renderCollision = !RoadData::renderCollision; }},
    {KeyReader::KEY_V, ReloadVars},
    {KeyReader::KEY_F, GoToTheFinish},
    {KeyReader::KEY_1, [] { EngineDebug::debugMode ^= 1; }},
    {KeyReader::KEY_2, [] { EngineDebug::debugMode ^= 2; }},
    {KeyReader::KEY_3, [] { EngineDebug::debugMode ^= 4; }},
    {KeyReader::KEY_4, [] { EngineDebug::debugMode ^= 8; }},
    {KeyReader::KEY_7, Game::RestartLevel},
    {KeyReader::KEY_8, [] { Levels::DecrementLevel(), Game::RestartLevel(); }},
    {KeyReader::KEY_9, Game::NextLevel},
};

}  // namespace

void DeveloperKeys::Update() {
    if (!Game::usedebug) return;
    for (const DeveloperKey& entry : keys)
        if (KeyReader::Pressed(entry.key)) entry.pressed();
    constexpr double step = 0.02;
    if (KeyReader::Down(KeyReader::KEY_LEFTSQUAREBRACKET)) RoadData::textureZScale -= step;
    if (KeyReader::Down(KeyReader::KEY_RIGHTSQUAREBRACKET)) RoadData::textureZScale += step;
}

int DeveloperKeys::TicksAtOnce() {
    // UpdateGameplay checks before each of these updates whether the level still runs, so leaving
    // it cuts the 20 short.
    return Game::usedebug && KeyReader::Down(KeyReader::KEY_H) ? 20 : 1;
}
