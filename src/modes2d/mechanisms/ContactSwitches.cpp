// Switches that a contact sets off: those for balls, the plate for any weight, and the area that the bike
// rides through. A hit only notes what has happened; the update of the same tick fires.
#include <algorithm>

#include "modes2d/mechanisms/Ticks.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "platform/physics/RigidBody.h"
#include "render/TexturePackage/DisplayObj.h"
#include "shell/Game.h"

namespace {

enum { state_Waiting, state_Hit, state_Held };
constexpr int state_HitWhileOn = 2;  // of the two-way switch, which waits in both of its positions
constexpr int bounceTicks = 3;       // a ball's rattle is one hit
constexpr int holdTicks = 4;         // nor does a weight's let the plate come up

void Turn(GameObj& go, bool on, int nextState) {
    Game::DoSwitch(go);
    go.frame = on ? 1 : 0;
    go.switchFlag = on;
    go.state = nextState;
}

void Install(GameObj& go, void (*hit)(GameObj&, GameObj*), void (*update)(GameObj&)) {
    go.switchFlag = false;
    go.onHitFunction = [&go, hit](GameObj* other) { hit(go, other); };
    go.updateFunction = [&go, update] { update(go); };
}

void SwitchOnceHit(GameObj& go, GameObj* other) {
    if (!Things::IsBall(other) || go.state != state_Waiting) return;
    go.state = state_Hit;
    go.frame = 1;
}

void UpdateSwitchOnce(GameObj& go) {
    if (go.state == state_Hit) Turn(go, true, state_Held);
}

void InitSwitch_Once(GameObj& go) {
    Install(go, SwitchOnceHit, UpdateSwitchOnce);
}

void Switch2WayHit(GameObj& go, GameObj* other) {
    if (!Things::IsBall(other) || go.state != state_Waiting || go.timer > 0) return;
    go.timer = bounceTicks;
    go.state = go.switchFlag ? state_HitWhileOn : state_Hit;
}

void UpdateSwitch2Way(GameObj& go) {
    if (go.state != state_Waiting) Turn(go, go.state == state_Hit, state_Waiting);
    go.timer = std::max(go.timer - 1, 0.0);
}

void InitSwitch_2Way(GameObj& go) {
    Install(go, Switch2WayHit, UpdateSwitch2Way);
}

void SwitchTimerHit(GameObj& go, GameObj* other) {
    if (!Things::IsBall(other) || go.state != state_Waiting) return;
    go.state = state_Hit;
    go.timer = go.switch_timer;
}

// The frames from 1 on are a dial, full in the last.
int GetDialFrame(const GameObj& go) {
    if (!go.dobj || go.switch_timer == 0) return 0;
    return ToInt(1 + (go.dobj->GetNumFrames() - 2) * go.timer / go.switch_timer);
}

void UpdateSwitchTimer(GameObj& go) {
    if (go.state == state_Hit) return Turn(go, true, state_Held);
    if (go.state != state_Held) return;
    go.frame = GetDialFrame(go);
    if (--go.timer <= 0) Turn(go, false, state_Waiting);
}

void InitSwitch_Timer(GameObj& go) {
    Utils::GetParams(go.initParams);
    go.switch_timer = GetParamTicks("switch_time");
    Install(go, SwitchTimerHit, UpdateSwitchTimer);
}

// One that comes back in the last moment, before the plate is up, goes on holding it: no second hit would
// tell.
void SwitchWeightHit(GameObj& go, GameObj* other) {
    if (!other || !other->physobj) return;
    if (go.state == state_Waiting) go.state = state_Hit;
    if (go.state == state_Held) go.timer = holdTicks;
}

void SwitchWeightHitPersist(GameObj& go, GameObj* other) {
    constexpr Point nudge{0, -1e-8};  // keeps a resting weight awake, so that it goes on being reported
    if (!other || !other->physobj || go.state != state_Held) return;
    go.timer = holdTicks;
    other->GetBody().AddVelocity(nudge);
}

void UpdateSwitchWeight(GameObj& go) {
    if (go.state == state_Hit) {
        Turn(go, true, state_Held);
        go.timer = holdTicks;
    } else if (go.state == state_Held && --go.timer <= 0) {
        Turn(go, false, state_Waiting);
    }
}

void InitSwitch_Weight(GameObj& go) {
    Install(go, SwitchWeightHit, UpdateSwitchWeight);
    go.onHitPersistFunction = [&go](GameObj* other) { SwitchWeightHitPersist(go, other); };
}

void InitGameObjLine_Switch_Hit(GameObj& go, GameObj* other) {
    if (!Things::IsPlayer(other) || go.state != state_Waiting) return;
    go.state = state_Hit;
    go.onHitFunction = {};
}

void InitGameObjLine_Switch(GameObj& go) {
    go.name = "invisible_switch";
    go.visible = false;
    Install(go, InitGameObjLine_Switch_Hit, UpdateSwitchOnce);
}

}  // namespace

const InitFunctions contactSwitchFunctions{{"InitSwitch_Once", InitSwitch_Once},
                                           {"InitSwitch_2Way", InitSwitch_2Way},
                                           {"InitSwitch_Timer", InitSwitch_Timer},
                                           {"InitSwitch_Weight", InitSwitch_Weight}};
const LineInitFunctions lineSwitchFunctions{{"InitGameObjLine_Switch", InitGameObjLine_Switch}};
