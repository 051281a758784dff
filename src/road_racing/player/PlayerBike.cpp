// The player's motorbike.
#include <algorithm>

#include "AchievementPackage/Achievements.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/CarCollision.h"
#include "road_racing/hud/Dash.h"
#include "road_racing/player/PlayerControls.h"
#include "road_racing/player/PlayerPhases.h"
#include "road_racing/player/PlayerStates.h"
#include "road_racing/vehicles/Crashes.h"
#include "road_racing/vehicles/Hits.h"
#include "road_racing/vehicles/RoadEdges.h"
#include "road_racing/vehicles/VehicleSprites.h"
#include "road_racing/weather/Weather.h"

namespace {

void Vehicle_InitBounce(GameObj& bike) {
    bike.bounce = 0;
}

// Each tick draws a fresh value, which replaces the last one instead of adding to it.
void Vehicle_UpdateBounce(GameObj& bike) {
    bike.bounce = Utils::RandBetweenFloat(0, 2);
}

// Until the race may start, only nitro and hands obey.
PlayerControls ReadControls(GameObj& bike) {
    // Counts down before the check for the start, so the slide runs out even while the controls
    // are locked.
    if (bike.oilSlideTimer > 0) --bike.oilSlideTimer;
    PlayerControls controls = PlayerControls::Read();
    // The fields left out fall back to their defaults, so throttle, brake and lean are all off.
    if (!GameVars::canStart) controls = {.nitro = controls.nitro, .handsUp = controls.handsUp};
    bike.padLean = controls.lean;
    bike.keyTurbo = controls.nitro;
    GameVars::handsInAir = bike.keyHands = controls.handsUp;
    if (controls.brake) Achievements::testFunctions.used_brake = true;
    if (!controls.accelerate) Achievements::testFunctions.released_accelerator = true;
    return controls;
}

// Engine and nitro are brought up to date before anything moves. The knee is judged first, by the
// sideways speed that the last tick left.
void Ride(GameObj& bike, const PlayerControls& controls) {
    constexpr double fullSteeringSpeed = 0.5;  // slower than this, a bike turns less
    UpdateCarConsumableStuff(bike);
    bike.PlayerCalculateTurboFromKnees();
    bike.UpdateAccelDecel(controls.accelerate, controls.brake);
    bike.PlayerUpdateTurbo(bike.keyTurbo);

    // Taken once, after both updates, so that steering, the push of the bend and the way forward
    // all use the same speed.
    const double speed = bike.GetSpeed();
    // Grows with speed up to 0.5: at 0.25 the bike has half of maxTurnVel, and standing still it
    // can't steer at all.
    const double steering = Utils::ScaleToPreLimit(0, CarData::maxTurnVel, 0, fullSteeringSpeed, speed);
    bike.tilt = bike.padLean;
    // xvel covers only the share turnAccel of the way to its target, so the bike swings into a
    // turn. With no lean the target is 0, and it straightens up again.
    bike.xvel += (bike.padLean * steering - bike.xvel) * CarData::turnAccel;
    // The bend moves xpos directly and leaves xvel alone, so being pushed outward doesn't count as
    // a knee down.
    bike.xpos += bike.xvel - bike.GetCarRoadPush_Player(speed);
    bike.zpos += speed;
    bike.UpdatePlayerNormalCamera();
}

void HitWhatStandsBesideTheRoad(GameObj& bike) {
    // Null means that nothing was hit. Type "1" makes the bike explode, and whatever else it hits
    // sends it spinning.
    const SimpleCollision* hit = CarCollision::CarBillboardCollision(bike);
    if (!hit) return;
    if (hit->type == "1")
        InitPlayerExplode(bike);
    else
        InitPlayerSpin(bike);
}

// The controls are read while waiting to respawn as well, so the key fields stay current, but only
// Ride acts on them. The checks for collisions and for the road's edge follow the movement, so
// they test where the bike is now.
void UpdateUnderControl(GameObj& bike) {
    const PlayerControls controls = ReadControls(bike);
    if (bike.state == playerState_Respawn)
        UpdatePlayerWaitingToRespawn(bike);
    else
        Ride(bike, controls);
    HitWhatStandsBesideTheRoad(bike);
    bike.UpdateCarYvel();
    bike.LimitCarToEdge(bike.zpos, widestRun);
    CarCollision::CarObjectCollision(bike);
    Vehicle_UpdateBounce(bike);
    UpdatePlayerCollideForces(bike);
}

// Keeps the camera, the shaking and the forces of a collision going, but doesn't look for new hits
// as UpdateUnderControl does.
void UpdateSpinning(GameObj& bike) {
    UpdatePlayerSpin(bike);
    bike.UpdatePlayerNormalCamera();
    Vehicle_UpdateBounce(bike);
    UpdatePlayerCollideForces(bike);
}

void UpdateOutOfControl(GameObj& bike) {
    bike.isGainingTurboFromKnees = false;  // or the knee would be heard on
    // States that break out of the switch share the step for height at the end.
    switch (bike.state) {
        case playerState_FallingOff:
            UpdatePlayer_FallingOff(bike);
            bike.UpdatePlayerNormalCamera();
            bike.isInAir = true;
            return;  // no road holds it
        case playerState_Spin:
            UpdateSpinning(bike);
            break;
        case playerState_Explode:
            UpdatePlayerExplode(bike);
            break;
        case playerState_CrossedLine:
            UpdatePlayer_CrossedLine(bike);
            break;
        case playerState_CrossedLineCrashed:
            UpdatePlayer_CrossedLineB(bike);
            break;
        case playerState_OutOfTime:
            UpdateRoadPlayer_OutOfTime(bike);
            break;
        case playerState_StartSwoop:
            UpdatePlayer_RaceStart(bike);
            break;
        case playerState_StartCountdown:
            UpdatePlayer_RaceStartB(bike);
            break;
    }
    bike.UpdateCarYvel();
}

// It rolls or stands until the race is let go.
void UpdateAtTheStart(GameObj& bike) {
    // Both speeds are set anew each tick, so the bike keeps the pace of the rolling start whatever
    // the player presses. In a normal start zpos isn't touched here.
    if (GameVars::IsDoingRollingStart()) {
        bike.zvel = bike.tozvel = GameVars::rollingStartZvel;
        bike.zpos += bike.zvel;
        bike.PlayerCalculateTurboFromKnees();
    }
    bike.UpdatePlayerNormalCamera();
    bike.UpdateCarYvel();
}

}  // namespace

