#include "MissionPackage/Missions.h"

#include "MissionPackage/MissionType.h"

namespace {

constexpr int numberOfMissions = 12, levelsOfMission = 12;
constexpr double timeTrialSeconds = 60;

Mission MakeMission() {
    Mission mission;
    for (int level = 1; level <= levelsOfMission; ++level)
        mission.missionLevels.push_back(
            {std::to_string(level), {{std::string(MissionType::RR_TIMETRIAL), timeTrialSeconds}}});
    return mission;
}

}  // namespace

void Missions::ClearAll() {
    currentMissionIndex = currentMissionLevelIndex = currentMissionObjective = 0;
    list.assign(numberOfMissions, MakeMission());
    list[0].available = true;
}

Mission& Missions::GetHighestAvailableMission() {
    Mission* highest = &list.at(0);
    for (Mission& mission : list)
        if (mission.available) highest = &mission;
    return *highest;
}

MissionLevel* Missions::GetCurrentMissionLevel() {
    auto& levels = GetCurrentMission().missionLevels;
    const bool exists = currentMissionLevelIndex >= 0 && currentMissionLevelIndex < int(levels.size());
    return exists ? &levels[size_t(currentMissionLevelIndex)] : nullptr;
}

MissionObjective* Missions::GetCurrentMissionLevelObjective() {
    MissionLevel* level = GetCurrentMissionLevel();
    return level ? level->GetObjective(currentMissionObjective) : nullptr;
}
