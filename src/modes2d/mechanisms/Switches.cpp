#include "modes2d/mechanisms/Switches.h"

#include "modes2d/mechanisms/Ticks.h"
#include "objects/InitFunctions.h"
#include "render/TexturePackage/DisplayObj.h"
#include "shell/Game.h"

namespace {

enum { state_Up, state_Down };
constexpr int twoWayDownTicks = 10;

// True when it was up.
bool Press(GameObj& go, int ticks = 0) {
    if (Switch_IsDown(go)) return false;
    go.state = state_Down;
    go.timer = ticks;
    return true;
}

// True in the tick in which it comes up again.
bool CountDown(GameObj& go) {
    if (!Switch_IsDown(go) || --go.timer > 0) return false;
    go.state = state_Up;
    return true;
}

void ShowLabel(GameObj& go) {
    go.frame = go.dobj ? go.dobj->GetFrameIndexLabel(Switch_IsDown(go) ? "off" : "on") : 0;
}

bool SwitchedGameObj_Switch(GameObj& go) {
    const bool accepted = Press(go);
    ShowLabel(go);
    return accepted;
}

bool SwitchedGameObj_TimedSwitch(GameObj& go) {
    return Press(go, go.switch_timer);
}

void UpdateGameObj_TimedSwitch(GameObj& go) {
    if (CountDown(go)) Game::DoGameObjSwitch(go);
}

bool SwitchedGameObj_TwoWaySwitch(GameObj& go) {
    go.state = Switch_IsDown(go) ? state_Up : state_Down;
    ShowLabel(go);
    return true;
}

// It has no body: Collision::PlayerSwitchCollision presses it for whoever comes near.
void InitGameObj_Switch(GameObj& go) {
    ReadSwitchParameters(go);
    go.name = "switch";
    go.colFlag_isSwitch = true;
    go.switchContactList.clear();
    ShowLabel(go);
    if (go.switchType == "once") {
        go.doSwitchFunction = [&go] { return SwitchedGameObj_Switch(go); };
    } else if (go.switchType == "timed") {
        go.doSwitchFunction = [&go] { return SwitchedGameObj_TimedSwitch(go); };
        go.updateFunction = [&go] { UpdateGameObj_TimedSwitch(go); };
    } else if (go.switchType == "2way") {
        go.doSwitchFunction = [&go] { return SwitchedGameObj_TwoWaySwitch(go); };
    }
}

bool SwitchedPhysObj_Switch(GameObj& go) {
    go.frame = state_Down;
    return Press(go);
}

void UpdatePhysObj_SwitchOnce(GameObj& go) {
    if (Switch_IsDown(go)) go.frame = state_Down;
}

void UpdatePhysObj_TimedSwitch(GameObj& go) {
    if (CountDown(go)) Game::DoSwitch(go);
}

bool SwitchedPhysObj_TwoWaySwitch(GameObj& go) {
    return Press(go, twoWayDownTicks);
}

void UpdatePhysObj_TwoWaySwitch(GameObj& go) {
    go.frame = go.state;
    CountDown(go);
}

void InitPhysObj_Switch(GameObj& go) {
    ReadSwitchParameters(go);
    go.frame = state_Up;
    if (go.switchType == "once") {
        go.doSwitchFunction = [&go] { return SwitchedPhysObj_Switch(go); };
        go.updateFunction = [&go] { UpdatePhysObj_SwitchOnce(go); };
    } else if (go.switchType == "timed") {
        go.doSwitchFunction = [&go] { return SwitchedGameObj_TimedSwitch(go); };
        go.updateFunction = [&go] { UpdatePhysObj_TimedSwitch(go); };
    } else if (go.switchType == "2way") {
        go.doSwitchFunction = [&go] { return SwitchedPhysObj_TwoWaySwitch(go); };
        go.updateFunction = [&go] { UpdatePhysObj_TwoWaySwitch(go); };
    }
}

void InitPhysObj_HitSwitch(GameObj& go) {
    InitPhysObj_Switch(go);
    go.onHitFunction = [&go](GameObj* other) { HitPhysObj_HitSwitch(go, other); };
}

}  // namespace

void ReadSwitchParameters(GameObj& go) {
    Utils::GetParams(go.initParams);
    go.switchType = Utils::GetParam("type");
    if (go.switchType.empty()) go.switchType = "once";
    go.switch_timer = GetParamTicks("switch_time");
}

bool Switch_IsDown(const GameObj& go) {
    return go.state != state_Up;
}

bool SwitchedPhysObj_TwoWaySwitch_Anim(GameObj& go) {
    const bool goesDown = !Switch_IsDown(go);
    if (goesDown ? go.frame > go.minFrame : go.frame < go.maxFrame) return false;
    go.state = goesDown ? state_Down : state_Up;
    go.frameVel = goesDown ? 1 : -1;
    return true;
}

void HitPhysObj_HitSwitch(GameObj& go, const GameObj* other) {
    if (!other || other->name != "missile") return;
    if (go.doSwitchFunction && go.doSwitchFunction()) Game::DoSwitch(go);
}

const InitFunctions switchFunctions{{"InitGameObj_Switch", InitGameObj_Switch},
                                    {"InitPhysObj_Switch", InitPhysObj_Switch},
                                    {"InitPhysObj_HitSwitch", InitPhysObj_HitSwitch}};
