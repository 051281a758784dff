// Red buttes and arches, cactus, poles and a lonely diner.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Canyon {

inline constexpr Place noon{.sky = {0x12a6a6, 0x3bbfb0, 0x8fd8bd, 0xfbe6b4},
                            .sun = 0xfff6d8,
                            .cloud = 0xfff1cf,
                            .cloudShade = 0xf7cf9a,
                            .haze = 0xfbe6b4,
                            .far = 0xf0a26a,
                            .farShade = 0xd9764f,
                            .near = 0xd8533f,
                            .nearShade = 0x93304a,
                            .ground = 0xf4b65a,
                            .groundBand = 0xeba548,
                            .groundMark = 0xd98536,
                            .road = 0x5f4a76,
                            .roadBand = 0x523e68,
                            .roadMark = 0x44315a,
                            .line = 0xfff1cf,
                            .kerb = 0xff4a3a,
                            .kerbLight = 0xfff1cf,
                            .leaf = 0x3f9c6c,
                            .leafShade = 0x1f6a5c,
                            .wood = 0xa5563c,
                            .woodShade = 0x603334,
                            .stone = 0xd8533f,
                            .stoneShade = 0x93304a};

inline constexpr Place sunset{.sky = {0x12a6a6, 0x3bbfb0, 0x8fd8bd, 0xfbe6b4},
                              .sun = 0xfff6d8,
                              .cloud = 0xfff1cf,
                              .cloudShade = 0xf7cf9a,
                              .haze = 0xfbe6b4,
                              .far = 0xf0a26a,
                              .farShade = 0xd9764f,
                              .near = 0xd8533f,
                              .nearShade = 0x93304a,
                              .ground = 0xf4b65a,
                              .groundBand = 0xeba548,
                              .groundMark = 0xd98536,
                              .road = 0x5f4a76,
                              .roadBand = 0x523e68,
                              .roadMark = 0x44315a,
                              .line = 0xfff1cf,
                              .kerb = 0xff4a3a,
                              .kerbLight = 0xfff1cf,
                              .leaf = 0x3f9c6c,
                              .leafShade = 0x1f6a5c,
                              .wood = 0xa5563c,
                              .woodShade = 0x603334,
                              .stone = 0xd8533f,
                              .stoneShade = 0x93304a};

void DrawNoon(Canvas& canvas, const Place& place);
void DrawSunset(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace Canyon
