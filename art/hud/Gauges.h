// Bars that the game cuts off where the tank ends, and the rail on which the player climbs to the finish.
#pragma once

class Canvas;

namespace Gauges {

constexpr double barWidth = 146, barHeight = 20;

// The plate under the bar; the bar's upper left corner is the origin.
void DrawNitroPlate(Canvas& canvas, int frame);
// The filling tank, and a full one that blinks.
void DrawNitroBar(Canvas& canvas, int frame);
// Sparks around the plate while the knee is on the road.
constexpr int chargingFrames = 4;
void DrawCharging(Canvas& canvas, int frame);

void DrawDamageBar(Canvas& canvas, int frame);

// The start is 270 below the origin, the finish 10.
void DrawProgressRail(Canvas& canvas, int frame);
void DrawProgressMarker(Canvas& canvas, int frame);

}  // namespace Gauges
