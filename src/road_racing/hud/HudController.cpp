/*
 * Runs the HUD page. InitScreenUIX opens it, fits it to the road or the side view and sets the
 * areas that answer to touch; Update then writes the player's state into its nodes, Render draws
 * it and ExitScreenUIX closes it. They share pageInst, which is null while no page is open, and
 * Update and Render then do nothing. Nodes are looked up by name at each use.
 */
#include "road_racing/hud/HudController.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/PauseMenu.h"
#include "modes2d/bike/SidePlayer.h"
#include "objects/GameObj.h"
#include "road_racing/hud/HudBars.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"

namespace {

Rectangle GetTouchArea(const UIX_Instance* button) {
    constexpr double reach = 60;
    // A page without the button yields an empty rectangle.
    return button ? HudController::GetUnitRectFromScreenCircle(button->x, button->y, reach) : Rectangle{};
}

// Like the helpers below, accepts the null that Node returns while no page is open.
void SetVisible(UIX_Instance* node, bool visible) {
    if (node) node->visible = visible;
}

void SetFrame(UIX_Instance* node, double frame) {
    if (node) node->frame = frame;
}

void SetText(UIX_Instance* node, std::string_view text) {
    if (node) node->SetText(text);
}

void Turn(UIX_Instance* node, double degrees) {
    if (!node) return;
    node->rot = degrees;
    // The node keeps its matrix, so a new angle would not show until the cache is cleared.
    node->ClearMatrixCache();
}

int GetPlace() {
    if (Game::isRoadGame) return Game_Tollander::GetCurrentPlayerPosition();
    // Beyond the line the final place counts, whatever playerRacePosition does afterwards.
    return GameVars::crossedLine ? GameVars::playerFinalPosition : GameVars::playerRacePosition;
}

}  // namespace

HudController Game::hudController;

UIX_Instance* HudController::Node(std::string_view name) const {
    return pageInst ? pageInst->Child(name) : nullptr;
}

void HudController::InitScreenUIX() {
    if (!hudEnabled) return;
    // The index counts from 0 and the pages from 1: index 0 opens page_hud_mobile_1.
    pageInst =
        UIX::StartPage_Overlay("page_hud_mobile_" + std::to_string(GameVars::CurrentControlLayoutIndex + 1));
    if (UIX_Instance* bar = Node("nitro.bar")) bar->renderFunction = RenderNitroBarCB;
    UIX::AddAnimatedButton(Node("buttonPause"), ButtonPausePressed);
    UIX::AddAnimatedButton(Node("buttonRetry"), ButtonRestartPressed);
    UIX::AddAnimatedSFXMuteButton(Node("buttonMuteSFX"));
    // Has to come before InitSideView, which shows some of these again. The clock stays hidden
    // until SetTime.
    for (const char* name : {"helpControls", "helpControlsTurbo", "place.clock", "buttonTilt",
                             "buttonReverse", "buttonLeft", "buttonRight"})
        SetVisible(Node(name), false);
    gotPickupTimer = 0;
    gotPickupCT = {};

    // These areas must be set before InitSideView, which copies those of nitro and brake.
    GameVars::touchRect_Accel = GetTouchArea(Node("buttonAccel"));
    GameVars::touchRect_Decel = GetTouchArea(Node("buttonDecel"));
    GameVars::touchRect_Nitro = GetTouchArea(Node("buttonNitro1"));
    if (!Game::isRoadGame) InitSideView();

    helpTimer = int(5 * Defs::fps);
    pageInst->gameObjects.AddInstance(Node("countdown")).InitCountdown();
    pageInst->gameObjects.AddInstance(Node("instruction")).InitHudInstruction();
    pageInst->gameObjects.Update();
}

// The nitro's button jumps, and the brake's leans.
void HudController::InitSideView() {
    // Both are copied while touchRect_Decel is still the brake's; InitCarPads may move that one to
    // the reverse button further down.
    GameVars::touchRect_Jump = GameVars::touchRect_Nitro;
    GameVars::touchRect_Tilt = GameVars::touchRect_Decel;
    // Without a SidePlayer the player drives a car.
    const bool rides = SidePlayer::Find() != nullptr;
    SetVisible(Node("place"), GameVars::racerList.size() > 1);
    SetVisible(Node("progress"), GameVars::endFlagGO != nullptr);
    for (const char* name : {"nitro", "buttonTiltInfo"}) SetVisible(Node(name), false);
    for (const char* name : {"buttonNitro1", "buttonTilt", "buttonDecel"}) SetVisible(Node(name), rides);
    if (!rides) InitCarPads();
    if (UIX_Instance* countdown = Node("countdown")) {
        countdown->y = Defs::displayarea_h * 0.75;  // the player is in the middle
        countdown->ClearMatrixCache();
    }
    if (UIX_Instance* hint = Node("instruction")) hint->frame = rides ? 0 : 1;
}

// One thumb has both pedals, the other steers.
void HudController::InitCarPads() {
    GameVars::touchRect_Decel = GetTouchArea(Node("buttonReverse"));
    GameVars::touchRect_Left = GetTouchArea(Node("buttonLeft"));
    GameVars::touchRect_Right = GetTouchArea(Node("buttonRight"));
    for (const char* name : {"buttonReverse", "buttonLeft", "buttonRight"}) SetVisible(Node(name), true);
}

void HudController::ExitScreenUIX() {
    if (!hudEnabled) return;
    UIX::StopPage_Overlay();
    pageInst = nullptr;
    MouseControl::Reset();
}

