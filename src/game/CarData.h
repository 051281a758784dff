// How the player's bike rides: the tuning of its type, and what the upgrades of the first vehicle add.
//
// The values hold for a whole level: what is bought in the shop counts from the next start on. Speeds are
// road segments a tick, x-units a tick across the road.
#pragma once
#include <array>

#include "core/Point.h"
#include "game/CarInfo.h"

class ByteArray;

class CarData {
public:
    static void InitOnce();  // only the first vehicle is owned, nothing is upgraded
    static void ResetEverything() { InitOnce(); }
    static void InitForLevel() { UpdateVars(); }

    // Works all values out anew from the tuning variables and the upgrades.
    static void UpdateVars();
    static void SetAIVars();  // those of the rivals alone

    static CarInfo& GetInfo(int index) { return infos.at(size_t(index)); }
    static CarInfo& GetPlayerInfo();

    static constexpr int numVehicles = 4, savedBytes = 21 * numVehicles;
    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record);  // brings what can't be into its range

    inline static double maxSpeed = 0;
    inline static double accelModifier = 0;  // share of what is missing to top speed, gained a tick ...
    inline static double accel = 0;          // ... but no more than this
    inline static double maxAccel = 0;       // Dash counts it as full acceleration
    inline static double decel = 0;          // lost a tick while braking
    inline static double coastDecel = 0;     // lost a tick with nothing pressed
    inline static double turnAccel = 0;      // share of the wanted sideways speed, reached a tick
    inline static double maxTurnVel = 0;
    inline static double roadPush = 0;  // how much bends carry the bike outward
    inline static double tyreWear = 0;  // a tick in which a bend pushes the bike

    inline static double turboMaxVel = 0;  // what nitro adds to the speed
    inline static double turboCharge = 0;  // of the tank, gained a tick with a knee down
    inline static double turboMagnet = 0;  // how far pickups are drawn, in x-units

    // The rivals' speed change a tick, for skill 0 and for skill 1.
    inline static double racerAccelMin = 0.5, racerAccelMax = 10;

private:
    inline static std::array<CarInfo, numVehicles> infos;

public:
    // Dormant: nothing in the game calls these.

    // One cell of the tuning, until the next UpdateVars. The kinds from 0 to 7 are the bases of
    // accelModifier, accel, decel, maxSpeed, turnAccel, maxTurnVel, turboMaxVel and turboCharge; others read
    // 0.
    static double GetValue(int kind, int vehicleType);
    static void SetValue(int kind, int vehicleType, double value);

    // How two vehicles of the weight classes 0 to 2 share a push: x for the first, y for the second.
    static Point GetCollisionModifiers(int a, int b);

    inline static double edgeZvelMultiplier = 0;  // lost a tick against a solid edge
    inline static double offroadModifier = 0, strength = 0;
    inline static double draftRange = 1;      // of the slipstream, times the tuning's distances
    inline static double draftPower = 0.004;  // of the tank, gained a tick right behind a rival
    inline static double turboAccel = 0;

    // The top speed of rivals who know nothing of the stage, for skill 0 and for skill 1.
    inline static double racerTopSpeedMin = 0, racerTopSpeedMax = 0;
    // For rivals that pace themselves by their number and by the bends ahead.
    static constexpr double racerSpreadTopSpeedMin = 0, racerSpreadTopSpeedMax = 1;
    static constexpr double racerRoadPushMax = 200, racerRoadPushSpeedModMin = 5,
                            racerRoadPushSpeedModMax = 7;
};
