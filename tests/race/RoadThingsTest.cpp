// What lies and stands on the road, and what it does to a bike.
#include <algorithm>
#include <cmath>
#include <ranges>

#include "game/Stats.h"
#include "game/hud/HudController.h"
#include "race/TestRace.h"
#include "road_racing/vehicles/Crashes.h"
#include "road_racing/vehicles/Hits.h"

namespace {

constexpr int place = 2500;
// Per tick, so a bike put at place - 1 has passed the thing after a single one.
constexpr double speed = 2;

// What a ride through one thing has changed.
struct Outcome {
    // The defaults mean that nothing has happened, so a case names just what changes, and
    // Outcome{} is a ride without any effect.
    double nitro = 0, health = 0, lostSpeed = 0;
    int cash = 0, colours = 0, clock = 0;
    int state = playerState_Ride;
    bool flies = false, tints = false, isGone = false;

    bool operator==(const Outcome&) const = default;
};

// GoogleTest finds this function through the type's namespace and uses it to print an Outcome in
// words when a comparison fails.
void PrintTo(const Outcome& o, std::ostream* out) {
    *out << "nitro " << o.nitro << ", health " << o.health << ", lost speed " << o.lostSpeed << ", cash "
         << o.cash << ", colours " << o.colours << ", clock " << o.clock << ", state " << o.state
         << ", flies " << o.flies << ", tints " << o.tints << ", gone " << o.isGone;
}

class Things : public Race {
protected:
    static GameObj* It() {
        // Objects that are no longer active can still be in the list, so the flag decides. A null
        // result tells the callers that the thing is gone.
        for (const auto& go : GameObjects::objs)
            if (go->active && go->id == "it" && !go->name.starts_with("checkpoint_")) return go.get();
        return nullptr;
    }

    static void StartWith(const std::string& type, int x = 0) {
        Start({.mode = MissionType::RR_PRACTICE, .more = Hill() + Object(type, x, place)});
    }

    // One tick, in which the bike passes the thing on a hill, or flies over it.
    static Outcome RideThrough(const std::string& type, bool handsUp, double x = 0, double height = 0) {
        constexpr int clock = 1000;
        StartWith(type);
        Levels::GetCurrent()->available = true;
        Game::hudController.gotPickupTimer = 0;
        GameObj& bike = PutBike(x, place - 1, speed);
        bike.isInAir = height > 0;
        bike.ypos -= height;
        // A quarter of each leaves room to gain: filling up to 1 shows as 0.75.
        bike.turboChargeLevel = bike.health = 0.25;
        GameVars::raceTimer = clock;
        GameVars::numLevelColorPickups = 0;
        if (handsUp) Stage::keyDown.Send(KeyReader::KEY_Z);
        Tick();
        // Released again, so that the next ride doesn't begin with the hands up.
        Stage::keyUp.Send(KeyReader::KEY_Z);
        // Gains are differences from the values set above. What coasting costs is taken off the
        // lost speed, and rounding to hundredths lets it be compared with ==. The clock counts
        // twice in a tick, hence the 2 taken off there.
        return {.nitro = bike.turboChargeLevel - 0.25,
                .health = bike.health - 0.25,
                .lostSpeed = std::round((speed - CarData::coastDecel - bike.zvel) * 100) / 100,
                .cash = GameVars::levelCash,
                .colours = GameVars::numLevelColorPickups,
                .clock = GameVars::raceTimer - clock - 2,
                .state = bike.state,
                .flies = bike.isInAir,
                .tints = Game::hudController.gotPickupTimer > 0,
                .isGone = !It()};
    }

    static double GetJumpHeight(const std::string& type) {
        RideThrough(type, false);
        double highest = 0;
        while (Bike().isInAir) {
            Tick();
            // Measured from the ground below the bike in each tick, since on a hill the height of
            // the start says little. If the ride hasn't lifted the bike, the loop doesn't run and
            // the result is 0.
            highest = std::max(highest, Bike().GetGroundY() - Bike().ypos);
        }
        return highest;
    }

