// How an object is drawn in the side view.
#include <algorithm>
#include <cmath>
#include <optional>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObj_Base.h"
#include "render/TexturePackage/DisplayObj.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

struct Margins {
    double left, top, right, bottom;
};

// How much of its size is left of something that lies so deep, and where on the screen it is seen.
double SeeAtDepth(const GameObj_Base& go, Point& onScreen) {
    Camera& camera = Game::camera;
    const double depth = go.camZ - camera.z;
    if (depth == 0) return 1;
    const double size = camera.PerspectiveTransform(onScreen.x, onScreen.y, depth);
    onScreen = {camera.transformX, camera.transformY};
    return size;
}

// From its origin to its farthest corner.
double GetReach(DisplayObj* sprite, double frame) {
    const DisplayObjFrame* picture = sprite ? sprite->GetFrame(ToInt(frame)) : nullptr;
    if (!picture || std::isnan(picture->xoffset)) return 0;
    const double right = picture->xoffset + picture->sourceRect.width;
    const double bottom = picture->yoffset + picture->sourceRect.height;
    const Point farthest{std::max(std::abs(picture->xoffset), std::abs(right)),
                         std::max(std::abs(picture->yoffset), std::abs(bottom))};
    return Length(farthest) * picture->modifierOneOverScale;
}

// The second sprite may begin where the first one ends.
double GetReach(const GameObj_Base& go) {
    return (GetReach(go.dobj, go.frame) + GetReach(go.dobj1, go.frame1) + Length(go.pivot)) * go.scale;
}

bool IsOutsideView(const GameObj_Base& go, Margins margins, double reach = 0) {
    Point place{go.xpos - Game::camera.x, go.ypos - Game::camera.y};
    reach *= SeeAtDepth(go, place);
    return place.x < -std::max(margins.left, reach) || place.y < -std::max(margins.top, reach) ||
           place.x > Defs::displayarea_w + std::max(margins.right, reach) ||
           place.y > Defs::displayarea_h + std::max(margins.bottom, reach);
}

// Where on the screen a picture goes, and how.
struct Seat {
    double x, y, scale;
    std::optional<ColorTransform> tint;

    const ColorTransform* Tint() const { return tint ? &*tint : nullptr; }
};

// `unit` is the size of the picture's texels.
Seat FindSeat(const GameObj_Base& go, double x, double y, const SpriteLook& look, double unit) {
    Point at = look.useCamera ? Game::camera.ToScreen(x, y) : Point{RoundHalfUp(x), RoundHalfUp(y)};
    const double size = look.scale * (look.useCamera ? SeeAtDepth(go, at) : 1);
    if (look.offset) at = Placement{at, look.rot, size, go.xflip}.Apply(-*look.offset);
    Seat seat{at.x, at.y, size * unit, {}};
    if (look.alpha != 1) {
        seat.tint = go.ct;
        seat.tint->alphaMultiplier = look.alpha;
    } else if (look.tint) {
        seat.tint = *look.tint;
    }
    return seat;
}

SpriteLook OwnLook(const GameObj_Base& go, bool useCamera, const Point* offset) {
    return {&go.ct, go.dir, go.scale, useCamera, offset ? offset : &go.pivot, go.alpha};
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
    if (GameVars::takingADump) return false;
    return clipFunction ? clipFunction() : IsOutOfSight(200);
}

bool GameObj_Base::IsOutOfSight(double margin) const {
    const Margins margins{margin, margin, margin, margin};
    return IsOutsideView(*this, margins) && IsOutsideView(*this, margins, GetReach(*this));
}

bool GameObj_Base::ClipFunction_Big() const {
    return IsOutOfSight(500);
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

// A sprite's mirrored draws turn it before they mirror it.
void GameObj_Base::RenderDispObjAt(double x, double y, DisplayObj* sprite, int spriteFrame,
                                   SpriteLook look) const {
    DisplayObjFrame* picture = sprite ? sprite->GetFrame(spriteFrame) : nullptr;
    if (!picture) return;
    const Seat seat = FindSeat(*this, x, y, look, picture->modifierOneOverScale);
    const bool isPlain = seat.scale == 1 && look.rot == 0 && !seat.tint;
    if (isPlain && xflip)
        picture->RenderAtXFlip(seat.x, seat.y);
    else if (isPlain)
        picture->RenderAt(seat.x, seat.y);
    else if (xflip)
        picture->RenderAtRotScaled_Xflip(seat.x, seat.y, seat.scale, -look.rot, seat.Tint());
    else
        picture->RenderAtRotScaled(seat.x, seat.y, seat.scale, look.rot, seat.Tint());
}

void GameObj_Base::RenderDispObjAt_VertexBuffer(double x, double y, DisplayObj* sprite, int spriteFrame,
                                                SpriteLook look) const {
    DisplayObjFrame* picture = sprite ? sprite->GetFrame(spriteFrame) : nullptr;
    if (!picture) return;
    const Seat seat = FindSeat(*this, x, y, look, picture->modifierOneOverScale);
    if (xflip)
        picture->AppendToVertexBufferRotScaled_Xflip(seat.x, seat.y, seat.scale, -look.rot, seat.Tint());
    else
        picture->AppendToVertexBufferRotScaled(seat.x, seat.y, seat.scale, look.rot, seat.Tint());
}

void GameObj_Base::RenderDispObjFrameAt(double x, double y, DisplayObjFrame* picture, SpriteLook look) const {
    if (!picture || xflip) return;
    const Seat seat = FindSeat(*this, x, y, look, 1);
    picture->RenderAtRotScaled(seat.x, seat.y, seat.scale, look.rot, seat.Tint());
}
