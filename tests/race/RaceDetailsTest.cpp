// The smaller rules of a race: arrows, tilt, views of cars, overtakes, plans.
#include "AchievementPackage/Achievements.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "game/Stats.h"
#include "game/hud/HudController.h"
#include "platform/Canvas.h"
#include "platform/display/DisplayClip.h"
#include "race/TestRace.h"
#include "road_racing/CarCollision.h"
#include "road_racing/effects/Effects.h"
#include "road_racing/effects/LevelCompleteItem.h"
#include "road_racing/hud/BendArrows.h"
#include "road_racing/hud/Dash.h"
#include "road_racing/vehicles/Crashes.h"
#include "road_racing/vehicles/VehicleSprites.h"

namespace {

// The curve given to a block is its turn over the whole block, so the degrees of one segment are
// multiplied by the length of 100: -0.6 a segment becomes bend_curve=-60.
std::string Bend(int z, double degreesASegment) {
    return TestRace::Block("bend", z, 100, "bend_curve=" + std::to_string(100 * degreesASegment));
}

// The kind of the arrow that is seen there, or 0.
int GetArrowAt(double z) {
    TestRace::Bike().zpos = z;
    Game::hudController.RenderBendArrows();
    // The kinds of all visible arrows are added up, so two at once would be noticed: 5 and 3 give
    // 8, which is none of the kinds expected below.
    int kind = 0;
    for (const BendArrow& arrow : Game_Tollander::bendArrowGOs) kind += arrow.visible ? arrow.type : 0;
    return kind;
}

}  // namespace

TEST_F(Race, ABendHasTheArrowOfItsSideAndSharpness) {
    // Negative bends have the kinds 1 to 3 and positive ones 4 to 6, rising with sharpness. A
    // limit belongs to the sharper kind: -0.4 is a 2, while -0.39 is still a 1.
    for (auto [bend, kind] : {std::pair{-0.6, 3}, {-0.4, 2}, {-0.39, 1}, {0.2, 4}, {0.4, 5}, {0.6, 6}}) {
        Start({.more = Bend(1000, bend)});
        ASSERT_EQ(Game_Tollander::bendArrowPositions.size(), 20u) << "with the straight, ten laps";
        // Entry 0 belongs to the straight, so the bend of the first lap is entry 1.
        EXPECT_EQ(Game_Tollander::bendArrowPositions[1].frame, kind) << bend;
    }
}

TEST_F(Race, AnArrowStandsOverBendsOfOneKindAndGrowsWhenItHasWaited) {
    MakeLevel({.more = Bend(1000, 0.5) + Bend(1300, 0.5) + Bend(1500, -0.7) + Bend(1700, 0.3)});
    // The straight would have an entry of its own among the arrows. It must be switched off before
    // BuildLevel, which makes the road from the active blocks.
    Levels::GetCurrent()->roadLayout->GetBlocks()[1]->active = false;  // the straight
    Game::BuildLevel();
    // An arrow comes up 100 segments before its bend: at 900 for the bend at 1000. The bend at
    // 1300 is of the same kind, so the arrow stays through the gap until that one begins. The
    // places are visited in riding order.
    for (auto [z, kind] :
         {std::pair{899, 0}, {900, 5}, {1100, 5}, {1299, 5}, {1301, 0}, {1400, 3}, {1650, 0}}) {
        EXPECT_EQ(GetArrowAt(z), kind) << z;
        // At 1400 the second arrow has just come into view and is still small; the first one has
        // its full size at the end.
        if (z == 1400) {
            EXPECT_LT(Game_Tollander::bendArrowGOs[1].scale, 0.95);
        }
    }
    EXPECT_EQ(Game_Tollander::bendArrowGOs[0].scale, 1);
}

TEST_F(Race, TheScreensTiltFollowsTheLean) {
    // Strength and power are fixed here, so that the expected tilts don't depend on the tuned
    // values. The tilt goes against the sign of the sensor and isn't proportional to it: an eighth
    // already gives 6 of the full 8.
    Vars::Override("screenTilt", "8");
    Vars::Override("screenTiltPower", "2");
    Vars::InitOnce([] {});
    RideAlone();
    for (auto [sensor, tilt] : {std::pair{0.0, 0}, {-0.125, 6}, {0.125, -6}, {-1, 8}}) {
        Stage::tilted.Send(sensor, 0, 0);
        Tick();
        EXPECT_DOUBLE_EQ(Dash::GetScreenTilt(), tilt) << sensor;
    }
}

