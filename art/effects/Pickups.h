// What a rider picks up on the road: nitro, cash, three times cash, a full tank of health, a colour bonus and
// time. They hover: the origin is 94 units above the road.
#pragma once

class Canvas;

namespace Pickups {

constexpr int kinds = 6;
void Draw(Canvas& canvas, int kind);

// Three of them by themselves, about the origin and without a shadow.
void DrawNitro(Canvas& canvas);
void DrawCash(Canvas& canvas);
void DrawTime(Canvas& canvas);

// What rises from the road when cash was won.
void DrawOneCash(Canvas& canvas, int frame);
void DrawTwoCash(Canvas& canvas, int frame);

}  // namespace Pickups
