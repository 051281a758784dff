/*
 * Shows the playback of the current level's walkthrough: InitScreen builds the clip with its
 * title, level name and back button, then hands it to the walkthrough's current screen, which runs
 * the playback in it. Both the back button and ExitScreen stop the playback, and ExitScreen also
 * takes down the level.
 */
#include "UIPackage/screens/walkthrough/UI_WalkthroughScreen.h"

#include "LicPackage/Lic.h"
#include "UIPackage/UI.h"
#include "core/ScreenSize.h"
#include "game/walkthrough/Walkthrough.h"
#include "level/Levels.h"
#include "platform/Stage.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"
#include "render/TextPackage/TextStrings.h"
#include "shell/Game.h"

namespace {

void StopPlayback() {
    // Without a current screen there is nothing to stop, so this can be called at any time.
    if (WalkthroughScreen* screen = Walkthrough::GetCurrentScreen()) screen->StopPlayback();
}

void backClicked(DisplayEvent&) {
    StopPlayback();
    UI::StartTransition("walkthrough");
}

}  // namespace

void UI_WalkthroughScreen::InitScreen() {
    UI::StartAddButtons();
    titleClip = ClipLibrary::Create("screen_walkthroughPlayback");
    ScreenSize::ScaleClip(*titleClip);
    Lic::MainLogoButton(titleClip->Child("mainLogo"));
    TextStrings::ReplaceTextFieldText(titleClip->Field("textTitle"));
    UI::AddAnimatedClipButton(titleClip->Child("buttonBack"), backClicked);
    if (const Level* level = Levels::GetCurrent())
        titleClip->Field("textLevelName")->SetText(level->displayName);
    if (WalkthroughScreen* screen = Walkthrough::GetCurrentScreen()) screen->InitPlayback(titleClip);
    // Display frames now come at the rate of the logic ticks, 60 a second.
    Stage::SetFrameRate(Defs::fps);
}

// A level that was left standing would keep its sounds, and its unseen HUD would take clicks.
void UI_WalkthroughScreen::ExitScreen() {
    StopPlayback();
    Game::StopLevel();
    Game::gameState = Game::gameState_Play;
    Game::pause = true;  // until the next level starts
    UI::RemoveAllButtons();
}
