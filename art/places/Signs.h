// What warns of the road ahead, and the walls that hem it in.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Signs {

// In the order of their frames: warnings of cattle, road works, falling rock and a narrow road; the signs for
// a jump and for nitro in the air; one length each of a wall of stone, of concrete and of snow.
std::span<const Picture> Pictures();

}  // namespace Signs
