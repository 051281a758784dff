// The HUD over a side-view level, for a bike or for the car of a parking lot.
#include <algorithm>
#include <cmath>

#include "UIPackage/UIX.h"
#include "core/PointMath.h"
#include "core/SpeedDial.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/hud/HudNodes.h"
#include "modes2d/bike/SidePlayer.h"
#include "objects/GameObj.h"
#include "shell/MultiTouchHandler.h"

using namespace HudNodes;

namespace {

// Where the fingers ride, or drive.
std::vector<Rectangle> GetPads() {
    using Pads = GameVars;
    if (SidePlayer::Find()) return {Pads::touchRect_Accel, Pads::touchRect_Jump, Pads::touchRect_Tilt};
    return {Pads::touchRect_Accel, Pads::touchRect_Decel, Pads::touchRect_Left, Pads::touchRect_Right};
}

}  // namespace

// The nitro's button jumps, and the brake's leans.
void HudController::InitSideView() {
    GameVars::touchRect_Jump = GameVars::touchRect_Nitro;
    GameVars::touchRect_Tilt = GameVars::touchRect_Decel;
    const bool rides = SidePlayer::Find() != nullptr;
    SetVisible(Node("place"), GameVars::racerList.size() > 1);
    SetVisible(Node("progress"), GameVars::endFlagGO != nullptr);
    for (const char* name : {"buttonNitro1", "buttonTilt", "buttonDecel"}) SetVisible(Node(name), rides);
    if (!rides) InitCarPads();
    SetFrame(Node("instruction"), rides ? 0 : 1);
}

// One thumb has both pedals, the other steers.
void HudController::InitCarPads() {
    GameVars::touchRect_Decel = GetTouchArea(Node("buttonReverse"));
    GameVars::touchRect_Left = GetTouchArea(Node("buttonLeft"));
    GameVars::touchRect_Right = GetTouchArea(Node("buttonRight"));
    for (const char* name : {"buttonReverse", "buttonLeft", "buttonRight"}) SetVisible(Node(name), true);
}

void HudController::SetTiltControlMarkerPos(double x) {
    UIX_Instance* marker = Node("buttonTilt");
    if (!marker) return;
    marker->x = x;
    marker->ClearMatrixCache();
}

// A mouse works no pad, and so can reach what lies beneath.
bool HudController::TakesPress(Point place) const {
    const auto isHeld = [place](const Rectangle& pad) {
        return pad.Contains(place) && MultiTouchHandler::TestAreaDown(pad);
    };
    return (pageInst && pageInst->FindButtonAt(place)) || std::ranges::any_of(GetPads(), isHeld);
}

HudController::Readings HudController::ReadSideView() {
    // Pixels a second, at the number that the tuning gives an angle for; nitro downhill drives beyond it.
    constexpr double tunedSpeed = 1100;
    constexpr double endOfDial = double(SpeedDial::lastNumber) / SpeedDial::tunedNumber;
    const GameObj& player = *GameVars::playerGO;
    const SidePlayer* bike = SidePlayer::Find();
    const Point velocity = player.GetBodyLinearVelocity(0);
    const double fullNitro = Vars::GetVarAsNumber("harnside_nitrospeed_b");
    return {.place = GameVars::crossedLine ? GameVars::playerFinalPosition : GameVars::playerRacePosition,
            .speed = std::min((bike ? std::abs(velocity.x) : Length(velocity)) / tunedSpeed, endOfDial),
            .turbo = Utils::ScaleToPreLimit(0, 1, 0, fullNitro, bike ? bike->extraTopSpeed : 0),
            .way = Utils::ScaleToPreLimit(0, 1, GameVars::startX, GameVars::endX, player.xpos)};
}
