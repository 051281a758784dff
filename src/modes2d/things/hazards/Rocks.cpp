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

// Hanging stone goes through Waiting, Shaking and Loose in that order; a boulder skips Shaking.
// Spent is reached only by hitting the player.
enum State { Waiting, Shaking, Loose, Spent };

constexpr int fallingTicks = 300, crumbsOfAFall = 4;

void HitPlayer(GameObj& go, const GameObj* other) {
    if (SidePlayer* player = SidePlayer::Of(other)) player->PlayerHitByRock();
    go.state = Spent;
}

// The names are those of the tuning variables that bound the time, in seconds.
void StartShaking(GameObj& go, const char* shortest, const char* longest) {
    // Hang left the body inactive, and from here it takes part in the physics again, though Drop
    // has yet to let it fall.
    go.PhysicsSetActive();
    go.state = Shaking;
    // The variables are in seconds and the timer in ticks, so 0.5 becomes half of Defs::fps. The
    // random choice between the two bounds keeps neighbouring rocks from dropping together.
    go.timer = Utils::RandBetweenInt(ToInt(Vars::GetVarAsNumber(shortest) * Defs::fps),
                                     ToInt(Vars::GetVarAsNumber(longest) * Defs::fps));
}

// Undoes the stationary setting made by Hang. The timer is reused here: it held the shaking time
// and now bounds the fall.
void Drop(GameObj& go) {
    go.state = Loose;
    go.timer = fallingTicks;
    go.PhysicsSetMovable();
    go.GetBody().SetType(BodyType::Dynamic);
    go.SetBodyLinearVelocity(0, 0, 0);  // one that wasn't fixed has gathered speed while it was held
}

// `xpos1` is how far inside the right edge of the view it starts to shake.
void UpdateHanging(GameObj& go, const char* shortestShake, const char* longestShake) {
    if (go.state == Waiting) {
        // A larger `xpos1` delays the start. With `xpos1` at 100, a rock at 2000 waits until the
        // right edge of the view reaches 2100.
        if (go.xpos <= Game::camera.x + Defs::displayarea_w - go.xpos1)
            StartShaking(go, shortestShake, longestShake);
    } else if (go.state == Shaking) {
        if (Things::CountDown(go.timer)) Drop(go);
    } else if (go.state == Loose) {
        // A rock that meets nothing on its way down is removed after fallingTicks, so it can't
        // fall for ever.
        if (Things::CountDown(go.timer)) go.RemoveObjectWithBodies();
    }
}

// True when this hit breaks it.
bool Shatter(GameObj& go, const GameObj* other) {
    // Contacts while it hangs or shakes don't count, or the ceiling could break it. After landing
    // on the ground the state is still Loose, so `killed` has to turn away a second contact and a
    // second shower of crumbs.
    if (go.state != Loose || !other || go.killed) return false;
    if (Things::IsPlayer(other)) HitPlayer(go, other);
    go.RemoveObjectWithBodies();
    return true;
}

// Holds the stone in place and out of the physics until StartShaking and Drop undo the two
// settings. The distance is read once, here, so a later change of the variable doesn't reach stone
// that already hangs.
void Hang(GameObj& go, const char* onScreenDistance) {
    go.xpos1 = Vars::GetVarAsInt(onScreenDistance);
    go.PhysicsSetStationary();
    go.PhysicsSetInactive();
}

void UpdateFallingRock(GameObj& go) {
    UpdateHanging(go, "rock_timer1", "rock_timer2");
}

void OnHitFallingRock(GameObj& go, const GameObj* other) {
    if (!Shatter(go, other)) return;
    // The position is read after Shatter has removed the object, so removal must leave these
    // fields intact until the handler returns.
    for (int i = 0; i < crumbsOfAFall; ++i) Particles::Add(go.xpos, go.ypos).InitRockDebris();
}

// Stalactites are drawn through this too. The trembling is a matter of drawing alone: the object
// is const here, so its position doesn't change.
void RenderFallingRock(const GameObj& go) {
    if (go.state == Shaking)
        Things::RenderTrembling(go, 2);
    else
        go.RenderDispObjNormally();
}

void InitFallingRock(GameObj& go) {
    Hang(go, "rock_onscreendist");
    go.updateFunction = [&go] { UpdateFallingRock(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitFallingRock(go, other); };
    go.renderFunction = [&go] { RenderFallingRock(go); };
}

void UpdateStalagtite(GameObj& go) {
    UpdateHanging(go, "stalagtite_timer1", "stalagtite_timer2");
}

void OnHitStalagtite(GameObj& go, const GameObj* other) {
    if (!Shatter(go, other)) return;
    for (int i = 0; i < crumbsOfAFall; ++i) Particles::Add(go.xpos, go.ypos).InitStalagtiteDebris();
}

void RenderStalagtite(const GameObj& go) {
    RenderFallingRock(go);
}

void InitStalagtite(GameObj& go) {
    Hang(go, "stalagtite_onscreendist");
    go.updateFunction = [&go] { UpdateStalagtite(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHitStalagtite(go, other); };
    go.renderFunction = [&go] { RenderStalagtite(go); };
}

// The boulder is woken by the player's distance, not by the edge of the view, and can therefore be
// rolling before it is seen. It is removed once left behind, as contact with the ground doesn't
// end it.
void UpdateRollingRock(GameObj& go) {
    if (go.state == Waiting && Things::IsPlayerWithin(go, 1000)) {
        go.state = Loose;
        go.PhysicsSetActive();
    } else if (go.state == Loose && Things::IsLeftBehind(go)) {
        go.RemoveObjectWithBodies();
    }
}

// Unlike Shatter, this ignores everything but the player, or the ground would break the boulder as
// it rolls. HitPlayer sets Spent, which stops a second contact from counting.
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
