// A flock of birds hangs over the road and scatters when the player comes near.
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/InitFunctions.h"
#include "road_racing/GameRoad.h"

namespace {

// The bird neither moves nor flaps until the player is within 150 segments. From then on it flies
// each tick until it is more than 20 behind.
void UpdateRoadObject_BirdFly(GameObj& bird) {
    constexpr double startled = 150, passed = 20;  // segments from the player
    constexpr double lowest = 50;                  // above the road
    const double playerZ = GameVars::playerGO->zpos;
    if (bird.zpos > playerZ + startled) return;
    bird.CycleAnimation();
    bird.xpos += bird.xvel;
    bird.ypos += bird.yvel;
    bird.zpos += bird.zvel;
    // Y grows downwards, so a greater y is lower. With the ground at 0, a bird at -48 that sinks
    // by 1 is put at -50 and rises by 1 from then on.
    if (const double floor = bird.GetGroundY() - lowest; bird.ypos > floor) {
        bird.ypos = floor;
        bird.yvel = -bird.yvel;
    }
    if (bird.zpos < playerZ - passed) bird.RemoveObject();
}

// The random spread comes after InitRoadObject, on top of the height that it gives. The negative
// zvel takes the bird toward the oncoming player.
void InitRoadObject_BirdFly(GameObj& bird) {
    bird.InitRoadObject();
    bird.frameVel = Utils::RandBetweenFloat(0.1, 0.2);
    bird.xpos = Utils::RandBetweenFloat(-8000, 8000);
    bird.ypos -= Utils::RandBetweenFloat(150, 300);
    bird.xvel = Utils::RandBetweenFloat(-10, 10);
    bird.yvel = Utils::RandBetweenFloat(-1, 1);
    bird.zvel = -Utils::RandBetweenFloat(0.1, 0.3);
    bird.scale = Utils::RandBetweenFloat(4, 8);
    bird.updateFunction = [&bird] { UpdateRoadObject_BirdFly(bird); };
}

// The ten birds are added at one and the same point. The flock only marks the place, and is hidden
// and put to rest afterwards.
void InitRoadObject_BirdFlock(GameObj& flock) {
    constexpr int birds = 10;
    for (int i = 0; i < birds; ++i)
        GameRoad::AddRoadGameObjectAt("obj_bird_fly", flock.xpos, flock.ypos, flock.zpos);
    flock.visible = flock.active = false;
}

}  // namespace

const InitFunctions birdFunctions{
    {"InitRoadObject_BirdFlock", InitRoadObject_BirdFlock},
    {"InitRoadObject_BirdFly", InitRoadObject_BirdFly},
};
