// Sixteen bikes, of which those that are not bought yet stand in the dark, and a haddock to take along.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_PlayerSelect : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void AddIcon(int bike);
    void AddHaddock();
};
