/*
 * Works out how the player's vehicle handles and how fast rivals may be, and stores what the
 * player has of each vehicle. UpdateVars reads the base tables anew from the tuning variables,
 * adds the share of each range that the upgrades have reached, and leaves the sums in CarData's
 * fields. These don't follow by themselves, so it must run again after a change of vehicle,
 * upgrade or variable. GetValue and SetValue reach the same base tables by number, and what is set
 * there lasts until the next UpdateVars.
 */
#include "game/CarData.h"

#include <algorithm>
#include <map>
#include <string>

#include "core/ByteArray.h"
#include "core/Numbers.h"
#include "core/Vars.h"
#include "game/GameVars.h"

namespace {

using Columns = std::array<double, CarData::numVehicles>;  // one for each type of vehicle

// What a vehicle has without upgrades. The tuning variables of these names replace the rows.
std::map<std::string_view, Columns> baseTables{
    {"baseAccelModifier", {0.01, 0.01, 0.01, 0.01}},
    {"baseMaxAccel", {}},
    {"baseAccel", {20, 20, 20, 20}},
    {"baseDecel", {0.1, 0.2, 0.3, 0.3}},
    {"baseMaxSpeed", {3, 3, 3, 3}},
    {"baseTurnAccel", {5, 2, 2, 2}},
    {"baseMaxTurnVel", {20, 10, 10, 10}},
    {"baseTurboMaxVel", {0.5}},
    {"baseTurboAccel", {0.01}},
    {"baseTurboCharge", {0.002}},
    {"baseTurboMagnet", {0.002}},
    {"baseStrength", {0.002}},
    {"baseRoadPush", {}},
    {"baseEdgeZvelMultiplier", {}},
};
// Only the first vehicle has a value, the others get 0. UpdateVars takes this as it is; no tuning
// variable replaces it.
constexpr Columns baseTyreWear{0.0001};

// The place in this list is the kind that GetValue and SetValue take: 2 is baseDecel. Another
// order would change what callers reach, and each name must be a key of baseTables, or at()
// throws.
constexpr std::array<std::string_view, 8> tablesByKind{
    "baseAccelModifier", "baseAccel",      "baseDecel",       "baseMaxSpeed",
    "baseTurnAccel",     "baseMaxTurnVel", "baseTurboMaxVel", "baseTurboCharge",
};

void ReadBaseTables() {
    for (auto& [name, columns] : baseTables) {
        const std::vector<std::string>& values = Vars::GetVarAsArray(name);
        // A list that is too short gives 0 to the vehicles left over; the numbers written in
        // baseTables don't show through.
        for (size_t type = 0; type < columns.size(); ++type)
            columns[type] = type < values.size() ? TextToNumber(values[type]) : 0;
    }
}

// An unknown kind gives null, which GetValue turns into 0 and SetValue ignores. An unknown vehicle
// type makes at() throw instead.
double* FindCell(int kind, int vehicleType) {
    if (kind < 0 || kind >= int(tablesByKind.size())) return nullptr;
    return &baseTables.at(tablesByKind[size_t(kind)]).at(size_t(vehicleType));
}

double Base(std::string_view table) {
    return baseTables.at(table).at(size_t(GameVars::playerCarType));
}

// What the first vehicle's upgrades of a kind add: the whole range at the highest level.
double Upgrade(std::string_view range, int kind) {
    // The level is read from vehicle 0 whichever one is being driven, while Base goes by the
    // player's choice. A range of 2 at half the way adds 1.
    return Vars::GetVarAsNumber(range) * CarData::GetInfo(0).GetUpgradePercent(kind);
}

}  // namespace

void CarData::InitOnce() {
    // These six numbers only serve until UpdateVars replaces them.
    accel = 1;
    decel = 0.1;
    maxSpeed = 16;
    turnAccel = 5;
    maxTurnVel = 30;
    turboMaxVel = 3;
    // This replaces each entry whole, levels and ownership included, so it must run before
    // FromByteArray or it would wipe what was loaded. Names, costs and surfaces are not in the
    // record and come from here.
    infos = {{
        {.name = "Ridgeback", .cost = 0, .surfaceSpeciality = "dirt", .owned = true},
        {.name = "Mudlark", .cost = 1000, .surfaceSpeciality = "mud"},
        {.name = "Swift", .cost = 4000, .surfaceSpeciality = "tarmac"},
        {.name = "Peregrine", .cost = 8000, .surfaceSpeciality = "tarmac"},
    }};
}

