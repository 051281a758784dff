// A high pass in winter: firs under snow, cable cars, wooden huts.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Snow {

// The colours by day. The names must follow the order in which `Place` declares them, and one left
// out would become 0, which is black. The sky pales towards the horizon; ground and road each get
// darker from the base colour through the band to the mark, which keeps the bands visible.
inline constexpr Place day{.sky = {0x2468c0, 0x58a2e0, 0xa6d8f0, 0xe8f6f6},
                           .sun = 0xfffdf0,
                           .cloud = 0xffffff,
                           .cloudShade = 0xb8d2f0,
                           .haze = 0xe4f2f8,
                           .far = 0x8db6e6,
                           .farShade = 0x5c86c8,
                           .near = 0x5b93b8,
                           .nearShade = 0x2f6288,
                           .ground = 0xe6eefa,
                           .groundBand = 0xd9e5f5,
                           .groundMark = 0xbfd2ec,
                           .road = 0x4c4d74,
                           .roadBand = 0x434369,
                           .roadMark = 0x39395d,
                           .line = 0xfff4dc,
                           .kerb = 0x2f86d8,
                           .kerbLight = 0xffffff,
                           .stone = 0x8f96b8,
                           .stoneShade = 0x565a86};

// The same steps at night: ground, band and mark still darken in turn. Only the two stone colours
// are shared with the day, and the line and the light kerb have one colour here.
inline constexpr Place night{.sky = {0x0c1240, 0x162766, 0x245090, 0x3f8fa6},
                             .sun = 0xf6f4e0,
                             .cloud = 0x39578f,
                             .cloudShade = 0x273f77,
                             .haze = 0x5a9cb0,
                             .far = 0x5674b8,
                             .farShade = 0x33488c,
                             .near = 0x2c4680,
                             .nearShade = 0x182a5c,
                             .ground = 0x8ea6da,
                             .groundBand = 0x8299cf,
                             .groundMark = 0x6f87c0,
                             .road = 0x2f2f61,
                             .roadBand = 0x282855,
                             .roadMark = 0x212149,
                             .line = 0xe4ecff,
                             .kerb = 0x2fc9a0,
                             .kerbLight = 0xe4ecff,
                             .stone = 0x8f96b8,
                             .stoneShade = 0x565a86};

// Both backdrops have the signature of `Scene`, so a stage can hold either as a plain pointer
// beside its `Place`. They put the horizon at y 0.
void DrawDay(Canvas& canvas, const Place& place);
void DrawNight(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace Snow
