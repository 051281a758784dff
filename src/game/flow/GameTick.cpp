// What a level does in a logic tick.
#include <cmath>

#include "UIPackage/screens/UI_LevelComplete.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Vars.h"
#include "game/EditorSeam.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/PauseMenu.h"
#include "game/SaveData.h"
#include "game/Stats.h"
#include "game/flow/DeveloperKeys.h"
#include "game/hud/HudController.h"
#include "game/walkthrough/WalkthroughControl.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/particles/Particles.h"
#include "platform/Desktop.h"
#include "road_racing/AICarPackage/AIGenerator.h"
#include "road_racing/CarCollision.h"
#include "road_racing/GameRoad.h"
#include "road_racing/hud/Dash.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

// One and a half seconds are cut down to whole ticks after the multiplication.
constexpr int bonusSectionTicks = 10 * int(Defs::fps), playerDeadTicks = int(1.5 * Defs::fps);

// The objects act in the order in which the level has put them on the road: its lines, the rivals, the
// player.
void UpdateObjects() {
    // Counts steps, not calls of Tick: three steps at once add three. It stands still while the
    // player is dead.
    Stats::Add("Total Time Played", 1);
    if (!Game::isRoadGame) Game::UpdatePhysics();
    // The list of additions is emptied before the objects act and worked off after the dead are
    // removed, so the update itself does not have to deal with newcomers.
    GameObjects::ClearAddList();
    GameObjects::Update();
    GameObjects::KillObjects();
    GameObjects::DoAddList();
    Particles::Update();
    Game::hudController.Update();
}

// Whoever looks at all the vehicles comes behind them.
void UpdateRace() {
    GameObj* player = GameVars::playerGO;
    ++GameVars::generalTimer;
    GameRoad::UpdateGenerators(ToInt(Game::camera.z) + 300);
    CarCollision::CarCarCollision();
    CarCollision::PlayerOvertakeCollision();
    Game_Tollander::CalculateRacePositions();
    Game_Tollander::UpdatePlayerRacePositionStuff();
    // Traffic, collisions and places go on without a player. The camera and the display that
    // follow need one.
    if (!player) return;
    player->PlayerUpdateCameraAfterCollision();
    Game::UpdateSteadyCam(player->zvel);
    Game_Tollander::UpdateBendArrows();
    AIGenerator::Update();
    Dash::Update();
}

// Points for the way that the player has come in this tick. They grow with the eighth power of the speed.
void UpdateRaceScore() {
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    // A player who stands still has no way and gets nothing. At a speed of 2 a unit of way counts
    // 256 times, at 4 already 65536 times, before multiplier and difficulty. Driving backwards
    // makes the way negative.
    const double way = player->zpos - player->oldzpos, speed = 1 + player->zvel + player->turboVel;
    GameVars::raceScore +=
        way * std::pow(speed, 8) * Vars::GetVarAsInt("score_multiplier") * (GameVars::currentDifficulty + 1);
}

void UpdatePlay() {
    ++Game::levelTimer;
    if (Game::isRoadGame) UpdateRaceScore();  // in the side view z is a depth, not a way
    --GameVars::bombTimer;
    GameVars::UpdateRaceTimer();
    if (!Game::isRoadGame) Game::TestEndPost();
}

// Everybody rolls on for a moment before the results come.
void UpdateComplete() {
    // The timer starts at 0 when the level is completed. The comparison is strict, so the results
    // come one step after the time is up.
    if (++Game::levelStateTimer > int(GameVars::pastEndLineNoSceneTime * Defs::fps))
        Game::InitLevelState(Game::levelState_EndScreen);
}

void StepLevel() {
    GameVars::UpdateForFrame();
    // Death freezes the objects, but the race, the intro and the timers of the frame go on.
    if (Game::levelState != Game::levelState_PlayerDead) UpdateObjects();
    if (Game::isRoadGame) UpdateRace();
    Game::UpdateLevelIntro();
    GameVars::UpdatePlayerPosition();
    if (Game::levelState == Game::levelState_Play) UpdatePlay();
    // The state is read afresh, so a level completed within UpdatePlay counts its first step of
    // waiting at once.
    if (Game::levelState == Game::levelState_Complete) UpdateComplete();
    if (!Game::isRoadGame) Game::UpdateScroll();
    WalkthroughControl::TestEndOfPlayback();
}

