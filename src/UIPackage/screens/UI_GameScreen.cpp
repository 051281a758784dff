#include "UIPackage/screens/UI_GameScreen.h"

#include "core/Defs.h"
#include "platform/Stage.h"
#include "shell/Game.h"

void UI_GameScreen::InitScreen() {
    Stage::SetFrameRate(Defs::update_fps);
    Game::currentClip = titleClip;
    Game::StartLevel();
}

void UI_GameScreen::ExitScreen() {
    Game::StopLevel();
}
