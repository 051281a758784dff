// Computer-driven vehicles: what all of them have in common.
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarBase.h"
#include "road_racing/AICarPackage/AICarManager.h"

bool GameObj_Road::InitAIVehicle(const AICarType* vehicleType) {
    GameObj& vehicle = static_cast<GameObj&>(*this);
    aiCar = vehicleType ? AICarManager::GetInstanceFromString(vehicleType->aiCarClassName) : nullptr;
    if (!aiCar) {
        RemoveObject();
        return false;
    }
    GameVars::AddToAllVehicleList(&vehicle);
    aiCarType = vehicleType;
    name = "ai";
    isRacer = is3DObject = true;
    isInAir = false;
    scale = Vars::GetVarAsNumber("vehicle_global_scale") * vehicleType->scale;
    collisionData = {SimpleCollision()};
    collisionData[0].rect = {-80, -50, 160, 50};
    zvel = yvel = 0;
    xx = 0;
    preRenderCallBackFirstTime = true;
    screenPosOutput = {};
    touchedPlayer = beenOvertaken = isGainingTurboFromKnees = false;
    ResetTurbo();

    updateFunction = [this] { aiCar->Update(); };
    aiCar->Init(vehicle);
    return true;
}

void GameObj_Road::AIVehicleSetRacerParams(int number, int count) {
    racerID = number;
    racer_skill = count > 1 ? double(number) / (count - 1) : 1;
    GameVars::AddRacerToList(static_cast<GameObj*>(this));
}
