// The signs that go with the bike and rise from what it earns, and the side view's share of the HUD.
#pragma once

class Canvas;

namespace Signs {

constexpr int places = 8, barSteps = 11, popups = 7;

void DrawPosMarker(Canvas& canvas, int place);  // behind the last place: turn the bike over
void DrawTimeBar(Canvas& canvas, int step);
void DrawTutorial(Canvas& canvas, int);
void DrawSlamTarget(Canvas& canvas, int);
void DrawPopup(Canvas& canvas, int kind);

void DrawTouchButton(Canvas& canvas, int kind);  // throttle, lean, jump
void DrawProgressMarker(Canvas& canvas, int frame);
void DrawInstruction(Canvas& canvas, int isCar);  // the keys of the bike, or of the car

}  // namespace Signs
