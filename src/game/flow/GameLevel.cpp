// How a level begins and ends.
#include <utility>

#include "AchievementPackage/Achievements.h"
#include "AudioPackage/Audio.h"
#include "MissionPackage/Missions.h"
#include "PlayerRecordPackage/CarLog.h"
#include "UIPackage/UI.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/PauseMenu.h"
#include "game/Stats.h"
#include "game/flow/LevelPages.h"
#include "game/hud/HudController.h"
#include "game/progression/HintPopups.h"
#include "game/walkthrough/WalkthroughControl.h"
#include "level/LevelDobjCache.h"
#include "level/Levels.h"
#include "modes2d/bike/rivals/RecordedRivals.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/particles/Particles.h"
#include "physics/PhysicsBase.h"
#include "physics/terrain/Backdrop.h"
#include "physics/terrain/Grass.h"
#include "platform/Desktop.h"
#include "render/gpu.h"
#include "road_racing/AICarPackage/AIGenerator.h"
#include "road_racing/CarCollision.h"
#include "road_racing/GameRoad.h"
#include "road_racing/weather/Weather.h"
#include "shell/CustomCursor.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"
#include "shell/MultiTouchHandler.h"

namespace {

constexpr int bombTicks = 10 * int(Defs::fps);
constexpr Rectangle wholeWorld{-10000, -10000, 20000, 20000};

constexpr int raceTracks = 1;  // pieces of music, which take turns

// A request from LeaveLevel that EndFrame carries out. Empty means that there is none.
std::string wantedScreen;
int currentGameMusic = 0;

void StartSounds() {
    // The index moves on before it is used and stays within 0 and raceTracks - 1. With a single
    // track it remains 0, and the name is "music_ingame1".
    currentGameMusic = Utils::AddIntAndLoop(0, raceTracks - 1, currentGameMusic, 1);
    Audio::PlayMusic("music_ingame" + std::to_string(currentGameMusic + 1));
}

void TakeOverTheWindow() {
    Desktop::pointer = Desktop::Pointer::Arrow;
    Desktop::pointerVisible = true;
    MultiTouchHandler::Init();
    gpu::SetVisible(true);
}

// The backdrop has a page of its own, and the pages are found by the objects, of which many are then put
// together.
void PreparePicture() {
    Game::InitBackground();
    InitBackground(GameObjects::AddObj(0, 0, backdropDepth));
    Game::InitScroll();
    Game::RenderBallPath_calcPositions_Init();
    Game::InitBallPathForLevel();
    LevelPages::MakeReady();
    if (!Game::isRoadGame) Game::MakeCombinedStaticsByTexturePage();
    // The two cycles are independent: level index 6 gets grass 2 and dirt 0, and the same pair
    // comes back after 12 levels.
    GameVars::grassFrame = Levels::currentIndex % 4;
    GameVars::dirtFrame = Levels::currentIndex % 3;
}

void ListenToThePointer() {
    CustomCursor::Use(true);
    Game::AttachPointerHandlers();
    MouseControl::Reset();
    MouseControl::active = true;
    Utils::print("MouseControl activated");
}

}  // namespace

// The objects of a level look at its road and enter the lists of its state, so both come first.
void Game::BuildLevel() {
    CarData::InitForLevel();
    if (isRoadGame) GameRoad::InitForLevel();
    gpu::ReleaseTriangleLists();  // also of a level that nobody has stopped
    Particles::Reset();
    Grass::InitForLevel();
    PhysicsBase::Init();
    PhysicsBase::SetGravity(Vars::GetVarAsNumber("gravity"));
    GameVars::InitForLevel();
    // Has to come before the objects of the new level are made, as it would take them away too.
    GameObjects::ClearAll();
    if (isRoadGame)
        GameRoad::InitObjects();
    else
        InitLevelPlayFromEditorObjects();
    PhysicsBase::InitLines();
    PhysicsBase::InitJoints();
    RecordedRivals::AddCars();
    CarLog::InitForLevel();
    Game_Tollander::InitBendArrows();
    Weather::InitForLevel();
    Game_Tollander::ResetAllCarsTouched();
    CarCollision::ResetPlayerOvertakeCollision();
    AIGenerator::Init();
    AIGenerator::InitForLevel();
}

