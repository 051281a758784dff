/*
 * Chains the start-up through callbacks and then serves the stage's frames. The end of the intros
 * runs the table of managers, the loaded data calls back to initialise the game, and only after
 * that is MainLoop added as a listener, so nothing ticks before Game::InitOnce has returned. A
 * frame runs its ticks, then rendering, then the end of the frame and the timing.
 */
#include "shell/Main.h"

#include <algorithm>
#include <ranges>

#include "AudioPackage/Audio.h"
#include "LicPackage/Lic.h"
#include "MobileSpecificPackage/AdMediator.h"
#include "MobileSpecificPackage/MobileSpecific.h"
#include "UIPackage/UI.h"
#include "core/Defs.h"
#include "core/ExternalData.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/PauseMenu.h"
#include "objects/GameObjects.h"
#include "objects/particles/Particles.h"
#include "platform/Stage.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePages.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"
#include "shell/StartUp.h"

namespace {

constexpr StartUpStep managerSteps[] = {
    {"MobileSpecific", MobileSpecific::Init},
    {"TexturePages", TexturePages::InitOnce},
    {"GraphicObjects", GraphicObjects::InitOnce},
    {"EngineDebug", EngineDebug::InitOnce},
    {"KeyReader", KeyReader::InitOnce},
    {"MouseControl", MouseControl::InitOnce},
    {"Audio", Audio::InitOnce},
    {"PauseMenu", PauseMenu::InitOnce},
    {"Particles", [] { Particles::InitOnce(Defs::maxParticles); }},
    {"GameObjects", [] { GameObjects::InitOnce(Defs::maxGameObjects); }},
    {"UI", UI::InitOnce},
    {"AdMediator", AdMediator::InitOnce},
};

}  // namespace

void Main::added_to_stage() {
    Lic::InitFromMain();
    // The callback holds this, so the object has to outlive the intros and, later, the stage's
    // frames.
    Lic::ShowIntro([this] { NewInit4(); });
}

void Main::SetEverythingUpOnce2() {
    RunSteps(managerSteps);
    ExternalData::Load([this] { SetEverythingUpOnce4(); });
}

void Main::SetEverythingUpOnce4() {
    ClearStage();
    Game::InitOnce(*this);
    mainCounter = 0;
    Stage::frame.Add([this] { MainLoop(); });
}

void Main::DisplayStageNames() {
    for (const ClipPtr& child : clip->Children() | std::views::reverse) Utils::print(child->name);
}

void Main::MainLoop() {
    // The timing is skipped too, so the first frame after a pause sees one long interval, which
    // calcFrameTime caps.
    if (pauseMainLoop) return;
    ++mainCounter;
    Tick();
    if (Game::using30fps) Tick();
    if (!Game::doWalkthrough) Game::Render();
    Game::EndFrame();
    calcFrameTime();
}

void Main::Tick() {
    // Comes before the level runs, so that it sees the presses since the last tick.
    KeyReader::UpdateOncePerFrame();
    Audio::UpdateOncePerFrame();
    GameVars::InitForFrame();
    RunLevel();
    ticked.Send();
}

// A walkthrough's screen updates and draws its level by itself.
void Main::RunLevel() {
    if (!Game::doWalkthrough) Game::UpdateGameplay();
}

void Main::calcFrameTime() {
    constexpr double longestInterval = 1000;  // a pause counts as no more than that
    const double previous = currentTime;
    currentTime = Stage::Milliseconds();
    ++framecounter;
    secondCounter += std::min(currentTime - previous, longestInterval);
    // Averages over a little more than a second: 31 frames in 1020 ms give 31 / 1020 * 1000, about
    // 30.4. At exactly 1000 ms it goes on counting, so the divisor is above 1000.
    if (secondCounter <= 1000) return;
    fps = framecounter / secondCounter * 1000;
    framecounter = 0;
    secondCounter = 0;
}
