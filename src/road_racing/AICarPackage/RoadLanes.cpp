#include "road_racing/AICarPackage/RoadLanes.h"

#include <algorithm>
#include <cmath>

#include "core/Utils.h"
#include "road_racing/GameRoad.h"

int RoadLanes::GetRandomLane() {
    return Utils::RandBetweenInt(0, numLanes - 1);
}

double RoadLanes::GetLaneXPos(int lane, double z) {
    const double width = GameRoad::road.GetRoadWidth(z);
    const double outermost = width - std::max(edgeOffsetMultiplier * width, edgeOffsetMin);
    return Utils::ScaleTo(-outermost, outermost, 0, numLanes - 1, lane);
}

double RoadLanes::EaseToward(double x, double laneX, double xvel) {
    constexpr double far = 250;
    const double step = Utils::ScaleToPreLimit(0.1 * xvel, xvel, 0, far, std::abs(x - laneX));
    return Utils::MoveNumberAtoB(x, laneX, step);
}
