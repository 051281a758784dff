// The twelve stages in their order: frame n of the backdrops, roads and verges belongs to stage n.
#pragma once
#include <array>

#include "art/places/Place.h"

struct Stage {
    const Place& place;
    Scene backdrop, road, verge;
};

extern const std::array<Stage, 12> stages;
