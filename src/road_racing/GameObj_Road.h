// What every vehicle of the road race can do: the player's bike, its rivals and the traffic.
#pragma once
#include <string_view>

#include "objects/GameObj_Base.h"
#include "road_racing/GameObj_RoadFields.h"

struct AICarType;
struct RoadPhysicalSurface;

class GameObj_Road : public GameObj_Base, public GameObj_RoadFields {
public:
    // Makes an object of the pools ready for its next user.
    void Init(int newType);

    // The common set-up of what a level places on the road. It turns x from -1000 to 1000, the road's edges,
    // into the place on this road, and stands the object on the ground in the size that its definition says.
    void InitRoadObject();
    void UpdateRemoveBehindPlayer();               // once the camera is well past it
    double GetGroundY() const;                     // the road's height where it is
    void MoveAlongRoad(double segments);           // up and down with it, as high above it as before
    void SetCollisionRect(const Rectangle& rect);  // the only one in which it is touched

    // The player's bike (player/PlayerBike.cpp): set up on the start grid, then once a tick.
    void InitRoadPlayer();
    void UpdateRoadPlayer();

    // Computer-driven vehicles (AICarPackage/AiVehicles.cpp). Without a type, or somebody who drives it,
    // there will be no vehicle: the object goes again. Rivals have numbers from 0, the weakest.
    bool InitAIVehicle(const AICarType* vehicleType);
    void AIVehicleSetRacerParams(int number, int count);
    void ScaleAIVehicle();     // by its type and the tuning, which may change during a race
    void RemoveAIVehicleCB();  // a vehicle of the traffic has gone

    // Where a vehicle is on the road (vehicles/RoadPosition.cpp).
    bool IsOffEdge(double z) const;
    void LimitCarToEdge(double z, double margin);
    std::string_view GetRoadPhysicalSurfaceName(double z) const;
    const RoadPhysicalSurface& GetRoadPhysicalSurface(double z) const;  // a plain one in the air or for none
    void CheckLap();
    void CalculateRelativeZpos(const GameObj_Road& other);
    void UpdateRoadBarrier();  // keeps out of the middle from where barriers split the road

    static double GetGravity();
    void UpdateCarYvel();    // follows the road, flies over crests and lands again
    void UpdateAICarYvel();  // the same, but it never takes off
    // Throws a vehicle up that stands on the road: 0.2 for a hump, 1 for a ramp.
    void Car_StartJump(double jumpValue);

    // Speed and nitro (player/Nitro.cpp, player/Drafting.cpp).
    double GetSpeed() const { return zvel + turboVel; }  // segments a tick
    void ResetTurbo();
    bool IsTurboActive() const { return turboMode == 1; }
    bool IsTurboReadyToUse() const { return turboMode == 0 && turboChargeLevel >= 1; }
    void AddToTurbo(double amount);
    void PlayerUpdateTurbo(bool wanted);
    void PlayerCalculateTurboFromKnees();
    void UpdateAccelDecel(bool accelerate, bool brake);
    static double PlayerGetSpeedModifier() { return 1; }
    // How far the bend carries it outward in this tick.
    double GetCarRoadPush_Player(double speed) const;
    void EngineVolumeChange();

    // The chase camera (ChaseCamera.cpp).
    static double GetNormalCamOffsetY();
    static double GetNormalCamOffsetZ();
    void UpdatePlayerNormalCamera();
    void PlayerUpdateCameraAfterCollision();

    // Dormant: nothing in the game calls these.
    void UpdateAIVehicleOld();  // traffic without a driver: straight on, until it tires
    void SetLapZpos() { CheckLap(); }
    void SubtractFromTurbo(double amount);  // not while it burns
    void PlayerCalculateDrafting();         // fills the tank in the slipstream of a rival
    // How far the bends ahead would carry it.
    double GetCarRoadPush_Racer(int segments) const;
};
