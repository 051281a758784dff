/*
 * Keeps missions as a tree: a mission owns its levels, and a level owns its objectives and three
 * records, one for each difficulty. Questions about a level are answered by going through its
 * objectives. Saving writes only flags and results, without names or counts, so the same tree must
 * be built before a record is read into it.
 */
#include "MissionPackage/Mission.h"

#include <algorithm>

#include "MissionPackage/MissionType.h"
#include "core/ByteArray.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "level/Levels.h"

void MissionObjective::Init(std::string_view newName, std::string_view newType, double newValue) {
    name = newName;
    type = newType;
    value = newValue;
    isComplete = false;
}

bool MissionObjective::TestPass() const {
    return type == MissionType::FINISH || type == MissionType::HEALTH || type == MissionType::JUMPS ||
           type == MissionType::TIME;
}

std::string_view MissionObjective::Update() const {
    return TestFail() ? MissionResult::FAIL : MissionResult::NONE;
}

std::string_view MissionObjective::GetTypeName() const {
    return MissionType::GetTypeName(type);
}

void MissionLevel::AddObjective(std::string_view objectiveName, std::string_view type, double value) {
    // Adding may move the objectives in memory, so a pointer from GetObjective is good only until
    // the next call.
    objectives.emplace_back().Init(objectiveName, type, value);
}

MissionObjective* MissionLevel::GetObjective(int index) {
    return index >= 0 && index < int(objectives.size()) ? &objectives[size_t(index)] : nullptr;
}

void MissionLevel::SetTimes(double easy, double medium, double hard) {
    int difficulty = 0;
    // Difficulties 0, 1 and 2 in turn. At 30 ticks a second, 2.5 seconds become 75 ticks.
    for (double seconds : {easy, medium, hard})
        GetMissionLevelData(difficulty++).time = ToInt(Defs::fps * seconds);
}

bool MissionLevel::TestPass() const {
    // A level without objectives passes.
    return std::ranges::all_of(objectives, &MissionObjective::TestPass);
}

std::string_view MissionLevel::Update() const {
    for (const MissionObjective& objective : objectives)
        if (objective.Update() == MissionResult::FAIL) return MissionResult::FAIL;
    return MissionResult::NONE;
}

// Writes 14 flags and 3 results in a fixed order. Times and best scores aren't saved.
// FromByteArray must read in exactly this order, so change both together.
void MissionLevel::ToByteArray(ByteArray& record) const {
    record.WriteBoolean(newlyAvailable);
    record.WriteBoolean(complete);
    for (const MissionLevelData& data : levelDifficultyData) {
        for (bool flag : {data.available, data.newlyAvailable, data.passed, data.played})
            record.WriteBoolean(flag);
        record.WriteInt(data.result);
    }
}

void MissionLevel::FromByteArray(ByteArray& record) {
    newlyAvailable = record.ReadBoolean();
    complete = record.ReadBoolean();
    for (MissionLevelData& data : levelDifficultyData) {
        for (bool* flag : {&data.available, &data.newlyAvailable, &data.passed, &data.played})
            *flag = record.ReadBoolean();
        data.result = record.ReadInt();
    }
}

MissionLevel& Mission::AddLevel(std::string_view title, std::string_view levelName) {
    // In a deque, adding at the end leaves earlier levels where they are, so the returned
    // reference stays good while more are added.
    MissionLevel& level = missionLevels.emplace_back();
    level.name = title;
    level.levelName = levelName;
    return level;
}

int Mission::currentLevelsUnlockedNum() const {
    int unlocked = 0;
    // Closed stages before the last open one count too: with 1, 2 and 4 open the result is 4. With
    // none open it is 0.
    for (size_t i = 0; i < missionLevels.size(); ++i)
        if (const Level* level = Levels::GetLevelById(missionLevels[i].levelName); level && level->available)
            unlocked = int(i) + 1;
    return unlocked;
}

void Mission::ToByteArray(ByteArray& record) const {
    record.WriteBoolean(available);
    record.WriteBoolean(newlyAvailable);
    for (const MissionLevel& level : missionLevels) level.ToByteArray(record);
}

void Mission::FromByteArray(ByteArray& record) {
    available = record.ReadBoolean();
    newlyAvailable = record.ReadBoolean();
    // The record doesn't say how many levels it holds; the mission must have as many as when it
    // was written.
    for (MissionLevel& level : missionLevels) level.FromByteArray(record);
}
