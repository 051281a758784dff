// What the pages of matches and cups hold. Each is drawn about its middle unless told otherwise.
#pragma once

class Canvas;

namespace Matches {

// A match's place, from x = -205 to 335, with room for four levels on its right.
void DrawBox(Canvas& canvas, int match);
void DrawLevel(Canvas& canvas, int slot);
void DrawLock(Canvas& canvas, int frame);

// From a sixth place up to a first: three pennants, then bronze, silver and gold.
void DrawTrophy(Canvas& canvas, int frame);
void DrawCup(Canvas& canvas, int metal);  // bronze, silver, gold

// To the left, to the right; from the left edge on.
void DrawArrow(Canvas& canvas, int frame);

}  // namespace Matches
