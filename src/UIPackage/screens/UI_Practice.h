// Every stage that the player has come to, to ride without a result.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_Practice : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void FillIcon(int levelIndex, bool unlocked);
};
