// The animals that watch the race, each with its feet at the origin, looking left.
#pragma once

class Canvas;

namespace Animals {

void Cow(Canvas& canvas);
void Sheep(Canvas& canvas);
void Stag(Canvas& canvas);

}  // namespace Animals
