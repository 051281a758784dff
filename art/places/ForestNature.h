// What grows in the autumn forest.
#pragma once
#include "art/places/Nature.h"

namespace ForestNature {

constexpr Nature::Tones wood{0x85503f, 0x4a2a40}, stone{0x9c98b0, 0x5f5a7c};  // of all that stands here

void DrawMaple(Canvas& canvas);
void DrawGinkgo(Canvas& canvas);
void DrawOak(Canvas& canvas);
void DrawCedar(Canvas& canvas);
void DrawBirches(Canvas& canvas);
void DrawLog(Canvas& canvas);
void DrawRock(Canvas& canvas);
void DrawBush(Canvas& canvas);
void DrawFern(Canvas& canvas);
void DrawPumpkins(Canvas& canvas);

}  // namespace ForestNature
