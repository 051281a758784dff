// A barrier of plastic blocks that closes a part of the road.
#pragma once

class Canvas;

namespace Barrier {

void Draw(Canvas& canvas, int frame);

}  // namespace Barrier
