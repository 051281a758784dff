// What can be pressed in a race. The large plates for thumbs are see-through: they stand in the way of nobody
// who rides with the keys, and show which key does the same.
#pragma once

class Canvas;

namespace RaceButtons {

constexpr int touchButtons = 3;  // faster, slower, nitro; the middle is the origin
void DrawTouchButton(Canvas& canvas, int kind);

constexpr int carButtons = 3;  // for parking: reverse, left, right
void DrawCarButton(Canvas& canvas, int kind);

constexpr int smallButtons = 4;  // pause, restart, sound, and the bar that crosses out the sound
void DrawSmallButton(Canvas& canvas, int kind);

// Handlebars between the two keys that steer; the game rocks them.
void DrawSteeringHint(Canvas& canvas, int frame);
// The one thing that a newcomer should know.
void DrawInstruction(Canvas& canvas, int frame);

// What a touch button stands on, reaching so far to either side; and the mark that follows a leaning finger.
constexpr double touchRadius = 44;
void DrawTouchPlate(Canvas& canvas, double reach = 1.06 * touchRadius);
void DrawTiltMarker(Canvas& canvas, int);

}  // namespace RaceButtons
