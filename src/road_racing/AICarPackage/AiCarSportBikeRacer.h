// A rival of the start grid. Each rides at a pace of its own, by the stage's time and its skill, and waits
// for nobody.
#pragma once
#include "road_racing/AICarPackage/AICarBase.h"

class AiCarSportBikeRacer : public AICarBase {
public:
    void Init(GameObj& vehicle) override;
    void Update() override;

private:
    void UpdateSpeedChange();
    void CheckInFront();

    int noCheckInFrontTimer = 0;
};
