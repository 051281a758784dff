#include "UIPackage/screens/options/UI_GiftShop.h"

#include "UIPackage/UIX.h"
#include "game/GameVars.h"
#include "game/SaveData.h"

void UI_GiftShop::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("btn_back", "levelselect");
    UIX::AddGeneric(Child("generic"));
    for (int i = 0; i < GameVars::numFeatures; ++i)
        UIX::AddTickButton(
            Child(Numbered("feature", i + 1)), [this](UIX_Instance&) { SaveFeatures(); },
            GameVars::GetFeatureActive(i));
}

void UI_GiftShop::SaveFeatures() const {
    for (int i = 0; i < GameVars::numFeatures; ++i)
        if (const UIX_Instance* feature = Child(Numbered("feature", i + 1)))
            GameVars::SetFeatureActive(i, UIX::GetTickButtonState(*feature));
    SaveData::Save();
}
