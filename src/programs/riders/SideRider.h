// Rides the side-view bike as a careful player would: full throttle, and leaning so that both wheels meet
// the ground together. It never jumps.
#pragma once
#include "road_racing/player/PlayerControls.h"

class GameObj;

class SideRider {
public:
    static PlayerControls Ride(const GameObj& bike);
};
