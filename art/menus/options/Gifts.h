// The features that a player switches on and off, each on a card with an empty box for a tick.
#pragma once

class Canvas;

namespace Gifts {

void DrawCard(Canvas& canvas, int feature);

// These lie over a card.
void DrawTick(Canvas& canvas, int frame);
void DrawLock(Canvas& canvas, int frame);

}  // namespace Gifts
