// The dial and its two needles. The dial runs from 120 degrees left of the top to 120 degrees right of it;
// the needles point up and are turned by the game. All have their origin in the middle of the dial.
#pragma once

class Canvas;

namespace Speedometer {

void DrawDial(Canvas& canvas, int frame);
void DrawNeedle(Canvas& canvas, int frame);
void DrawTurboNeedle(Canvas& canvas, int frame);
void DrawCap(Canvas& canvas, int frame);  // over the needles' ends

}  // namespace Speedometer
