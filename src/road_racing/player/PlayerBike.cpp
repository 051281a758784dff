// The player's motorbike.
#include <algorithm>

#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "road_racing/CarCollision.h"
#include "road_racing/player/PlayerControls.h"
#include "road_racing/player/PlayerStates.h"

void GameObj_Road::InitRoadPlayer() {
    GameObj& player = static_cast<GameObj&>(*this);
    GameVars::AddRacerToList(&player);
    GameVars::AddToAllVehicleList(&player);

    name = "player";
    colFlag_isPlayer = true;
    is3DObject = true;
    isInAir = false;
    collisionData = {SimpleCollision()};
    collisionData[0].rect = {-15, -50, 30, 50};
    scale = Vars::GetVarAsNumber("vehicle_global_scale");
    Utils::SetColorTransformFromIntArray(carCT,
                                         GameVars::GetColorRGBArrayByIndex(GameVars::playerCarColorIndex));

    state = playerState_Ride;
    padLean = 0;
    zvel = xvel = yvel = 0;
    xx = 0;
    dir = 0;
    currentLap = 0;
    racerID = 0;
    draftVolume = 0;
    isGainingTurboFromKnees = false;
    hitOtherCarSlowDownTimer = 0;
    playerCamOffsetX = playerCamOffsetY = playerCamOffsetZ = 0;
    screenPosOutput = {};
    ResetTurbo();
    SetupPlayerCarFrames_SportBike();

    updateFunction = [this] { UpdateRoadPlayer(); };
    onHitFunction = [this](GameObj* other) { OnHitRoadPlayer(other); };
    road_preRenderCallback = [this](RoadObj&, const RoadDrawSegNew&) { BikePlayer_PreRenderCallback(); };
    roadRenderFunction = [this](RoadObj&, const RoadDrawSegNew& record, RoadRender& renderer) {
        RenderRoadPlayer(record, renderer);
    };
    oldzpos = zpos;
    CheckLap();
}

void GameObj_Road::UpdateRoadPlayer() {
    hitOtherCarSlowDownTimer = std::max(hitOtherCarSlowDownTimer - 1, 0);
    oldxpos = xpos;
    oldzpos = zpos;
    padLean = 0;

    if (GameVars::IsDoingRollingStart()) {
        zvel = GameVars::rollingStartZvel;
        zpos += zvel;
        PlayerCalculateTurboFromKnees();
        UpdatePlayerNormalCamera();
    } else {
        switch (state) {
            case playerState_Ride:
                RideFor(PlayerControls::Read());
                break;
            case playerState_Spin:
                UpdatePlayerSpin();
                break;
            case playerState_Explode:
                UpdatePlayerExplode();
                break;
            case playerState_Respawn:
                UpdatePlayerWaitingToRespawn();
                break;
            case playerState_CrossedLine:
                UpdatePlayer_CrossedLine();
                break;
        }
    }
    UpdateCarYvel();
    CheckLap();
    EngineVolumeChange();
}

void GameObj_Road::RideFor(const PlayerControls& controls) {
    constexpr double fullSteeringSpeed = 0.5;  // slower than this, a bike turns less
    constexpr double widestRun = 500;          // how far it may leave the road

    const bool mayGo = GameVars::canStart;
    GameVars::handsInAir = controls.handsUp;
    padLean = mayGo ? controls.lean : 0;
    PlayerCalculateTurboFromKnees();
    UpdateAccelDecel(mayGo && controls.accelerate, mayGo && controls.brake);
    PlayerUpdateTurbo(controls.nitro);

    const double speed = zvel + turboVel;
    const double steering = Utils::ScaleToPreLimit(0, CarData::maxTurnVel, 0, fullSteeringSpeed, speed);
    xvel += (padLean * steering - xvel) * CarData::turnAccel;
    xpos += xvel - GetCarRoadPush_Player(speed);
    zpos += speed;
    LimitCarToEdge(widestRun);
    UpdatePlayerNormalCamera();
    HitWhatStandsBesideTheRoad();
    CarCollision::CarObjectCollision(static_cast<GameObj&>(*this));
}

void GameObj_Road::InitPlayer_CrossedLine() {
    state = playerState_CrossedLine;
    timer = timerMax = 120;
    isGainingTurboFromKnees = false;
}

void GameObj_Road::UpdatePlayer_CrossedLine() {
    constexpr double walkingPace = 0.4;
    isGainingTurboFromKnees = false;
    zpos += zvel + turboVel;
    turboVel *= 0.1;
    zvel = std::max(zvel - 0.01, walkingPace);
    xvel = -xpos * 0.1;
    xpos += xvel;
}
