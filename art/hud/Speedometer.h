// The dial, with the scale of core/SpeedDial.h, and its two needles, of which that of the nitro is an arrow
// on the rim. They point up and are turned by the game. All have their origin in the middle of the dial.
#pragma once

class Canvas;

namespace Speedometer {

void DrawDial(Canvas& canvas, int frame);
void DrawNeedle(Canvas& canvas, int frame);
void DrawTurboNeedle(Canvas& canvas, int frame);
void DrawCap(Canvas& canvas, int frame);  // over the needles' ends

}  // namespace Speedometer
