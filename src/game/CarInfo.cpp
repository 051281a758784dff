/*
 * Names, measures and raises the upgrades of a vehicle; a kind outside the array looked up makes
 * `at` throw.
 */
#include "game/CarInfo.h"

#include "core/Config.h"
#include "core/Utils.h"

std::string CarInfo::GetUpgradeName(int kind) {
    constexpr std::array upgradeNames{"topspeed",    "acceleration", "turbopower",
                                      "turbocharge", "draftrange",   "draftpower"};
    return Utils::ToUpper(upgradeNames.at(size_t(kind)));
}

double CarInfo::GetUpgradePercent(int kind) const {
    return Utils::ScaleTo(0, 1, 0, GetMaxUpgrade(kind), GetUpgradeLevel(kind));
}

std::string CarInfo::GetLevelsString() const {
    std::string text;
    for (int level : upgradeLevels) text += std::to_string(level) + "-";
    return text;
}

void CarInfo::IncrementUpgradeLevel(int kind) {
    int& level = upgradeLevels.at(size_t(kind));
    // The level is raised first and checked afterwards: 14 becomes 15, while 15 becomes 16 and
    // falls back to 15, or to 0 with usedebug.
    if (++level > GetMaxUpgrade(kind)) level = Config::usedebug ? 0 : GetMaxUpgrade(kind);
}
