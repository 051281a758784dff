// The lines across the road: start, finish, and those that give time.
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Numbers.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/Stats.h"
#include "objects/GameObj.h"
#include "objects/InitFunctions.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

constexpr int checkpoint_Waiting = 0, checkpoint_Passed = 1;

bool HasPlayerPassed(const GameObj_Road& line) {
    return line.state == checkpoint_Waiting && GameVars::playerGO && GameVars::playerGO->zpos > line.zpos;
}

}  // namespace

// A banner over the whole road, between two posts at its edges.
void GameObj_Road::InitLineAcrossTheRoad() {
    InitRoadObject();
    xpos = 0;
    xpos1 = GameRoad::road.GetRoadWidth(zpos);
    ypos = GameRoad::road.GetRoadAbsHeight(zpos);
    roadRenderFunction = [this](RoadObj&, const RoadDrawSegNew& record, RoadRender& renderer) {
        constexpr int post = 1;
        renderer.RenderBlockColorTransformNew(record, dobj, ToInt(frame), xpos, ypos, zpos, {.scale = scale});
        renderer.RenderBlockColorTransformNew(record, dobj, post, xpos1, ypos, zpos,
                                              {.scale = scale, .xflip = true});
        renderer.RenderBlockColorTransformNew(record, dobj, post, -xpos1, ypos, zpos, {.scale = scale});
    };
}

void GameObj_Road::InitRoadObject_Checkpoint_Start() {
    InitLineAcrossTheRoad();
    name = "checkpoint_start";
    GameVars::StartCheckpointZ = ToInt(zpos);
    updateFunction = [this] { UpdateRoadObject_Checkpoint_Start(); };
}

void GameObj_Road::UpdateRoadObject_Checkpoint_Start() {
    constexpr double finalPhase = 300;  // so far before the line it begins
    GameObj* player = GameVars::playerGO;
    if (!player || Game::levelState != Game::levelState_Play) return;
    const auto passes = [player](double z) { return player->lapZpos > z && player->lapOldZpos <= z; };
    if (GameVars::IsDoingRollingStart() && !GameVars::IsDoingRollingStartFinal() && passes(zpos - finalPhase))
        GameVars::InitRollingStartFinal();
    if (!passes(zpos)) return;
    if (player->currentLap > 0) Stats::Add("Total Laps Completed", 1);
    ++player->currentLap;
}

void GameObj_Road::InitRoadObject_Checkpoint_End() {
    InitLineAcrossTheRoad();
    name = "checkpoint_end";
    GameVars::FinalCheckpointZ = ToInt(zpos);
    updateFunction = [this] { UpdateRoadObject_Checkpoint_End(); };
}

void GameObj_Road::UpdateRoadObject_Checkpoint_End() {
    if (!HasPlayerPassed(*this)) return;
    state = checkpoint_Passed;
    GameVars::playerFinishedRace = true;
    GameVars::playerFinalZ = ToInt(GameVars::playerGO->zpos);
    Game_Tollander::CalculateRacePositions(true);
    GameVars::playerGO->InitPlayer_CrossedLine();
    Game::levelSuccessFlag = true;
    Game::InitLevelState(Game::levelState_Complete);
}

void GameObj_Road::InitRoadObject_Checkpoint_Time() {
    InitRoadObject();
    name = "checkpoint_time";
    ypos = GameRoad::road.GetRoadAbsHeight(zpos);
    updateFunction = [this] {
        if (!HasPlayerPassed(*this)) return;
        state = checkpoint_Passed;
        GameVars::raceTimer -= ToInt(60 * Vars::GetVarAsNumber("rallystage_checkpoint_timeadder"));
    };
}

const InitFunctions checkpointFunctions{
    {"InitRoadObject_Checkpoint_Start", &GameObj::InitRoadObject_Checkpoint_Start},
    {"InitRoadObject_Checkpoint_End", &GameObj::InitRoadObject_Checkpoint_End},
    {"InitRoadObject_Checkpoint_Time", &GameObj::InitRoadObject_Checkpoint_Time},
};
