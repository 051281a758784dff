// What grows in the meadow.
#pragma once

class Canvas;

namespace MeadowNature {

void DrawLinden(Canvas& canvas);
void DrawFir(Canvas& canvas);
void DrawPoplar(Canvas& canvas);
void DrawBirches(Canvas& canvas);
void DrawFlowers(Canvas& canvas);
void DrawRock(Canvas& canvas);
void DrawBush(Canvas& canvas);

}  // namespace MeadowNature
