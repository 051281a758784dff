// Drives one computer-driven vehicle: holds a lane and a speed, and changes both now and then.
//
// A driver works on a position of its own, and hands that to its vehicle at the end of each tick.
#pragma once

class GameObj;
struct AICarType;

class AICarBase {
public:
    virtual ~AICarBase() = default;

    // Takes over a vehicle that has its type and its place, and chooses a lane and a speed.
    virtual void Init(GameObj& vehicle);
    virtual void Update() = 0;  // once a tick

protected:
    // The two ends of a tick. Before them a driver may take over what pushes have done to its vehicle.
    void TakePosition();
    void BeginTick();
    void EndTick();

    // Unless its speed is `constant`, it slows down as it comes near its lane.
    void InitLaneChange(double minSeconds, double maxSeconds, double xvel, bool constant, int maxLanes);
    void UpdateChangeLane();
    // Goes `step` lanes to the right, and stays there for so many ticks.
    void ForceChangeLane(int step, int ticks);

    // The speed of traffic: slow far ahead of the player, none once it is passed or has gone its way.
    void InitGenericSpeedChange();
    void UpdateGenericSpeedChange();
    double MinSpeed() const;
    double MaxSpeed() const;

    void CheckInPlayerRangeAndRemove();
    void RemoveObject();

    void PaintAtRandom();

    GameObj* go = nullptr;
    const AICarType* aiCarType = nullptr;
    double xpos = 0, zpos = 0, oldzpos = 0;
    double zvel = 0, toZvel = 0;  // the speed that it has, and the one that it wants

    int carLane = 0;
    int carChangeLaneMin = 0, carChangeLaneMax = 0;  // ticks in one lane
    double carChangeLaneXvel = 0;
    int changeLaneXmoveMode = 0;  // 1 at a constant speed
    int changeLaneMaxLanesToChange = 0;
    int changeLaneTimer = 0;

    int speedChangeState = 0;  // 1 once it has tired and drives as slowly as its type may
    int speedChangeTimer = 0;
    int moveOffTimer = 0;  // ticks until traffic rolls to a stop
};

// These two hold for all traffic, with a driver or without.
double GetTrafficSpeed(double cruisingSpeed, double z);
bool IsOutOfPlayerRange(double z);
