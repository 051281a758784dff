// Stopwatches that add a second to the level's countdown, and the chest that bursts into five of them.
#include "AudioPackage/Audio.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"

namespace {

// Waiting is a stopwatch placed in the level or a closed chest. Burst is a stopwatch thrown from a
// chest, or a chest that has been opened.
enum State { Waiting, Burst, Collected = 10 };

constexpr int burstGraceTicks = 30;  // or the bike that opens the chest would take them all unseen
constexpr int pickupsInChest = 5;

void OnHitPickup_Time(GameObj& go, const GameObj* other) {
    if (go.state == Collected || !Things::IsPlayer(other)) return;
    // The count runs in UpdatePickup_Time. At 29 the touch is refused, at 30 it is taken;
    // stopwatches placed in the level are never Burst and can be taken at once.
    if (go.state == Burst && go.timer1 < burstGraceTicks) return;
    go.RemoveObjectWithBodies();
    GameVars::AddToBombTimer(1);
    Audio::OneShot("sfx_time_pickup");
    go.state = Collected;
}

void UpdatePickup_Time(GameObj& go) {
    if (go.state == Burst) ++go.timer1;
    // This also clears away stopwatches from a chest that the player has missed.
    if (Things::IsLeftBehind(go, 200)) go.RemoveObjectWithBodies();
}

void InitPickup_Time(GameObj& go) {
    go.onHitFunction = [&go](GameObj* other) { OnHitPickup_Time(go, other); };
    go.updateFunction = [&go] { UpdatePickup_Time(go); };
}

// Starts with the player's velocity so that the stopwatch keeps up with the bike, then kicks it
// forward and up, as negative y is up. The velocity must be set before the impulse, or it would
// overwrite the kick. The random ranges spread the five apart.
void Pickup_InitExplode(GameObj& go) {
    const Point velocity = Things::GetPlayerVelocity();
    go.SetBodyLinearVelocity(0, velocity.x, velocity.y);
    const double upward = Utils::RandBetweenFloat(-150, -100);
    go.ApplyImpulse(Utils::RandBetweenFloat(80, 130), upward);
    go.state = Burst;
    go.timer1 = 0;
}

void OnHitPickupChest(GameObj& go, const GameObj* other) {
    if (go.state != Waiting || !Things::IsPlayer(other)) return;
    // A pickup that couldn't be created is skipped, and the chest opens all the same.
    for (int i = 0; i < pickupsInChest; ++i)
        if (GameObj* pickup = PhysicsBase::AddPhysObjAt("pickup_time_movable", go.xpos, go.ypos))
            Pickup_InitExplode(*pickup);
    go.RemoveObjectWithBodies();
    go.state = Burst;
    Audio::OneShot("sfx_time_pickup_big");
}

void InitPickupChest(GameObj& go) {
    go.onHitFunction = [&go](GameObj* other) { OnHitPickupChest(go, other); };
}

}  // namespace

const InitFunctions timePickupFunctions{{"InitPickup_Time", InitPickup_Time},
                                        {"InitPickupChest", InitPickupChest}};
