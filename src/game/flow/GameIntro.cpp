// The first moments of a level: the camera finds the player, and a curtain can open.
#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "shell/Game.h"

namespace {

// Both callers restart the count from zero, so a second call replaces an intro that is still
// running.
void StartIntro(double seconds) {
    GameVars::doingLevelIntro = true;
    GameVars::levelIntroTimer = 0;
    GameVars::levelIntroTimerMax = ToInt(seconds * Defs::fps);
}

}  // namespace

void Game::InitLevelIntro() {
    StartIntro(0.3);
}

void Game::UpdateLevelIntro() {
    if (!GameVars::doingLevelIntro) return;
    // With a maximum of 18 the flag falls on the 18th call. A maximum of 0 ends the intro on the
    // first.
    if (++GameVars::levelIntroTimer >= GameVars::levelIntroTimerMax) GameVars::doingLevelIntro = false;
}

void Game::InitScrollForLevel() {
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    // Replaces the 0.3 seconds that InitLevelIntro has set. Without a player those stay.
    StartIntro(Vars::GetVarAsNumber("camera_intro_time"));
    // Position and target are set alike, so the camera has no way left to travel.
    camera.x = camera.toX = player->xpos;
    camera.y = camera.toY = player->ypos;
    camera.scale = 1;
    InitSteadyCameraForLevel();
    InitShakeCamForLevel();
    InitScreenShake();
}

void Game::RenderOverlay() {
    if (!GameVars::doingLevelIntro) return;
    constexpr uint32_t black = 0xFF000000;
    // Falls from displayarea_h2 to 0 as the timer runs. Halfway, each bar has half that height.
    const double height = Utils::ScaleToPreLimit(Defs::displayarea_h2, 0, 0, GameVars::levelIntroTimerMax,
                                                 GameVars::levelIntroTimer);
    Utils::FillRectangle({0, 0, Defs::displayarea_w, height}, black);
    Utils::FillRectangle({0, Defs::displayarea_h - height, Defs::displayarea_w, height}, black);
}
