// Drives one computer-driven vehicle: holds a lane, and changes it now and then.
#pragma once

class GameObj;

class AICarBase {
public:
    virtual ~AICarBase() = default;

    // Takes over a vehicle that has its type and its place.
    virtual void Init(GameObj& vehicle);
    virtual void Update() = 0;  // once a tick

protected:
    void UpdateChangeLane();
    // Goes `step` lanes to the right, and stays there for so many ticks.
    void ForceChangeLane(int step, int ticks);

    GameObj* go = nullptr;
    double toZvel = 0;  // the speed that it wants
    int carLane = 0;
    int changeLaneTimer = 0;  // ticks until it may choose another lane
    int speedChangeTimer = 0;
};
