// Where a vehicle is on the road: beside it, above it, and in the lap.
#include <algorithm>
#include <cmath>

#include "AudioPackage/Audio.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "road_racing/GameObj_Road.h"
#include "road_racing/GameRoad.h"

namespace {

void Fall(GameObj_Road& vehicle) {
    vehicle.yvel += GameObj_Road::GetGravity();
    vehicle.ypos += vehicle.yvel;
    if (vehicle.ypos < vehicle.GetGroundY()) return;
    vehicle.ypos = vehicle.GetGroundY();
    vehicle.yvel = 0;
    vehicle.isInAir = false;
}

// How far the road has taken it down in this tick.
double GetSlopeYvel(const GameObj_Road& vehicle) {
    const double speed = vehicle.GetSpeed();
    return vehicle.GetGroundY() - GameRoad::road.GetRoadAbsHeight(vehicle.zpos - speed);
}

}  // namespace

bool GameObj_Road::IsOffEdge(double z) const {
    return std::abs(xpos) > GameRoad::road.GetRoadWidth(z);
}

void GameObj_Road::LimitCarToEdge(double z, double margin) {
    const double limit = GameRoad::road.GetRoadWidth(z) + margin;
    xpos = Utils::LimitNumber(-limit, limit, xpos);
}

std::string_view GameObj_Road::GetRoadPhysicalSurfaceName(double z) const {
    Road& road = GameRoad::road;
    if (IsOffEdge(z)) {
        const int index = xpos < 0 ? road.GetRoadEdgeIndexL(z) : road.GetRoadEdgeIndexR(z);
        if (const RoadEdgeDef* edge = RoadData::GetEdgeDefByIndex(index)) return edge->physicalSurface;
    } else if (const RoadSurfaceDef* surface = road.GetRoadSurfaceDef(z)) {
        return surface->physicalSurface;
    }
    return {};
}

const RoadPhysicalSurface& GameObj_Road::GetRoadPhysicalSurface(double z) const {
    static const RoadPhysicalSurface plain;
    if (isInAir) return plain;  // nothing slows it there
    const RoadPhysicalSurface* surface =
        RoadData::GetRoadPhysicalSurfaceByName(GetRoadPhysicalSurfaceName(z));
    return surface ? *surface : plain;
}

void GameObj_Road::CheckLap() {
    const double lap = GameRoad::road.GetLapLength();
    if (lap <= 0) return;
    lapOldZpos = std::fmod(oldzpos, lap);
    lapZpos = std::fmod(zpos, lap);
}

// Neighbours on either side of the lap's middle have no seam between them.
void GameObj_Road::CalculateRelativeZpos(const GameObj_Road& other) {
    const int lap = GameRoad::road.GetLapLength(), half = lap / 2;
    if (lap <= 0) return;
    const double mine = std::fmod(zpos, lap), theirs = std::fmod(other.zpos, lap);
    relativeZpos = mine;
    if (theirs - mine > half) relativeZpos += lap;
    if (mine - theirs > half) relativeZpos -= lap;
}

void GameObj_Road::UpdateRoadBarrier() {
    constexpr double halfWidth = 200;
    if (zpos < GameVars::FinalRoadSplitZ || std::abs(xpos) > halfWidth) return;
    xpos = xpos < 0 ? -halfWidth : halfWidth;
}

double GameObj_Road::GetGravity() {
    return Vars::GetVarAsNumber("road_gravity");
}

void GameObj_Road::UpdateCarYvel() {
    constexpr double crest = 1;  // how far the road must fall away before the wheels leave it
    if (isInAir) return Fall(*this);
    ypos = GetGroundY();
    yvel = GetSlopeYvel(*this);
    isInAir = ypos + yvel < GameRoad::road.GetRoadAbsHeight(zpos + zvel + turboVel) - crest;
}

void GameObj_Road::UpdateAICarYvel() {
    if (isInAir) return Fall(*this);
    ypos = GetGroundY();
}

// The jump comes on top of the slope, or a hill would swallow it.
void GameObj_Road::Car_StartJump(double jumpValue) {
    if (isInAir && ypos < GetGroundY()) return;
    if (colFlag_isPlayer) Audio::OneShot("sfx_hit_hump");
    yvel = GetSlopeYvel(*this) - Vars::GetVarAsNumber("jumpYvelMax") * jumpValue;
    isInAir = true;
}
