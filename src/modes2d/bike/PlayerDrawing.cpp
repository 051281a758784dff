// How the side-view bike is drawn: as it rides, and as the tuning panel shows its definition.
#include "core/PointMath.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

// A wheel is drawn in the pass whose number equals its depth, so a depth other than 0 or 1 would
// leave it out of the picture.
constexpr int behindFrame = 0, beforeFrame = 1;

// The object stands at its centre of mass, which isn't the origin of its picture.
void RenderBodyObj(const GameObj& go) {
    go.RenderDispObjNormally(true, &go.phys_bodyOffset);
}

void RenderPlayerWheel(const GameObj& wheel) {
    wheel.RenderDispObjNormally();
}

void RenderOnScreen(const GameObj& go, const std::string& spriteName, Point at, double scale) {
    go.RenderDispObjAt(at.x, at.y, GraphicObjects::GetDisplayObjByName(spriteName), 0,
                       {.scale = scale, .useCamera = false});
}

void RenderPreviewWheels(const GameObj& go, BikeDef& bike, Point origin, int depth) {
    for (const BikeDef::Wheel& wheel : {bike.GetWheel(0), bike.GetWheel(1)})
        if (wheel.depth == depth)
            RenderOnScreen(go, BikeDef::GetWheelSpriteName(wheel.index), origin + Point{wheel.x, wheel.y},
                           wheel.scale);
}

void RenderSuspension(Point axle, double length, double degrees) {
    constexpr double width = 3;
    constexpr uint32_t red = 0xffff0000;
    // Y grows downward, so {0, -length} points up: at 0 degrees a length of 40 ends 40 pixels
    // above the axle.
    const Point top = axle + Rotated({0, -length}, Utils::DegToRad(degrees));
    Utils::FillLine(axle.x, axle.y, top.x, top.y, width, red);
}

}  // namespace

Point SidePlayer::GetPointOnBike(Point inPicture) const {
    // The offset comes off before the turn, because dir turns the bike about its centre of mass.
    // With an offset of (10, -5) and dir 0, the picture's origin (0, 0) lands at xpos - 10, ypos +
    // 5.
    return Point{go->xpos, go->ypos} + Rotated(inPicture - go->phys_bodyOffset, go->dir);
}

void SidePlayer::RenderPlayer() {
    // Fetched before the branch, since both ways of drawing read it.
    bikeDef = BikeDefs::GetPlayerBike();
    if (BikeEditor::active) return RenderPreview();
    if (GameVars::useFeature1) {
        // Measured from the centre of mass, with no body offset taken off. It is drawn first, so
        // wheels and frame cover it.
        const Point at =
            Point{go->xpos, go->ypos} + Rotated(GameVars::GetHaddockPos(bikeDef->index / 2), go->dir);
        go->RenderDispObjAt(at.x, at.y, GraphicObjects::GetDisplayObjByName("haddock"), 0, {.rot = go->dir});
    }
    RenderWheels(behindFrame);
    RenderBodyObj(*go);
    RenderWheels(beforeFrame);
}

void SidePlayer::RenderWheels(int depth) const {
    // With a wheel missing, the indices below would reach past the end of the list.
    if (!HasBothWheels()) return;
    if (bikeDef->wheel0_depth == depth) RenderPlayerWheel(*bikeWheels[0]);
    if (bikeDef->wheel1_depth == depth) RenderPlayerWheel(*bikeWheels[1]);
}

void SidePlayer::RenderPreview() {
    BikeDef& bike = *bikeDef;
    // RenderOnScreen leaves the camera out, so the place is converted here once for all the parts.
    const Point origin = Game::camera.ToScreen(go->xpos, go->ypos);
    RenderPreviewWheels(*go, bike, origin, behindFrame);
    RenderOnScreen(*go, bike.GetBodySpriteName(), origin, go->scale);
    RenderPreviewWheels(*go, bike, origin, beforeFrame);
    RenderSuspension(origin + Point{bike.wheel0_x, bike.wheel0_y}, bike.susp0_len, bike.susp0_ang);
    // The front angle is negated: equal angles in the definition give struts that mirror each
    // other.
    RenderSuspension(origin + Point{bike.wheel1_x, bike.wheel1_y}, bike.susp1_len, -bike.susp1_ang);
}
