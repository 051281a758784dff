// The main menu.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_TitleScreen : public UIScreenInstance {
public:
    void InitScreen() override;

    // No button of the page leads there.
    static void UIX_buttonRunExplorerPressed();
};
