// Pickups that the bike can't take.
#include "objects/InitFunctions.h"

namespace {

enum State { Waiting, Taken };

void UpdatePickup_SpeedBoost(GameObj& go) {
    if (go.state == Taken) --go.timer;
}

void InitPickup_SpeedBoost(GameObj& go) {
    go.updateFunction = [&go] { UpdatePickup_SpeedBoost(go); };
}

// The contact only marks the pickup as Taken. UpdateBonusPickup does the removal on its next run,
// outside the hit handler.
void OnHitBonusPickup(GameObj& go, const GameObj* other) {
    if (other && other->name == "alien") go.state = Taken;
}

// Takes away the physics object and then the game object itself; until a hit has set Taken it does
// nothing.
void UpdateBonusPickup(GameObj& go) {
    if (go.state != Taken) return;
    go.RemovePhysObj();
    go.RemoveObject();
}

void InitBonusPickup(GameObj& go) {
    go.onHitFunction = [&go](GameObj* other) { OnHitBonusPickup(go, other); };
    go.updateFunction = [&go] { UpdateBonusPickup(go); };
}

}  // namespace

const InitFunctions inertPickupFunctions{{"InitPickup_SpeedBoost", InitPickup_SpeedBoost},
                                         {"InitBonusPickup", InitBonusPickup}};
