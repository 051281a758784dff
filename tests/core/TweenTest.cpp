#include <gtest/gtest.h>

#include <cmath>

#include "core/Ease.h"
#include "core/Tweener.h"

TEST(Ease, BeginsAtZeroAndEndsAtOne) {
    for (const char* name :
         {"linear", "power_in", "power_out", "power_inout", "spring_in", "spring_out", "spring_inout"}) {
        EXPECT_EQ(Ease::EaseByName(name, 0, 3), 0) << name;
        EXPECT_EQ(Ease::EaseByName(name, 1, 3), 1) << name;
    }
}

TEST(Ease, FollowsItsCurve) {
    struct Case {
        const char* name;
        double t, value, result;
    };
    for (const Case& c : {Case{"Linear", 0.3, 2, 0.3},
                          {"bounce", 0.3, 2, 0.3},
                          {"power_in", 0.5, 2, 0.25},
                          {"power_in", 0.5, 2.5, 0.125},
                          {"power_in", 0.5, -1, 0.5},
                          {"power_out", 0.5, 2, 0.75},
                          {"power_inout", 0.25, 2, 0.125},
                          {"power_inout", 0.75, 2, 0.875},
                          {"spring_out", 0.2, 1, 1.125},
                          {"spring_in", 0.8, 1, -0.125},
                          {"spring_inout", 0.5, 1, 0.5}})
        EXPECT_NEAR(Ease::EaseByName(c.name, c.t, c.value), c.result, 1e-9) << c.name << " " << c.t;
}

TEST(TweenTrack, PlaysItsStepsInTicks) {
    double alpha = 7;
    Tweener tweener;
    TweenTrack& track = tweener.NewTrack(alpha);
    track.Set(0.5);
    track.AddStep_Pause(1);
    track.AddStep(0.5, 1, 5, "linear", 1);
    for (int i = 0; i < 60; ++i) {
        EXPECT_FALSE(tweener.Update());
        EXPECT_EQ(alpha, 0.5);
    }
    for (int i = 1; i < 300; ++i) ASSERT_FALSE(tweener.Update()) << i;
    EXPECT_LT(alpha, 1);
    EXPECT_TRUE(tweener.Update());
    EXPECT_EQ(alpha, 1);
    alpha = 3;
    EXPECT_TRUE(tweener.Update());
    EXPECT_EQ(alpha, 3);  // a track that is done leaves it alone
}

TEST(TweenTrack, WithoutLengthIsAtItsEndAtOnce) {
    double x = 0;
    TweenTrack track(x);
    track.AddStep(1, 2, 0, "power_in", 2);
    EXPECT_TRUE(track.Update());
    EXPECT_EQ(x, 2);
}

TEST(Tweener, IsDoneWithItsLongestTrack) {
    double x = 0, y = 0;
    Tweener tweener;
    EXPECT_TRUE(tweener.Update());
    tweener.NewTrack(x).AddStep_Set(5, 0.1);
    tweener.NewTrack(y).AddStep(0, 1, 0.2, "linear", 1);
    int updates = 1;
    while (!tweener.Update()) ++updates;
    EXPECT_EQ(updates, 12);
}
