// The end of a run: where it has led and what it was worth.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_GameCompleteScreen : public UIScreenInstance {
public:
    void InitScreen() override;
};
