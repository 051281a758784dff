#include "game/progression/Stat.h"

#include <algorithm>
#include <utility>

namespace {

int GetWorstValue(Stat::Type type) {
    return type == Stat::Type::lowest ? 99999999 : 0;
}

}  // namespace

Stat::Stat(std::string statName, Type kind)
    : name(std::move(statName)), type(kind), value(GetWorstValue(kind)) {}

void Stat::Add(int amount) {
    if (isBestPerLevelType) {
        bestValueForLevel += amount;
        value = std::max(value, bestValueForLevel);
    } else if (type == Type::highest) {
        value += amount;
        hasBeenSet = true;
    }
}

void Stat::Test(int candidate) {
    const bool isBetter = type == Type::highest ? candidate > value : candidate < value;
    if (!isBetter) return;
    value = candidate;
    hasBeenSet = true;
}

void Stat::InitForLevel() {
    if (isBestPerLevelType) bestValueForLevel = GetWorstValue(type);
}