    static int CountOf(const std::string& type) {
        return int(std::ranges::count_if(GameObjects::objs, [&](const auto& go) {
            return go->active && go->physobj && go->physobj->name == type;
        }));
    }
};

}  // namespace

TEST_F(Things, EachHasItsEffect) {
    struct Case {
        const char* type;
        bool handsUp;
        Outcome outcome;
    };
    const Case cases[] = {
        {"obj_pickup_turbo", false, {.nitro = 0.75, .tints = true}},
        {"obj_pickup_turbo_air", false, {}},
        {"obj_pickup_turbo_air", true, {.nitro = 0.75, .tints = true}},
        {"obj_pickup_cash", false, {.cash = 1, .tints = true}},
        {"obj_pickup_cash3", false, {}},
        {"obj_pickup_cash3", true, {.cash = 3, .tints = true}},
        {"obj_pickup_health", false, {.health = 0.75, .tints = true}},
        {"obj_pickup_colorbonus", false, {.colours = 1, .tints = true}},
        {"obj_pickup_time", false, {.clock = -60, .tints = true}},
        {"SmallObstacle", false, {.lostSpeed = 0.1}},
        {"Breakable", false, {.lostSpeed = 0.5, .isGone = true}},  // without pictures, at once
        {"Killer", false, {.state = playerState_Explode, .isGone = true}},
        {"Cow", false, {.state = playerState_Explode, .isGone = true}},
        {"CarWreck", false, {.state = playerState_Explode}},
        {"Hump", false, {.flies = true}},
        {"Ramp", false, {.flies = true}},
        {"ApexJump", false, {.flies = true}},
        {"BigRamp", false, {.flies = true}},
        {"HorizCarEvent", false, {}},
        {"CarGroup", false, {.isGone = true}},
        {"obj_inroad_barrier", false, {}},
    };
    for (const Case& c : cases) {
        EXPECT_EQ(RideThrough(c.type, c.handsUp), c.outcome) << c.type;
        Outcome missed = RideThrough(c.type, c.handsUp, -800);
        // Some things are removed once the bike is past them, touched or not, so being gone is no
        // effect here.
        missed.isGone = false;
        EXPECT_EQ(missed, Outcome{}) << "beside " << c.type;
    }
}

TEST_F(Things, WhoFliesOverObstaclesIsNotHitButCatchesPickups) {
    for (const char* type : {"SmallObstacle", "Breakable", "Killer", "Cow", "CarWreck"}) {
        // At 20 above the road the bike clears all five, with flying as the only change; at 1 it
        // still runs into them.
        EXPECT_EQ(RideThrough(type, false, 0, 20), Outcome{.flies = true}) << type;
        EXPECT_NE(RideThrough(type, false, 0, 1), Outcome{.flies = true}) << type << ", flown into";
    }
    EXPECT_GT(RideThrough("obj_pickup_turbo", false, 0, 100).nitro, 0);
}

// Each of these has two rectangles over each other.
TEST_F(Things, AreHitOnceHoweverManyRectanglesTheyHave) {
    StartWith("Hump");
    GameObj& bike = PutBike(0, place - 1, speed);
    int hits = 0;
    // Replaces what the hump does, so the bike isn't thrown into the air and stays low enough to
    // meet both rectangles within the ten ticks.
    It()->onHitFunction = [&](GameObj* hitter) { hits += hitter == &bike; };
    Tick(10);
    EXPECT_EQ(hits, 1);
}

TEST_F(Things, AreHitInTheMiddleOfTheLapToo) {
    const int middle = GameRoad::road.GetLapLength() / 2;
    for (int z : {middle - 1, middle, middle + 1}) {
        Start({.mode = MissionType::RR_PRACTICE, .more = Object("obj_pickup_turbo", 0, z)});
        const GameObj& bike = PutBike(0, z - 0.5, speed);
        Tick();
        EXPECT_EQ(bike.turboChargeLevel, 1) << z;
    }
}

