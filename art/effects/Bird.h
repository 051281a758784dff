// A bird that crosses the road ahead, seen from behind and below.
#pragma once

class Canvas;

namespace Bird {

constexpr int wingBeat = 8;  // frames
void Draw(Canvas& canvas, int frame);

}  // namespace Bird
