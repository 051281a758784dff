/*
 * Sets shooting, falling, flying and exploding things against a bike and checks when they act,
 * what they do to its speed and when they vanish. Waiting is done by ticking until a condition
 * holds, which yields the ticks taken, 0 if it held at once or -1 if it took too long. Lower
 * bounds on that number therefore also catch a thing that never acted. Since y grows downwards, a
 * negative y speed means upwards.
 */
#include "modes2d/things/hazards/Explosions.h"
#include "side/things/ThingScene.h"

using SideHazards = ThingScene;

TEST_F(SideHazards, AStandingGunmanFiresEvery63TicksOnceTheBikeIsNear) {
    StartRiding(Obj("gunman", "man", 900, 300));
    EXPECT_EQ(CountOfDefinition("bullet"), 0);
    Move({150, 0});
    std::vector<int> shots;
    for (int tick = 1; tick <= 200; ++tick) {
        const int before = CountOfDefinition("bullet");
        Tick();
        // A shot is seen as a rise in the number of bullets, so a bullet that vanished in the same
        // tick as a new one came would hide it.
        if (CountOfDefinition("bullet") > before) shots.push_back(tick);
    }
    // Each shot follows the last by 63 ticks: 2, 65, 128, 191. The next would come at 254, after
    // the loop has ended.
    EXPECT_EQ(shots, (std::vector{2, 65, 128, 191}));
}

TEST_F(SideHazards, ABulletBrakesOnceAndTheGunmanIsKnockedOver) {
    StartRiding(Obj("gunman", "man", 1200, 300));
    GameObj& bullet = Add("bullet", 100, 0);
    Bike().SetBodyLinearVelocity(0, 100, 0);
    Touch(bullet);
    EXPECT_NEAR(Velocity().x, 100 * Vars::GetVarAsNumber("bullet_resistance"), 1e-6);
    // The speed is set back to 100 so that a second braking by the same bullet would show.
    Bike().SetBodyLinearVelocity(0, 100, 0);
    Touch(bullet);
    EXPECT_NEAR(Velocity().x, 100, 1e-6);

    Hold(up);
    // The man remains an object that can be found by his id; losing his bodies is the sign that he
    // was hit.
    ASSERT_GT(TicksUntil([] { return Get("man").phys_bodies.empty(); }), 0);
    Tick(5);
    EXPECT_LT(Get("man").ypos, 290);
}

TEST_F(SideHazards, ARunnerFollowsTheGroundFor300TicksAndThenStands) {
    Start(Floor(300) + Obj("player_marker", "", 0, 265) + Obj("gunman_running", "man", 500, 200));
    Tick(400);
    // From 500 to 2000 in 300 ticks is 5 a tick. At that pace the other 100 ticks would take him
    // to 2500 if he did not stop.
    EXPECT_AT(Place("man"), 2000, 300, 1);
    // The body is checked apart from the object, so that what is hit stays where the man is drawn.
    EXPECT_AT(Get("man").GetBody().GetPosition(), 2000, 300, 1);
}

TEST_F(SideHazards, WhatHangsDropsInViewAndBreaksOnTheGround) {
    for (const Text type : {"falling_rock", "stalactite"}) {
        StartRiding(Obj(type, "it", 1500, 50) + Obj("endflag", "", 8000, 300));
        Tick(120);
        EXPECT_EQ(Get("it").ypos, 50);
        Move({1300, 0});
        ASSERT_GT(TicksUntil([] { return Get("it").ypos > 200; }), 38);
        // Reset just before the landing, so that only the pieces of the breaking thing are
        // counted.
        Particles::Reset();
        EXPECT_LT(TicksUntilGone(type), 20);
        EXPECT_EQ(Particles::CountActive(), 4);
    }
}

TEST_F(SideHazards, WhatFallsFromAboveMeetsABikeAtFullSpeedAndHalvesIt) {
    for (const auto& [type, height] :
         {std::pair{"falling_rock", 206}, {"stalactite", 206}, {"flame_thrower", 150}}) {
        StartRiding(Obj(type, "it", 1500, 300 - height) + Obj("endflag", "", 8000, 300));
        Hold(up);
        ASSERT_GT(TicksUntil([] { return Bike().xpos > 1300; }), 0);
        // The speed must still be 325 or more when the bike passes 1300 and fall below that within
        // 40 ticks, which shows that the thing came down on a fast bike.
        EXPECT_GT(TicksUntil([] { return Velocity().x < 325; }, 40), 0) << type;
    }
}

