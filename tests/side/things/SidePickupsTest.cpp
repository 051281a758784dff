/*
 * Gives a bike cash, boost, time and tutorial pickups and checks what each one changes. Rewards
 * land in global or player counters, so most checks compare a counter before and after a touch.
 * Pickups are laid onto the bike, ridden into or touched by a direct call.
 */
#include "side/things/ThingScene.h"

using SidePickups = ThingScene;

TEST_F(SidePickups, CashPaysMoreInAChainAndLessAfterAPause) {
    StartRiding();
    // The rows form one chain and depend on their order: pay climbs from 10 to 30 and 60, stays at
    // 60, and drops to 10 after a pause of 70.
    for (auto [pause, pay] : {std::pair{0, 10}, {30, 30}, {30, 60}, {30, 60}, {70, 10}}) {
        Tick(pause);
        const int before = GameVars::levelCash;
        Add("pickup_cash", Bike().xpos, Bike().ypos);
        Tick(3);
        EXPECT_EQ(GameVars::levelCash - before, pay);
    }
    EXPECT_EQ(GameVars::numCashPickups, 5);
    EXPECT_EQ(GameVars::totalCashPickups, 5);
}

TEST_F(SidePickups, NitroHasNoBodyUntilTheBikeIsNearAndThenBurns) {
    StartRiding(Obj("pickup_boost", "nitro", 600, 260));
    EXPECT_FALSE(Get("nitro").GetBody().GetSpace());
    Hold(up);
    ASSERT_GT(TicksUntilGone("pickup_boost"), 0);
    Tick();
    EXPECT_GT(Player().extraTopSpeedTimer, 120);

    Add("pickup_boost", Bike().xpos, Bike().ypos);  // waits for the first to burn down
    // The argument is read once, before the first tick, so this waits just as long as the first
    // boost has left. What is on the timer afterwards comes from the second bottle.
    Tick(Player().extraTopSpeedTimer);
    EXPECT_GT(Player().extraTopSpeedTimer, 60);
}

TEST_F(SidePickups, AChestThrowsFiveWatchesThatCountOnlyAfterHalfASecond) {
    StartRiding();
    Touch(Add("pickup_chest", 400, 200));
    ASSERT_EQ(CountOfDefinition("pickup_time_movable"), 5);
    GameObj& watch = *All("pickup_time_movable").front();
    EXPECT_GT(watch.GetBodyLinearVelocity(0).x, 100);
    EXPECT_LT(watch.GetBodyLinearVelocity(0).y, -100);

    const auto gainOfTouch = [&] {
        const int before = GameVars::bombTimer;
        Touch(watch);
        return GameVars::bombTimer - before;
    };
    Tick(29);
    // A touch that comes too early must not use up the watch, since the same one has to pay a tick
    // later.
    EXPECT_EQ(gainOfTouch(), 0);
    Tick();
    const int objects = GameObjects::CountActive();
    EXPECT_EQ(gainOfTouch(), 60);
    EXPECT_EQ(gainOfTouch(), 0);
    EXPECT_EQ(GameObjects::CountActive(), objects + 1) << "the popup";
    Tick(90);
    // The popup has gone again and so has the watch, hence one less than before the touch.
    EXPECT_EQ(GameObjects::CountActive(), objects - 1);
}

TEST_F(SidePickups, ABoostBombLeavesOneBottleWhereItLandsAhead) {
    StartRiding();
    Add("boostbomb", Bike().xpos, Bike().ypos);
    ASSERT_GT(TicksUntilGone("boostbomb"), 50);
    Tick(30);
    ASSERT_EQ(CountOfDefinition("pickup_boost"), 1);
    EXPECT_GT(All("pickup_boost")[0]->xpos, 180);
    EXPECT_NEAR(All("pickup_boost")[0]->ypos, 258, 15);
}

TEST_F(SidePickups, TheTutorialShowsOnce) {
    StartRiding(Obj("pickup_tutorial", "hint", 0, 260));
    EXPECT_TRUE(GameVars::showingIngameTutorial);
    // Cleared by hand, so that a second showing would set it again.
    GameVars::showingIngameTutorial = false;
    Touch(Get("hint"));
    EXPECT_FALSE(GameVars::showingIngameTutorial);
}

TEST_F(SidePickups, TheTutorialEndsWithAJumpOrBehindWhatAsksForOne) {
    const auto start = [] { StartRiding(Obj("pickup_tutorial", "hint", 0, 260, "help_distance=300")); };
    start();
    Tap(jump);
    EXPECT_FALSE(GameVars::showingIngameTutorial);

    start();
    Hold(down);
    Tick(60);
    Release(down);
    EXPECT_TRUE(GameVars::showingIngameTutorial) << "who takes a run-up still needs it";
    Hold(up);
    TicksUntil([] { return !GameVars::showingIngameTutorial; });
    EXPECT_NEAR(Bike().xpos, 300, 11);
}
