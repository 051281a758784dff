// The colours of machines and leathers that the paint leaves alone.
#pragma once
#include "art/Palette.h"
#include "art/bikes/Part.h"

namespace Dyes {

constexpr Dye ink{Palette::ink}, paper{Palette::paper}, gold{Palette::gold};
constexpr Dye rubber{0x4a3a67}, tread{0x291c40};
constexpr Dye carbon{0x3d3058}, metal{0xd9d3ea}, darkMetal{0x7d7399};
constexpr Dye leather{0x2f2248}, glass{0x8fe3e6}, visor{0x1f8fb0};
constexpr Dye window{0x2c4a78}, amber{0xffa21f}, brown{0x8a4a35}, teal{0x2aa6a0};
constexpr Dye lamp{0xff2440}, lampCore{0xffe3c2}, headlight{0xfff0b8};
constexpr Dye orange{0xff7a1c}, green{0x5fc24a}, straw{0xf2c14e}, wood{0xd9a066}, skin{0xf2b48a};

}  // namespace Dyes
