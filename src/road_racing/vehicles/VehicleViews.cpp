// Which picture of a vehicle is seen. The pictures show left sides; a right side is the mirrored left.
#include <algorithm>
#include <cmath>
#include <utility>

#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "road_racing/GameRoad.h"
#include "road_racing/player/PlayerStates.h"
#include "road_racing/vehicles/VehicleSprites.h"
#include "shell/Game.h"

namespace {

constexpr double playerLeanSteps = 7;  // to either side

int Round(double value) {
    return ToInt(RoundHalfUp(value));
}

void StepLeanOfPlayer(GameObj& bike) {
    const double share = CarData::maxTurnVel > 0 ? std::clamp(bike.xvel / CarData::maxTurnVel, -1.0, 1.0) : 0;
    bike.xx = Utils::MoveNumberAtoB(bike.xx, Round(share * playerLeanSteps), 1);
}

void StepToward(GameObj& vehicle, double wanted, double step) {
    const bool isNew = std::exchange(vehicle.preRenderCallBackFirstTime, false);
    vehicle.xx = isNew ? wanted : Utils::MoveNumberAtoB(vehicle.xx, wanted, step);
}

// How far a vehicle is seen from the side: positive when it is left of the camera, and more so the nearer.
double GetView(const GameObj& vehicle, const char* factorName) {
    const double aside = Game::camera.x - vehicle.xpos, ahead = std::max(vehicle.zpos - Game::camera.z, 0.0);
    return aside / (ahead + 1) * Vars::GetVarAsNumber(factorName);
}

}  // namespace

// 7 is upright, 0 all the way to the right.
void BikePlayer_PreRenderCallback(GameObj& vehicle) {
    StepLeanOfPlayer(vehicle);
    vehicle.frame = playerLeanSteps - vehicle.xx;
}

void Player_PreRenderCallback(GameObj& vehicle) {
    constexpr double upright = 15;
    if (vehicle.state == playerState_Ride) StepLeanOfPlayer(vehicle);
    vehicle.frame = upright - std::abs(vehicle.xx);
    vehicle.xflip = vehicle.xx <= 0;
}

// Each view has nine frames of lean about a middle one.
void Bike_PreRenderCallback(GameObj& vehicle) {
    constexpr double fullLeanBend = 0.1, leanSteps = 4;
    constexpr int viewSteps = 7;
    const double bend = GameRoad::road.GetRoadChangeX(vehicle.zpos);
    const int wanted =
        Round(Utils::ScaleToPreLimit(leanSteps, -leanSteps, -fullLeanBend, fullLeanBend, bend));
    StepToward(vehicle, wanted, 0.2);

    const double view = Utils::LimitNumber(-1, 1, GetView(vehicle, "airender_xoffset_mul_bike"));
    const auto step = size_t(viewSteps + ToInt(view * viewSteps));
    const int lean = Round(std::clamp(vehicle.xx, -leanSteps, leanSteps));
    const int middle = GameVars::camoffsetMidFrames[size_t(GameVars::angleframes[step])];
    vehicle.xflip = GameVars::anglexflips[step] != 0;
    vehicle.frame = middle + (vehicle.xflip ? -lean : lean);
}

void AIRacer_PreRenderCallback(GameObj& vehicle) {
    constexpr int viewSteps = 8;
    const double nearness =
        Utils::ScaleToPreLimit(1, Vars::GetVarAsNumber("airender_zoffset_mul"), 0,
                               Vars::GetVarAsNumber("airender_zoffset_max"), vehicle.zpos - Game::camera.z);
    const double view =
        (Game::camera.x - vehicle.xpos) * nearness * Vars::GetVarAsNumber("airender_xoffset_mul");
    const auto step = size_t(viewSteps + Round(Utils::LimitNumber(-viewSteps, viewSteps, view)));
    vehicle.xflip = GameVars::caskell_ai_anglexflips[step] != 0;
    vehicle.frame = GameVars::caskell_ai_angleframes[step];
}

// A racing car shows more of its side while it swerves.
void Car_PreRenderCallback(GameObj& vehicle) {
    constexpr double viewSteps = 9, swerveSteps = 5, framesPerKind = 10;
    double view = GetView(vehicle, "airender_xoffset_mul") * viewSteps;
    if (vehicle.name == "airacer" && vehicle.xvelMax > 0)
        view += vehicle.xvel / vehicle.xvelMax * swerveSteps;
    StepToward(vehicle, Round(Utils::LimitNumber(-viewSteps, viewSteps, view)), 1);
    vehicle.xflip = vehicle.xx <= 0;
    vehicle.frame = std::abs(vehicle.xx) + vehicle.carType * framesPerKind;
}
