// A rider for demonstrations and tests. It steers by what a person would see: the bends ahead, what `Sight`
// makes out on the road, and its own bike.
//
// It likes wide lines, from the outside of a bend to its inside: leaning that long fills the nitro. In its
// mind it rides a second ahead toward every place across the road, with and without the brake, and takes the
// way that promises least trouble and most nitro.
#pragma once
#include "road_racing/player/PlayerControls.h"

class GameObj;

class ScriptedRider {
public:
    // What it does now. Ask once a display frame.
    static PlayerControls Ride(const GameObj& bike);
};
