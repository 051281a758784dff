// Keys of the keyboard, to show which one does what. The middle of a key is the origin; it is 26 high.
#pragma once
#include <string_view>

class Canvas;

namespace Keys {

enum class Arrow { Up, Right, Down, Left };

void DrawArrow(Canvas& canvas, Arrow arrow);
void DrawLettered(Canvas& canvas, std::string_view letters);

}  // namespace Keys
