// The player's bike before and after the ride, while its rider has nothing to say. The updates are one tick
// of a state of PlayerStates.h.
#pragma once

class GameObj;

// The camera swoops in from afar while `timer` runs down; then the bike waits a moment more.
void UpdatePlayer_RaceStart(GameObj& player);
void UpdatePlayer_RaceStartB(GameObj& player);

// Behind the finish it rolls on toward the middle of the road, or just coasts when it crashed over the line.
void InitPlayer_CrossedLine(GameObj& player);
void UpdatePlayer_CrossedLine(GameObj& player);
void UpdatePlayer_CrossedLineB(GameObj& player);

// Out of time it rolls out. Once it stands the level is lost, unless a time checkpoint came first.
void UpdateRoadPlayer_OutOfTime(GameObj& player);
void PlayerCrossedTimeCheckpoint(GameObj& player);

// Takes ticks off the race clock, as far as it has any.
void GainTime(int ticks);

constexpr double widestRun = 500;  // how far the bike may leave the road

// Dormant: nothing in the game calls these.

// Takes a bike out of the race whose time is over.
void InitRoadPlayer_OutOfTime(GameObj& player);
