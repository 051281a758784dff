// What objects hear when their bodies meet.
#include "side/SideScene.h"

namespace {

class Contacts : public SideScene {
protected:
    struct Hits {
        int begun = 0, ongoing = 0;
        Text other;
    };

    Hits& Listen(const Text& id) {
        Hits& hits = heard[id];
        Get(id).onHitFunction = [&hits](GameObj* other) {
            ++hits.begun;
            hits.other = other->id;
        };
        Get(id).onHitPersistFunction = [&hits](GameObj*) { ++hits.ongoing; };
        return hits;
    }

    std::map<Text, Hits> heard;
};

TEST_F(Contacts, BeginOnceAndGoOnInEveryStep) {
    Start(Floor(100) + Obj("ball", "a", 30, 90));
    const Hits &ball = Listen("a"), &floor = Listen("floor");
    Tick();
    EXPECT_EQ(ball.other, "floor");
    EXPECT_EQ(floor.other, "a");
    EXPECT_EQ(ball.ongoing, 0);
    EXPECT_FALSE(Get("a").hitIsSensor);
    EXPECT_AT(Get("floor").hitContactPoint_Engine.value(), 30, 100, 0.5);

    Tick(10);
    EXPECT_EQ(ball.begun, 1);
    EXPECT_EQ(ball.ongoing, 10);
    EXPECT_TRUE(Get("a").hitIsOngoing_Engine);

    Get("a").ApplyForce(0, -200);
    Tick(60);
    EXPECT_EQ(ball.begun, 2);
}

TEST_F(Contacts, DoNotBeginAgainAtTheSeamsOfTheGround) {
    Text points = "-100,100";
    for (int x = 0; x < 1000; x += 30) points += ", " + std::to_string(x) + ",100";
    for (double speed = 100; speed < 1000; speed += 70) {
        Start(Line("poly_surface_1", points) + Obj("ball", "a", -50, 90));
        Tick(10);
        const Hits& hits = Listen("a");
        Get("a").SetBodyLinearVelocity(0, speed, 0);
        Tick(60);
        EXPECT_GT(Place("a").x + 50, speed / 3);
        EXPECT_EQ(hits.begun, 0) << speed;
    }
}

TEST_F(Contacts, AreHeardOnceForEachPairOfShapes) {
    const Text wheel = R"(<shape type="circle" col="1,15" material="heavy" radius="10" pos=)";
    Define(Body("cart", wheel + "\"-20,0\"/>" + wheel + "\"20,0\"/>"));
    Start(Floor(100) + Obj("cart", "a", 0, 90));
    const Hits& hits = Listen("a");
    Tick();
    EXPECT_EQ(hits.begun, 2);
}

TEST_F(Contacts, WithASensorHoldNothingUpHoweverFastTheyAre) {
    Define(Body("gate", Box(100, 4, "heavy", R"(col="1,15" sensor="4,2")")));
    for (double speed : {0, 3000}) {
        heard.clear();
        Start(Floor(300) + Obj("gate", "gate", 30, 100, "fixed=true") + Obj("ball", "a", 0, 15));
        const Hits& gate = Listen("gate");
        Get("a").SetBodyLinearVelocity(0, 0, speed);
        Tick(90);
        EXPECT_GT(gate.begun, 0) << speed;
        EXPECT_TRUE(Get("gate").hitIsSensor);
        EXPECT_FALSE(Get("gate").hitContactPoint_Engine);
        EXPECT_NEAR(Place("a").y, 290, 0.5);
    }
}

TEST_F(Contacts, AreMissedByNothingThatTurnsHoweverFast) {
    Define(Body("bar", Poly("0,-9, 180,-9, 180,9, 0,9")));
    for (double spin : {3, 6, 12, 24}) {
        for (double height = 30; height < 50; height += 4) {
            Start(Obj("bar", "bar", 0, 0, "fixed=true") + Obj("ball", "a", 150, -height));
            Get("a").GetBody().gravityScale = 0;
            Get("bar").SetBodyXForm(0, 0, 0, 0);
            Get("bar").SetBodyAngularVelocity(0, -spin);
            Tick(int(60 / spin));
            EXPECT_GT(Length(Get("a").GetBodyLinearVelocity(0)), spin * 120) << spin << " at " << height;
        }
    }
}

TEST_F(Contacts, EndForABodyThatASlotTakesOut) {
    Define(Body("coin", Box(100, 100, "heavy", sensor)));
    Start(Obj("coin", "coin", 0, 0, "fixed=true") + Obj("ball", "a", -20, 0) + Obj("ball", "b", 20, 0));
    const Hits &first = Listen("a"), &second = Listen("b");
    GameObj& coin = Get("coin");
    int taken = 0;
    coin.onHitFunction = [&](GameObj*) {
        ++taken;
        coin.RemovePhysObj();
        PhysicsBase::AddPhysObjAt("ball", 500, 0);
    };
    Tick(2);
    EXPECT_EQ(taken, 1);
    EXPECT_EQ(first.begun, 1);
    EXPECT_EQ(second.begun, 0);
    EXPECT_EQ(CountBodies(), 3u);
}

TEST_F(Contacts, OfABodyLeftBehindNeverReachTheNextUserOfItsSlot) {
    Start(Floor(100) + Obj("ball", "a", 0, 0));
    GameObj* slot = &Get("a");
    slot->RemoveObject();
    Tick();
    ASSERT_EQ(&GameObjects::AddObj(0, 0, 0), slot);
    slot->id = "heir";
    const Hits& hits = Listen("heir");
    Tick(60);
    EXPECT_EQ(hits.begun + hits.ongoing, 0);
}

}  // namespace
