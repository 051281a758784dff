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

// Both are turned as the hydrant is.
struct Hydrant {
    Point hydrantOffset, hydrantForce;
};

void StartBrokenHydrantPhysicsWater(GameObj& water, Point impulse) {
    water.ApplyImpulse(impulse.x, impulse.y);
}

void UpdateBrokenHydrant(GameObj& go, const Hydrant& hydrant) {
    go.frame1 = Things::GetAnyFrame(go.dobj1);
    if (--go.timer >= 0) return;
    go.timer = go.timerMax;
    const Point at = Point{go.xpos, go.ypos} + hydrant.hydrantOffset;
    if (GameObj* water = PhysicsBase::AddPhysObjAt("broken_hydrant_physics_water", at.x, at.y))
        StartBrokenHydrantPhysicsWater(*water, hydrant.hydrantForce);
}

void RenderBrokenHydrant(const GameObj& go, const Hydrant& hydrant) {
    go.RenderDispObjNormally();
    const Point at = Point{go.xpos, go.ypos} + hydrant.hydrantOffset;
    go.RenderDispObjAt(at.x, at.y, go.dobj1, int(go.frame1), {.rot = go.dir});
}

void InitBrokenHydrant(GameObj& go) {
    const Point force{0, -Vars::GetVarAsNumber("hydrant_force")};
    const Hydrant& hydrant = go.kind.Add(Hydrant{Rotated(nozzle, go.dir), Rotated(force, go.dir)});
    go.dobj1 = GraphicObjects::GetDisplayObjByName("hydrant_waterspray");
    go.timerMax = Vars::GetVarAsNumber("hydrant_delay");
    go.updateFunction = [&go, &hydrant] { UpdateBrokenHydrant(go, hydrant); };
    go.renderFunction = [&go, &hydrant] { RenderBrokenHydrant(go, hydrant); };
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
