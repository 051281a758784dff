// The ground of the parking lots, seen from above. Nothing on it has ink, because nothing on it can be hit.
#pragma once

class Canvas;

namespace Asphalt {

void Draw(Canvas& canvas, double size);

}  // namespace Asphalt
