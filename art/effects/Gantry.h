// What hangs over the start and the finish of a race, and the towers on either side that carry it.
//
// The road is 625 units wide; a banner's foot is the middle of the road under it.
#pragma once

class Canvas;

namespace Gantry {

void DrawStartBanner(Canvas& canvas);
void DrawFinishBanner(Canvas& canvas);

// The left one; the right one is its mirror image, so it carries no words.
void DrawTower(Canvas& canvas);

}  // namespace Gantry
