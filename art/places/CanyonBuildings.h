// What people left in the canyon.
#pragma once

class Canvas;

namespace CanyonBuildings {

void DrawPole(Canvas& canvas);
void DrawWaterTower(Canvas& canvas);
void DrawDiner(Canvas& canvas);  // the one with the arrow
void DrawTruck(Canvas& canvas);
void DrawSkull(Canvas& canvas);

}  // namespace CanyonBuildings
