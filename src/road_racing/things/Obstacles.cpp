// What stands in a bike's way and slows it down, breaks, or wrecks it.
#include <algorithm>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "game/GameVars.h"
#include "objects/InitFunctions.h"
#include "road_racing/effects/Effects.h"
#include "road_racing/things/Hittable.h"
#include "road_racing/vehicles/Crashes.h"
#include "road_racing/vehicles/Hits.h"

namespace {

// Whoever flies over its rectangles isn't hit.
void MakeObstacle(GameObj& go, void (*onHit)(GameObj& go, GameObj& hitter)) {
    MakeHittable(go, [onHit](GameObj& obstacle, GameObj& hitter) {
        // Y grows downwards, so this is how far the vehicle is above the ground, brought to the
        // scale of the rectangles.
        const double height = (hitter.GetGroundY() - hitter.ypos) / RoadData::globalScale;
        const auto reachesUp = [&](const SimpleCollision& collision) {
            // The y of a rectangle is its top, negative above the ground. With a top at -40, a
            // bike at height 30 is hit and one at 40 passes over.
            return -collision.GetScaledRect(obstacle.scale).y > height;
        };
        // One rectangle that reaches high enough will do. An obstacle without rectangles is never
        // hit.
        if (std::ranges::any_of(obstacle.collisionData, reachesUp)) onHit(obstacle, hitter);
    });
}

void HitRoadObject_SmallObstacle(GameObj&, GameObj& hitter) {
    Vehicle_HitSmallObstacle(hitter);
}

void InitRoadObject_SmallObstacle(GameObj& go) {
    go.InitRoadObject();
    MakeObstacle(go, HitRoadObject_SmallObstacle);
}

// A rival explodes without sound or statistic, so the report counts for the player alone. The name
// "player" tells them apart here, not colFlag_isPlayer.
void Wreck(GameObj& hitter, const HitReport& report) {
    if (hitter.name != "player") return InitAIRacerExplode(hitter);
    report.DoHitStats();
    report.DoHitSound();
    InitPlayerExplode(hitter);
}

void HitRoadObject_Killer(GameObj& go, GameObj& hitter) {
    Wreck(hitter, {});
    // Removed last, after the hit is dealt with. It wrecks one vehicle and is gone.
    go.RemoveObject();
}

void InitRoadObject_Killer(GameObj& go) {
    go.InitRoadObject();
    MakeObstacle(go, HitRoadObject_Killer);
}

void HitRoadObject_Cow(GameObj& go, GameObj& hitter) {
    // The sound is heard only when the player hits it, as Wreck leaves the report unused for
    // rivals.
    Wreck(hitter, {.hitPlayerSound = "sfx_moo"});
    go.RemoveObject();
}

void InitRoadObject_Cow(GameObj& go) {
    go.InitRoadObject();
    MakeObstacle(go, HitRoadObject_Cow);
}

// The wreck stays on the road, so it can wreck whoever comes next as well.
void HitRoadObject_CarWreck(GameObj&, GameObj& hitter) {
    Wreck(hitter, {});
}

// It smokes while it can be seen.
void UpdateRoadObject_CarWreck(GameObj& go) {
    constexpr double ticksPerPuff = 3, farBehind = 200;
    const double ahead = go.zpos - GameVars::playerGO->zpos;
    // The timer counts only while the wreck is near enough, as the distance is tested first. Set
    // to 3, it lets out a puff on every third tick.
    if (ahead < RoadData::objectMaxZ && --go.timer1 <= 0) {
        InitWreckSmoke(AddEffectAt(go));
        go.timer1 = ticksPerPuff;
    }
    // Kept until it is 200 segments behind the player, well out of the way.
    if (ahead < -farBehind) go.RemoveObject();
}

// Unlike the others, it keeps the x and the scale with which it was placed.
void InitRoadObject_CarWreck(GameObj& go) {
    go.is3DObject = true;
    go.ypos = go.GetGroundY();
    MakeObstacle(go, HitRoadObject_CarWreck);
    go.updateFunction = [&go] { UpdateRoadObject_CarWreck(go); };
}

// Goes from whole to breaking once, and ends with the object's removal.
constexpr int breakable_Whole = 0, breakable_Breaking = 1;

// The pieces fly along with whoever broke it. Rivals who are out of sight leave it for the player.
void HitRoadObject_Breakable(GameObj& go, GameObj& hitter) {
    constexpr double outOfSight = 500, lostSpeed = 0.5;
    // Only the first hit counts: later ones neither slow anybody down nor give the pieces a new
    // speed.
    if (go.state != breakable_Whole) return;
    // With the player at 1000, a rival beyond 1500 rides through it without breaking it or losing
    // speed.
    if (!hitter.colFlag_isPlayer && hitter.zpos > GameVars::playerGO->zpos + outOfSight) return;
    go.onHitFunction = {};
    go.state = breakable_Breaking;
    // Taken before the hitter is slowed down. A bike at 6 sends the pieces off at 6 and goes on at
    // 5.5.
    go.zvel = hitter.zvel;
    go.zpos = hitter.zpos;
    hitter.zvel = std::max(hitter.zvel - lostSpeed, 0.0);
}

// Nothing happens until it is hit. Then the pieces move on each tick, follow the height of the
// road, and go when PlayAnimation returns true.
void UpdateRoadObject_Breakable(GameObj& go) {
    if (go.state != breakable_Breaking) return;
    go.zpos += go.zvel;
    go.ypos = go.GetGroundY();
    if (go.PlayAnimation()) go.RemoveObject();
}

void InitRoadObject_Breakable(GameObj& go) {
    go.InitRoadObject();
    MakeObstacle(go, HitRoadObject_Breakable);
    go.updateFunction = [&go] { UpdateRoadObject_Breakable(go); };
}

}  // namespace

const InitFunctions obstacleFunctions{
    {"InitRoadObject_SmallObstacle", InitRoadObject_SmallObstacle},
    {"InitRoadObject_Killer", InitRoadObject_Killer},
    {"InitRoadObject_Cow", InitRoadObject_Cow},
    {"InitRoadObject_CarWreck", InitRoadObject_CarWreck},
    {"InitRoadObject_Breakable", InitRoadObject_Breakable},
};
// The name must match the one in the table above, or the wreck isn't listed as keeping its
// placement.
const KeepsPlacement wrecksKeepPlacement{{"InitRoadObject_CarWreck", true}};
