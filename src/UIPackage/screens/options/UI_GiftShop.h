// Eight features to switch on and off. Leaving, by whichever way, saves them.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_GiftShop : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override;
};
