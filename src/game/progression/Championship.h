// The twenty riders, the player first, and their championship of twelve races. A part of Game_Tollander; it
// lasts as long as the program runs.
#pragma once
#include <string_view>
#include <vector>

#include "game/progression/RacerProfile.h"

// What a rider takes for a level.
struct RacerLevelTime {
    int racerID, levelID, time;
};

class Championship {
public:
    static void InitRacerProfiles();  // nobody has raced yet
    static RacerProfile& GetRacerProfile(int index) { return racerProfiles.at(size_t(index)); }

    inline static std::vector<RacerProfile> racerProfiles;

    // Dormant: nothing in the game calls these.
    static RacerProfile* GetPlayerProfile();
    static int GetRacerIndexByName(std::string_view smallLetters);  // 0 when nobody is called so

    // Gives the finishers of the last race 100, 98, 96 ... points. Rival number 0 is the rider behind the
    // player in the list.
    static void StoreChampionshipRaceResults(int race);
    static bool HasChampionshipBeenPlayed(int race);  // by the player

    // All riders, the best first: by their totals, or by one race.
    static std::vector<RacerProfile*> GetChampionshipResultList();
    static std::vector<RacerProfile*> GetSingleChampionshipResultList(int race);

    // All results, to be kept elsewhere. Riders for whom there is no row keep theirs.
    struct SharedObject {
        std::vector<RacerProfile::Results> profiles;
    };
    static SharedObject ToSharedObject();
    static void FromSharedObject(const SharedObject& object);

    inline static std::vector<RacerLevelTime> racerLevelTimes;
};
