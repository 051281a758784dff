// What each mode puts on the road, how a race begins and ends, and how its finish is rated.
#include <algorithm>
#include <map>

#include "game/LevelResults.h"
#include "level/EdObj.h"
#include "race/TestRace.h"
#include "road_racing/player/PlayerPhases.h"

namespace {

using Modes = Race;

// What is found here hasn't been put on the road yet: it waits in its segment until the generators
// reach it. The result follows the order of the segments, and its pointers are borrowed from the
// level, so use them before the next Start.
std::vector<const EdObj*> Waiting(std::string_view prefix) {
    std::vector<const EdObj*> found;
    for (const RoadSeg& segment : GameRoad::road.roadSegs)
        for (const RoadGeneratorObj& waiting : segment.generatorObjs)
            if (waiting.edObj->typeName.starts_with(prefix)) found.push_back(waiting.edObj);
    return found;
}

}  // namespace

TEST_F(Modes, EachRunsFromItsGridToItsEnd) {
    struct Case {
        std::string_view mode;
        size_t racers;
        const char* pickup;
    };
    // The size of the grid comes from the variables, so that tuning them doesn't break the test.
    const auto grid =
        size_t(Vars::GetVarAsInt("airacer_start_numz") * Vars::GetVarAsInt("airacer_start_numx"));
    for (const Case& c : {Case{MissionType::RR_RACE, grid, "obj_pickup_cash"},
                          {MissionType::RR_HEADTOHEAD, 2, "obj_pickup_cash"},
                          {MissionType::RR_TIMETRIAL, 8, nullptr},
                          {MissionType::RR_PICKUPS, 1, "obj_pickup_time"},
                          {MissionType::RR_NOWALLS, 1, "obj_pickup_cash"},
                          {MissionType::RR_PRACTICE, 1, nullptr}}) {
        SCOPED_TRACE(c.mode);
        Start({.mode = c.mode});
        EXPECT_EQ(Game_Tollander::racerList.size(), c.racers);
        // The player is the last of the list in each mode, behind any rivals.
        EXPECT_EQ(Game_Tollander::racerList.back(), &Bike());
        // Without a pickup of its own a mode is searched for the common prefix, so that no kind of
        // pickup may wait there.
        EXPECT_EQ(Waiting(c.pickup ? c.pickup : "obj_pickup").empty(), !c.pickup);

        // The accelerator is held to the end. A race that doesn't finish leaves the loop after two
        // minutes of 60 ticks a second and fails the checks below.
        Stage::keyDown.Send(KeyReader::KEY_UP);
        while (Game::levelState == Game::levelState_Play && Game::levelTimer < 120 * 60) Tick();
        EXPECT_EQ(Game::levelState, Game::levelState_Complete);
        EXPECT_EQ(Bike().state, playerState_CrossedLine);
        EXPECT_TRUE(Missions::GetCurrentMissionLevelObjective()->isComplete);
        EXPECT_LT(GameObjects::CountActive(), 30) << "what is passed goes";
    }
}

TEST_F(Modes, TwoStartSideBySideAndTheRivalIsTheBestThereIs) {
    Start({.mode = MissionType::RR_HEADTOHEAD});
    // The rival takes the first column of the grid and the player the second.
    EXPECT_EQ(Rival(0).xpos, Vars::GetVarAsInt("airacer_start_x0"));
    EXPECT_EQ(Bike().xpos, Vars::GetVarAsInt("airacer_start_x1"));
    EXPECT_EQ(Bike().zpos, 200 - Vars::GetVarAsInt("airacer_start_zoff"));
    EXPECT_EQ(Rival(0).racer_skill, 1);
}

