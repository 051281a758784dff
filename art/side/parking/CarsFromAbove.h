// The vehicles of the parking lot: 46 wide and 100 long, nose up, with their origin in the middle.
#pragma once

class Canvas;

namespace CarsFromAbove {

constexpr int parkedCars = 6, damageSteps = 6, wheelSteps = 9;

void DrawParked(Canvas& canvas, int kind);
void DrawTrailer(Canvas& canvas, int);

// The player's car is laid together from these.
void DrawPlayer(Canvas& canvas, int damage);
void DrawPlayerWheels(Canvas& canvas, int step);  // from full left to full right
void DrawPlayerShadow(Canvas& canvas, int);
void DrawPlayerLights(Canvas& canvas, int coasting);

}  // namespace CarsFromAbove
