// The game's own sprites and font, and a window to draw them in, for tests that look at pictures.
#pragma once
#include <gtest/gtest.h>

#include <cstdlib>

#include "platform/Stage.h"
#include "render/TextPackage/BitmapFonts.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/Preparing.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpu.h"
#include "shell/ScreenSize.h"

class LoadedArt : public testing::Test {
protected:
    static void SetUpTestSuite() {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        ASSERT_TRUE(Stage::Open("test", 800, 512)) << Stage::Problem();
        ScreenSize::Calculate(Stage::Width(), Stage::Height());
        gpu::InitOnce([] {});
        Preparing::Modify();
        for (const PreparingObject& entry : Preparing::GetPreparingList())
            Preparing::DoPreparingObject(entry);
        TexturePages::Create();
        TexturePages::LoadGraphicObjectsForPreparing();
    }

    static void TearDownTestSuite() {
        GraphicObjects::InitOnce();
        TexturePages::InitOnce();
        gpu::UseDevice(nullptr);
        Stage::Close();
    }

    template <class Draw>
    static Bitmap Picture(const Draw& draw) {
        gpu::StartRender();
        gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
        gpu::SetCurrentShader("colormul");
        draw();
        gpu::EndRender();
        return gpu::gpuContext->ReadBack();
    }

    void TearDown() override {
        if (!HasFailure()) return;
        const std::string name = testing::UnitTest::GetInstance()->current_test_info()->name();
        gpu::gpuContext->ReadBack().SavePng(name + ".png");
    }
};
