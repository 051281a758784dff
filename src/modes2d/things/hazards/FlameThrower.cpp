// A burner that rests for two seconds and spills flames for two. They act on the bike through their bodies.
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"

namespace {

enum State { Idle, Burning };

constexpr int phaseTicks = 120, ticksBetweenFlames = 5, flameTicks = 60;

void UpdateFlameThrower(GameObj& go) {
    if (go.state == Burning && Things::CountDown(go.timer1)) {
        PhysicsBase::AddPhysObjAt("Flame", go.xpos, go.ypos);
        go.timer1 = ticksBetweenFlames;
    }
    if (!Things::CountDown(go.timer)) return;
    go.state = go.state == Idle ? Burning : Idle;
    go.timer = phaseTicks;
    go.timer1 = ticksBetweenFlames;
}

void InitFlameThrower(GameObj& go) {
    go.timer = phaseTicks;
    go.updateFunction = [&go] { UpdateFlameThrower(go); };
}

void UpdateFlame(GameObj& go) {
    if (Things::CountDown(go.timer)) go.RemoveObjectWithBodies();
}

void InitFlame(GameObj& go) {
    go.name = "flame";
    go.timer = flameTicks;
    go.updateFunction = [&go] { UpdateFlame(go); };
}

}  // namespace

const InitFunctions flameFunctions{{"InitFlameThrower", InitFlameThrower}, {"InitFlame", InitFlame}};
