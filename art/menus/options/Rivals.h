// The twenty riders by their helmets, each on a round badge about the origin. The player is the first.
#pragma once

class Canvas;

namespace Rivals {

void DrawHelmet(Canvas& canvas, int rider);
void DrawLock(Canvas& canvas, int frame);  // lies over the badge of one who isn't met yet

}  // namespace Rivals
