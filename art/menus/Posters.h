// The pictures that fill the whole screen behind the menu pages, drawn at twice the size at which they are
// shown, so that large windows stay sharp.
#pragma once
#include "art/Clip.h"

namespace Posters {

constexpr double width = 800, height = 512, detail = 2;

int Count();
void Draw(Canvas& canvas, int frame);

// The bike of the title page. It comes out of the vanishing point of the road behind it.
void DrawTitleBike(Canvas& canvas, int frame);

}  // namespace Posters
