#include "MissionPackage/Mission.h"

#include "level/Levels.h"

MissionObjective* MissionLevel::GetObjective(int index) {
    return index >= 0 && index < int(objectives.size()) ? &objectives[size_t(index)] : nullptr;
}

int Mission::GetCurrentLevelsUnlockedNum() const {
    int unlocked = 0;
    for (size_t i = 0; i < missionLevels.size(); ++i)
        if (const Level* level = Levels::GetLevelById(missionLevels[i].levelName); level && level->available)
            unlocked = int(i) + 1;
    return unlocked;
}
