// Hits by distance alone.
#include <gtest/gtest.h>

#include "objects/Collision.h"
#include "objects/GameObjects.h"

namespace {

class CollisionPasses : public testing::Test {
protected:
    void SetUp() override { GameObjects::InitOnce(10); }

    static GameObj& Add(const char* name, double x) {
        GameObj& go = GameObjects::AddObj(x, 0, 0);
        go.name = name;
        return go;
    }

    // An object that notes its x when it is hit.
    GameObj& AddTarget(double x) {
        GameObj& go = Add("target", x);
        go.radius = 5;
        // The target's x serves as its label, so hits tells which targets were struck and in what
        // order.
        go.onHitFunction = [this, x](GameObj*) { hits.push_back(x); };
        return go;
    }

    std::vector<double> hits;
};

}  // namespace

TEST_F(CollisionPasses, PlayersPickUpWhatIsNearAndStillThere) {
    Add("bug", 0);
    // With a radius of 5, 14 is within reach and 15 is just outside it.
    for (double x : {14, 15}) AddTarget(x).colFlag_canBePickedUp = true;
    AddTarget(1);
    GameObj& gone = AddTarget(2);
    gone.colFlag_canBePickedUp = true;
    // A removed object stays in the pool until KillObjects runs, so the pass itself has to leave
    // it out.
    gone.RemoveObject();
    Collision::PlayerPickupCollision();
    EXPECT_EQ(hits, std::vector<double>{14});
}

TEST_F(CollisionPasses, BallsHitWhatWaitsForThem) {
    Add("ball", 0).colFlag_isBall = true;
    for (double x : {24, 25}) AddTarget(x).colFlag_isGoPhysObj = true;
    AddTarget(1);
    // The ball pass works on lists, so they must be made after the objects and their flags are
    // set.
    Collision::MakeLists();
    Collision::ProjectileGoPhysObjCollision();
    EXPECT_EQ(hits, std::vector<double>{24});
}

TEST_F(CollisionPasses, ATwoWaySwitchIsPressedAgainOnlyAfterThePlayerHasLeftIt) {
    GameObj& player = Add("bug", 0);
    for (double x : {0, 20}) {
        GameObj& go = Add("switch", x);
        go.switchType = "2way";
        go.doSwitchFunction = [this, x] {
            hits.push_back(x);
            return true;
        };
    }
    // At 10 both switches are pressed; staying there does nothing. At 30 the player has left the
    // one at 0 but is still on the one at 20, so the return to 10 presses only the first.
    for (double x : {10, 10, 30, 10}) {
        player.xpos = x;
        Collision::PlayerSwitchCollision();
    }
    EXPECT_EQ(hits, (std::vector<double>{0, 20, 0}));
}
