// The six lands of the side view. Frame n of the backdrops, the ground's strip and its fill belongs to land
// n.
#pragma once
#include <array>
#include <cstdint>

#include "art/places/Stages.h"

struct Land {
    enum class Top { Grass, Sand, Snow, Kerb };
    enum class Soil { Earth, Layers, Bricks };

    const Stage& stage;  // whose horizon stands behind it
    Top top;
    uint32_t topColour, topShade;
    Soil soil;
    uint32_t soilColour, soilShade, stone;
};

extern const std::array<Land, 6> lands;