TEST_F(Race, ACarShowsMoreOfItsSideTheFurtherAsideItIs) {
    GameObj& car = Rival(0);
    // This is the distance aside that turns the view by one frame. Three steps give frame 3 on
    // either side, mirrored on the left, and twenty steps stop at the last frame, 8.
    const double step = 1 / Vars::GetVarAsNumber("airender_xoffset_mul");
    for (auto [steps, frame, isMirrored] :
         {std::tuple{0, 0, false}, {-3, 3, true}, {3, 3, false}, {20, 8, false}}) {
        StandAt(car, Game::camera.x + steps * step, Game::camera.z);
        AIRacer_PreRenderCallback(car);
        EXPECT_EQ(std::pair(int(car.frame), car.xflip), std::pair(frame, isMirrored)) << steps;
    }
}

TEST_F(Race, ARivalIsOvertakenOnce) {
    GameObj& bike = RideAlone();
    // The rival is behind, then ahead, then behind again. He is behind in two of the three calls,
    // yet the total may rise by one only.
    for (double lead : {-10, 10, -10}) {
        Rival(0).zpos = bike.zpos + lead;
        CarCollision::PlayerOvertakeCollision();
    }
    EXPECT_EQ(Stats::GetValueByName("Total Bikes Overtaken"), 1);
}

TEST_F(Race, BikesThatThePlayerRunsIntoAreCounted) {
    struct Case {
        double aside, ahead, speed;  // of the other, from the player, who rides at 2
        bool isTraffic;
        int hits;
    };
    // A hit counts when the player runs into a slower rival ahead or touches one beside him. A
    // faster rival from behind, a car of the traffic and a rival 9 segments away don't count.
    for (const Case& c : {Case{0, 2, 1, false, 1},
                          {100, -0.5, 2, false, 1},
                          {0, -2, 2.5, false, 0},
                          {0, 2, 1, true, 0},
                          {0, 9, 1, false, 0}}) {
        Start();
        GameObj& bike = RideAlone(2);
        GameObj& other = c.isTraffic ? GameObjects::AddObj(0, 0, 0) : Rival(0);
        if (c.isTraffic) other.InitAIVehicle(AICarManager::GetCarTypeByName("car"));
        other.zvel = c.speed;
        const auto touch = [&](int ticks) {
            // The collision is called directly instead of through Tick, so the timer has to be
            // moved on by hand. The other is put back each time, since a collision may push the
            // two apart.
            for (int tick = 0; tick < ticks; ++tick) {
                StandAt(other, bike.xpos + c.aside, bike.zpos + c.ahead);
                ++GameVars::generalTimer;
                CarCollision::CarCarCollision();
            }
        };
        const auto part = [&](int ticks) {
            StandAt(other, 0, 20000);
            Tick(ticks);
        };
        // A hundred ticks of contact are one hit, and a break of 10 ticks doesn't start a new one.
        // After a break of 100 ticks the next contact counts again, hence twice the hits at the
        // end.
        touch(100);
        part(10);
        touch(10);
        EXPECT_EQ(Stats::GetValueByName("Total Bikes Hit"), c.hits) << c.aside << ' ' << c.ahead;
        part(100);
        // The ticks in between may have changed the bike's speed, and which of the two is faster
        // decides the case.
        bike.zvel = 2;
        touch(10);
        EXPECT_EQ(Stats::GetValueByName("Total Bikes Hit"), 2 * c.hits) << c.aside << ' ' << c.ahead;
    }
}

TEST_F(Race, TurbosAreCountedWhenTheyAreTakenAndWhenTheyAreFired) {
    constexpr int place = 2000;
    Start({.more = Object("obj_pickup_turbo", 0, place) + Object("obj_pickup_health", 0, place + 30)});
    PutBike(0, place - 10, 2);
    Stage::keyDown.Send(KeyReader::KEY_X);
    // At about 2 segments a tick the bike passes both pickups. The health mustn't count as a
    // turbo, and holding the key all the time must count as one use.
    Tick(60);
    Stage::keyUp.Send(KeyReader::KEY_X);
    EXPECT_EQ(Stats::GetValueByName("Total Turbos Collected"), 1);
    EXPECT_EQ(Stats::GetValueByName("Total Turbos Used"), 1);
}

TEST_F(Race, AchievementsLearnWhatHappened) {
    // This is a reference, so the checks below read the flags as they are by then.
    const AchievementTestFunctions& race = Achievements::testFunctions;
    Stage::keyDown.Send(KeyReader::KEY_UP);
    GameObj& bike = RideAlone();
    Tick(5);
    EXPECT_FALSE(race.used_brake || race.released_accelerator || race.hit_another_car || race.crashed);
    Stage::keyUp.Send(KeyReader::KEY_UP);
    Stage::keyDown.Send(KeyReader::KEY_DOWN);
    StandAt(Rival(0), bike.xpos, bike.zpos + 2);
    Tick();
    InitPlayerExplode(bike);
    EXPECT_TRUE(race.used_brake && race.released_accelerator && race.hit_another_car && race.crashed);
}

