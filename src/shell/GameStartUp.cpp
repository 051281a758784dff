/*
 * Starts the game as a chain of stages, each handed as a callback to the one before. InitOnce
 * loads the tuning variables, InitOnceV then sets up vehicles and rivals, InitOnceC the shared
 * tables, and InitOnceA, once the GPU is ready, calls InitGame, which ends at the title screen.
 * Put a new step into the table of the first stage at which all that it needs is there.
 */
#include "AchievementPackage/Achievements.h"
#include "AudioPackage/Audio.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "LicPackage/adverts/LicAds.h"
#include "MissionPackage/Missions.h"
#include "PlayerRecordPackage/PlayerRecordings.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "game/Stats.h"
#include "game/progression/CarUpgrades.h"
#include "game/progression/HintPopups.h"
#include "game/progression/Skills.h"
#include "game/walkthrough/Walkthrough.h"
#include "game/walkthrough/WalkthroughRecordings.h"
#include "level/GameLayers.h"
#include "level/LevelDobjCache.h"
#include "level/Levels.h"
#include "level/PolyDefs.h"
#include "level/PolyMaterials.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "objects/particles/Particles.h"
#include "physics/Obj3D.h"
#include "physics/SurfaceParameters.h"
#include "render/TextPackage/BitmapFonts.h"
#include "render/TextPackage/TextStrings.h"
#include "render/gpu.h"
#include "render/gpuPostProcess.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "road_racing/GameRoad.h"
#include "road_racing/hud/Dash.h"
#include "shell/CustomCursor.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/Gamepad.h"
#include "shell/Main.h"
#include "shell/MouseControl.h"
#include "shell/StartUp.h"

namespace {

// When there is a GPU context.
void InitOnceA() {
    // The post-processing keeps a pointer and not a value, so it follows the timer as it counts;
    // the timer is static and outlives it.
    gpuPostProcess::levelTimer = &Game::levelTimer;
    gpu::SetVisible(false);  // until there is a first page
    Game::InitGame();
}

// The first definition of a parameter's name stays, so the order of those that define some decides.
constexpr StartUpStep controllerSteps[] = {
    {"Init3DObjsOnce", Obj3D::Init3DObjsOnce},
    {"BitmapFonts", BitmapFonts::InitOnce},
    {"TextStrings", TextStrings::InitOnce},
    {"PlayerRecordings", PlayerRecordings::InitOnce},
    {"Dash", Dash::InitOnce},
    {"PolyMaterials", PolyMaterials::InitOnce},
    {"ObjectParameters", ObjectParameters::InitOnce},
    {"PolyDefs", PolyDefs::InitOnce},
    {"UIX", UIX::InitOnce},
    {"SurfaceParameters", SurfaceParameters::InitOnce},
    {"BikeDefs", BikeDefs::InitOnce},
    {"Skills", Skills::InitOnce},
    {"GameLayers", GameLayers::InitOnce},
    {"LevelDobjCache", LevelDobjCache::InitOnce},
    {"LoadPhysMaterials", Game::LoadPhysMaterials},
    {"objectDefs", [] { PhysObjs::objectDefs.InitFromXml(ExternalData::xml); }},
    {"GameVars", GameVars::InitOnce},
    {"Stats", Stats::InitOnce},
    {"GameRoad", GameRoad::InitOnce},
    {"Gamepad", Gamepad::InitOnce},
};

// When the kinds of rivals are there.
void InitOnceC() {
    // These tables are filled before the GPU is asked for, because InitOnceA leads straight into
    // InitGame and the first screen.
    RunSteps(controllerSteps);
    gpu::InitOnce(InitOnceA);
}

// The first two of the steps that rivals wait for deal with cars, the last with roads; all are
// done before AICarManager starts.
constexpr StartUpStep vehicleSteps[] = {
    {"CarData", CarData::InitOnce},
    {"CarUpgrades", CarUpgrades::InitOnce},
    {"RoadData.LoadXMLOnce", RoadData::LoadXMLOnce},
};

// When the tuning variables are there.
void InitOnceV() {
    // The steps come before the call, since AICarManager gets the rest of the start-up as its
    // callback and may go on from there.
    RunSteps(vehicleSteps);
    AICarManager::InitOnce(InitOnceC);
}

// The order matters here. ResetEverything comes before SaveData, or it would wipe the progress
// just loaded, and SubmitStats comes after it, so that the score sent reflects the save. RemoveXML
// stands last, so that no step before it finds the data sets gone.
constexpr StartUpStep gameSteps[] = {
    {"Levels", Levels::LoadAll},
    {"Missions", Missions::InitOnce},
    {"WalkthroughRecordings", WalkthroughRecordings::InitOnce},
    {"Achievements", Achievements::InitOnce},
    {"CustomCursor", CustomCursor::InitOnce},
    {"MouseControl.Reset", MouseControl::Reset},
    {"Particles.Reset", Particles::Reset},
    {"GameObjects.ClearAll", GameObjects::ClearAll},
    {"HintPopups", HintPopups::InitOnce},
    {"Game.ResetEverything", Game::ResetEverything},
    {"SaveData", SaveData::Load},
    {"Game.SubmitStats", Game::SubmitStats},
    {"Audio.PlayMusic", [] { Audio::PlayMusic("music_menus"); }},
    {"ExternalData.RemoveXML", ExternalData::RemoveXML},
};

}  // namespace

Camera Game::camera;

void Game::InitOnce(Main& mainObject) {
    // Set before the chain starts, so that every later stage finds the main object.
    main = &mainObject;
    // The rest of the start-up hangs on this callback. Code added below this call can't count on
    // any later stage being finished.
    Vars::InitOnce(InitOnceV);
}

void Game::InitGame() {
    gameState = gameState_Play;
    EngineDebug::debugMode = 0;
    Levels::currentIndex = 0;
    // No level has been built yet, so it is held from updating and drawing.
    pause = true;
    RunSteps(gameSteps);
    StartTitleScreen();
}

void Game::StartTitleScreen() {
    LicAds::RemovePreloaderStuff();
    // Ends the play state that InitGame set for the time of its steps.
    gameState = gameState_UI;
    Main::ClearStage();
    // The walkthrough's screens are prepared before the transition to the first screen begins.
    if (doWalkthrough) Walkthrough::InitScreens();
    UI::StartTransitionImmediate("preparingscreen");
}
