#include "road_racing/GameRoad.h"

void GameRoad::InitOnce() {
    road.InitOnce();
}
