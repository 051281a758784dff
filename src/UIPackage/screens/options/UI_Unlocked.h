// All stages and rivals, with what the last race has opened flying to its place among them.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_Unlocked : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void FillGrids();
    void FlyIn(const std::string& card, const std::string& flyingCard, const std::string& picture,
               double fromScale);
};
