// What an object of the road race knows beyond the common record. Whoever is the next to use the object finds
// all of this as it is written here.
//
// What only one kind of object knows stands in that kind's file, in things/, effects/, weather/ or scripted/.
#pragma once
#include <memory>
#include <vector>

#include "EditorPackage/RoadEditor/RoadObj.h"
#include "core/ColorTransform.h"
#include "core/Point.h"
#include "road_racing/vehicles/WheelMarker.h"

class AICarBase;
class DisplayObj;
struct AICarType;

struct GameObj_RoadFields {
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

    // Knocks. The first two keep a contact from slowing the bike in every tick.
    int hitOtherCarSlowDownTimer = 0, loseDriftTimer = 0;
    int lastTouch = 0;  // of this vehicle by the player, a tick of GameVars::generalTimer

    // Nobody rides differently for these.
    int hitCashGeneratorTimer = 0, oilSlideTimer = 0;
    double spinForceAngle = 0;  // would grow as others turn it; none does
    bool spinWarning = false;
    double tyreHealth = 1;    // 1 is new
    double bounce = 0;        // of its springs
    int playerDebrisPos = 0;  // up to where dirt has been strewn

    // A vehicle's drawing.
    ColorTransform carCT;
    int carColorIndex = 0;
    std::vector<DisplayObj*> car_dobj_layers;                // the lowest first; some may be missing
    std::vector<WheelMarker> dust_markers, exhaust_markers;  // one a frame
    bool carUseSpinFrames = false;                           // the layers are left out
    double xx = 0;                                           // the step of lean or view that is shown
    bool preRenderCallBackFirstTime = true;                  // show the wanted step at once
    Point screenPosOutput;                                   // where it was drawn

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
