// How the player's bike rides: the tuning of its type, and what the upgrades of the first vehicle add.
//
// The values hold for a whole level: what is bought in the shop counts from the next start on. Speeds are
// road segments a tick, x-units a tick across the road.
#pragma once
#include <array>

#include "game/CarInfo.h"

class ByteArray;

class CarData {
public:
    static void ResetEverything();  // only the first vehicle is owned, nothing is upgraded
    static void InitForLevel() { UpdateVars(); }

    // Works all values out anew from the tuning variables and the upgrades.
    static void UpdateVars();

    static CarInfo& GetInfo(int index) { return infos.at(size_t(index)); }
    static CarInfo& GetPlayerInfo();

    static constexpr int numVehicles = 4, savedBytes = 21 * numVehicles;
    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record);  // brings what can't be into its range

    inline static double maxSpeed = 0;
    inline static double accelModifier = 0;  // share of what is missing to top speed, gained a tick ...
    inline static double accel = 0;          // ... but no more than this
    inline static double maxAccel = 0;       // what counts as full acceleration when the picture tilts
    inline static double decel = 0;          // lost a tick while braking
    inline static double coastDecel = 0;     // lost a tick with nothing pressed
    inline static double turnAccel = 0;      // share of the wanted sideways speed, reached a tick
    inline static double maxTurnVel = 0;
    inline static double roadPush = 0;            // how much bends carry the bike outward
    inline static double edgeZvelMultiplier = 0;  // lost a tick against a solid edge

    inline static double turboMaxVel = 0;  // what nitro adds to the speed
    inline static double turboAccel = 0;
    inline static double turboCharge = 0;  // of the tank, gained a tick with a knee down
    inline static double turboMagnet = 0;  // how far pickups are drawn, in x-units

    // The rivals' speed change a tick, for skill 0 and for skill 1.
    inline static double racerAccelMin = 0, racerAccelMax = 0;

private:
    inline static std::array<CarInfo, numVehicles> infos;
};
