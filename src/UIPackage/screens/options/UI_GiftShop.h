// Eight features to switch on and off. Each change is saved, and so is what stands there on leaving.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_GiftShop : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override { SaveFeatures(); }

private:
    void SaveFeatures() const;
};
