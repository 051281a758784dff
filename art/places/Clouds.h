// What hangs in the sky before the backdrop: clouds, a balloon, an airship.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Clouds {

// In the order of their frames.
std::span<const Picture> Pictures();

}  // namespace Clouds
