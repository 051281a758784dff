// The result of a race, and the ways on from there.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_LevelComplete : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void WriteResult();
    void WriteFailure();
};
