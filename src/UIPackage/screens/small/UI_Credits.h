// Who made the game.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_Credits : public UIScreenInstance {
public:
    void InitScreen() override;
};
