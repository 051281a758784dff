#include <numbers>

#include "core/Numbers.h"
#include "core/PointMath.h"
#include "game/GameVars.h"
#include "modes2d/mechanisms/DropShadow.h"
#include "modes2d/parking/ParkingCar.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

void RenderNextBayArrow(const GameObj& go) {
    constexpr double inSight = 200, arrowDistance = 100;
    const GameObj* bay = GameVars::GetCurrentBayGO();
    if (!bay) return;
    const Point way{bay->xpos - go.xpos, bay->ypos - go.ypos};
    if (Length(way) <= inSight) return;
    const Point at = Point{go.xpos, go.ypos} + way * (arrowDistance / Length(way));
    go.RenderDispObjAt(at.x, at.y, GraphicObjects::GetDisplayObjByName("NextBayArrow"), 0,
                       {.rot = std::atan2(way.y, way.x) + std::numbers::pi / 2});
}

}  // namespace

void RenderCar(const GameObj& go, const ParkingCar& car) {
    const SpriteLook turned{.rot = go.dir, .scale = go.scale};
    const int lastWheelFrame = go.dobj3 ? go.dobj3->GetNumFrames() - 1 : 0;
    go.RenderDispObjAt(go.xpos, go.ypos, go.dobj3, ToInt(lastWheelFrame * (car.wheelDir + 1) / 2), turned);
    go.RenderDispObjAt(go.xpos + dropShadowOffset.x, go.ypos + dropShadowOffset.y, go.dobj1, 0, turned);
    go.RenderDispObjNormally();
    RenderNextBayArrow(go);
    if (car.lightsState == ParkingCar::Lights::None) return;
    go.RenderDispObjAt(go.xpos, go.ypos, go.dobj2, car.lightsState == ParkingCar::Lights::Braking ? 0 : 1,
                       turned);
}
