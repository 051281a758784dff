/*
 * Handles what a vehicle suffers without leaving its ride: loss of speed, turning forces, tyre
 * wear and oil. The costs are held back by countdowns kept in the vehicle itself, so a contact
 * reported in every tick is charged once and then ignored until the countdown has run out.
 * PlayerUpdateLoseDriftTimer has to run for small obstacles to cost speed again. Contacts with
 * others also feed the hit statistics.
 */
#include "road_racing/vehicles/Hits.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "AudioPackage/Audio.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "objects/GameObj.h"
#include "road_racing/effects/Effects.h"
#include "road_racing/player/PlayerStates.h"
#include "shell/Game.h"

namespace {

void PlayerStartLoseDriftTimer(GameObj& player) {
    player.loseDriftTimer = int(2 * Defs::fps);
}

void PlayerLoseDrift(GameObj& player) {
    constexpr double lostSpeed = 0.1;
    // While the countdown runs, an obstacle neither costs speed nor makes a sound, and it doesn't
    // restart the countdown.
    if (player.loseDriftTimer > 0) return;
    Audio::OneShot("sfx_hit_vehicle_first");
    PlayerStartLoseDriftTimer(player);
    player.zvel = std::max(player.zvel - lostSpeed, 0.0);
}

// Counts the rivals that the player runs into, but not those who run into the player from behind. A contact
// that comes again within a second is the same hit.
void CountHit(const GameObj& player, GameObj& other) {
    // Has to be read before lastTouch is renewed below, or the difference would always be 0. As
    // each contact renews it, a touch that goes on for many seconds stays one hit. While
    // touchedPlayer is false, every contact is new.
    const bool isNew = !other.touchedPlayer || GameVars::generalTimer - other.lastTouch > int(Defs::fps);
    other.lastTouch = GameVars::generalTimer;
    const bool cameFromBehind = other.zpos < player.zpos && other.GetSpeed() > player.GetSpeed();
    const bool isBike = std::ranges::find(GameVars::racerList, &other) != GameVars::racerList.end();
    if (isBike && isNew && !cameFromBehind) Stats::Add("Total Bikes Hit", 1);
}

}  // namespace

void PlayerResetLoseDriftTimer(GameObj& player) {
    player.loseDriftTimer = 0;
}

void Vehicle_HitSmallObstacle(GameObj& vehicle) {
    if (vehicle.colFlag_isPlayer) PlayerLoseDrift(vehicle);
}

void PlayerUpdateLoseDriftTimer(GameObj& player) {
    player.loseDriftTimer = std::max(player.loseDriftTimer - 1, 0);
}

void OnHitRoadPlayer(GameObj& player, GameObj* other) {
    constexpr double keptSpeed = 0.4;
    if (!other) return;
    CountHit(player, *other);
    Game::StartScreenShake(false);
    const std::string sound = "sfx_hit_car" + std::to_string(Utils::RandBetweenInt(1, 11));
    const double pan = Utils::RandBetweenFloat(-0.5, 0.5);
    Audio::OneShot(sound, pan, Utils::RandBetweenFloat(0.1, 0.2));
    // The shake and the sound come with every call, but the cost only if the other is level or
    // ahead and the countdown is over. A speed of 10 then drops to 4.
    if (other->zpos < player.zpos || player.hitOtherCarSlowDownTimer > 0) return;
    player.zvel *= keptSpeed;
    player.hitOtherCarSlowDownTimer = int(Defs::fps);
}

void UpdateHitCashGenerator(GameObj& player, const GameObj& other) {
    constexpr int unpaidCalls = 10;
    // The count belongs to the player, so contacts with different vehicles add up to the same
    // payment.
    if (++player.hitCashGeneratorTimer <= unpaidCalls) return;
    player.hitCashGeneratorTimer = 0;
    ++GameVars::levelCash;
    AddPopup(other, "Popup_Cash1");
}

void UpdatePlayerCollideForces(GameObj& vehicle) {
    double& force = vehicle.spinForceAngle;
    if (vehicle.state == playerState_Spin) force = 0;
    // Uses the force before this tick's decay, but after a spin has cleared it.
    vehicle.spinWarning =
        vehicle.colFlag_isPlayer && std::abs(force) > Vars::GetVarAsNumber("spin_warningforce");
    force = Utils::MoveNumberAtoB(force, 0, Vars::GetVarAsNumber("spin_returnvel"));
}

void UpdateCarConsumableStuff(GameObj& vehicle) {
    if (vehicle.GetCarRoadPush_Player(vehicle.GetSpeed()) != 0)
        vehicle.tyreHealth = std::max(vehicle.tyreHealth - CarData::tyreWear, 0.0);
}

void Car_StartOilSlide(GameObj& vehicle) {
    // Another oil patch starts the half second afresh instead of adding to it.
    vehicle.oilSlideTimer = int(Defs::fps / 2);
}
