// One picture of each stage, as a traveller would send it home.
#pragma once
#include "platform/Canvas.h"

namespace Postcards {

// What the cards show, in their own units: x from -width / 2 to width / 2, the horizon at y = 0.
constexpr double width = 400, above = 104, below = 116;

void Draw(Canvas& canvas, int stage);

}  // namespace Postcards