TEST_F(Race, NitroEndsAlsoWhenItsStrengthIsLoweredMeanwhile) {
    GameObj& bike = RideAlone();
    bike.AddToTurbo(1);
    for (int tick = 0; tick < 100; ++tick) bike.PlayerUpdateTurbo(true);
    // The limit falls while the nitro is above it. The speed gained must still run down to exactly
    // 0, not stop at a remainder.
    CarData::turboMaxVel /= 2;
    for (int tick = 0; tick < 600; ++tick) bike.PlayerUpdateTurbo(false);
    EXPECT_EQ(bike.turboVel, 0);
}

TEST_F(Race, ThePlanIsTracedUpToWhereThePlayerCame) {
    struct Case {
        int length, finalZ, pixels;
    };
    // The plan is as high as the box at most: 5000 of 10000 segments are 50 of 100 pixels, and a
    // place beyond the end stops at 100. A road of 40 segments isn't stretched, so 30 segments are
    // 30 pixels.
    for (const Case& c : {Case{10000, 5000, 50}, {10000, 20000, 100}, {40, 30, 30}}) {
        Canvas canvas;
        const Rectangle box{0, 0, 50, 100};
        GameVars::playerFinalZ = c.finalZ;
        GameRoad::DrawRoadPlan(canvas, box, c.length);
        EXPECT_NEAR(canvas.Bounds().height, std::min(c.length, 100) + 5, 2);
        // The trace grows from frame to frame; 200 frames are enough for it to come to rest.
        for (int frame = 0; frame < 200; ++frame) GameRoad::UpdateRoadPlan(canvas, box, c.length);
        EXPECT_EQ(GameRoad::roadPlanCurrentPos, c.pixels);
    }
}

TEST_F(Race, AResultEitherFadesOrSpringsUp) {
    for (bool fades : {true, false}) {
        const ClipPtr clip = DisplayClip::Make();
        GameObj& item = GameObjects::AddObj(0, 0, 0);
        InitLevelCompleteItem(item, clip);
        // Whichever of the two is begun first wins, and the later call changes nothing. So the
        // last fade-off is ignored after InitFinal.
        if (fades) LevelCompleteItem_InitFadeOff(item);
        LevelCompleteItem_InitFinal(item);
        LevelCompleteItem_InitFadeOff(item);
        Tick(25);
        EXPECT_EQ(clip->alpha, fades ? 0 : 1);
        EXPECT_EQ(clip->scaleX, fades ? 1 : 1.5);
    }
}

TEST_F(Race, NeighboursStayNeighboursAllAroundTheLap) {
    const int lap = GameRoad::road.GetLapLength();
    // With 0 between, the line lies in the middle: the bike is 10 short of it and the rival 10
    // past it. Within the lap their places differ by nearly a whole lap, yet the relative place
    // must still give 20.
    for (int between : {0, lap / 4, lap / 2}) {
        StandAt(Bike(), 0, lap + between - 10);
        StandAt(Rival(0), 0, lap + between + 10);
        // Both laps are brought up to date before either relative place is worked out, as each
        // depends on the other's place.
        Bike().CheckLap();
        Rival(0).CheckLap();
        Rival(0).CalculateRelativeZpos(Bike());
        Bike().CalculateRelativeZpos(Rival(0));
        EXPECT_EQ(Rival(0).relativeZpos - Bike().lapZpos, 20) << between;
        EXPECT_EQ(Bike().relativeZpos - Rival(0).lapZpos, -20) << between;
    }
}

TEST_F(Race, DebrisStaysAboveAHillUntilItHasFaded) {
    Start({.more = Hill()});
    GameObj& piece = AddEffectAt(PutBike(0, 3000, 0));
    InitDebris(piece, 5, 2);
    int ticks = 0;
    // Height grows downwards, so a piece above the ground has the smaller ypos. The bound of 100
    // ends the loop if the piece doesn't go.
    for (; piece.active && ticks < 100; ++ticks, Tick()) {
        EXPECT_LE(piece.ypos, piece.GetGroundY());
        EXPECT_GT(piece.ypos, piece.GetGroundY() - 200);
    }
    EXPECT_NEAR(ticks, 15, 6);
}

TEST_F(Race, ViewsOfOneSideAreMirroredForTheOther) {
    GameObj &bike = PutBike(0, 1000, 0), &car = Rival(0);
    car.carType = 2;
    for (int side : {-1, 1}) {
        bike.xvel = side * CarData::maxTurnVel;
        StandAt(car, -side * 1e5, bike.zpos + 5);
        // The callbacks are called without drawing, often enough for the views to turn all the way
        // to their last frames.
        for (int picture = 0; picture < 20; ++picture) {
            Player_PreRenderCallback(bike);
            Car_PreRenderCallback(car);
        }
        EXPECT_EQ(std::pair(bike.frame, bike.xflip), std::pair(8.0, side < 0));
        EXPECT_EQ(std::pair(car.frame, car.xflip), std::pair(29.0, side < 0));
    }
}
