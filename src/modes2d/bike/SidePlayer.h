// The bike that the player rides in the side view: an object named "player" with the frame's body, two named
// "player_wheel" on springs below it, and an aerial.
//
//     if (SidePlayer* player = SidePlayer::Of(other)) player->PlayerHitByRock();
//
// Speeds are in pixels a second, timers in ticks. A growing angle tips the nose down.
#pragma once
#include <vector>

#include "PlayerRecordPackage/PlayerRecording.h"
#include "core/Point.h"
#include "modes2d/bike/Stunts.h"

class GameObj;
struct BikeDef;

class SidePlayer {
public:
    // That of GameVars::playerGO, and the one to which a frame or a wheel belongs. Else none.
    static SidePlayer* Find();
    static SidePlayer* Of(const GameObj* object);

    // The object's `state`: 0 while it rides, and from 100 on it is out of the run.
    static constexpr int state_Exploding = 100, state_Wrecked = 101, state_Finished = 200;

    // Assembly (PlayerAssembly.cpp).
    //
    // Makes an object the player.
    static void InitPlayer2dSidescroller(GameObj& object);
    // Builds wheels, springs and aerial from the current definition, in place of those that it has.
    void InitPlayerBikeDef();
    void ExitPlayerBikeDef();  // lets go of them
    // Puts it elsewhere at once, with all that hangs on it: the joints would tear back what stayed.
    void MoveTo(Point place) const;

    // Motion (PlayerMotion.cpp, PlayerInput.cpp).
    void UpdatePlayer();
    void OnHitPlayer();
    void PlayerInWater() { inwater = true; }  // slows it in its next update

    // Nitro (PlayerNitro.cpp): a run that is the longer the more tanks it has taken.
    void PlayerDoSpeedBoost(int slots);
    void AddToBoost(double /*amount*/) {}  // a stunt's amount buys nothing

    // What happens to it (PlayerEvents.cpp).
    void PlayerCrossedLine();
    void PlayerHitByBullet();
    void PlayerHitByRock();
    void PlayerHitMine();
    // While Game::record_player is set. The codes stand in PlayerRecordAction.
    void AddRecordAction(int action, int x, int y, int data);
    void AddPlayerRecord();

    // Drawing (PlayerDrawing.cpp).
    void RenderPlayer();

    // Where a point of the frame's picture is in the level.
    Point GetPointOnBike(Point inPicture) const;
    bool HasBothWheels() const { return bikeWheels.size() == 2; }

    GameObj* go = nullptr;
    BikeDef* bikeDef = nullptr;
    std::vector<GameObj*> bikeWheels;  // the rear one first
    Stunts stunts;
    PlayerRecording playerRecording;

    // This tick's controls. The tilt is the object's.
    bool accelDown = false, decelDown = false, leftDown = false, rightDown = false, jumpPressed = false;

    int wheelHitFloorTimer = 0, bodyHittingFloorTimer = 0;  // for which it still counts as on the ground
    int upsideDownTimer = 0;                                // for which it has been lying on its back
    bool inwater = false;

    bool canSlam = false, isSlamming = false;
    double slamStartYpos = 0;

    bool boostPressed = false;  // fires a tank as soon as there is one and no nitro runs
    int extraTopSpeedTimer = 0, extraTopSpeedTimerMax = 0;  // of the nitro run: what is left, and all of it
    double extraTopSpeed = 0, extraAccel = 0;               // what it adds

private:
    void AddWheel(int wheelIndex, Point origin);
    void AddSuspension(Point origin);
    void AddAerial(Point origin);

    void ReadControls();
    void ReadTilt();
    double GetLeanInput() const;  // -1 to 1

    void HoldForTuning();
    void UpdatePlayerInWater();
    void Drive();
    void UpdateOnGround();
    void UpdateInAir();
    void LimitSpeed();
    void Lean();
    void Push(Point velocity);  // the frame and both wheels

    void FireBoost();
    void UpdateNitro();
    void GenerateTurboParticles() const;

    void UpdateWreck();
    void InitTestPlayerUpsideDown() { upsideDownTimer = 0; }
    void TestPlayerUpsideDown();

    void RenderWheels(int depth) const;
    void RenderPreview();

    std::vector<GameObj*> aerialPieces;
    int jumpPressedTimer = 0, hitMineTimer = 0;  // until the next jump, and the next mine, can act
    int slamTimer = 0;                           // in the air, toward a slam
    double hitMineRotForce = 0;                  // spin that the next update adds
    double currentTorque = 0, currentMaxAngVel = 0;

public:
    // Dormant: nothing in the game calls these.
    void PlayerExplode();  // fails the level
    void GenerateSmokeParticle() const;
};
