// Alpine grassland under snow peaks: big trees, barns, cows and wind wheels.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Meadow {

inline constexpr Place morning{.sky = {0x2f8fd0, 0x62b4dc, 0xaedbd9, 0xfff0bd},
                               .sun = 0xfffbe0,
                               .cloud = 0xfffaf0,
                               .cloudShade = 0xbfe0dd,
                               .haze = 0xfff0bd,
                               .far = 0x86b6d6,
                               .farShade = 0x4f86ba,
                               .near = 0x3d9b6e,
                               .nearShade = 0x22756a,
                               .ground = 0x8fc64a,
                               .groundBand = 0x80b942,
                               .groundMark = 0x5fa03c,
                               .road = 0x4c466a,
                               .roadBand = 0x423c5d,
                               .roadMark = 0x373150,
                               .line = 0xfffaf0,
                               .kerb = 0xff4a3a,
                               .kerbLight = 0xfffaf0,
                               .stone = 0xa8a3b5,
                               .stoneShade = 0x6c6785};

inline constexpr Place evening{.sky = {0x4456a6, 0xa870b4, 0xf79a72, 0xffd98a},
                               .sun = 0xfff0b0,
                               .cloud = 0xffd0a0,
                               .cloudShade = 0xe8828a,
                               .haze = 0xffc27c,
                               .far = 0xb277a8,
                               .farShade = 0x7d5494,
                               .near = 0x6d8a4c,
                               .nearShade = 0x3a5f5a,
                               .ground = 0xb9b544,
                               .groundBand = 0xa9a53d,
                               .groundMark = 0x96923b,
                               .road = 0x504065,
                               .roadBand = 0x47375b,
                               .roadMark = 0x3c2d51,
                               .line = 0xfff0cf,
                               .kerb = 0xf2603c,
                               .kerbLight = 0xfff0cf,
                               .stone = 0xa8a3b5,
                               .stoneShade = 0x6c6785};

void DrawMorning(Canvas& canvas, const Place& place);
void DrawEvening(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();
// The steps of those that move; they follow on all others of their clip.
std::span<const Picture> MovingPictures();

}  // namespace Meadow
