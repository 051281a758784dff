// Those who can't stand still when the riders pass. Steps as in Place.h.
#pragma once

class Canvas;

namespace Crowd {

void DrawMarshal(Canvas& canvas, int step);  // waves a yellow flag
void DrawSpectators(Canvas& canvas, int step);
void DrawAirDancer(Canvas& canvas, int step);  // has never seen a race, but is for it

}  // namespace Crowd
