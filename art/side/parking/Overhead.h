// The strokes that the surroundings of parking lots share. All is seen from above, with the sun at the upper
// left.
#pragma once
#include "art/side/mechanisms/Hardware.h"

namespace Overhead {

constexpr uint32_t leaf = 0x3d9b6e, lawn = 0x8fc64a, paving = 0xe8cfa8, wood = 0xc98a52;

// The shadow of something that stands so high.
void CastShadow(Canvas& canvas, const Rectangle& box, double height);

// A bush or the crown of a tree.
void Crown(Canvas& canvas, Point centre, double radius, uint32_t colour, uint32_t top);

// Head, shoulders and arms of somebody who faces this way; 0 is up.
void Walker(Canvas& canvas, Point at, double facing, uint32_t coat, uint32_t hair);

}  // namespace Overhead
