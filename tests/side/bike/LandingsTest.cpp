/*
 * Tells landings from mere rolling by the sound, dust and shaking they cause. Sound goes to a
 * recording device, and Listen takes what has come since its last call, so a test calls it once to
 * drop the past and again to judge. RideToHill builds the ground, gets the bike up to speed and
 * clears these traces; RideTo and FallToGround then advance the game.
 */
#include <numbers>

#include "AudioPackage/Audio.h"
#include "BikeScene.h"
#include "platform/SoundDevice.h"

namespace {

class Landings : public BikeScene {
protected:
    Landings() {
        SoundDevice::OpenForRecording();
        Audio::InitOnce();
    }
    ~Landings() override { SoundDevice::Close(); }

    // At full speed to the top of a hill at x 0, which ends at 1200 and begins and ends level.
    static void RideToHill(double height, const Text& ground = "poly_collide_1") {
        Text points = "-1000,300";
        // Half a cosine wave, level at both ends so that no kink throws the bike up. With a height
        // of 200, y is 300 at x 0, 400 at 600 and 500 at 1200.
        for (int x = 0; x <= 1200; x += 40)
            points += "," + NumberToText(x) + "," +
                      NumberToText(300 + height * (1 - std::cos(std::numbers::pi * x / 1200)) / 2);
        const Text low = NumberToText(300 + height), deep = NumberToText(600 + height);
        // An earlier ride in the same test leaves this key held, and the bike should settle first.
        Release(up);
        Start(Line(ground, points + ",5000," + low + ",5000," + deep + ",-1000," + deep) +
              Obj("player_marker", "marker", -600, 265));
        Tick(60);
        GameVars::canStart = true;
        Hold(up);
        RideTo(0);
        Game::shakeTimer = 0;
        Particles::Reset();
        Listen();
    }
    static void RideTo(double x) {
        for (int tick = 0; tick < 300 && Bike().xpos < x; ++tick) Tick();
        ASSERT_GE(Bike().xpos, x);
    }
    static void FallToGround() {
        for (int tick = 0; tick < 300 && Player().wheelHitFloorTimer == 0; ++tick) Tick();
    }

    // The loudest of what has begun to sound since the last time.
    static double Listen() { return std::ranges::max(SoundDevice::Record(44100)); }
};

}  // namespace

TEST_F(Landings, RollingDownAHillIsNone) {
    for (const char* ground : {"poly_collide_1", "poly_collide_mud", "poly_collide_ice"})
        for (const double height : {200, 500, 800}) {
            SCOPED_TRACE(testing::Message() << ground << " " << height);
            RideToHill(height, ground);
            double fastest = 0;
            for (int x = 0; x < 1200; x += 100) {
                RideTo(x);
                fastest = std::max(fastest, Velocity().y);
                ASSERT_EQ(Listen(), 0) << x;
                ASSERT_LT(Particles::CountActive(), 10) << x;
            }
            // Shows that the bike came down fast, so the silence isn't that of a slow ride.
            EXPECT_GT(fastest, 0.8 * height);
            EXPECT_EQ(Game::shakeTimer, 0);
        }
}

TEST_F(Landings, AreHeardAfterAJumpDownhillAndAfterTheShortestHop) {
    RideToHill(300);
    RideTo(300);
    Tap(jump);
    Tick(20);
    // Drops the sounds of the jump itself.
    Listen();
    FallToGround();
    EXPECT_GT(Listen(), 0.1);

    RideTo(1600);
    Listen();
    // This is level ground, past the hill's end at 1200. Lifted by 10 and thrown down at 400, the
    // bike is airborne for just a moment.
    Move({0, -10});
    for (GameObj* part : {&Bike(), Player().bikeWheels[0], Player().bikeWheels[1]})
        part->GetBody().AddVelocity({0, 400});
    Tick(3);
    EXPECT_GT(Listen(), 0.1);
}

TEST_F(Landings, OnTheSeamOfTwoPiecesRaiseTheDustOfOne) {
    const auto land = [](const Text& ground) {
        Start(ground + Obj("player_marker", "marker", 0, 0));
        GameVars::canStart = true;
        Particles::Reset();
        FallToGround();
        return Particles::CountActive();
    };
    const int whole = land(Floor(300));
    // The bike has a wheel 44 behind its middle, so with the marker at 0 that wheel comes down on
    // the seam.
    EXPECT_EQ(land(Line("poly_collide_1", "-1000,300,-44,300,-44,400,-1000,400") +
                   Line("poly_collide_1", "-44,300,2000,300,2000,400,-44,400")),
              whole);
}
