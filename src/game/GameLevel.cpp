// How a level begins and ends.
#include <utility>

#include "AudioPackage/Audio.h"
#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/Stats.h"
#include "level/LevelDobjCache.h"
#include "level/Levels.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "render/gpu.h"
#include "road_racing/BendArrows.h"
#include "road_racing/CarCollision.h"
#include "road_racing/GameRoad.h"
#include "road_racing/HudController.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"
#include "shell/MultiTouchHandler.h"

namespace {

// Empty while no change of screen is due. LeaveLevel fills it, and EndFrame takes it out again.
std::string wantedScreen;

}  // namespace

// The objects of a level look at its road and enter the lists of its state, so both come first.
void Game::BuildLevel() {
    CarData::InitForLevel();
    GameRoad::InitForLevel();
    // Needs the road's lap times, which it mixes by difficulty, and empties the lists of riders,
    // so it stands between the road and InitObjects.
    GameVars::InitForLevel();
    GameObjects::ClearAll();
    GameRoad::InitObjects();
    Game_Tollander::ResetAllCarsTouched();
    CarCollision::ResetPlayerOvertakeCollision();
}

void Game::StartLevel() {
    MultiTouchHandler::Init();
    gpu::SetVisible(true);
    camera.Reset();
    LevelDobjCache::InitForLevel();
    GameVars::firstTime = false;
    if (Level* level = Levels::GetCurrent()) level->newlyAvailable = false;

    BuildLevel();
    GameVars::InitRaceTimer();
    HudController::InitForLevel();
    BendArrows::InitForLevel();

    gameState = gameState_Play;
    // InitLevelState turns LevelStart into Play at once, so the level runs as soon as pause is
    // off.
    InitLevelState(levelState_LevelStart);
    pause = false;
    levelTimer = 0;
    Audio::PlayMusic("music_ingame1");
    MouseControl::Reset();
    MouseControl::active = true;
}

void Game::StopLevel() {
    MouseControl::active = false;
    MultiTouchHandler::Exit();
    HudController::ExitForLevel();
    Audio::StopAllSFX();
    gpu::ReleaseTriangleLists();
    gameState = gameState_UI;
    gpu::SetVisible(false);
}

void Game::LeaveLevel(const std::string& screenName) {
    wantedScreen = screenName;
    // The pause makes IsLevelRunning false, which also ends the remaining updates of a tick that
    // does several. The screen itself changes only in EndFrame, when no object is in the middle of
    // its update.
    pause = true;
}

void Game::EndFrame() {
    // The name is emptied before the transition starts, so one request leads to one transition.
    if (!wantedScreen.empty()) UI::StartTransition(std::exchange(wantedScreen, {}));
}

void Game::NextLevel() {
    Levels::IncrementLevel();
    RestartLevel();
}

void Game::ResetEverything() {
    Levels::ClearAll();
    // GetCurrent goes by this index, so it has to be 0 before the first level is opened.
    Levels::currentIndex = 0;
    if (Level* first = Levels::GetCurrent()) {
        first->available = first->newlyAvailable = true;
        first->locked = false;
    }
    Missions::ClearAll();
    Stats::ResetStats();
    GameVars::ResetEverything();
    CarData::ResetEverything();
    // Has to follow GameVars::ResetEverything, which sets the cash to 0.
    if (unlockEverything) GameVars::cash = 100000;
}
