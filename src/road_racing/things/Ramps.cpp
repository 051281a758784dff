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

}  // namespace

const InitFunctions rampFunctions{
    {"InitRoadObject_Hump", [](GameObj& go) { InitJump(go, 0.2); }},
    {"InitRoadObject_ApexJump", [](GameObj& go) { InitJump(go, 1); }},
    {"InitRoadObject_Ramp", [](GameObj& go) { InitJump(go, 1); }},
    {"InitRoadObject_BigRamp", [](GameObj& go) { InitJump(go, 2); }},
};
