// The rider of the side-view game: bike, upgrades and tanks of nitro. A part of GameVars.
#pragma once
#include <array>
#include <cstddef>

#include "core/Point.h"
#include "core/Rectangle.h"

// One tank of nitro.
struct PlayerBoost {
    bool IsFull() const { return value >= maxValue; }

    static constexpr int maxValue = 5;
    int value = 0;
    bool inUse = false;
};

class SideViewRider {
public:
    static constexpr int UPGRADE_CAR = 0, UPGRADE_NITRO_TANKS = 1, UPGRADE_NITRO_POWER = 2, UPGRADE_JUMP = 3;
    static void InitUpgradesOnce() { upgradeLevels = {}; }
    static int GetUpgrade(int slot) { return upgradeLevels.at(size_t(slot)); }
    static int GetUpgradeMax(int slot) { return slot == UPGRADE_CAR ? 16 : 8; }

    static void AddToBoost();   // fills the first tank that isn't full
    static bool CanUseBoost();  // some tank is full, if only one that the upgrades don't reach
    // Burns the last full tank that the upgrades reach and gives its index, or -1. All but the tenth take the
    // other tanks with them.
    static int UseBoost();

    // Where things sit on the bike of that index, from the tuning variables.
    static Point GetAerialPos(int index);
    static Point GetNitroPos(int index);
    static Point GetHaddockPos(int index);

    inline static std::array<int, 4> upgradeLevels{};  // saved
    inline static int playerBikeDefIndex = 0;          // saved
    inline static int playerCharIndex = 0;
    inline static std::array<PlayerBoost, 10> boosts{};

    // Where a touch screen is touched, in shares of its size.
    inline static Rectangle touchRect_Jump{0, 0, 0.5, 0.5}, touchRect_Tilt{0.5, 0, 0.5, 0.5};
    inline static Rectangle touchRect_Left{0, 0.5, 0.5, 1}, touchRect_Right{0.5, 0.5, 0.5, 1};

    static constexpr int wheelHitFloorTimerMax = 5;  // ticks
    static constexpr bool useAICatchup = true;
    static constexpr int rundata_skip = 8;  // ticks between two samples of a recorded run

protected:
    static void ResetRider();
    static void InitBoostsForLevel();  // the first tank is full

public:
    // Dormant: nothing in the game calls these.
    static int GetUpgradePrice(int slot);  // of the next level: 10, 30, 60, 100 ...
    inline static int playerTeam = 0, opponentTeam = 1, currentPickTeam = 0;
    inline static bool hasPlayedIntro = false;
};
