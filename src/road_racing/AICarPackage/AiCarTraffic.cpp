#include "road_racing/AICarPackage/AiCarTraffic.h"

#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/RoadLanes.h"
#include "road_racing/effects/Effects.h"
#include "road_racing/vehicles/VehicleSprites.h"

void AiCarTraffic::Init(GameObj& vehicle) {
    StartInALane(vehicle);
    DrawAs(vehicle, RenderRoadPlayer_Traffic, AIRacer_PreRenderCallback);
    PaintAtRandom();
}

void AiCarTraffic::StartInALane(GameObj& vehicle) {
    AICarBase::Init(vehicle);
    vehicle.xpos = xpos = RoadLanes::GetLaneXPos(carLane, zpos);
    SetupAICarFrames(vehicle);
}

void AiCarTraffic::Update() {
    if (!GameVars::canStart) return;
    TakePosition();
    Drive();
}

void AiCarTraffic::Drive() {
    BeginTick();
    UpdateChangeLane();
    UpdateGenericSpeedChange();
    zpos += zvel;
    CheckInPlayerRangeAndRemove();
    EndTick();
}

void AiCarRallyCar::Init(GameObj& vehicle) {
    StartInALane(vehicle);
    DrawAs(vehicle, RenderRoadPlayer, AIRacer_PreRenderCallback);
}

void AiCarRallyCar::Update() {
    if (!GameVars::canStart) return go->UpdateAICarYvel();
    Drive();
    if (Utils::RandBetweenInt(0, 100) < 10) InitCarDust(AddEffectAt(*go), *go);
}
