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

void UIX_buttonPracticePressed() {
    UI::StartTransition("practice");
}

void UIX_buttonControlsPressed() {
    UI::StartTransition("controls");
}

void UIX_buttonCreditsPressed() {
    UI::StartTransition("credits");
}

void UIX_buttonClearDataPopupPressed() {
    UI::StartTransition("areyousure_cleardata");
}

void UIX_buttonHelpPressed() {
    UI::StartTransition("helpscreen", "title");
}

void UIX_buttonShopPressed() {
    UI::StartTransition("shop", "title");
}

}  // namespace

void UI_TitleScreen::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddButton("buttonPlay", UIX_buttonPlayPressed);
    AddButton("buttonPractice", UIX_buttonPracticePressed);
    AddShopButton("buttonShop", UIX_buttonShopPressed);
    AddButton("buttonControls", UIX_buttonControlsPressed);
    AddButton("buttonCredits", UIX_buttonCreditsPressed);
    AddButton("buttonClearSave", UIX_buttonClearDataPopupPressed);
    AddButton("help", UIX_buttonHelpPressed);
    Show("buttonDownload", false);
    Show("help", false);
    UIX::AddGeneric(Child("generic"));
    StartAnimations();
}

void UI_TitleScreen::UIX_buttonRunExplorerPressed() {
    UI::StartTransition("runexplorer");
}
