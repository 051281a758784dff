// The order of the racers: their places on the road, and those that the finish has frozen. 0 leads.
#pragma once
#include <vector>

#include "game/RacerProfile.h"

class GameObj;

class Game_Tollander {
public:
    // The start grid fills the list anew for each level: the rivals from the front on, then the player.
    static void ResetRacerList() { racerList.clear(); }
    static void AddToRacerList(GameObj& racer) { racerList.push_back(&racer); }
    static void ResetAllCarsTouched();  // by the player

    // Gives every racer its place. The finish line freezes: the places and the race clock of that moment
    // become the racers' final ones.
    static void CalculateRacePositions(bool freeze = false);

    // The player's; -1 when the player isn't in the race.
    static int GetCurrentPlayerPosition();
    static int GetFinalPlayerPosition();

    inline static std::vector<GameObj*> racerList;
    inline static std::vector<GameObj*> currentPositions, finalPositions;  // the leader first

    static void InitRacerProfiles();
    static const RacerProfile& GetRacerProfile(int index) { return racerProfiles.at(size_t(index)); }
    inline static std::vector<RacerProfile> racerProfiles;  // the player's is the first
};
