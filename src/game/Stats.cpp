#include "game/Stats.h"

#include <algorithm>

#include "core/Defs.h"
#include "core/Utils.h"

void Stats::ResetStats() {
    list = {
        {"Total Time Played", true}, {"Total Turbos Collected"},
        {"Total Turbos Used"},       {"3rd Or Better"},
        {"2nd Or Better"},           {"1st Places"},
        {"Total Bikes Overtaken"},   {"Total Bikes TurboOvertaken"},
        {"Total Bikes Hit"},         {"Total Crashes"},
    };
}

Stat* Stats::Find(std::string_view name) {
    const auto found = std::ranges::find(list, name, &Stat::name);
    return found == list.end() ? nullptr : &*found;
}

void Stats::Add(std::string_view name, int amount) {
    if (Stat* stat = Find(name))
        stat->value += amount;
    else
        Utils::traceerror("ERROR: missing stat: ", name);
}

int Stats::GetValueByName(std::string_view name) {
    const Stat* stat = Find(name);
    if (!stat) return Utils::traceerror("can't find stat: ", name), 0;
    return stat->isTime ? stat->value / int(Defs::fps) : stat->value;
}

std::string Stats::GetValueString(int index) {
    const Stat& stat = list.at(size_t(index));
    return stat.isTime ? Utils::CounterToMinutesSecondsMilisecondsString(stat.value)
                       : std::to_string(stat.value);
}