void UpdatePointer() {
    if (Game::levelState == Game::levelState_Play || Game::levelState == Game::levelState_BonusSection) {
        // Has to come before UpdateControl, so that a point played back can steer in the same
        // tick.
        WalkthroughControl::PlayNextPoint();
        Game::UpdateControl();
    }
    WalkthroughControl::RecordPoint();
}

// The level holds still while somebody looks around in it.
void UpdateWalkthrough() {
    DeveloperKeys::UpdateInWalkthrough();
    // The keys above may have left the walkthrough, and then its camera and objects are not to
    // move any more.
    if (Game::gameState != Game::gameState_Walkthrough) return;
    Game::UpdateScroll_Walkthrough();
    GameObjects::UpdateWalkthroughObjects();
}

// False when nothing more is to happen in this tick.
bool Tick() {
    // Asked first, because the editor works whatever gameState and pause say.
    if (Game::levelState == Game::levelState_Editor) {
        EditorSeam::editor->UpdateEditor();
        return false;
    }
    if (Game::gameState == Game::gameState_UI) {
        DeveloperKeys::UpdateInMenus();
        return false;
    }
    if (Game::gameState == Game::gameState_Walkthrough) {
        UpdateWalkthrough();
        return false;
    }
    // This flag also stops the tuning keys. The pause menu is noticed only by IsLevelRunning
    // below, so they still work while it is open.
    if (Game::pause) return false;
    DeveloperKeys::UpdateTuning();
    if (!Game::IsLevelRunning()) return false;
    DeveloperKeys::UpdateWhileRiding();

    // In play this timer counts once a tick, however many steps follow. After the finish
    // UpdateComplete counts it once a step.
    if (Game::levelState == Game::levelState_Play) ++Game::levelStateTimer;
    UpdatePointer();
    // Asked again before each step, as a step can pause the level or leave it. The rest is then
    // dropped.
    for (int i = DeveloperKeys::TicksAtOnce(); i > 0 && Game::IsLevelRunning(); --i) StepLevel();
    return true;
}

}  // namespace

bool Game::IsLevelRunning() {
    if (gameState != gameState_Play || pause || PauseMenu::IsPaused()) return false;
    // Complete, PlayerDead and BonusSection still run.
    return levelState != levelState_Null && levelState != levelState_EndScreen &&
           levelState != levelState_Editor;
}

void Game::UpdateGameplay() {
    EngineDebug::StartTimers();
    // Fast forward repeats the whole tick with its keys and pointer, while TicksAtOnce repeats
    // only the step inside it.
    const int repeats = GameVars::doingFastForward ? GameVars::fastForward_numskips : 1;
    for (int i = 0; i < repeats; ++i)
        if (!Tick()) return;
}

void Game::InitLevelState(int state) {
    // Set before the switch, as LevelStart and EndScreen are only passed through and replace it
    // there with Play and Null.
    levelState = state;
    levelStateTimer = 0;
    switch (state) {
        case levelState_LevelStart:
            levelState = levelState_Play;
            break;
        case levelState_Complete:
            WalkthroughControl::StoreRecording();
            // Comes before the save, which would otherwise miss the prizes and unlocked levels of
            // this run.
            DoEndLevelStuff();
            SaveData::Save();
            break;
        case levelState_EndScreen:
            // Null ends the running of the level, so UpdateComplete does not ask for the results
            // again.
            levelState = levelState_Null;
            if (!GameVars::isPractice) UI_LevelComplete::dontShowAd = false;
            LeaveLevel(GameVars::isPractice ? "practice" : "levelcomplete");
            break;
        case levelState_Editor:
            Desktop::pointer = Desktop::Pointer::Auto;
            EditorSeam::editor->InitEditor(camera.x, camera.y);
            break;
        case levelState_PlayerDead:
            levelTimer = playerDeadTicks;
            break;
        case levelState_BonusSection:
            levelTimer = bonusSectionTicks;
            break;
    }
}

void Game::CompleteLevel(bool success) {
    // Has to be set first: InitLevelState goes straight on to DoEndLevelStuff, which reads it.
    levelSuccessFlag = success;
    InitLevelState(levelState_Complete);
}

void Game::LevelFailed() {
    // Does not pass through Complete, so nothing is booked, stored or saved here.
    InitLevelState(levelState_Null);
    LeaveLevel("levelfailed");
}
