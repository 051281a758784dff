// The picture behind a side-view level: Game::backDOF, fixed to the level and repeated to the right.
#pragma once

class GameObj;

constexpr double backdropDepth = 15000;  // beyond every game layer

void InitBackground(GameObj& go);

// Dormant: nothing in the game calls these.
//
// For a render slot: the object's sprite, as without one.
void RenderPhysObj_Generic(const GameObj& go);
