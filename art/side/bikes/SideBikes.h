// The eight bikes of the side view, facing right, as Vehicle_Data.xml measures them.
#pragma once
#include "core/Point.h"

class Canvas;

namespace SideBikes {

constexpr int count = 8;

// Without wheels, about the place from which the axles are measured. Each bike has two riders: 0 holds on,
// 1 has a fist in the air. `zoom` is how much larger than in a level the picture will be shown.
void DrawBody(Canvas& canvas, int bike, int rider, double zoom = 1);
void DrawWheel(Canvas& canvas, int bike);

// All of it, for posters.
void DrawWhole(Canvas& canvas, int bike, int rider, double zoom);

}  // namespace SideBikes
