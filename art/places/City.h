// Towers, neon, palms and harbour cranes.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace City {

inline constexpr Place dusk{.sky = {0x1c1550, 0x3d2178, 0x8b2f8f, 0xff6a5e},
                            .sun = 0xffd75e,
                            .cloud = 0xb0408f,
                            .cloudShade = 0x6d2c86,
                            .haze = 0xff6a5e,
                            .far = 0x5a2a86,
                            .farShade = 0x46217a,
                            .near = 0x2a1a5e,
                            .nearShade = 0x1d1249,
                            .ground = 0x33246b,
                            .groundBand = 0x2d1f61,
                            .groundMark = 0x4a3590,
                            .road = 0x40376d,
                            .roadBand = 0x352c5d,
                            .roadMark = 0x272048,
                            .line = 0xf4ecff,
                            .kerb = 0x19c3d6,
                            .kerbLight = 0xf4ecff,
                            .leaf = 0x1f8f8a,
                            .leafShade = 0x155d73,
                            .wood = 0x4a2f6e,
                            .woodShade = 0x321f4d,
                            .stone = 0x5a4a95,
                            .stoneShade = 0x35286b};

inline constexpr Place night{.sky = {0x1c1550, 0x3d2178, 0x8b2f8f, 0xff6a5e},
                             .sun = 0xffd75e,
                             .cloud = 0xb0408f,
                             .cloudShade = 0x6d2c86,
                             .haze = 0xff6a5e,
                             .far = 0x5a2a86,
                             .farShade = 0x46217a,
                             .near = 0x2a1a5e,
                             .nearShade = 0x1d1249,
                             .ground = 0x33246b,
                             .groundBand = 0x2d1f61,
                             .groundMark = 0x4a3590,
                             .road = 0x40376d,
                             .roadBand = 0x352c5d,
                             .roadMark = 0x272048,
                             .line = 0xf4ecff,
                             .kerb = 0x19c3d6,
                             .kerbLight = 0xf4ecff,
                             .leaf = 0x1f8f8a,
                             .leafShade = 0x155d73,
                             .wood = 0x4a2f6e,
                             .woodShade = 0x321f4d,
                             .stone = 0x5a4a95,
                             .stoneShade = 0x35286b};

void DrawDusk(Canvas& canvas, const Place& place);
void DrawNight(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace City
