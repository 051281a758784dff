// A hydrant whose jet pushes the bike. The jet that is seen is a picture; what pushes are hidden balls of
// water.
#include "core/PointMath.h"
#include "core/Vars.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// Where it starts, from the hydrant's place, and how hard it pushes: both as the hydrant has turned.
struct Jet {
    Point hydrantOffset, hydrantForce;
};

Jet GetJet(const GameObj& go) {
    constexpr Point nozzle{0, -27};
    const Point force{0, -Vars::GetVarAsNumber("hydrant_force")};
    return {go.GetPlacement().Apply(nozzle) - Point{go.xpos, go.ypos}, Rotated(force, go.dir)};
}

void StartBrokenHydrantPhysicsWater(GameObj& water, Point impulse) {
    water.ApplyImpulse(impulse.x, impulse.y);
}

void UpdateBrokenHydrant(GameObj& go) {
    go.frame1 = Things::GetAnyFrame(go.dobj1);
    if (--go.timer >= 0) return;
    go.timer = go.timerMax;
    const Jet jet = GetJet(go);
    const Point at = Point{go.xpos, go.ypos} + jet.hydrantOffset;
    if (GameObj* water = PhysicsBase::AddPhysObjAt("broken_hydrant_physics_water", at.x, at.y))
        StartBrokenHydrantPhysicsWater(*water, jet.hydrantForce);
}

void RenderBrokenHydrant(const GameObj& go) {
    go.RenderDispObjNormally();
    const Point at = Point{go.xpos, go.ypos} + GetJet(go).hydrantOffset;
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
