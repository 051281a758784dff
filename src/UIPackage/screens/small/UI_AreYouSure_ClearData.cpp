#include "UIPackage/screens/small/UI_AreYouSure_ClearData.h"

#include "UIPackage/UI.h"
#include "game/SaveData.h"
#include "shell/Game.h"

namespace {

void Wipe() {
    Game::ResetEverything();
    SaveData::Save();
    UI::StartTransition("title");
}

}  // namespace

void UI_AreYouSure_ClearData::InitScreen() {
    StartPage();
    AddButton("buttonYes", Wipe);
    AddScreenButton("buttonNo", "title");
    StartAnimations();
}
