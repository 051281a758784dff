/*
 * Runs a parked car that a slamming player can wreck. A hit checks the car and the player, pays
 * the reward and then calls Wreck, which the entry for the AI shares without any reward. The state
 * goes from Whole through Shaking to Wrecked, and leaving Whole is what stops a second payment.
 * The update counts the shaking down, and the drawing fades it by the same timer.
 */
#include "modes2d/things/scenery/SceneryCar.h"

#include "PlayerRecordPackage/PlayerRecordAction.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/SlamTarget.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"

namespace {

enum State { Whole, Shaking, Wrecked };

constexpr int reward = 50, shakingTicks = 10, pieces = 25, framesInDebrisSet = 3;

// Kept with the object by `kind`; the update and render functions hold references to it, so it
// must live as long as they do.
struct SceneryCar {
    double origAng = 0;
    SlamTarget target = {};
};

void Wreck(GameObj& go) {
    go.timer = go.timerMax = shakingTicks;
    go.frame = 1;
    go.state = Shaking;
    // The persistent handler set in InitSceneryCar stays, and its calls are turned away because
    // the state is no longer Whole.
    go.onHitFunction = {};
    // The car's type picks its own set of three debris frames: type 2 starts at frame 6.
    for (int i = 0; i < pieces; ++i)
        Particles::Add(go.xpos, go.ypos - 10).InitCarDebris(1, "car_debris", go.type * framesInDebrisSet);
}

// y grows downward, so the difference is how far the player has dropped since the slam began. The
// two variables bound the scale from 0 to 1, which becomes ten frames: 0.5 gives frame 4, 1 gives
// 9, and 0 would give -1 but is held at 0.
void ShowSlamStrength(const GameObj& go, const SidePlayer& player) {
    const double strength = Utils::ScaleToPreLimit(0, 1, Vars::GetVarAsNumber("harnside_slam_minheight"),
                                                   Vars::GetVarAsNumber("harnside_slam_maxheight"),
                                                   player.go->ypos - player.slamStartYpos);
    const int frame = ToInt(Utils::LimitNumber(0, 9, 10 * strength - 1));
    Particles::Add(go.xpos + 100, go.ypos - 40).InitInfoPopup("BoostStrengthPopup", frame);
}

void OnHitSceneryCar(GameObj& go, const GameObj* other) {
    SidePlayer* player = SidePlayer::Of(other);
    // Riding or landing on the car without a slam leaves it whole, and a later slam still counts.
    if (go.state != Whole || !player || !player->isSlamming) return;
    player->AddRecordAction(PlayerRecordAction::ACTION_HITCAR, ToInt(go.xpos), ToInt(go.ypos), go.listIndex);
    ShowSlamStrength(go, *player);
    GameVars::AddToCash(reward);
    GameVars::AddToBoost();
    player->boostPressed = true;
    go.SFX_OneShot("sfx_crash" + std::to_string(Utils::RandBetweenInt(1, 5)));
    Stats::Add("Total Vehicles Smashed", 1);
    Wreck(go);
}

void UpdateSceneryCar(GameObj& go, SceneryCar& car) {
    if (go.state == Shaking && Things::CountDown(go.timer)) go.state = Wrecked;
    car.target.UpdateSlamTarget(go);
}

void RenderSceneryCar(const GameObj& go, const SceneryCar& car) {
    // The swing shrinks with the timer: 0.05 with ten ticks left, 0.025 with five. This is worked
    // out in every state, so timerMax must not be 0 even for a whole car, which is why
    // InitSceneryCar sets it.
    const double shake = 0.05 * go.timer / go.timerMax;
    const double angle = car.origAng + (go.state == Shaking ? Utils::RandBetweenFloat(-shake, shake) : 0);
    go.RenderDispObjAt(go.xpos, go.ypos, go.dobj, ToInt(go.frame), {.rot = angle, .scale = go.scale});
    car.target.RenderSlamTarget(go);
}

void InitSceneryCar(GameObj& go) {
    SceneryCar& car = go.kind.Add(SceneryCar{.origAng = go.dir});
    go.name = "scenerycar";
    go.type = TextToInt(go.initFunctionVarString);
    go.frame = 0;
    go.timerMax = shakingTicks;
    const auto onHit = [&go](GameObj* other) { OnHitSceneryCar(go, other); };
    go.onHitFunction = onHit;
    // The same handler serves first and lasting contact, so a slam that begins while the bike
    // already touches the car can count too.
    go.onHitPersistFunction = onHit;
    go.updateFunction = [&go, &car] { UpdateSceneryCar(go, car); };
    go.renderFunction = [&go, &car] { RenderSceneryCar(go, car); };
    Things::SleepUntilPlayerIsNear(go);
}

}  // namespace

void SceneryCarHitByAI(GameObj& car) {
    if (car.state == Whole) Wreck(car);
}

const InitFunctions sceneryCarFunctions{{"InitSceneryCar", InitSceneryCar}};