TEST_F(SideHazards, OnlyTheBikeBreaksABoulderAndIsSlowedByIt) {
    StartRiding(Obj("rolling_rock", "rock", 800, 200));
    // The boulder has come down from 200 by now and is whole, so the fall alone does not break it.
    EXPECT_NEAR(Get("rock").ypos, 259, 2);
    Hold(up);
    ASSERT_GT(TicksUntilGone("rolling_rock"), 0);
    EXPECT_LT(Velocity().x, 450);
}

TEST_F(SideHazards, AMineThrowsTheBikeUp) {
    StartRiding(Obj("mine", "mine", 400, 300));
    Hold(up);
    ASSERT_GT(TicksUntilGone("mine"), 0);
    EXPECT_LT(Velocity().y, -300);
}

TEST_F(SideHazards, ABombThatMissesLeavesABlastForAThirdOfASecond) {
    StartRiding();
    Add("mine_bomb", 400, 200);
    TicksUntilGone("mine_bomb");
    ASSERT_EQ(CountOfDefinition("mine_bomb_explode"), 1);
    EXPECT_EQ(TicksUntilGone("mine_bomb_explode"), 19);

    Add("mine_bomb", 400, 200);
    TicksUntilGone("mine_bomb");
    // The blast lasts 19 ticks, so after 15 of them the bike is moved into one that is nearly over
    // and must still be thrown up.
    Tick(15);
    Move({400, 0});
    Tick();
    EXPECT_LT(Velocity().y, -300);
}

TEST_F(SideHazards, TheHelicopterFliesAheadBombingUpToItsMarker) {
    StartRiding(Obj("helicopter", "heli", 900, 0) + Obj("helicopter_end", "", 4000, 0));
    EXPECT_AT(Place("heli"), 900, 0, 0);
    Hold(up);
    ASSERT_GT(TicksUntil([] { return CountOfDefinition("mine_bomb") > 0; }), 90);
    EXPECT_NEAR(Get("heli").ypos, 100, 1);
    EXPECT_GT(Get("heli").xpos, Bike().xpos);
    EXPECT_GT(All("mine_bomb").front()->zpos, Get("heli").zpos) << "it comes out from behind";
    ASSERT_GT(TicksUntil([] { return Get("heli").xpos > 4000; }), 0);
    // The reference is taken while the helicopter is still in play, because the next line waits
    // for that same object to become inactive.
    const GameObj& helicopter = Get("heli");
    EXPECT_EQ(TicksUntil([&] { return !helicopter.active; }), 200);
}

TEST_F(SideHazards, AFlameThrowerBurnsTwoSecondsInFour) {
    StartRiding();
    Add("flame_thrower", 600, 150);
    EXPECT_EQ(TicksUntil([] { return CountOfDefinition("Flame") > 0; }), 125);
    // 125 ticks of waiting and 115 of burning make 240, which is four seconds at 60 ticks a
    // second. The last flame goes about 60 ticks later, so no new ones may come after this point.
    Tick(115);
    EXPECT_NEAR(CountOfDefinition("Flame"), 12, 1);
    EXPECT_NEAR(TicksUntilGone("Flame"), 60, 1);
}

TEST_F(SideHazards, AHydrantsJetPushesTheBikeTheWayItPoints) {
    StartRiding();
    // Unturned, the jet points up; a turn of -90 points it to the left, towards the bike.
    Add("broken_hydrant", 130, 265, -90);
    Tick(120);
    EXPECT_LT(Bike().xpos, -30);
    EXPECT_NEAR(CountOfDefinition("broken_hydrant_physics_water"), 8, 1);
}

// What comes out of them starts at the same point of their picture, however they were placed.
TEST_F(SideHazards, FireAndSpoutWhereTheirPicturesDo) {
    struct Case {
        const char *type, *product;
        double rotation, scale;
        bool isMirrored;
        Point from;  // the thing's place
    };
    // Offsets grow with the scale and the mirror flips x, so the gunman's (-23, -44) becomes (46,
    // -88). The hydrant's (0, -54), turned by 90, would be (54, 0), and the mirror makes it (-54,
    // 0).
    for (const Case& c : std::initializer_list<Case>{
             {"gunman", "bullet", 0, 1, false, {-23, -44}},
             {"gunman", "bullet", 0, 2, true, {46, -88}},
             {"broken_hydrant", "broken_hydrant_physics_water", 0, 2, false, {0, -54}},
             {"broken_hydrant", "broken_hydrant_physics_water", 90, 2, true, {-54, 0}}}) {
        StartRiding();
        PhysicsBase::AddPhysObjAt(c.type, 600, 100, c.rotation, c.scale, "fixed=true", "", false,
                                  c.isMirrored);
        ASSERT_GE(TicksUntil([&] { return CountOfDefinition(c.product) > 0; }), 0);
        const GameObj& product = *All(c.product).front();
        const Point start = Point{600, 100} + c.from, first{product.xpos, product.ypos};
        EXPECT_AT(first, start.x, start.y, 10) << c.type << " " << c.scale;
        Tick(4);
        // The product of the way flown and the offset is positive only if the two point to the
        // same side: a step of (-8, 0) with (-23, -44) gives 184.
        EXPECT_GT(Dot(Point{product.xpos, product.ypos} - first, c.from), 0)
            << "it flies away from the thing";
    }
}

