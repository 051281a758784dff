// A hydrant whose jet pushes the bike. The jet that is seen is a picture; what pushes are hidden balls of
// water.
#include "core/PointMath.h"
#include "core/Vars.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

constexpr Point nozzle{0, -27};

Point GetNozzle(const GameObj& go) {
    return go.GetPlacement().Apply(nozzle);
}

void StartBrokenHydrantPhysicsWater(GameObj& water, Point impulse) {
    water.ApplyImpulse(impulse.x, impulse.y);
}

void UpdateBrokenHydrant(GameObj& go) {
    go.frame1 = Things::GetAnyFrame(go.dobj1);
    if (--go.timer >= 0) return;
    go.timer = go.timerMax;
    const Point at = GetNozzle(go), force{0, -Vars::GetVarAsNumber("hydrant_force")};
    if (GameObj* water = PhysicsBase::AddPhysObjAt("broken_hydrant_physics_water", at.x, at.y))
        StartBrokenHydrantPhysicsWater(*water, Rotated(force, go.dir));
}

void RenderBrokenHydrant(const GameObj& go) {
    go.RenderDispObjNormally();
    const Point at = GetNozzle(go);
    go.RenderDispObjAt(at.x, at.y, go.dobj1, int(go.frame1), {.rot = go.dir, .scale = go.scale});
}

void InitBrokenHydrant(GameObj& go) {
    go.dobj1 = GraphicObjects::GetDisplayObjByName("hydrant_waterspray");
    go.timerMax = Vars::GetVarAsNumber("hydrant_delay");
    go.updateFunction = [&go] { UpdateBrokenHydrant(go); };
    go.renderFunction = [&go] { RenderBrokenHydrant(go); };
}

void UpdateBrokenHydrantPhysicsWater(GameObj& go) {
    if (--go.timer < 0) go.RemoveObjectWithBodies();
}

void InitBrokenHydrantPhysicsWater(GameObj& go) {
    go.visible = false;
    go.timer = Vars::GetVarAsNumber("hydrant_time");
    go.updateFunction = [&go] { UpdateBrokenHydrantPhysicsWater(go); };
}

}  // namespace

const InitFunctions hydrantFunctions{{"InitBrokenHydrant", InitBrokenHydrant},
                                     {"InitBrokenHydrantPhysicsWater", InitBrokenHydrantPhysicsWater}};
