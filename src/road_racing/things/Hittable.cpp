/*
 * Gives an object its collision rectangles and a callback for hits, and plays and counts what a
 * hit reports. An empty sound or statistic name means none.
 */
#include "road_racing/things/Hittable.h"

#include <utility>

#include "AudioPackage/Audio.h"
#include "core/Utils.h"
#include "game/Stats.h"
#include "objects/GameObj.h"
#include "objects/PhysObj.h"

namespace {

// Clearing first leaves an object without a physobj with no rectangles at all.
void GetSimpleCollisionDataFromPhysObj(GameObj& go) {
    go.collisionData.clear();
    if (go.physobj) go.collisionData = go.physobj->simpleCollisions;
}

}  // namespace

void HitReport::DoHitSound(double volume) const {
    if (!hitPlayerSound.empty()) Audio::OneShot_Random(Utils::Split(hitPlayerSound), 0, volume);
}

void HitReport::DoHitStats() const {
    if (!hitPlayerStatName.empty()) Stats::Add(hitPlayerStatName, 1);
}

void MakeHittable(GameObj& go, std::function<void(GameObj& go, GameObj& hitter)> onHit) {
    GetSimpleCollisionDataFromPhysObj(go);
    go.colFlag_canHitPlayer = true;
    // The callback keeps a reference to the object, which must therefore stay where it is in
    // memory. A hit without a hitter is dropped.
    go.onHitFunction = [&go, onHit = std::move(onHit)](GameObj* hitter) {
        if (hitter) onHit(go, *hitter);
    };
}
