#include "core/Placement.h"

#include "core/Utils.h"

Placement Placement::InLevel(Point at, double degrees, double scale, bool isMirrored) {
    return {at, Utils::DegToRad(ToOrFromSeen(degrees, isMirrored)), scale, isMirrored};
}
