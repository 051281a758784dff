// The ride and the race, tick by tick.
#include <algorithm>
#include <cmath>
#include <set>

#include "EditorPackage/RoadEditor/RoadCatalogue.h"
#include "race/TestRace.h"
#include "road_racing/CarCollision.h"
#include "road_racing/vehicles/VehicleSprites.h"

namespace {

// When each rival crosses the line, the front one first.
std::vector<double> LetRivalsFinish() {
    // One less than the racers, as the player is among them. A 0 stands for a rival still on its
    // way.
    std::vector<double> seconds(Game_Tollander::racerList.size() - 1);
    // The limit of 100 seconds, at 60 ticks each, ends the wait if somebody never arrives. That
    // rival keeps its 0, which then fails the callers' checks of the fastest time.
    while (std::ranges::count(seconds, 0) > 0 && Game::levelTimer < 100 * 60) {
        TestRace::Tick();
        for (size_t i = 0; i < seconds.size(); ++i)
            if (seconds[i] == 0 && TestRace::Rival(int(i)).zpos > TestRace::finish)
                seconds[i] = Game::levelTimer / 60.0;
    }
    return seconds;
}

}  // namespace

TEST_F(Race, RollsUntilTheCountdownEndsAndThenSpeedsUp) {
    const GameObj& bike = *GameVars::playerGO;
    Stage::keyDown.Send(KeyReader::KEY_UP);
    const double from = bike.zpos;
    Tick(countdown);
    // The key is held from the start, yet the bike rolls at just 0.6 a tick until the countdown is
    // over.
    EXPECT_NEAR(bike.zpos, from + 0.6 * countdown, 1e-9);
    double speed = 0.6;
    for (int tick = 0; tick < 300; ++tick) {
        Tick();
        // Each tick gains a share of what is missing to the top speed, but no more than accel. The
        // expected speed is carried along apart from the bike's, so that errors add up and show.
        speed += std::min((CarData::maxSpeed - speed) * CarData::accelModifier, CarData::accel);
        ASSERT_NEAR(bike.zvel, speed, 1e-9) << tick;
    }
    Stage::keyUp.Send(KeyReader::KEY_UP);
}

TEST_F(Race, LeansAsTheDeviceIsHeld) {
    const GameObj& bike = RideAlone();
    // The expected lean is four times the tilt with its sign turned: -0.15 gives 0.6. It is cut
    // off at 1, where -0.3 would give 1.2, and a tilt as small as 0.04 counts as none.
    for (auto [tilt, lean] :
         std::initializer_list<std::pair<double, double>>{{-0.3, 1}, {-0.15, 0.6}, {-0.04, 0}, {0.1, -0.4}}) {
        Stage::tilted.Send(tilt, 0, 0);
        Tick();
        EXPECT_NEAR(bike.padLean, lean, 1e-9) << tilt;
    }
}

TEST_F(Race, NobodyLeavesTheRoadForGood) {
    for (double tilt : {-1, 1}) {
        Start();
        const GameObj& bike = RideAlone();
        Stage::tilted.Send(tilt, 0, 0);
        Tick(200);
        EXPECT_EQ(bike.xpos, tilt < 0 ? halfWidth + 500 : -halfWidth - 500);
    }
}

// At top speed on a straight road; half of it is as wide as what lies right of the middle.
TEST_F(Race, ATapMovesTheBikeALittleAndAHeldKeyOverHalfTheRoadInASecond) {
    struct Case {
        int ticks;
        double least, most;
    };
    for (const Case& c : {Case{6, 50, 150}, {60, 900, 1250}}) {
        Start();
        const GameObj& bike = RideAlone(CarData::maxSpeed);
        const double from = bike.xpos;
        Stage::keyDown.Send(KeyReader::KEY_LEFT);
        Tick(c.ticks);
        Stage::keyUp.Send(KeyReader::KEY_LEFT);
        // The drift after the release belongs to the movement too, so the bike gets a second to
        // settle before it is measured.
        Tick(60);
        EXPECT_GT(from - bike.xpos, c.least);
        EXPECT_LT(from - bike.xpos, c.most);
    }
}

TEST_F(Race, LongBurnsOfNitroLingerLonger) {
    // The tail is 0.28 of the burn plus one tick: 50 gives 14 + 1, and 400 gives 112 + 1.
    for (auto [burn, tail] : {std::pair{50, 15}, {100, 29}, {200, 57}, {400, 113}}) {
        GameObj& bike = *GameVars::playerGO;
        bike.ResetTurbo();
        bike.turboChargeLevel = 1;
        bike.PlayerUpdateTurbo(true);
        for (int tick = 0; tick < burn; ++tick) {
            // Filled up again before each update, so that the burn lasts as long as the case says
            // and not as long as one charge.
            bike.turboChargeLevel = 1;
            bike.PlayerUpdateTurbo(false);
        }
        bike.turboChargeLevel = 0;
        int ticks = 0;
        for (; bike.turboVel > 0; ++ticks) bike.PlayerUpdateTurbo(false);
        EXPECT_EQ(ticks, tail) << burn;
    }
}

