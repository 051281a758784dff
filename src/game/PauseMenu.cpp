#include "game/PauseMenu.h"

#include "AudioPackage/Audio.h"
#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "platform/Stage.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"

void PauseMenu::Pause() {
    if (IsPaused()) return;
    Audio::SetSoundVolume("sfx_fire_loop", 0);  // the race's next tick gives the knee its sound back
    Stage::SetFrameRate(Defs::ui_fps);
    pageInst = UIX::StartPage("page_pause");
    UIX::AddAnimatedButton(pageInst->Child("buttonContinue"), [](UIX_Instance&) { Unpause(); });
    UIX::AddAnimatedButton(pageInst->Child("buttonRestart"), [](UIX_Instance&) {
        Unpause();
        Game::RestartLevel();
    });
    UIX::AddAnimatedButton(pageInst->Child("buttonQuit"), [](UIX_Instance&) {
        Unpause();
        Game::LeaveLevel("title");
    });
    pageInst->InitTimelines();
    pageInst->gameObjects.Update();
}

void PauseMenu::Unpause() {
    if (!IsPaused()) return;
    UIX::StopPage(*pageInst);
    pageInst = nullptr;
    Stage::SetFrameRate(Defs::update_fps);
    MouseControl::Reset();  // the press that closed the page isn't the race's
}
