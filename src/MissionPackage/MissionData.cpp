/*
 * Builds the game's missions: twelve, each with the same twelve stages as time trials of 60
 * seconds. Opponents are drawn from a generator with a fixed seed, so they come out alike each
 * time as long as the draws keep their number and order. currentDifficulty is set for each mission
 * before its levels are added, because AddLevel reads it from there. Init then opens the first
 * mission and marks its first three levels as new.
 */
#include "MissionPackage/MissionData.h"

#include "MissionPackage/MissionType.h"
#include "MissionPackage/Missions.h"
#include "core/Utils.h"

namespace {

constexpr int seed = 12345678;
constexpr int numberOfMissions = 12, levelsOfMission = 12;
constexpr int newLevelsAtFirst = 3;
constexpr double timeTrialSeconds = 60;

MissionLevel& AddLevel(Mission& mission, std::string_view levelName, std::string_view type, double value,
                       int opponentIndex) {
    MissionLevel& level = mission.AddLevel("1", levelName);
    level.AddObjective("", type, value);
    level.difficultyLevel = MissionData::currentDifficulty;
    level.opponentIndex = opponentIndex;
    return level;
}

int Pick(const std::vector<int>& choices) {
    // Both bounds can be drawn: five choices give an index from 0 to 4. The list must not be
    // empty, or at() throws.
    return choices.at(size_t(Utils::RandBetweenInt_Seeded(0, int(choices.size()) - 1)));
}

// With one type in the pool there is nothing to deal, but the opponents follow from the numbers that are
// drawn after these.
void ShuffleObjectiveTypes() {
    constexpr int rounds = 50;
    Utils::Texts pool{std::string(MissionType::RR_TIMETRIAL)};
    for (int round = 0; round < rounds; ++round) Utils::ShuffleStringList_Seeded(pool);
}

}  // namespace

void MissionData::Init() {
    Missions::addMissionIndex = 0;
    AddRandomMissions();
    Mission& first = Missions::GetMission(0);
    first.available = first.newlyAvailable = true;
    // The index isn't checked, so the first mission needs at least newLevelsAtFirst levels.
    for (size_t i = 0; i < newLevelsAtFirst; ++i) first.missionLevels[i].newlyAvailable = true;
}

void MissionData::AddRandomMissions() {
    // Must come before the shuffling and every draw, or the opponents would depend on what was
    // drawn earlier.
    Utils::RandSetSeed(seed);
    ShuffleObjectiveTypes();
    currentAvailableLevels = {0};
    currentAvailableRacers = {1, 2, 3, 4, 5};
    for (int number = 0; number < numberOfMissions; ++number) {
        // Rises evenly from 0 to 1: mission 0 gets 0, mission 6 gets 6 / 11, about 0.55, and
        // mission 11 gets 1. Without the cast, integer division would give 0 for all but the last.
        currentDifficulty = number / double(numberOfMissions - 1);
        Mission& mission = Missions::AddMission(std::to_string(number), std::to_string(number), "");
        for (int stage = 1; stage <= levelsOfMission; ++stage)
            AddTimeTrial(mission, std::to_string(stage), timeTrialSeconds, GetRandomOpponent());
    }
}

MissionLevel& MissionData::AddRace(Mission& mission, std::string_view levelName, double value,
                                   int numOpponents) {
    // A race has no single opponent, hence the -1; numOpponents says how many there are.
    MissionLevel& level = AddLevel(mission, levelName, MissionType::RR_RACE, value, -1);
    level.numOpponents = numOpponents;
    return level;
}

MissionLevel& MissionData::AddHeadToHead(Mission& mission, std::string_view levelName, int opponentIndex) {
    return AddLevel(mission, levelName, MissionType::RR_HEADTOHEAD, 1, opponentIndex);
}

MissionLevel& MissionData::AddTimeTrial(Mission& mission, std::string_view levelName, double value,
                                        int opponentIndex) {
    return AddLevel(mission, levelName, MissionType::RR_TIMETRIAL, value, opponentIndex);
}

MissionLevel& MissionData::AddPickups(Mission& mission, std::string_view levelName, double value,
                                      int opponentIndex) {
    return AddLevel(mission, levelName, MissionType::RR_PICKUPS, value, opponentIndex);
}

MissionLevel& MissionData::AddNoWalls(Mission& mission, std::string_view levelName, double value,
                                      int opponentIndex) {
    return AddLevel(mission, levelName, MissionType::RR_NOWALLS, value, opponentIndex);
}

std::string MissionData::GetRandomLevelID() {
    // The list counts levels from 0 but their ids start at 1, so an entry of 0 gives "1".
    return std::to_string(Pick(currentAvailableLevels) + 1);
}

int MissionData::GetRandomOpponent() {
    return Pick(currentAvailableRacers);
}
