/*
 * Draws the nitro and health bars as pictures cut off at their level. Each of the two callbacks
 * reads its level from the player and hands it to RenderBar, which limits it and lets the display
 * object supply the corner and the picture. From there the way splits: onto a canvas if
 * SpritesOnCanvas has one, otherwise to the GPU.
 */
#include "road_racing/hud/HudBars.h"

#include <algorithm>

#include "UIPackage/UIX.h"
#include "UIPackage/definitions/UIX_Component.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "platform/Canvas.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "render/gpu.h"

namespace {

struct Bar {
    double level;  // 0 to 1
    Point scale{1, 1};
};

// Of a full bar. `corner` counts the picture's offset in texels, of which a sharp picture has several a unit.
Rectangle GetBox(const Matrix3D& corner, const DisplayObjFrame& picture, const Bar& bar) {
    const double unit = picture.modifierOneOverScale;
    // With a unit of 0.5 and an xoffset of 20 the corner shifts by 20 * -0.5 = -10, which turns 20
    // texels into 10 units.
    const Point at = corner.Apply(picture.xoffset * (unit - 1), picture.yoffset * (unit - 1));
    return {at.x, at.y, picture.sourceRect.width * unit * bar.scale.x,
            picture.sourceRect.height * unit * bar.scale.y};
}

void RenderBar_Gpu(const Matrix3D& corner, DisplayObjFrame& picture, const Bar& bar) {
    const Rectangle box = GetBox(corner, picture, bar);
    // Width and texture span shrink together, so the picture is cut and not squeezed: at level
    // 0.25, a span of u from 0.2 to 0.6 ends at 0.3.
    gpu::RenderRectangle(picture.gpuTexture, box.x, box.y, box.width * bar.level, box.height, picture.u0,
                         picture.v0, picture.u0 + (picture.u1 - picture.u0) * bar.level, picture.v1);
}

// For a page that is drawn into a canvas.
void RenderBar_Bitmap(Canvas& canvas, const Matrix3D& corner, DisplayObjFrame& picture, const Bar& bar) {
    const std::shared_ptr<Image> pixels = picture.GetBitmapData();
    if (!pixels) return;
    const Rectangle box = GetBox(corner, picture, bar);
    // Without Save and Restore the clip would also cut what is drawn later.
    canvas.Save();
    canvas.Rect(box.x, box.y, box.width * bar.level, box.height);
    canvas.Clip();
    canvas.DrawImage(pixels, {box.width / picture.sourceRect.width, 0, 0,
                              box.height / picture.sourceRect.height, box.x, box.y});
    canvas.Restore();
}

void RenderBar(const UIX_Instance& node, int frame, const Matrix3D& matrix, Bar bar) {
    if (!node.component || !node.component->dobj) return;
    // A level above 1 would read the texture beyond the picture.
    bar.level = std::clamp(bar.level, 0.0, 1.0);
    const auto draw = [&bar](const Matrix3D& corner, DisplayObjFrame& picture) {
        if (Canvas* canvas = SpritesOnCanvas::GetCanvas())
            return RenderBar_Bitmap(*canvas, corner, picture, bar);
        RenderBar_Gpu(corner, picture, bar);
    };
    node.component->dobj->RenderFunctionAtMatrix3D(frame, matrix, draw);
}

}  // namespace

void RenderNitroBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform&) {
    constexpr int blinkBit = 16;
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    // The bit is set for 16 ticks of every 32: ticks 0 to 15 show the plain frame, 16 to 31 the
    // one after it.
    const bool blinks = player->IsTurboReadyToUse() && (GameVars::raceTimer & blinkBit);
    RenderBar(node, frame + blinks, matrix, {player->turboChargeLevel});
}

void RenderHealthBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform&) {
    if (!GameVars::playerGO || !node.parentInst) return;
    // GetBox takes only a point from the matrix, so the parent's scale has to come along
    // separately.
    RenderBar(node, frame, matrix,
              {GameVars::playerGO->health, {node.parentInst->scaleX, node.parentInst->scaleY}});
}