TEST_F(Things, StandOnAHillAndNotInIt) {
    for (auto [type, height] : {std::pair{"SmallObstacle", 0},
                                {"CarWreck", 0},
                                {"HorizCarEvent", 0},
                                {"obj_pickup_turbo", 15},
                                {"obj_pickup_turbo_air", 35}}) {
        StartWith(type);
        PutBike(0, place - 100, 0);
        // Makes sure that the hill is there: y grows downwards, so this ground is over 2000 up,
        // and a thing placed as on the flat would fail the next check.
        ASSERT_LT(It()->GetGroundY(), -2000);
        EXPECT_EQ(It()->ypos, It()->GetGroundY() - height) << type;
    }
}

TEST_F(Things, AJumpOnAHillIsAsHighAsItsRamp) {
    const double hump = GetJumpHeight("Hump"), ramp = GetJumpHeight("Ramp");
    EXPECT_GT(hump, 0);
    EXPECT_GT(ramp, 10 * hump);
    EXPECT_GT(GetJumpHeight("BigRamp"), 3 * ramp);
}

TEST_F(Things, APickupIsCaughtFromFurtherOnItsRight) {
    // The same distance is tried on both sides. Positive x is to the right, so only a bike on the
    // right of the pickup gets it from there.
    const double reach = 2 * CarData::turboMagnet;
    EXPECT_GT(RideThrough("obj_pickup_turbo", false, reach).nitro, 0);
    EXPECT_EQ(RideThrough("obj_pickup_turbo", false, -reach).nitro, 0);
}

TEST_F(Things, APickupFliesOffOrIsLeftBehind) {
    RideThrough("obj_pickup_turbo", false);
    Tick(43);  // its flight has begun in the tick of the catch
    ASSERT_TRUE(It());
    EXPECT_GT(It()->zpos, Bike().zpos);
    // Counting the tick of the catch, this is the 45th of the flight, and it removes the pickup.
    Tick();
    EXPECT_FALSE(It());

    RideThrough("obj_pickup_turbo", false, -800);
    Tick(10);
    EXPECT_FALSE(It());
}

TEST_F(Things, WhatFliesOffIsAsHighAboveAHillAsOnTheFlat) {
    double heights[2];
    for (bool isHill : {false, true}) {
        Start({.more = Object("obj_pickup_turbo", 0, place) + (isHill ? Hill() : "")});
        PutBike(0, place - 1, speed);
        Tick(5);
        // The bool serves as index: the flat goes into 0 and the hill into 1. Heights are taken
        // from the local ground, or the hill itself would be the difference.
        heights[isHill] = It()->GetGroundY() - It()->ypos;
    }
    EXPECT_NEAR(heights[0], heights[1], 0.1);
}

TEST_F(Things, TheFireOfACrashStaysWithTheBikeUphillAndInTheAir) {
    Start({.more = Hill()});
    for (bool flies : {false, true}) {
        GameObj& bike = PutBike(0, place, speed);
        // The upward speed has to keep the bike from landing within the nine ticks, or the second
        // pass would only repeat the first.
        if (flies) bike.isInAir = true, bike.yvel = -60;
        InitPlayerExplode(bike);
        Tick(9);
        EXPECT_EQ(bike.isInAir, flies);
        int fires = 0;
        for (const auto& go : GameObjects::objs) {
            // A scale above 1 tells the fires from the other active objects.
            if (!go->active || go->scale1 <= 1) continue;
            ++fires;
            EXPECT_NEAR(bike.ypos - go->ypos, 30, 0.1);
        }
        EXPECT_EQ(fires, 3);
        // The second pass doesn't start the race anew, so the first crash gets time to end.
        Tick(90);
    }
}

