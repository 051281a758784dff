// Every stage that the player has come to, to ride without a result.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_Practice : public UIScreenInstance {
public:
    void InitScreen() override;

    // Starts a stage in whatever mode is set.
    static void UIX_buttonNextPressed(int levelIndex);

private:
    void UIX_InitPage();
};
