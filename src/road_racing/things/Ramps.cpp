// Humps and ramps: they throw a bike into the air, some higher than others.
#include "objects/InitFunctions.h"
#include "road_racing/things/Hittable.h"

namespace {

void HitRoadObject_Hump(GameObj& hitter, double jumpValue) {
    hitter.Car_StartJump(jumpValue);
}

void InitJump(GameObj& go, double jumpValue) {
    go.InitRoadObject();
    MakeHittable(go, [jumpValue](GameObj&, GameObj& hitter) { HitRoadObject_Hump(hitter, jumpValue); });
}

void InitRoadObject_Hump(GameObj& go) {
    InitJump(go, 0.2);
}

void InitRoadObject_Ramp(GameObj& go) {
    InitJump(go, 1);
}

void InitRoadObject_BigRamp(GameObj& go) {
    InitJump(go, 2);
}

// It throws as high as a ramp.
void HitRoadObject_ApexJump(GameObj&, GameObj& hitter) {
    hitter.Car_StartJump(1);
}

void InitRoadObject_ApexJump(GameObj& go) {
    go.InitRoadObject();
    MakeHittable(go, HitRoadObject_ApexJump);
}

}  // namespace

const InitFunctions rampFunctions{
    {"InitRoadObject_Hump", InitRoadObject_Hump},
    {"InitRoadObject_Ramp", InitRoadObject_Ramp},
    {"InitRoadObject_BigRamp", InitRoadObject_BigRamp},
    {"InitRoadObject_ApexJump", InitRoadObject_ApexJump},
};
