/*
 * Works out shaking and roll from the player's acceleration, speed and lean. The values are
 * static, so without InitOnce a race would begin with those of the one before.
 */
#include "road_racing/hud/Dash.h"

#include <algorithm>
#include <cmath>

#include "core/Ease.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"

namespace {

double GetTilt(const char* largestName, const char* powerName) {
    if (!GameVars::playerGO) return 0;
    const double lean = GameVars::playerGO->tilt;
    const int kind = GameVars::playerCarType;
    // Eased without its sign, which the next line puts back, so both sides follow the same curve.
    const double eased = Ease::Power_Out(std::abs(lean), Vars::GetVarAsNumberAt(powerName, kind));
    return std::clamp(lean < 0 ? -eased : eased, -1.0, 1.0) * Vars::GetVarAsNumberAt(largestName, kind);
}

}  // namespace

void Dash::InitOnce() {
    playerZacc = playerToZacc = dashBob = wheelsBob = 0;
    dashColorTransform = {};
}

void Dash::Update() {
    constexpr double fullShakeSpeed = 0.6;
    if (!GameVars::playerGO) return;
    const GameObj& player = *GameVars::playerGO;
    // Speeding up and braking are each measured against a limit of their own.
    playerToZacc = player.zacc / (player.zacc >= 0 ? CarData::maxAccel : CarData::decel);
    playerZacc = Utils::MoveNumberAtoB(playerZacc, playerToZacc, 0.1);

    // A speed of 0.3 is half of 0.6, which keeps both bobs between -0.5 and 0.5.
    const double shake = Utils::ScaleToPreLimit(0, 1, 0, fullShakeSpeed, player.GetSpeed());
    dashBob = Utils::RandBetweenFloat(-shake, shake);
    wheelsBob = Utils::RandBetweenFloat(-shake, shake);
}

double Dash::GetScreenTilt() {
    return GetTilt("screenTilt", "screenTiltPower");
}

double Dash::GetDashTilt() {
    return GetTilt("dashTilt", "dashTiltPower");
}
