#include "programs/riders/Sight.h"

#include <optional>
#include <string_view>

#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "objects/GameObjects.h"
#include "objects/PhysObj.h"
#include "road_racing/GameRoad.h"

namespace {

using Kind = Sighting::Kind;

constexpr double furthest = 140;  // segments: a car is seven pixels wide there

std::optional<Kind> GetKind(const GameObj& thing) {
    constexpr std::pair<std::string_view, Kind> kinds[] = {
        {"_SmallObstacle", Kind::Cone}, {"_Breakable", Kind::Breakable},
        {"_Killer", Kind::Deadly},      {"_Cow", Kind::Deadly},
        {"_CarWreck", Kind::Deadly},    {"Ramp", Kind::Jump},
        {"_TurboBoost", Kind::Nitro},   {"_TurboBoost_Air", Kind::NitroInTheAir}};
    if (!thing.physobj || !thing.colFlag_canHitPlayer || thing.collisionData.empty() || thing.state != 0)
        return {};
    for (const auto& [ending, kind] : kinds)
        if (thing.physobj->initFunctionName.ends_with(ending)) return kind;
    return {};
}

bool CanBeMadeOut(const GameObj& bike, const GameObj& other, double behind) {
    const double ahead = other.zpos - bike.zpos;
    return &other != &bike && other.active && ahead > -behind && ahead < furthest &&
           Sight::IsInView(bike.zpos, other.zpos, 1);
}

}  // namespace

bool Sight::IsInView(double fromZ, double z, double metres) {
    constexpr double step = 8, unitsAMetre = 24;
    Road& road = GameRoad::road;
    const double eye = road.GetRoadAbsHeight(fromZ) + Vars::GetVarAsNumber("normal_camera_yoffset");
    const double point = road.GetRoadAbsHeight(z) - metres * unitsAMetre;
    for (double between = fromZ + step; between < z; between += step)
        if (road.GetRoadAbsHeight(between) < eye + (point - eye) * (between - fromZ) / (z - fromZ))
            return false;
    return true;
}

std::vector<Sighting> Sight::LookAhead(const GameObj& bike) {
    std::vector<Sighting> seen;
    const double width = Vars::GetVarAsNumber("col_maxd"), length = width / Vars::GetVarAsNumber("col_xtoz");
    for (const GameObj* other : GameVars::allVehicleList)
        if (CanBeMadeOut(bike, *other, length))
            seen.push_back(
                {Kind::Vehicle, other->xpos - width, other->xpos + width, other->zpos, other->zvel, length});

    const Rectangle& own = bike.collisionData[0].rect;
    for (const auto& thing : GameObjects::objs) {
        const std::optional<Kind> kind = GetKind(*thing);
        if (!kind || !CanBeMadeOut(bike, *thing, 0)) continue;
        const Rectangle box = thing->collisionData[0].GetScaledRect(thing->scale, false);
        seen.push_back(
            {*kind, thing->xpos + box.x - own.Right(), thing->xpos + box.Right() - own.x, thing->zpos, 0, 0});
    }
    return seen;
}