CarInfo& CarData::GetPlayerInfo() {
    return GetInfo(GameVars::playerCarType);
}

void CarData::UpdateVars() {
    // Has to come first, because Base reads the tables that this fills.
    ReadBaseTables();
    SetAIVars();

    maxSpeed = Base("baseMaxSpeed") + Upgrade("maxSpeedUpgradeRange", CarInfo::UPGRADE_SPEED);
    accel = Base("baseAccel") + Upgrade("accelUpgradeRange", CarInfo::UPGRADE_SPEED);
    accelModifier = Base("baseAccelModifier") + Upgrade("accelModifierUpgradeRange", CarInfo::UPGRADE_SPEED);
    maxAccel = Base("baseMaxAccel");
    // Half the range is added at any level: a base of 0.2 and a range of 0.1 give 0.25.
    decel = Base("baseDecel") + Vars::GetVarAsNumber("decelUpgradeRange") / 2;  // no upgrade changes it
    coastDecel = Vars::GetVarAsNumber("coastDecel");

    turnAccel = Base("baseTurnAccel") + Upgrade("turnAccelUpgradeRange", CarInfo::UPGRADE_TURNING);
    maxTurnVel = Base("baseMaxTurnVel") + Upgrade("maxTurnVelUpgradeRange", CarInfo::UPGRADE_TURNING);
    roadPush = Base("baseRoadPush");
    edgeZvelMultiplier = Base("baseEdgeZvelMultiplier");
    tyreWear = baseTyreWear.at(size_t(GameVars::playerCarType));
    strength = Base("baseStrength");
    offroadModifier = 0;

    turboMaxVel = Base("baseTurboMaxVel") + Upgrade("turboMaxVelUpgradeRange", CarInfo::UPGRADE_TURBO);
    turboAccel = Base("baseTurboAccel");
    turboCharge = Base("baseTurboCharge") + Upgrade("turboChargeUpgradeRange", CarInfo::UPGRADE_TURBO);
    turboMagnet = Base("baseTurboMagnet");
}

void CarData::SetAIVars() {
    racerTopSpeedMin = Vars::GetVarAsNumber("airacer_topspeed_min");
    racerTopSpeedMax = Vars::GetVarAsNumber("airacer_topspeed_max");
    racerAccelMin = Vars::GetVarAsNumber("airacer_zacc_min");
    racerAccelMax = Vars::GetVarAsNumber("airacer_zacc_max");
}

double CarData::GetValue(int kind, int vehicleType) {
    const double* cell = FindCell(kind, vehicleType);
    return cell ? *cell : 0;
}

void CarData::SetValue(int kind, int vehicleType, double value) {
    if (double* cell = FindCell(kind, vehicleType)) *cell = value;
}

Point CarData::GetCollisionModifiers(int a, int b) {
    // Swapping a and b swaps the two numbers of the pair: 0 against 1 gives 0.33 and 0.66, 1
    // against 0 gives 0.66 and 0.33. Keep this mirror when changing an entry. Both indices must be
    // 0 to 2, or at() throws.
    constexpr std::array<std::array<Point, 3>, 3> shares{{
        {{{0.33, 0.33}, {0.33, 0.66}, {0, 1}}},
        {{{0.66, 0.33}, {0.33, 0.33}, {0.66, 1}}},
        {{{1, 0}, {1, 0.66}, {0.33, 0.33}}},
    }};
    return shares.at(size_t(a)).at(size_t(b));
}

// The record holds no names or counts, so FromByteArray must read the same fields in the same
// order. One field more on either side would shift all that follows.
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
        // A negative number becomes 0.
        info.currentSponsor = std::max(record.ReadInt(), 0);
        info.colorIndex = std::max(record.ReadInt(), 0);
        info.owned = record.ReadBoolean();
        // A level outside the range goes to its nearer end, so -2 is loaded as 0.
        for (int& level : info.upgradeLevels)
            level = std::clamp(record.ReadInt(), 0, CarInfo::GetMaxUpgrade(0));
    }
}
