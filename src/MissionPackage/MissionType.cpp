/*
 * Looks a race mode up in a small table that holds the mode's id and the text shown for it.
 */
#include "MissionPackage/MissionType.h"

#include <algorithm>
#include <array>

namespace {

struct RaceMode {
    std::string_view type, name;
};

// The row is the mode's number, so moving a row renumbers the modes: "rr_timetrial" stands third
// and gives 2.
constexpr std::array<RaceMode, 6> raceModes{{
    {MissionType::RR_RACE, "Race"},
    {MissionType::RR_HEADTOHEAD, "Head To Head"},
    {MissionType::RR_TIMETRIAL, "TimeTrial Challenge"},
    {MissionType::RR_NOWALLS, "No Walls Challenge"},
    {MissionType::RR_PICKUPS, "Pickups Challenge"},
    {MissionType::RR_PRACTICE, "Practice"},
}};

}  // namespace

int MissionType::GetIndex(std::string_view type) {
    const auto found = std::ranges::find(raceModes, type, &RaceMode::type);
    return found == raceModes.end() ? -1 : int(found - raceModes.begin());
}

std::string_view MissionType::GetTypeName(std::string_view type) {
    const int index = GetIndex(type);
    return index < 0 ? "" : raceModes[size_t(index)].name;
}
