// What grows in the autumn forest.
#pragma once

class Canvas;

namespace ForestNature {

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