TEST_F(Things, TimeIsGainedOnlyAsFarAsTheClockGoes) {
    StartWith("obj_pickup_time");
    PutBike(0, place - 1, speed);
    // Less than the 60 that the pickup takes. The tick counts to 21, the pickup stops at 0 and the
    // second count makes 1; without that stop it would be -38.
    GameVars::raceTimer = 20;
    Tick();
    EXPECT_EQ(GameVars::raceTimer, 1) << "the count that ends the tick";
}

TEST_F(Things, KnocksCountOnceInTwoSeconds) {
    // The second knock comes just before two seconds are over, where it is ignored, and just as
    // they are, where it counts.
    for (auto [gap, knocks] : {std::pair{119, 1}, {120, 2}}) {
        Start();
        GameObj& bike = PutBike(0, place, 1);
        Vehicle_HitSmallObstacle(bike);
        Tick(gap);
        // Back to 1, because the first knock has cost speed too, and the check has to see the
        // second one alone.
        bike.zvel = 1;
        Vehicle_HitSmallObstacle(bike);
        EXPECT_EQ(bike.zvel < 1, knocks == 2) << gap;
    }
}

TEST_F(Things, ARivalTakesNoPickupAndLeavesFarBreakablesWhole) {
    for (auto [type, lead, state] :
         {std::tuple{"obj_pickup_turbo", 0, 0}, {"Breakable", 501, 0}, {"Breakable", 500, 1}}) {
        Start({.more = Object(type, 0, place)});
        PutBike(0, place - 100, 0);
        // The thing is 100 ahead of the bike in each case, so it is the rival's lead over the
        // player that decides: at 501 the breakable stays whole, at 500 it breaks.
        Rival(0).zpos = Bike().zpos + lead;
        It()->onHitFunction(&Rival(0));
        EXPECT_EQ(It()->state, state) << type << ' ' << lead;
    }
}

TEST_F(Things, ACarCrossesOnceJustAheadOfThePlayer) {
    StartWith("HorizCarEvent");
    // One unit too far, as the car sets off when the player is 60 away. The bike stands still, so
    // waiting alone doesn't bring it closer.
    PutBike(0, place - 61, 0);
    Tick(10);
    EXPECT_FALSE(It()->visible);
    Bike().zpos += 1;
    Tick(25);
    EXPECT_TRUE(It()->visible);
    EXPECT_EQ(It()->xpos, 8000);
    Tick();
    EXPECT_FALSE(It());
}

TEST_F(Things, APlainCheckpointAddsToTheClockOnce) {
    StartWith("Checkpoint");
    PutBike(0, place - 1, speed);
    Tick(10);
    // Ten ticks of two counts make the 20. A second bonus within them would show as another
    // checkpointTimerAdder.
    EXPECT_EQ(GameVars::raceTimer, GameVars::checkpointTimerAdder + 20);
}

TEST_F(Things, BirdsWaitScatterAndGo) {
    StartWith("obj_bird_flock");
    PutBike(0, place - 151, 0);
    Tick(5);
    EXPECT_EQ(CountOf("obj_bird_flock"), 0);
    ASSERT_EQ(CountOf("obj_bird_fly"), 10);
    // The view copies nothing, so the loop after the flight reads where the birds are by then.
    auto birds = GameObjects::objs | std::views::filter([](const auto& go) {
                     return go->active && go->physobj && go->physobj->name == "obj_bird_fly";
                 });
    for (const auto& bird : birds) EXPECT_EQ(bird->zpos, place);

    Bike().zpos += 1;
    Tick(300);
    for (const auto& bird : birds) {
        // The flock scatters at 150, one unit closer than before, and flies towards the player:
        // each bird comes over 29 nearer and is at least 50 above the ground.
        EXPECT_LT(bird->zpos, place - 29);
        EXPECT_LE(bird->ypos, bird->GetGroundY() - 50);
    }
    // This puts the bike past the birds, and whatever lies behind it is removed in the next tick.
    Bike().zpos = place;
    Tick();
    EXPECT_EQ(CountOf("obj_bird_fly"), 0);
}
