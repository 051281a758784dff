// A piece of a breakable as an object of the pool. It flies as the particles do, but no later one takes its
// place.
//
// Dormant: nothing in the game calls this.
#pragma once

class GameObj;
struct BreakablePieceDef;

// Makes an object fresh from the pool that piece of `whole`, where it lay. The second throws it.
void InitBreakable_Piece(GameObj& go, const BreakablePieceDef& piece, const GameObj& whole);
void PostInitBreakable_Piece(GameObj& go);
