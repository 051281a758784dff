// Large digits: those of a running clock, and the countdown to a race.
#pragma once

class Canvas;

namespace Digits {

constexpr int clockFrames = 11;  // 0 to 9, then the mark between minutes and seconds
void DrawClock(Canvas& canvas, int frame);
void DrawClockRunningOut(Canvas& canvas, int frame);

constexpr int countdownSteps = 4;  // 3, 2, 1, GO
void DrawCountdown(Canvas& canvas, int step);

}  // namespace Digits
