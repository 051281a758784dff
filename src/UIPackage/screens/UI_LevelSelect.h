// The twelve stages: which are open, how well the player did there, and the way into the next race.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_LevelSelect : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void FillIcon(int levelIndex);
};
