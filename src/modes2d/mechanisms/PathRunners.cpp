// Objects that run along a line one way, or there and back. One without a body simply takes its place; one
// with a body steers that there, and so carries and pushes.
#include "core/Utils.h"
#include "modes2d/mechanisms/Paths.h"
#include "objects/InitFunctions.h"

namespace {

enum { state_Waiting, state_Forward, state_Backward };

struct Runner {
    bool drivesBody = false;
    bool twoWay = false, lineResetAtEnd = false, lineRotateToPath = false;
};

// One tick's way, as its state says.
void Move(GameObj& go, const Runner& runner) {
    if (runner.lineRotateToPath) go.dir = go.GetLineAngle();
    const double step = go.state == state_Backward ? -go.lineSpeed : go.lineSpeed;
    const Point place = go.UpdateLine(go.state == state_Waiting ? 0 : step);
    if (runner.drivesBody) return go.SetBodyXForm(0, place.x, place.y, go.dir);
    go.xpos = place.x;
    go.ypos = place.y;
}

void UpdateObj_Path(GameObj& go, const Runner& runner) {
    Move(go, runner);
    if (go.state == state_Waiting || go.lineLoop || go.lineLinearPos < 1) return;
    go.lineLinearPos = runner.lineResetAtEnd ? 0 : 1;
    go.state = state_Waiting;
}

void UpdateObj_Path_2way(GameObj& go, const Runner& runner) {
    if (go.state == state_Waiting) go.state = state_Forward;
    Move(go, runner);
    if (go.state == state_Forward && go.lineLinearPos >= 1)
        go.state = state_Backward;
    else if (go.state == state_Backward && go.lineLinearPos <= 0)
        go.state = state_Forward;
}

// Only its switch turns it round.
void UpdateObj_Path_2way_switched(GameObj& go, const Runner& runner) {
    Move(go, runner);
}

void SwitchFunction_Path(GameObj& go) {
    if (go.state == state_Waiting) go.state = state_Forward;
}

void SwitchFunction_Path_2way(GameObj& go) {
    go.state = go.state == state_Forward ? state_Backward : state_Forward;
}

void SwitchFunction_PhysObj_Path(GameObj& go) {
    go.state = go.state == state_Waiting ? state_Forward : state_Waiting;
}

Runner ReadRunner(GameObj& go, bool drivesBody) {
    go.lineLoop = Utils::GetParamBool("path_loop");
    go.lineSpline = Utils::GetParamBool("path_spline");
    return {.drivesBody = drivesBody,
            .twoWay = Utils::GetParamBool("path_2way"),
            .lineResetAtEnd = Utils::GetParamBool("path_endreset"),
            .lineRotateToPath = Utils::GetParamBool("path_rotatetopath")};
}

void Install(GameObj& go, Runner runner, void (*onSwitch)(GameObj&)) {
    auto update = runner.twoWay ? UpdateObj_Path_2way : UpdateObj_Path;
    if (runner.twoWay && !go.switchName.empty()) {
        update = UpdateObj_Path_2way_switched;
        onSwitch = SwitchFunction_Path_2way;
    }
    go.updateFunction = [&go, runner, update] { update(go, runner); };
    if (onSwitch) go.switchFunction = [&go, onSwitch] { onSwitch(go); };
}

void InitGameObj_Path(GameObj& go) {
    if (!ReadPathParameters(go)) return;
    go.switchName = Utils::GetParam("path_switch");
    const bool waits = !go.switchName.empty();
    go.state = waits ? state_Waiting : state_Forward;
    Install(go, ReadRunner(go, false), waits ? SwitchFunction_Path : nullptr);
}

void InitPhysObj_Path_Old(GameObj& go) {
    if (!ReadPathParameters(go)) return;
    const Runner runner = ReadRunner(go, true);
    go.state = Utils::GetParamBool("path_startmoving", true) ? state_Forward : state_Waiting;
    StartBodyOnPath(go);
    Install(go, runner, SwitchFunction_PhysObj_Path);
}

}  // namespace

const InitFunctions pathRunnerFunctions{{"InitGameObj_Path", InitGameObj_Path},
                                        {"InitPhysObj_Path_Old", InitPhysObj_Path_Old}};
