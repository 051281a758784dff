// How a scripted racer moves across the road: from lane to lane, and in swerves.
#include <algorithm>
#include <cmath>

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/RoadLanes.h"
#include "road_racing/GameRoad.h"
#include "road_racing/scripted/ScriptedRacer.h"
#include "shell/Game.h"

namespace {

// One to three seconds, counted in ticks.
int DrawTicksToNextSwerve() {
    return ToInt(Defs::fps * Utils::RandBetweenFloat(1, 3));
}

}  // namespace

// Spreads the lanes evenly from 250 inside the left edge to 250 inside the right one. GetRoadWidth
// reaches from the middle of the road to its edge: with a width of 2000 and eight lanes, lane 0
// lies at -1750, lane 7 at 1750, and neighbours are 500 apart.
double ScriptedRacer::GetLaneXPos(int lane) const {
    constexpr int inset = 250;
    const int outermost = ToInt(GameRoad::road.GetRoadWidth(go.zpos)) - inset;
    return Utils::ScaleTo(-outermost, outermost, 0, GameVars::numLanes - 1, lane);
}

// On a tie the lower lane wins, as the comparison is strict: with lanes 3 and 4 at -250 and 250, a
// racer at 0 gets lane 3.
void ScriptedRacer::SetLaneFromXpos() {
    const auto distanceTo = [this](int lane) { return std::abs(GetLaneXPos(lane) - go.xpos); };
    carLane = 0;
    for (int lane = 1; lane < GameVars::numLanes; ++lane)
        if (distanceTo(lane) < distanceTo(carLane)) carLane = lane;
}

// The range is kept for the stays that UpdateChangeLane draws later. The racer must already be
// placed, since its x and z decide which lane it starts in.
void ScriptedRacer::InitChangeLane(int minTicks, int maxTicks, double xvel) {
    carChangeLaneMin = minTicks;
    carChangeLaneMax = maxTicks;
    carChangeLaneXvel = xvel;
    changeLaneTimer = Utils::RandBetweenInt(minTicks, maxTicks);
    changeLaneState = 0;
    SetLaneFromXpos();
}

// The time in a lane counts from when it is reached.
void ScriptedRacer::UpdateChangeLane() {
    if (Game::simpleAI) return;
    // Worked out anew each tick, because the lanes move with the width of the road at the racer's
    // z.
    const double laneX = GetLaneXPos(carLane);
    go.xpos = RoadLanes::EaseToward(go.xpos, laneX, carChangeLaneXvel);
    if (changeLaneState == 1) {
        // An exact comparison, so it counts on EaseToward ending on laneX itself. Until then the
        // timer stands still.
        if (go.xpos == laneX) changeLaneState = 0;
    } else if (--changeLaneTimer <= 0) {
        changeLaneState = 1;
        // The bounds keep the draw among the lanes: from lane 0 it is between 0 and 1, from lane 7
        // of eight between 6 and 7.
        carLane =
            Utils::RandBetweenInt(std::max(carLane - 1, 0), std::min(carLane + 1, GameVars::numLanes - 1));
        changeLaneTimer = Utils::RandBetweenInt(carChangeLaneMin, carChangeLaneMax);
    }
}

// Starts afresh on each call. The racer itself is in no danger of being listed, as its own
// distance is 0 and must be above 0. The list holds pointers that it doesn't own.
void ScriptedRacer::UpdateVehicleJustInFrontList() {
    constexpr double reach = 30, halfWidth = 150;
    vehicleJustInFrontList.clear();
    for (const GameObj* other : GameVars::racerList) {
        const double ahead = other->zpos - go.zpos;
        if (other->active && ahead > 0 && ahead < reach && std::abs(other->xpos - go.xpos) < halfWidth)
            vehicleJustInFrontList.push_back(other);
    }
}

void ScriptedRacer::StartSwerve(int direction) {
    dodgedir = direction;
    swerve = Swerve::Out;
}

// Around a slower racer, away from an edge, and now and then for no reason.
void ScriptedRacer::ChooseSwerve() {
    constexpr double tooNear = 100, near = 150;  // to an edge
    UpdateVehicleJustInFrontList();
    if (!vehicleJustInFrontList.empty()) {
        // The first in the order of racerList, which needn't be the nearest.
        const GameObj& other = *vehicleJustInFrontList.front();
        // It passes on the side where it already is, and on the right if both have the same x.
        if (other.zvel < go.zvel) StartSwerve(go.xpos < other.xpos ? -1 : 1);
        // With somebody in front, the edges and the timer are left alone for this tick, even if no
        // swerve began.
        return;
    }

    // Negative once the racer is beyond the edge, which still counts as too near. With a width of
    // 2000 and an x of 1920 the room is 80, so it swerves to the left.
    const double room = GameRoad::road.GetRoadWidth(go.zpos) - std::abs(go.xpos);
    const int inward = go.xpos > 0 ? -1 : 1;
    if (room < tooNear) {
        StartSwerve(inward);
        // A fresh draw keeps the swerve for no reason, further down, from overruling this
        // direction in the same tick.
        normalSwerveTimer = DrawTicksToNextSwerve();
    }
    // A draw of 60 lets 60 calls pass before a swerve. It counts only while the racer rides
    // straight with nobody in front.
    if (--normalSwerveTimer >= 0) return;
    const int anyway = Utils::RandBool() ? 1 : -1;
    StartSwerve(room < near ? inward : anyway);
    normalSwerveTimer = DrawTicksToNextSwerve();
}

// A swerve speeds up sideways until it exceeds the limit, then slows to nothing. With an
// acceleration of 1 and a limit of 5, xvel climbs from 1 to 6 and falls back to 0, which shifts
// the racer by 21 + 15 = 36. A swerve chosen in this tick gains its first speed in the next.
void ScriptedRacer::UpdateSwerve() {
    go.xacc = Vars::GetVarAsNumber("airacer_dodge_xacc");
    go.xvelMax = Vars::GetVarAsNumber("airacer_dodge_maxx");
    switch (swerve) {
        case Swerve::Straight:
            ChooseSwerve();
            break;
        case Swerve::Out:
            go.xvel += go.xacc * dodgedir;
            if (std::abs(go.xvel) > go.xvelMax) swerve = Swerve::Straightening;
            break;
        case Swerve::Straightening:
            go.xvel = Utils::MoveNumberAtoB(go.xvel, 0, go.xacc);
            if (go.xvel == 0) swerve = Swerve::Straight;
            break;
    }
    go.xpos += go.xvel;
}
