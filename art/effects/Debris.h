// What a wheel or a crash throws into the air.
#pragma once

class Canvas;

namespace Debris {

constexpr int puffs = 3, pieces = 4;

void DrawPuff(Canvas& canvas, int picture);   // of dust, its foot at the origin
void DrawPiece(Canvas& canvas, int picture);  // a splinter of paint, one of paper, a nut, a spring

}  // namespace Debris
