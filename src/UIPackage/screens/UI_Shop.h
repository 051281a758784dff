// The shop: cash buys speed, turbo and handling for the bike, a level at a time. Each purchase is saved at
// once.
#pragma once
#include <array>

#include "UIPackage/UIScreenInstance.h"
#include "core/Point.h"
#include "game/CarInfo.h"

class DisplayObjFrame;
struct Matrix3D;

class UI_Shop : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void InitUpgrades();
    void UpdateUpgrades();
    void UpdateChange();
    void UpgradeClicked(int carUpgradeItemIndex);

public:
    // Dormant: nothing in the game calls these.
    //
    // They are for pages that sell more than the game's own does.
    static void UIX_buttonNextPressed();  // saves

    // Nine swatches, of which those that were earned choose the bike's paint, and a picture in that paint.
    void InitColors();
    void UpdateBikeColor();

    // Binds the button of one of the side-view bike's upgrades, with eight marks for its levels.
    void AddUpgradeBar(int slot);

    // A render function for the bar of one kind of upgrade: it rises to its share of the highest one's level.
    void RenderBarCB(int upgradeIndex, const UIX_Instance& node, int frame, const Matrix3D& matrix);

private:
    void UIX_buttonCashPressed();  // a gift of 50000
    void ColorClicked(int index);
    void upgradePressed(int buttonID);
    void RenderBar(int upgradeIndex, Point corner, DisplayObjFrame& picture);

    std::array<double, CarInfo::NUM_UPGRADES> barHeights{};
};
