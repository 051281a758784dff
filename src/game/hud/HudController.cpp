/*
 * Opens the HUD's page for a level, feeds it once a tick and lets it go at the end. InitScreenUIX
 * wires the buttons, stores the touch areas in GameVars and starts the page's own objects. Update
 * then gathers one Readings value, from the race or from the side view, and passes it on to the
 * place, the needles and the distance marker. Node finds the parts by name and gives null while no
 * page is open, which the HudNodes helpers accept. Once ExitScreenUIX has cleared pageInst, Update
 * and Render do nothing until the next opening.
 */
#include "game/hud/HudController.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "core/SpeedDial.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/PauseMenu.h"
#include "game/hud/HudBars.h"
#include "game/hud/HudNodes.h"
#include "objects/GameObj.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"

using namespace HudNodes;

HudController Game::hudController;

UIX_Instance* HudController::Node(std::string_view name) const {
    return pageInst ? pageInst->Child(name) : nullptr;
}

void HudController::InitScreenUIX() {
    if (!hudEnabled) return;
    // The layout index counts from 0 and the page names from 1, so index 0 opens
    // page_hud_mobile_1.
    pageInst =
        UIX::StartPage_Overlay("page_hud_mobile_" + std::to_string(GameVars::CurrentControlLayoutIndex + 1));
    if (UIX_Instance* bar = Node("nitro.bar")) bar->renderFunction = RenderNitroBarCB;
    UIX::AddAnimatedButton(Node("buttonPause"), ButtonPausePressed);
    UIX::AddAnimatedButton(Node("buttonRetry"), ButtonRestartPressed);
    UIX::AddAnimatedSFXMuteButton(Node("buttonMuteSFX"));
    for (const char* name : {"helpControls", "helpControlsTurbo", "place.clock", "buttonTilt",
                             "buttonReverse", "buttonLeft", "buttonRight"})
        SetVisible(Node(name), false);
    gotPickupTimer = 0;
    gotPickupCT = {};

    // Each area is a square around the button's centre, and an empty rectangle if the page lacks
    // the button. These lines must come before InitSideView, which copies the nitro and brake
    // areas for jumping and leaning.
    GameVars::touchRect_Accel = GetTouchArea(Node("buttonAccel"));
    GameVars::touchRect_Decel = GetTouchArea(Node("buttonDecel"));
    GameVars::touchRect_Nitro = GetTouchArea(Node("buttonNitro1"));
    if (!Game::isRoadGame) InitSideView();

    // Five seconds in ticks; only UpdateHelpKeys counts them down, and so only in a road game.
    helpTimer = int(5 * Defs::fps);
    pageInst->gameObjects.AddInstance(Node("countdown")).InitCountdown();
    pageInst->gameObjects.AddInstance(Node("instruction")).InitHudInstruction();
    pageInst->gameObjects.Update();
}

void HudController::ExitScreenUIX() {
    if (!hudEnabled) return;
    UIX::StopPage_Overlay();
    pageInst = nullptr;
    MouseControl::Reset();
}

void HudController::Update() {
    // ReadRace, ReadSideView and UpdateNitro use playerGO without a check of their own and rely on
    // this one.
    if (!hudEnabled || !pageInst || !GameVars::playerGO || EngineDebug::mobileTest3) return;
    UpdateKeyPresses();
    UpdateGotPickup();
    const Readings readings = Game::isRoadGame ? ReadRace() : ReadSideView();
    SetPosition(readings);
    UpdateSpeedo(readings);
    UpdateDistanceMeter(readings);
    // Kept from the side view, where InitSideView has set the nitro button's visibility once;
    // UpdateNitro would overwrite it on each tick.
    if (Game::isRoadGame) {
        UpdateHelpKeys();
        UpdateNitro();
    }
    pageInst->gameObjects.Update();
}

void HudController::UpdateKeyPresses() {
    if (KeyReader::Pressed(KeyReader::KEY_P)) ButtonMenuPressed();
    if (KeyReader::Pressed(KeyReader::KEY_R)) Game::RestartLevel();
}

