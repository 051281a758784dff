// The names of what a mission can ask for. Those that begin with RR are the modes of a road race too.
#pragma once
#include <string_view>

class MissionType {
public:
    static constexpr std::string_view FINISH = "finish", HEALTH = "health", JUMPS = "jumps", TIME = "time",
                                      SMASHES = "smashes", KILLS = "kills", TREASURE = "treasure";
    static constexpr std::string_view PARK = "park", PARKBACKWARDS = "parkbackwards",
                                      SCOREGOALS = "scoregoals", BURSTBEACHBALLS = "burstbeachball",
                                      SMASHCRATES = "smashcrates";
    static constexpr std::string_view TAXIHIT = "taxihit", TAXICASH = "taxicash", TAXIPICKUP = "taxipickup",
                                      TAXIPICKUP_FREE = "taxipickupfree";
    static constexpr std::string_view RR_RACE = "rr_race", RR_HEADTOHEAD = "rr_headtohead",
                                      RR_TIMETRIAL = "rr_timetrial", RR_PICKUPS = "rr_pickups",
                                      RR_NOWALLS = "rr_nowalls", RR_PRACTICE = "rr_practice";

    // Dormant: nothing in the game calls these.
    //
    // Of a road race's mode: its number from 0 to 5, and what the player reads. -1 and nothing for all
    // others.
    static int GetIndex(std::string_view type);
    static std::string_view GetTypeName(std::string_view type);
};

class MissionResult {
public:
    static constexpr std::string_view PASS = "pass", FAIL = "fail", NONE = "none";
};
