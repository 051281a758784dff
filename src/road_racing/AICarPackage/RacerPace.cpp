#include "road_racing/AICarPackage/RacerPace.h"

#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"

namespace {

int GetTicks(const char* secondsName) {
    return ToInt(Vars::GetVarAsNumber(secondsName) * Defs::fps);
}

}  // namespace

double RacerPace::GetAcceleration(double skill) {
    return Utils::ScaleBetween(CarData::racerAccelMin, CarData::racerAccelMax, skill);
}

double RacerPace::GetTopSpeed(double skill) {
    return Utils::ScaleBetween(CarData::racerTopSpeedMin, CarData::racerTopSpeedMax, skill);
}

double RacerPace::DrawSpeed(double skill, int stageTicks) {
    constexpr double usualTicks = 60 * Defs::fps;  // for a road that names no time
    const double distance = GameVars::FinalCheckpointZ - GameVars::StartCheckpointZ;
    const double best = stageTicks > 0 ? stageTicks : usualTicks;
    const double slowest = best + GetTicks("airacer_totaltime_spread_seconds");
    const double pace = Utils::ScaleBetween(distance / slowest, distance / best, skill);
    const double spread = Vars::GetVarAsNumber("airacer_random_spread_zvel");
    return pace * Vars::GetVarAsNumber("airacer_zvel_totaltime_modifier") +
           Utils::RandBetweenFloat(-spread, spread);
}

int RacerPace::DrawDuration() {
    return Utils::RandBetweenInt(GetTicks("airacer_random_spread_change_time_1"),
                                 GetTicks("airacer_random_spread_change_time_2"));
}
