// What wind, rain and sun have made of the canyon.
#pragma once

class Canvas;

namespace CanyonNature {

void DrawMitten(Canvas& canvas);  // a hand of stone and its thumb
void DrawSpire(Canvas& canvas);   // reaches over the screen's edge
void DrawArch(Canvas& canvas);
void DrawHoodoos(Canvas& canvas);
void DrawSaguaro(Canvas& canvas);
void DrawPricklyPear(Canvas& canvas);
void DrawJoshuaTree(Canvas& canvas);
void DrawAgave(Canvas& canvas);
void DrawBoulders(Canvas& canvas);

}  // namespace CanyonNature