TEST_F(Modes, PickupsLieOnTheRoadWhateverItsWidth) {
    for (int width : {400, 2000})
        for (std::string_view mode : {MissionType::RR_RACE, MissionType::RR_PICKUPS}) {
            Start({.mode = mode, .more = Block("width", 0, 10000, "width_width=" + std::to_string(width))});
            // This brings out all that waits up to the finish at once, without riding there.
            GameRoad::UpdateGenerators(finish);
            double widest = 0;
            // Lines and scenery are left out by asking for what can hit the player. The outermost
            // pickup must lie in the last fifth before the edge: from 320 to 400 for a width of
            // 400.
            for (const auto& go : GameObjects::objs)
                if (go->active && go->colFlag_canHitPlayer) widest = std::max(widest, std::abs(go->xpos));
            EXPECT_GE(widest, 0.8 * width - 1e-6) << mode << ' ' << width;
            EXPECT_LE(widest, width) << mode << ' ' << width;
        }
}

TEST_F(Modes, EveryEighthRowOfPickupsHasThree) {
    Start({.mode = MissionType::RR_RACE});
    std::map<double, int> rows;
    for (const EdObj* pickup : Waiting("obj_pickup")) ++rows[pickup->z];
    int row = 0;
    // The map sorts the rows by z, so counting along gives each its place: row 0 at start + 20,
    // row 7 at start + 580 with three pickups. The counter moves on in the second check, after the
    // first has used it.
    for (auto [z, count] : rows) {
        EXPECT_EQ(z, start + 20 + 80 * row);
        EXPECT_EQ(count, row++ % 8 == 7 ? 3 : 2);
    }
    EXPECT_EQ(row, 109);
}

TEST_F(Modes, TimeLiesInChainsOfFourWhateverTheRoad) {
    for (int width : {100, 400, 1000}) {
        // The road narrows to half at 4000, and the pickups must keep to the placed edge on both
        // parts.
        Start({.mode = MissionType::RR_PICKUPS,
               .more = Block("width", 0, 4000, "width_width=" + std::to_string(2 * width)) +
                       Block("width", 4000, 6000, "width_width=" + std::to_string(width))});
        std::map<int, int> chains;
        for (const EdObj* pickup : Waiting("obj_pickup_time")) {
            EXPECT_LE(std::abs(pickup->x), GameRoad::placedEdge);
            // Whole division gathers what lies within 100 segments: 20 to 119 behind the start is
            // chain 0, 120 to 219 is chain 1.
            ++chains[(int(pickup->z) - start - 20) / 100];
        }
        EXPECT_EQ(chains.size(), 88u);
        for (const auto& [chain, pickups] : chains) EXPECT_EQ(pickups, 4) << width << ", chain " << chain;
    }
}

TEST_F(Modes, WithoutWallsNoEdgeIsSolid) {
    // The same block asks for solid edges on both sides in both modes, so the difference comes
    // from the mode alone.
    for (auto [mode, solid] : {std::pair{MissionType::RR_RACE, 2}, {MissionType::RR_NOWALLS, 0}}) {
        Start({.mode = mode, .more = Block("solidedge", 0, 10000, "solidedge_side=both")});
        EXPECT_EQ(GameRoad::road.GetSolidEdge(500), solid);
    }
}

TEST_F(Modes, AFinishIsRatedByPlaceOrByTheClock) {
    struct Case {
        std::string_view mode;
        int place, time, rating;
    };
    // Places count from 0. In a race the first two are rated, head to head the winner alone. By
    // the clock the place doesn't matter: 60 earns nothing, 61 earns 1, and 121 earns 2 even in
    // place 7.
    for (const Case& c : {Case{MissionType::RR_RACE, 0, 500, 2},
                          {MissionType::RR_RACE, 1, 500, 1},
                          {MissionType::RR_RACE, 2, 500, 0},
                          {MissionType::RR_RACE, 5, 500, 0},
                          {MissionType::RR_HEADTOHEAD, 0, 500, 2},
                          {MissionType::RR_HEADTOHEAD, 1, 500, 0},
                          {MissionType::RR_TIMETRIAL, 0, 60, 0},
                          {MissionType::RR_PICKUPS, 0, 61, 1},
                          {MissionType::RR_NOWALLS, 7, 121, 2},
                          {MissionType::RR_PRACTICE, 0, 500, 0}}) {
        GameVars::gameMode = c.mode;
        LevelResults::lastPosition = c.place;
        LevelResults::lastTime = c.time;
        GameRoad::OnLevelComplete();
        EXPECT_EQ(LevelResults::lastRating, c.rating) << c.mode << ' ' << c.place << ' ' << c.time;
    }
}

