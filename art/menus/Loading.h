// The picture while the program loads, in its parts: the page, the bar that fills, and the maker's mark.
#pragma once
class Canvas;

namespace Loading {

constexpr int steps = 100;  // of the bar
constexpr double barWidth = 420, barHeight = 24;

constexpr double nameSize = 126;

void DrawGround(Canvas& canvas);
void DrawPage(Canvas& canvas, int frame);  // the ground with the game's name
void DrawBar(Canvas& canvas, int frame);   // from its left end on
// The same in its two parts.
void DrawTrack(Canvas& canvas);
void DrawFill(Canvas& canvas, double share);

}  // namespace Loading
