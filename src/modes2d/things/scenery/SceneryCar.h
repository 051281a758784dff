// A parked car. Slamming down on it wrecks it, for cash and a burst of nitro.
//
// Dormant: nothing in the game calls this.
#pragma once

class GameObj;

// Wrecks it without a reward, if it is still whole.
void SceneryCarHitByAI(GameObj& car);
