// White walls, blue doors and what else stands above the beach.
#pragma once

class Canvas;

namespace CoastBuildings {

void DrawLighthouse(Canvas& canvas);
void DrawWhiteHouse(Canvas& canvas);
void DrawWindmill(Canvas& canvas);
void DrawOctopusBar(Canvas& canvas);
void DrawLifeguard(Canvas& canvas);

}  // namespace CoastBuildings