TEST_F(Race, RunningIntoSomebodyCostsSpeedOnceASecond) {
    GameObj& bike = RideAlone(2);
    GameObj& rival = Rival(0);
    // These ticks take in the hits at 0, 60 and 120, each of which leaves 0.4 of the speed: 2
    // becomes 0.8. The contacts between them cost nothing.
    for (int tick = 0; tick < 121; ++tick) {
        const double before = bike.zvel;
        StandAt(rival, bike.xpos + 50, bike.zpos + 1);
        CarCollision::CarCarCollision();
        const double kept = bike.zvel / before;
        EXPECT_NEAR(kept, tick % 60 == 0 ? 0.4 : 1, 1e-9) << tick;
        // Out of reach before the tick, so that only the direct call above makes a contact.
        rival.zpos = 20000;
        Tick();
        bike.zvel = 2;
    }
    StandAt(rival, bike.xpos + 50, bike.zpos - 1);
    // Otherwise the pause after the hit at tick 120 could be what spares the bike, and not the
    // rival's place behind it.
    bike.hitOtherCarSlowDownTimer = 0;
    CarCollision::CarCarCollision();
    EXPECT_EQ(bike.zvel, 2) << "being hit from behind costs nothing";
}

TEST_F(Race, WhoeverHasLeftTheRoadTouchesNobodyAtItsStart) {
    GameObj& bike = RideAlone(2);
    StandAt(Rival(0), bike.xpos, bike.zpos + GameRoad::road.GetLapLength());
    CarCollision::CarCarCollision();
    EXPECT_EQ(bike.zvel, 2);
}

TEST_F(Race, WhatStandsBesideTheRoadWrecksOrSpinsTheBike) {
    for (auto [type, state] : {std::pair{"1", playerState_Explode}, {"2", playerState_Spin}}) {
        Start();
        GameObj& bike = RideAlone(2);
        BillboardDef post;
        post.collisions.resize(1);
        post.collisions[0].type = type;
        post.collisions[0].rect = {-20, -100, 40, 100};
        // Segments are indexed by whole units of z, hence the rounding. At a speed of 2, three
        // ticks are enough to pass a post five units ahead.
        const double z = std::floor(bike.zpos) + 5;
        GameRoad::road.roadSegs[size_t(z)].objs.push_back(
            {.xpos = bike.xpos, .zpos = z, .scale = 1, .billboard = &post});
        Tick(3);
        ASSERT_EQ(bike.state, state);
        Tick(60);
        // After these 60 ticks a spin is over, while an explosion still has one tick of respawning
        // to go.
        EXPECT_EQ(bike.state, state == playerState_Explode ? playerState_Respawn : playerState_Ride);
        Tick();
        EXPECT_EQ(bike.state, playerState_Ride);
        EXPECT_LT(bike.zvel, 1);
        EXPECT_LT(std::abs(bike.xpos), 10);
        // The segment holds a pointer to post, which ends with this pass of the loop, so the
        // object has to go first.
        GameRoad::road.roadSegs[size_t(z)].objs.clear();
    }
}

// On a climb, the bike has moved along the road in this tick, but not up yet. The post is 8 high.
TEST_F(Race, OneFliesOverWhatIsLowerAndIntoWhatIsHigher) {
    struct Case {
        double height;
        double raised;  // the post
        bool isHit;
    };
    const std::string climb = "splineheight_data=0+0+100+0.1+-20000+100+0.2+0+100+1+0+100";
    for (double z : {500, 1500}) {  // up, and down again
        // The post reaches from raised to raised + 8. From 0 to 8 it stops a bike at 1, but not
        // one at 30. From 25 to 33 it stops the bike at 30 and lets the one on the road pass
        // below.
        for (const Case& c :
             {Case{0, 0, true}, {1, 0, true}, {30, 0, false}, {30, 25, true}, {0, 25, false}}) {
            Start({.mode = MissionType::RR_PRACTICE, .more = Block("splineheight", 0, 10000, climb)});
            GameObj& bike = PutBike(0, z - 1, 2);
            bike.isInAir = c.height > 0;
            bike.ypos -= c.height;
            // What the road rises or falls over two units, the way of one tick at this speed, so
            // that the bike moves along with the slope. The y axis points down, so a climb gives a
            // negative value.
            bike.yvel = GameRoad::road.GetRoadAbsHeight(z) - GameRoad::road.GetRoadAbsHeight(z - 2);
            BillboardDef post;
            post.collisions.resize(1);
            post.collisions[0].rect = {-20, -8 / RoadData::globalScale, 40, 8 / RoadData::globalScale};
            GameRoad::road.roadSegs[size_t(z)].objs.push_back(
                {.ypos = GameRoad::road.GetRoadAbsHeight(z) - c.raised,
                 .zpos = z,
                 .scale = 1,
                 .billboard = &post});
            Tick();
            EXPECT_EQ(bike.state != playerState_Ride, c.isHit)
                << c.height << " above the road, the post " << c.raised << ", at " << z;
            GameRoad::road.roadSegs[size_t(z)].objs.clear();
        }
    }
}

