#include "road_racing/GameRoad.h"

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "UIPackage/MissionPackage/MissionType.h"
#include "UIPackage/MissionPackage/Missions.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "shell/Game.h"

void GameRoad::InitOnce() {
    road.InitOnce();
}

void GameRoad::InitForLevel() {
    const MissionObjective* objective = Missions::GetCurrentMissionLevelObjective();
    GameVars::gameMode = objective && !GameVars::isPractice ? objective->type : MissionType::RR_PRACTICE;
    GameVars::raceTimerMin = GameVars::raceTimerMax = 0;  // those of the road before
    road.InitForLevel();
}

void GameRoad::Render() {
    const double above = Vars::GetVarAsNumber("normal_camera_yoffset");
    const double z = Game::camera.z, ahead = z + Vars::GetVarAsNumber("normal_camera_zoffset");
    RoadRender& renderer = *road.GetRenderer();
    renderer.SetCameraPos(Game::camera.x, road.GetRoadAbsHeight(z) + above, z);
    renderer.SetTargetPos(Game::camera.x, road.GetRoadAbsHeight(ahead) + above, ahead);
    renderer.SetupRender();
    renderer.Render();
}
