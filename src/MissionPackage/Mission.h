// A mission: the stages it leads through and what it asks for on each.
#pragma once
#include <string>
#include <vector>

struct MissionObjective {
    std::string type;  // one of MissionType's names
    double value = 0;
    bool isComplete = false;
};

class MissionLevel {
public:
    // None when the level has no such objective.
    MissionObjective* GetObjective(int index);

    std::string levelName;  // the stage's id in the level list
    std::vector<MissionObjective> objectives;
};

class Mission {
public:
    // How many stages the player has come to: those in front of the last one that is open, and that one.
    int GetCurrentLevelsUnlockedNum() const;

    std::vector<MissionLevel> missionLevels;
    bool available = false;
};
