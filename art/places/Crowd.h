// Those at the side of the track, most of whom can't stand still when the riders pass. Steps as in Place.h.
#pragma once

class Canvas;

namespace Crowd {

void DrawMarshal(Canvas& canvas, int step);  // waves a yellow flag
void DrawSpectators(Canvas& canvas, int step);
void DrawSoakedSpectators(Canvas& canvas);     // those who have stayed although there is nothing to cheer
void DrawAirDancer(Canvas& canvas, int step);  // has never seen a race, but is for it

}  // namespace Crowd
