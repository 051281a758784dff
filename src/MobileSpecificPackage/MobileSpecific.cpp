#include "MobileSpecificPackage/MobileSpecific.h"

#include "AudioPackage/Audio.h"
#include "platform/Stage.h"
#include "render/gpu.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

void HoldStill(bool still) {
    if (Game::main) Game::main->pauseMainLoop = still;
    gpu::pauseRender = still;
}

}  // namespace

void MobileSpecific::Init() {
    Stage::deactivated.Add([] {
        HoldStill(true);
        Audio::PauseEverything();
    });
    Stage::activated.Add([] {
        HoldStill(false);
        Audio::UnPauseEverything();
    });
}
