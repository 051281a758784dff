// How an object is drawn in the side view.
#include <cmath>
#include <optional>

#include "core/Utils.h"
#include "objects/Camera.h"
#include "objects/GameObj_Base.h"
#include "render/TexturePackage/DisplayObj.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

struct Margins {
    double left, top, right, bottom;
};

bool IsOutsideView(const GameObj_Base& go, Margins margins) {
    const Camera& camera = Game::camera;
    return go.xpos < camera.x - margins.left || go.ypos < camera.y - margins.top ||
           go.xpos > camera.x + Defs::displayarea_w + margins.right ||
           go.ypos > camera.y + Defs::displayarea_h + margins.bottom;
}

// Where on the screen a picture goes, and how.
struct Placement {
    double x, y, scale;
    std::optional<ColorTransform> tint;

    const ColorTransform* Tint() const { return tint ? &*tint : nullptr; }
};

Placement Place(const GameObj_Base& go, double x, double y, const SpriteLook& look) {
    Camera& camera = Game::camera;
    const Point at = look.useCamera ? camera.ToScreen(x, y) : Point{RoundHalfUp(x), RoundHalfUp(y)};
    Placement place{at.x, at.y, look.scale, {}};
    if (const double depth = go.camZ - camera.z; look.useCamera && depth != 0) {
        place.scale *= camera.PerspectiveTransform(place.x, place.y, depth);
        place.x = camera.transformX;
        place.y = camera.transformY;
    }
    if (look.alpha != 1) {
        place.tint = go.ct;
        place.tint->alphaMultiplier = look.alpha;
    } else if (look.tint) {
        place.tint = *look.tint;
    }
    return place;
}

void DrawUnmirrored(DisplayObjFrame& picture, const Placement& place, const SpriteLook& look) {
    if (look.offset)
        picture.RenderAtRotScaled_Offset(place.x, place.y, -look.offset->x, -look.offset->y, place.scale,
                                         look.rot, place.Tint());
    else
        picture.RenderAtRotScaled(place.x, place.y, place.scale, look.rot, place.Tint());
}

SpriteLook OwnLook(const GameObj_Base& go, bool useCamera, const Point* offset) {
    return {&go.ct, go.dir, go.scale, useCamera, offset, go.alpha};
}

}  // namespace

void GameObj_Base::Render() {
    if (!visible) return;
    if (renderFunction)
        renderFunction();
    else
        RenderDispObjNormally();
}

void GameObj_Base::RenderShadow() {
    if (visible && dobj && renderShadowFunction) renderShadowFunction();
}

void GameObj_Base::RenderCollision() const {
    if (!EngineDebug::IsSet(EngineDebug::mode_Outlines) || !colFlag_isGoPhysObj) return;
    Utils::RenderCircle(xpos - Game::camera.x + colOffsetX, ypos - Game::camera.y + colOffsetY, radius,
                        0xffffffff);
}

bool GameObj_Base::TestClip() const {
    return clipFunction ? clipFunction() : IsOutsideView(*this, {200, 200, 200, 200});
}

bool GameObj_Base::ClipFunction_Big() const {
    return IsOutsideView(*this, {500, 500, 500, 500});
}

bool GameObj_Base::ClipFunction_Player() const {
    return IsOutsideView(*this, {.left = 50, .top = 150, .right = 50, .bottom = 100});
}

void GameObj_Base::NeverClip() {
    clipFunction = [this] { return ClipFunction_NoClip(); };
}

void GameObj_Base::RenderDispObjNormally(bool useCamera, const Point* offset) const {
    RenderDispObjAt(xpos, ypos, dobj, ToInt(frame), OwnLook(*this, useCamera, offset));
}

void GameObj_Base::RenderDispObjNormally_VertexBuffer(bool useCamera, const Point* offset) const {
    RenderDispObjAt_VertexBuffer(xpos, ypos, dobj, ToInt(frame), OwnLook(*this, useCamera, offset));
}

void GameObj_Base::RenderDispObjAt(double x, double y, DisplayObj* sprite, int spriteFrame,
                                   SpriteLook look) const {
    DisplayObjFrame* picture = sprite ? sprite->GetFrame(spriteFrame) : nullptr;
    if (!picture) return;
    look.scale *= picture->modifierOneOverScale;
    const Placement place = Place(*this, x, y, look);
    const bool isPlain = place.scale == 1 && look.rot == 0 && !place.tint;
    if (isPlain && xflip)
        picture->RenderAtXFlip(place.x, place.y);
    else if (isPlain)
        picture->RenderAt(place.x, place.y);
    else if (xflip)
        picture->RenderAtRotScaled_Xflip(place.x, place.y, place.scale, look.rot, place.Tint());
    else
        DrawUnmirrored(*picture, place, look);
}

void GameObj_Base::RenderDispObjAt_VertexBuffer(double x, double y, DisplayObj* sprite, int spriteFrame,
                                                SpriteLook look) const {
    if (xflip || look.offset) return RenderDispObjAt(x, y, sprite, spriteFrame, look);
    DisplayObjFrame* picture = sprite ? sprite->GetFrame(spriteFrame) : nullptr;
    if (!picture) return;
    look.scale *= picture->modifierOneOverScale;
    const Placement place = Place(*this, x, y, look);
    picture->AppendToVertexBufferRotScaled(place.x, place.y, place.scale, look.rot, place.Tint());
}

void GameObj_Base::RenderDispObjFrameAt(double x, double y, DisplayObjFrame* picture, SpriteLook look) const {
    if (picture && !xflip) DrawUnmirrored(*picture, Place(*this, x, y, look), look);
}
