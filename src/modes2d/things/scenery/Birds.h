// Birds that perch and flap, and birds that cross the level. Only a ball frightens or hits them.
#pragma once

class GameObj;

// What flies off where a ball has struck.
void BirdGenerateFeathers(const GameObj& go);

// Dormant: nothing in the game calls these.
void FootballGenerateSparkle(const GameObj& go);
