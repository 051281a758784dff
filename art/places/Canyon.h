// Red buttes and arches, cactus, poles and a lonely diner.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Canyon {

// Colours are 0xRRGGBB. The haze repeats the last sky colour, 0xfbe6b4, and DrawSkyline mixes the
// farthest rock towards the haze, so those mesas fade into the sky; change the two together. The
// members must be named in the order in which Place declares them, or this does not compile.
inline constexpr Place noon{.sky = {0x12a6a6, 0x3bbfb0, 0x8fd8bd, 0xfbe6b4},
                            .sun = 0xfff6d8,
                            .cloud = 0xfff1cf,
                            .cloudShade = 0xf7cf9a,
                            .haze = 0xfbe6b4,
                            .far = 0xf0a26a,
                            .farShade = 0xd9764f,
                            .near = 0xe06f42,
                            .nearShade = 0x94395a,
                            .ground = 0xf4b65a,
                            .groundBand = 0xeba548,
                            .groundMark = 0xd98536,
                            .road = 0x513e67,
                            .roadBand = 0x47355c,
                            .roadMark = 0x3c2a51,
                            .line = 0xfff1cf,
                            .kerb = 0xff4a3a,
                            .kerbLight = 0xfff1cf,
                            .stone = 0xd8533f,
                            .stoneShade = 0x93304a};

// The haze equals the last sky colour here too, 0xffb067. The near rocks are darker than the far
// ones, so they stand as silhouettes before the low sun. Stone and its shade are the same as at
// noon.
inline constexpr Place sunset{.sky = {0x2b1b63, 0x6b2d8c, 0xc9508f, 0xffb067},
                              .sun = 0xffe9a0,
                              .cloud = 0xe86a93,
                              .cloudShade = 0x9a3f8c,
                              .haze = 0xffb067,
                              .far = 0xb04a8a,
                              .farShade = 0x8a3a85,
                              .near = 0x7a3079,
                              .nearShade = 0x4a2065,
                              .ground = 0xa85480,
                              .groundBand = 0x9b4a7a,
                              .groundMark = 0x7f3a70,
                              .road = 0x413164,
                              .roadBand = 0x382959,
                              .roadMark = 0x2e204b,
                              .line = 0xffe6c4,
                              .kerb = 0xff9a4a,
                              .kerbLight = 0xffe6c4,
                              .stone = 0xd8533f,
                              .stoneShade = 0x93304a};

// Colours come from `place`, but positions are fixed in the function, so another palette changes
// the mood and not the layout.
void DrawNoon(Canvas& canvas, const Place& place);
// place.sun colours the sun and its beams and, mixed half with paper, the moon.
void DrawSunset(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace Canyon
