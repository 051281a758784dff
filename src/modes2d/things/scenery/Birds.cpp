/*
 * Moves two kinds of bird by hand: their updates change the position and then set the body to
 * match, so the physics only serves to detect contacts. A perched bird flaps until the ball comes
 * near, then flies off for good. A crossing bird is never removed here but hides for a while and
 * starts again from a random side. Both scatter feathers when a ball hits them.
 */
#include "modes2d/things/scenery/Birds.h"

#include <cmath>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "physics/terrain/Grass.h"

namespace {

constexpr int frightened = 10;  // a perched bird's other states, 0 and 1, are its two ways to flap
enum FlyingState { Waiting, Crossing };

constexpr double birdWatchDist2 = 100 * 100;
constexpr double wingSpeed = 0.25;
constexpr int birdSensorMask = 8;

// Speed and acceleration are set for a climb that bends to the right: yvel is negative, xvel
// starts at 0 and xacc is positive. The state goes to `frightened`, after which UpdateBird no
// longer calls Perch.
void TakeFright(GameObj& go) {
    Things::SetSprite(go, "parrotFly");
    go.state = frightened;
    go.yvel = -Utils::RandBetweenFloat(0.25, 0.75);
    go.xvel = 0;
    go.xacc = Utils::RandBetweenFloat(0.0125, 0.025);
    go.timer = 1200;
    go.SFX_OneShot(Utils::RandBool() ? "sfx_bird_squalk" : "sfx_bird_flyoff");
}

void Perch(GameObj& go) {
    go.PlayAnimationEx();
    if (Things::CountDown(go.timer)) {
        // The state doubles as the number of the animation: 0 plays "flap1" and 1 plays "flap2".
        // Each choice lasts between 40 and 200 ticks.
        go.state = Utils::RandBetweenInt(0, 1);
        go.SetAnimRangeSingle("flap" + std::to_string(go.state + 1));
        go.timer = 4 * Utils::RandBetweenInt(10, 50);
    }
    const GameObj* ball = GameVars::footballGO;
    // Squared distances are compared, which spares a square root. A ball 60 across and 70 down
    // gives 3600 + 4900 = 8500, below 10000, and frightens the bird.
    if (ball && Utils::Dist2BetweenPoints(go.xpos, go.ypos, ball->xpos, ball->ypos) < birdWatchDist2)
        TakeFright(go);
}

// Position moves before speed changes, and both speeds keep growing, so the bird climbs away
// faster and faster until its 1200 ticks are over.
void FlyOff(GameObj& go) {
    go.CycleAnimation();
    go.xpos += go.xvel;
    go.ypos += go.yvel;
    go.xvel += go.xacc;
    go.yvel -= 0.00625;
    if (Things::CountDown(go.timer)) go.RemoveObjectWithBodies();
}

void UpdateBird(GameObj& go) {
    if (go.state == frightened)
        FlyOff(go);
    else
        Perch(go);
    go.SetBodyXForm(0, go.xpos, go.ypos, go.dir);
}

void OnHitBird(GameObj& go, const GameObj* other) {
    // Without the `killed` check, a ball with several contacts would scatter feathers more than
    // once.
    if (go.killed || !Things::IsBall(other)) return;
    go.RemoveObjectWithBodies();
    BirdGenerateFeathers(go);
}

void InitBird(GameObj& go) {
    go.timer = Utils::RandBetweenInt(30, 50);
    go.state = Utils::RandBetweenInt(0, 1);
    go.SetAnimRangeSingle("flap1");
    go.frameVel = wingSpeed;
    // The position is led by the update function and copied to the body, so the usual update from
    // the physics must not write over it.
    go.updateFromPhysicsFunction = GameObj::UpdatePhysicsNull;
    go.updateFunction = [&go] { UpdateBird(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitBird(go, other); };
}

// The object stays alive for its next crossing. An empty sensor mask keeps the ball from hitting
// it while it can't be seen, and StartCrossing puts the mask back.
void Hide(GameObj& go, int fewestTicks, int mostTicks) {
    go.state = Waiting;
    go.timer = Utils::RandBetweenInt(fewestTicks, mostTicks);
    go.visible = false;
    go.SetBodySensorMask(GameObj::allBodies, 0);
}

// It bobs as it flies: `timer1` is the phase, `timer2` the height and `timer3` the speed of that.
void StartCrossing(GameObj& go) {
    go.xflip = Utils::RandBool();
    // A flipped bird starts at the right edge and flies left, so the sign of xvel has to agree
    // with the side chosen here.
    go.xpos = go.xflip ? Grass::maxX : Grass::minX;
    go.xvel = Utils::RandBetweenFloat(1.5, 2.25) * (go.xflip ? -1 : 1);
    go.state = Crossing;
    go.visible = true;
    go.SetBodySensorMask(GameObj::allBodies, birdSensorMask);
    go.timer1 = Utils::RandBetweenInt(0, 1000);
    go.timer2 = Utils::RandBetweenFloat(5, 30);
    go.timer3 = Utils::RandBetweenFloat(0.0125, 0.025);
}

void UpdateFlyingBird(GameObj& go) {
    if (go.state == Waiting) {
        if (Things::CountDown(go.timer)) StartCrossing(go);
    } else {
        ++go.timer1;
        // With a height of 20 the bird swings between 20 above and 20 below `starty`; at a speed
        // of 0.02 one swing takes about 314 ticks. Working from `starty` rather than the last
        // position keeps it from drifting.
        go.ypos = go.starty + std::sin(go.timer1 * go.timer3) * go.timer2;
        go.xpos += go.xvel;
        go.CycleAnimation();
        // The comparisons are strict and the bird starts exactly on an edge, moving inward, so it
        // isn't hidden again at once.
        if (go.xpos > Grass::maxX || go.xpos < Grass::minX) Hide(go, 100, 200);
    }
    go.SetBodyXForm(0, go.xpos, go.ypos, go.dir);
}

void OnHitFlyingBird(GameObj& go, const GameObj* other) {
    if (go.state != Crossing || !Things::IsBall(other)) return;
    // Hide leaves the position alone, so the feathers still appear where the bird was struck.
    Hide(go, 100, 300);
    BirdGenerateFeathers(go);
}

void InitFlyingBird(GameObj& go) {
    Hide(go, 50, 100);
    go.starty = go.ypos;
    go.frameVel = wingSpeed;
    go.updateFromPhysicsFunction = GameObj::UpdatePhysicsNull;
    go.updateFunction = [&go] { UpdateFlyingBird(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitFlyingBird(go, other); };
}

}  // namespace

void BirdGenerateFeathers(const GameObj& go) {
    constexpr int feathers = 6;
    // The index differs for each of the six feathers.
    for (int i = 0; i < feathers; ++i) Particles::Add(go.xpos, go.ypos).InitFeather("feathers", i);
}

void FootballGenerateSparkle(const GameObj& go) {
    Particles::Add(go.xpos, go.ypos).InitFeather("fx_sparkles_gold", 0);
}

const InitFunctions birdFunctions{{"InitBird", InitBird}, {"InitFlyingBird", InitFlyingBird}};
