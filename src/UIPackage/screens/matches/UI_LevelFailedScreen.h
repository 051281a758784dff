// The bomb has gone off: how far the player came, and the way into another try.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_LevelFailedScreen : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override;
    void RenderForTransition(Image& picture) override;
};
