/*
 * Fills the road for a level and feeds its objects into the race as the riders advance. Placed
 * records wait on the segment that their z falls in, and become game objects either at the start,
 * if their definition is always active, or when UpdateGenerators reaches the segment. InitForLevel
 * has to run before InitObjects, because it chooses the mode and empties the waiting lists that
 * InitObjects fills. At the finish, the mode also decides the rating and whether the objective is
 * met.
 */
#include "road_racing/GameRoad.h"

#include <cmath>
#include <deque>
#include <utility>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "MissionPackage/MissionType.h"
#include "MissionPackage/Missions.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/LevelResults.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

// A deque, because adding at its end leaves the earlier records where they are. In a vector they
// could move, and the segments' pointers would dangle.
std::deque<EdObj> laidOut;  // what the mode has put on the road; the segments point at these

void Queue(const EdObj& obj) {
    std::vector<RoadSeg>& segments = GameRoad::road.roadSegs;
    // A z of 12.7 waits on segment 12. The range is tested before the cast, and a record before
    // the start or past the last segment is dropped silently.
    if (obj.z >= 0 && obj.z < double(segments.size())) segments[size_t(obj.z)].AddGeneratorObj(&obj);
}

void Activate(RoadGeneratorObj& waiting) {
    // The flag keeps an always active object, made at the start, from being made again when
    // UpdateGenerators comes to its segment.
    if (!std::exchange(waiting.activated, true)) GameRoad::AddEdObj_Road(*waiting.edObj);
}

// From 0 to 2.
int GetRating(std::string_view mode) {
    constexpr int best = 2;
    const int place = LevelResults::lastPosition, time = LevelResults::lastTime;
    // The winner gets 2, the second 1 and everybody else 0; places count from 0.
    if (mode == MissionType::RR_RACE) return place >= 0 && place < best ? best - place : 0;
    if (mode == MissionType::RR_HEADTOHEAD) return place == 0 ? best : 0;
    if (mode == MissionType::RR_PRACTICE) return 0;
    // In the other modes the time left decides nothing finer than this: more than Defs::fps gives
    // 1, more than twice that gives 2.
    return int(time > Defs::fps) + int(time > 2 * Defs::fps);
}

bool IsSuccess(std::string_view mode) {
    constexpr int podium = 3;
    if (mode == MissionType::RR_RACE) return LevelResults::lastPosition < podium;
    if (mode == MissionType::RR_HEADTOHEAD) return LevelResults::lastPosition == 0;
    return mode == MissionType::RR_PRACTICE || LevelResults::lastTime > 0;
}

}  // namespace

void GameRoad::InitOnce() {
    road.InitOnce();
}

void GameRoad::InitForLevel() {
    if (!Game::isRoadGame) return;
    const MissionObjective* objective = Missions::GetCurrentMissionLevelObjective();
    // Without an objective the level is ridden as practice, just as when practice was chosen.
    GameVars::gameMode = objective && !GameVars::isPractice ? objective->type : MissionType::RR_PRACTICE;
    road.InitForLevel();
    InitGenerators();
    if (GameVars::gameMode == MissionType::RR_NOWALLS) RemoveNowallsItems();
}

// Both sides are emptied together, since the segments' lists point into laidOut.
void GameRoad::InitGenerators() {
    generatorZpos = 0;
    for (RoadSeg& segment : road.roadSegs) segment.generatorObjs.clear();
    laidOut.clear();
}

// The lines come first: the pickups lie between them, and in a tick they act before the riders.
void GameRoad::InitObjects() {
    if (!Game::isRoadGame) return;
    InitSpawnObjectsFromRoadEditorObjects();
    InitAlwaysActiveGameObjectsFromRoad();
    InitRacers();

    const std::string& mode = GameVars::gameMode;
    if (mode == MissionType::RR_PICKUPS) InitPickups_Pickups();
    if (mode == MissionType::RR_RACE || mode == MissionType::RR_HEADTOHEAD || mode == MissionType::RR_NOWALLS)
        InitPickups_Race();
}

void GameRoad::InitSpawnObjectsFromRoadEditorObjects() {
    // The segments keep pointers to the level's own records, not copies, so the layout must
    // outlive their waiting lists.
    for (const auto& obj : RoadLayout::OfCurrentLevel().GetObjects()) Queue(*obj);
}

void GameRoad::InitAlwaysActiveGameObjectsFromRoad() {
    for (RoadSeg& segment : road.roadSegs)
        for (RoadGeneratorObj& waiting : segment.generatorObjs) {
            const PhysObj* definition = PhysObjs::objectDefs.FindByName(waiting.edObj->typeName);
            if (definition && definition->alwaysActive) Activate(waiting);
        }
}

// Catches up from where the last call stopped: after a limit of 100, one of 120 activates segments
// 100 to 119. A smaller limit does nothing, and beyond the road's end it only counts on.
void GameRoad::UpdateGenerators(int limit) {
    for (; generatorZpos < limit; ++generatorZpos) {
        if (generatorZpos >= int(road.roadSegs.size())) continue;
        for (RoadGeneratorObj& waiting : road.roadSegs[size_t(generatorZpos)].generatorObjs)
            Activate(waiting);
    }
}

void GameRoad::AddEdObj_Road(const EdObj& placed) {
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(placed.typeName);
    // Definitions with bodies make no object here.
    if (!definition || !definition->bodies.empty()) return;
    const double rotation = std::isnan(placed.rot) ? 0 : placed.rot;  // the road editor gives none
    AddRoadGameObjectAt(placed.typeName, placed.x, placed.y, placed.z, rotation, placed.scale,
                        placed.objParameters.ToString(), placed.id);
}

GameObj* GameRoad::AddRoadGameObjectAt(std::string_view definitionName, double x, double y, double z,
                                       double rotation, double scale, const std::string& initParams,
                                       const std::string& id) {
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(definitionName);
    if (!definition || definition->graphics.empty()) return nullptr;
    GameObj& obj = GameObjects::AddObj(x, y, z);
    obj.physobj = definition;
    obj.dobj = GraphicObjects::GetDisplayObjByName(definition->graphics[0].graphicName);
    obj.frame = definition->graphics[0].frame;
    obj.dir = Utils::DegToRad(rotation);
    obj.scale = scale;
    obj.initParams = initParams;
    obj.id = id;
    obj.initFunctionVarString = definition->initFunctionParameters;
    // Comes last because the init function works on what is set above; InitRoadObject, for one,
    // converts xpos and takes the scale from the definition instead of the argument.
    obj.CallInitFunction(definition->initFunctionName);
    return &obj;
}

// The segment points at the returned record, so a caller may still fill in its scale or parameters
// before it is activated. Changing z afterwards would not move it to another segment.
EdObj& GameRoad::AddSpawnRoadGameObjectAt(std::string_view definitionName, double x, double y, double z) {
    EdObj& obj = laidOut.emplace_back();
    obj.typeName = definitionName;
    obj.x = x;
    obj.y = y;
    obj.z = z;
    Queue(obj);
    return obj;
}

void GameRoad::OnLevelComplete() {
    LevelResults::lastRating = GetRating(GameVars::gameMode);
    if (IsSuccess(GameVars::gameMode)) LevelResults::wasSuccessful = true;

    MissionLevel* level = Missions::GetCurrentMissionLevel();
    MissionObjective* objective = level ? level->GetObjective(0) : nullptr;
    // An objective that was met before stays met, even after a worse finish.
    if (objective && !objective->isComplete) objective->isComplete = LevelResults::wasSuccessful;
}
