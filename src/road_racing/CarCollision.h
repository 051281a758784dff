// Who touches whom on the road: vehicles push each other apart, and a bike runs into what stands beside the
// road or on it.
#pragma once
#include <vector>

class GameObj;
class SimpleCollision;

// Two vehicles that touch, in the order of the list of all vehicles.
struct CarCollisionPair {
    bool IsLike(const GameObj& a, const GameObj& b) const {
        return (go0 == &a && go1 == &b) || (go0 == &b && go1 == &a);
    }

    GameObj* go0;
    GameObj* go1;
};

class CarCollision {
public:
    // Once a tick, when everybody has moved.
    static void CarCarCollision();

    // Rivals that the player has passed. Each counts once a race; those who start behind never do.
    static void ResetPlayerOvertakeCollision();
    static void PlayerOvertakeCollision();

    // The billboard rectangle that the vehicle has run into in this tick, or none.
    static const SimpleCollision* CarBillboardCollision(const GameObj& vehicle);

    // Tells the road objects that the vehicle has run into in this tick. Only while the race is on.
    static void CarObjectCollision(GameObj& vehicle);

    // The contacts of this tick: all, and the player's.
    inline static std::vector<CarCollisionPair> pairList, collisionsThisFrame;

private:
    static void Touch(GameObj& one, GameObj& other);
    static void AddPair(GameObj& one, GameObj& other);
    static void TellOfContact(const CarCollisionPair& pair);

    inline static double XtoZ = 20, ZtoX = 1 / XtoZ;  // a segment counts as much as XtoZ units across
    inline static int sfxtimer = 0;                   // ticks until the next bang may sound
};
