// The sign above the player's bike: its place in the race or that it lies on its back, the nitro that is
// left, and the tutorial's hint.
#pragma once

class GameObj;

void InitPosMarker(GameObj& go);
