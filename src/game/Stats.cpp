/*
 * Keeps a list of counters that are found by name when the game changes or asks for them, and by
 * index when they are listed. Find serves the access by name: it reports an unknown name, and its
 * callers then change nothing or return 0. Times are held in ticks and turned into seconds or a
 * clock only when read.
 */
#include "game/Stats.h"

#include <algorithm>

#include "core/ByteArray.h"
#include "core/Defs.h"
#include "core/Utils.h"

namespace {

constexpr std::string_view missingStat = "ERROR: missing stat: ";

// Each line ends with a line break, the last one too; an empty list gives an empty string.
std::string JoinLines(std::string (*getLine)(int)) {
    std::string lines;
    for (int i = 0; i < Stats::GetCount(); ++i) lines += getLine(i) + "\n";
    return lines;
}

}  // namespace

// The order here is the index that the listing methods use, and the names are the keys, so a
// changed spelling must be changed wherever the stat is asked for.
void Stats::ResetStats() {
    list.clear();
    AddStat_Time("Total Time Played");
    for (const char* name :
         {"Total Turbos Collected", "Total Turbos Used", "3rd Or Better", "2nd Or Better", "1st Places",
          "Total Bikes Overtaken", "Total Bikes TurboOvertaken", "Total Bikes Hit", "Total Crashes"})
        AddStat(name);
}

void Stats::AddStat_Time(std::string name) {
    list.emplace_back(std::move(name)).displayType = Stat::Display::time;
}

void Stats::AddStat_Dollar(std::string name) {
    list.emplace_back(std::move(name)).displayType = Stat::Display::dollar;
}

// The pointer leads into the vector, so use it at once: adding or resetting stats can make it
// invalid.
Stat* Stats::Find(std::string_view name, std::string_view complaint) {
    const auto found = std::ranges::find(list, name, &Stat::name);
    if (found != list.end()) return &*found;
    Utils::traceerror(complaint, name);
    return nullptr;
}

void Stats::Add(std::string_view name, int amount) {
    if (Stat* stat = Find(name, missingStat)) stat->Add(amount);
}

void Stats::Test(std::string_view name, int candidate) {
    if (Stat* stat = Find(name, missingStat)) stat->Test(candidate);
}

// At 30 ticks a second, a time of 100 reads as 3, since the division drops the rest.
int Stats::GetValueByName(std::string_view name) {
    const Stat* stat = Find(name, "can't find stat: ");
    if (!stat) return 0;
    return stat->displayType == Stat::Display::time ? stat->value / int(Defs::fps) : stat->value;
}

std::string Stats::GetValueString(int index) {
    // An index outside the list, a negative one included, throws std::out_of_range.
    const Stat& stat = list.at(size_t(index));
    if (stat.displayType == Stat::Display::time)
        return Utils::CounterToMinutesSecondsMilisecondsString(stat.value);
    return (stat.displayType == Stat::Display::dollar ? "$" : "") + std::to_string(stat.value);
}

std::string Stats::GetAllNamesString() {
    return JoinLines(GetNameString);
}

std::string Stats::GetAllValuesString() {
    return JoinLines(GetValueString);
}

std::string Stats::GetAllString() {
    return JoinLines(GetString);
}

void Stats::ToByteArray(ByteArray& record) {
    for (const Stat& stat : list) {
        record.WriteInt(stat.value);
        record.WriteBoolean(stat.hasBeenSet);
    }
}

// No names are stored, so the list must have the same stats in the same order as when it was
// written.
void Stats::FromByteArray(ByteArray& record) {
    for (Stat& stat : list) {
        stat.value = record.ReadInt();
        stat.hasBeenSet = record.ReadBoolean();
    }
}
