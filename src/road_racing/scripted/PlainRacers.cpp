// The plainer ways for a rival to ride, their rules of speed, and what its wheels show.
#include <algorithm>
#include <cmath>
#include <string>

#include "EditorPackage/RoadEditor/RoadCatalogue.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "road_racing/AICarPackage/RacerPace.h"
#include "road_racing/CarCollision.h"
#include "road_racing/effects/Effects.h"
#include "road_racing/player/PlayerStates.h"
#include "road_racing/scripted/ScriptedRacer.h"
#include "road_racing/vehicles/Hits.h"
#include "road_racing/vehicles/RoadEdges.h"
#include "shell/Game.h"

namespace {

// Higher for a lower number, lower in bends and beside the road.
double GetTopSpeedByRank(const GameObj& racer) {
    constexpr double lostOffRoad = 7, slowest = 4;
    // The highest number gets the least and number 1 the most. With a spread from 0 to 2 and 9
    // racers, number 5 gets 1.
    const double rank = Utils::ScaleTo(CarData::racerSpreadTopSpeedMin, CarData::racerSpreadTopSpeedMax,
                                       Game_Tollander::numAIRacers, 1, racer.racerID);
    // Looks as many segments ahead as the racer covers in a tick. The sign is dropped, so left and
    // right bends cost the same.
    const double push = std::abs(racer.GetCarRoadPush_Racer(ToInt(racer.zvel)));
    double top = CarData::racerTopSpeedMin + rank + Game_Tollander::rubberBandAISpeedOffset;
    top -= Utils::ScaleToPreLimit(0, CarData::racerRoadPushSpeedModMin, 0, CarData::racerRoadPushMax, push);
    if (racer.IsOffEdge(racer.zpos)) top -= lostOffRoad;
    // Applied last, so bends, the roadside and the rubber band together can't bring the top below
    // 4.
    return std::max(top, slowest);
}

void AddDustPuff(const GameObj& racer, double aside) {
    GameObj& dust = AddEffectAt(racer);
    dust.xpos += aside;
    InitDust(dust, 0);
}

}  // namespace

// One tick of a racer that picks its own speed. Only riding and slowing down move it forward here,
// but the height, the edge and the collisions are handled in other states too. CheckLap comes
// last, once zpos is final.
void ScriptedRacer::UpdateAIRacer() {
    constexpr int slowingDown = 1;
    constexpr double slowest = 3;
    if (!BeginTick()) return;
    // A racer that is out or spinning just slides, and skips everything below. Only one that is
    // knocked out still has its laps checked.
    if (isKnockedOut || go.state == playerState_Spin) {
        SlideToAStop();
        if (isKnockedOut) go.CheckLap();
        return;
    }
    if (go.state == playerState_Ride) {
        go.zacc = RacerPace::GetAcceleration(go.racer_skill);
        UpdateCarConsumableStuff(go);
        // A new target speed is drawn every 180 to 360 ticks. With simpleAI the timer isn't even
        // counted down, so the target stays as it is.
        if (!Game::simpleAI && --racerChangeSpeedTimer <= 0) {
            racerChangeSpeedTimer = Utils::RandBetweenInt(180, 360);
            go.tozvel = RacerPace::GetTopSpeed(go.racer_skill);
        }
        StepToTargetSpeed();
        go.zpos += go.zvel;
    } else if (go.state == slowingDown) {
        // Loses 0.1 a tick down to 3; a racer that is already slower is lifted to 3.
        go.zvel = std::max(go.zvel - 0.1, slowest);
        go.zpos += go.zvel;
    }
    go.UpdateCarYvel();
    UpdateSolidEdge(go);
    UpdatePlayerCollideForces(go);
    CarCollision::CarObjectCollision(go);
    go.CheckLap();
}

// Differs from UpdateAIRacer in that a riding racer takes its pace from MatchThePlayer instead of
// drawing a target of its own. The lane is dealt with before that.
void ScriptedRacer::UpdateAIRacer_Grudge() {
    if (!BeginTick()) return;
    if (go.state == playerState_Spin) return SlideToAStop();
    if (go.state == playerState_Ride) {
        UpdateChangeLane();
        UpdateCarConsumableStuff(go);
        MatchThePlayer();
    }
    go.UpdateCarYvel();
    UpdatePlayerCollideForces(go);
    CarCollision::CarObjectCollision(go);
    go.CheckLap();
}

