// Small things that lie on buttons, cards and panels, each about the origin.
#pragma once
#include <cstdint>
#include <string_view>

class Canvas;

namespace Badges {

void Burst(Canvas& canvas, std::string_view word, double radius);
void Star(Canvas& canvas, double radius, bool lit);
void Padlock(Canvas& canvas, double radius);

// A red sign that tells where to press.
void Go(Canvas& canvas, std::string_view word);

// Two dark plates for score and cash, the origin in their upper left corner.
void ScorePanel(Canvas& canvas);
void CountPlate(Canvas& canvas, double left, uint32_t edge);  // one of them

}  // namespace Badges
