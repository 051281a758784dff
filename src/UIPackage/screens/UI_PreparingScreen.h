// The last step of start-up: gets the art ready, a slice each display frame, and then shows the title.
// Only where the drawings are rasterised now, not baked, is there a bar to look at meanwhile.
#pragma once
#include <cstddef>
#include <cstdint>

#include "UIPackage/UIScreenInstance.h"

class UI_PreparingScreen : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void UpdatePreparingScreen();
    void PreparingScreenSetBar();
    void Finish();

    int frameListener = 0;
    size_t preparingGraphicsIndex = 0;  // of the next drawing or font
    int64_t mem1 = 0;                   // KiB in use at the start
};
