/*
 * Rides a rival along the road, one tick per call, in one of several ways that share their steps.
 * BeginTick holds the racer until the start; then a way of its own sets the target speed and
 * acceleration, StepToTargetSpeed moves zvel, and z and the steering follow. Height, edges,
 * collisions and laps come after that, also when the racer isn't riding. Timers and targets stay
 * in the racer between ticks, while position and state live in the rival that it refers to.
 */
#include "road_racing/scripted/ScriptedRacer.h"

#include <algorithm>

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/hud/HudController.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarType.h"
#include "road_racing/AICarPackage/RacerPace.h"
#include "road_racing/player/PlayerStates.h"
#include "road_racing/vehicles/Crashes.h"
#include "road_racing/vehicles/Hits.h"
#include "road_racing/vehicles/RoadEdges.h"
#include "shell/Game.h"

namespace {

// Both the game and the HUD must have let go. Head to head asks only for the first.
bool IsRaceLetGo() {
    return GameVars::canStart && Game::hudController.canStart;
}

}  // namespace

// The rival must have its aiCarType and its place on the road by now, and must outlive the racer,
// which keeps a reference. A copy of the racer still drives the same rival.
ScriptedRacer::ScriptedRacer(GameObj& rival) : go(rival) {
    const AICarType& type = *rival.aiCarType;
    InitChangeLane(ToInt(type.laneChangeMinTimeSeconds * Defs::fps),
                   ToInt(type.laneChangeMaxTimeSeconds * Defs::fps), type.laneChangeVelocity);
    InitAIDust();
}

bool ScriptedRacer::BeginTick(bool mayGo) {
    go.ScaleAIVehicle();
    // Must come before anything moves the racer, so that oldzpos holds where the tick began.
    go.oldzpos = go.zpos;
    if (!mayGo) return false;
    // In a rolling start the racer is moved here at the common speed, laps included, and false
    // keeps the caller from moving it a second time. In a normal start it just stands.
    if (!GameVars::IsDoingRollingStart()) return !GameVars::IsDoingNormalStart();
    go.zvel = GameVars::rollingStartZvel;
    go.zpos += go.zvel;
    go.CheckLap();
    return false;
}

// Lets it fall, if it has, until it is back on the road.
bool ScriptedRacer::HasFallenOff() {
    // True tells the caller to leave out the rest of the tick. It is asked after BeginTick, so a
    // racer that is held at the start doesn't fall.
    if (go.state != playerState_FallingOff) return false;
    UpdatePlayer_FallingOff(go);
    return true;
}

// Callers set tozvel and zacc first. One step of zacc per tick makes a new target felt gradually.
void ScriptedRacer::StepToTargetSpeed() {
    go.zvel = Utils::MoveNumberAtoB(go.zvel, go.tozvel, go.zacc);
}

// The acceleration is renewed each tick, the target speed just once a second. The timer begins at
// 0, so the first tick already picks a target.
void ScriptedRacer::FollowRubberBand() {
    go.zacc = RacerPace::GetAcceleration(go.racer_skill);
    UpdateCarConsumableStuff(go);
    if (--racerChangeSpeedTimer <= 0) {
        racerChangeSpeedTimer = int(Defs::fps);
        // The distance is positive while the player leads. If the speeds ran from -1 to 1 and the
        // distances from -100 to 100, a player 50 ahead would give a pull of 0.5.
        const double pull = Utils::ScaleToPreLimit(
            Vars::GetVarAsNumber("rubberband_minvel"), Vars::GetVarAsNumber("rubberband_maxvel"),
            Vars::GetVarAsNumber("rubberband_minDist"), Vars::GetVarAsNumber("rubberband_maxDist"),
            GameVars::playerGO->zpos - go.zpos);
        go.tozvel = RacerPace::GetTopSpeed(go.racer_skill) + GameVars::aiRacerModifier + pull;
    }
    StepToTargetSpeed();
}

void ScriptedRacer::UpdateAIRacer_MakeARaceOfIt() {
    constexpr double runOut = 20;
    if (!BeginTick(IsRaceLetGo()) || HasFallenOff()) return;
    if (go.state == playerState_Ride) {
        FollowRubberBand();
        go.zpos += go.zvel;
        UpdateSwerve();
    }
    // From here on the steps also run for a racer in another state than riding, so that it still
    // meets edges, ground and other vehicles.
    UpdateRacer_TestSolidEdgeWithFall(go);
    go.UpdateCarYvel();
    UpdatePlayerCollideForces(go);
    go.CheckLap();
    // Comes last, so CheckLap sees the z before it is cut. With the finish at 5000, a racer at
    // 5030 is put back to 5020.
    go.zpos = std::min(go.zpos, GameVars::FinalCheckpointZ + runOut);
}

