// Other ways for a rival to ride than the one that the start grid gives it. To try one, put it in the place
// of a rival's driver:
//     rival.updateFunction = [racer = ScriptedRacer(rival)]() mutable { racer.UpdateAIRacer_Caskell(); };
//
// Dormant: nothing in the game calls this.
#pragma once
#include <vector>

class GameObj;

class ScriptedRacer {
public:
    // Takes over a rival in the lane that it is nearest to.
    explicit ScriptedRacer(GameObj& rival);

    // One tick of each way to ride (ScriptedRacer.cpp). All of them wait for the start.
    void UpdateAIRacer_MakeARaceOfIt();  // faster while the player leads; stops just behind the finish
    void UpdateAIRacer_NitroBursts();    // the same, with a burst of nitro now and then
    void UpdateAIRacer_HeadToHead();     // as fast as the player's bike, a little more when it is behind
    void UpdateAIRacer_Caskell();        // by the stage's time, raising dust

    // Two plainer ones, which run into what lies on the road and know no hills (PlainRacers.cpp).
    void UpdateAIRacer();         // straight on, at the speed of its skill
    void UpdateAIRacer_Grudge();  // like the one that rides head to head

    // Rules of speed for a rival that is ridden like the player's bike: by its rank, and by the ground.
    void RacerUpdateAccelDecel(bool accelerate, bool brake);
    void UpdateAccelDecel_AIRacer(bool accelerate, bool brake);

    // Turns its wheels: every third tick shows none of their pictures.
    void UpdateAIRacerWheels();

    // Eight lanes of their own, nearer to the edges than those of the traffic (RacerSteering.cpp).
    double GetLaneXPos(int lane) const;
    void SetLaneFromXpos();
    void InitChangeLane(int minTicks, int maxTicks, double xvel);
    void UpdateChangeLane();
    void UpdateVehicleJustInFrontList();

    // Near the player it raises dust now and then.
    void InitAIDust();
    void UpdateAIDust();

    int carLane = 0;
    std::vector<const GameObj*> vehicleJustInFrontList;
    bool isKnockedOut = false;  // UpdateAIRacer lets it slide to a stop
    int aiFinalTime = 0;        // the race clock at which the one that rides by the stage's time finished

private:
    enum class Swerve { Straight, Out, Straightening };

    // A tick's beginning. False while the start keeps the racer rolling or standing, or while it may not go.
    bool BeginTick(bool mayGo = true);
    bool HasFallenOff();
    void StepToTargetSpeed();
    void FollowRubberBand();
    void UpdateNitroBursts();
    void MatchThePlayer();
    void SlideToAStop();
    void UpdateSwerve();
    void ChooseSwerve();
    void StartSwerve(int direction);

    GameObj& go;
    int racerChangeSpeedTimer = 0;
    double airacer_zvel_extra = 0;
    int turboTimer = 0;

    int carChangeLaneMin = 0, carChangeLaneMax = 0;  // ticks in one lane
    double carChangeLaneXvel = 0;
    int changeLaneTimer = 0;
    int changeLaneState = 0;  // 1 on the way to another lane

    Swerve swerve = Swerve::Straight;
    int dodgedir = 1;           // -1 to the left
    int normalSwerveTimer = 0;  // ticks until it swerves for no reason

    int dustMode = 0;  // 1 while it raises some
    int dustTimer = 0;
    int wheelFrame = 0;
};
