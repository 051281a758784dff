#include "road_racing/AICarPackage/AiCarSportBikeRacer.h"

#include <cmath>

#include "core/Defs.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarType.h"
#include "road_racing/AICarPackage/RacerPace.h"
#include "road_racing/vehicles/VehicleSprites.h"

namespace {

bool IsTraffic(const GameObj& vehicle) {
    return vehicle.active && vehicle.isRacer && vehicle.aiCarType->aiCarClassName == "AiCarTraffic";
}

}  // namespace

void AiCarSportBikeRacer::Init(GameObj& vehicle) {
    AICarBase::Init(vehicle);
    SetupCarFrames_SportBike(vehicle);
    DrawAs(vehicle, RenderRoadPlayer, Bike_PreRenderCallback);
    PaintAtRandom();
}

void AiCarSportBikeRacer::Update() {
    TakePosition();
    BeginTick();
    UpdateChangeLane();
    UpdateSpeedChange();
    zpos += zvel;
    CheckInFront();
    EndTick();
}

void AiCarSportBikeRacer::UpdateSpeedChange() {
    if (--speedChangeTimer <= 0) {
        speedChangeTimer = RacerPace::DrawDuration();
        toZvel = RacerPace::DrawSpeed(go->racer_skill, GameVars::raceTimerMax);
    }
    zvel = Utils::MoveNumberAtoB(zvel, toZvel, RacerPace::GetAcceleration(go->racer_skill));
}

// Moves a lane aside for traffic just ahead of where the tick began.
void AiCarSportBikeRacer::CheckInFront() {
    constexpr double reach = 40, halfWidth = 300;
    constexpr int pause = int(3 * Defs::fps);
    if (noCheckInFrontTimer > 0) {
        --noCheckInFrontTimer;
        return;
    }
    for (const GameObj* other : GameVars::allVehicleList) {
        const double ahead = other->zpos - go->zpos, aside = other->xpos - go->xpos;
        if (ahead <= 0 || ahead >= reach || std::abs(aside) >= halfWidth || !IsTraffic(*other)) continue;
        ForceChangeLane(aside > 0 ? -1 : 1, pause);
        noCheckInFrontTimer = pause;
    }
}
