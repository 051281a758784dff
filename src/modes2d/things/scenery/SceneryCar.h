// A parked car. Slamming down on it wrecks it, for cash and a burst of nitro.
#pragma once

class GameObj;

// Wrecks it without a reward, if it is still whole.
void SceneryCarHitByAI(GameObj& car);
