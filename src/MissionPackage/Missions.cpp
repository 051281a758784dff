/*
 * Keeps the place in the missions as three indices and looks up the current mission, level and
 * objective from them on each call. The table has to be filled by ClearAll first, since GetMission
 * throws on an index outside the list. Progress is stored as the three indices followed by each
 * mission in the order of the list.
 */
#include "MissionPackage/Missions.h"

#include <algorithm>

#include "MissionPackage/MissionData.h"
#include "MissionPackage/MissionType.h"
#include "core/ByteArray.h"
#include "shell/Game.h"

void Missions::ClearAll() {
    currentMissionIndex = currentMissionLevelIndex = currentMissionObjective = 0;
    list.clear();
    MissionData::Init();
}

Mission& Missions::AddMission(std::string_view id, std::string_view name, std::string_view description) {
    // A deque leaves its elements where they are when it grows at the end, so the reference
    // returned here survives later additions.
    Mission& mission = list.emplace_back();
    mission.index = addMissionIndex++;
    mission.id = id;
    mission.name = name;
    mission.description = description;
    return mission;
}

Mission* Missions::GetNextMission() {
    return currentMissionIndex + 1 < GetNumMissions() ? &GetMission(currentMissionIndex + 1) : nullptr;
}

Mission* Missions::GetHighestAvailableMission() {
    Mission* highest = nullptr;
    for (Mission& mission : list)
        if (mission.available) highest = &mission;
    return highest;
}

MissionLevel* Missions::GetCurrentMissionLevel() {
    auto& levels = GetCurrentMission().missionLevels;
    // FromByteArray takes the level index from the record as it is, so its range is tested here.
    const bool exists = currentMissionLevelIndex >= 0 && currentMissionLevelIndex < int(levels.size());
    return exists ? &levels[size_t(currentMissionLevelIndex)] : nullptr;
}

MissionObjective* Missions::GetCurrentMissionLevelObjective() {
    MissionLevel* level = GetCurrentMissionLevel();
    return level ? level->GetObjective(currentMissionObjective) : nullptr;
}

void Missions::Update() {
    const MissionLevel* level = GetCurrentMissionLevel();
    if (!level || level->Update() != MissionResult::FAIL) return;
    Game::CompleteLevel(false);
}

bool Missions::TestPass() {
    const MissionLevel* level = GetCurrentMissionLevel();
    return level && level->TestPass();
}

int Missions::UnlockNextLevel(int missionIndex, int levelIndex) {
    constexpr int levelsOfGroup = 4;
    // Levels count from 0, so 3, 7 and 11 end a group: 7 % 4 is 3 and goes on, 6 % 4 is 2 and
    // leads just to the next level.
    if (levelIndex % levelsOfGroup != levelsOfGroup - 1) return next_Level;
    if (missionIndex + 1 >= GetNumMissions()) return next_Nothing;
    Mission& next = GetMission(missionIndex + 1);
    // A mission that is already open isn't marked as new again when the same level is finished
    // once more.
    if (!next.available) next.available = next.newlyAvailable = true;
    return next_Mission;
}

void Missions::ToByteArray(ByteArray& record) {
    for (int index : {currentMissionIndex, currentMissionLevelIndex, currentMissionObjective})
        record.WriteInt(index);
    for (const Mission& mission : list) mission.ToByteArray(record);
}

void Missions::FromByteArray(ByteArray& record) {
    // The lower bound comes last, so that an empty list, whose upper bound is -1, still gives 0.
    // In a table of twelve, a stored 15 becomes 11.
    currentMissionIndex = std::max(std::min(record.ReadInt(), GetNumMissions() - 1), 0);
    currentMissionLevelIndex = record.ReadInt();
    currentMissionObjective = record.ReadInt();
    // No count is stored: the list must hold as many missions, in the same order, as when the
    // record was written.
    for (Mission& mission : list) mission.FromByteArray(record);
}
