// The page over a race that is held: go on, begin again or leave.
//
// While it is up the level neither moves nor draws.
#pragma once
#include <memory>

class DisplayClip;
class UIX_Instance;
class UIX_PageInstance;

class PauseMenu {
public:
    static void InitOnce() { pageInst = nullptr; }

    static void Pause();
    static void Unpause();
    static bool IsPaused() { return pageInst != nullptr; }

    // What the buttons do.
    static void UIX_buttonContinuePressed(UIX_Instance& button);
    static void UIX_buttonRestartPressed(UIX_Instance& button);
    static void UIX_buttonQuitPressed(UIX_Instance& button);

    // Adverts for other games on the page, where the edition allows them.
    inline static bool showsOtherGames = false;

private:
    static void InitScreenUIX();
    static void Unpause_UIX();
    static void UIX_AddDebugButtons();

    inline static std::shared_ptr<UIX_PageInstance> pageInst;

public:
    // Dormant: nothing in the game calls these.

    // Buttons for the neighbouring levels: the page hides them.
    static void UIX_buttonNextLevelPressed(UIX_Instance& button);
    static void UIX_buttonPrevLevelPressed(UIX_Instance& button);

    // For trying variants out on a device: both copy tick boxes into EngineDebug's test switches. The first
    // takes the page's eight. The second takes a panel's children "option0" to "option14", and the choice of
    // its "option15"; it also switches the renderer's fast memory and mutes the effects as they say.
    static void UIX_DebugClicked(UIX_Instance& button);
    static void DebugClicked(const DisplayClip& panel);
};
