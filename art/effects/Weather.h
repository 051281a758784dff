// Rain, snow, wind and dirt, each played once from its first frame.
#pragma once
#include <cstdint>

class Canvas;

namespace Weather {

constexpr int splashSteps = 10, flakeSteps = 12, gustSteps = 12, spraySteps = 8, dirtPictures = 4,
              dustPictures = 4;

// Dust that suits sand, grass and snow: the same drawing lies on all roads.
constexpr uint32_t dustShade = 0xa89fae, dustLight = 0xe6dfe0;

void DrawSplash(Canvas& canvas, int frame);  // rain drops come down and burst on the road
void DrawFlake(Canvas& canvas, int frame);   // they tumble as they fall
void DrawGust(Canvas& canvas, int frame);    // a streak with a curl at its end
void DrawSpray(Canvas& canvas, int frame);   // water thrown up by a wheel
void DrawDirt(Canvas& canvas, int picture);  // lies flat on the road
void DrawDust(Canvas& canvas, int picture);  // small: it is shown at 20 to 30 times its size

}  // namespace Weather
