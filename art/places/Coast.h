// Cliffs over the sea, a lighthouse, palms, white houses and sails.
#pragma once
#include <span>

#include "art/places/Place.h"

namespace Coast {

// The names must keep the order in which Place declares its members, or the initializer will not
// compile. DrawDay hands near, nearShade, stone and stoneShade on as tones for the shore, while
// far and farShade colour the islands.
inline constexpr Place day{.sky = {0x1b84d6, 0x4fb0e6, 0xa2dff0, 0xf6f5da},
                           .sun = 0xfffbe0,
                           .cloud = 0xfffaf0,
                           .cloudShade = 0xb5deee,
                           .haze = 0xeaf6ea,
                           .far = 0x93c4dc,
                           .farShade = 0x6ca6cc,
                           .near = 0x78bd68,
                           .nearShade = 0x328a78,
                           .ground = 0xf3dca6,
                           .groundBand = 0xebcf94,
                           .groundMark = 0xd2ab74,
                           .road = 0x4d476f,
                           .roadBand = 0x443d65,
                           .roadMark = 0x393359,
                           .line = 0xfffaf0,
                           .kerb = 0x1f96d2,
                           .kerbLight = 0xfffaf0,
                           .stone = 0xf6dcb0,
                           .stoneShade = 0xb98aa0};

// Stone and stoneShade equal those of the day. DrawSunset does not use them for the shore: it
// mixes its rock from far and near and shades it with nearShade.
inline constexpr Place sunset{.sky = {0x3a2a80, 0xa8428f, 0xff8d62, 0xffd36e},
                              .sun = 0xfff3b4,
                              .cloud = 0xffb27c,
                              .cloudShade = 0xc2578c,
                              .haze = 0xffd27a,
                              .far = 0x9c5296,
                              .farShade = 0x7c4189,
                              .near = 0x55337f,
                              .nearShade = 0x3b2664,
                              .ground = 0xeaa67c,
                              .groundBand = 0xdf9876,
                              .groundMark = 0xb96f80,
                              .road = 0x443565,
                              .roadBand = 0x3b2d5a,
                              .roadMark = 0x30234d,
                              .line = 0xffedc8,
                              .kerb = 0x2aa0b8,
                              .kerbLight = 0xffedc8,
                              .stone = 0xf6dcb0,
                              .stoneShade = 0xb98aa0};

// The colours of the sea, the walls and the gliders are set in the function, so another Place
// changes the scene only in part.
void DrawDay(Canvas& canvas, const Place& place);
// Here, too, the sea and wall colours are fixed in the function. The glitter takes place.sun, so
// it follows the palette along with the sun.
void DrawSunset(Canvas& canvas, const Place& place);

// What stands beside the road, in the order of its frames.
std::span<const Picture> Pictures();

}  // namespace Coast
