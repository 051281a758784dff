// One of the player's vehicles, and how far it has been upgraded.
#pragma once
#include <array>
#include <string>

struct CarInfo {
    static constexpr int UPGRADE_SPEED = 0, UPGRADE_TURBO = 1, UPGRADE_TURNING = 2, NUM_UPGRADES = 3;

    static int GetNumUpgrades() { return NUM_UPGRADES; }
    static int GetMaxUpgrade(int /*kind*/) { return 15; }

    int GetUpgradeLevel(int kind) const { return upgradeLevels.at(size_t(kind)); }
    int GetUpgradeCost(int kind) const { return 1000 * (GetUpgradeLevel(kind) + 1); }  // of the next level
    double GetUpgradePercent(int kind) const;                                          // from 0 to 1

    // Stops at the highest level. For developers it goes round to 0.
    void IncrementUpgradeLevel(int kind);
    void SetMinLevels() { upgradeLevels.fill(0); }
    void SetMaxLevels() { upgradeLevels.fill(GetMaxUpgrade(0)); }

    std::string name;
    int cost = 0;
    std::string surfaceSpeciality;  // only stored: no vehicle rides better on one

    // Saved.
    bool owned = false;
    int colorIndex = 0, currentSponsor = 0;
    std::array<int, NUM_UPGRADES> upgradeLevels{};

    // Dormant: nothing in the game calls these.
    static std::string GetUpgradeName(int kind);  // in capitals
    static std::string GetUpgradeDescription(int kind) { return GetUpgradeName(kind); }
    std::string GetLevelsString() const;  // 3-0-15-
};
