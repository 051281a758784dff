#include "MobileSpecificPackage/MobileSpecific.h"

#include "AudioPackage/Audio.h"
#include "platform/Stage.h"
#include "render/gpu.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/Main.h"

namespace {

std::function<void()> backButtonCB;

void NativeBackButtonPressed(int key) {
    if ((key == KeyReader::KEY_MOBILE_BACK || key == KeyReader::KEY_ESCAPE) && backButtonCB) backButtonCB();
}

void HoldStill(bool still) {
    if (Game::main) Game::main->pauseMainLoop = still;
    gpu::pauseRender = still;
}

}  // namespace

void MobileSpecific::SetBackCB(std::function<void()> callback) {
    backButtonCB = std::move(callback);
}

void MobileSpecific::Init() {
    Stage::keyDown.Add(NativeBackButtonPressed);
    Stage::deactivated.Add([] {
        HoldStill(true);
        Audio::PauseEverything();
    });
    Stage::activated.Add([] {
        HoldStill(false);
        Audio::UnPauseEverything();
    });
}
