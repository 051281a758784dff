// A block that its switch takes away and brings back. Its sprite goes from solid to gone.
#include "core/Utils.h"
#include "objects/InitFunctions.h"

namespace {

enum { state_Resting, state_Vanish, state_Return };
constexpr int solidMask = 15;

void Switchable_Disappear_Switched(GameObj& go) {
    if (go.state == state_Resting) go.state = go.switchFlag ? state_Return : state_Vanish;
}

void UpdateSwitchable_Disappear(GameObj& go) {
    if (go.state == state_Resting) {
        go.PlayAnimation();
        return;
    }
    const bool gone = go.state == state_Vanish;
    go.SetBodyCollisionMask(0, gone ? 0 : solidMask);
    go.switchFlag = gone;
    go.frameVel = gone ? 1 : -1;
    go.state = state_Resting;
}

void InitSwitchable_Disappear(GameObj& go) {
    Utils::GetParams(go.initParams);
    go.switchName = Utils::GetParam("switch_name");
    go.frameVel = -1;
    go.switchFunction = [&go] { Switchable_Disappear_Switched(go); };
    go.updateFunction = [&go] { UpdateSwitchable_Disappear(go); };
}

}  // namespace

const InitFunctions disappearingBlockFunctions{{"InitSwitchable_Disappear", InitSwitchable_Disappear}};
