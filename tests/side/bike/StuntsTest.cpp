#include "BikeScene.h"

namespace {

using Names = std::vector<std::string>;

// Feeds the tracker by hand, without ticks of the world.
class StuntTracking : public BikeScene {
protected:
    StuntTracking() {
        StartRiding();
        stunts.Reset();
        Bike().dir = 0;
    }

    void Pass(int ticks, bool rear, bool front) {
        for (int i = 0; i < ticks; ++i) {
            if (rear) stunts.RearWheelDown(false);
            if (front) stunts.FrontWheelDown(false);
            stunts.Update(Player());
            stunts.UpdateWheels(Player());
            stunts.UpdateCombos(Player());
            Bike().oldDir = Bike().dir;
        }
    }

    // In the air, too fast to count as flying upside down.
    void TurnTo(double angle) {
        while (Bike().dir != angle) {
            Bike().oldDir = std::exchange(Bike().dir, Utils::MoveNumberAtoB(Bike().dir, angle, 0.2));
            Pass(1, false, false);
        }
    }

    Stunts stunts;
};

}  // namespace

TEST_F(StuntTracking, RollsChainUntilAWheelTouches) {
    TurnTo(12.5);
    EXPECT_EQ(stunts.combo, (Names{"forward_roll", "forward_roll"}));
    EXPECT_EQ(stunts.highestFrontMultiRoll, 2);
    EXPECT_EQ(GameVars::levelCash, 100);
    TurnTo(6.3);
    EXPECT_EQ(stunts.totalStunts, 2);

    Pass(1, true, false);
    TurnTo(0);
    EXPECT_EQ(stunts.levelBackRolls, 1);
    EXPECT_EQ(stunts.multiRollCount, 1);
    EXPECT_EQ(stunts.highestMultiRoll, 2);
}

TEST_F(StuntTracking, RockingAboutUpsideDownIsOneRollAndAnInvert) {
    for (int i = 0; i < 5; ++i) {
        TurnTo(3.6);
        TurnTo(2.7);
    }
    TurnTo(0);
    EXPECT_EQ(stunts.combo, (Names{"forward_roll", "invert"}));
    EXPECT_GT(stunts.bestUpsideDownTime, 30);
}

TEST_F(StuntTracking, ALandingIsPerfectWhenBothWheelsTouchTogether) {
    for (const auto& [stepsBetween, isPerfect] : {std::pair{1, true}, {2, false}}) {
        Pass(120, true, true);
        TurnTo(Bike().dir + 6.28);
        stunts.RearWheelDown(true);
        Pass(stepsBetween, true, false);
        stunts.FrontWheelDown(true);
        EXPECT_EQ(stunts.combo,
                  (isPerfect ? Names{"forward_roll", "perfect_landing"} : Names{"forward_roll"}));
    }
}

TEST_F(StuntTracking, ShortWheeliesAddUp) {
    constexpr int stillDown = 13;  // ticks after a wheel's last touch
    Pass(1, true, true);
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(stunts.totalStunts, 0);
        Pass(stillDown + 20, true, false);
        Pass(1, true, true);
    }
    EXPECT_EQ(stunts.bestRearWheelieTime, 40);
    Pass(stillDown + 31, false, true);
    Pass(1, true, true);
    EXPECT_EQ(stunts.combo, (Names{"rear_wheelie", "front_wheelie"}));
}
