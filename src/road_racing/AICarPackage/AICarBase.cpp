/*
 * Steers one vehicle along lanes and sets its speed, on a position and speed of its own. Init
 * comes first, since the other methods reach the vehicle and its type through the pointers set
 * there. In each tick BeginTick notes the old place, a derived Update moves the driver, and
 * EndTick writes the result to the vehicle. Timers counted in ticks decide when a new random lane
 * or speed is drawn.
 */
#include "road_racing/AICarPackage/AICarBase.h"

#include <algorithm>

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarType.h"
#include "road_racing/AICarPackage/RoadLanes.h"
#include "road_racing/player/PlayerStates.h"
#include "road_racing/vehicles/Hits.h"
#include "road_racing/vehicles/RoadEdges.h"
#include "road_racing/vehicles/VehicleSprites.h"
#include "shell/Game.h"

void AICarBase::Init(GameObj& vehicle) {
    go = &vehicle;
    // Only borrowed: the vehicle keeps the type, which has to last as long as this driver uses it.
    aiCarType = vehicle.aiCarType.get();
    TakePosition();
    zvel = vehicle.zvel;
    carLane = RoadLanes::GetRandomLane();
    InitLaneChange(aiCarType->laneChangeMinTimeSeconds, aiCarType->laneChangeMaxTimeSeconds,
                   aiCarType->laneChangeVelocity, true, aiCarType->laneChangeMaxLanesToChange);
    InitGenericSpeedChange();
    moveOffTimer = ToInt(Defs::fps * Utils::RandBetweenFloat(10, 20));
}

void AICarBase::TakePosition() {
    xpos = go->xpos;
    zpos = go->zpos;
}

void AICarBase::BeginTick() {
    go->ScaleAIVehicle();
    oldzpos = zpos;
}

void AICarBase::EndTick() {
    // The vehicle still has the x of the last tick here, so this must precede the new one. The old
    // z was noted in BeginTick.
    go->oldxpos = go->xpos;
    go->oldzpos = oldzpos;
    go->xpos = xpos;
    go->zpos = zpos;
    go->zvel = zvel;
    // These steps work on the vehicle and not on the driver, so the new position and speed have to
    // be stored first.
    go->UpdateRoadBarrier();
    go->UpdateCarYvel();
    UpdateSolidEdge(*go);
    UpdatePlayerCollideForces(*go);
}

void AICarBase::InitLaneChange(double minSeconds, double maxSeconds, double xvel, bool constant,
                               int maxLanes) {
    carChangeLaneMin = ToInt(minSeconds * Defs::fps);
    carChangeLaneMax = ToInt(maxSeconds * Defs::fps);
    carChangeLaneXvel = xvel;
    changeLaneXmoveMode = constant ? 1 : 0;
    changeLaneMaxLanesToChange = maxLanes;
    // The first change comes after three seconds, whatever the limits say.
    changeLaneTimer = int(3 * Defs::fps);
}

void AICarBase::UpdateChangeLane() {
    if (Game::simpleAI) return;
    const double laneX = RoadLanes::GetLaneXPos(carLane, zpos);
    xpos = changeLaneXmoveMode == 1 ? Utils::MoveNumberAtoB(xpos, laneX, carChangeLaneXvel)
                                    : RoadLanes::EaseToward(xpos, laneX, carChangeLaneXvel);
    // The move above runs in each tick, so the car keeps closing in on its lane while the timer
    // counts.
    if (--changeLaneTimer > 0) return;
    // The range is cut off at the edges of the road: from lane 1 with at most 2 lanes to change,
    // it starts at 0, not -1. It contains the present lane, so a car may stay where it is.
    carLane = Utils::RandBetweenInt(std::max(carLane - changeLaneMaxLanesToChange, 0),
                                    std::min(carLane + changeLaneMaxLanesToChange, RoadLanes::numLanes - 1));
    changeLaneTimer = Utils::RandBetweenInt(carChangeLaneMin, carChangeLaneMax);
}

void AICarBase::ForceChangeLane(int step, int ticks) {
    changeLaneTimer = ticks;
    // Sets only the goal; UpdateChangeLane does the moving. A step past the outermost lane leaves
    // the car in that lane.
    carLane = std::clamp(carLane + step, 0, RoadLanes::numLanes - 1);
}

void AICarBase::InitGenericSpeedChange() {
    speedChangeState = speedChangeTimer = 0;
    toZvel = Utils::RandBetweenFloat(MinSpeed(), MaxSpeed());
}

void AICarBase::UpdateGenericSpeedChange() {
    constexpr double afterTheRace = 2, slowing = 0.01, passed = 5;
    const GameObj& player = *GameVars::playerGO;
    // The order of the cases matters: the end of the race overrules the rest, and moveOffTimer
    // runs only until then.
    if (player.state >= playerState_CrossedLine) {
        // A slower car gains 0.1 a tick, while one faster than 2 is cut to 2 at once.
        zvel = std::min(zvel + 0.1, afterTheRace);
    } else if (--moveOffTimer <= 0) {
        // Loses 0.01 a tick, so a car at 1.5 needs about 150 ticks to stop.
        zvel = std::max(zvel - slowing, 0.0);
    } else if (speedChangeState == 1) {
        zvel = Utils::MoveNumberAtoB(zvel, aiCarType->speedMin, slowing);
    } else {
        // More than 5 behind the player it stops at once, without slowing down first.
        zvel = zpos < player.zpos - passed ? 0 : GetTrafficSpeed(toZvel, zpos);
        if (--speedChangeTimer > 0) return;
        speedChangeTimer = ToInt(Defs::fps * Utils::RandBetweenFloat(1, 3));
        toZvel = Utils::RandBetweenFloat(MinSpeed(), MaxSpeed());
    }
}

double AICarBase::MinSpeed() const {
    return aiCarType->speedMin * CarData::maxSpeed;
}

double AICarBase::MaxSpeed() const {
    return aiCarType->speedMax * CarData::maxSpeed;
}

void AICarBase::CheckInPlayerRangeAndRemove() {
    if (IsOutOfPlayerRange(zpos)) RemoveObject();
}

void AICarBase::RemoveObject() {
    // The callback holds a copy of the vehicle's pointer and not the driver's, so it doesn't need
    // the driver when it runs.
    go->RemoveObject([vehicle = go] { vehicle->RemoveAIVehicleCB(); });
}

void AICarBase::PaintAtRandom() {
    Paint(*go, Utils::RandBetweenInt(0, GameVars::GetNumColors() - 1));
}

// Far ahead it slows down, so that the player catches up.
double GetTrafficSpeed(double cruisingSpeed, double z) {
    // Both distances count from the player forwards: an offset of 300 and an area of 200 would
    // place the change between 300 and 500 ahead.
    const double from = Vars::GetVarAsNumber("AIminSpeedZOffset");
    const double to = from + Vars::GetVarAsNumber("AIminSpeedChangeArea");
    return Utils::ScaleToPreLimit(cruisingSpeed, Vars::GetVarAsNumber("AIminSpeed"), from, to,
                                  z - GameVars::playerGO->zpos);
}

bool IsOutOfPlayerRange(double z) {
    constexpr double behind = 200, ahead = 1000;
    const double playerZ = GameVars::playerGO->zpos;
    // With the player at 1000, traffic stays from 800 to 2000, both ends included.
    return z < playerZ - behind || z > playerZ + ahead;
}
