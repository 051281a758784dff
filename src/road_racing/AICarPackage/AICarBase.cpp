#include "road_racing/AICarPackage/AICarBase.h"

#include <algorithm>

#include "core/Defs.h"
#include "core/Utils.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarType.h"
#include "road_racing/AICarPackage/RoadLanes.h"
#include "shell/Game.h"

void AICarBase::Init(GameObj& vehicle) {
    go = &vehicle;
    carLane = RoadLanes::GetRandomLane();
    changeLaneTimer = int(3 * Defs::fps);
}

void AICarBase::UpdateChangeLane() {
    if (Game::simpleAI) return;
    const AICarType& type = *go->aiCarType;
    go->xpos =
        Utils::MoveNumberAtoB(go->xpos, RoadLanes::GetLaneXPos(carLane, go->zpos), type.laneChangeVelocity);
    if (--changeLaneTimer > 0) return;
    const int most = type.laneChangeMaxLanesToChange;
    carLane =
        Utils::RandBetweenInt(std::max(carLane - most, 0), std::min(carLane + most, RoadLanes::numLanes - 1));
    changeLaneTimer = Utils::RandBetweenInt(int(type.laneChangeMinTimeSeconds * Defs::fps),
                                            int(type.laneChangeMaxTimeSeconds * Defs::fps));
}

void AICarBase::ForceChangeLane(int step, int ticks) {
    changeLaneTimer = ticks;
    carLane = std::clamp(carLane + step, 0, RoadLanes::numLanes - 1);
}
