#include "core/Vars.h"
#include "render/gpu.h"
#include "shell/CustomCursor.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"
#include "shell/StartUp.h"

namespace {

constexpr StartUpStep gameParts[] = {
    {"CustomCursor", CustomCursor::InitOnce},
    {"MouseControl.Reset", MouseControl::Reset},
};

void StartWithGpu() {
    gpu::SetVisible(false);  // until there is a first page
    Game::InitGame();
}

}  // namespace

void Game::InitOnce(Main& mainObject) {
    main = &mainObject;
    Vars::InitOnce([] { gpu::InitOnce(StartWithGpu); });
}

void Game::InitGame() {
    gameState = gameState_Play;
    pause = true;
    RunSteps(gameParts);
    StartTitleScreen();
}

void Game::StartTitleScreen() {
    gameState = gameState_UI;
}
