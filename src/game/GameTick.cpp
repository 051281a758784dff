// What a level does in a logic tick.
#include <cmath>

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Vars.h"
#include "game/DeveloperKeys.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/PauseMenu.h"
#include "game/SaveData.h"
#include "game/Stats.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "road_racing/CarCollision.h"
#include "road_racing/GameRoad.h"
#include "road_racing/HudController.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

void UpdateObjects() {
    GameObjects::ClearAddList();
    GameObjects::Update();
    GameObjects::KillObjects();
    GameObjects::DoAddList();
}

// Points for the way that the player has come in this tick. They grow with the eighth power of the speed.
void UpdateRaceScore() {
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    const double way = player->zpos - player->oldzpos, speed = 1 + player->zvel + player->turboVel;
    GameVars::raceScore +=
        way * std::pow(speed, 8) * Vars::GetVarAsInt("score_multiplier") * (GameVars::currentDifficulty + 1);
}

void UpdatePlay() {
    ++Game::levelTimer;
    UpdateRaceScore();
    GameVars::UpdateRaceTimer();
}

// Everybody rolls on for a moment before the results come.
void UpdateComplete() {
    if (++Game::levelStateTimer > int(GameVars::pastEndLineNoSceneTime * Defs::fps))
        Game::InitLevelState(Game::levelState_EndScreen);
}

// The objects act in the order in which the level has put them on the road: its lines, the rivals, the
// player. Whoever looks at all of them comes behind.
void UpdateLevel() {
    GameVars::UpdateForFrame();
    Stats::Add("Total Time Played", 1);
    UpdateObjects();
    HudController::Update();
    GameRoad::UpdateGenerators(ToInt(Game::camera.z) + 300);
    CarCollision::CarCarCollision();
    CarCollision::PlayerOvertakeCollision();
    Game_Tollander::CalculateRacePositions();
    if (GameVars::playerGO) GameVars::playerGO->PlayerUpdateCameraAfterCollision();

    if (Game::levelState == Game::levelState_Play)
        UpdatePlay();
    else if (Game::levelState == Game::levelState_Complete)
        UpdateComplete();
}

}  // namespace

bool Game::IsLevelRunning() {
    return gameState == gameState_Play && !pause && !PauseMenu::IsPaused() &&
           (levelState == levelState_Play || levelState == levelState_Complete);
}

void Game::UpdateGameplay() {
    EngineDebug::StartTimers();
    if (!IsLevelRunning()) return;
    DeveloperKeys::Update();
    for (int i = DeveloperKeys::TicksAtOnce(); i > 0 && IsLevelRunning(); --i) UpdateLevel();
}

void Game::InitLevelState(int state) {
    levelState = state;
    levelStateTimer = 0;
    switch (state) {
        case levelState_LevelStart:
            levelState = levelState_Play;
            break;
        case levelState_Complete:
            DoEndLevelStuff();
            SaveData::Save();
            break;
        case levelState_EndScreen:
            levelState = levelState_Null;
            LeaveLevel(GameVars::isPractice ? "practice" : "levelcomplete");
            break;
    }
}