// Speeds up by 1% of the gap to the top for its rank, but never by more than racerAccelMin: 2
// below the top gives at most 0.02.
void ScriptedRacer::RacerUpdateAccelDecel(bool accelerate, bool brake) {
    const double top = GetTopSpeedByRank(go);
    if (accelerate)
        go.zvel += std::min(std::abs(top - go.zvel) * 0.01, CarData::racerAccelMin);
    else if (brake)
        go.zvel -= std::min(std::abs(go.zvel) * 0.05, CarData::decel);
    else
        go.zvel -= 0.05;
    // The top can fall below the present speed, as in a bend. The racer then loses a little each
    // tick instead of dropping to it at once.
    if (go.zvel > top) go.zvel -= 0.1;
}

// Unlike RacerUpdateAccelDecel it uses one top speed for all racers, whatever their number, and
// keeps the speed between 0 and that top.
void ScriptedRacer::UpdateAccelDecel_AIRacer(bool accelerate, bool brake) {
    const double top = CarData::racerTopSpeedMax;
    if (accelerate) {
        go.zacc = std::min(std::abs(top - go.zvel) * CarData::accelModifier, CarData::racerAccelMax);
        go.zvel = Utils::LimitNumber(0, top, go.zvel + go.zacc);
    } else if (brake) {
        const double lost = std::min(std::abs(go.zvel) * 0.05, CarData::racerAccelMin);
        go.zvel = Utils::LimitNumber(0, top, go.zvel - lost);
    } else {
        go.zvel = std::max(go.zvel - CarData::racerAccelMin, 0.0);
    }

    // Poor ground slows only a racer that touches it; y grows downward, so a smaller ypos means it
    // is in the air. The factor applies anew each tick: a grip of 0.5 and an offroadModifier of
    // 0.5 leave 0.745 of the speed.
    const double grip = go.GetRoadPhysicalSurface(go.zpos).topSpeedModifier;
    if (go.ypos >= go.GetGroundY() && grip < 1)
        go.zvel *= Utils::ScaleBetween(grip, 0.99, CarData::offroadModifier);
}

void ScriptedRacer::UpdateAIRacerWheels() {
    // Runs through 1, 2 and 0. At 0 nothing is laid over the racer, which is why dobj2 is cleared
    // first. In season 2, picture 1 is "f2_wheelAnim1"; seasons other than 1 and 2 use "f1".
    const int picture = ++wheelFrame % 3;
    const int season = GameVars::selectedSeason;
    const std::string series = season == 1 ? "f3" : season == 2 ? "f2" : "f1";
    go.dobj2 = nullptr;
    if (picture > 0)
        go.dobj2 = GraphicObjects::GetDisplayObjByName(series + "_wheelAnim" + std::to_string(picture));
}

// Begins with a pause, so a new racer raises no dust for its first 50 to 100 counted ticks.
void ScriptedRacer::InitAIDust() {
    dustTimer = Utils::RandBetweenInt(50, 100);
    dustMode = 0;
}

void ScriptedRacer::UpdateAIDust() {
    constexpr double behind = 10, ahead = 100, track = 70;
    constexpr int puffs = 10;
    const double lead = go.zpos - GameVars::playerGO->zpos;
    // Only racers from 10 behind the player to 100 ahead go on. For the others the timer stands
    // still, and a burst cut short resumes when they come back into range.
    if (lead < -behind || lead > ahead) return;
    // Two puffs a tick while a burst lasts, one on either side of the racer.
    if (dustMode == 1) {
        AddDustPuff(go, -track);
        AddDustPuff(go, track);
    }
    if (--dustTimer > 0) return;
    // Switches between burst and pause: 10 ticks of dust, then 100 to 300 without.
    dustMode = 1 - dustMode;
    dustTimer = dustMode == 1 ? puffs : Utils::RandBetweenInt(100, 300);
}