void HudController::Update() {
    // Several methods below use playerGO unchecked, so this test must stay in front of them.
    if (!hudEnabled || !pageInst || !GameVars::playerGO || EngineDebug::mobileTest3) return;
    UpdateKeyPresses();
    UpdateGotPickup();
    SetPosition();
    UpdateSpeedo();
    UpdateDistanceMeter();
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
    // The 1.0 in the list prevents a division by 0 and leaves dim colours as they are: (2, 1, 0.5)
    // becomes (1, 0.5, 0.25), but (0.4, 0.2, 0) does not change.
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
    // Sways by 5 degrees to either side, once in about 63 ticks.
    Turn(hint, 5 * std::cos(0.1 * Game::levelTimer));
    SetVisible(hint, helpTimer > 0);
}

void HudController::SetPosition() {
    constexpr int lastShown = 7;
    // A ninth place shows frame 7 as well.
    SetFrame(Node("place.position"), std::min(GetPlace(), lastShown));
}

void HudController::UpdateNitro() {
    constexpr double perTick = 0.05, both = 2;  // hidden for one unit, shown for the other
    const GameObj& player = *GameVars::playerGO;
    UIX_Instance* charging = Node("nitro.charging");
    SetVisible(charging, player.isGainingTurboFromKnees);
    if (player.isGainingTurboFromKnees) SetFrame(charging, Utils::RandBetweenInt(0, 3));

    const bool isFull = player.turboChargeLevel >= 1;
    // The phase moves on only while the charge is full. At 0.05 a tick the button is hidden for
    // about 20 ticks, then shown for 20. With less charge it stays visible.
    if (isFull) nitroFrame += perTick;
    if (nitroFrame >= both) nitroFrame = 0;
    SetVisible(Node("buttonNitro1"), !isFull || nitroFrame >= 1);
}

void HudController::UpdateSpeedo() {
    constexpr double fullScale = 3;
    const double from = Vars::GetVarAsNumber("speedoMinAng"), to = Vars::GetVarAsNumber("speedoMaxAng");
    const GameObj& player = *GameVars::playerGO;
    if (Game::isRoadGame) {
        // Nitro counts here too: a zvel of 1 and a turboVel of 0.5 put the needle halfway to 3.
        Turn(Node("needle"), Utils::ScaleTo(from, to, 0, fullScale, player.zvel + player.turboVel));
        Turn(Node("needleTurbo"), Utils::ScaleToPreLimit(from, to, 0, CarData::turboMaxVel, player.turboVel));
        return;
    }
    constexpr double fastest = 1100;  // pixels a second, with all upgrades and nitro
    const SidePlayer* bike = SidePlayer::Find();
    // For a bike only the horizontal part counts, so a jump or a fall does not move the needle; a
    // car's speed is taken in all directions.
    const double speed =
        bike ? std::abs(player.GetBodyLinearVelocity(0).x) : Length(player.GetBodyLinearVelocity(0));
    Turn(Node("needle"), Utils::ScaleToPreLimit(from, to, 0, fastest, speed));
    // A car passes 0 here, so its second needle rests at the lowest angle.
    Turn(Node("needleTurbo"),
         Utils::ScaleToPreLimit(from, to, 0, Vars::GetVarAsNumber("harnside_nitrospeed_b"),
                                bike ? bike->extraTopSpeed : 0));
}

void HudController::UpdateDistanceMeter() {
    constexpr double start = 270, finish = 10;
    UIX_Instance* marker = Node("progress.player");
    if (!marker) return;
    marker->x = 0;
    const GameObj& player = *GameVars::playerGO;
    // The road is measured by z, the side view by x. The marker climbs as y falls from 270 to 10,
    // and halfway it stands at 140.
    marker->y = Game::isRoadGame
                    ? Utils::ScaleTo(start, finish, GameVars::StartCheckpointZ, GameVars::FinalCheckpointZ,
                                     player.zpos)
                    : Utils::ScaleToPreLimit(start, finish, GameVars::startX, GameVars::endX, player.xpos);
    marker->ClearMatrixCache();
}

void HudController::Render() {
    // Only the drawing stops: Update does not look at screenshotMode or mode_NoHud.
    if (hudEnabled && pageInst && !Game::screenshotMode && !EngineDebug::IsSet(EngineDebug::mode_NoHud))
        pageInst->RenderWithoutReset();
}

void HudController::SetTime(int ticks) {
    // Leaves its result in the strings of Utils, so they have to be read before anything calls it
    // again.
    Utils::CounterToMinutesSecondsMilisecondsString(std::max(ticks, 0));
    SetVisible(Node("place.clock"), true);
    SetText(Node("place.time1"), Utils::minutesString);
    SetText(Node("place.time2"), Utils::secondsString);
    SetText(Node("place.time3"), Utils::miliString);
}

void HudController::InitHealthBar() {
    // InitScreenUIX wires only the nitro bar, so the health bar needs this call as well, and with
    // the page open, or Node finds nothing.
    if (UIX_Instance* bar = Node("health.bar")) bar->renderFunction = RenderHealthBarCB;
}

void HudController::SetTiltControlMarkerPos(double x) {
    UIX_Instance* marker = Node("buttonTilt");
    if (!marker) return;
    marker->x = x;
    marker->ClearMatrixCache();
}

void HudController::ButtonRestartPressed(UIX_Instance&) {
    Game::RestartLevel();
}

void HudController::ButtonMenuPressed() {
    if (!PauseMenu::IsPaused()) PauseMenu::Pause();
}

Rectangle HudController::GetUnitRectFromScreenCircle(double x, double y, double radius) {
    // A circle of radius 60 at (100, 200) becomes a square with its corner at (40, 140) and sides
    // of 120, which is then turned into units.
    return GetUnitRectFromScreenRect(x - radius, y - radius, 2 * radius, 2 * radius);
}
