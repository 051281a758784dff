#include "game/progression/Skills.h"

#include <algorithm>
#include <array>

#include "core/Utils.h"

namespace {

// By the level that is left behind; the last price holds from there on.
constexpr std::array topSpeedCosts{50, 100, 150, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1100, 1200};
constexpr std::array otherCosts{50, 100, 150, 200, 250, 300, 350, 400, 450, 500, 900, 1000, 1100, 1200};

}  // namespace

int Skill::GetUpgradeCost() const {
    const auto& costs = name == "topspeed" ? topSpeedCosts : otherCosts;
    return costs[size_t(std::clamp(level, 0, int(costs.size()) - 1))];
}

void Skill::Upgrade() {
    if (++level > maxLevel) level = 0;
}

double Skill::GetPercent() const {
    return Utils::ScaleTo(0, 100, 0, maxLevel, level);
}

void Skills::ResetEverything() {
    list = {{"topspeed"}, {"accel"},     {"brakes"},    {"spin"},
            {"jumps"},    {"nitro_amt"}, {"nitro_vel"}, {"nitro_time"}};
}

Skill* Skills::GetByName(std::string_view name) {
    const auto found = std::ranges::find(list, name, &Skill::name);
    return found == list.end() ? nullptr : &*found;
}

bool Skills::IsFullyUpgraded() {
    return std::ranges::all_of(list, [](const Skill& skill) { return skill.level == skill.maxLevel; });
}

void Skills::SetFull() {
    for (Skill& skill : list) skill.level = skill.maxLevel;
}

Skills::SharedObject Skills::ToSharedObject() {
    SharedObject object;
    for (const Skill& skill : list) object.levels.push_back(skill.level);
    return object;
}

void Skills::FromSharedObject(const SharedObject& object) {
    for (size_t i = 0; i < std::min(list.size(), object.levels.size()); ++i) list[i].level = object.levels[i];
}
