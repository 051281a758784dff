// What an object of the road race knows beyond the common record, and what every vehicle can do: the player's
// bike, its rivals and the traffic.
//
// Nothing here is reset when an object is used again: every init function sets what its behaviour reads.
// What only one kind of object knows stands in that kind's file, in things/, effects/, weather/ or scripted/.
#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "EditorPackage/RoadEditor/RoadObj.h"
#include "core/ColorTransform.h"
#include "core/Point.h"
#include "objects/GameObj_Base.h"
#include "road_racing/vehicles/WheelMarker.h"

class AICarBase;
struct AICarType;
struct RoadPhysicalSurface;

class GameObj_Road : public GameObj_Base {
public:
    // The common set-up of what a level places on the road. It turns x from -1000 to 1000, the road's edges,
    // into the place on this road, and stands the object on the ground in the size that its definition says.
    void InitRoadObject();
    void UpdateRemoveBehindPlayer();               // once the camera is well past it
    double GetGroundY() const;                     // the road's height where it is
    void SetCollisionRect(const Rectangle& rect);  // the only one in which it is touched

    // The player's bike (player/PlayerBike.cpp): set up on the start grid, then once a tick.
    void InitRoadPlayer();
    void UpdateRoadPlayer();

    // Computer-driven vehicles (AICarPackage/AiVehicles.cpp). Without a type, or somebody who drives it,
    // there will be no vehicle: the object goes again. Rivals have numbers from 0, the weakest.
    bool InitAIVehicle(const AICarType* vehicleType);
    void AIVehicleSetRacerParams(int number, int count);
    void ScaleAIVehicle();      // by its type and the tuning, which may change during a race
    void RemoveAIVehicleCB();   // a vehicle of the traffic has gone
    void UpdateAIVehicleOld();  // traffic without a driver: straight on, until it tires

    // Where a vehicle is on the road (vehicles/RoadPosition.cpp).
    bool IsOffEdge(double z) const;
    void LimitCarToEdge(double z, double margin);
    std::string_view GetRoadPhysicalSurfaceName(double z) const;
    const RoadPhysicalSurface& GetRoadPhysicalSurface(double z) const;  // a plain one where none is named
    void CheckLap();
    void SetLapZpos() { CheckLap(); }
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
    void SubtractFromTurbo(double amount);  // not while it burns
    void PlayerUpdateTurbo(bool wanted);
    void PlayerCalculateTurboFromKnees();
    void PlayerCalculateDrafting();  // fills the tank in the slipstream of a rival
    void UpdateAccelDecel(bool accelerate, bool brake);
    static double PlayerGetSpeedModifier() { return 1; }
    // How far the bend carries it outward in this tick.
    double GetCarRoadPush_Player(double speed) const;
    double GetCarRoadPush_Racer(int segments) const;
    void EngineVolumeChange();

    // The chase camera (ChaseCamera.cpp).
    static double GetNormalCamOffsetY();
    static double GetNormalCamOffsetZ();
    void UpdatePlayerNormalCamera();
    void PlayerUpdateCameraAfterCollision();

    RoadObj roadObj;          // its entry in the picture of the road
    double relativeZpos = 0;  // distance within the lap, on another object's side of the lap's end
    int carType = 0;          // picks its column in the tuning lists

    // What the player wants in this tick.
    double padLean = 0;  // -1 to 1
    bool keyTurbo = false, keyHands = false;

    // Nitro: the charge, and the speed that it adds to `zvel`.
    double turboChargeLevel = 0;  // 0 to 1
    int turboMode = 0;            // 1 while it burns
    double turboVel = 0, turboToVel = 0;
    bool isGainingTurboFromKnees = false;  // leans far enough to charge
    double draftVolume = 0;                // of the knee that scrapes over the road
    bool isDrafting = false;
    double draftingAlpha = 0;  // how strongly the slipstream shows, 0 to 1

    // The camera's offset from the player: now, and when the last crash was over.
    double playerCamOffsetX = 0, playerCamOffsetY = 0, playerCamOffsetZ = 0;
    double camx0 = 0, camy0 = 0, camz0 = 0;

    // Knocks and wear. The first two keep a contact from slowing the bike in every tick.
    int hitOtherCarSlowDownTimer = 0, loseDriftTimer = 0;
    int hitCashGeneratorTimer = 0, oilSlideTimer = 0;
    int lastTouch = 0;          // of this vehicle by the player, a tick of GameVars::generalTimer
    double spinForceAngle = 0;  // how hard others have turned it
    bool spinWarning = false;
    double tyreHealth = 1;    // 1 is new
    double bounce = 0;        // of its springs
    int playerDebrisPos = 0;  // up to where dirt has been strewn

    // A vehicle's drawing.
    ColorTransform carCT;
    int carColorIndex = 0;
    std::vector<DisplayObj*> car_dobj_layers;  // the lowest first; some may be missing
    std::vector<WheelMarker> wheel_markers, dust_markers, exhaust_markers, brake_markers;  // one a frame
    bool carUseSpinFrames = false;            // the layers are left out
    double xx = 0;                            // the step of lean or view that is shown
    bool preRenderCallBackFirstTime = false;  // show the wanted step at once
    Point screenPosOutput;                    // where it was drawn

    // AI vehicles.
    std::shared_ptr<const AICarType> aiCarType;  // a copy: the list of types may be read again meanwhile
    std::shared_ptr<AICarBase> aiCar;            // drives it
    int racerID = 0;
    double racer_skill = 0;  // 0 to 1
    double xvelMax = 0;      // of a swerve
    bool beenOvertaken = false;
    int beenOvertakenTimer = 0;
    double aiZvel = 0;  // these three for UpdateAIVehicleOld
    int aiTimeOutTimer = 0, aiTimeOutTimerMax = 0;
};
