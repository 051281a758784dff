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
    if (go.state != state_Up) return false;
    go.state = state_Down;
    go.timer = ticks;
    return true;
}

// True in the tick in which it comes up again.
bool CountDown(GameObj& go) {
    if (go.state != state_Down || --go.timer > 0) return false;
    go.state = state_Up;
    return true;
}

void MakeTimed(GameObj& go, void (*fire)(const GameObj&)) {
    go.doSwitchFunction = [&go] { return Press(go, go.switch_timer); };
    go.updateFunction = [&go, fire] {
        if (CountDown(go)) fire(go);
    };
}

void ShowLabel(GameObj& go) {
    go.frame = go.dobj ? go.dobj->GetFrameIndexLabel(go.state == state_Up ? "on" : "off") : 0;
}

bool PressPlainOnce(GameObj& go) {
    const bool accepted = Press(go);
    ShowLabel(go);
    return accepted;
}

bool PressPlainTwoWay(GameObj& go) {
    go.state = go.state == state_Up ? state_Down : state_Up;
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
    if (go.switchType == "once") go.doSwitchFunction = [&go] { return PressPlainOnce(go); };
    if (go.switchType == "timed") MakeTimed(go, Game::DoGameObjSwitch);
    if (go.switchType == "2way") go.doSwitchFunction = [&go] { return PressPlainTwoWay(go); };
}

bool PressPhysOnce(GameObj& go) {
    go.frame = state_Down;
    return Press(go);
}

void UpdatePhysTwoWay(GameObj& go) {
    go.frame = go.state;
    CountDown(go);
}

void InitPhysObj_Switch(GameObj& go) {
    ReadSwitchParameters(go);
    go.frame = state_Up;
    if (go.switchType == "once") go.doSwitchFunction = [&go] { return PressPhysOnce(go); };
    if (go.switchType == "timed") MakeTimed(go, Game::DoSwitch);
    if (go.switchType == "2way") {
        go.doSwitchFunction = [&go] { return Press(go, twoWayDownTicks); };
        go.updateFunction = [&go] { UpdatePhysTwoWay(go); };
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

void HitPhysObj_HitSwitch(GameObj& go, const GameObj* other) {
    if (!other || other->name != "missile") return;
    if (go.doSwitchFunction && go.doSwitchFunction()) Game::DoSwitch(go);
}

const InitFunctions switchFunctions{{"InitGameObj_Switch", InitGameObj_Switch},
                                    {"InitPhysObj_Switch", InitPhysObj_Switch},
                                    {"InitPhysObj_HitSwitch", InitPhysObj_HitSwitch}};
