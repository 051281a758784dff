#include "road_racing/GameObj_Road.h"

#include <cmath>

#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "objects/PhysObj.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

void GameObj_Road::InitRoadObject() {
    is3DObject = true;
    xpos *= GameRoad::road.GetRoadWidth(zpos) / 1000;
    roadObj = {};
    if (physobj && !physobj->graphics.empty()) scale = physobj->graphics[0].scale;
}

void GameObj_Road::InitRoadObject_InRoadBarrier() {
    InitRoadObject();
    updateFunction = [this] { UpdateInRoadBarrier(); };
}

void GameObj_Road::UpdateInRoadBarrier() {
    constexpr double behindTheCamera = 10;
    ypos = GameRoad::road.GetRoadAbsHeight(zpos);
    if (zpos < Game::camera.z - behindTheCamera) RemoveObject();
}

void GameObj_Road::UpdateRoadBarrier() {
    constexpr double halfWidth = 200;
    if (zpos < GameVars::FinalRoadSplitZ || std::abs(xpos) > halfWidth) return;
    xpos = xpos < 0 ? -halfWidth : halfWidth;
}

const InitFunctions barrierFunctions{
    {"InitRoadObject_InRoadBarrier", &GameObj::InitRoadObject_InRoadBarrier},
};
