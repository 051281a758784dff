// The question before all progress is wiped.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_AreYouSure_ClearData : public UIScreenInstance {
public:
    void InitScreen() override;
};
