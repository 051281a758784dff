// What winter has left of the pass.
#pragma once
#include "art/places/Nature.h"

namespace SnowNature {

constexpr Nature::Tones wood{0x9a5f4a, 0x543350}, stone{0x8f96b8, 0x565a86};  // of all that stands here
constexpr uint32_t snow = 0xf6f7ff, shade = 0xa9c0e6;

// A soft bank of snow around the foot of a thing.
void Drift(Canvas& canvas, double reach, double height, double x = 0);

void DrawFir(Canvas& canvas);
void DrawSlimFir(Canvas& canvas);
void DrawFrozenFall(Canvas& canvas);  // it froze where it hung
void DrawRock(Canvas& canvas);
void DrawBareTree(Canvas& canvas);  // a larch that lost its needles
void DrawIceBlocks(Canvas& canvas);
void DrawBush(Canvas& canvas);

}  // namespace SnowNature
