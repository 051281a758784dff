// What a bike throws about: crumbs of the ground, water, flames, and bits of what it has smashed.
#pragma once
#include <cstdint>

class Canvas;

namespace Sprays {

constexpr int crumbs = 5, splashFrames = 10, flames = 4;
constexpr int debrisSets = 4, debrisInSet = 3;

void DrawCrumb(Canvas& canvas, int frame, uint32_t colour);
void DrawDrop(Canvas& canvas, int frame, uint32_t colour);
void DrawSplash(Canvas& canvas, int frame);  // stands on the water
void DrawFlame(Canvas& canvas, int frame);
void DrawDebris(Canvas& canvas, int frame);

}  // namespace Sprays
