// What burns and smokes.
#pragma once

class Canvas;

namespace Fire {

// A ball of fire around the origin. Several lie over each other, each growing as it shows.
void DrawExplosion(Canvas& canvas, int frame);
void DrawFlame(Canvas& canvas, int frame);

constexpr int smokeSteps = 8;
void DrawSmoke(Canvas& canvas, int frame);

// Sparks from a knee on the road. The origin is the knee, the road 45 units below.
constexpr int sparkPictures = 6;
void DrawSparks(Canvas& canvas, int frame);

}  // namespace Fire
