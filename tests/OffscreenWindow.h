// A window that nobody sees, for tests that look at pictures. A test that fails leaves what it drew last as a
// PNG of its name.
#pragma once
#include <gtest/gtest.h>

#include <cstdlib>

#include "core/ScreenSize.h"
#include "platform/Stage.h"
#include "render/gpu.h"

class OffscreenWindow : public testing::Test {
protected:
    static void Open(int width, int height) {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        ASSERT_TRUE(Stage::Open("test", width, height)) << Stage::Problem();
        ScreenSize::Calculate(Stage::Width(), Stage::Height());
        gpu::InitOnce([] {});
    }
    static void TearDownTestSuite() {
        gpu::UseDevice(nullptr);
        Stage::Close();
    }

    void TearDown() override {
        if (!HasFailure()) return;
        const std::string name = testing::UnitTest::GetInstance()->current_test_info()->name();
        gpu::gpuContext->ReadBack().SavePng(name + ".png");
    }
};
