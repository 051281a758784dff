// The arrows that warn of a bend: gentle, middling and sharp ones to the left, the same to the right, and one
// for a road that is nearly straight. They need no plate: thick ink holds them on any sky.
#pragma once

class Canvas;

namespace BendArrows {

constexpr int kinds = 7;
void Draw(Canvas& canvas, int kind);

}  // namespace BendArrows
