#include "road_racing/AICarPackage/RoadLanes.h"

#include <algorithm>

#include "core/Utils.h"
#include "road_racing/GameRoad.h"

int RoadLanes::GetRandomLane() {
    return Utils::RandBetweenInt(0, numLanes - 1);
}

double RoadLanes::GetLaneXPos(int lane, double z) {
    constexpr double edgeShare = 0.3, leastEdge = 300;  // kept free on either side
    const double width = GameRoad::road.GetRoadWidth(z),
                 outermost = width - std::max(edgeShare * width, leastEdge);
    return Utils::ScaleTo(-outermost, outermost, 0, numLanes - 1, lane);
}
