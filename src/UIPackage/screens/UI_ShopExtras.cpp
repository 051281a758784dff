// What a shop's page can offer beside the three upgrades: paints, the side-view bike's upgrades, rising bars.
#include <algorithm>

#include "UIPackage/UIX.h"
#include "UIPackage/screens/UI_Shop.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "platform/Canvas.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "render/gpu.h"

namespace {

void Paint(UIX_Instance* node, int colourIndex) {
    if (!node || colourIndex >= GameVars::GetNumColors()) return;
    const auto [red, green, blue] = GameVars::GetColorRGBArrayByIndex(colourIndex);
    node->SetColorInt(red, green, blue);
}

std::string Mark(int slot, int index) {
    return "upgradeBar" + std::to_string(slot) + ".blob" + std::to_string(index);
}

// The whole picture, squeezed into what is filled.
void RenderBarCB_Gpu(const Rectangle& filled, const DisplayObjFrame& picture) {
    gpu::RenderRectangle(picture.gpuTexture, filled.x, filled.y, filled.width, filled.height, picture.u0,
                         picture.v0, picture.u1, picture.v1);
}

// The picture's lower part.
void RenderBarCB_Bitmap(Canvas& canvas, const Rectangle& filled, DisplayObjFrame& picture) {
    canvas.Save();
    canvas.Rect(filled.x, filled.y, filled.width, filled.height);
    canvas.Clip();
    picture.RenderAt(filled.x - picture.xoffset,
                     filled.Bottom() - picture.sourceRect.height - picture.yoffset);
    canvas.Restore();
}

}  // namespace

void UI_Shop::UIX_buttonNextPressed() {
    SaveData::Save();
}

void UI_Shop::InitColors() {
    const int needed = GameVars::GetNumPickupsRequiredForColorUnlock() - GameVars::numColorPickups;
    const bool hasAll = GameVars::numColorsUnlocked >= GameVars::totalColors;
    Write("textColor", hasAll ? "" : std::to_string(needed) + " more pickups required for next color unlock");
    for (int index = 0; index < GameVars::totalColors; ++index) {
        const std::string swatch = Numbered("color", index + 1);
        const bool isEarned = index < GameVars::numColorsUnlocked;
        Paint(Child(swatch), index);
        Show(swatch + ".lock", !isEarned);
        if (isEarned) AddButton(swatch, [this, index] { ColorClicked(index); });
    }
}

void UI_Shop::ColorClicked(int index) {
    GameVars::playerCarColorIndex = index;
    UpdateChange();
}

void UI_Shop::UpdateBikeColor() {
    Paint(Child("bikeColor"), GameVars::playerCarColorIndex);
}

void UI_Shop::AddUpgradeBar(int slot) {
    constexpr int marks = 8;
    for (int index = 0; index < marks; ++index) pageInst->gameObjects.AddInstance(Child(Mark(slot, index)));
    AddButton(Numbered("upgradeButton", slot), [this, slot] { upgradePressed(slot); });
}

void UI_Shop::upgradePressed(int buttonID) {
    const int price = GameVars::GetUpgradePrice(buttonID);
    if (GameVars::cash >= price && GameVars::GetUpgrade(buttonID) < GameVars::GetUpgradeMax(buttonID)) {
        GameVars::cash -= price;
        const int level = ++GameVars::upgradeLevels.at(size_t(buttonID));
        if (buttonID == GameVars::UPGRADE_CAR)
            GameVars::playerBikeDefIndex = level;
        else if (const UIX_Instance* mark = Child(Mark(buttonID, level - 1)))
            mark->gameObj->InitTrophyAppear(0);
        SaveData::Save();
    }
    UpdateUpgrades();
}

void UI_Shop::RenderBarCB(int upgradeIndex, const UIX_Instance& node, int frame, const Matrix3D& matrix) {
    if (!node.component->dobj) return;
    node.component->dobj->RenderFunctionAtMatrix3D(frame, matrix,
                                                   [&](const Matrix3D& corner, DisplayObjFrame& picture) {
                                                       RenderBar(upgradeIndex, corner.Apply(0, 0), picture);
                                                   });
}

void UI_Shop::RenderBar(int upgradeIndex, Point corner, DisplayObjFrame& picture) {
    constexpr double shareADraw = 0.3, numberAbove = 20, numberScale = 0.7;
    const CarInfo& bike = CarData::GetInfo(0);
    const int level = bike.GetUpgradeLevel(upgradeIndex), highest = std::ranges::max(bike.upgradeLevels);
    const double fullHeight = picture.sourceRect.height;
    const double toPos = highest == 0 ? 0 : fullHeight * level / highest;
    double& height = barHeights.at(size_t(upgradeIndex));
    height += (toPos - height) * shareADraw;

    const Rectangle filled{corner.x, corner.y + fullHeight - height, picture.sourceRect.width, height};
    if (Canvas* canvas = SpritesOnCanvas::GetCanvas())
        RenderBarCB_Bitmap(*canvas, filled, picture);
    else
        RenderBarCB_Gpu(filled, picture);
    TextRenderer::RenderAt(0, filled.x + filled.width / 2, filled.y - numberAbove, std::to_string(level), 0,
                           numberScale);
}
