/*
 * Opens and closes the page that holds a race. The pointer pageInst is the only mark of the pause:
 * set while the page is up, null otherwise. Pause quiets a sound loop, drops the HUD's presses and
 * builds the page, while the handlers that restart or leave the level close the page through
 * Unpause first. Two further handlers copy tick boxes into EngineDebug's switches.
 */
#include "game/PauseMenu.h"

#include <string>

#include "AudioPackage/Audio.h"
#include "LicPackage/adverts/OtherGames.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "level/Levels.h"
#include "render/gpuBatch.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"

namespace {

// The second number serves twice: it counts the panel's tick boxes, 0 to 14, and so is also the
// number of the choice that follows them.
constexpr size_t optionsOfPage = 8, optionsOfPanel = 15;

std::string GetOptionName(size_t number) {
    return "option" + std::to_string(number);
}

// A press of the HUD that is under way would end, and act, when the race goes on.
void DropPresses() {
    if (const auto hud = UIX::GetPageOnShow())
        hud->ForEachNode([](UIX_Instance& node) { node.CancelClick(); });
}

// Does nothing without a panel or a background. Place and size both follow the full-screen scale:
// at a scale of 2 the panel is drawn at scale 1, and its offset of 65 becomes 130.
void AddOtherGames(UIX_Instance* background) {
    constexpr Point place{Defs::displayarea_w2 + 65, Defs::displayarea_h - 62};
    const ClipPtr panel = OtherGames::GetOtherGamesClip(4, OtherGames::Style::PauseScreen);
    if (!panel || !background) return;
    const double scale = ScreenSize::fullScreenScale;
    panel->scaleX = panel->scaleY = scale / 2;  // a strip along the lower edge
    background->AddClipDisplayChild(panel, place.x * scale, place.y * scale);
}

}  // namespace

void PauseMenu::Pause() {
    // A second page would overwrite pageInst, and Unpause could no longer stop the first.
    if (IsPaused()) return;
    Audio::SetSoundVolume("sfx_fire_loop", 0);  // the race's next tick gives the knee its sound back
    // Has to come before InitScreenUIX, since it works on whichever page is on show, and that is
    // still the HUD.
    DropPresses();
    InitScreenUIX();
}

void PauseMenu::InitScreenUIX() {
    pageInst = UIX::StartPage("page_pause");
    UIX::AddAnimatedButton(pageInst->Child("buttonContinue"), UIX_buttonContinuePressed);
    UIX::AddAnimatedButton(pageInst->Child("buttonQuit"), UIX_buttonQuitPressed);
    UIX::AddAnimatedButton(pageInst->Child("buttonRestart"), UIX_buttonRestartPressed);
    UIX_AddDebugButtons();
    if (showsOtherGames) AddOtherGames(pageInst->Child("background"));
    pageInst->InitTimelines();
    pageInst->gameObjects.Update();
}

// Adds nothing, whatever its name says: it hides the tick boxes and the two level buttons, and
// passes over those that the page lacks.
void PauseMenu::UIX_AddDebugButtons() {
    const auto hide = [](const std::string& name) {
        if (UIX_Instance* node = pageInst->Child(name)) node->visible = false;
    };
    for (size_t i = 0; i < optionsOfPage; ++i) hide(GetOptionName(i));
    hide("prevLevel");
    hide("nextLevel");
}

void PauseMenu::Unpause() {
    if (IsPaused()) Unpause_UIX();
}

// Needs a page, which Unpause checks. The page is stopped while pageInst still holds it; setting
// that to null is what ends the pause.
void PauseMenu::Unpause_UIX() {
    if (UIX_Instance* background = pageInst->Child("background")) background->RemoveClipDisplayChild();
    UIX::StopPage(*pageInst);
    pageInst = nullptr;
    MouseControl::Reset();  // the press that closed the page isn't the race's
    Game::mouseDown = Game::mouseReleased = false;
}

void PauseMenu::UIX_buttonContinuePressed(UIX_Instance&) {
    Unpause();
}

void PauseMenu::UIX_buttonRestartPressed(UIX_Instance&) {
    Unpause();
    Game::RestartLevel();
}

void PauseMenu::UIX_buttonQuitPressed(UIX_Instance&) {
    Unpause();
    Game::LeaveLevel("title");
}

// The level is changed before the restart, so that the restart begins the new one.
void PauseMenu::UIX_buttonNextLevelPressed(UIX_Instance& button) {
    Levels::IncrementLevel();
    UIX_buttonRestartPressed(button);
}

void PauseMenu::UIX_buttonPrevLevelPressed(UIX_Instance& button) {
    Levels::DecrementLevel();
    UIX_buttonRestartPressed(button);
}

void PauseMenu::UIX_DebugClicked(UIX_Instance&) {
    if (!IsPaused()) return;
    for (size_t i = 0; i < optionsOfPage; ++i)
        if (const UIX_Instance* box = pageInst->Child(GetOptionName(i)))
            EngineDebug::mobileTest[i] = UIX::GetTickButtonState(*box);
}

// Reads the panel it is given, so unlike UIX_DebugClicked it needs no pause page. A switch whose
// box is missing keeps its value.
void PauseMenu::DebugClicked(const DisplayClip& panel) {
    for (size_t i = 0; i < optionsOfPanel; ++i)
        if (const ClipPtr box = panel.Child(GetOptionName(i)))
            EngineDebug::mobileTest[i] = UI::GetAnimatedClipTickState(*box);
    if (const ClipPtr choice = panel.Child(GetOptionName(optionsOfPanel)))
        EngineDebug::mobileTestInt[0] = UI::GetAnimatedClipCycleIndex(*choice);
    // The mute can only be toggled, so it is first compared with the switch; otherwise each click
    // would flip it.
    gpuBatch::useFastMem = EngineDebug::mobileTest6;
    if (Audio::IsMuteSFX() != EngineDebug::mobileTest14) Audio::ToggleMuteSFX();
}
