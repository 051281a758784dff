// Three difficulties: the harder, the more points.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_DifficultySelect : public UIScreenInstance {
public:
    void InitScreen() override;
};
