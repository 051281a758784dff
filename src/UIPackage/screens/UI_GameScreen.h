// The screen on which a level is ridden: as long as it is shown, the level runs.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_GameScreen : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override;
};
