#include "road_racing/GameRoad.h"

#include <algorithm>
#include <utility>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "MissionPackage/MissionType.h"
#include "MissionPackage/Missions.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "shell/Game.h"

namespace {

int generatorZpos = 0;  // the next segment whose objects come to life

// Puts each placed object on its segment, where it waits.
void QueuePlacedObjects() {
    Level* level = Levels::GetCurrent();
    if (!level || !level->roadLayout) return;
    std::vector<RoadSeg>& segments = GameRoad::road.roadSegs;
    for (const auto& obj : level->roadLayout->GetObjects())
        if (obj->z >= 0 && obj->z < double(segments.size()))
            segments[size_t(obj->z)].AddGeneratorObj(obj.get());
}

void Activate(RoadGeneratorObj& waiting) {
    if (std::exchange(waiting.activated, true)) return;
    GameRoad::AddRoadGameObjectAt(*waiting.edObj);
}

// The lines across the road are there from the start.
void ActivateWhatIsAlwaysThere() {
    for (RoadSeg& segment : GameRoad::road.roadSegs)
        for (RoadGeneratorObj& waiting : segment.generatorObjs) {
            const PhysObj* definition = Game::objectDefs.FindByName(waiting.edObj->typeName);
            if (definition && definition->alwaysActive) Activate(waiting);
        }
}

// Where the riders of the start grid stand, the first in front: one row of `columns` after the other.
std::vector<Point> GetGridSlots(int rows, int columns) {
    constexpr double front = 200;
    const double x0 = Vars::GetVarAsInt("airacer_start_x0"), x1 = Vars::GetVarAsInt("airacer_start_x1");
    const int gap = Vars::GetVarAsInt("airacer_start_zoff"),
              oddShift = Vars::GetVarAsInt("airacer_start_odd_xoffset");
    std::vector<Point> slots;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            const double x = columns > 1 ? x0 + column * (x1 - x0) / (columns - 1) : x0;
            slots.push_back(
                {x + (row % 2 ? oddShift : 0), std::max(front - double(slots.size()) * gap, 0.0)});
        }
    return slots;
}

// The best rival stands in front, the player behind everybody else.
void InitRacers() {
    Game_Tollander::ResetRacerList();
    const std::vector<Point> slots = GetGridSlots(GameVars::isPractice ? 1 : 8, 1);
    const int rivals = int(slots.size()) - 1;
    for (int i = 0; i < rivals; ++i) {
        GameObj& rival = GameObjects::AddObj(slots[size_t(i)].x, 0, slots[size_t(i)].y);
        if (!rival.InitAIVehicle(AICarManager::GetCarTypeByName("bike"))) continue;
        rival.AIVehicleSetRacerParams(rivals - 1 - i, rivals);
        Game_Tollander::AddToRacerList(rival);
    }
    GameObj& player = GameObjects::AddObj(slots.back().x, 0, slots.back().y);
    GameVars::playerGO = &player;
    player.InitRoadPlayer();
    Game_Tollander::AddToRacerList(player);
}

}  // namespace

void GameRoad::InitOnce() {
    road.InitOnce();
}

void GameRoad::InitForLevel() {
    if (!Game::isRoadGame) return;
    const MissionObjective* objective = Missions::GetCurrentMissionLevelObjective();
    GameVars::gameMode = objective && !GameVars::isPractice ? objective->type : MissionType::RR_PRACTICE;
    GameVars::raceTimerMin = GameVars::raceTimerMax = 0;  // those of the road before
    road.InitForLevel();
    if (GameVars::gameMode == MissionType::RR_NOWALLS) road.RemoveWalls();
    generatorZpos = 0;
}

void GameRoad::InitObjects() {
    if (!Game::isRoadGame) return;
    QueuePlacedObjects();
    ActivateWhatIsAlwaysThere();
    InitRacers();
}

void GameRoad::UpdateGenerators(int limit) {
    for (; generatorZpos < limit; ++generatorZpos) {
        if (generatorZpos < 0 || generatorZpos >= int(road.roadSegs.size())) continue;
        for (RoadGeneratorObj& waiting : road.roadSegs[size_t(generatorZpos)].generatorObjs)
            Activate(waiting);
    }
}

GameObj* GameRoad::AddRoadGameObjectAt(const EdObj& placed) {
    const PhysObj* definition = Game::objectDefs.FindByName(placed.typeName);
    if (!definition || definition->graphics.empty()) return nullptr;
    GameObj& obj = GameObjects::AddObj(placed.x, placed.y, placed.z);
    obj.physobj = definition;
    obj.dobj = GraphicObjects::GetDisplayObjByName(definition->graphics[0].graphicName);
    obj.frame = definition->graphics[0].frame;
    obj.scale = placed.scale;
    obj.initParams = placed.objParameters.ToString();
    obj.id = placed.id;
    obj.initFunctionVarString = definition->initFunctionParameters;
    obj.CallInitFunction(definition->initFunctionName);
    return &obj;
}
