/*
 * Compares a vehicle's distance from the middle with the road's width, then either holds it at a
 * wall or lets it fall. Sides are -1 for left and 1 for right, and y grows downward. A fall begins
 * in InitCarOffSide and is carried on by UpdatePlayer_FallingOff, which counts timer up and
 * finally puts the vehicle back on the ground in playerState_Ride.
 */
#include "road_racing/vehicles/RoadEdges.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "AudioPackage/Audio.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "objects/GameObj.h"
#include "road_racing/GameRoad.h"
#include "road_racing/effects/Effects.h"
#include "road_racing/player/PlayerStates.h"

namespace {

// The side that the vehicle is on: -1 or 1.
int GetSide(const GameObj& vehicle) {
    // The exact middle counts as the right side.
    return vehicle.xpos < 0 ? -1 : 1;
}

bool HasWallOnItsSide(const GameObj& vehicle) {
    constexpr int bothSides = 2;
    const int solid = GameRoad::road.GetSolidEdge(vehicle.zpos);
    return solid == bothSides || solid == GetSide(vehicle);
}

void PlayWhereItIsSeen(const GameObj& vehicle, std::string_view sound) {
    // Turns the screen's width into a pan from -1 to 1, so its middle gives 0. The position is the
    // one that RenderRoadPlayer noted when it last drew the vehicle.
    Audio::OneShot(sound, Utils::ScaleToPreLimit(-1, 1, 0, Defs::displayarea_w, vehicle.screenPosOutput.x));
}

}  // namespace

void UpdateSolidEdge(GameObj& vehicle) {
    constexpr double beyond = 30;
    if (HasWallOnItsSide(vehicle)) vehicle.LimitCarToEdge(vehicle.zpos, beyond);
}

int UpdateRacer_TestSolidEdgeWithFall(GameObj& vehicle) {
    constexpr double verge = 300;
    // Negative on the road, positive beside it: with a width of 500, an xpos of 520 gives 20.
    const double beyondEdge = std::abs(vehicle.xpos) - GameRoad::road.GetRoadWidth(vehicle.zpos);
    if (!HasWallOnItsSide(vehicle)) {
        if (beyondEdge > verge) InitCarOffSide(vehicle);
        return 0;
    }
    const double inset = Vars::GetVarAsNumberAt("edge_collide_width", vehicle.carType);
    // With a width of 500 and an inset of 40, a vehicle at 470 is put back to 460 and reports its
    // side. At exactly 460 it no longer touches, so being held there isn't a new hit.
    if (beyondEdge <= -inset) return 0;
    const int side = GetSide(vehicle);
    vehicle.LimitCarToEdge(vehicle.zpos, -inset);
    if (vehicle.colFlag_isPlayer) {
        AddSparks(vehicle, side);
        vehicle.zvel = std::max(vehicle.zvel - CarData::edgeZvelMultiplier, 0.0);
    }
    return side;
}

bool UpdateRacer_IsOnGap(const GameObj& vehicle) {
    return GameRoad::road.GetRoadSurfaceIndex(vehicle.zpos) == 0;
}

bool UpdateRacer_TestFloorGap(GameObj& vehicle) {
    // A smaller ypos is higher, so whoever is above the ground passes over the gap.
    if (vehicle.ypos < vehicle.GetGroundY() || !UpdateRacer_IsOnGap(vehicle)) return false;
    InitCarOffSide(vehicle);
    return true;
}

void InitCarOffSide(GameObj& vehicle) {
    vehicle.timer = 0;
    vehicle.state = playerState_FallingOff;
    if (vehicle.colFlag_isPlayer)
        PlayWhereItIsSeen(vehicle, "sfx_falloff_scream" + std::to_string(Utils::RandBetweenInt(1, 4)));
}

void UpdatePlayer_FallingOff(GameObj& vehicle) {
    constexpr double gravity = 0.5, fastest = 5, duration = 1.5 * Defs::fps;
    vehicle.draftVolume = 0;
    // From rest the speed grows by 0.5 a tick and reaches its limit of 5 after ten ticks.
    vehicle.yvel = std::min(vehicle.yvel + gravity, fastest);
    vehicle.ypos += vehicle.yvel;
    vehicle.zvel *= 0.9;
    vehicle.zpos += vehicle.zvel;
    if (++vehicle.timer < duration) return;

    vehicle.state = playerState_Ride;
    vehicle.xpos = vehicle.yvel = 0;
    PlayWhereItIsSeen(vehicle, "sfx_falloff");
    SetCarBackOnTrack(vehicle);
    vehicle.health = vehicle.maxHealth;
}

void SetCarBackOnTrack(GameObj& vehicle) {
    vehicle.ypos = vehicle.GetGroundY();
    vehicle.zvel = 0.1;
}
