// What a level of the side view needs to be ridden to its end.
#include <algorithm>
#include <cmath>

#include "core/Config.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "level/PolyMaterials.h"
#include "objects/PhysObjs.h"
#include "programs/check_data/Checks.h"
#include "programs/check_data/Entities.h"

namespace {

Point GetPlace(const XmlElement& obj) {
    return {XmlHelper::GetAttrNumber(obj.Attribute("x")), XmlHelper::GetAttrNumber(obj.Attribute("y"))};
}

bool BearsBikes(int category, int mask) {
    constexpr int solid = 1, bike = 2;
    return (category & solid) != 0 && (mask & bike) != 0;
}

bool BearsBikes(const PhysObj_Body& body) {
    return std::ranges::any_of(body.shapes, [](const PhysObj_Shape& shape) {
        return BearsBikes(shape.collisionCategory, shape.collisionMask);
    });
}

bool IsBelow(const XmlElement& line, Point rider) {
    const PolyMaterial* material = PolyMaterials::GetByName(GetSetting(line, "line_material"));
    if (!material || !material->HasBody() ||
        !BearsBikes(material->collisionCategory, material->collisionMask))
        return false;
    // A bike may stand with each wheel on another piece of ground, and begin a little in it.
    constexpr double size = 60;
    bool beginsLeft = false, endsRight = false, reachesBelow = false;
    for (const XmlElement& run : line.Children("points")) {
        for (const Point point : Utils::PointArrayFromString(GetText(run, "a"))) {
            beginsLeft |= point.x <= rider.x + size;
            endsRight |= point.x >= rider.x - size;
            reachesBelow |= point.y >= rider.y - size;
        }
    }
    return beginsLeft && endsRight && reachesBelow;
}

// The bike may also start on a thing. None reaches further from its place, but one on a path begins where
// that does.
bool IsWithinReach(const XmlElement& obj, Point rider) {
    const double reach = 300 * XmlHelper::GetAttrNumber(obj.Attribute("scale"), 1);
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(GetText(obj, "type"));
    return definition && (FollowsLine(*definition) || std::abs(GetPlace(obj).x - rider.x) < reach) &&
           std::ranges::any_of(definition->bodies, [](const PhysObj_Body& body) { return BearsBikes(body); });
}

void CheckTrack(const DataSet& data, const XmlElement& row, const Entities& level, const XmlElement& start) {
    const Point rider = GetPlace(start);
    const auto isBelow = [&](const XmlElement& line) { return IsBelow(line, rider); };
    const auto isWithinReach = [&](const XmlElement& obj) { return IsWithinReach(obj, rider); };
    if (std::ranges::none_of(level.lines, isBelow) && std::ranges::none_of(level.objects, isWithinReach))
        data.Complain(start, "the bike falls: there is no ground below it");

    const Entities::Elements finishes = level.Find("InitEndFlag");
    if (finishes.empty()) return data.Complain(row, "a track needs an endflag, or it never ends");
    for (const XmlElement& finish : finishes)
        if (GetPlace(finish).x <= rider.x) data.Complain(finish, "the finish comes before the start");
    if (finishes.size() > 1) data.Complain(finishes[1], "a track has one endflag");
}

void CheckParkingLot(const DataSet& data, const XmlElement& row, const Entities& level,
                     const XmlElement& car) {
    if (IsFixed(car)) data.Complain(car, "it can't be driven: fixed=false");
    if (level.Find("InitParkingBay").empty())
        data.Complain(row, "a parking lot needs a parking_bay, or it never ends");
    for (const XmlElement& flag : level.Find("InitEndFlag"))
        data.Complain(flag, "a parking lot ends in its last bay, without an endflag");
}

}  // namespace

void CheckRides(const DataSet& data) {
    if (Config::isRoadGame) return;
    for (const XmlElement& row : data.Rows("level")) {
        const Entities level(row);
        const Entities::Elements bikes = level.Find("InitPlayerMarkerSingle"), cars = level.Find("InitCar");
        if (bikes.size() + cars.size() == 0)
            data.Complain(
                row, "it has nobody to ride: a track needs a player_marker, a parking lot a parking_car");
        if (bikes.size() > 1) data.Complain(bikes[1], "a track has one player_marker");
        if (cars.size() > 1) data.Complain(cars[1], "a parking lot has one parking_car");
        if (!bikes.empty() && !cars.empty()) data.Complain(cars[0], "a track has no parking_car");
        if (!bikes.empty())
            CheckTrack(data, row, level, bikes[0]);
        else if (!cars.empty())
            CheckParkingLot(data, row, level, cars[0]);
    }
}
