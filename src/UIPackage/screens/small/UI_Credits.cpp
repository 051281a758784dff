#include "UIPackage/screens/small/UI_Credits.h"

#include "UIPackage/UIX.h"

void UI_Credits::InitScreen() {
    PlayMenuMusic();
    StartPage("page_credits");
    AddScreenButton("btn_back", "title");
    UIX::SetHardwareBackButton(Child("btn_back"));
    StartAnimations();
}
