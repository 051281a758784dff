// What the pages hold beside buttons and stage cards. Each is drawn about its middle unless told otherwise.
#pragma once
#include <cstdint>

class Canvas;

namespace Panels {

// Room for three stars and two lines.
void DrawResult(Canvas& canvas, int frame);
void DrawResultDownTo(Canvas& canvas, double bottom);  // the same, cut off below

// One upgrade of the bike each: speed, turbo, turning. Room for fifteen marks and a price.
void DrawUpgrade(Canvas& canvas, int frame);
void DrawUpgradeMark(Canvas& canvas, int frame);  // empty, filled
void DrawBuy(Canvas& canvas, int frame);

// A line of the awards, from its left edge on.
void DrawAward(Canvas& canvas, int frame);
// Done, not done yet. They stand beside the award's words, 20 above their origin.
void DrawAwardMark(Canvas& canvas, int frame);

// Where the thumbs go in a race, one picture for each arrangement.
void DrawTouchLayout(Canvas& canvas, int frame);

void DrawBestScore(Canvas& canvas, int frame);
void DrawTrophy(Canvas& canvas, int frame);
// The same cup in any metal.
void DrawCup(Canvas& canvas, uint32_t metal, uint32_t shade);

}  // namespace Panels
