// A mission: the stages it leads through and what it asks for on each.
#pragma once
#include <array>
#include <deque>
#include <string>
#include <string_view>
#include <vector>

class ByteArray;

struct MissionObjective {
    void Init(std::string_view newName, std::string_view newType, double newValue);

    std::string name;
    std::string type;  // one of MissionType's names
    double value = 0;
    bool isComplete = false;

    // Dormant: nothing in the game calls these.
    //
    // The type alone decides: finish, health, jumps and time pass, and none fails.
    bool TestPass() const;
    bool TestFail() const { return false; }
    std::string_view Update() const;  // a MissionResult

    std::string_view GetTypeName() const;
    std::string GetHudString() const { return ""; }
};

// How a level stands at one difficulty, for MissionLevel's dormant functions.
struct MissionLevelData {
    bool available = false, newlyAvailable = false, passed = false, played = false;
    int result = 0;
    int time = 0, bestTime = 999999999;  // ticks
    int bestScore = 0;
};

class MissionLevel {
public:
    void AddObjective(std::string_view objectiveName, std::string_view type, double value);
    MissionObjective* GetObjective(int index);  // none when the level has no such objective

    std::string name;
    std::string levelName;  // the stage's id in the level list
    int opponentIndex = 0, numOpponents = 0;
    double difficultyLevel = 0;  // 0 to 1
    bool newlyAvailable = false, complete = false;
    std::vector<MissionObjective> objectives;

    // Dormant: nothing in the game calls these.
    MissionLevelData& GetMissionLevelData(int difficulty) {
        return levelDifficultyData.at(size_t(difficulty));
    }
    void SetTimes(double easy, double medium, double hard);  // in seconds
    std::array<MissionLevelData, 3> levelDifficultyData;

    bool TestPass() const;            // every objective does
    std::string_view Update() const;  // MissionResult::FAIL as soon as one does

    void ToByteArray(ByteArray& record) const;
    void FromByteArray(ByteArray& record);
};

class Mission {
public:
    MissionLevel& AddLevel(std::string_view title, std::string_view levelName = "");

    // How many stages the player has come to: those in front of the last one that is open, and that one.
    int currentLevelsUnlockedNum() const;

    int index = 0;
    std::string id, name, description;
    std::deque<MissionLevel> missionLevels;
    bool available = false, newlyAvailable = false;
    int currentRacersUnlockedNum = 0;

    // Dormant: nothing in the game calls these.
    void ToByteArray(ByteArray& record) const;
    void FromByteArray(ByteArray& record);

    bool newLevelUnlockedForThis = false, newRacerUnlockedForThis = false;
    int newLevelUnlockedIndex = 0, newRacerUnlockedIndex = 0;
};
