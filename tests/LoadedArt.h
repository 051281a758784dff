// The game's own sprites and font, and a window to draw them in, for tests that look at pictures.
#pragma once
#include "OffscreenWindow.h"
#include "render/TextPackage/BitmapFonts.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/Preparing.h"
#include "render/TexturePackage/TexturePages.h"

class LoadedArt : public OffscreenWindow {
protected:
    static void SetUpTestSuite() {
        // A failed ASSERT leaves only Open itself; this wrapper makes the setup stop as well,
        // before anything uses a missing device.
        ASSERT_NO_FATAL_FAILURE(Open(800, 512));
        Preparing::Modify({});
        // Every entry of the list is prepared before the pages are created, and the sprites are
        // loaded last.
        for (const PreparingObject& entry : Preparing::GetPreparingList())
            Preparing::DoPreparingObject(entry);
        TexturePages::Create();
        TexturePages::LoadGraphicObjectsForPreparing();
    }

    static void TearDownTestSuite() {
        // Sprites and pages go while the device still exists. The base's function is hidden by
        // this one and must be called by name.
        GraphicObjects::InitOnce();
        TexturePages::InitOnce();
        OffscreenWindow::TearDownTestSuite();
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
};
