#include "shell/Main.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "platform/Stage.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"
#include "shell/StartUp.h"

namespace {

constexpr StartUpStep managerSteps[] = {
    {"KeyReader", KeyReader::InitOnce},
    {"MouseControl", MouseControl::InitOnce},
    {"ExternalData", [] { ExternalData::Load([] {}); }},
};

}  // namespace

void Main::Start() {
    RunSteps(managerSteps);
    Game::InitOnce(*this);
    mainCounter = 0;
    Stage::frame.Add([this] { MainLoop(); });
}

void Main::MainLoop() {
    if (pauseMainLoop) return;
    ++mainCounter;
    Tick();
    if (Game::using30fps) Tick();
    calcFrameTime();
}

void Main::Tick() {
    KeyReader::UpdateOncePerFrame();
    ticked.Send();
}

void Main::calcFrameTime() {
    constexpr double longestInterval = 1000;  // a pause counts as no more than that
    const double previous = currentTime;
    currentTime = Stage::Milliseconds();
    ++framecounter;
    secondCounter += std::min(currentTime - previous, longestInterval);
    if (secondCounter <= 1000) return;
    fps = framecounter / secondCounter * 1000;
    framecounter = 0;
    secondCounter = 0;
}
