// The drivers of the traffic. They wait for the start, and leave the road once the player is far away.
#pragma once
#include "road_racing/AICarPackage/AICarBase.h"

class AiCarTraffic : public AICarBase {
public:
    void Init(GameObj& vehicle) override;
    void Update() override;

protected:
    void StartInALane(GameObj& vehicle);
    void Drive();
};

// Keeps its own colours, gives way to no push, and raises dust.
class AiCarRallyCar : public AiCarTraffic {
public:
    void Init(GameObj& vehicle) override;
    void Update() override;
};
