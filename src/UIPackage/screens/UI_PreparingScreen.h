// The last step of start-up: gets the art ready, a slice each display frame, and then shows the title.
#pragma once
#include <cstddef>

#include "UIPackage/UIScreenInstance.h"

class UI_PreparingScreen : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override;

private:
    void UpdatePreparingScreen();

    int frameListener = 0;
    size_t preparingGraphicsIndex = 0;  // of the next drawing or font
};
