/*
 * Sets up the title screen: opens its page, ties six buttons to the screens they lead to, hides
 * two nodes and starts the animations last.
 */
#include "UIPackage/UI_TitleScreen.h"

#include "UIPackage/UI.h"

void UI_TitleScreen::InitScreen() {
    StartPage("page_title");
    // Without a level selection screen, play leads straight into the game.
    AddScreenButton("buttonPlay", UI::HasScreen("levelselect") ? "levelselect" : "gamescreen");
    AddScreenButton("buttonPractice", "practice");
    AddScreenButton("buttonShop", "shop", "title");
    AddScreenButton("buttonControls", "controls");
    AddScreenButton("buttonCredits", "credits");
    AddScreenButton("buttonClearSave", "areyousure_cleardata");
    Hide("buttonDownload");
    Hide("help");
    StartAnimations();
}
