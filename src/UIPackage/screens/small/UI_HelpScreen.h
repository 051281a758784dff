// How the game is played, on pages that go round.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_HelpScreen : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void TurnPage(int step);

    int page = 0, numPages = 1;
};
