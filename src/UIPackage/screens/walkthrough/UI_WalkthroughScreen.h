// The walkthrough of the current level, under its name and a way back.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_WalkthroughScreen : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override;
};
