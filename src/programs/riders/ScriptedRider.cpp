#include "programs/riders/ScriptedRider.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>

#include "core/Vars.h"
#include "game/CarData.h"
#include "objects/GameObj.h"
#include "programs/riders/Sight.h"
#include "road_racing/GameRoad.h"

namespace {

using Kind = Sighting::Kind;

constexpr double gentle = 0.12;   // degrees a segment: less isn't worth a line
constexpr size_t foresight = 60;  // ticks

// Costs count in road units by which the rider would rather leave its line.
constexpr double costOfBraking = 2500, costOfTheVerge = 500;  // the verge: each tick on it

double GetCost(Kind kind, const GameObj& bike) {
    switch (kind) {
        case Kind::Vehicle:
            return 12000;
        case Kind::Cone:
            return 1200;
        case Kind::Breakable:
            return 4000;
        case Kind::Deadly:
            return 30000;
        case Kind::Jump:
            return -600;
        case Kind::Nitro:
        case Kind::NitroInTheAir:
            return -4000 * (1 - bike.turboChargeLevel);
    }
    return 0;
}

// The mean bend of a stretch, in degrees a segment.
double GetBend(double from, double to) {
    constexpr double step = 10;
    double sum = 0;
    int count = 0;
    for (double z = from; z < to; z += step, ++count) sum += GameRoad::road.GetRoadChangeX(z);
    return count > 0 ? sum / count : 0;
}

// Inside a bend once it has begun, outside before the next one, and straight on between them.
double ChooseLine(const GameObj& bike) {
    constexpr double entry = 50, sight = 250, sharp = 0.5;
    const double room = GameRoad::road.GetRoadWidth(bike.zpos) * 0.7;
    const double here = GetBend(bike.zpos, bike.zpos + entry),
                 ahead = GetBend(bike.zpos + entry, bike.zpos + sight);
    if (std::abs(here) > gentle) return std::copysign(room, here);
    if (std::abs(ahead) > sharp) return 0;  // it will carry the bike outward
    if (std::abs(ahead) > gentle) return std::copysign(room, -ahead);
    return std::clamp(bike.xpos, -room, room);
}

double GetLean(double x, double aim, double push) {
    constexpr double eagerness = 0.06;  // share of the way that it wants to make in a tick
    return std::clamp(((aim - x) * eagerness + push) / CarData::maxTurnVel, -1.0, 1.0);
}

// The next ticks along the road, which are the same wherever the rider steers.
struct Outlook {
    struct Moment {
        double z, push, halfWidth;
    };
    struct Meeting {
        size_t first, last;  // ticks
        double left, right, cost;
    };
    std::array<Moment, foresight> moments;
    std::vector<Meeting> meetings;
};

// Dangers get a berth, the wider the later they come; what it wants, it aims at squarely.
void AddMeeting(Outlook& outlook, const Sighting& thing, double cost) {
    const auto gap = [&](size_t tick) {
        return thing.z + thing.speed * double(tick + 1) - outlook.moments[tick].z;
    };
    size_t first = 0;
    while (first < foresight && gap(first) > thing.reach * 1.5) ++first;
    if (first == foresight) return;
    size_t last = first;
    while (last + 1 < foresight && gap(last) > -thing.reach) ++last;
    const double lateness = double(first) / foresight, berth = cost < 0 ? -70 : 35 + 70 * lateness;
    outlook.meetings.push_back(
        {first, last, thing.left - berth, thing.right + berth, cost * (1 - 0.7 * lateness)});
}

Outlook Foresee(const GameObj& bike, const std::vector<Sighting>& seen, bool brakes) {
    constexpr size_t brakingTicks = 16;
    const double pushPerBend = Vars::GetVarAsNumber("road_roadpush_scaler") * CarData::roadPush;
    Outlook outlook;
    double z = bike.zpos, speed = bike.zvel;
    for (size_t tick = 0; tick < foresight; ++tick) {
        speed += brakes && tick < brakingTicks
                     ? -CarData::decel
                     : std::min((CarData::maxSpeed - speed) * CarData::accelModifier, CarData::accel);
        const double way = std::max(speed, 0.0) + bike.turboVel;
        const double push = GameRoad::road.GetRoadChangeX(z) * way * pushPerBend;
        z += way;
        outlook.moments[tick] = {z, push, GameRoad::road.GetRoadWidth(z)};
    }
    for (const Sighting& thing : seen) AddMeeting(outlook, thing, GetCost(thing.kind, bike));
    return outlook;
}

// What it would cost to steer toward `aim` from now on.
double TryOut(const GameObj& bike, const Outlook& outlook, double aim) {
    constexpr double kerb = 50;
    std::array<double, foresight> path;
    double x = bike.xpos, xvel = bike.xvel, cost = 0;
    for (size_t tick = 0; tick < foresight; ++tick) {
        const Outlook::Moment& moment = outlook.moments[tick];
        xvel += (GetLean(x, aim, moment.push) * CarData::maxTurnVel - xvel) * CarData::turnAccel;
        x += xvel - moment.push;
        path[tick] = x;
        if (std::abs(x) > moment.halfWidth - kerb) cost += costOfTheVerge;
    }
    for (const Outlook::Meeting& meeting : outlook.meetings) {
        const auto [least, most] = std::minmax(path[meeting.first], path[meeting.last]);
        const double depth = std::min(most - meeting.left, meeting.right - least);
        // Where a danger can't be missed any more, a graze is still better than a full hit.
        if (depth > 0)
            cost += meeting.cost * (meeting.cost < 0 ? 1 : 0.5 + depth / (meeting.right - meeting.left));
    }
    return cost;
}

bool ReachesForNitro(const GameObj& bike, const std::vector<Sighting>& seen) {
    constexpr double armsLength = 10;  // segments
    return std::ranges::any_of(seen, [&](const Sighting& thing) {
        return thing.kind == Kind::NitroInTheAir && thing.z - bike.zpos < armsLength &&
               bike.xpos > thing.left && bike.xpos < thing.right;
    });
}

}  // namespace

PlayerControls ScriptedRider::Ride(const GameObj& bike) {
    constexpr double step = 50, burnLength = 300, tooSharpForNitro = 0.33;
    constexpr double tooSlowToBrake = 0.5;  // it would stand there for ever
    const std::vector<Sighting> seen = Sight::LookAhead(bike);
    const double line = ChooseLine(bike), room = GameRoad::road.GetRoadWidth(bike.zpos) - 2 * step;
    PlayerControls controls;
    double leastCost = std::numeric_limits<double>::infinity();
    for (const bool brakes : {false, true}) {
        if (brakes && (leastCost < costOfBraking || bike.zvel < tooSlowToBrake)) break;
        const Outlook outlook = Foresee(bike, seen, brakes);
        for (double aim = -room; aim <= room; aim += step) {
            const double cost = TryOut(bike, outlook, aim) + std::abs(aim - line) +
                                std::abs(aim - bike.xpos) / 4 + (brakes ? costOfBraking : 0);
            if (cost >= leastCost) continue;
            leastCost = cost;
            controls.brake = brakes;
            controls.lean = GetLean(bike.xpos, aim, outlook.moments[0].push);
        }
    }
    controls.accelerate = !controls.brake;
    controls.handsUp = ReachesForNitro(bike, seen);
    // While the last push fades, the next would give less.
    controls.nitro =
        bike.turboVel == 0 && std::abs(GetBend(bike.zpos, bike.zpos + burnLength)) < tooSharpForNitro;
    return controls;
}