TEST_F(Race, TheGroundSlowsNobodyInTheAir) {
    for (bool flies : {false, true}) {
        Start();
        GameObj& bike = RideAlone(CarData::maxSpeed);
        bike.xpos = halfWidth + 100;
        bike.isInAir = flies;
        if (flies) bike.ypos -= 50;
        // With the key held, a loss of speed can't come from coasting, so it has to be the
        // ground's doing.
        Stage::keyDown.Send(KeyReader::KEY_UP);
        Tick();
        Stage::keyUp.Send(KeyReader::KEY_UP);
        EXPECT_EQ(bike.zvel < CarData::maxSpeed, !flies);
    }
}

// Whoever is in the air already can't jump again.
TEST_F(Race, AJumpIsAsHighAsItsStrength) {
    std::vector<double> heights;
    for (double strength : {0.2, 1.0}) {
        GameObj& bike = RideAlone();
        const double ground = bike.ypos;
        bike.Car_StartJump(strength);
        double highest = ground;
        for (int tick = 0; bike.isInAir && tick < 100; ++tick) {
            Tick();
            highest = std::min(highest, bike.ypos);
            // Tried in each tick of the flight. If it worked, the weak jump would rise far higher
            // than its strength allows, and the comparison of heights would fail.
            if (bike.isInAir) bike.Car_StartJump(1);
        }
        EXPECT_EQ(bike.ypos, ground);
        heights.push_back(ground - highest);
        Start();
    }
    EXPECT_GT(heights[0], 0);
    EXPECT_GT(heights[1], 10 * heights[0]);
}

TEST_F(Race, ARivalThatNobodyCanDriveStaysAway) {
    const std::vector<AICarType> types = AICarManager::list;
    for (AICarType& type : AICarManager::list) type.aiCarClassName = "Nobody";
    Start();
    Tick();
    // The list is shared with the other tests, so it is put back before anything is checked.
    AICarManager::list = types;
    EXPECT_EQ(Game_Tollander::racerList.size(), 1u);
    EXPECT_EQ(GameVars::allVehicleList.size(), 1u);
    EXPECT_EQ(GameObjects::CountActive(), 3) << "two lines and the player";
}

TEST_F(Race, RivalsFinishInTheOrderOfTheirSkill) {
    const std::vector<double> seconds = LetRivalsFinish();
    for (size_t i = 2; i < seconds.size(); ++i)
        EXPECT_GT(seconds[i], seconds[i - 2]) << "only neighbours may change places";
    EXPECT_NEAR(std::ranges::min(seconds), 60, 3);
}

TEST_F(Race, RivalsRideTwiceAsFastForHalfTheTime) {
    Start({.seconds = 30});
    EXPECT_NEAR(std::ranges::min(LetRivalsFinish()), 30, 3);
}

TEST_F(Race, ARestartIsTheSameRaceAgain) {
    std::vector<double> places;
    for (int ride = 0; ride < 3; ++ride) {
        Start();
        Stage::keyDown.Send(KeyReader::KEY_UP);
        Tick(1200);
        Stage::keyUp.Send(KeyReader::KEY_UP);
        std::vector<double> now;
        for (const GameObj* racer : Game_Tollander::racerList)
            now.insert(now.end(), {racer->xpos, racer->zpos});
        if (ride == 0) places = now;
        // The first ride is compared with itself. The next two have to match it exactly, so
        // anything left over from an earlier ride that changes the race would show.
        EXPECT_EQ(now, places);
    }
}

// A rival shows its rear from afar and its side from close up: the right one when it is passed on its right.
TEST_F(Race, ARivalTurnsItsSideToWhoeverPasses) {
    GameObj& rival = Rival(0);
    for (double side : {-1, 1}) {
        std::set<int> views;
        // The last value is -4.5, which with the 5 added below puts the rival half a unit before
        // the camera, never behind it.
        for (double ahead = 100; ahead > -5; ahead -= 0.5) {
            StandAt(rival, Game::camera.x + side * 250, Game::camera.z + 5 + ahead);
            Bike_PreRenderCallback(rival);
            // From 15 on, nine frames make up one view: 15 to 23 are view 0, the rear, and 24
            // begins view 1.
            views.insert((int(rival.frame) - 15) / 9);
            // There is more than one view as soon as the rival has begun to turn, so the rear is
            // not mirrored, and a side only when the rival is on the left.
            EXPECT_EQ(rival.xflip, side < 0 && views.size() > 1);
        }
        EXPECT_GE(views.size(), 5u);
        EXPECT_EQ(*views.begin(), 0);
    }
}
