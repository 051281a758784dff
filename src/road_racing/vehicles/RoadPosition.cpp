// Where a vehicle is on the road: beside it, above it, and in the lap.
#include <algorithm>
#include <cmath>

#include "AudioPackage/Audio.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Vars.h"
#include "road_racing/GameObj_Road.h"
#include "road_racing/GameRoad.h"

bool GameObj_Road::IsOffEdge() const {
    return std::abs(xpos) > GameRoad::road.GetRoadWidth(zpos);
}

void GameObj_Road::LimitCarToEdge(double margin) {
    const double limit = GameRoad::road.GetRoadWidth(zpos) + margin;
    xpos = std::clamp(xpos, -limit, limit);
}

const RoadPhysicalSurface& GameObj_Road::GetRoadPhysicalSurface() const {
    static const RoadPhysicalSurface plain;
    Road& road = GameRoad::road;
    std::string surfaceName;
    if (IsOffEdge()) {
        const int edge = xpos < 0 ? road.GetRoadEdgeIndexL(zpos) : road.GetRoadEdgeIndexR(zpos);
        if (const RoadEdgeDef* def = RoadData::GetEdgeDefByIndex(edge)) surfaceName = def->physicalSurface;
    } else if (const RoadSurfaceDef* def = road.GetRoadSurfaceDef(zpos)) {
        surfaceName = def->physicalSurface;
    }
    const RoadPhysicalSurface* surface = RoadData::GetRoadPhysicalSurfaceByName(surfaceName);
    return surface ? *surface : plain;
}

void GameObj_Road::CheckLap() {
    const double lap = GameRoad::road.GetLapLength();
    if (lap <= 0) return;
    lapOldZpos = std::fmod(oldzpos, lap);
    lapZpos = std::fmod(zpos, lap);
}

void GameObj_Road::CalculateRelativeZpos(const GameObj_Road& other) {
    const int lap = GameRoad::road.GetLapLength(), half = lap / 2;
    if (lap <= 0) return;
    const double mine = std::fmod(zpos, lap), theirs = std::fmod(other.zpos, lap);
    relativeZpos = mine;
    if (mine < half && theirs > half) relativeZpos += lap;
    if (mine > half && theirs < half) relativeZpos -= lap;
}

void GameObj_Road::UpdateSolidEdge() {
    constexpr double beyond = 30;
    constexpr int solidLeft = -1, solidRight = 1, solidBoth = 2;
    const int edge = GameRoad::road.GetSolidEdge(zpos);
    const double limit = GameRoad::road.GetRoadWidth(zpos) + beyond;
    if (edge == solidLeft || edge == solidBoth) xpos = std::max(xpos, -limit);
    if (edge == solidRight || edge == solidBoth) xpos = std::min(xpos, limit);
}

void GameObj_Road::UpdateCarYvel() {
    constexpr double crest = 1;  // how far the road must fall away before the wheels leave it
    Road& road = GameRoad::road;
    const double speed = zvel + turboVel, ground = road.GetRoadAbsHeight(zpos);
    if (!isInAir) {
        ypos = ground;
        yvel = ground - road.GetRoadAbsHeight(zpos - speed);
        isInAir = ypos + yvel < road.GetRoadAbsHeight(zpos + speed) - crest;
        return;
    }
    yvel += Vars::GetVarAsNumber("road_gravity");
    ypos += yvel;
    if (ypos < ground) return;
    ypos = ground;
    yvel = 0;
    isInAir = false;
}

void GameObj_Road::Car_StartJump(double strength) {
    if (isInAir) return;
    if (colFlag_isPlayer) Audio::OneShot("sfx_hit_hump");
    yvel = -Vars::GetVarAsNumber("jumpYvelMax") * strength;
    isInAir = true;
}
