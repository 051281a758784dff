// What a level shows in a display frame.
#include <algorithm>

#include "core/Utils.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpu.h"
#include "render/gpuPostProcess.h"
#include "road_racing/hud/BendArrows.h"
#include "road_racing/GameRoad.h"
#include "road_racing/hud/HudController.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"

namespace {

// Nitro makes the picture glow, and its edges rush past.
void RenderNitro() {
    const GameObj* player = GameVars::playerGO;
    if (Game::levelState != Game::levelState_Play || !player || !player->IsTurboActive()) return;
    const double strength = Utils::ScaleToPreLimit(0, 1, 0, CarData::turboMaxVel, player->turboVel);
    gpuPostProcess::ApplyEffect_ColorMult(1, 0.5, 0, 0.3 * strength);
    if (DisplayObj* rush = GraphicObjects::GetDisplayObjByName("overlay_turbo"))
        gpuPostProcess::ApplyEffect_Texture_ColorMult(rush->GetTexture(0), 1, 1, 1, strength);
}

// T and Y look through the texture pages, over the picture.
void RenderTexturePage() {
    int& shownPage = Game::currentDisplayTexture;
    const int step = KeyReader::PressedOnPage(KeyReader::KEY_T) - KeyReader::PressedOnPage(KeyReader::KEY_Y);
    if (step != 0) {
        shownPage = std::max(shownPage + step, -1);
        if (shownPage >= int(TexturePages::pages.size())) shownPage = -1;
        Utils::print("texture page ", shownPage);
    }
    if (shownPage < 0) return;
    constexpr int side = 512;
    gpu::SetCurrentShader("normal");
    gpu::RenderRectangle(TexturePages::GetTexture(shownPage), 0, 0, side, side);
    gpu::SetCurrentShader("colormul");
}

}  // namespace

void Game::Render() {
    if (!IsLevelRunning()) return;
    gpu::StartRender();
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    gpu::SetCurrentShader("normal");
    Render_RoadGame();
    gpu::EndRender();
    EngineDebug::StopTimers();
    EngineDebug::CreateGetTimerStrings();
}

void Game::Render_RoadGame() {
    EngineDebug::StartTimer("road");
    GameRoad::Render();
    EngineDebug::EndTimer("road");
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    RenderNitro();
    gpu::SetCurrentShader("colormul");
    if (GameVars::playerGO) BendArrows::Render(GameVars::playerGO->zpos);
    UpdateScreenShake();
    RenderTexturePage();
    HudController::Render();
}
