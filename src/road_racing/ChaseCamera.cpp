// The camera behind the player: one that the race measures distances from, once a tick, and one that the road
// is drawn from, once a picture.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

constexpr double clearance = 10;  // of the camera above the road, in world units

double pitch = 0;  // degrees; positive looks down

constexpr int shakePictures = 15;
int shakeTimer = 0;  // pictures that still shake

// How far the picture jumps, in world units: less and less.
double GetShake() {
    constexpr double strongest = 0.8;
    if (shakeTimer == 0) return 0;
    const double limit = strongest * --shakeTimer / shakePictures;
    return Utils::RandBetweenFloat(-limit, limit);
}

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

}  // namespace

double GameObj_Road::GetNormalCamOffsetY() {
    return Vars::GetVarAsNumber("normal_camera_yoffset");
}

double GameObj_Road::GetNormalCamOffsetZ() {
    return -Vars::GetVarAsNumber("normal_camera_zoffset");
}

void GameObj_Road::UpdatePlayerNormalCamera() {
    const double most = CarData::turboMaxVel, share = most > 0 ? std::clamp(turboVel / most, 0.0, 1.0) : 0;
    const double eased = share < 0.5 ? 2 * share * share : 1 - 2 * (1 - share) * (1 - share);
    RoadData::horizonY = Vars::GetVarAsNumber("normal_horizon");
    playerCamOffsetX = 0;
    playerCamOffsetY = GetNormalCamOffsetY() + eased * Vars::GetVarAsNumber("turbo_camera_yoffset");
    playerCamOffsetZ = GetNormalCamOffsetZ() - eased * Vars::GetVarAsNumber("turbo_camera_zoffset");
}

void GameObj_Road::PlayerUpdateCameraAfterCollision() {
    Game::camera.x = xpos + playerCamOffsetX;
    Game::camera.y = -ypos * 0.7 + playerCamOffsetY;
    Game::camera.z = zpos + playerCamOffsetZ;
}

void GameRoad::StartShake() {
    shakeTimer = shakePictures;
}

void GameRoad::Render() {
    if (!Game::isRoadGame || !GameVars::playerGO) return;
    const GameObj& player = *GameVars::playerGO;
    const double targetY = player.ypos + GameObj_Road::GetNormalCamOffsetY();
    pitch += (GetWantedPitch(player) - pitch) * Vars::GetVarAsNumber("camera_angle_catchup");

    // Nitro tears the bike away from the camera.
    constexpr double normalDistance = 5;
    const double distance =
        normalDistance + std::max(GameObj_Road::GetNormalCamOffsetZ() - player.playerCamOffsetZ, 0.0);
    double cameraY = 0, cameraZ = 0;
    const auto place = [&] {
        const double angle = Utils::DegToRad(pitch);
        cameraY = targetY - distance * std::sin(angle) * RoadData::realZStep;
        cameraZ = player.zpos - distance * std::cos(angle);
        return cameraY <= road.GetRoadAbsHeight(cameraZ) - clearance;
    };
    while (!place() && pitch < 90) pitch += 0.1;

    const double shake = GetShake();
    RoadRender& renderer = *road.GetRenderer();
    renderer.SetCameraPos(player.xpos, cameraY + shake, cameraZ);
    renderer.SetTargetPos(player.xpos, targetY + shake, player.zpos);
    renderer.SetupRender();
    renderer.Render();
}
