// The game's name: a burning ridge runs through its letters, and the wind has cut them.
#pragma once
class Canvas;

// About 5.7 times as wide as `size`, the origin in its middle.
void DrawLogo(Canvas& canvas, double size);
