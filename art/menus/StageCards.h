// The cards by which a player chooses a stage, each about its middle.
#pragma once
class Canvas;

namespace StageCards {

constexpr double width = 166, height = 106, lean = 0.12;

// The stage's postcard in a white frame, with its number and room for a line of text below.
void DrawCard(Canvas& canvas, int stage);
// The same with another postcard of that size.
void DrawCardOf(Canvas& canvas, int stage, void (*drawPostcard)(Canvas&, int stage));

// Lies over the card of a stage that isn't open yet.
void DrawLock(Canvas& canvas, int frame);

}  // namespace StageCards
