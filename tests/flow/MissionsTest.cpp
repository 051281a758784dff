// The table of missions.
#include "MissionPackage/Missions.h"

#include <gtest/gtest.h>

#include "MissionPackage/MissionData.h"
#include "MissionPackage/MissionType.h"
#include "core/ByteArray.h"

TEST(Missions, AreTheSameAtEveryStart) {
    // ClearAll has to leave twelve missions, not an empty table. The second turn would find more
    // than twelve if it added to those already there.
    for (int start = 0; start < 2; ++start) {
        Missions::ClearAll();
        std::vector<int> opponents;
        for (const MissionLevel& level : Missions::GetMission(0).missionLevels)
            opponents.push_back(level.opponentIndex);
        EXPECT_EQ(opponents, (std::vector{1, 1, 2, 2, 2, 3, 1, 4, 2, 2, 2, 2}));
        ASSERT_EQ(Missions::GetNumMissions(), 12);
        EXPECT_EQ(Missions::GetMission(11).index, 11);
        EXPECT_EQ(Missions::GetMission(11).missionLevels[0].difficultyLevel, 1);
        EXPECT_EQ(Missions::GetHighestAvailableMission()->index, 0);
    }
}

TEST(Missions, EveryStageIsATimeTrial) {
    Missions::InitOnce();
    for (int stage = 0; stage < 12; ++stage) {
        Missions::currentMissionLevelIndex = stage;
        EXPECT_EQ(Missions::GetCurrentMissionLevel()->levelName, std::to_string(stage + 1));
        EXPECT_EQ(Missions::GetCurrentMissionLevel()->newlyAvailable, stage < 3);
        EXPECT_EQ(Missions::GetCurrentMissionLevelObjective()->GetTypeName(), "TimeTrial Challenge");
    }
    Missions::currentMissionLevelIndex = 12;
    EXPECT_EQ(Missions::GetCurrentMissionLevelObjective(), nullptr);
}

TEST(Missions, EachBuilderSetsItsMode) {
    Mission mission;
    // The calls follow the order of the mode indices, because the loop expects level i to have
    // mode i. The race keeps -1 as its opponent, although it was given 3 and 7.
    MissionData::AddRace(mission, "1", 3, 7);
    MissionData::AddHeadToHead(mission, "2", 4);
    MissionData::AddTimeTrial(mission, "3", 60, 4);
    MissionData::AddNoWalls(mission, "4", 60, 4);
    MissionData::AddPickups(mission, "5", 60, 4);
    for (int i = 0; i < 5; ++i) {
        MissionLevel& level = mission.missionLevels[size_t(i)];
        EXPECT_EQ(MissionType::GetIndex(level.GetObjective(0)->type), i);
        EXPECT_EQ(level.opponentIndex, i == 0 ? -1 : 4);
        EXPECT_FALSE(level.TestPass());
    }
    EXPECT_EQ(MissionType::GetIndex(MissionType::FINISH), -1);
    MissionLevel& plain = mission.AddLevel("plain");
    // This type has no mode index, and its objective passes with nothing played, unlike the five
    // above.
    plain.AddObjective("", MissionType::FINISH, 0);
    EXPECT_TRUE(plain.TestPass());
}

TEST(Missions, EveryFourthLevelOpensTheNext) {
    Missions::InitOnce();
    // Levels count from 0, so 7 is an eighth level and opens the next mission, while 5 opens none.
    // Level 3 of the last mission is a fourth level too, but no mission follows. The answers are 0
    // for no next mission, 1 for one still closed and 2 for an open one.
    EXPECT_EQ(Missions::UnlockNextLevel(0, 5), 1);
    EXPECT_EQ(Missions::UnlockNextLevel(11, 3), 0);
    EXPECT_FALSE(Missions::GetNextMission()->available);
    for (bool isNews : {true, false}) {
        EXPECT_EQ(Missions::UnlockNextLevel(0, 7), 2);
        EXPECT_EQ(Missions::GetHighestAvailableMission()->index, 1);
        // The flag is read and cleared in one step. Opening the mission a second time still
        // answers 2 but must not raise the flag again.
        EXPECT_EQ(std::exchange(Missions::GetMission(1).newlyAvailable, false), isNews);
    }
}

TEST(Missions, ComeBackFromTheirBytes) {
    Missions::InitOnce();
    Missions::currentMissionIndex = 11;
    Missions::GetCurrentMission().missionLevels[11].GetMissionLevelData(2) = {.played = true, .result = 258};
    ByteArray record;
    Missions::ToByteArray(record);
    ASSERT_EQ(record.bytes.size(), 12u + 12 * (2 + 12 * 26));
    // Numbers take four bytes, the highest first: played becomes 0, 0, 0, 1, and 258, which is 256
    // + 2, becomes 0, 0, 1, 2.
    EXPECT_EQ(std::vector<int>(record.bytes.end() - 8, record.bytes.end()),
              (std::vector{0, 0, 0, 1, 0, 0, 1, 2}));

    Missions::ClearAll();
    Missions::FromByteArray(record);
    const MissionLevelData& data = Missions::GetCurrentMission().missionLevels[11].GetMissionLevelData(2);
    EXPECT_TRUE(data.played);
    EXPECT_EQ(data.result, 258);
}
