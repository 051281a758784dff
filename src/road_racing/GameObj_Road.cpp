/*
 * Gives objects of the road race their shared basics: a clean start when one is used again, a
 * place on the ground, moves along the slope and an end once the camera has left them behind.
 * Heights come from GameRoad::road at the object's own zpos, so zpos must be set before any of
 * them is asked for. The table at the end offers the scenery's init functions by name.
 */
#include "road_racing/GameObj_Road.h"

#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "objects/PhysObj.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

void GameObj_Road::Init(int newType) {
    GameObj_Base::Init(newType);
    // Assigning a fresh record resets every road field to its initialiser, so a field added there
    // needs no line here.
    static_cast<GameObj_RoadFields&>(*this) = {};
}

void GameObj_Road::InitRoadObject() {
    is3DObject = true;
    // With a half width of 800 at this segment, a placed x of 500 becomes 500 * 800 / 1000 = 400.
    xpos = xpos * GameRoad::road.GetRoadWidth(zpos) / GameRoad::placedEdge;
    ypos = GetGroundY();
    if (physobj && !physobj->graphics.empty()) scale = physobj->graphics[0].scale;
}

void GameObj_Road::UpdateRemoveBehindPlayer() {
    constexpr double behindTheCamera = 10;
    if (zpos < Game::camera.z - behindTheCamera) RemoveObject();
}

double GameObj_Road::GetGroundY() const {
    return GameRoad::road.GetRoadAbsHeight(zpos);
}

void GameObj_Road::MoveAlongRoad(double segments) {
    const double ground = GetGroundY();
    zpos += segments;
    // Only the change of the ground is added, so a vehicle 30 units above the road is still 30
    // above it after the move.
    ypos += GetGroundY() - ground;
}

void GameObj_Road::SetCollisionRect(const Rectangle& rect) {
    collisionData.assign(1, {});
    collisionData[0].rect = rect;
}

namespace {

// Scenery that stays for the whole level.
void InitRoadObject_Generic(GameObj& go) {
    go.InitRoadObject();
}

// A barrier that stands in the road until the rider has passed it.
void InitRoadObject_InRoadBarrier(GameObj& go) {
    InitRoadObject_Generic(go);
    go.updateFunction = [&go] { go.UpdateRemoveBehindPlayer(); };
}

}  // namespace

const InitFunctions sceneryFunctions{
    {"InitRoadObject_Generic", InitRoadObject_Generic},
    {"InitRoadObject_InRoadBarrier", InitRoadObject_InRoadBarrier},
};
