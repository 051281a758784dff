// What people have brought up to the pass.
#pragma once

class Canvas;

namespace SnowVillage {

void DrawHut(Canvas& canvas);
void DrawCableCar(Canvas& canvas);  // a pylon of the cable railway and a cabin
void DrawSnowman(Canvas& canvas);   // somebody gave him a helmet
void DrawWoodpile(Canvas& canvas);
void DrawSkis(Canvas& canvas);
void DrawCairn(Canvas& canvas);  // marks the way, with flags for the winds

}  // namespace SnowVillage