// The brightest channel becomes 1: the picture is to light up, but not to turn white.
void HudController::StartGotPickup(double red, double green, double blue) {
    // The 1.0 avoids a division by zero for black and leaves colours alone whose channels are all
    // below 1. So 200, 100, 0 becomes 1, 0.5, 0.
    const double brightest = std::max({red, green, blue, 1.0});
    gotPickupCT = {red / brightest, green / brightest, blue / brightest};
    gotPickupTimer = gotPickupTimerMax;
}

void HudController::UpdateGotPickup() {
    if (gotPickupTimer > 0) --gotPickupTimer;
}

void HudController::UpdateHelpKeys() {
    if (helpTimer > 0) --helpTimer;
    UIX_Instance* hint = Node("buttonTiltInfo");
    // Sways up to 5 degrees to either side, once in about 63 ticks.
    Turn(hint, 5 * std::cos(0.1 * Game::levelTimer));
    SetVisible(hint, helpTimer > 0);
}

HudController::Readings HudController::ReadRace() {
    const GameObj& player = *GameVars::playerGO;
    return {.place = GameVars::playerFinishedRace ? Game_Tollander::GetFinalPlayerPosition()
                                                  : Game_Tollander::GetCurrentPlayerPosition(),
            .speed = player.GetSpeed() / SpeedDial::tunedSpeed,
            .turbo = Utils::ScaleToPreLimit(0, 1, 0, CarData::turboMaxVel, player.turboVel),
            .way = Utils::ScaleTo(0, 1, GameVars::StartCheckpointZ, GameVars::FinalCheckpointZ, player.zpos)};
}

void HudController::SetPosition(const Readings& readings) {
    constexpr int lastShown = 7;
    // Places beyond 7 share its frame: place 12 shows frame 7.
    SetFrame(Node("place.position"), std::min(readings.place, lastShown));
}

void HudController::UpdateSpeedo(const Readings& readings) {
    const double from = Vars::GetVarAsNumber("speedoMinAng"), to = Vars::GetVarAsNumber("speedoMaxAng");
    Turn(Node("needle"), Utils::ScaleBetween(from, to, readings.speed));
    Turn(Node("needleTurbo"), Utils::ScaleBetween(from, to, readings.turbo));
}

void HudController::UpdateDistanceMeter(const Readings& readings) {
    constexpr double start = 270, finish = 10;
    UIX_Instance* marker = Node("progress.player");
    if (!marker) return;
    marker->x = 0;
    // Halfway, at 0.5, the marker stands at 140.
    marker->y = Utils::ScaleBetween(start, finish, readings.way);
    // Position was written directly, so the cached matrix has to go, or the marker would be drawn
    // where it was.
    marker->ClearMatrixCache();
}

void HudController::UpdateNitro() {
    constexpr double perTick = 0.05, both = 2;  // hidden for one unit, shown for the other
    const GameObj& player = *GameVars::playerGO;
    UIX_Instance* charging = Node("nitro.charging");
    SetVisible(charging, player.isGainingTurboFromKnees);
    if (player.isGainingTurboFromKnees) SetFrame(charging, Utils::RandBetweenInt(0, 3));

    const bool isFull = player.turboChargeLevel >= 1;
    // The phase grows only while the tank is full: about 20 ticks hidden, then 20 shown. Otherwise
    // it stands still and the button stays visible, and the next full tank resumes from there.
    if (isFull) nitroFrame += perTick;
    if (nitroFrame >= both) nitroFrame = 0;
    SetVisible(Node("buttonNitro1"), !isFull || nitroFrame >= 1);
}

void HudController::Render() {
    if (hudEnabled && pageInst && !Game::screenshotMode && !EngineDebug::IsSet(EngineDebug::mode_NoHud))
        pageInst->RenderWithoutReset();
}

void HudController::ButtonRestartPressed(UIX_Instance&) {
    Game::RestartLevel();
}

void HudController::ButtonMenuPressed() {
    // A second press changes nothing, so neither the button nor the P key ends a pause here.
    if (!PauseMenu::IsPaused()) PauseMenu::Pause();
}

Rectangle HudController::GetUnitRectFromScreenCircle(double x, double y, double radius) {
    // The square around the circle, so its corners count too: centre 100, 400 with radius 60 gives
    // 40, 340 and sides of 120.
    return GetUnitRectFromScreenRect(x - radius, y - radius, 2 * radius, 2 * radius);
}
