// One of the player's vehicles, and how far it has been upgraded.
#pragma once
#include <algorithm>
#include <array>

struct CarInfo {
    static constexpr int UPGRADE_SPEED = 0, UPGRADE_TURBO = 1, UPGRADE_TURNING = 2, NUM_UPGRADES = 3;

    static int GetNumUpgrades() { return NUM_UPGRADES; }
    static int GetMaxUpgrade(int /*kind*/) { return 15; }

    int GetUpgradeLevel(int kind) const { return upgradeLevels.at(size_t(kind)); }
    int GetUpgradeCost(int kind) const { return 1000 * (GetUpgradeLevel(kind) + 1); }  // of the next level
    void IncrementUpgradeLevel(int kind) {
        upgradeLevels.at(size_t(kind)) = std::min(GetUpgradeLevel(kind) + 1, GetMaxUpgrade(kind));
    }
    void SetMinLevels() { upgradeLevels.fill(0); }
    void SetMaxLevels() { upgradeLevels.fill(GetMaxUpgrade(0)); }

    bool owned = false;
    int colorIndex = 0, currentSponsor = 0;
    std::array<int, NUM_UPGRADES> upgradeLevels{};
};
