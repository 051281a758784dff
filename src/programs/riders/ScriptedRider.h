// A rider for demonstrations and tests. It steers by what a person would see: the road ahead, the rivals
// ahead and beside it, and its own bike.
//
// It rides wide lines, from the outside of a bend to its inside: leaning that long fills the nitro.
#pragma once
#include "road_racing/PlayerControls.h"

class GameObj;

class ScriptedRider {
public:
    // What it does now. Ask once a display frame.
    static PlayerControls Ride(const GameObj& bike);

private:
    static double ChooseLine(const GameObj& bike);
    static double PassRivals(const GameObj& bike, double line);
};