// Registers the bike and gives it its looks and callbacks. The cast is valid only if this object
// really is a GameObj. Both callbacks hold on to its address, so it must stay where it is for as
// long as they can be called.
void GameObj_Road::InitRoadPlayer() {
    GameObj& player = static_cast<GameObj&>(*this);
    GameVars::AddRacerToList(&player);
    GameVars::AddToAllVehicleList(&player);

    name = "player";
    colFlag_isPlayer = is3DObject = true;
    SetCollisionRect({-15, -50, 30, 50});
    scale = Vars::GetVarAsNumber("vehicle_global_scale");
    carType = GameVars::playerCarType;

    // Taken from zpos, which must be set before this method runs.
    playerDebrisPos = ToInt(zpos) + 1;
    PlayerResetLoseDriftTimer(player);
    Vehicle_InitBounce(player);

    SetupPlayerCarFrames_SportBike(player);
    DrawAs(player, RenderRoadPlayer, BikePlayer_PreRenderCallback);
    Paint(player, GameVars::playerCarColorIndex);
    Dash::dashColorTransform = carCT;

    updateFunction = [this] { UpdateRoadPlayer(); };
    onHitFunction = [&player](GameObj* other) { OnHitRoadPlayer(player, other); };
    // With both positions equal, the first CheckLap sees no way travelled.
    oldzpos = zpos;
    CheckLap();
}

// One tick of the bike. The old position is saved before anything moves, and CheckLap comes after
// all movement. padLean starts at 0, so no lean is left over in states that don't read the
// controls.
void GameObj_Road::UpdateRoadPlayer() {
    GameObj& bike = static_cast<GameObj&>(*this);
    padLean = 0;
    hitOtherCarSlowDownTimer = std::max(hitOtherCarSlowDownTimer - 1, 0);
    PlayerUpdateLoseDriftTimer(bike);
    oldxpos = xpos;
    oldzpos = zpos;
    scale = Vars::GetVarAsNumber("vehicle_global_scale");

    if (GameVars::IsDoingRollingStart() || GameVars::IsDoingNormalStart()) {
        UpdateAtTheStart(bike);
    } else {
        Weather::LookUpZone(zpos);
        // The state is looked at once per tick. If a hit in UpdateUnderControl changes it, the
        // update for the new state first runs on the next tick.
        if (state == playerState_Ride || state == playerState_Respawn)
            UpdateUnderControl(bike);
        else
            UpdateOutOfControl(bike);
    }
    CheckLap();
    EngineVolumeChange();
}
