// What an object of the road race knows beyond the common record: the player's bike, its rivals, traffic, and
// what stands and lies on the road.
//
// Nothing here is reset when an object is used again: every init function sets what its behaviour reads.
// Each kind of object has its own source file, which ends with the names of its init functions.
#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "EditorPackage/RoadEditor/RoadObj.h"
#include "core/ColorTransform.h"
#include "core/Point.h"
#include "objects/GameObj_Base.h"

class AICarBase;
struct PlayerControls;
struct RoadPhysicalSurface;
struct AICarType;

class GameObj_Road : public GameObj_Base {
public:
    // The common set-up of everything that a level places on the road. Call it first in their init functions:
    // it turns x from -1000 to 1000, the road's edges, into the place on this road.
    void InitRoadObject();

    // A barrier that stands in the road until the rider has passed it.
    void InitRoadObject_InRoadBarrier();
    void UpdateInRoadBarrier();

    // Keeps a vehicle out of the middle of the road from where barriers split it.
    void UpdateRoadBarrier();

    // The player's bike (PlayerBike.cpp): set up on the start grid, then once a tick.
    void InitRoadPlayer();
    void UpdateRoadPlayer();
    void InitPlayer_CrossedLine();  // it rolls on; its rider has nothing more to say

    // Computer-driven vehicles (AiVehicles.cpp). Without a type, or somebody who drives it, there will be no
    // vehicle: the object goes again. Rivals have numbers from 0, the weakest.
    bool InitAIVehicle(const AICarType* vehicleType);
    void AIVehicleSetRacerParams(int number, int count);

    // The lines across the road (Checkpoints.cpp).
    void InitRoadObject_Checkpoint_Start();
    void InitRoadObject_Checkpoint_End();
    void InitRoadObject_Checkpoint_Time();

    // Where a vehicle is on the road (RoadPosition.cpp).
    bool IsOffEdge() const;
    void LimitCarToEdge(double margin);
    const RoadPhysicalSurface& GetRoadPhysicalSurface() const;
    void CheckLap();
    void CalculateRelativeZpos(const GameObj_Road& other);
    // Follows the road, flies over crests and lands again.
    void UpdateCarYvel();
    // Throws a vehicle up that stands on the road: 0.2 for a hump, 1 for a ramp.
    void Car_StartJump(double strength);

    void UpdateSolidEdge();  // rivals stay on the road where it has a wall

    // Speed and nitro (Nitro.cpp).
    void ResetTurbo();
    bool IsTurboActive() const { return turboMode == 1; }
    void AddToTurbo(double amount);
    void PlayerUpdateTurbo(bool wanted);
    void PlayerCalculateTurboFromKnees();
    void UpdateAccelDecel(bool accelerate, bool brake);
    double GetCarRoadPush_Player(double speed) const;
    void EngineVolumeChange();

    // Hits, spins and crashes (Crashes.cpp).
    void OnHitRoadPlayer(const GameObj* other);
    void HitWhatStandsBesideTheRoad();
    void InitPlayerSpin();
    void InitPlayerExplode();
    void InitCarExplosion();  // a ball of fire, for a moment

    // The chase camera (ChaseCamera.cpp).
    static double GetNormalCamOffsetY();
    static double GetNormalCamOffsetZ();
    void UpdatePlayerNormalCamera();
    void PlayerUpdateCameraAfterCollision();

    // The pictures of a vehicle (VehicleSprites.cpp).
    void SetupPlayerCarFrames_SportBike();
    void BikePlayer_PreRenderCallback();
    void SetupCarFrames_SportBike();
    void Bike_PreRenderCallback();
    void RenderRoadPlayer(const RoadDrawSegNew& record, RoadRender& renderer);

    RoadObj roadObj;                       // its entry in the picture of the road
    const AICarType* aiCarType = nullptr;  // of an AI vehicle

    double padLean = 0;  // how far the player leans in this tick, -1 to 1

    // Nitro: the charge, and the speed that it adds to `zvel`.
    double turboChargeLevel = 0;  // 0 to 1
    int turboMode = 0;            // 1 while it burns
    double turboVel = 0, turboToVel = 0;
    bool isGainingTurboFromKnees = false;  // leans far enough to charge
    double draftVolume = 0;                // of the knee that scrapes over the road

    double relativeZpos = 0;  // distance within the lap, on the player's side of the lap's end

    // The camera's offset from the player.
    double playerCamOffsetX = 0, playerCamOffsetY = 0, playerCamOffsetZ = 0;

    int hitOtherCarSlowDownTimer = 0;  // keeps one contact from slowing the bike in every tick

    // A vehicle's drawing.
    ColorTransform carCT;
    int carColorIndex = 0;
    std::vector<DisplayObj*> car_dobj_layers;  // the lowest first; some may be missing
    double xx = 0;                             // the step of lean or view that is shown
    bool preRenderCallBackFirstTime = false;   // show the wanted step at once
    Point screenPosOutput;                     // where it was drawn

    // AI vehicles.
    std::shared_ptr<AICarBase> aiCar;  // drives it
    int racerID = 0;
    double racer_skill = 0;  // 0 to 1
    bool beenOvertaken = false;

private:
    void InitLineAcrossTheRoad();
    void UpdateRoadObject_Checkpoint_Start();
    void UpdateRoadObject_Checkpoint_End();
    void RenderPlace(const RoadDrawSegNew& record, RoadRender& renderer);
    void RideFor(const PlayerControls& controls);
    void UpdatePlayer_CrossedLine();
    void UpdatePlayerSpin();
    void UpdatePlayerExplode();
    void UpdatePlayerWaitingToRespawn();
    void UpdateCarExplosion();
    void SlideTowardMiddle();
};
