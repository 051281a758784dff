// The icons of the programs: what their windows, the task bar and a shop show of them.
#pragma once
class Canvas;

namespace GameIcon {

constexpr double size = 256;  // from the origin to the right and down

// The road game's, the side view's and the editor's.
constexpr int frames = 3;

void Draw(Canvas& canvas, int frame);

}  // namespace GameIcon
