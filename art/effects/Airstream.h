// Pictures that the game lays over the whole screen. They are drawn on 1024 x 512 units, which the game
// squeezes to the screen's 800 x 512; the middle stays clear.
#pragma once

class Canvas;

namespace Airstream {

void DrawNitro(Canvas& canvas, int frame);       // fire and speed
void DrawSlipstream(Canvas& canvas, int frame);  // the calm behind another bike

}  // namespace Airstream
