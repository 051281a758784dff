// What follows a line of the level. All have their origin in the middle.
#pragma once
#include <cstdint>

class Canvas;

namespace Movers {

void DrawTarget(Canvas& canvas, uint32_t colour);
void DrawPlatform(Canvas& canvas, double width, uint32_t colour);  // 24 high
void DrawSaw(Canvas& canvas);
void DrawGuide(Canvas& canvas);  // only developers see it

}  // namespace Movers