TEST_F(Modes, BarriersSplitTheRoadAroundTheFinish) {
    GameRoad::InitRoadEndBarrier();
    EXPECT_EQ(Waiting("obj_inroad_barrier").size(), 67u);
    // Whoever is nearer to the middle than 200 is pushed out to 200 on his own side, and exactly 0
    // counts as the right side. At 250 he is already clear and stays.
    for (auto [x, kept] : {std::pair{0.0, 200}, {-0.5, -200}, {250, 250}}) {
        StandAt(Rival(0), x, finish - 200);
        Rival(0).UpdateRoadBarrier();
        EXPECT_EQ(Rival(0).xpos, kept);
    }
}

TEST_F(Modes, ATrialScattersMoreTheHarderItIs) {
    for (auto [difficulty, count] : {std::pair{0, 160}, {1, 375}, {2, 600}}) {
        Start({.more = Hill()});
        // The start has put other things on the road, and they would spoil the count. The hill
        // makes the check of the height mean something, as the ground isn't flat there.
        GameObjects::ClearAll();
        GameVars::trial_difficulty = difficulty;
        GameRoad::InitTimeTrialObjects();
        EXPECT_EQ(GameObjects::CountActive(), count + 2) << "with the two lines";
        for (const auto& go : GameObjects::objs)
            EXPECT_TRUE(!go->active || (!go->IsOffEdge(go->zpos) && go->ypos == go->GetGroundY()));
    }
}

TEST_F(Modes, OutOfTimeTheBikeRollsOutUnlessACheckpointComesFirst) {
    const int first = start + Vars::GetVarAsInt("rallystage_checkpoint_distance");
    for (bool isSaved : {true, false}) {
        Start();
        GameRoad::InitTimeCheckpoints();
        // At a speed of 1 the bike still rolls over a checkpoint 20 segments away, which gives it
        // back to the rider. It comes to rest before one that is 200 away.
        InitRoadPlayer_OutOfTime(PutBike(0, first - (isSaved ? 20 : 200), 1));
        Tick(210);
        EXPECT_EQ(Bike().state, isSaved ? playerState_Ride : playerState_OutOfTime);
        EXPECT_EQ(Game::levelState, isSaved ? Game::levelState_Play : Game::levelState_Complete);
    }
    // The last turn of the loop was the lost one, so these two checks are about that. A level that
    // was completed anew in each tick would keep setting its timer back.
    EXPECT_FALSE(Game::levelSuccessFlag);
    EXPECT_GT(Game::levelStateTimer, 5) << "it is lost once, not anew in every tick";
}

TEST_F(Modes, AtAStandingStartTheBikeWaits) {
    const double z = Bike().zpos;
    GameVars::InitNormalStart();
    Stage::keyDown.Send(KeyReader::KEY_UP);
    // The accelerator is held for longer than the whole countdown, and still the bike mustn't
    // move. UpdateNormalStart, called by hand below, lets it go.
    Tick(countdown + 30);
    EXPECT_EQ(Bike().zpos, z);
    GameVars::UpdateNormalStart();
    Tick(30);
    EXPECT_GT(Bike().zpos, z);
}

TEST_F(Modes, TheCameraSwoopsInBeforeTheRideBegins) {
    GameObj& bike = PutBike(100, 1000, 0);
    bike.state = playerState_StartSwoop;
    bike.timer = GameVars::start_swoop_time;
    Tick();
    // The swoop begins on the other side of the road, at the bike's x with its sign turned, and
    // ends behind the bike.
    EXPECT_EQ(Game::camera.x, -100);
    // With the tick before, this makes one less than swoop and countdown together. So the start
    // flag is still set here, and the next tick begins the ride.
    Tick(GameVars::start_swoop_time + GameVars::start_countdown_time - 2);
    EXPECT_NEAR(Game::camera.x, 100, 1);
    EXPECT_TRUE(GameVars::raceStartFlag);
    Tick();
    EXPECT_EQ(bike.state, playerState_Ride);
    EXPECT_FALSE(GameVars::raceStartFlag);
}
