/*
 * Enters stages on a device that records textures and draws, and checks that moving through a
 * stage changes nothing in the set of textures. Both tests bring the game to the title, enter each
 * stage by an immediate transition, copy the texture set and compare it again after the view has
 * moved along. The stage that comes first also comes last, so a page that an earlier stage left
 * behind shows up in the counts.
 */
#include "objects/Camera.h"
#include "online/WholeGame.h"
#include "race/TestRace.h"
#include "stages/ShippedStages.h"

namespace {

using StagePages = WholeGame;

TEST_F(StagePages, AreOnTheGpuBeforeTheStartAndMakeRoomForTheNextStage) {
    auto recording = std::make_unique<RecordingDevice>();
    // Taken before the move, because recording is null afterwards.
    const RecordingDevice& device = *recording;
    gpu::UseDevice(std::move(recording));
    Start();
    ASSERT_TRUE(Reaches("title"));

    std::vector<size_t> counts;
    for (const int stage : {0, 4, 6, 11, 0}) {
        Levels::currentIndex = Missions::currentMissionLevelIndex = stage;
        UI::StartTransitionImmediate("gamescreen");
        // A copy: a reference would follow later loads and always compare equal.
        const std::set<unsigned> ready = device.textures;
        for (int z = 300; z < ShippedStages::finish - 100; z += 150) {
            TestRace::PutBike(0, z, 1);
            Frames(1);
            ASSERT_FALSE(device.draws.empty());
        }
        EXPECT_EQ(device.textures, ready) << "stage " << stage + 1;
        counts.push_back(ready.size());
    }
    EXPECT_EQ(counts.back(), counts.front());
}

TEST_F(StagePages, OfTheSideViewAreThereBeforeTheStartToo) {
    auto recording = std::make_unique<RecordingDevice>();
    const RecordingDevice& device = *recording;
    gpu::UseDevice(std::move(recording));
    Game::UseSideView();
    Start();
    ASSERT_TRUE(Reaches("title"));

    constexpr double longestTrack = 32000;
    std::vector<size_t> counts;
    for (const int level : {4, 0, 9, 4}) {  // a parking lot, a race and a puzzle
        Levels::currentIndex = level;
        UI::StartTransitionImmediate("gamescreen");
        const std::set<unsigned> ready = device.textures;
        Frames(1);
        // Only the camera moves here, through 40 views that are 800 apart.
        for (Game::camera.x = 0; Game::camera.x < longestTrack; Game::camera.x += 800) Game::Render();
        ASSERT_FALSE(device.draws.empty());
        EXPECT_EQ(device.textures, ready) << "level " << level + 1;
        counts.push_back(ready.size());
    }
    EXPECT_EQ(counts.back(), counts.front());
}

}  // namespace
