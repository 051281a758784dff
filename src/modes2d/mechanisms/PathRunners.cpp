// Objects that run along a line one way, or there and back. One without a body simply takes its place; one
// with a body steers that there, and so carries and pushes.
#include <numbers>

#include "core/Utils.h"
#include "modes2d/mechanisms/Paths.h"
#include "objects/InitFunctions.h"

namespace {

enum { state_Standing, state_Forward, state_Backward };

struct Runner {
    bool twoWay = false, lineResetAtEnd = false, lineRotateToPath = false;
};

// Against the line's direction. With a speed below 0 it sets out that way.
bool RunsBack(const GameObj& go) {
    return (go.state == state_Backward) != (go.lineSpeed < 0);
}

bool IsAtEnd(const GameObj& go) {
    return RunsBack(go) ? go.lineLinearPos <= 0 : go.lineLinearPos >= 1;
}

// The three ways to run. Each goes one tick's way and gives the place that is reached.

// Only a switch turns it round.
Point RunAsSwitched(GameObj& go, const Runner& runner) {
    const double step = go.state == state_Backward ? -go.lineSpeed : go.lineSpeed;
    const Point place = go.UpdateLine(go.state == state_Standing ? 0 : step);
    if (runner.lineRotateToPath) go.SetFacing(go.GetLineAngle());
    return place;
}

Point RunOneWay(GameObj& go, const Runner& runner) {
    const Point place = RunAsSwitched(go, runner);
    if (go.state == state_Standing || go.lineLoop || !IsAtEnd(go)) return place;
    if (runner.lineResetAtEnd) go.lineLinearPos = 1 - go.lineLinearPos;
    go.state = state_Standing;
    return place;
}

Point RunToAndFro(GameObj& go, const Runner& runner) {
    if (go.state == state_Standing) go.state = state_Forward;
    const Point place = RunAsSwitched(go, runner);
    if (IsAtEnd(go)) go.state = go.state == state_Forward ? state_Backward : state_Forward;
    return place;
}

Runner ReadRunner(GameObj& go) {
    go.lineLoop = Utils::GetParamBool("path_loop");
    go.lineSpline = Utils::GetParamBool("path_spline");
    return {.twoWay = Utils::GetParamBool("path_2way"),
            .lineResetAtEnd = Utils::GetParamBool("path_endreset"),
            .lineRotateToPath = Utils::GetParamBool("path_rotatetopath")};
}

// What nothing rides on turns round for the way back.
void Put(GameObj& go, const Runner& runner, Point place) {
    if (runner.lineRotateToPath && RunsBack(go)) go.dir += std::numbers::pi;
    go.xpos = place.x;
    go.ypos = place.y;
}

void UpdateObj_Path(GameObj& go, const Runner& runner) {
    Put(go, runner, RunOneWay(go, runner));
}

void UpdateObj_Path_2way(GameObj& go, const Runner& runner) {
    Put(go, runner, RunToAndFro(go, runner));
}

void UpdateObj_Path_2way_switched(GameObj& go, const Runner& runner) {
    Put(go, runner, RunAsSwitched(go, runner));
}

void SwitchFunction_Path(GameObj& go) {
    if (go.state == state_Standing) go.state = state_Forward;
}

void SwitchFunction_Path_2way(GameObj& go) {
    go.state = go.state == state_Forward ? state_Backward : state_Forward;
}

void InitGameObj_Path(GameObj& go) {
    if (!ReadPathParameters(go)) return;
    const Runner runner = ReadRunner(go);
    go.switchName = Utils::GetParam("path_switch");
    const bool waits = !go.switchName.empty();
    go.state = waits ? state_Standing : state_Forward;

    auto update = UpdateObj_Path;
    if (runner.twoWay) update = waits ? UpdateObj_Path_2way_switched : UpdateObj_Path_2way;
    go.updateFunction = [&go, runner, update] { update(go, runner); };
    const auto onSwitch = runner.twoWay ? SwitchFunction_Path_2way : SwitchFunction_Path;
    if (waits) go.switchFunction = [&go, onSwitch] { onSwitch(go); };
}

void Steer(GameObj& go, Point place) {
    go.SetBodyXForm(0, place.x, place.y, go.dir);
}

void UpdatePhysObj_Path(GameObj& go, const Runner& runner) {
    Steer(go, RunOneWay(go, runner));
}

void UpdatePhysObj_Path_2way(GameObj& go, const Runner& runner) {
    Steer(go, RunToAndFro(go, runner));
}

void UpdatePhysObj_Path_2way_switched(GameObj& go, const Runner& runner) {
    Steer(go, RunAsSwitched(go, runner));
}

void SwitchFunction_PhysObj_Path(GameObj& go) {
    go.state = go.state == state_Standing ? state_Forward : state_Standing;
}

void SwitchFunction_PhysObj_Path_2way(GameObj& go) {
    SwitchFunction_Path_2way(go);
}

void InitPhysObj_Path_Old(GameObj& go) {
    if (!ReadPathParameters(go)) return;
    const Runner runner = ReadRunner(go);
    go.state = Utils::GetParamBool("path_startmoving", true) ? state_Forward : state_Standing;
    StartBodyOnPath(go);
    const bool isReversed = runner.twoWay && !go.switchName.empty();

    auto update = UpdatePhysObj_Path;
    if (runner.twoWay) update = isReversed ? UpdatePhysObj_Path_2way_switched : UpdatePhysObj_Path_2way;
    go.updateFunction = [&go, runner, update] { update(go, runner); };
    const auto onSwitch = isReversed ? SwitchFunction_PhysObj_Path_2way : SwitchFunction_PhysObj_Path;
    go.switchFunction = [&go, onSwitch] { onSwitch(go); };
}

}  // namespace

const InitFunctions pathRunnerFunctions{{"InitGameObj_Path", InitGameObj_Path},
                                        {"InitPhysObj_Path_Old", InitPhysObj_Path_Old}};
