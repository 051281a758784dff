// The game's icon: what the window, the task bar and a shop show of it.
#pragma once
class Canvas;

namespace GameIcon {

constexpr double size = 256;  // from the origin to the right and down

void Draw(Canvas& canvas, int frame);

}  // namespace GameIcon
