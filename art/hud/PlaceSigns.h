// First to eighth: on the display, over a rival, and the clock under the player's place.
#pragma once

class Canvas;

namespace PlaceSigns {

constexpr int places = 8;

// Origin in the upper left corner of the plate; the place belongs on it.
void DrawPlate(Canvas& canvas, int frame);
void DrawPlace(Canvas& canvas, int place);

// Leaves room for minutes, seconds and hundredths between its marks.
void DrawClock(Canvas& canvas, int frame);

// Its tip points at a rival's helmet; the origin is the foot of his bike.
void DrawMarker(Canvas& canvas, int place);

}  // namespace PlaceSigns
