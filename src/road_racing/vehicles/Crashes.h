// What happens to a rider who hits something hard: a spin, or a ball of fire. The updates are one tick of a
// state of PlayerStates.h.
//
// In the game only the player crashes: the rivals of the start grid ride through what stands on the road.
#pragma once

class GameObj;

// It slides toward the middle of the road until it stands or the time is over. The player is paid for
// spinning somebody else.
void InitPlayerSpin(GameObj& vehicle, const GameObj* cause = nullptr);
void UpdatePlayerSpin(GameObj& vehicle);

// The player burns for a second and gets another try from the middle of the road.
void InitPlayerExplode(GameObj& player);
void UpdatePlayerExplode(GameObj& player);
void InitPlayerWaitingToRespawn(GameObj& player);
void UpdatePlayerWaitingToRespawn(GameObj& player);

// Marks a rival as burning, which its driver doesn't mind. Only some of the dormant ways to ride come to it.
void InitAIRacerExplode(GameObj& racer);

// Dormant: nothing in the game calls these.

// A rival turns once about itself and rides on.
void InitAIRacerSpin(GameObj& racer);
void UpdateAIRacerSpin(GameObj& racer);

// A burning one rolls on until it stands, and stays there as a smoking wreck.
void UpdateAIRacerExplode(GameObj& racer);
