// The other ways for a rival to ride, and what can happen to it on the way.
#include <algorithm>
#include <cmath>

#include "race/TestRace.h"
#include "road_racing/scripted/ScriptedRacer.h"
#include "road_racing/vehicles/Crashes.h"
#include "road_racing/vehicles/RoadEdges.h"

namespace {

using Way = void (ScriptedRacer::*)();

class Scripted : public Race {
protected:
    static ScriptedRacer& StartWith(Way way, const std::string& more = "") {
        Start({.mode = MissionType::RR_HEADTOHEAD, .more = more});
        const auto racer = std::make_shared<ScriptedRacer>(Rival(0));
        Rival(0).updateFunction = [racer, way] { ((*racer).*way)(); };
        return *racer;
    }
};

}  // namespace

TEST_F(Scripted, EachWayLeadsOverTheFinishAndEndsWhereItShould) {
    struct Case {
        Way way;
        double least, most;  // beyond the finish
    };
    for (const Case& c : {Case{&ScriptedRacer::UpdateAIRacer_MakeARaceOfIt, 20, 20},
                          {&ScriptedRacer::UpdateAIRacer_NitroBursts, 800, 800},
                          {&ScriptedRacer::UpdateAIRacer_Caskell, 200, 250},
                          {&ScriptedRacer::UpdateAIRacer_HeadToHead, 900, 9000},
                          {&ScriptedRacer::UpdateAIRacer, 900, 9000},
                          {&ScriptedRacer::UpdateAIRacer_Grudge, 900, 9000}}) {
        StartWith(c.way);
        for (int tick = 0; tick < 90 * 60; ++tick) {
            Tick();
            ASSERT_LT(std::abs(Rival(0).xpos), halfWidth + 100);
        }
        EXPECT_GE(Rival(0).zpos - finish, c.least);
        EXPECT_LE(Rival(0).zpos - finish, c.most);
    }
}

TEST_F(Scripted, NoneLeavesTheRoadWhereItClimbs) {
    for (Way way : {&ScriptedRacer::UpdateAIRacer_MakeARaceOfIt, &ScriptedRacer::UpdateAIRacer_NitroBursts,
                    &ScriptedRacer::UpdateAIRacer_Caskell, &ScriptedRacer::UpdateAIRacer_HeadToHead,
                    &ScriptedRacer::UpdateAIRacer, &ScriptedRacer::UpdateAIRacer_Grudge}) {
        StartWith(way, Hill());
        Tick(400);
        GameObj& rival = Rival(0);
        EXPECT_NEAR(rival.ypos, rival.GetGroundY(), 0.01);
        InitPlayerSpin(rival, nullptr);
        Tick(5);
        EXPECT_NEAR(rival.ypos, rival.GetGroundY(), 0.01) << "in a spin";
        InitAIRacerExplode(rival);
        while (rival.state == playerState_Explode) UpdateAIRacerExplode(rival);
        EXPECT_NEAR(rival.ypos, rival.GetGroundY(), 0.01) << "as a wreck";
    }
}

TEST_F(Scripted, ThePacedOneWaitsForTheStartAndNotesItsTime) {
    const ScriptedRacer& racer = StartWith(&ScriptedRacer::UpdateAIRacer_Caskell);
    Tick(countdown);
    EXPECT_EQ(Rival(0).zpos, 200);
    Tick(70 * 60);
    EXPECT_NEAR(racer.aiFinalTime / 2.0 / 60, 62, 4) << "the race clock counts twice a tick";
}

TEST_F(Scripted, OneRidesFasterTheFurtherThePlayerLeads) {
    std::vector<double> speeds;
    for (double lead : {-1000, 3000}) {
        StartWith(&ScriptedRacer::UpdateAIRacer_MakeARaceOfIt);
        PutBike(0, 1500 + lead, 0);
        Rival(0).zpos = 1500;
        Tick(400);
        speeds.push_back(Rival(0).zvel);
    }
    EXPECT_NEAR(speeds[1] - speeds[0],
                Vars::GetVarAsNumber("rubberband_maxvel") - Vars::GetVarAsNumber("rubberband_minvel"), 1e-9);
}

TEST_F(Scripted, ItSwervesAwayFromASlowerRacer) {
    for (double side : {-1, 1}) {
        StartWith(&ScriptedRacer::UpdateAIRacer_MakeARaceOfIt);
        PutBike(-side * 10, 1029, 0);
        GameObj& rival = Rival(0);
        rival.xpos = 0;
        rival.zpos = 1000;
        rival.zvel = 1;
        Tick(15);
        EXPECT_GT(rival.xpos * side, 20);
    }
}

