// Stone that brakes the bike: rocks and stalactites shake and drop as they come into view, and a boulder
// starts to roll before it does.
#include "core/Utils.h"
#include "core/Vars.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/things/Things.h"
#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "platform/physics/RigidBody.h"
#include "shell/Game.h"

namespace {

enum State { Waiting, Shaking, Loose, Spent };

constexpr int fallingTicks = 300;

// How rocks and stalactites differ.
struct Hanging {
    int onScreenDistance;  // from the right edge of the view, where it starts to shake
    double fewestSeconds, mostSeconds;
    void (*initDebris)(Particle&);
};

void HitPlayer(GameObj& go, const GameObj* other) {
    if (SidePlayer* player = SidePlayer::Of(other)) player->PlayerHitByRock();
    go.state = Spent;
}

void StartShaking(GameObj& go, const Hanging& kind) {
    go.PhysicsSetActive();
    go.state = Shaking;
    go.timer =
        Utils::RandBetweenInt(ToInt(kind.fewestSeconds * Defs::fps), ToInt(kind.mostSeconds * Defs::fps));
}

void Drop(GameObj& go) {
    go.state = Loose;
    go.timer = fallingTicks;
    go.PhysicsSetMovable();
    go.GetBody().SetType(BodyType::Dynamic);
    go.SetBodyLinearVelocity(0, 0, 0);  // one that wasn't fixed has gathered speed while it was held
}

void UpdateFallingRock(GameObj& go, const Hanging& kind) {
    if (go.state == Waiting) {
        if (go.xpos <= Game::camera.x + Defs::displayarea_w - kind.onScreenDistance) StartShaking(go, kind);
    } else if (go.state == Shaking) {
        if (Things::CountDown(go.timer)) Drop(go);
    } else if (go.state == Loose) {
        if (Things::CountDown(go.timer)) go.RemoveObjectWithBodies();
    }
}

void OnHitFallingRock(GameObj& go, const GameObj* other, const Hanging& kind) {
    constexpr int crumbs = 4;
    if (go.state != Loose || !other || go.killed) return;
    if (Things::IsPlayer(other)) HitPlayer(go, other);
    go.RemoveObjectWithBodies();
    for (int i = 0; i < crumbs; ++i) kind.initDebris(Particles::Add(go.xpos, go.ypos));
}

void RenderFallingRock(const GameObj& go) {
    if (go.state == Shaking)
        Things::RenderTrembling(go, 2);
    else
        go.RenderDispObjNormally();
}

void InitHanging(GameObj& go, const Hanging& description) {
    const Hanging& kind = go.kind.Add(description);
    go.renderFunction = [&go] { RenderFallingRock(go); };
    go.updateFunction = [&go, &kind] { UpdateFallingRock(go, kind); };
    go.onHitFunction = [&go, &kind](GameObj* other) { OnHitFallingRock(go, other, kind); };
    go.PhysicsSetStationary();
    go.PhysicsSetInactive();
}

void InitFallingRock(GameObj& go) {
    InitHanging(go, {Vars::GetVarAsInt("rock_onscreendist"), Vars::GetVarAsNumber("rock_timer1"),
                     Vars::GetVarAsNumber("rock_timer2"), [](Particle& crumb) { crumb.InitRockDebris(); }});
}

void InitStalagtite(GameObj& go) {
    InitHanging(go, {Vars::GetVarAsInt("stalagtite_onscreendist"), Vars::GetVarAsNumber("stalagtite_timer1"),
                     Vars::GetVarAsNumber("stalagtite_timer2"),
                     [](Particle& crumb) { crumb.InitStalagtiteDebris(); }});
}

void UpdateRollingRock(GameObj& go) {
    if (go.state == Waiting && Things::IsPlayerWithin(go, 1000)) {
        go.state = Loose;
        go.PhysicsSetActive();
    } else if (go.state == Loose && Things::IsLeftBehind(go)) {
        go.RemoveObjectWithBodies();
    }
}

void OnHitRollingRock(GameObj& go, const GameObj* other) {
    constexpr int crumbs = 12;
    if (go.state != Loose || !Things::IsPlayer(other)) return;
    HitPlayer(go, other);
    go.RemoveObjectWithBodies();
    for (int i = 0; i < crumbs; ++i) Particles::Add(go.xpos, go.ypos).InitRockDebris(true);
}

void InitRollingRock(GameObj& go) {
    go.updateFunction = [&go] { UpdateRollingRock(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitRollingRock(go, other); };
    go.PhysicsSetInactive();
}

}  // namespace

const InitFunctions rockFunctions{
    {"InitFallingRock", InitFallingRock},
    {"InitStalagtite", InitStalagtite},
    {"InitRollingRock", InitRollingRock},
};
