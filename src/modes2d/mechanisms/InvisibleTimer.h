// A line object can be hidden for a time. A bar shows meanwhile how much of that is left.
#pragma once

class GameObj;

void SetInvisibleTimer(GameObj& go, int ticks);
int GetInvisibleTimer(const GameObj& go);  // 0 while it isn't hidden

// At the object's place on the screen, moved by so much. Nothing while it isn't hidden.
void RenderInvisibleBar(const GameObj& go, double dx, double dy);

// Dormant: nothing in the game calls these.

// Counts one tick; true when that was the last.
bool UpdateInvisibleTimer(GameObj& go);
