// Autumn woods in red and gold, with a covered bridge and a shrine.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Forest {

inline constexpr Place afternoon{.sky = {0x2f8fb4, 0x7cc4c4, 0xf8e2ae, 0xffcf8e},
                                 .sun = 0xfff6d4,
                                 .cloud = 0xfff3dc,
                                 .cloudShade = 0xf3cfa0,
                                 .haze = 0xffdc9e,
                                 .far = 0x8f8fc0,
                                 .farShade = 0x6764a0,
                                 .near = 0xe58a3a,
                                 .nearShade = 0xa64a40,
                                 .ground = 0xcf8344,
                                 .groundBand = 0xc1763e,
                                 .groundMark = 0xe39a48,
                                 .road = 0x4c3e62,
                                 .roadBand = 0x423558,
                                 .roadMark = 0x382c4d,
                                 .line = 0xfff3dc,
                                 .kerb = 0x2a8fa0,
                                 .kerbLight = 0xfff3dc,
                                 .stone = 0x9c98b0,
                                 .stoneShade = 0x5f5a7c};

inline constexpr Place dawn{.sky = {0x5c74c4, 0x9c9ee0, 0xf2b2cc, 0xffdfd2},
                            .sun = 0xfff4e6,
                            .cloud = 0xffd6dc,
                            .cloudShade = 0xc9a0d0,
                            .haze = 0xf6c8d8,
                            .far = 0x9c9cd8,
                            .farShade = 0x7b7cc4,
                            .near = 0x8668ac,
                            .nearShade = 0x57478c,
                            .ground = 0x96688e,
                            .groundBand = 0x8a5e85,
                            .groundMark = 0xb87c9a,
                            .road = 0x423d6f,
                            .roadBand = 0x3a3564,
                            .roadMark = 0x302b58,
                            .line = 0xffeef0,
                            .kerb = 0x46a4c8,
                            .kerbLight = 0xffeef0,
                            .stone = 0x9c98b0,
                            .stoneShade = 0x5f5a7c};

void DrawAfternoon(Canvas& canvas, const Place& place);
void DrawDawn(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace Forest
