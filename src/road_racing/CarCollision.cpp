#include "road_racing/CarCollision.h"

#include <cmath>
#include <string>
#include <vector>

#include "AudioPackage/Audio.h"
#include "EditorPackage/RoadEditor/RoadCatalogue.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "objects/GameObjects.h"
#include "road_racing/GameRoad.h"

namespace {

struct Contact {
    GameObj* one;
    GameObj* other;
};

std::vector<Contact> contacts;  // of this tick
int impactSoundTimer = 0;       // ticks until the next bang may sound

bool Overlap(const Rectangle& a, const Rectangle& b) {
    return a.x < b.Right() && b.x < a.Right() && a.y < b.Bottom() && b.y < a.Bottom();
}

Rectangle Moved(Rectangle rectangle, double x) {
    rectangle.x += x;
    return rectangle;
}

Rectangle GetFootprint(const GameObj& vehicle) {
    return vehicle.collisionData.empty() ? Rectangle{} : Moved(vehicle.collisionData[0].rect, vehicle.xpos);
}

// Pushes two vehicles apart when they are too close; how far, they learn when all have been looked at.
void Touch(GameObj& one, GameObj& other) {
    constexpr double sameHeight = 15;
    const double reach = Vars::GetVarAsNumber("col_maxd"), xToZ = Vars::GetVarAsNumber("col_xtoz");
    const double ahead = other.zpos - one.zpos;  // who has left the end of the road isn't at its start again
    if (std::abs(other.ypos - one.ypos) >= sameHeight ||
        std::abs(ahead) >= Vars::GetVarAsNumber("col_outerzdist"))
        return;

    const double dx = other.xpos - one.xpos, dz = (ahead - Vars::GetVarAsNumber("col_zoffset")) * xToZ;
    const double distance = std::hypot(dx, dz);
    if (distance >= reach) return;
    const double push = 1 - distance / reach;
    one.collisionDX -= dx * push;
    other.collisionDX += dx * push;
    one.collisionDZ -= dz * push / xToZ;
    other.collisionDZ += dz * push / xToZ;
    contacts.push_back({&one, &other});
}

void PlayImpact() {
    constexpr int pause = 20;
    if (impactSoundTimer > 0) return;
    impactSoundTimer = pause;
    Audio::OneShot("car_impact_" + std::to_string(Utils::RandBetweenInt(0, 4)));
}

// What stands beside the road is heard by those who rush past it.
void PlayPassing(const GameObj& vehicle, const BillboardDef& billboard) {
    constexpr double rushing = 10;
    if (vehicle.colFlag_isPlayer && vehicle.zvel > rushing && !billboard.goBySoundName.empty())
        Audio::OneShot(billboard.goBySoundName);
}

}  // namespace

void CarCollision::CarCarCollision() {
    if (impactSoundTimer > 0) --impactSoundTimer;
    contacts.clear();
    std::vector<GameObj*>& vehicles = GameVars::allVehicleList;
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
    for (const auto& [one, other] : contacts) {
        if (one->onHitFunction) one->onHitFunction(other);
        if (other->onHitFunction) other->onHitFunction(one);
        if (!one->colFlag_isPlayer && !other->colFlag_isPlayer) continue;
        PlayImpact();
        (one->colFlag_isPlayer ? other : one)->touchedPlayer = true;
    }
}

void CarCollision::ResetPlayerOvertakeCollision() {
    for (GameObj* racer : GameVars::racerList)
        racer->beenOvertaken = GameVars::playerGO && GameVars::playerGO->zpos > racer->zpos;
}

void CarCollision::PlayerOvertakeCollision() {
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    for (GameObj* racer : GameVars::racerList) {
        if (racer == player || racer->beenOvertaken || racer->zpos >= player->zpos) continue;
        racer->beenOvertaken = true;
        Stats::Add("Total Bikes Overtaken", 1);
        if (player->IsTurboActive()) Stats::Add("Total Bikes TurboOvertaken", 1);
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
            for (const SimpleCollision& collision : obj.billboard->collisions) {
                const Rectangle box =
                    collision.GetScaledRect(obj.billboard->origScale * obj.scale, obj.xflip);
                if (Overlap(Moved(box, obj.xpos), footprint)) return &collision;
            }
        }
    }
    return nullptr;
}

void CarCollision::CarObjectCollision(GameObj& vehicle) {
    const Rectangle footprint = GetFootprint(vehicle);
    for (const auto& obj : GameObjects::objs) {
        if (!obj->active || !obj->is3DObject || !obj->colFlag_canHitPlayer || !obj->onHitFunction) continue;
        obj->CalculateRelativeZpos(vehicle);
        if (obj->relativeZpos <= vehicle.lapOldZpos || obj->relativeZpos > vehicle.lapZpos) continue;
        for (const SimpleCollision& collision : obj->collisionData)
            if (Overlap(Moved(collision.GetScaledRect(obj->scale), obj->xpos), footprint))
                obj->onHitFunction(&vehicle);
    }
}
