// Cogs, conveyor belts, springboards and wind.
#include "core/PointMath.h"
#include "core/Utils.h"
#include "objects/InitFunctions.h"
#include "physics/Wind.h"
#include "platform/physics/RigidBody.h"
#include "shell/Game.h"

namespace {

enum { state_Winding, state_Unwinding };
constexpr double cogStep = 0.1, cogTravel = 6;  // radians

// A cog that has a body takes it along, and with it whatever lies on its teeth.
void UpdateCog(GameObj& go) {
    go.dir = Utils::MoveNumberAtoB(go.dir, go.state == state_Winding ? cogTravel : 0, cogStep);
    if (!go.phys_bodies.empty()) go.SetBodyXForm(0, go.xpos, go.ypos, go.dir);
}

void SwitchedCog(GameObj& go) {
    go.state = go.state == state_Winding ? state_Unwinding : state_Winding;
}

void InitCog(GameObj& go) {
    go.state = state_Unwinding;
    go.switchName = Game::GetSwitchJointName(go.id);
    go.updateFunction = [&go] { UpdateCog(go); };
    go.switchFunction = [&go] { SwitchedCog(go); };
}

struct Conveyor {
    double conveyor_speed = 0;  // units a second
};

void RunBelt(GameObj& go, const Conveyor& belt) {
    constexpr double speedOfOneFrameATick = 100;
    go.frameVel = belt.conveyor_speed / speedOfOneFrameATick;
    go.GetBody().surfaceVelocity = Rotated({belt.conveyor_speed, 0}, go.GetFacing());
}

void SwitchedConveyor(GameObj& go, Conveyor& belt) {
    belt.conveyor_speed = -belt.conveyor_speed;
    RunBelt(go, belt);
}

void UpdateConveyor(GameObj& go) {
    go.CycleAnimation();
}

void InitConveyor(GameObj& go) {
    Utils::GetParams(go.initParams);
    Conveyor& belt = go.kind.Add(Conveyor{Utils::GetParamNumber("conveyor_speed", 50)});
    RunBelt(go, belt);
    go.switchName = Game::GetSwitchJointName(go.id);
    go.updateFunction = [&go] { UpdateConveyor(go); };
    go.switchFunction = [&go, &belt] { SwitchedConveyor(go, belt); };
}

enum { state_Still, state_Springing };

void OnHitSpringboard(GameObj& go, const GameObj* other) {
    if (!other || go.state != state_Still) return;
    go.state = state_Springing;
    go.frame = 0;
}

void UpdateSpringboard(GameObj& go) {
    if (go.state == state_Springing && go.PlayAnimation()) go.state = state_Still;
}

// The throw comes from its material.
void InitSpringboard(GameObj& go) {
    go.onHitFunction = [&go](GameObj* other) { OnHitSpringboard(go, other); };
    go.updateFunction = [&go] { UpdateSpringboard(go); };
}

void OnHit_Wind(const GameObj& go, Wind& wind, GameObj* other) {
    wind.Push(other, go.GetFacing());
}

void UpdateWind(GameObj& go, Wind& wind) {
    wind.EndTick();
    go.CycleAnimation();
}

void InitWind(GameObj& go) {
    Wind& wind = go.kind.Add<Wind>();
    const auto blow = [&go, &wind](GameObj* other) { OnHit_Wind(go, wind, other); };
    go.name = "wind";
    go.onHitFunction = blow;
    go.onHitPersistFunction = blow;
    go.updateFunction = [&go, &wind] { UpdateWind(go, wind); };
}

}  // namespace

const InitFunctions machineFunctions{{"InitCog", InitCog},
                                     {"InitConveyor", InitConveyor},
                                     {"InitSpringboard", InitSpringboard},
                                     {"InitWind", InitWind}};
