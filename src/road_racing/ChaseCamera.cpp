// The camera behind the player: one that the race measures distances from, once a tick, and one that the road
// is drawn from, once a picture.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Ease.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "road_racing/GameRoad.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

struct Place {
    double y, z;
};

// Where the camera wants to look: along the slope, up in a jump and down when it ends.
double GetWantedPitch(const GameObj& player) {
    constexpr double slopeLength = 3, fastest = 10;
    if (player.isInAir) {
        const char* limit = player.yvel < 0 ? "camera_angle_min" : "camera_angle_max";
        return Vars::GetVarAsNumber(limit) * std::min(std::abs(player.yvel), fastest) / fastest;
    }
    Road& road = GameRoad::road;
    const double z = Game::camera.z;
    return Utils::RadToDeg(std::atan2(road.GetRoadAbsHeight(z + slopeLength) - road.GetRoadAbsHeight(z),
                                      slopeLength * RoadData::realZStep));
}

// Behind the target, and steeper than it wants to be where it would come too close to the road.
Place PlaceCamera(Place target) {
    constexpr double clearance = 10;  // world units
    constexpr double step = 0.1, steepest = 90;
    constexpr double distance = GameRoad::camModifierDistance;
    for (double& pitch = GameRoad::currentCamAngleDegrees;; pitch += step) {
        const double angle = Utils::DegToRad(pitch);
        const Place camera{target.y - distance * std::sin(angle) * RoadData::realZStep,
                           target.z - distance * std::cos(angle)};
        const bool isTooLow = camera.y > GameRoad::road.GetRoadAbsHeight(camera.z) - clearance;
        if (!isTooLow || pitch >= steepest) return camera;
    }
}

}  // namespace

double GameObj_Road::GetNormalCamOffsetY() {
    return Vars::GetVarAsNumber("normal_camera_yoffset");
}

double GameObj_Road::GetNormalCamOffsetZ() {
    return -Vars::GetVarAsNumber("normal_camera_zoffset");
}

void GameObj_Road::UpdatePlayerNormalCamera() {
    const double most = CarData::turboMaxVel;
    const double pullBack = Ease::Power_InOut(most > 0 ? std::clamp(turboVel / most, 0.0, 1.0) : 0);
    RoadData::horizonY = Vars::GetVarAsNumber("normal_horizon");
    playerCamOffsetX = 0;
    playerCamOffsetY = GetNormalCamOffsetY() + pullBack * Vars::GetVarAsNumber("turbo_camera_yoffset");
    playerCamOffsetZ = GetNormalCamOffsetZ() - pullBack * Vars::GetVarAsNumber("turbo_camera_zoffset");
}

void GameObj_Road::PlayerUpdateCameraAfterCollision() {
    Game::camera.x = xpos + playerCamOffsetX;
    Game::camera.y = -ypos * 0.7 + playerCamOffsetY;
    Game::camera.z = zpos + playerCamOffsetZ;
}

void GameRoad::Render() {
    constexpr double shakeReach = 0.16;  // world units for a pixel of the shake, as seen at the bike
    if (!Game::isRoadGame || !GameVars::playerGO) return;
    const GameObj& player = *GameVars::playerGO;
    camTargetHeightOffset = GameObj_Road::GetNormalCamOffsetY();
    const Place target{player.ypos + camTargetHeightOffset, player.zpos};
    currentCamAngleDegrees +=
        (GetWantedPitch(player) - currentCamAngleDegrees) * Vars::GetVarAsNumber("camera_angle_catchup");
    const Place camera = PlaceCamera(target);

    const double shake = Game::screenShakeY * shakeReach;
    RoadRender& renderer = *road.GetRenderer();
    renderer.SetCameraPos(player.xpos, camera.y + shake, camera.z);
    renderer.SetTargetPos(player.xpos, target.y + shake, target.z);
    EngineDebug::StartTimer("road");
    renderer.SetupRender();
    renderer.Render();
    EngineDebug::EndTimer("road");
}
