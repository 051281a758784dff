#include "UIPackage/screens/UI_TitleScreen.h"

#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"

namespace {

// A new run begins with the first stage.
void UIX_buttonPlayPressed() {
    GameVars::InitRace();
    GameVars::Race_GetLevelIndex();
    GameVars::gameMode = "";
    UI::StartTransition("levelselect");
}

}  // namespace

void UI_TitleScreen::InitScreen() {
    PlayMenuMusic();
    StartPage("page_title");
    AddButton("buttonPlay", UIX_buttonPlayPressed);
    AddScreenButton("buttonPractice", "practice");
    AddShopButton("buttonShop", "title");
    AddScreenButton("buttonControls", "controls");
    AddScreenButton("buttonCredits", "credits");
    AddScreenButton("buttonClearSave", "areyousure_cleardata");
    AddScreenButton("help", "helpscreen", "title");
    Show("buttonDownload", false);
    Show("help", false);
    UIX::AddGeneric(Child("generic"));
    StartAnimations();
}

void UI_TitleScreen::UIX_buttonRunExplorerPressed() {
    UI::StartTransition("runexplorer");
}
