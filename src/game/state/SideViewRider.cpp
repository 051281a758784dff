/*
 * Handles the rider's upgrades and nitro tanks, and looks up where things sit on a bike.
 * InitBoostsForLevel empties the tanks and fills the first, AddToBoost fills one more while there
 * is room, and UseBoost burns one. The upgrade level for tanks limits which of them UseBoost can
 * reach.
 */
#include "game/state/SideViewRider.h"

#include <algorithm>
#include <string>

#include "core/Utils.h"
#include "core/Vars.h"
#include "shell/Game.h"

namespace {

Point GetPointOfVariable(const std::string& name, int index) {
    const std::vector<Point> points =
        Utils::PointArrayFromString(Vars::GetVarAsString(name + std::to_string(index)));
    // A variable that yields no points gives a default Point rather than a read past the end.
    return points.empty() ? Point{} : points[0];
}

}  // namespace

void SideViewRider::ResetRider() {
    InitUpgradesOnce();
    playerBikeDefIndex = playerTeam = 0;
    opponentTeam = 1;
    hasPlayedIntro = false;
}

int SideViewRider::GetUpgradePrice(int slot) {
    const int next = GetUpgrade(slot) + 1;
    // From level 2 the next is 3, so the price is 5 * 3 * 4 = 60.
    return 5 * next * (next + 1);
}

// Nothing sells tanks in the side-view game, so its bike has them all.
void SideViewRider::InitBoostsForLevel() {
    if (!Game::isRoadGame) upgradeLevels[UPGRADE_NITRO_TANKS] = GetUpgradeMax(UPGRADE_NITRO_TANKS);
    boosts = {};
    AddToBoost();
}

void SideViewRider::AddToBoost() {
    const auto tank = std::ranges::find_if_not(boosts, &PlayerBoost::IsFull);
    if (tank != boosts.end()) tank->value = PlayerBoost::maxValue;
}

bool SideViewRider::CanUseBoost() {
    return std::ranges::any_of(boosts, &PlayerBoost::IsFull);
}

int SideViewRider::UseBoost() {
    const int last = int(boosts.size()) - 1;
    // The upgrade level is itself the highest index tried: at level 2, tanks 2, 1 and 0 are looked
    // at in turn. The limit to last keeps a larger level inside the array.
    for (int i = std::min(GetUpgrade(UPGRADE_NITRO_TANKS), last); i >= 0; --i) {
        if (!boosts[size_t(i)].IsFull()) continue;
        boosts[size_t(i)].value = 0;
        if (i != last)
            for (PlayerBoost& tank : boosts) tank.value = 0;
        return i;
    }
    return -1;
}

Point SideViewRider::GetAerialPos(int index) {
    return GetPointOfVariable("aerialpos", index);
}

Point SideViewRider::GetNitroPos(int index) {
    return GetPointOfVariable("nitropos", index);
}

Point SideViewRider::GetHaddockPos(int index) {
    return GetPointOfVariable("haddockpos", index);
}
