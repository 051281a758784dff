// The slanted dark plates on which the race display stands.
#pragma once
#include <cstdint>

#include "art/Palette.h"

class Canvas;

namespace Plates {

// With a hard shadow and, unless `edge` is 0, a coloured edge on its left.
void Draw(Canvas& canvas, double x, double y, double width, double height, uint32_t edge = 0,
          uint32_t colour = Palette::ink);

}  // namespace Plates
