// Computer-driven vehicles: what all of them have in common.
#include <algorithm>
#include <cmath>

#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarBase.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "road_racing/AICarPackage/AIGenerator.h"
#include "road_racing/GameRoad.h"
#include "road_racing/vehicles/Hits.h"
#include "road_racing/vehicles/RoadEdges.h"

namespace {

void UpdateAIVehicle(GameObj& vehicle) {
    vehicle.aiCar->Update();
}

}  // namespace

bool GameObj_Road::InitAIVehicle(const AICarType* vehicleType) {
    GameObj& vehicle = static_cast<GameObj&>(*this);
    aiCar = vehicleType ? AICarManager::GetInstanceFromString(vehicleType->aiCarClassName) : nullptr;
    if (!aiCar) {
        RemoveObject();
        return false;
    }
    GameVars::AddToAllVehicleList(&vehicle);
    aiCarType = std::make_shared<AICarType>(*vehicleType);
    name = "ai";
    isRacer = is3DObject = true;
    carType = Utils::RandBetweenInt(4, 6);
    ScaleAIVehicle();
    SetCollisionRect({-80, -50, 160, 50});

    oldzpos = zpos;
    aiTimeOutTimerMax = int(10 * Defs::fps);
    aiZvel = Utils::RandBetweenFloat(vehicleType->speedMin, vehicleType->speedMax);

    updateFunction = [&vehicle] { UpdateAIVehicle(vehicle); };
    aiCar->Init(vehicle);
    return true;
}

// A single rival is the best there is.
void GameObj_Road::AIVehicleSetRacerParams(int number, int count) {
    racerID = number;
    racer_skill = count > 1 ? double(number) / (count - 1) : 1;
    GameVars::AddRacerToList(static_cast<GameObj*>(this));
}

void GameObj_Road::ScaleAIVehicle() {
    scale = Vars::GetVarAsNumber("vehicle_global_scale") * aiCarType->scale;
}

void GameObj_Road::RemoveAIVehicleCB() {
    GameObj* vehicle = static_cast<GameObj*>(this);
    GameVars::RemoveFromAllVehicleList(vehicle);
    GameVars::RemoveRacerFromList(vehicle);
    --AIGenerator::numAICarsActive;
}

void GameObj_Road::UpdateAIVehicleOld() {
    constexpr int cruising = 0, tired = 1;
    constexpr double clearOfTheEdge = 170, steering = 10;
    if (!GameVars::canStart) return;
    ScaleAIVehicle();
    beenOvertakenTimer = std::max(beenOvertakenTimer - 1, 0);
    oldzpos = zpos;

    if (state == cruising) {
        zvel = GetTrafficSpeed(aiZvel, zpos);
        if (++aiTimeOutTimer >= aiTimeOutTimerMax) state = tired;
    } else {
        zvel = Utils::MoveNumberAtoB(zvel, aiCarType->speedMin, 0.01);
    }
    zpos += zvel;
    if (IsOutOfPlayerRange(zpos)) RemoveObject([this] { RemoveAIVehicleCB(); });
    if (std::abs(xpos) > GameRoad::road.GetRoadWidth(zpos) - clearOfTheEdge)
        xpos -= std::copysign(steering, xpos);

    GameObj& vehicle = static_cast<GameObj&>(*this);
    UpdateCarYvel();
    UpdateSolidEdge(vehicle);
    UpdatePlayerCollideForces(vehicle);
}
