#include "level/Stance.h"

#include "core/Numbers.h"
#include "core/Placement.h"

void Stance::TurnBy(double degrees) {
    rot = AddStep(rot, Placement::ToOrFromSeen(degrees, isXFlipped));
}

void Stance::TurnTo(double degrees) {
    rot = 0;
    TurnBy(degrees);
}

double Stance::GetTurnAsSeen() const {
    return Placement::ToOrFromSeen(rot, isXFlipped);
}

void Stance::GrowBy(double step) {
    scale = AddStep(scale, step);
}
