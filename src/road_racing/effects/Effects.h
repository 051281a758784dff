// What lives for a moment and touches nobody: fire, smoke, dust, sparks and rising signs.
//
// Each init function takes a fresh object that stands where the effect begins:
//     InitWreckSmoke(AddEffectAt(wreck));
#pragma once
#include <string_view>

class GameObj;

GameObj& AddEffectAt(const GameObj& source);

// Makes the object one that the road shows with this sprite: from its first frame, or with any one of them.
void ShowSprite(GameObj& effect, std::string_view spriteName);
void ShowRandomFrameOf(GameObj& effect, std::string_view spriteName);

// Fire.cpp
void InitCarExplosion(GameObj& effect);
void InitWreckSmoke(GameObj& effect);

// Dust.cpp
void InitCarDust(GameObj& effect, const GameObj& vehicle);  // a cloud that settles behind it

// Popups.cpp: a sign that rises from the road. The second puts one just ahead of a vehicle.
void InitOnRoadPopup(GameObj& effect, std::string_view spriteName, double zvel);
void AddPopup(const GameObj& vehicle, std::string_view spriteName);

// Dormant: nothing in the game calls these.

// Fire.cpp
void InitBigCarExplosion(GameObj& effect);

// Dust.cpp
void InitDust(GameObj& effect, double zvel);                 // a puff from a wheel
void InitDebris(GameObj& effect, double xvel, double zvel);  // a piece that is thrown up

// Sparks.cpp: from the player's bike, against a wall on the left (-1) or on the right (1).
void InitSpark(GameObj& effect, int side);
void AddSparks(const GameObj& vehicle, int side);
