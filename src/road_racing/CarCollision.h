// Who touches whom on the road: vehicles push each other apart, and a bike runs into what stands beside the
// road or on it.
#pragma once

class GameObj;
class SimpleCollision;

class CarCollision {
public:
    // Once a tick, when everybody has moved.
    static void CarCarCollision();

    // Rivals that the player has passed. Each counts once a race; those who start behind never do.
    static void ResetPlayerOvertakeCollision();
    static void PlayerOvertakeCollision();

    // The billboard rectangle that the vehicle has run into in this tick, or none.
    static const SimpleCollision* CarBillboardCollision(const GameObj& vehicle);

    // Tells the road objects that the vehicle has run into in this tick.
    static void CarObjectCollision(GameObj& vehicle);
};
