#include "road_racing/CarCollision.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "AchievementPackage/Achievements.h"
#include "AudioPackage/Audio.h"
#include "EditorPackage/RoadEditor/RoadCatalogue.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "objects/GameObjects.h"
#include "road_racing/GameRoad.h"
#include "road_racing/vehicles/Hits.h"
#include "shell/Game.h"

namespace {

bool Overlap(const Rectangle& a, const Rectangle& b) {
    return std::max(a.x, b.x) < std::min(a.Right(), b.Right()) &&
           std::max(a.y, b.y) < std::min(a.Bottom(), b.Bottom());
}

Rectangle Moved(Rectangle rectangle, double x, double height = 0) {
    rectangle.x += x;
    rectangle.y -= height;
    return rectangle;
}

Rectangle GetFootprint(const GameObj& vehicle) {
    return vehicle.collisionData.empty() ? Rectangle{} : Moved(vehicle.collisionData[0].rect, vehicle.xpos);
}

// Above the road, in the units of drawings and their rectangles.
double GetHeight(double z, double y) {
    return (GameRoad::road.GetRoadAbsHeight(z) - y) / RoadData::globalScale;
}

// How high the vehicle passes z in this tick, in which it has moved along the road, but not up or down yet.
double GetHeightOver(const GameObj& vehicle, double z) {
    if (!vehicle.isInAir) return 0;
    const double share = (z - vehicle.oldzpos) / (vehicle.zpos - vehicle.oldzpos);
    return std::max(GetHeight(z, vehicle.ypos + share * (vehicle.yvel + GameObj::GetGravity())), 0.0);
}

// What stands beside the road is heard by those who rush past it: no bike of the race is so fast, but a
// developer's is.
void PlayPassing(const GameObj& vehicle, const BillboardDef& billboard) {
    constexpr double rushing = 10;
    if (vehicle.colFlag_isPlayer && vehicle.zvel > rushing && !billboard.goBySoundName.empty())
        Audio::OneShot(billboard.goBySoundName);
}

void MarkOvertaken(GameObj& rival) {
    rival.beenOvertaken = true;
    rival.beenOvertakenTimer = int(Defs::fps);
}

void OnOvertakenCar(const GameObj& player) {
    Stats::Add("Total Bikes Overtaken", 1);
    if (player.IsTurboActive()) Stats::Add("Total Bikes TurboOvertaken", 1);
    GameVars::AddScore(player.IsTurboActive() ? GameVars::SCORE_OVERTAKE_TURBO : GameVars::SCORE_OVERTAKE);
}

}  // namespace

void CarCollision::CarCarCollision() {
    if (sfxtimer > 0) --sfxtimer;
    XtoZ = Vars::GetVarAsNumber("col_xtoz");
    ZtoX = 1 / XtoZ;
    pairList.clear();
    collisionsThisFrame.clear();

    const std::vector<GameObj*>& vehicles = GameVars::allVehicleList;
    for (GameObj* vehicle : vehicles) {
        vehicle->collisionDX = vehicle->collisionDZ = 0;
        vehicle->CheckLap();
    }
    for (size_t i = 0; i < vehicles.size(); ++i)
        for (size_t j = i + 1; j < vehicles.size(); ++j) Touch(*vehicles[i], *vehicles[j]);
    for (GameObj* vehicle : vehicles) {
        vehicle->xpos += vehicle->collisionDX;
        vehicle->zpos += vehicle->collisionDZ;
    }
    for (const CarCollisionPair& pair : pairList) TellOfContact(pair);
}

// Pushes two vehicles apart when they are too close; how far, they learn when all have been looked at.
void CarCollision::Touch(GameObj& one, GameObj& other) {
    constexpr double sameHeight = 15;
    const double ahead = other.zpos - one.zpos;  // who has left the end of the road isn't at its start again
    if (std::abs(other.ypos - one.ypos) >= sameHeight ||
        std::abs(ahead) >= Vars::GetVarAsNumber("col_outerzdist"))
        return;

    const double dx = other.xpos - one.xpos, dz = (ahead - Vars::GetVarAsNumber("col_zoffset")) * XtoZ;
    const double distance = std::hypot(dx, dz), reach = Vars::GetVarAsNumber("col_maxd");
    if (distance >= reach) return;
    const double push = 1 - distance / reach;
    one.collisionDX -= dx * push;
    other.collisionDX += dx * push;
    one.collisionDZ -= dz * push * ZtoX;
    other.collisionDZ += dz * push * ZtoX;
    AddPair(one, other);
}

