#include "road_racing/AICarPackage/AiCarSportBikeRacer.h"

#include <algorithm>
#include <cmath>

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarType.h"

void AiCarSportBikeRacer::Init(GameObj& vehicle) {
    AICarBase::Init(vehicle);
    vehicle.SetupCarFrames_SportBike();
    vehicle.carColorIndex = Utils::RandBetweenInt(0, GameVars::GetNumColors() - 1);
    Utils::SetColorTransformFromIntArray(vehicle.carCT,
                                         GameVars::GetColorRGBArrayByIndex(vehicle.carColorIndex));
}

void AiCarSportBikeRacer::Update() {
    const double oldX = go->xpos;
    go->oldxpos = go->xpos;
    go->oldzpos = go->zpos;
    UpdateChangeLane();
    UpdateSpeedChange();
    go->zpos += go->zvel;
    CheckInFront(oldX);
    go->UpdateRoadBarrier();
    go->UpdateCarYvel();
    go->UpdateSolidEdge();
}

void AiCarSportBikeRacer::UpdateSpeedChange() {
    if (--speedChangeTimer <= 0) ChoosePace();
    const double change =
        Utils::ScaleBetween(CarData::racerAccelMin, CarData::racerAccelMax, go->racer_skill);
    go->zvel = Utils::MoveNumberAtoB(go->zvel, toZvel, change);
}

// The best rides the stage in its time, the weakest needs some seconds more; and nobody rides evenly.
void AiCarSportBikeRacer::ChoosePace() {
    const auto seconds = [](const char* name) { return ToInt(Vars::GetVarAsNumber(name) * Defs::fps); };
    speedChangeTimer = Utils::RandBetweenInt(seconds("airacer_random_spread_change_time_1"),
                                             seconds("airacer_random_spread_change_time_2"));
    const double distance = GameVars::FinalCheckpointZ - GameVars::StartCheckpointZ;
    const double best = std::max(GameVars::raceTimerMax, 1);
    const double slowest = best + seconds("airacer_totaltime_spread_seconds");
    const double pace = Utils::ScaleBetween(distance / slowest, distance / best, go->racer_skill);
    const double spread = Vars::GetVarAsNumber("airacer_random_spread_zvel");
    toZvel = pace * Vars::GetVarAsNumber("airacer_zvel_totaltime_modifier") +
             Utils::RandBetweenFloat(-spread, spread);
}

// Moves a lane aside for traffic just ahead.
void AiCarSportBikeRacer::CheckInFront(double oldX) {
    constexpr double reach = 40, halfWidth = 300;
    constexpr int pause = int(3 * Defs::fps);
    if (noCheckInFrontTimer > 0) {
        --noCheckInFrontTimer;
        return;
    }
    for (const GameObj* other : GameVars::allVehicleList) {
        const double ahead = other->zpos - go->oldzpos;
        const bool isTraffic =
            other->isRacer && other->aiCarType && other->aiCarType->aiCarClassName == "AiCarTraffic";
        if (!other->active || !isTraffic || ahead <= 0 || ahead >= reach ||
            std::abs(other->xpos - oldX) >= halfWidth)
            continue;
        ForceChangeLane(oldX < other->xpos ? -1 : 1, pause);
        noCheckInFrontTimer = pause;
    }
}