TEST_F(SideHazards, TheHelicopterTurnsAwayAtTheNextOfTwoMarkers) {
    // The farther marker is placed first, so a helicopter that simply took the first in the list
    // would fly on to 6000.
    StartRiding(Obj("helicopter", "heli", 900, 0) + Obj("helicopter_end", "", 6000, 0) +
                Obj("helicopter_end", "", 2000, 0));
    Hold(up);
    ASSERT_GT(TicksUntil([] { return CountOfDefinition("mine_bomb") > 0; }), 0);
    ASSERT_GT(TicksUntil([] { return Get("heli").ypos < -100; }), 0);
    EXPECT_LT(Get("heli").xpos, 2100);
}

// Also where the bike is high in the air.
TEST_F(SideHazards, TheHelicopterComesFromAboveThePicture) {
    LoadArt();
    for (const double height : {0, 300}) {
        Start(Floor(1300) + Obj("player_marker", "", 500, 1265) + Obj("helicopter", "heli", 1300, 1100) +
              Obj("helicopter_end", "", 9000, 1100));
        Tick(60);
        Move({200, -height});
        Tick(2);
        // With the helicopter right over the bike, only its height can keep it out of the picture.
        ASSERT_NEAR(Get("heli").xpos, Bike().xpos, 50);
        EXPECT_TRUE(Get("heli").IsOutOfSight(0)) << height;
        EXPECT_GT(TicksUntil([] { return !Get("heli").IsOutOfSight(0); }, 60), 0) << height;
    }
}

TEST_F(SideHazards, WhatIsLeftBehindGoesOnceOutOfSight) {
    LoadArt();
    for (const auto& [type, height] : {std::pair{"gunman", 0}, {"rolling_rock", 41}, {"snowball", 24}}) {
        StartRiding(Obj(type, "it", 600, 300 - height) + Obj("endflag", "", 8000, 300));
        // The first move passes the thing but leaves it near enough to stay; 200 further on it
        // must be gone. Both steps act on the same scene, so their order matters.
        for (const auto& [way, rest] : {std::pair{980, 1}, {200, 0}}) {
            Move({double(way), 0});
            Tick(3);
            EXPECT_EQ(CountOfDefinition(type), rest) << type;
        }
    }
}

TEST_F(SideHazards, ABulletFliesOnAsLongAsItIsSeen) {
    StartRiding(Obj("gunman", "man", 780, 300));
    ASSERT_GE(TicksUntil([] { return CountOfDefinition("bullet") > 0; }), 0);
    const GameObj& bullet = *All("bullet").front();
    ASSERT_GT(TicksUntil([&] { return !bullet.active; }), 0);
    // The bullet keeps its last place after it has become inactive. It has to get almost to the
    // bike, so it may not vanish on the way there.
    EXPECT_LT(bullet.xpos, Bike().xpos + 100);
}

TEST_F(SideHazards, TheLargeExplosionThrowsItsWreckageOnceAndLasts169Ticks) {
    StartRiding();
    const int before = GameObjects::CountActive();
    GameObj& explosion = GameObjects::AddObj(0, 0, 0);
    InitExplosion(explosion);
    Tick(2);
    // The count before was taken without the explosion, so the 31 are the explosion itself and 30
    // other objects.
    EXPECT_EQ(GameObjects::CountActive(), before + 31);
    // The 2 ticks already run and these 167 make up the 169.
    EXPECT_EQ(TicksUntil([&] { return !explosion.active; }), 167);
}

TEST_F(SideHazards, EveryThingCopesWithALevelWithoutAPlayer) {
    LoadArt();
    Start(Floor(300));
    double x = 0;
    for (const Text type :
         {"gunman", "gunman_running", "bullet", "helicopter", "rolling_rock", "snowball", "boostbomb",
          "pickup_time", "pickup_cash", "scenerycar1", "help_jump", "electric_fence"})
        Add(type, x += 60, 200);
    Tick(130);
    EXPECT_FALSE(Drawn().empty());
    // One bullet was added by hand above, so 0 means that it has gone too and that nobody fired or
    // dropped another without a bike to aim at.
    EXPECT_EQ(CountOfDefinition("bullet") + CountOfDefinition("mine_bomb"), 0);
    for (const Text type : {"gunman", "snowball", "pickup_time"})
        EXPECT_EQ(CountOfDefinition(type), 1) << type;
}
