#include "road_racing/hud/HudController.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "UIPackage/UIX.h"
#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/pages/UIX_PageInstance.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/PauseMenu.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"

namespace {

// The square around a touch button in which a finger counts.
Rectangle GetTouchArea(const UIX_Instance* button) {
    constexpr double reach = 60;
    if (!button) return {};
    return {button->x - reach, button->y - reach, 2 * reach, 2 * reach};
}

void SetVisible(UIX_Instance* node, bool visible) {
    if (node) node->visible = visible;
}

void SetFrame(UIX_Instance* node, double frame) {
    if (node) node->frame = frame;
}

void Turn(UIX_Instance* node, double degrees) {
    if (!node) return;
    node->rot = degrees;
    node->ClearMatrixCache();
}

bool IsNitroFull() {
    return GameVars::playerGO->turboChargeLevel >= 1;
}

// The nitro bar is cut off at the level of the tank; a full one blinks.
void RenderNitroBar(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform&) {
    if (!GameVars::playerGO || !node.component || !node.component->dobj) return;
    const bool blinks = IsNitroFull() && !GameVars::playerGO->IsTurboActive() && (GameVars::raceTimer & 16);
    const double level = std::clamp(GameVars::playerGO->turboChargeLevel, 0.0, 1.0);
    node.component->dobj->RenderFunctionAtMatrix3D(
        frame + blinks, matrix, [level](const Matrix3D& place, DisplayObjFrame& picture) {
            const Point corner = place.Apply(0, 0);
            gpu::RenderRectangle(picture.gpuTexture, corner.x, corner.y, picture.sourceRect.width * level,
                                 picture.sourceRect.height, picture.u0, picture.v0,
                                 picture.u0 + (picture.u1 - picture.u0) * level, picture.v1);
        });
}

}  // namespace

void HudController::InitForLevel() {
    pageInst =
        UIX::StartPage_Overlay("page_hud_mobile_" + std::to_string(GameVars::CurrentControlLayoutIndex + 1));
    UIX_PageInstance& page = *pageInst;
    if (UIX_Instance* bar = page.Child("nitro.bar")) bar->renderFunction = RenderNitroBar;
    UIX::AddAnimatedButton(page.Child("buttonPause"), [](UIX_Instance&) { PauseMenu::Pause(); });
    UIX::AddAnimatedButton(page.Child("buttonRetry"), [](UIX_Instance&) { Game::RestartLevel(); });
    UIX::AddAnimatedSFXMuteButton(page.Child("buttonMuteSFX"));
    SetVisible(page.Child("helpControls"), false);
    SetVisible(page.Child("helpControlsTurbo"), false);

    helpTimer = int(5 * Defs::fps);
    page.gameObjects.AddInstance(page.Child("countdown")).InitCountdown();
    page.gameObjects.AddInstance(page.Child("instruction")).InitHudInstruction();

    GameVars::touchRect_Accel = GetTouchArea(page.Child("buttonAccel"));
    GameVars::touchRect_Decel = GetTouchArea(page.Child("buttonDecel"));
    GameVars::touchRect_Nitro = GetTouchArea(page.Child("buttonNitro1"));
    page.gameObjects.Update();
}

void HudController::ExitForLevel() {
    UIX::StopPage_Overlay();
    pageInst = nullptr;
    MouseControl::Reset();
}

void HudController::Update() {
    if (!pageInst || !GameVars::playerGO || EngineDebug::mobileTest[3]) return;
    UpdateKeys();
    if (UIX_Instance* hint = pageInst->Child("buttonTiltInfo")) {
        Turn(hint, 5 * std::cos(0.1 * Game::levelTimer));
        hint->visible = --helpTimer > 0;
    }
    SetFrame(pageInst->Child("place.position"), std::min(Game_Tollander::GetCurrentPlayerPosition(), 7));
    UpdateClock();
    UpdateNitro();
    UpdateNeedles();
    UpdateProgress();
    pageInst->gameObjects.Update();
}

void HudController::UpdateKeys() {
    if (KeyReader::Pressed(KeyReader::KEY_P)) PauseMenu::Pause();
    if (KeyReader::Pressed(KeyReader::KEY_R)) Game::RestartLevel();
}

void HudController::UpdateClock() {
    const int ticks = GameVars::raceTimer / 2;  // the race clock counts every tick twice
    Utils::CounterToMinutesSecondsMilisecondsString(ticks);
    const std::pair<const char*, const std::string&> parts[] = {{"place.time1", Utils::minutesString},
                                                                {"place.time2", Utils::secondsString},
                                                                {"place.time3", Utils::miliString}};
    for (const auto& [node, text] : parts)
        if (UIX_Instance* part = pageInst->Child(node)) part->SetText(text);
}

void HudController::UpdateNitro() {
    UIX_Instance* charging = pageInst->Child("nitro.charging");
    SetVisible(charging, GameVars::playerGO->isGainingTurboFromKnees);
    SetFrame(charging, Utils::RandBetweenInt(0, 3));

    constexpr double perTick = 0.05, both = 2;  // hidden for one unit, shown for the other
    bool shown = true;
    if (IsNitroFull()) {
        nitroFrame += perTick;
        if (nitroFrame >= both) nitroFrame = 0;
        shown = nitroFrame >= 1;
    }
    SetVisible(pageInst->Child("buttonNitro1"), shown);
}

void HudController::UpdateNeedles() {
    constexpr double fullScale = 3;
    const double from = Vars::GetVarAsNumber("speedoMinAng"), to = Vars::GetVarAsNumber("speedoMaxAng");
    const GameObj& player = *GameVars::playerGO;
    Turn(pageInst->Child("needle"), Utils::ScaleTo(from, to, 0, fullScale, player.zvel + player.turboVel));
    const double most = CarData::turboMaxVel;
    Turn(pageInst->Child("needleTurbo"),
         most > 0 ? Utils::ScaleToPreLimit(from, to, 0, most, player.turboVel) : from);
}

void HudController::UpdateProgress() {
    constexpr double start = 270, finish = 10;
    UIX_Instance* marker = pageInst->Child("progress.player");
    if (!marker) return;
    marker->x = 0;
    marker->y = Utils::ScaleTo(start, finish, GameVars::StartCheckpointZ, GameVars::FinalCheckpointZ,
                               GameVars::playerGO->zpos);
    marker->ClearMatrixCache();
}

void HudController::Render() {
    if (pageInst && !Game::screenshotMode && !EngineDebug::IsSet(EngineDebug::mode_NoHud))
        pageInst->RenderWithoutReset();
}