TEST_F(Scripted, OneThatFallsOffComesBack) {
    for (Way way : {&ScriptedRacer::UpdateAIRacer_MakeARaceOfIt, &ScriptedRacer::UpdateAIRacer_HeadToHead,
                    &ScriptedRacer::UpdateAIRacer_Caskell}) {
        StartWith(way, Hill());
        Tick(300);
        GameObj& rival = Rival(0);
        rival.xpos = halfWidth + 400;
        Tick(60);
        EXPECT_EQ(rival.state, playerState_FallingOff);
        EXPECT_GT(rival.ypos, rival.GetGroundY() + 100);
        Tick(31);
        EXPECT_EQ(rival.state, playerState_Ride);
        EXPECT_EQ(rival.xpos, 0);
        EXPECT_EQ(rival.ypos, rival.GetGroundY());
        const double z = rival.zpos;
        Tick(60);
        EXPECT_GT(rival.zpos, z + 10);
    }
}

TEST_F(Scripted, AWallHoldsOnlyOnItsSide) {
    Start({.more = Block("solidedge", 0, 10000, "solidedge_side=left")});
    GameObj& bike = PutBike(-halfWidth - 400, 1000, 1);
    const int objects = GameObjects::CountActive();
    EXPECT_EQ(UpdateRacer_TestSolidEdgeWithFall(bike), -1);
    EXPECT_GE(bike.xpos, -halfWidth);
    EXPECT_EQ(GameObjects::CountActive(), objects + 1) << "sparks";
    bike.xpos = halfWidth + 301;
    EXPECT_EQ(UpdateRacer_TestSolidEdgeWithFall(bike), 0);
    EXPECT_EQ(bike.state, playerState_FallingOff);
    Tick(91);
    EXPECT_EQ(bike.state, playerState_Ride);
    EXPECT_EQ(GameObjects::CountActive(), objects);
}

TEST_F(Scripted, AGapInTheRoadTakesWhoeverDoesNotFlyOverIt) {
    Start({.more = Hill()});
    GameRoad::road.roadSegs[2000].surfaceIndex = 0;
    for (auto [z, height, falls] : {std::tuple{1999, 0, false}, {2000, 5, false}, {2000, 0, true}}) {
        GameObj& bike = PutBike(0, z, 1);
        bike.ypos -= height;
        EXPECT_EQ(UpdateRacer_TestFloorGap(bike), falls) << z << " at a height of " << height;
        EXPECT_EQ(bike.state == playerState_FallingOff, falls);
    }
}

TEST_F(Scripted, InASpinItMovesOnceATickAndPaysWhoeverCausedIt) {
    StartWith(&ScriptedRacer::UpdateAIRacer_HeadToHead);
    Tick(400);
    GameObj& rival = Rival(0);
    const double z = rival.zpos, speed = rival.zvel;
    InitPlayerSpin(rival, &Bike());
    Tick();
    EXPECT_DOUBLE_EQ(rival.zpos, z + speed);
    EXPECT_EQ(GameVars::levelCash, 5);
    Tick(20);
    EXPECT_EQ(rival.state, playerState_Ride);
}

TEST_F(Scripted, ATurnAboutItselfEndsOnItsNineteenthTick) {
    GameObj& rival = Rival(0);
    InitAIRacerSpin(rival);
    int ticks = 0;
    for (; rival.carUseSpinFrames; ++ticks) UpdateAIRacerSpin(rival);
    EXPECT_EQ(ticks, 19);
    EXPECT_EQ(rival.state, playerState_Ride);
}

TEST_F(Scripted, LeftAloneItFindsTheSpeedOfItsRule) {
    ScriptedRacer& racer = StartWith(&ScriptedRacer::UpdateAIRacer);
    GameObj& rival = Rival(0);
    for (int tick = 0; tick < 2000; ++tick) racer.UpdateAccelDecel_AIRacer(true, false);
    EXPECT_NEAR(rival.zvel, CarData::racerTopSpeedMax, 0.01);
    for (int tick = 0; tick < 2000; ++tick) racer.RacerUpdateAccelDecel(true, false);
    EXPECT_NEAR(rival.zvel, 4, 0.11);
    rival.xpos = halfWidth + 100;
    for (int tick = 0; tick < 200; ++tick) racer.UpdateAccelDecel_AIRacer(true, false);
    EXPECT_LT(rival.zvel, CarData::racerTopSpeedMax * 0.9);
}
