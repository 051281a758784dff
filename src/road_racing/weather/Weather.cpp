/*
 * Builds an object for each of the road's weather zones and drives them all by the player's place.
 * The road must be built before InitForLevel runs, and LookUpZone must have set `active`, or
 * Update counts no zone as entered.
 */
#include "road_racing/weather/Weather.h"

#include <algorithm>

#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/GameRoad.h"

void Weather::InitForLevel() {
    active = false;
    type = "none";
    level = toLevel = 0;
    objList.clear();
    for (const Road_InfoZone_Weather& zone : GameRoad::road.infoZones) objList.emplace_back(zone);
}

void Weather::LookUpZone(double z) {
    const Road_InfoZone_Weather* zone = GameRoad::road.GetWeatherZone(z);
    active = zone != nullptr;
    // Outside of all zones, `type` and `toLevel` keep their last values, so read them together
    // with `active`.
    if (!zone) return;
    type = zone->weatherType;
    toLevel = type == "none" ? 0 : zone->weatherStrength;
}

// In a tunnel, all other weather waits outside as it is.
void Weather::Update() {
    if (!GameVars::playerGO) return;
    const double z = GameVars::playerGO->zpos;
    for (WeatherObj& zone : objList) zone.inZone = active && zone.z0 <= z && z <= zone.z1;
    const bool isSheltered = std::ranges::any_of(
        objList, [](const WeatherObj& zone) { return zone.inZone && zone.type == "tunnel"; });

    for (WeatherObj& zone : objList)
        if (!isSheltered || zone.type == "tunnel") zone.Update();
    UpdateOverlay(isSheltered);
}

void Weather::UpdateOverlay(bool isSheltered) {
    for (WeatherObj& zone : objList) {
        if (!isSheltered) zone.UpdateOverlay();
        // Streaks age in a tunnel too, so those already on the screen still end while no new ones
        // come.
        zone.AgeOverlay();
    }
}

void Weather::RenderOverlay() {
    for (const WeatherObj& zone : objList) zone.RenderOverlay();
}
