#include "programs/riders/ScriptedRider.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/GameRoad.h"

namespace {

constexpr double gentle = 0.12;  // degrees a segment: less isn't worth a line

// The mean bend of a stretch, in degrees a segment.
double GetBend(double from, double to) {
    constexpr double step = 10;
    double sum = 0;
    int count = 0;
    for (double z = from; z < to; z += step, ++count) sum += GameRoad::road.GetRoadChangeX(z);
    return count > 0 ? sum / count : 0;
}

// How far from the middle it rides: what stands beside the road is out of reach.
double GetRoom(double z) {
    return GameRoad::road.GetRoadWidth(z) * 0.75;
}

}  // namespace

// Inside a bend once it has begun, outside before the next one, and straight on between them.
double ScriptedRider::ChooseLine(const GameObj& bike) {
    constexpr double entry = 50, sight = 250;
    const double room = GetRoom(bike.zpos), here = GetBend(bike.zpos, bike.zpos + entry),
                 ahead = GetBend(bike.zpos + entry, bike.zpos + sight);
    if (std::abs(here) > gentle) return std::copysign(room, here);
    if (std::abs(ahead) > gentle) return std::copysign(room, -ahead);
    return std::clamp(bike.xpos, -room, room);
}

// The place nearest to the line that is free and can be reached before the rivals ahead are.
double ScriptedRider::PassRivals(const GameObj& bike, double line) {
    constexpr double sight = 70, beside = 5, berth = 220, step = 40;
    const double room = GetRoom(bike.zpos), speed = bike.zvel + bike.turboVel,
                 push = bike.GetCarRoadPush_Player(speed);
    double best = line, leastCost = std::numeric_limits<double>::infinity();
    for (double x = -room; x <= room; x += step) {
        double cost = std::abs(x - line) + std::abs(x - bike.xpos) / 4;
        for (const GameObj* rival : GameVars::racerList) {
            const double ahead = rival->zpos - bike.zpos, way = rival->xpos - bike.xpos;
            if (rival == &bike || ahead < -beside || ahead > sight) continue;
            // To cross in front of its wheel takes a lead in time.
            const double ticksLeft = std::max(ahead - beside, 0.0) / std::max(speed - rival->zvel, 0.01),
                         reach = ticksLeft * (CarData::maxTurnVel - push * (way > 0 ? 1 : -1));
            const bool liesBehindIt = (way > 0) == (x > rival->xpos) && reach < std::abs(way) + berth;
            if (liesBehindIt || std::abs(x - rival->xpos) < berth) cost += 20 * (sight - ahead);
        }
        if (cost < leastCost) leastCost = cost, best = x;
    }
    return best;
}

PlayerControls ScriptedRider::Ride(const GameObj& bike) {
    constexpr double eagerness = 0.08;  // share of the way that it wants to make in a tick
    const double most = CarData::maxTurnVel, line = PassRivals(bike, ChooseLine(bike));
    const double wanted = std::clamp((line - bike.xpos) * eagerness, -most, most);
    PlayerControls controls;
    controls.accelerate = true;
    controls.nitro = std::abs(GetBend(bike.zpos, bike.zpos + 150)) < gentle;
    controls.lean =
        std::clamp((wanted + bike.GetCarRoadPush_Player(bike.zvel + bike.turboVel)) / most, -1.0, 1.0);
    return controls;
}
