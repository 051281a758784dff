/*
 * Brings a bike or a wheel into contact with breakable things and counts what is left, both the
 * things still in the level and the active particles. The particle list is shared by all scenes,
 * so a test resets it before it counts pieces. Contact comes from simulated riding or from a
 * direct call of the hit handler. After a direct call a tick or an update has to run before the
 * result is read.
 */
#include "side/things/ThingScene.h"

using SideBreakables = ThingScene;

TEST_F(SideBreakables, ACrateBurstsUnderAWheelFromSpeedOne) {
    StartRiding(Obj("wooden_crate", "crate", 500, 276));
    GameObj& wheel = *Player().bikeWheels[1];
    // Both rows use the same crate, so the slow one must come first: at 0.5 it stays whole, and at
    // 1.0 it bursts into 8 pieces.
    for (auto [speed, crates, pieces] : {std::tuple{0.5, 1, 0}, {1.0, 0, 8}}) {
        Particles::Reset();
        wheel.SetBodyLinearVelocity(0, speed, 0);
        Tick();
        Get("crate").onHitFunction(&wheel);
        Tick();
        EXPECT_EQ(CountOfDefinition("wooden_crate"), crates);
        EXPECT_EQ(Particles::CountActive(), pieces);
    }
}

TEST_F(SideBreakables, ASnowballThatHitsAStandingBikeStaysWhole) {
    StartRiding(Obj("snowball", "snowball", 120, 240));
    Tick(60);
    Get("snowball").SetBodyLinearVelocity(0, -300, 0);
    // The bike being pushed to the left proves that the ball has hit it. Without this, a ball that
    // missed would pass as whole too.
    ASSERT_GE(TicksUntil([] { return Velocity().x < -5; }), 0);
    EXPECT_EQ(CountOfDefinition("snowball"), 1);
}

TEST_F(SideBreakables, TheBikeRidesThroughEachKindAndEveryPieceHasAPicture) {
    LoadArt();
    for (auto [type, height, pieces] :
         std::initializer_list<std::tuple<Text, int, int>>{{"wooden_crate", 24, 8},
                                                           {"wooden_post", 31, 3},
                                                           {"brick_block", 28, 8},
                                                           {"wood_plank", 7, 10},
                                                           {"sandcastle", 0, 10},
                                                           {"snowball", 24, 14},
                                                           {"phonebooth", 48, 7},
                                                           {"street_barrier", 24, 5},
                                                           {"street_cone", 13, 3},
                                                           {"postbox", 25, 4},
                                                           {"hydrant", 27, 2},
                                                           {"street_bin", 20, 0}}) {
        SCOPED_TRACE(type);
        Start(Floor(300, "poly_collide_invisible") + Obj("player_marker", "", 0, 265) +
              Obj(type, "", 400, 300 - height));
        GameVars::canStart = true;
        Particles::Reset();
        Hold(up);
        // Above 0 rules out a thing that was absent from the start (0) as well as one that is
        // still there after 600 ticks (-1).
        ASSERT_GT(TicksUntilGone(type), 0);
        const auto isSeen = [](const Particle& piece) { return piece.active && piece.dobj; };
        EXPECT_EQ(std::ranges::count_if(Particles::list, isSeen), pieces);
        EXPECT_GE(TicksUntil([] { return Bike().xpos > 600; }, 45), 0);
    }
}

TEST_F(SideBreakables, PiecesLieWhereTheyWereInALargeMirroredCrate) {
    const auto burst = [](double scale, bool isMirrored) {
        StartRiding();
        Particles::Reset();
        GameObj& crate = *PhysicsBase::AddPhysObjAt("wooden_crate", 1000, 0, 0, scale, "fixed=true", "",
                                                    false, isMirrored);
        Bike().SetBodyLinearVelocity(0, 100, 0);
        Tick();
        Touch(crate);
        // The update is called by hand, so no full tick passes between the burst and the reading
        // of the places.
        crate.updateFunction();
        std::vector<Point> pieces;
        for (const Particle& piece : Particles::list)
            if (piece.active) pieces.push_back({piece.xpos - 1000, piece.ypos});
        return pieces;
    };
    const std::vector<Point> plain = burst(1, false), large = burst(2, true);
    ASSERT_FALSE(plain.empty());
    ASSERT_EQ(plain.size(), large.size());
    // Twice the scale doubles both offsets and the mirror flips x, so a piece at (5, -3) is
    // expected at (-10, -6). Comparing by index needs both bursts to fill the list in the same
    // order.
    for (size_t i = 0; i < plain.size(); ++i) EXPECT_AT(large[i], -2 * plain[i].x, 2 * plain[i].y, 1e-9);
}

TEST_F(SideBreakables, AConeStandsOneTickLongerAndBurstsOnce) {
    StartRiding();
    Particles::Reset();
    GameObj& cone = Add("street_cone", 500, 287);
    for (const int rest : {1, 0}) {
        Touch(cone);
        Tick();
        EXPECT_EQ(CountOfDefinition("street_cone"), rest);
    }
    EXPECT_EQ(Particles::CountActive(), 3);
}

TEST_F(SideBreakables, ASnowballWaitsForTheBikeAndGoesWhenLeftBehind) {
    StartRiding(Obj("snowball", "ball", 1200, 100));
    EXPECT_EQ(Get("ball").ypos, 100);
    Move({300, 0});
    Tick(60);
    EXPECT_GT(Get("ball").ypos, 250);
    Move({1400, 0});
    Tick(2);
    EXPECT_EQ(CountOfDefinition("snowball"), 0);
}

TEST_F(SideBreakables, OnlyTheSandBlockUnderAWheelCrumbles) {
    LoadArt();
    Start(Floor(500) + Obj("player_marker", "", 0, 265) + Obj("sand_block", "", -45, 320) +
          Obj("sand_block", "", 45, 320) + Obj("sand_block", "untouched", 400, 320));
    Tick(20);
    EXPECT_EQ(CountOfDefinition("sand_block"), 3);
    Tick(100);
    // The lists hold addresses, so the block that is left must be the very one placed at 400, not
    // just any one of the three.
    EXPECT_EQ(All("sand_block"), std::vector{&Get("untouched")});
    EXPECT_GT(Bike().ypos, 400);
}
