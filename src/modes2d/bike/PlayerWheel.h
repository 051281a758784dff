// A wheel of the player's bike. It tells the player that there is ground below, and throws up what that is
// made of. The player draws it.
#pragma once

class GameObj;
class SidePlayer;

class PlayerWheel {
public:
    // Makes an object the next wheel of GameVars::playerGO.
    static void InitPlayerWheel(GameObj& object);

    GameObj* go = nullptr;
    int wheelIndex = 0;  // 0 at the rear, 1 in front

private:
    void UpdatePlayerWheel();
    void OnHitPlayerWheel(const GameObj* other);
    void OnHitPlayerWheelPersist(const GameObj* other);
    void TouchGround(bool begins);
    void WheelInWater(const GameObj& water);

    SidePlayer* player = nullptr;
    bool hasLanded = false;  // in this tick: it may meet several pieces of ground at once

public:
    // Dormant: nothing in the game calls these.

    // It comes off, falls through everything, and is gone after 10 seconds.
    void Wheel_SeparateFromBike();

    // Splashes; the amount goes from 0 to 1.
    static void WheelInSand(double x, double y, double amount);
    void WheelInMud(double x, double y, double amount) const;
};
