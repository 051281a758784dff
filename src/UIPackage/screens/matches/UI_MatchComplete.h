// The end of a cup: its three levels with their stars, and whether these were enough.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_MatchComplete : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    int FillLevel(int box, int levelIndex);  // gives its stars
};
