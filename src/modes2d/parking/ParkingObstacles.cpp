// What stands about in a parking lot: cones, trailers, parked cars, blockers and pickups.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/Vars.h"
#include "modes2d/mechanisms/DropShadow.h"
#include "modes2d/parking/Damp.h"
#include "objects/InitFunctions.h"

namespace {

enum { state_Standing, state_Tipping, state_Fading };

void HitCone(GameObj& go, const GameObj* other) {
    if (!other || other->name != "car" || go.state != state_Standing) return;
    go.state = state_Tipping;
    go.timer = 0;
}

// It falls the way it slides.
void Tip(GameObj& go) {
    constexpr int tippingTicks = 50;
    go.PlayAnimation();
    const Point velocity = go.GetBodyLinearVelocity(0);
    go.dir = std::atan2(velocity.y, velocity.x) + std::numbers::pi / 2;
    if (++go.timer < tippingTicks) return;
    go.RemovePhysObj();
    go.state = state_Fading;
}

void Fade(GameObj& go) {
    constexpr double fadeStep = 0.05;
    go.alpha = std::max(go.alpha - fadeStep, 0.0);
    if (go.alpha == 0) go.RemoveObject();
}

void UpdateCone(GameObj& go) {
    constexpr double sliding = 0.95;
    Damp(go, sliding);
    if (go.state == state_Tipping)
        Tip(go);
    else if (go.state == state_Fading)
        Fade(go);
}

void InitCone(GameObj& go) {
    go.name = "cone";
    go.frameVel = 0.3;
    go.updateFunction = [&go] { UpdateCone(go); };
    go.onHitFunction = [&go](GameObj* other) { HitCone(go, other); };
}

enum { state_Waiting, state_Taken };

void OnHitPickup(GameObj& go, const GameObj* other) {
    if (other) go.state = state_Taken;
}

void UpdatePickup(GameObj& go) {
    if (go.state == state_Taken) go.RemoveObjectWithBodies();
}

void InitPickup(GameObj& go) {
    go.onHitFunction = [&go](GameObj* other) { OnHitPickup(go, other); };
    go.updateFunction = [&go] { UpdatePickup(go); };
}

void UpdateTrailer(GameObj& go) {
    Damp(go, Vars::GetVarAsNumber("parking_friction"));
}

void InitTrailer(GameObj& go) {
    go.updateFunction = [&go] { UpdateTrailer(go); };
}

// Parked cars. One that isn't fixed can be pushed about.
void InitShadowObj(GameObj& go) {
    InitTrailer(go);
    AddDropShadow(go);
    go.appendStaticFunction = [&go] { AppendStaticShadowObj(go); };
}

}  // namespace

const InitFunctions parkingObstacleFunctions{{"InitCone", InitCone},
                                             {"InitPickup", InitPickup},
                                             {"InitTrailer", InitTrailer},
                                             {"InitBlocker", &GameObj::GameObj_InitInvisible},
                                             {"InitShadowObj", InitShadowObj}};
