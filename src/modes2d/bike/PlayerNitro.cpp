// The side-view bike's nitro: tanks are fired, speed and drive swell, and flames stream.
#include "AudioPackage/Audio.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Stats.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDef.h"
#include "objects/particles/Particles.h"

// While the only full tanks are beyond the upgrade's reach, the wish waits.
void SidePlayer::FireBoost() {
    if (!boostPressed || extraTopSpeedTimer != 0 || !GameVars::CanUseBoost()) return;
    const int slot = GameVars::UseBoost();
    // A negative slot means that no tank was used. The wish is cleared further down, after a tank
    // has fired, so it survives this return.
    if (slot < 0) return;
    PlayerDoSpeedBoost(slot + 1);
    Audio::OneShot("sfx_turboboost");
    boostPressed = false;
}

void SidePlayer::PlayerDoSpeedBoost(int slots) {
    double seconds = Vars::GetVarAsNumber("harnside_nitrotime_a");
    double more = Vars::GetVarAsNumber("harnside_nitrotime_vel");
    // Each further slot adds more than a fixed step. With values of 2, 1 and 0.5 seconds, one slot
    // lasts 2, two last 3 and three last 4.5.
    for (int slot = 1; slot < slots; ++slot) {
        seconds += more;
        more += Vars::GetVarAsNumber("harnside_nitrotime_acc");
    }
    // The maximum is kept beside the timer because the sign above the bike shows their ratio.
    extraTopSpeedTimer = extraTopSpeedTimerMax = ToInt(seconds * Defs::fps);
}

void SidePlayer::UpdateNitro() {
    double speed = 0, drive = 0;
    if (extraTopSpeedTimer != 0) {
        speed = Utils::ScaleTo(Vars::GetVarAsNumber("harnside_nitrospeed_a"),
                               Vars::GetVarAsNumber("harnside_nitrospeed_b"), 0, 8,
                               GameVars::GetUpgrade(GameVars::UPGRADE_NITRO_POWER));
        drive = Vars::GetVarAsNumber("harnside_nitroaccel_a");
    }
    // Both extras move toward their targets by steps, so they swell at the start and fade after
    // the timer has run out, when the targets are 0.
    extraTopSpeed = Utils::MoveNumberAtoB(extraTopSpeed, speed, Vars::GetVarAsNumber("extratopspeed_tovel"));
    extraAccel = Utils::MoveNumberAtoB(extraAccel, drive, Vars::GetVarAsNumber("extraaccel_tovel"));
}

void SidePlayer::GenerateTurboParticles() const {
    if (extraTopSpeedTimer == 0) return;
    // Called once in a riding tick, so this total counts ticks, not seconds.
    Stats::Add("Total Nitro Time", 1);
    const Point exhaust = GetPointOnBike(GameVars::GetNitroPos(bikeDef->index));
    Particles::Add(exhaust.x, exhaust.y).InitTurboFlame();
}
