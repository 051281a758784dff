// The runs that others have ridden: from the run storage on the web, or from the game's own runs file.
//
// The storage's address and salt stand in data/Services.xml. One listing, fetching or deleting is under way
// at a time, and one submission; a new one takes the place of the last. What fails never calls back;
// a listing and a deleting tell `failed` instead.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "PlayerRecordPackage/PlayerRecording.h"

class PlayerRecordings {
public:
    using Callback = std::function<void()>;

    static void InitOnce() { GetRunsFromBinary(); }

    // Lists this game's runs into serverTrackRaceDataList.
    static void GetAllRaceData(Callback callback, Callback failed = {});

    // Fetches runs into loadedRuns, one after the other. Without ids that is only emptied.
    static void LoadRaceDataFromServer_IDArray(std::vector<int> ids, Callback callback = {});

    static void DeleteRunByID(int id, Callback callback, Callback failed = {});

    // The runs file (RunsFile.cpp). The first offers loadedRuns to be saved; the second, where the game is
    // configured for local runs, fills them from data/2d/runs.bin.
    static void SaveRunsToBinary();
    static void GetRunsFromBinary();

    // Tells developers what is wrong with the run that is being fetched.
    static void RetrieveRecording_Error(std::string_view text);

    static constexpr const char* GAME_NAME = "fenwarrow";
    inline static int patienceMs = 10000;  // with a storage that doesn't answer

    inline static std::vector<PlayerRecording> serverTrackRaceDataList;  // their heads alone
    inline static std::vector<PlayerRecording> loadedRuns;

    // Dormant: nothing in the game calls these.
    static void LoadRaceDataFromServer_IDList(std::string_view idsWithCommas, Callback callback = {});
    static void SubmitRecording(const PlayerRecording& recording);
};
