/*
 * Moves vehicles through spins and explosions by changing their state: an Init function enters a
 * state, and the Update function of the same name runs it. A spin leads back to playerState_Ride.
 * A burning player passes through playerState_Respawn for one update and then rides, while for a
 * racer that same state is final and means a smoking wreck. The counters are shared between the
 * states: timer holds the ticks left, and timer1 spaces the bursts of fire or smoke.
 */
#include "road_racing/vehicles/Crashes.h"

#include <algorithm>
#include <array>

#include "AchievementPackage/Achievements.h"
#include "AudioPackage/Audio.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "road_racing/effects/Effects.h"
#include "road_racing/player/PlayerStates.h"

namespace {

constexpr int ticksPerBurst = 3;

// In steps of ten, until less than one is missing.
void SlideTowardMiddle(GameObj& vehicle) {
    constexpr double step = 10;
    if (vehicle.xpos > 0) vehicle.xpos -= step;
    // Sees what the line above has done. From 25 a vehicle goes to 15 and 5; after that each call
    // takes it from 5 to -5 and back to 5.
    if (vehicle.xpos < 0) vehicle.xpos += step;
}

bool IsBurstDue(GameObj& vehicle) {
    // Counts down before it tests, so a timer1 of 0 is due at once. Set to 3, it is due again on
    // the third call.
    if (--vehicle.timer1 > 0) return false;
    vehicle.timer1 = ticksPerBurst;
    return true;
}

// The fire stays with the wreck, also over a crest, or the camera would ride through it. Its first move comes
// in this tick.
void AddFireThatRollsAlong(const GameObj& player) {
    constexpr double drag = 0.1;
    GameObj& fire = AddEffectAt(player);
    InitCarExplosion(fire);
    fire.zpos -= player.zvel;
    fire.zvel = player.zvel - drag;
    // The old update function is copied into burn before this one replaces it, so the fire still
    // burns as it was set up. The player is held by reference and must outlive the fire. The
    // height between the two is fixed here, and each update restores it.
    fire.updateFunction = [&fire, &player, above = player.ypos - fire.ypos, burn = fire.updateFunction] {
        fire.ypos = player.ypos - above;
        burn();
    };
}

void BecomeAWreck(GameObj& racer) {
    constexpr std::array wrecks{"car_a_broken", "car_b_broken", "car_c_broken", "car_d_broken"};
    InitBigCarExplosion(AddEffectAt(racer));
    racer.state = playerState_Respawn;
    racer.zvel = 0;
    // UpdateAIRacerExplode uses timer1 for fire and smoke alike; zero brings the first smoke in
    // its next call.
    racer.timer1 = 0;
    racer.road_preRenderCallback = {};
    racer.roadRenderFunction = {};
    // The remainder keeps the index inside the table: a carType of 5 gives 1, which is
    // car_b_broken.
    racer.dobj = GraphicObjects::GetDisplayObjByName(wrecks[size_t(racer.carType) % wrecks.size()]);
    racer.frame = 0;
}

}  // namespace

void InitPlayerSpin(GameObj& vehicle, const GameObj* cause) {
    constexpr int reward = 5;
    if (vehicle.IsTurboActive()) vehicle.ResetTurbo();
    vehicle.state = playerState_Spin;
    vehicle.timer = ToInt(Vars::GetVarAsNumber("spinoff_time") * Defs::fps);
    // A spin of the player never pays, whoever caused it. For others the cause must be the player;
    // null means that nobody is to be credited.
    if (vehicle.colFlag_isPlayer) {
        Stats::Add("Total Spins", 1);
    } else if (cause && cause->colFlag_isPlayer) {
        Stats::Add("Total Spins Caused", 1);
        GameVars::levelCash += reward;
        AddPopup(vehicle, "Popup_Cash2");
    }
}

void UpdatePlayerSpin(GameObj& vehicle) {
    vehicle.zpos += vehicle.zvel;
    vehicle.zvel += Vars::GetVarAsNumber("spinoff_zvel");
    // Has to come before the clamp below, which would hide that the speed has fallen under zero.
    if (--vehicle.timer <= 0 || vehicle.zvel < 0) vehicle.state = playerState_Ride;
    vehicle.zvel = std::max(vehicle.zvel, 0.0);
    SlideTowardMiddle(vehicle);
}

void InitPlayerExplode(GameObj& player) {
    Stats::Add("Total Crashes", 1);
    ++Achievements::testFunctions.num_crashes;
    Achievements::testFunctions.crashed = true;
    Audio::OneShot("sfx_explode_01");
    player.state = playerState_Explode;
    player.timer = player.timerMax = Defs::fps;
    player.timer1 = 0;
}

void UpdatePlayerExplode(GameObj& player) {
    player.zpos += player.zvel;
    player.zvel = std::max(player.zvel - 0.02, 0.0);
    SlideTowardMiddle(player);
    if (--player.timer <= 0) InitPlayerWaitingToRespawn(player);
    // From 0 the first tick gives 0.2 - 1 = -0.8, so a fire is due and timer1 becomes 3. The next
    // ticks leave 2.2, 1.4 and 0.6, and the one after gives -0.2, which is due again.
    player.timer1 += 0.2;  // which makes it every fourth tick
    if (IsBurstDue(player)) AddFireThatRollsAlong(player);
}

void InitPlayerWaitingToRespawn(GameObj& player) {
    player.state = playerState_Respawn;
    player.xpos = player.xvel = 0;
    player.timer = 0;
    player.camx0 = player.playerCamOffsetX;
    player.camy0 = player.playerCamOffsetY;
    player.camz0 = player.playerCamOffsetZ;
}

// The crash has cost time enough: it rides on at once.
void UpdatePlayerWaitingToRespawn(GameObj& player) {
    constexpr double cameraY = 200;
    player.playerCamOffsetX = 0;
    player.playerCamOffsetY = cameraY;
    player.playerCamOffsetZ = GameObj::GetNormalCamOffsetZ();
    player.state = playerState_Ride;
}

void InitAIRacerSpin(GameObj& racer) {
    racer.state = playerState_Spin;
    racer.dir = 0;
    racer.carUseSpinFrames = true;
}

void UpdateAIRacerSpin(GameObj& racer) {
    constexpr double step = 20;  // degrees
    racer.MoveAlongRoad(racer.zvel);
    racer.dir += Utils::DegToRad(step);
    // After 18 updates dir is at 360 degrees, still under the limit of 370; the 19th brings 380
    // and ends the spin. The half step keeps rounding errors in the sum from changing that count.
    if (Utils::RadToDeg(racer.dir) < 360 + step / 2) return;
    racer.state = playerState_Ride;
    racer.carUseSpinFrames = false;
}

void InitAIRacerExplode(GameObj& racer) {
    racer.state = playerState_Explode;
}

void UpdateAIRacerExplode(GameObj& racer) {
    constexpr double drag = 0.3;
    // Stands before the test for burning because BecomeAWreck changes the state at the end of an
    // update: the smoke begins one call later.
    if (racer.state == playerState_Respawn && IsBurstDue(racer)) InitWreckSmoke(AddEffectAt(racer));
    if (racer.state != playerState_Explode) return;
    racer.xvel = 0;
    if (IsBurstDue(racer)) InitCarExplosion(AddEffectAt(racer));
    racer.MoveAlongRoad(racer.zvel);
    racer.zvel -= drag;
    if (racer.zvel < 0) BecomeAWreck(racer);
}
