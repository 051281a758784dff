// Builds the missions: twelve of rising difficulty, each a time trial on every one of the twelve stages.
#pragma once
#include <string>
#include <string_view>
#include <vector>

class Mission;
class MissionLevel;

class MissionData {
public:
    // Fills the empty list of Missions, and opens the first. Seeds the seeded random numbers.
    static void Init();

    // Adds a level of the current difficulty with one objective. `levelName` is the stage's id.
    static MissionLevel& AddTimeTrial(Mission& mission, std::string_view levelName, double value,
                                      int opponentIndex);

    static int GetRandomOpponent();  // a seeded pick from the racers

    inline static std::vector<int> currentAvailableLevels, currentAvailableRacers;  // their indices
    inline static double currentDifficulty = 0;                                     // 0 to 1

private:
    static void AddRandomMissions();

public:
    // Dormant: nothing in the game calls these.
    //
    // As AddTimeTrial, for the other kinds of races.
    static MissionLevel& AddRace(Mission& mission, std::string_view levelName, double value,
                                 int numOpponents);
    static MissionLevel& AddHeadToHead(Mission& mission, std::string_view levelName, int opponentIndex);
    static MissionLevel& AddPickups(Mission& mission, std::string_view levelName, double value,
                                    int opponentIndex);
    static MissionLevel& AddNoWalls(Mission& mission, std::string_view levelName, double value,
                                    int opponentIndex);

    static std::string GetRandomLevelID();  // a seeded pick from the levels
    static int GetNumberOfOpponents() { return int(currentAvailableRacers.size()); }
};
