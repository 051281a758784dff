// The marks of those who made the game.
#pragma once
class Canvas;

namespace Logos {

void DrawGristow(Canvas& canvas, int frame);
void DrawDuskwin(Canvas& canvas, int frame);
void DrawCorlette(Canvas& canvas, int frame);

}  // namespace Logos
