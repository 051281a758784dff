// The order of the racers: their places on the road, and those that the finish has frozen. 0 leads.
// Who they are, and what they have won, stands in Championship.
#pragma once
#include <vector>

#include "game/progression/Championship.h"

class BendArrow;
class GameObj;
struct BendArrowMark;

class Game_Tollander : public Championship {
public:
    // The start grid fills the list anew for each level: the rivals from the front on, then the player.
    static void ResetRacerList() { racerList.clear(); }
    static void AddToRacerList(GameObj& racer) { racerList.push_back(&racer); }

    static void ResetAllCarsTouched();  // by the player

    // Gives every racer its place. The finish line freezes: the places and the race clock of that moment
    // become the racers' final ones.
    static void CalculateRacePositions(bool freeze = false);

    // Works out rubberBandAISpeedOffset. Call once a tick.
    static void UpdatePlayerRacePositionStuff();

    // The player's; -1 when the player isn't in the race.
    static int GetCurrentPlayerPosition();
    static int GetFinalPlayerPosition();

    // The road's bends for ten laps, each with its arrow (road_racing/hud/BendArrows.cpp). The first finds
    // them when a level starts; the second, once a tick, follows which one comes next.
    static void InitBendArrows();
    static void UpdateBendArrows();
    static std::vector<BendArrowMark> bendArrowPositions;
    static std::vector<BendArrow> bendArrowGOs;
    inline static int bendArrowNext = 0;

    inline static std::vector<GameObj*> racerList;
    inline static std::vector<GameObj*> currentPositions, finalPositions;  // the leader first
    // Where the player lies between the last racer, 0, and the leader, 1. Alone, the player leads.
    inline static double rubberBandAISpeedOffset = 0;
    static constexpr int numAIRacers = 32;  // the field over which rivals' top speeds are spread

    // Dormant: nothing in the game calls these.

    // Whether the player has touched every rival since the reset.
    static bool AreAllCarsTouched();
};
