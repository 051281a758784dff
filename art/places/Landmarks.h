// What people remember of a horizon: far things without ink, each with its foot at (x, y).
#pragma once
#include <cstdint>

#include "core/Point.h"

class Canvas;

namespace Landmarks {

struct Tones {
    uint32_t lit, dark, roof, roofDark;
    uint32_t window = 0;  // 0 leaves the windows out
};

// A church with a pointed spire among gabled houses; about 150 wide and 70 high at size 1.
void Village(Canvas& canvas, Point foot, double size, const Tones& tones);
// Towers behind a wall; about 120 wide and 100 high at size 1.
void Castle(Canvas& canvas, Point foot, double size, const Tones& tones);
// A wheel of three wings that turns with the wind.
void WindWheel(Canvas& canvas, Point foot, double height, uint32_t colour, double angle);
// An old windmill, dark against the light; about 90 high at size 1.
void Mill(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark);
// Five roofs above each other, each smaller than the one below; about 90 high at size 1.
void Pagoda(Canvas& canvas, Point foot, double size, const Tones& tones);
// A gate of two posts and two beams.
void ShrineGate(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark);
// Water that falls from a cliff, or ice that hangs there; about 90 wide and 120 high at size 1.
void Waterfall(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark, uint32_t water);
// A lake in front of the hills, with streaks of light.
void Lake(Canvas& canvas, Point centre, double width, uint32_t water, uint32_t light);
// A rope from one point to another with cabins on it.
void CableRailway(Canvas& canvas, Point from, Point to, int cabins, uint32_t rope, uint32_t cabin);
// A white dome for watching the stars.
void Observatory(Canvas& canvas, Point foot, double size, uint32_t lit, uint32_t dark);
void Balloon(Canvas& canvas, Point centre, double size, uint32_t first, uint32_t second);
// Birds that fly in a wedge.
void Birds(Canvas& canvas, Point first, double size, int count, uint32_t colour);
// A hut with a light in its window.
void Hut(Canvas& canvas, Point foot, double size, const Tones& tones);

}  // namespace Landmarks
