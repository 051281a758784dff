// The tests and actions that the achievements name, and what the current race tells them.
//
// They take their arguments from Utils' parameters; some look a field up by its name.
#pragma once
#include <optional>
#include <string_view>

class AchievementTestFunctions {
public:
    void ResetForLevel();

    static bool HasTest(std::string_view name);
    static bool HasAction(std::string_view name);

    int num_hits = 0, num_crashes = 0, boost_times_used = 0, numNitroOvertakes = 0, top_speed_int = 0;
    int race_time = 999999, race_place = 99999;
    bool hit_another_car = false, caused_another_car_to_crash = false, crashed = false, hit_cone = false;
    bool used_brake = false, released_accelerator = false;
    bool off_road_edge = false, at_full_boost = false, raining_when_crossed_line = false;

    // Dormant: nothing in the game calls these.
    //
    // A name that there isn't prints a debug message: the test fails, the action does nothing.
    bool RunTest(std::string_view name) const;
    static void RunAction(std::string_view name);

    // A count, or a flag as 1 or 0. None when there is no such field.
    std::optional<int> GetField(std::string_view name) const;
};
