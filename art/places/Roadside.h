// What stands beside any road: boards, tyre stacks, people.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Roadside {

// In the order of their frames.
std::span<const Picture> Pictures();
// The steps of those that move; they follow on the standing ones of their clip.
std::span<const Picture> MovingPictures();

}  // namespace Roadside
