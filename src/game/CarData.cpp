#include "game/CarData.h"

#include <string>

#include "core/ByteArray.h"
#include "core/Numbers.h"
#include "core/Vars.h"
#include "game/GameVars.h"

namespace {

// The value for the player's type of vehicle, from a variable that lists one for each.
double Base(std::string_view name) {
    const std::vector<std::string>& values = Vars::GetVarAsArray(name);
    const size_t type = size_t(GameVars::playerCarType);
    return type < values.size() ? TextToNumber(values[type]) : 0;
}

// What the first vehicle's upgrades of a kind add: the whole range at the highest level.
double Upgrade(std::string_view range, int kind) {
    return Vars::GetVarAsNumber(range) * CarData::GetInfo(0).GetUpgradeLevel(kind) /
           CarInfo::GetMaxUpgrade(kind);
}

}  // namespace

void CarData::ResetEverything() {
    infos = {};
    infos[0].owned = true;
}

CarInfo& CarData::GetPlayerInfo() {
    return GetInfo(GameVars::playerCarType);
}

void CarData::UpdateVars() {
    maxSpeed = Base("baseMaxSpeed") + Upgrade("maxSpeedUpgradeRange", CarInfo::UPGRADE_SPEED);
    accel = Base("baseAccel") + Upgrade("accelUpgradeRange", CarInfo::UPGRADE_SPEED);
    accelModifier = Base("baseAccelModifier") + Upgrade("accelModifierUpgradeRange", CarInfo::UPGRADE_SPEED);
    maxAccel = Base("baseMaxAccel");
    decel = Base("baseDecel") + Vars::GetVarAsNumber("decelUpgradeRange") / 2;  // no upgrade changes it
    coastDecel = Vars::GetVarAsNumber("coastDecel");

    turnAccel = Base("baseTurnAccel") + Upgrade("turnAccelUpgradeRange", CarInfo::UPGRADE_TURNING);
    maxTurnVel = Base("baseMaxTurnVel") + Upgrade("maxTurnVelUpgradeRange", CarInfo::UPGRADE_TURNING);
    roadPush = Base("baseRoadPush");
    edgeZvelMultiplier = Base("baseEdgeZvelMultiplier");

    turboMaxVel = Base("baseTurboMaxVel") + Upgrade("turboMaxVelUpgradeRange", CarInfo::UPGRADE_TURBO);
    turboAccel = Base("baseTurboAccel");
    turboCharge = Base("baseTurboCharge") + Upgrade("turboChargeUpgradeRange", CarInfo::UPGRADE_TURBO);
    turboMagnet = Base("baseTurboMagnet");

    racerAccelMin = Vars::GetVarAsNumber("airacer_zacc_min");
    racerAccelMax = Vars::GetVarAsNumber("airacer_zacc_max");
}

void CarData::ToByteArray(ByteArray& record) {
    for (const CarInfo& info : infos) {
        record.WriteInt(info.currentSponsor);
        record.WriteInt(info.colorIndex);
        record.WriteBoolean(info.owned);
        for (int level : info.upgradeLevels) record.WriteInt(level);
    }
}

void CarData::FromByteArray(ByteArray& record) {
    for (CarInfo& info : infos) {
        info.currentSponsor = std::max(record.ReadInt(), 0);
        info.colorIndex = std::max(record.ReadInt(), 0);
        info.owned = record.ReadBoolean();
        for (int& level : info.upgradeLevels)
            level = std::clamp(record.ReadInt(), 0, CarInfo::GetMaxUpgrade(0));
    }
}
