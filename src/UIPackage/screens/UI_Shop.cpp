#include "UIPackage/screens/UI_Shop.h"

#include "AudioPackage/Audio.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "UIPackage/screens/UI_LevelComplete.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/SaveData.h"

namespace {

std::string Panel(int kind) {
    return "upgrade" + std::to_string(kind + 1);
}

bool IsAtMaximum(int kind) {
    return CarData::GetInfo(0).GetUpgradeLevel(kind) >= CarInfo::GetMaxUpgrade(kind);
}

bool CanPay(int kind) {
    return GameVars::cash >= CarData::GetInfo(0).GetUpgradeCost(kind);
}

void UIX_buttonBackPressed(const std::string& wayBack) {
    UI_LevelComplete::dontShowAd = true;
    SaveData::Save();
    UI::StartTransition(wayBack);
}

}  // namespace

void UI_Shop::InitScreen() {
    StartPage();
    // Leaving empties the return name, and the second press of a double click may still come through.
    AddButton("buttonBack", [wayBack = UI::returnScreenName] { UIX_buttonBackPressed(wayBack); });
    AddButton("buttonCash", [this] { UIX_buttonCashPressed(); });
    UIX::AddGeneric(Child("generic"));
    InitUpgrades();
    UpdateChange();
    StartAnimations();
}

void UI_Shop::InitUpgrades() {
    for (int kind = 0; kind < CarInfo::GetNumUpgrades(); ++kind) {
        AddButton(Panel(kind), [this, kind] { UpgradeClicked(kind); });
        SetFrame(Panel(kind), kind);
        SetFrame(Panel(kind) + ".bars", CarData::GetInfo(0).GetUpgradeLevel(kind));
    }
}

void UI_Shop::UpdateUpgrades() {
    const CarInfo& bike = CarData::GetInfo(0);
    for (int kind = 0; kind < CarInfo::GetNumUpgrades(); ++kind) {
        const std::string panel = Panel(kind);
        for (int mark = 1; mark <= CarInfo::GetMaxUpgrade(kind); ++mark)
            SetFrame(Numbered(panel + ".bars.bar", mark), mark <= bike.GetUpgradeLevel(kind) ? 1 : 0);
        Write(panel + ".price", IsAtMaximum(kind) ? "" : Numbered("$", bike.GetUpgradeCost(kind)));
        Show(panel + ".buy", CanPay(kind) && !IsAtMaximum(kind));
        UIX::SetButtonCanPress(Child(panel), CanPay(kind));
    }
}

void UI_Shop::UpdateChange() {
    UpdateUpgrades();
    UIX::UpdateGeneric();
}

// Asks again: while this press was under way, another may have spent the cash.
void UI_Shop::UpgradeClicked(int carUpgradeItemIndex) {
    if (!CanPay(carUpgradeItemIndex) || IsAtMaximum(carUpgradeItemIndex)) return;
    CarInfo& bike = CarData::GetInfo(0);
    GameVars::cash -= bike.GetUpgradeCost(carUpgradeItemIndex);
    bike.IncrementUpgradeLevel(carUpgradeItemIndex);
    SaveData::Save();
    Audio::OneShot("sfx_ui_upgradeinstall");
    UpdateChange();
}

void UI_Shop::UIX_buttonCashPressed() {
    constexpr int gift = 50000;
    GameVars::Earn(gift);
    SaveData::Save();
    UpdateChange();
}
