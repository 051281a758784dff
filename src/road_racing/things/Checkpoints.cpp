// The lines across the road: start, finish, and those that change the race clock.
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "game/Stats.h"
#include "objects/InitFunctions.h"
#include "road_racing/GameRoad.h"
#include "road_racing/player/PlayerPhases.h"
#include "shell/Game.h"

namespace {

// PlayerHasJustPassed turns a line from waiting to passed, and nothing here turns it back. The
// start line doesn't use this, as it must work in every lap.
constexpr int checkpoint_Waiting = 0, checkpoint_Passed = 1;

// True once.
bool PlayerHasJustPassed(GameObj& line) {
    const GameObj* player = GameVars::playerGO;
    // Without a player nothing happens, so callers may use playerGO freely once this has returned
    // true. It asks for any z beyond the line, so a fast bike can't skip it in one step.
    if (line.state != checkpoint_Waiting || !player || player->zpos <= line.zpos) return false;
    line.state = checkpoint_Passed;
    return true;
}

// A banner over the whole road, between two posts at its edges.
void RenderRoadObject_Checkpoint(const GameObj& line, const RoadDrawSegNew& record, RoadRender& renderer) {
    constexpr int post = 1;
    const auto draw = [&](int frame, double x, bool xflip) {
        renderer.RenderBlockColorTransformNew(record, line.dobj, frame, x, line.ypos, line.zpos,
                                              {.scale = line.scale, .xflip = xflip});
    };
    // The banner takes the line's own frame and the posts frame 1. One post is mirrored, so that
    // both face the road.
    draw(ToInt(line.frame), line.xpos, false);
    draw(post, line.xpos1, true);
    draw(post, -line.xpos1, false);
}

// Puts the line in the middle, whatever x InitRoadObject left it with. The road's width is read
// once here, and the posts stand that far to either side.
void InitLineAcrossTheRoad(GameObj& line) {
    line.InitRoadObject();
    line.xpos = 0;
    line.xpos1 = GameRoad::road.GetRoadWidth(line.zpos);
    line.roadRenderFunction = [&line](RoadObj&, const RoadDrawSegNew& record, RoadRender& renderer) {
        RenderRoadObject_Checkpoint(line, record, renderer);
    };
}

void UpdateRoadObject_Checkpoint_Start(const GameObj& line) {
    constexpr double finalPhase = 300;  // of the rolling start: so far before the line it begins
    GameObj* player = GameVars::playerGO;
    if (!player) return;
    // True in just one tick per crossing. For a line at 1000, a step from 998 to 1003 counts, and
    // the next one, from 1003, doesn't. It goes by the z within the lap, so it works again in each
    // lap.
    const auto passes = [player](double z) { return player->lapZpos > z && player->lapOldZpos <= z; };
    // With the line at 1000, the final phase begins as the player passes 700. The test for a phase
    // already begun keeps it from beginning twice.
    if (GameVars::IsDoingRollingStart() && !GameVars::IsDoingRollingStartFinal() &&
        passes(line.zpos - finalPhase))
        GameVars::InitRollingStartFinal();

    if (Game::levelState != Game::levelState_Play || !passes(line.zpos)) return;
    // The first crossing begins lap 1 and completes none, so it isn't counted.
    if (player->currentLap > 0) Stats::Add("Total Laps Completed", 1);
    ++player->currentLap;
}

void InitRoadObject_Checkpoint_Start(GameObj& line) {
    InitLineAcrossTheRoad(line);
    line.name = "checkpoint_start";
    GameVars::StartCheckpointZ = ToInt(line.zpos);
    line.updateFunction = [&line] { UpdateRoadObject_Checkpoint_Start(line); };
}

// Who is out of time may still roll over the line, but not once the level is lost.
void UpdateRoadObject_Checkpoint_End(GameObj& line) {
    // The level is asked first, since PlayerHasJustPassed uses up the line when it returns true.
    if (Game::levelState == Game::levelState_Complete || !PlayerHasJustPassed(line)) return;
    // The flag and the final z are stored before the positions are worked out and the level is
    // completed, so that those steps find them set.
    GameVars::playerFinishedRace = true;
    GameVars::playerFinalZ = ToInt(GameVars::playerGO->zpos);
    Game_Tollander::CalculateRacePositions(true);
    InitPlayer_CrossedLine(*GameVars::playerGO);
    Game::CompleteLevel(true);
}

void InitRoadObject_Checkpoint_End(GameObj& line) {
    InitLineAcrossTheRoad(line);
    line.name = "checkpoint_end";
    // The scripted racers measure from this z where to stop, and when their time is taken.
    GameVars::FinalCheckpointZ = ToInt(line.zpos);
    line.updateFunction = [&line] { UpdateRoadObject_Checkpoint_End(line); };
}

void UpdateRoadObject_Checkpoint_Time(GameObj& line) {
    if (PlayerHasJustPassed(line)) PlayerCrossedTimeCheckpoint(*GameVars::playerGO);
}

// No banner and no posts: it gets no render function of its own, and keeps the x that
// InitRoadObject gives it.
void InitRoadObject_Checkpoint_Time(GameObj& line) {
    line.InitRoadObject();
    line.name = "checkpoint_time";
    line.updateFunction = [&line] { UpdateRoadObject_Checkpoint_Time(line); };
}

// Passing it changes the race clock once by checkpointTimerAdder. Rivals don't set it off.
void UpdateRoadObject_Checkpoint(GameObj& line) {
    if (PlayerHasJustPassed(line)) GameVars::raceTimer += GameVars::checkpointTimerAdder;
}

void InitRoadObject_Checkpoint(GameObj& line) {
    line.InitRoadObject();
    line.name = "checkpoint";
    line.xpos = 0;
    line.updateFunction = [&line] { UpdateRoadObject_Checkpoint(line); };
}

}  // namespace

const InitFunctions checkpointFunctions{
    {"InitRoadObject_Checkpoint", InitRoadObject_Checkpoint},
    {"InitRoadObject_Checkpoint_Start", InitRoadObject_Checkpoint_Start},
    {"InitRoadObject_Checkpoint_End", InitRoadObject_Checkpoint_End},
    {"InitRoadObject_Checkpoint_Time", InitRoadObject_Checkpoint_Time},
};
