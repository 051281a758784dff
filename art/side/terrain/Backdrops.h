// What stands behind a side-view level: 2048 units square, fixed to the level, and repeated to the right.
#pragma once

class Canvas;

namespace Backdrops {

constexpr double size = 2048;
constexpr double horizon = 1280;  // tracks look best with their ground up to 200 above it

// The six lands, then the asphalt of the car parks, seen from above.
constexpr int count = 7;
void Draw(Canvas& canvas, int frame);

}  // namespace Backdrops
