// The colours of the game, as 0xRRGGBB: ink, bike paints and one short palette a place.
#pragma once
#include <array>
#include <cstdint>

namespace Palette {

constexpr uint32_t ink = 0x1a0f2b;      // every outline and the darkest shadow
constexpr uint32_t paper = 0xfff4dc;    // lettering and light panels, never pure white
constexpr uint32_t signal = 0xff3b2f;   // the player, the page's main action
constexpr uint32_t gold = 0xffc928;     // places, cash, stars, full nitro
constexpr uint32_t skyBlue = 0x19c3d6;  // filling nitro, everything that can be pressed
constexpr uint32_t steel = 0x8f88a8;

// Tints of the bikes; the first is the player's.
constexpr std::array<uint32_t, 8> bikePaints{0xff3b2f, 0x19c3d6, 0xffc928, 0x7ed348,
                                             0xff7a1c, 0xb65cff, 0xf2f2f2, 0x3f7bff};

// The colour between two: a at 0, b at 1.
constexpr uint32_t Mix(uint32_t a, uint32_t b, double t) {
    uint32_t mixed = 0;
    for (int shift : {0, 8, 16}) {
        const double from = a >> shift & 255, to = b >> shift & 255;
        mixed |= uint32_t(from + (to - from) * t + 0.5) << shift;
    }
    return mixed;
}

}  // namespace Palette
