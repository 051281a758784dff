// All missions. Each stage's race is one of its mission's levels, which says in which mode it is ridden.
#pragma once
#include <vector>

#include "MissionPackage/Mission.h"

class Missions {
public:
    static void InitOnce() { ClearAll(); }

    // Begins all missions anew, with only the first one open.
    static void ClearAll();

    static Mission& GetCurrentMission() { return list.at(size_t(currentMissionIndex)); }
    static Mission& GetHighestAvailableMission();

    // Both give none where there is nothing.
    static MissionLevel* GetCurrentMissionLevel();
    static MissionObjective* GetCurrentMissionLevelObjective();

    inline static std::vector<Mission> list;
    inline static int currentMissionIndex = 0, currentMissionLevelIndex = 0, currentMissionObjective = 0;
};
