/*
 * Keeps the backdrop object at the camera and draws its picture in copies side by side, as many as
 * the screen's width needs. InitBackground hooks both steps onto the object, and the table at the
 * end offers the init functions by name.
 */
#include "physics/terrain/Backdrop.h"

#include <cmath>

#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/gpu.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

void UpdateBackground(GameObj& go) {
    go.xpos = Game::camera.x;
    go.ypos = Game::camera.y;
}

void RenderBackground(GameObj& go) {
    if (EngineDebug::mobileTest1 || !Game::backDOF->gpuTexture) return;
    go.camZ = 0;
    const double width = Game::backDOF->sourceRect.width, left = Game::camera.x;
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    // The first copy starts at the last multiple of the width that isn't right of the camera: 1000
    // for a width of 500 and a camera at 1200.
    for (double x = std::floor(left / width) * width; x < left + Defs::displayarea_w + 1; x += width)
        go.RenderDispObjFrameAt(x, 0, Game::backDOF);
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
}

void InitPolyLayer(GameObj& go) {
    go.renderFunction = [] {};
}

}  // namespace

void InitBackground(GameObj& go) {
    go.NeverClip();
    go.renderFunction = [&go] { RenderBackground(go); };
    go.updateFunction = [&go] { UpdateBackground(go); };
    go.xpos = go.ypos = 0;
}

void RenderPhysObj_Generic(const GameObj& go) {
    go.RenderDispObjNormally();
}

const InitFunctions backdropFunctions{{"InitBackground", InitBackground}, {"InitPolyLayer", InitPolyLayer}};
