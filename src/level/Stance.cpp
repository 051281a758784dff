/*
 * Steps an object's turn and scale within DataRules' limits, converting turns for mirrored
 * objects.
 */
#include "level/Stance.h"

#include <cmath>

#include "core/Numbers.h"
#include "core/Placement.h"
#include "core/rules/DataRules.h"

void Stance::TurnBy(double degrees) {
    rot = AddStep(rot, Placement::ToOrFromSeen(degrees, isXFlipped));
    // Past the limit, full circles drop off and the sign stays: -370 would become -10.
    if (rot != DataRules::LimitSetting("obj_rot", rot)) rot = std::fmod(rot, 360);
}

void Stance::TurnTo(double degrees) {
    rot = 0;
    TurnBy(degrees);
}

double Stance::GetTurnAsSeen() const {
    return Placement::ToOrFromSeen(rot, isXFlipped);
}

void Stance::GrowBy(double step) {
    scale = DataRules::LimitSetting("obj_scale", AddStep(scale, step));
}
