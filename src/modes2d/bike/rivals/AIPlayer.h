// A rival of the side view: an object named "airacer" that rides a recorded run again, at a pace of its own.
//
// It touches nothing. An unseen body follows it, which a slamming player can hit to slow it down.
#pragma once
#include <vector>

#include "PlayerRecordPackage/PlayerRecording.h"
#include "modes2d/bike/SlamTarget.h"

class GameObj;
struct BikeDef;

class AIPlayer : public SlamTarget {
public:
    // Makes an object a rival whose base pace takes it through the run in so many seconds. There must be
    // bikes.
    static AIPlayer& InitAIPlayer(GameObj& object, const PlayerRecording& recording, double seconds);

    void HitBySlam();

    GameObj* go = nullptr;
    PlayerRecording playerRecording;
    BikeDef* bikeDef = nullptr;

    double aiPosition = 0;     // in the run, in items
    double aiPositionVel = 0;  // items a tick
    int hitByPlayerTimer = 0;  // ticks for which it stays slow

private:
    void UpdateAIPlayer();
    bool TakePose();
    double GetCatchUp() const;
    double UpdateStartBoost();
    void TestAIAction(int position);
    static void DoAIAction(PlayerRecordAction& action) { action.done = true; }
    void AICarGenParticles() const;
    void RenderAIPlayer() const;

    PlayerRecordingItem interpolatedPRI;
    double wheelRot0 = 0, wheelRot1 = 0;
    double aiInitialBoostVel = 0;                              // items a tick, at the start
    double aiInitialBoostTime = 0, aiInitialBoostTimeMax = 0;  // ticks since then, and until it has faded

public:
    // Dormant: nothing in the game calls these.

    // Gives it two wheels with bodies, where that bike has them.
    void InitAIBikeDef(int bikeIndex);
    std::vector<GameObj*> bikeWheels;
};
