// All missions. Each stage's race is one of its mission's levels, which says in which mode it is ridden.
//
// MissionData builds the table, the same at every start: the save record doesn't hold it.
#pragma once
#include <deque>
#include <string_view>

#include "MissionPackage/Mission.h"

class Missions {
public:
    static void InitOnce() { ClearAll(); }
    // Begins all missions anew, with only the first one open.
    static void ClearAll();
    static Mission& AddMission(std::string_view id, std::string_view name, std::string_view description);

    static int GetNumMissions() { return int(list.size()); }
    static Mission& GetMission(int index) { return list.at(size_t(index)); }
    static Mission& GetCurrentMission() { return GetMission(currentMissionIndex); }

    // These give none where there is nothing.
    static Mission* GetHighestAvailableMission();
    static MissionLevel* GetCurrentMissionLevel();
    static MissionObjective* GetCurrentMissionLevelObjective();

    inline static std::deque<Mission> list;
    inline static int currentMissionIndex = 0, currentMissionLevelIndex = 0, currentMissionObjective = 0;
    inline static int addMissionIndex = 0;  // of the next one that is added

    // Dormant: nothing in the game calls these.
    static Mission* GetNextMission();  // none behind the last

    // For a level that is played by its objectives: Update ends it as lost when one of them fails.
    static void InitForLevel() { currentMissionObjective = 0; }
    static void Update();
    static bool TestPass();

    // Every fourth level opens the next mission. Tells what comes behind the level.
    static constexpr int next_Nothing = 0, next_Level = 1, next_Mission = 2;
    static int UnlockNextLevel(int missionIndex, int levelIndex);

    // The progress in the table as it stands.
    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record);
};
