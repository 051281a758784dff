#include "road_racing/AICarPackage/AIGenerator.h"

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObjects.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "road_racing/GameRoad.h"

namespace {

const AICarType* DrawType(const std::string& groupName) {
    const AICarGroup* group = AICarManager::GetGroupByName(groupName);
    if (!group) return nullptr;
    if (const auto typeName = group->GetRandomTypeString()) return AICarManager::GetCarTypeByName(*typeName);
    Utils::print("there are no vehicles in the group ", groupName);
    return nullptr;
}

void AddZone(const RoadBlockBase& block) {
    AIGeneratorZone zone;
    zone.maxCars = block.objParameters.GetValueInt("ai_max");
    zone.carGroupName = block.objParameters.GetValueString("ai_group");
    zone.density = block.objParameters.GetValueNumber("ai_density");
    zone.z0 = block.z0;
    zone.z1 = block.z1;
    // With stretches of no length, all its vehicles would come at once and in one place.
    if (zone.density >= 1)
        AIGenerator::zones.push_back(zone);
    else if (zone.maxCars > 0)
        Utils::print("the traffic zone at ", zone.z0, " needs an ai_density of at least 1");
}

}  // namespace

void AIGeneratorZone::InitForLevel() {
    currentGenZpos = ToInt(z0);
}

void AIGeneratorZone::Update(double playerZ) {
    if (playerZ <= currentGenZpos) return;
    currentGenZpos = ToInt(currentGenZpos + density);
    if (AIGenerator::numAICarsActive < maxCars) AddCar(currentGenZpos);
}

void AIGeneratorZone::AddCar(double z) const {
    z +=
        Utils::RandBetweenFloat(Vars::GetVarAsNumber("AIgenZOffset0"), Vars::GetVarAsNumber("AIgenZOffset1"));
    const AICarType* type = DrawType(carGroupName);
    if (!type) return;
    GameObj& vehicle = GameObjects::AddObj(0, GameRoad::road.GetRoadAbsHeight(z), z);
    if (vehicle.InitAIVehicle(type)) ++AIGenerator::numAICarsActive;
}

void AIGenerator::Init() {
    zones.clear();
    for (const auto& block : RoadLayout::OfCurrentLevel().GetBlocks())
        if (block->active && block->type == "aizone") AddZone(*block);
}

void AIGenerator::InitForLevel() {
    numAICarsActive = 0;
    for (AIGeneratorZone& zone : zones) zone.InitForLevel();
}

void AIGenerator::Update() {
    if (!GameVars::playerGO) return;
    const double z = GameVars::playerGO->zpos;
    for (AIGeneratorZone& zone : zones)
        if (zone.z0 <= z && z <= zone.z1) zone.Update(z);
}
