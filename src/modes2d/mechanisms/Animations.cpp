// Objects that only move to the eye: they spin, loop, play a list of animations, or show that a switch is on.
#include <array>

#include "core/Utils.h"
#include "objects/InitFunctions.h"
#include "render/TexturePackage/DisplayObj.h"

namespace {

void PlayFromStart(GameObj& go, const std::string& animation) {
    go.SetAnimRange(animation + "_start", animation + "_end");
}

void Update_SimpleRotator(GameObj& go) {
    go.dir = Utils::NormalizeRot(go.dir + go.rotVel);
}

void Init_SimpleRotator(GameObj& go) {
    Utils::GetParams(go.initParams);
    go.rotVel = Utils::DegToRad(Utils::GetParamNumber("rotation_speed"));
    go.updateFunction = [&go] { Update_SimpleRotator(go); };
}

struct AnimList {
    struct Entry {
        std::string name;
        double speed;  // frames a tick
    };
    std::vector<Entry> entries;
    size_t currentAnim = 0;
};

void StartCurrent(GameObj& go, const AnimList& list) {
    go.frameVel = list.entries[list.currentAnim].speed;
    PlayFromStart(go, list.entries[list.currentAnim].name);
}

void Update_PlayAnimList(GameObj& go, AnimList& list) {
    if (!go.PlayAnimationEx()) return;
    list.currentAnim = (list.currentAnim + 1) % list.entries.size();
    StartCurrent(go, list);
}

// The definition gives the list as name=speed,name=speed …
void Init_PlayAnimList(GameObj& go) {
    if (go.initFunctionVarString.empty()) return;
    Utils::GetParams(go.initFunctionVarString);
    AnimList& list = go.kind.Add<AnimList>();
    for (size_t i = 0; i < Utils::paramNames.size(); ++i)
        list.entries.push_back({Utils::paramNames[i], TextToNumber(Utils::paramValues[i].value_or(""))});
    if (list.entries.empty()) return;
    StartCurrent(go, list);
    go.updateFunction = [&go, &list] { Update_PlayAnimList(go, list); };
}

enum { state_Off, state_TurningOn, state_On, state_TurningOff };
constexpr std::array switchedAnimations{"idle_off", "off_on", "idle_on", "on_off"};

void Set_SwitchedAnim(GameObj& go, int state) {
    go.state = state;
    if (state >= state_Off && state <= state_TurningOff) PlayFromStart(go, switchedAnimations[size_t(state)]);
}

void Update_SwitchedAnim(GameObj& go) {
    if (go.state == state_Off || go.state == state_On)
        go.CycleAnimationEx();
    else if (go.state == state_TurningOn && go.PlayAnimationEx())
        Set_SwitchedAnim(go, state_On);
    else if (go.state == state_TurningOff && go.PlayAnimationEx())
        Set_SwitchedAnim(go, state_Off);
}

void SwitchFunction_SwitchedAnim(GameObj& go) {
    const auto has = [&go](const char* label) { return go.dobj && go.dobj->DoesFrameIndexLabelExist(label); };
    if (go.state == state_Off)
        Set_SwitchedAnim(go, has("off_on_start") ? state_TurningOn : state_On);
    else if (go.state == state_On)
        Set_SwitchedAnim(go, has("on_off_start") ? state_TurningOff : state_Off);
}

void Init_SwitchedAnim(GameObj& go) {
    Utils::GetParams(go.initParams);
    go.switchName = Utils::GetParam("switch");
    Set_SwitchedAnim(go, Utils::GetParamInt("startpos"));
    go.updateFunction = [&go] { Update_SwitchedAnim(go); };
    if (!go.switchName.empty()) go.switchFunction = [&go] { SwitchFunction_SwitchedAnim(go); };
}

void UpdateCycleAnimation(GameObj& go) {
    go.CycleAnimation();
}

void InitCycleAnimation(GameObj& go) {
    go.updateFunction = [&go] { UpdateCycleAnimation(go); };
}

}  // namespace

const InitFunctions animationFunctions{{"Init_SimpleRotator", Init_SimpleRotator},
                                       {"Init_PlayAnimList", Init_PlayAnimList},
                                       {"Init_SwitchedAnim", Init_SwitchedAnim},
                                       {"InitCycleAnimation", InitCycleAnimation}};
