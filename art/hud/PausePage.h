// The page that covers a paused race: the sign for a pause as two windows on the road, and a bike that
// doesn't care for their frame.
#pragma once

class Canvas;

namespace PausePage {

constexpr double detail = 2;  // drawn at twice its size, so that large windows stay sharp
void DrawBackground(Canvas& canvas, int frame);
// With another view through the windows, and another bike before them. Both draw on 800 x 512 units.
void DrawBackgroundWith(Canvas& canvas, void (*view)(Canvas&), void (*bike)(Canvas&));

constexpr int buttons = 3;  // continue, restart, quit
void DrawButton(Canvas& canvas, int number);

}  // namespace PausePage
