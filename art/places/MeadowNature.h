// What grows in the meadow.
#pragma once
#include "art/places/Nature.h"

namespace MeadowNature {

constexpr Nature::Tones wood{0x9a5a3f, 0x5c3040}, stone{0xa8a3b5, 0x6c6785};  // of all that stands here

void DrawLinden(Canvas& canvas);
void DrawFir(Canvas& canvas);
void DrawPoplar(Canvas& canvas);
void DrawBirches(Canvas& canvas);
void DrawFlowers(Canvas& canvas);
void DrawRock(Canvas& canvas);
void DrawBush(Canvas& canvas);

}  // namespace MeadowNature
