/*
 * The nitro and health bars of the player are drawn by cutting a picture of the full bar off at
 * the current level. Each public callback checks its node and the player, picks a drawing function
 * for the canvas or the GPU and hands it to the sprite, which calls back with the corner and the
 * picture of the frame. GetBox turns these into the rectangle of a full bar, and one of the two
 * CutOff functions draws the left part of it. The inner functions use the player unchecked and
 * rely on the callbacks for that.
 */
#include "game/hud/HudBars.h"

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

// Of a full bar. `corner` counts the picture's offset in texels, of which a sharp picture has several a unit.
Rectangle GetBox(const Matrix3D& corner, const DisplayObjFrame& picture, Point scale = {1, 1}) {
    const double unit = picture.modifierOneOverScale;
    // Corrects an offset that is already in the corner at full size. With two texels a unit,
    // `unit` is 0.5: an offset of -40 gets 20 added and ends as -20. At a unit of 1 nothing
    // changes.
    const Point at = corner.Apply(picture.xoffset * (unit - 1), picture.yoffset * (unit - 1));
    return {at.x, at.y, picture.sourceRect.width * unit * scale.x,
            picture.sourceRect.height * unit * scale.y};
}

// Both show as much of the picture as the level says, from 0 to 1.
void CutOff(DisplayObjFrame& picture, const Rectangle& box, double level) {
    // A level above 1 would read beyond the picture, into whatever lies next to it on its page.
    level = std::clamp(level, 0.0, 1.0);
    // Width and texture range shrink by the same share, so the picture is cut and not squeezed:
    // from 0.2 to 0.6 at half level it is read up to 0.4.
    gpu::RenderRectangle(picture.gpuTexture, box.x, box.y, box.width * level, box.height, picture.u0,
                         picture.v0, picture.u0 + (picture.u1 - picture.u0) * level, picture.v1);
}

void CutOff(Canvas& canvas, DisplayObjFrame& picture, const Rectangle& box, double level) {
    const std::shared_ptr<Image> pixels = picture.GetBitmapData();
    // Leaves before Save, so that Save and Restore stay in pairs.
    if (!pixels) return;
    canvas.Save();
    // The clip does the cutting here, and the picture is drawn whole behind it. Restore lifts the
    // clip again for whatever is drawn next.
    canvas.Rect(box.x, box.y, box.width * std::clamp(level, 0.0, 1.0), box.height);
    canvas.Clip();
    canvas.DrawImage(pixels, {box.width / picture.sourceRect.width, 0, 0,
                              box.height / picture.sourceRect.height, box.x, box.y});
    canvas.Restore();
}

void RenderNitroBarCB_Gpu(const Matrix3D& corner, DisplayObjFrame& picture) {
    CutOff(picture, GetBox(corner, picture), GameVars::playerGO->turboChargeLevel);
}

void RenderNitroBarCB_Bitmap(const Matrix3D& corner, DisplayObjFrame& picture) {
    CutOff(*SpritesOnCanvas::GetCanvas(), picture, GetBox(corner, picture),
           GameVars::playerGO->turboChargeLevel);
}

void RenderHealthBarCB_Gpu(const Matrix3D& corner, DisplayObjFrame& picture, Point scale) {
    CutOff(picture, GetBox(corner, picture, scale), GameVars::playerGO->health);
}

void RenderHealthBarCB_Bitmap(const Matrix3D& corner, DisplayObjFrame& picture, Point scale) {
    CutOff(*SpritesOnCanvas::GetCanvas(), picture, GetBox(corner, picture, scale),
           GameVars::playerGO->health);
}

DisplayObj* GetSprite(const UIX_Instance& node) {
    return node.component ? node.component->dobj : nullptr;
}

}  // namespace

void RenderNitroBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform&) {
    constexpr int blinkBit = 16;
    DisplayObj* sprite = GetSprite(node);
    if (!sprite || !GameVars::playerGO) return;
    // The bit is set for 16 counts of the race timer and clear for the next 16. While it is set,
    // the following frame of the sprite is shown.
    const bool blinks = GameVars::playerGO->IsTurboReadyToUse() && (GameVars::raceTimer & blinkBit);
    // The bitmap version uses the canvas without a check, so it is chosen only when there is one.
    const auto draw = SpritesOnCanvas::GetCanvas() ? RenderNitroBarCB_Bitmap : RenderNitroBarCB_Gpu;
    sprite->RenderFunctionAtMatrix3D(frame + blinks, matrix, draw);
}

void RenderHealthBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform&) {
    DisplayObj* sprite = GetSprite(node);
    if (!sprite || !GameVars::playerGO || !node.parentInst) return;
    // GetBox takes just a point from the matrix, so the size of the bar has to get its scale
    // separately, here from the parent.
    const Point scale{node.parentInst->scaleX, node.parentInst->scaleY};
    const auto draw = SpritesOnCanvas::GetCanvas() ? RenderHealthBarCB_Bitmap : RenderHealthBarCB_Gpu;
    sprite->RenderFunctionAtMatrix3D(frame, matrix, [&](const Matrix3D& corner, DisplayObjFrame& picture) {
        draw(corner, picture, scale);
    });
}
