// Puts a rival on the current side-view level for each run that was ridden on it.
//
// In an order by chance they get times from level_aitime_1 to level_aitime_2 of the level's "LevelInfo".
#pragma once
#include <vector>

#include "PlayerRecordPackage/PlayerRecording.h"

class RecordedRivals {
public:
    // At the start of a level, where the game is configured for local runs.
    static void AddCars();

    static void GenerateAIPlayersFromList();
    inline static std::vector<PlayerRecording> aiGenerateList;

private:
    static void loadedRunsCB_LocalData();

public:
    // Dormant: nothing in the game calls these.

    // For PlayerRecordings::GetAllRaceData: fetches the level's runs from the run storage, and adds those.
    static void GetAllRaceDataCB();

private:
    static void loadedRunsCB();
};
