// The main menu.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_TitleScreen : public UIScreenInstance {
public:
    void InitScreen() override;

    // Dormant: nothing in the game calls these.
    static void UIX_buttonRunExplorerPressed();
};
