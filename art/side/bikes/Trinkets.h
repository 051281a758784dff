// What a bike carries for show.
#pragma once

class Canvas;

namespace Trinkets {

// One length of the aerial about its middle: bare, then with each of the toppers.
constexpr int aerialFrames = 17;
void Aerial(Canvas& canvas, int frame);

void Haddock(Canvas& canvas, int frame);

}  // namespace Trinkets
