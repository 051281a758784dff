// Towers, neon, palms and harbour cranes.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace City {

// The last sky colour and the haze are the same here and at night, so distant houses mixed with
// haze fade toward the sky. Change the two together. The named fields must stay in the order in
// which Place declares them, or this will not compile.
inline constexpr Place dusk{.sky = {0x21185e, 0x4a2486, 0xa23a98, 0xff9a72},
                            .sun = 0xffdf72,
                            .cloud = 0xd9599a,
                            .cloudShade = 0x84348f,
                            .haze = 0xff9a72,
                            .far = 0x6b3595,
                            .farShade = 0x542a88,
                            .near = 0x33236f,
                            .nearShade = 0x251957,
                            .ground = 0x3a2a78,
                            .groundBand = 0x33256d,
                            .groundMark = 0x5440a0,
                            .road = 0x433a70,
                            .roadBand = 0x393062,
                            .roadMark = 0x2a234e,
                            .line = 0xf4ecff,
                            .kerb = 0x19c3d6,
                            .kerbLight = 0xf4ecff,
                            .stone = 0x6553ab,
                            .stoneShade = 0x392c73};

// The sun entry serves as the moon and also colours the searchlights. Both stone colours match
// those of dusk.
inline constexpr Place night{.sky = {0x0a0b2c, 0x15154c, 0x2a2278, 0x5b34a6},
                             .sun = 0xe6f4ff,
                             .cloud = 0x30308a,
                             .cloudShade = 0x222268,
                             .haze = 0x5b34a6,
                             .far = 0x2c2672,
                             .farShade = 0x221d5c,
                             .near = 0x17143f,
                             .nearShade = 0x0f0d2e,
                             .ground = 0x211c52,
                             .groundBand = 0x1c1848,
                             .groundMark = 0x3c3690,
                             .road = 0x2f2b5c,
                             .roadBand = 0x272350,
                             .roadMark = 0x1a173c,
                             .line = 0xe6f0ff,
                             .kerb = 0xe04fc8,
                             .kerbLight = 0xe6f0ff,
                             .stone = 0x6553ab,
                             .stoneShade = 0x392c73};

// Starts with the sky and ends with the ground, so it belongs before whatever should stand in
// front. The place brings the colours; the sun's position and the share of lit windows are fixed
// inside.
void DrawDusk(Canvas& canvas, const Place& place);
// Follows the same order, with searchlights behind the town and the dragon in front of it.
void DrawNight(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace City
