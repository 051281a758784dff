// A flag for each language. The choice lasts until the program ends.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class UI_LanguageSelect : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void Choose(int languageID);
};
