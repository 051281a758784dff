#include "road_racing/hud/HudBars.h"

#include <algorithm>

#include "UIPackage/UIX.h"
#include "UIPackage/definitions/UIX_Component.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"

namespace {

struct Bar {
    double level;  // 0 to 1
    Point scale{1, 1};
};

// `corner` counts the picture's offset in texels, of which a sharp picture has more than one a unit.
void RenderBar_Gpu(const Matrix3D& corner, DisplayObjFrame& picture, const Bar& bar) {
    const double unit = picture.modifierOneOverScale, level = std::clamp(bar.level, 0.0, 1.0);
    const Point at = corner.Apply(picture.xoffset * (unit - 1), picture.yoffset * (unit - 1));
    gpu::RenderRectangle(picture.gpuTexture, at.x, at.y,
                         picture.sourceRect.width * unit * bar.scale.x * level,
                         picture.sourceRect.height * unit * bar.scale.y, picture.u0, picture.v0,
                         picture.u0 + (picture.u1 - picture.u0) * level, picture.v1);
}

void RenderBar(const UIX_Instance& node, int frame, const Matrix3D& matrix, const Bar& bar) {
    if (!node.component || !node.component->dobj) return;
    node.component->dobj->RenderFunctionAtMatrix3D(
        frame, matrix,
        [&bar](const Matrix3D& corner, DisplayObjFrame& picture) { RenderBar_Gpu(corner, picture, bar); });
}

}  // namespace

void RenderNitroBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform&) {
    constexpr int blinkBit = 16;
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    const bool blinks = player->IsTurboReadyToUse() && (GameVars::raceTimer & blinkBit);
    RenderBar(node, frame + blinks, matrix, {player->turboChargeLevel});
}

void RenderHealthBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform&) {
    if (!GameVars::playerGO || !node.parentInst) return;
    RenderBar(node, frame, matrix,
              {GameVars::playerGO->health, {node.parentInst->scaleX, node.parentInst->scaleY}});
}
