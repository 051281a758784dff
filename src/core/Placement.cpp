#include "core/Placement.h"

#include "core/Utils.h"

Placement Placement::InLevel(Point at, double degrees, double scale, bool isMirrored) {
    const double turn = Utils::DegToRad(degrees);
    return {at, isMirrored ? -turn : turn, scale, isMirrored};
}
