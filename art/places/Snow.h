// A high pass in winter: firs under snow, cable cars, wooden huts.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Snow {

inline constexpr Place day{.sky = {0x2f8fd0, 0x62b4dc, 0xaedbd9, 0xfff0bd},
                           .sun = 0xfffbe0,
                           .cloud = 0xfffaf0,
                           .cloudShade = 0xbfe0dd,
                           .haze = 0xfff0bd,
                           .far = 0x79bfa8,
                           .farShade = 0x56a598,
                           .near = 0x3d9b6e,
                           .nearShade = 0x22756a,
                           .ground = 0x8fc64a,
                           .groundBand = 0x80b942,
                           .groundMark = 0x5fa03c,
                           .road = 0x59547a,
                           .roadBand = 0x4c476a,
                           .roadMark = 0x3e3959,
                           .line = 0xfffaf0,
                           .kerb = 0xff4a3a,
                           .kerbLight = 0xfffaf0,
                           .leaf = 0x2f8f55,
                           .leafShade = 0x17605a,
                           .wood = 0x8a4b3a,
                           .woodShade = 0x522d33,
                           .stone = 0xa8a3b5,
                           .stoneShade = 0x6c6785};

inline constexpr Place night{.sky = {0x2f8fd0, 0x62b4dc, 0xaedbd9, 0xfff0bd},
                             .sun = 0xfffbe0,
                             .cloud = 0xfffaf0,
                             .cloudShade = 0xbfe0dd,
                             .haze = 0xfff0bd,
                             .far = 0x79bfa8,
                             .farShade = 0x56a598,
                             .near = 0x3d9b6e,
                             .nearShade = 0x22756a,
                             .ground = 0x8fc64a,
                             .groundBand = 0x80b942,
                             .groundMark = 0x5fa03c,
                             .road = 0x59547a,
                             .roadBand = 0x4c476a,
                             .roadMark = 0x3e3959,
                             .line = 0xfffaf0,
                             .kerb = 0xff4a3a,
                             .kerbLight = 0xfffaf0,
                             .leaf = 0x2f8f55,
                             .leafShade = 0x17605a,
                             .wood = 0x8a4b3a,
                             .woodShade = 0x522d33,
                             .stone = 0xa8a3b5,
                             .stoneShade = 0x6c6785};

void DrawDay(Canvas& canvas, const Place& place);
void DrawNight(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace Snow
