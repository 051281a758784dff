// What a level shows in a display frame.
#include <algorithm>

#include "core/Utils.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/hud/HudController.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpu.h"
#include "render/gpuBatch.h"
#include "render/gpuPostProcess.h"
#include "road_racing/GameRoad.h"
#include "road_racing/player/PlayerStates.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"

namespace {

void CoverWith(const char* spriteName, double strength) {
    if (DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(spriteName))
        gpuPostProcess::ApplyEffect_Texture_ColorMult(sprite->GetTexture(0), 1, 1, 1, strength);
}

// A driver may finish its programs only when it first draws with them, which takes several frames. So that no
// first nitro waits for it, the first picture of a race has the effects in it, unseen.
void RehearseEffects() {
    static bool isRehearsed = false;
    if (isRehearsed || !gpuBatch::IsFrameOpen()) return;
    isRehearsed = true;
    gpuPostProcess::ApplyEffect_ColorMult(0, 0, 0, 0);
    CoverWith("overlay_turbo", 0);
}

// One at a time lies over the picture: the glow and rush of nitro, the slipstream, or a pickup's tint.
void RenderEffect() {
    const GameObj* player = GameVars::playerGO;
    const HudController& hud = Game::hudController;
    if (Game::levelState != Game::levelState_Play || !player) return;
    if (player->IsTurboActive()) {
        const double strength = Utils::ScaleToPreLimit(0, 1, 0, CarData::turboMaxVel, player->turboVel);
        gpuPostProcess::ApplyEffect_ColorMult(1, 0.5, 0, 0.3 * strength);
        CoverWith("overlay_turbo", strength);
    } else if (player->draftingAlpha > 0) {
        CoverWith("overlay_drafting", 0.5 + 0.5 * player->draftingAlpha);
    } else if (hud.gotPickupTimer > 0 && player->state != playerState_Explode) {
        const ColorTransform& tint = hud.gotPickupCT;
        gpuPostProcess::ApplyEffect_ColorMult(
            tint.redMultiplier, tint.greenMultiplier, tint.blueMultiplier,
            hud.gotPickupAlphaMax * hud.gotPickupTimer / hud.gotPickupTimerMax);
    }
}

// Steps through the texture pages, and lays the one that it has come to over the picture.
void RenderTexturePage(int step, double width, double height) {
    int& shownPage = Game::currentDisplayTexture;
    if (step != 0) {
        shownPage = std::max(shownPage + step, -1);
        if (shownPage >= int(TexturePages::pages.size())) shownPage = -1;
        Utils::print("texture page ", shownPage);
    }
    if (shownPage < 0) return;
    gpu::SetCurrentShader("normal");
    gpu::RenderRectangle(TexturePages::GetTexture(shownPage), 0, 0, width, height);
    gpu::SetCurrentShader("colormul");
}

// In play, T and Y step on and back.
void RenderTexturePage() {
    constexpr int side = 512;
    const int step = KeyReader::PressedOnPage(KeyReader::KEY_T) - KeyReader::PressedOnPage(KeyReader::KEY_Y);
    RenderTexturePage(step, side, side);
}

void StartFrame() {
    gpu::StartRender();
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_SOLID);
    gpu::SetCurrentShader("normal");
}

void FinishFrame() {
    gpu::EndRender();
    EngineDebug::StopTimers();
    EngineDebug::CreateGetTimerStrings();
}

}  // namespace

void Game::Render() {
    if (gameState == gameState_Walkthrough) return RenderWalkthrough();
    if (!IsLevelRunning()) return;
    StartFrame();
    if (isRoadGame) {
        Render_RoadGame();
    } else {
        RenderSideView();
        RenderTexturePage();
        hudController.Render();
    }
    FinishFrame();
}

// The objects of a road can be drawn only with it.
void Game::RenderWalkthrough() {
    StartFrame();
    if (isRoadGame)
        GameRoad::Render();
    else
        RenderSideView();
    RenderTexturePage(usedebug && KeyReader::PressedOnPage(KeyReader::KEY_T), 640, 480);
    FinishFrame();
}

void Game::Render_RoadGame() {
    GameRoad::Render();
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    RehearseEffects();
    RenderEffect();
    gpu::SetCurrentShader("colormul");
    hudController.RenderBendArrows();
    UpdateScreenShake();
    RenderTexturePage();
    hudController.Render();
}
