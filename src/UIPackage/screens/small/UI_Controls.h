// The keys, and the choice of where the buttons lie on a touch screen.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_Controls : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void MarkTheChosen();
};
