// What the weather brings onto the road. Each init function takes a fresh object that stands on the ground,
// and each particle removes itself.
//
// Dormant: nothing in the game calls this.
#pragma once

class GameObj;

void InitRainSplash(GameObj& go);
void InitSnowFlake(GameObj& go);
void InitWindParticle(GameObj& go);
// It starts beyond a road edge and flies inward: from the left one for a positive side.
void InitSprayParticle(GameObj& go, int side);
// A patch of dirt, anywhere across the road.
void InitRoadDebris(GameObj& go);

// Strews such dirt ahead of a fast player, every ten segments. Once a tick.
void UpdateDebrisGenerator(GameObj& player);