// A second of nitro, then two to four without.
void ScriptedRacer::UpdateNitroBursts() {
    constexpr double hop = 10;
    const double step = Vars::GetVarAsNumber("nitro_accel");
    // The boost grows and fades by one step per tick, between 0 and turboMaxVel. It is kept apart
    // from zvel, so the rubber band's target isn't disturbed by it.
    go.turboVel = go.IsTurboActive() ? std::min(go.turboVel + step, CarData::turboMaxVel)
                                     : std::max(go.turboVel - step, 0.0);
    // It begins at 0, so the first tick of riding already switches the nitro.
    if (--turboTimer > 0) return;
    if (go.IsTurboActive()) {
        go.turboMode = 0;
        turboTimer = ToInt(Defs::fps * Utils::RandBetweenFloat(2, 4));
        return;
    }
    go.turboMode = 1;
    turboTimer = int(Defs::fps);
    // Y grows downwards: at or below the ground means that it isn't in the air, and a negative
    // yvel lifts it. A burst that begins in the air brings no hop.
    if (go.ypos >= go.GetGroundY()) go.yvel = -hop;
}

void ScriptedRacer::UpdateAIRacer_NitroBursts() {
    constexpr double runOut = 800;
    if (!BeginTick(IsRaceLetGo())) return;
    if (go.state == playerState_Ride) {
        FollowRubberBand();
        UpdateNitroBursts();
        // Moves by GetSpeed(), where the other ways use zvel.
        go.zpos += go.GetSpeed();
        UpdateSwerve();
    }
    go.UpdateCarYvel();
    UpdateSolidEdge(go);
    UpdatePlayerCollideForces(go);
    go.CheckLap();
    go.zpos = std::min(go.zpos, GameVars::FinalCheckpointZ + runOut);
}

// Draws a small difference from the player's top speed every 180 to 360 ticks. It lies between
// -0.3 and 0.3 when the two are level, between -0.45 and 0.15 when the racer leads by more than 3,
// and between -0.15 and 0.45 when it trails by more than that.
void ScriptedRacer::MatchThePlayer() {
    constexpr double level = 3;  // segments within which neither leads
    constexpr double spread = 0.3, help = 0.15;
    if (--racerChangeSpeedTimer <= 0) {
        racerChangeSpeedTimer = Utils::RandBetweenInt(180, 360);
        const double lead = go.zpos - GameVars::playerGO->zpos;
        airacer_zvel_extra = Utils::RandBetweenFloat(-spread, spread);
        if (lead > level) airacer_zvel_extra -= help;
        if (lead < -level) airacer_zvel_extra += help;
    }
    go.tozvel = CarData::maxSpeed + airacer_zvel_extra;
    go.zacc = 0.005;
    StepToTargetSpeed();
    go.UpdateAccelDecel(true, false);
    // The extra counts in the step itself, so a new draw shows at once, while zvel nears its
    // target by only 0.005 at a time.
    go.zpos += go.zvel + airacer_zvel_extra;
}

// A spin that ends sooner than the player's.
void ScriptedRacer::SlideToAStop() {
    constexpr double drag = 0.3;
    UpdatePlayerSpin(go);
    go.UpdateCarYvel();
    // The lower bound makes the speed end at exactly 0, which the next test needs. From 6 it takes
    // about 20 ticks.
    go.zvel = std::max(go.zvel - drag, 0.0);
    // The state is read again, since UpdatePlayerSpin may have ended the spin.
    if (go.zvel == 0 || go.state != playerState_Spin) go.carUseSpinFrames = false;
}

void ScriptedRacer::UpdateAIRacer_HeadToHead() {
    if (!BeginTick(GameVars::canStart) || HasFallenOff()) return;
    // A spinning racer gets nothing of what follows: no steering, edges, collisions or laps in
    // this tick.
    if (go.state == playerState_Spin) return SlideToAStop();
    if (go.state == playerState_Ride) {
        UpdateChangeLane();
        MatchThePlayer();
    }
    go.UpdateCarYvel();
    UpdateRacer_TestSolidEdgeWithFall(go);
    UpdatePlayerCollideForces(go);
    go.CheckLap();
}

// Two things steer here: UpdateChangeLane eases the racer toward its lane, and UpdateSwerve then
// adds its sideways speed to the same x. So a swerve pushes it off the lane, and the easing brings
// it back.
void ScriptedRacer::UpdateAIRacer_Caskell() {
    constexpr double runOut = 200;
    if (!BeginTick(IsRaceLetGo()) || HasFallenOff()) return;
    if (go.state == playerState_Ride) {
        go.zacc = RacerPace::GetAcceleration(go.racer_skill);
        UpdateChangeLane();
        // A drawn speed holds for a drawn time. Skill and the race time of the level decide how
        // fast it may be.
        if (--racerChangeSpeedTimer <= 0) {
            racerChangeSpeedTimer = RacerPace::DrawDuration();
            go.tozvel = RacerPace::DrawSpeed(go.racer_skill, GameVars::GetRaceTimeForMissionLevel());
        }
        StepToTargetSpeed();
        go.zpos += go.zvel;
        UpdateSwerve();
    }
    go.UpdateCarYvel();
    UpdateRacer_TestSolidEdgeWithFall(go);
    UpdateAIDust();
    UpdatePlayerCollideForces(go);
    go.CheckLap();
    // The test for 0 keeps the time of the first tick behind the finish. Later ticks leave it
    // alone.
    if (go.zpos > GameVars::FinalCheckpointZ && aiFinalTime == 0) aiFinalTime = GameVars::raceTimer;
    // Z isn't cut here as in the other ways. The speed is cleared each tick, because
    // StepToTargetSpeed builds it up again.
    if (go.zpos > GameVars::FinalCheckpointZ + runOut) go.zvel = 0;
}
