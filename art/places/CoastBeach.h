// What people have brought to the beach.
#pragma once

class Canvas;

namespace CoastBeach {

void DrawBoat(Canvas& canvas);
void DrawParasol(Canvas& canvas);
void DrawCamper(Canvas& canvas);

}  // namespace CoastBeach
