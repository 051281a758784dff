// What makes a level's picture and takes no part in it.
#include "core/PointMath.h"
#include "core/Utils.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "shell/Game.h"

namespace {

void InitCloud(GameObj& go) {
    go.camZ = Utils::RandBetweenFloat(-50, 300);
}

void UpdateSmokePuff(GameObj& go) {
    // Repeated steps of 0.02 don't land exactly on 0.1, and the slack keeps a puff from lasting
    // one update too many. One that starts at scale 1 is gone after 45.
    constexpr double smallest = 0.1, rounding = 1e-9;
    go.ypos -= 0.3;
    go.scale -= 0.02;
    if (go.scale <= smallest + rounding) go.RemoveObject();
}

void InitSmokePuff(GameObj& go) {
    Things::SetSprite(go, "fx_smoke");
    go.updateFunction = [&go] { UpdateSmokePuff(go); };
}

// Speeds from 0 to 100 become 0 to 2 frames an update, so 50 gives 1 and a body at rest stands
// still. The new rate takes effect at the next update, since the animation has already moved on.
void UpdateAnimatedWhenMoving(GameObj& go) {
    go.CycleAnimation();
    go.frameVel = Utils::ScaleToPreLimit(0, 2, 0, 100, Length(go.GetBodyLinearVelocity(0)));
}

void InitAnimatedWhenMoving(GameObj& go) {
    go.frameVel = 0;
    go.updateFunction = [&go] { UpdateAnimatedWhenMoving(go); };
}

void InitLargeItemClip(GameObj& go) {
    go.clipFunction = [&go] { return go.ClipFunction_Big(); };
}

void InitLevelInfo(GameObj& go) {
    Utils::GetParams(go.initParams);
    // Levels number backgrounds from 1 and the game from 0: 3 becomes 2, and 0 or less is taken as
    // 1. InitBackground must come after this.
    Game::currentBackground = std::max(Utils::GetParamInt("level_background", 1), 1) - 1;
    Game::InitBackground();
    if (!Game::usedebug) go.active = go.visible = false;
}

}  // namespace

const InitFunctions sceneryFunctions{
    {"InitCloud", InitCloud},
    {"InitSmokePuff", InitSmokePuff},
    {"InitAnimatedWhenMoving", InitAnimatedWhenMoving},
    {"InitLargeItemClip", InitLargeItemClip},
    {"InitLevelInfo", InitLevelInfo},
};