void Game::StartLevel(bool walkthrough) {
    // StartLevelA leaves this flag alone, so a start that goes there directly keeps the mode of
    // the one before.
    doingWalkthrough = walkthrough;
    StartLevelA();
}

// Keys that are held stay held: the throttle goes on working after a restart.
void Game::StartLevelA() {
    TakeOverTheWindow();
    GameVars::firstTime = false;
    LevelDobjCache::InitForLevel();
    gameState = gameState_Play;
    // A default length for the intro. InitScrollForLevel sets the configured one further down,
    // once there is a player.
    InitLevelIntro();
    boundingRectangle = wholeWorld;
    // OpenTheWay sets this mark when a level is unlocked. Starting the level removes it, while
    // `available` stays as it is.
    if (Level* level = Levels::GetCurrent()) level->newlyAvailable = false;
    camera.Reset();
    camera.ResetBounds();

    BuildLevel();
    // LevelStart lasts no time: InitLevelState turns it into Play at once and sets the state's
    // timer to zero.
    InitLevelState(levelState_LevelStart);
    // UpdatePlay takes one off in each step of play.
    GameVars::bombTimer = bombTicks;
    // LeaveLevel has set this to stop the level before. Left true, it would keep IsLevelRunning
    // false, and the new level would stand still.
    pause = false;
    levelTimer = scrollMode = 0;

    hudController.InitForLevel();
    StartSounds();
    // Needs the player that BuildLevel has made, and comes after camera.Reset, which would
    // otherwise undo the position set here.
    InitScrollForLevel();
    PreparePicture();
    Achievements::ResetForLevel();
    HintPopups::InitForLevel();
    WalkthroughControl::InitForLevel();
    GameVars::InitForLevel_PostObjects();
    ListenToThePointer();
    GameVars::InitRaceTimer();
}

void Game::StopLevel() {
    PauseMenu::Unpause();  // it may have opened in the level's very last tick
    if (BikeEditor::active) BikeEditor::Stop();
    camera.z = 0;
    MouseControl::active = false;
    Utils::print("MouseControl deactivated");
    hudController.ExitForLevel();
    MultiTouchHandler::Exit();
    HintPopups::ExitForLevel();
    Audio::StopAllSFX();
    gpu::ReleaseTriangleLists();
    // From here on Tick takes the branch of the menus, and IsLevelRunning is false.
    gameState = gameState_UI;
    gpu::SetVisible(false);
}

// Only notes the screen and stops the ticks, so it can be called from the middle of a step: the
// objects being updated stay in place until EndFrame starts the transition. If it is called twice
// before that, the later name wins.
void Game::LeaveLevel(const std::string& screenName) {
    wantedScreen = screenName;
    pause = true;
}

void Game::EndFrame() {
    // The request is emptied before StartTransition runs. It is therefore carried out once, and a
    // new one made during the call is kept for the next frame.
    if (!wantedScreen.empty()) UI::StartTransition(std::exchange(wantedScreen, {}));
}

void Game::NextLevel() {
    Audio::StopAllSFX();
    // The index has to move first, because the restart builds whatever level is current.
    Levels::IncrementLevel();
    RestartLevel();
}

void Game::ResetEverything() {
    Levels::ClearAll();
    Levels::currentIndex = 0;
    // Opened only after ClearAll and with the index back at 0, so that the reset cannot close it
    // again. An empty list has no current level, and the step is left out.
    if (Level* first = Levels::GetCurrent()) {
        first->available = first->newlyAvailable = true;
        first->locked = false;
    }
    Missions::ClearAll();
    Stats::ResetStats();
    Achievements::ClearAll();
    GameVars::ResetEverything();
    HintPopups::ResetEverything();
    GameVars::newMatchIndex = 0;
    CarData::ResetEverything();
    // Comes after the resets, which could otherwise take the money away again.
    if (unlockEverything) GameVars::cash = 100000;
}
