// A moving target: it follows its line like a platform, and is a switch for missiles.
#include <utility>

#include "modes2d/mechanisms/Paths.h"
#include "modes2d/mechanisms/Switches.h"
#include "objects/InitFunctions.h"

namespace {

enum { frame_Closed, frame_Ready, frame_Done };
enum { mode_Open, mode_Closed };
constexpr int closedTicks = 20;

struct PathSwitch {
    int pathSwitchControlMode = mode_Open;
    int pathSwitchTimer = 0;  // ticks until it takes presses again
    bool pathSwitchDoneOnce = false;
};

bool SwitchedPhysObj_PathSwitch_Once(PathSwitch& target) {
    return !std::exchange(target.pathSwitchDoneOnce, true);
}

void UpdatePhysObj_PathSwitch_Once(GameObj& go, PathSwitch& target) {
    go.frame = target.pathSwitchDoneOnce ? frame_Done : frame_Ready;
}

bool SwitchedPhysObj_PathSwitch_TwoWay(PathSwitch& target) {
    if (target.pathSwitchControlMode == mode_Closed) return false;
    target.pathSwitchControlMode = mode_Closed;
    target.pathSwitchTimer = closedTicks;
    return true;
}

void UpdatePhysObj_PathSwitch_TwoWay(GameObj& go, PathSwitch& target) {
    const bool closed = target.pathSwitchControlMode == mode_Closed;
    go.frame = closed ? frame_Closed : frame_Ready;
    if (closed && --target.pathSwitchTimer <= 0) target.pathSwitchControlMode = mode_Open;
}

void InitPhysObj_PathSwitch(GameObj& go) {
    InitPhysObj_Path(go);
    ReadSwitchParameters(go);
    go.onHitFunction = [&go](GameObj* other) { HitPhysObj_HitSwitch(go, other); };
    const bool twoWay = go.switchType == "2way";
    if (!twoWay && go.switchType != "once" && go.switchType != "timed") return;

    PathSwitch& target = go.kind.Add<PathSwitch>();
    const auto update = twoWay ? UpdatePhysObj_PathSwitch_TwoWay : UpdatePhysObj_PathSwitch_Once;
    go.updateFunction1 = go.updateFunction;
    go.updateFunction = [&go, &target, update] {
        if (go.updateFunction1) go.updateFunction1();
        update(go, target);
    };
    if (go.switchType == "timed") return;  // it looks ready, and takes no press
    const auto press = twoWay ? SwitchedPhysObj_PathSwitch_TwoWay : SwitchedPhysObj_PathSwitch_Once;
    go.doSwitchFunction = [&target, press] { return press(target); };
}

}  // namespace

const InitFunctions pathSwitchFunctions{{"InitPhysObj_PathSwitch", InitPhysObj_PathSwitch}};
