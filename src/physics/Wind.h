// Moving air, be it a fan's or that of an area. It pushes the player's bike and nothing else.
#pragma once
#include <vector>

class GameObj;

class Wind {
public:
    // Takes its strength from the tuning.
    Wind();

    // For each hit. Every pair of shapes that meet is one, and a bike's frame has many; yet an object is
    // pushed only once a tick.
    void Push(GameObj* other, double angle);
    void EndTick() { pushed.clear(); }

private:
    double force_strength;               // speed that is added in a tick
    std::vector<const GameObj*> pushed;  // in this tick
};
