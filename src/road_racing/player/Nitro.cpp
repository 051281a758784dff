// How fast a bike goes: engine, brakes, bends, and nitro.
#include <algorithm>
#include <cmath>

#include "AudioPackage/Audio.h"
#include "EditorPackage/RoadEditor/RoadCatalogue.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "road_racing/GameObj_Road.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"

void GameObj_Road::ResetTurbo() {
    turboChargeLevel = 0;
    turboMode = 0;
    turboVel = turboToVel = 0;
}

// A full tank is 1 and any surplus is lost. Unlike SubtractFromTurbo, this also works while the
// nitro burns.
void GameObj_Road::AddToTurbo(double amount) {
    turboChargeLevel = std::min(turboChargeLevel + amount, 1.0);
}

// While the nitro burns this takes nothing, and PlayerUpdateTurbo alone drains the tank.
void GameObj_Road::SubtractFromTurbo(double amount) {
    if (!IsTurboActive()) turboChargeLevel = std::max(turboChargeLevel - amount, 0.0);
}

// Moves turboVel, the push, toward turboToVel. A press only sets the mode here; the push starts to
// grow on the next tick. Growth is 5% of what is missing, loss 20% of it: with a full strength of
// 4, a push of 3.8 first loses 0.04 and then 0.048, as the gap widens.
void GameObj_Road::PlayerUpdateTurbo(bool wanted) {
    const double most = CarData::turboMaxVel;
    // A developer may have lowered the full strength, and the push dies away only from below it.
    if (turboVel >= most) turboVel = 0.95 * most;
    if (IsTurboActive()) {
        turboChargeLevel -= Vars::GetVarAsNumber("nitro_use_rate");
        turboToVel = most;
        // When the tank runs dry the target drops to 0 at once, so the push begins to fall in this
        // same tick.
        if (turboChargeLevel <= 0) {
            turboChargeLevel = turboToVel = 0;
            turboMode = 0;
        }
    } else {
        turboToVel = 0;
        if (wanted && IsTurboReadyToUse()) {
            turboMode = 1;
            Stats::Add("Total Turbos Used", 1);
            Audio::OneShot("sfx_start_turbo");
        }
    }
    // The push grows toward its full strength; when the tank is dry it lingers and then goes ever faster.
    if (turboVel < turboToVel)
        turboVel = std::min(turboVel + (most - turboVel) * 0.05, turboToVel);
    else
        turboVel = std::max(turboVel - (most - turboVel) * 0.2, turboToVel);
}

void GameObj_Road::PlayerCalculateTurboFromKnees() {
    constexpr double kneeDown = 0.9;  // of the largest sideways speed
    // Counts to either side, but only on the ground. EngineVolumeChange reads this flag too, for
    // the scraping sound, so it has to be set even when nothing is gained.
    isGainingTurboFromKnees = !isInAir && std::abs(xvel) > kneeDown * CarData::maxTurnVel;
    if (!isGainingTurboFromKnees) return;
    // While the nitro burns, the knee refills the tank at only a fifth of the rate.
    AddToTurbo((IsTurboActive() ? 0.2 : 1) * CarData::turboCharge);
}

// Sets zvel from the pedals; accelerating wins when both are held.
void GameObj_Road::UpdateAccelDecel(bool accelerate, bool brake) {
    const RoadPhysicalSurface& surface = GetRoadPhysicalSurface(zpos);
    const double hurry = Game::usedebug && KeyReader::Down(KeyReader::KEY_V) ? 5 : 1;  // of a developer
    // The modifier is kept from going below 0, because std::clamp needs an upper bound that isn't
    // under its lower one.
    const double top =
        std::max(CarData::maxSpeed * PlayerGetSpeedModifier(), 0.0) * surface.topSpeedModifier * hurry;
    zacc = 0;
    if (accelerate) {
        // The gain shrinks as the top speed comes near: 2 below it, an accelModifier of 0.01 gives
        // 0.02. Above the top the gap still counts as positive, but the next clamp brings zvel
        // down to the top at once.
        zacc = std::clamp(std::abs(top - zvel) * CarData::accelModifier, 0.0,
                          CarData::accel * surface.accelModifier * hurry);
        zvel = std::clamp(zvel + zacc, 0.0, top);
    } else {
        // The top speed isn't applied here, so a bike that is too fast for the surface loses only
        // its usual share each tick.
        zvel = std::max(zvel - (brake ? CarData::decel : CarData::coastDecel), 0.0);
    }
}

double GameObj_Road::GetCarRoadPush_Player(double speed) const {
    if (Game::simpleAI) return 0;
    return GameRoad::road.GetRoadChangeX(zpos) * speed * Vars::GetVarAsNumber("road_roadpush_scaler") *
           CarData::roadPush;
}

// Adds up the bends that lie ahead, from zpos on: 5 segments cover zpos to zpos + 4.
// GetTopSpeedByRank passes the racer's speed as the count, so a faster one looks farther.
double GameObj_Road::GetCarRoadPush_Racer(int segments) const {
    if (Game::simpleAI) return 0;
    double bend = 0;
    for (int i = 0; i < segments; ++i) bend += GameRoad::road.GetRoadChangeX(zpos + i);
    return bend * GameVars::player_roadpush;
}

void GameObj_Road::EngineVolumeChange() {
    constexpr double loudestSpeed = 8, loudestScrape = 0.5;
    // Half of the loudest speed, 4, gives 0.5 and an engine volume of 0.15. Beyond 8 neither
    // volume nor pitch changes any more.
    const double speed = std::clamp(GetSpeed() / loudestSpeed, 0.0, 1.0);
    // Starting a loop does nothing while it plays, but it may have been stopped.
    if (Game::useCarEngineSound) {
        Audio::StartPitchControlSound("sfx_engine_loop", 0);
        Audio::SetSoundVolume("sfx_engine_loop", 0.1 + 0.1 * speed);
        Audio::SetSoundPitch("sfx_engine_loop", GameVars::GetGearTime(speed));
    }

    // Goes a tenth of the remaining way each tick, so the scrape swells and fades without a jump:
    // from 0 it reaches 0.05 and then 0.095.
    draftVolume += ((isGainingTurboFromKnees ? loudestScrape : 0) - draftVolume) * 0.1;
    constexpr int endless = 99999999;
    Audio::Loop("sfx_fire_loop", endless, 0, 0);
    Audio::SetSoundVolume("sfx_fire_loop", draftVolume);
}