void CarCollision::AddPair(GameObj& one, GameObj& other) {
    if (std::ranges::any_of(pairList, [&](const CarCollisionPair& pair) { return pair.IsLike(one, other); }))
        return;
    pairList.push_back({&one, &other});
    if (one.colFlag_isPlayer || other.colFlag_isPlayer) collisionsThisFrame.push_back({&one, &other});
}

void CarCollision::TellOfContact(const CarCollisionPair& pair) {
    constexpr int pause = 20;  // ticks between two bangs
    const auto [one, other] = pair;
    if (one->onHitFunction) one->onHitFunction(other);
    if (other->onHitFunction) other->onHitFunction(one);
    if (!one->colFlag_isPlayer && !other->colFlag_isPlayer) return;

    Achievements::testFunctions.hit_another_car = true;
    (one->colFlag_isPlayer ? other : one)->touchedPlayer = true;
    if (sfxtimer > 0) return;
    sfxtimer = pause;
    Audio::OneShot("car_impact_" + std::to_string(Utils::RandBetweenInt(0, 4)));
}

void CarCollision::ResetPlayerOvertakeCollision() {
    Achievements::testFunctions.numNitroOvertakes = 0;
    const GameObj* player = GameVars::playerGO;
    for (GameObj* racer : GameVars::racerList) {
        racer->beenOvertaken = false;
        if (player && player->zpos > racer->zpos) MarkOvertaken(*racer);
    }
}

void CarCollision::PlayerOvertakeCollision() {
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    for (GameObj* racer : GameVars::racerList) {
        if (racer->beenOvertaken || racer->zpos >= player->zpos) continue;
        MarkOvertaken(*racer);
        OnOvertakenCar(*player);
    }
}

const SimpleCollision* CarCollision::CarBillboardCollision(const GameObj& vehicle) {
    constexpr int reach = 20;  // segments: more than anybody rides in a tick
    const Rectangle footprint = GetFootprint(vehicle);
    for (int z = ToInt(vehicle.zpos - reach); z < ToInt(vehicle.zpos + reach); ++z) {
        for (const RoadObj& obj : GameRoad::road.GetRoadObjects(z)) {
            const bool wasPassed = vehicle.zpos >= obj.zpos && vehicle.oldzpos < obj.zpos;
            if (!wasPassed || !obj.billboard) continue;
            PlayPassing(vehicle, *obj.billboard);
            const Rectangle bike = Moved(footprint, 0, GetHeightOver(vehicle, obj.zpos));
            for (const SimpleCollision& collision : obj.billboard->collisions) {
                const Rectangle box =
                    collision.GetScaledRect(obj.billboard->origScale * obj.scale, obj.xflip);
                if (Overlap(Moved(box, obj.xpos, GetHeight(obj.zpos, obj.ypos)), bike)) return &collision;
            }
        }
    }
    return nullptr;
}

void CarCollision::CarObjectCollision(GameObj& vehicle) {
    if (Game::levelState != Game::levelState_Play && Game::levelState != Game::levelState_LevelStart) return;
    const Rectangle footprint = GetFootprint(vehicle);
    vehicle.CheckLap();
    // By index, since a hit may add objects.
    for (size_t i = 0; i < GameObjects::objs.size(); ++i) {
        GameObj& obj = *GameObjects::objs[i];
        if (!obj.active || !obj.is3DObject || !obj.colFlag_canHitPlayer || !obj.onHitFunction) continue;
        obj.CalculateRelativeZpos(vehicle);
        if (obj.relativeZpos <= vehicle.lapOldZpos || obj.relativeZpos > vehicle.lapZpos) continue;
        const bool isHit = std::ranges::any_of(obj.collisionData, [&](const SimpleCollision& collision) {
            return Overlap(Moved(collision.GetScaledRect(obj.scale), obj.xpos), footprint);
        });
        if (isHit) obj.onHitFunction(&vehicle);
    }
}
