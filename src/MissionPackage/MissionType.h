// The names of what a mission can ask for. They are the modes of a race too.
#pragma once
#include <string_view>

class MissionType {
public:
    static constexpr std::string_view RR_RACE = "rr_race", RR_HEADTOHEAD = "rr_headtohead",
                                      RR_TIMETRIAL = "rr_timetrial", RR_PICKUPS = "rr_pickups",
                                      RR_NOWALLS = "rr_nowalls", RR_PRACTICE = "rr_practice";
};
