// The small troubles of a vehicle: knocks, contact with others, oil and wear.
#pragma once

class GameObj;

// A small obstacle slows the player down, once in two seconds at most. Others don't mind it.
void Vehicle_HitSmallObstacle(GameObj& vehicle);
void PlayerResetLoseDriftTimer(GameObj& player);   // the next one costs speed at once
void PlayerUpdateLoseDriftTimer(GameObj& player);  // once a tick

// In every tick of a contact. Running into somebody costs speed, once a second at most; being hit from behind
// costs nothing.
void OnHitRoadPlayer(GameObj& player, GameObj* other);

// Lets die away how hard contacts have turned a vehicle, once a tick. Bikes stand firm: none turns them.
void UpdatePlayerCollideForces(GameObj& vehicle);

// Bends wear the tyres, without any effect. Once a tick of the ride.
void UpdateCarConsumableStuff(GameObj& vehicle);

// Dormant: nothing in the game calls these.

// Pays for a contact that lasts: every eleventh call.
void UpdateHitCashGenerator(GameObj& player, const GameObj& other);

void Car_StartOilSlide(GameObj& vehicle);
