// Where the road ends: walls that hold a vehicle, and open edges and gaps over which it falls.
#pragma once

class GameObj;

// Keeps it on the road where that has a wall.
void UpdateSolidEdge(GameObj& vehicle);

// A fall takes a second and a half; then the vehicle rolls on from the middle of the road. Only the dormant
// functions below begin one.
void UpdatePlayer_FallingOff(GameObj& vehicle);
void SetCarBackOnTrack(GameObj& vehicle);

// Dormant: nothing in the game calls these.

// Keeps it on the road, too, but it falls off far beyond an open edge, and the player scrapes along a wall.
// Returns the side of the wall that it has hit, -1 or 1, or else 0.
int UpdateRacer_TestSolidEdgeWithFall(GameObj& vehicle);

bool UpdateRacer_IsOnGap(const GameObj& vehicle);
// True when it begins to fall into one. Who flies gets across.
bool UpdateRacer_TestFloorGap(GameObj& vehicle);
void InitCarOffSide(GameObj& vehicle);  // begins a fall
