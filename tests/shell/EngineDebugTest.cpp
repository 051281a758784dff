#include "shell/EngineDebug.h"

#include <gtest/gtest.h>

#include "RecordedGpu.h"
#include "core/Utils.h"
#include "shell/Game.h"

class EngineDebugTest : public testing::Test {
protected:
    void SetUp() override { Game::usedebug = EngineDebug::useTimers = true; }
    void TearDown() override { Game::usedebug = EngineDebug::useTimers = false; }
};

TEST_F(EngineDebugTest, ListsTheTimersOfAFrame) {
    EngineDebug::StartTimers();
    EngineDebug::StartTimer("road");
    EngineDebug::StartTimer("road");
    EngineDebug::EndTimer("road");
    EngineDebug::EndTimer("render");  // nothing started it
    EngineDebug::StopTimers();
    EngineDebug::CreateGetTimerStrings();
    EXPECT_TRUE(EngineDebug::GetTimerString(0).starts_with("total : "));
    for (int line : {1, 2}) EXPECT_TRUE(EngineDebug::GetTimerString(line).starts_with("road : "));
    for (int line : {-1, 3, 9, 10}) EXPECT_EQ(EngineDebug::GetTimerString(line), "");

    for (int i = 0; i < 12; ++i) EngineDebug::StartTimer("more");
    EngineDebug::CreateGetTimerStrings();
    EXPECT_TRUE(EngineDebug::GetTimerString(14).starts_with("more : "));
}

TEST_F(EngineDebugTest, TimesNothingInTheShippedGame) {
    Game::usedebug = false;
    EngineDebug::StartTimers();
    EngineDebug::CreateGetTimerStrings();
    Game::usedebug = true;
    EngineDebug::InitOnce();
    EngineDebug::CreateGetTimerStrings();
    EXPECT_EQ(EngineDebug::GetTimerString(0), "");
}

TEST_F(EngineDebugTest, OutlinesAreDrawnForDevelopersOnly) {
    const RecordedGpu device;
    for (bool developer : {true, false}) {
        Game::usedebug = developer;
        gpu::StartRender();
        Utils::RenderDotLine(0, 0, 100, 0, 50, 0xFFFF0000);
        Utils::RenderCircle(50, 50, 20, 0xFF00FF00);
        gpu::EndRender();
        size_t corners = 0;
        for (const auto& draw : device->draws) corners += draw.corners.size();
        EXPECT_EQ(corners, developer ? 150u * 6 : 0u);
    }
}
