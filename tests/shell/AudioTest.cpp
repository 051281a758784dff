// What is heard: every test records the game's sound and measures it.
#include "AudioPackage/Audio.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <numbers>

#include "LoopbackServer.h"
#include "TemporaryFolder.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"
#include "platform/SoundDevice.h"
#include "platform/dialogs/FileDialog.h"
#include "shell/Game.h"

namespace {

constexpr int framesPerTick = Mixer::rate / 60;
constexpr double amplitude = 0.5;  // of the test tones

// Whole waves of 441 Hz on one side or on both.
std::shared_ptr<const SoundClip> MakeTone(bool left, bool right, int waves = 10) {
    auto clip = std::make_shared<SoundClip>();
    for (int i = 0; i < waves * 100; ++i) {
        const auto sample =
            int16_t(std::lround(amplitude * 32767 * std::sin(i * 2 * std::numbers::pi / 100)));
        clip->samples.push_back(left ? sample : 0);
        clip->samples.push_back(right ? sample : 0);
    }
    return clip;
}

// How loud each side is, where 1 stands for a test tone at full volume.
struct Loudness {
    double left = 0, right = 0;
};

Loudness Measure(const std::vector<float>& stereo) {
    Loudness loudness;
    for (size_t i = 0; i < stereo.size(); i += 2) {
        loudness.left = std::max(loudness.left, std::abs(stereo[i]) / amplitude);
        loudness.right = std::max(loudness.right, std::abs(stereo[i + 1]) / amplitude);
    }
    return loudness;
}

// A tenth of a second of one steady level, as an MPEG file: layer 1, one channel, 32,000 frames a second.
std::string MakeMpegFile() {
    std::string frame(48, '\0');
    frame.replace(0, 5, "\xFF\xFF\x18\xC0\x10");  // the header, and two bits a sample for the lowest band
    frame.replace(20, 4, "\x1A\xAA\xAA\xA8");     // its scale and its twelve samples
    std::string file;
    for (int i = 0; i < 8; ++i) file += frame;
    return file;
}

class AudioTest : public testing::Test {
protected:
    void SetUp() override {
        SoundDevice::OpenForRecording();
        Audio::InitOnce();
        Audio::soundDefs = {{"left", MakeTone(true, false)},
                            {"right", MakeTone(false, true)},
                            {"both", MakeTone(true, true)}};
    }
    void TearDown() override {
        Audio::StopAllSFX();
        Audio::StopAllMusic();
        SoundDevice::Record(1);
    }

    // Lets the game run and returns the loudness of the last tick.
    static Loudness Run(int ticks) {
        Loudness loudness;
        for (int i = 0; i < ticks; ++i) {
            Audio::UpdateOncePerFrame();
            loudness = Measure(SoundDevice::Record(framesPerTick));
        }
        return loudness;
    }
};

}  // namespace

TEST_F(AudioTest, MusicFadesInAndCrossesOver) {
    Audio::PlayMusic("left", 0.8);
    EXPECT_NEAR(Run(10).left, 0.4, 0.01);
    EXPECT_NEAR(Run(11).left, 0.8, 0.01);

    Audio::PlayMusic("right", 0.8);
    const Loudness middle = Run(10);
    EXPECT_NEAR(middle.left, 0.44, 0.01);  // the peak lies at the tick's begin, where the old track is louder
    EXPECT_NEAR(middle.right, 0.4, 0.01);
    const Loudness end = Run(11);
    EXPECT_EQ(end.left, 0);
    EXPECT_NEAR(end.right, 0.8, 0.01);
}

TEST_F(AudioTest, MusicMutedWhileItFadesComesBackAtFullVolume) {
    Audio::PlayMusic("left", 0.8);
    Run(5);
    Audio::ToggleMuteMusic();
    EXPECT_LT(Run(1).left, 0.21);  // the last of it, without a click
    EXPECT_EQ(Run(30).left, 0);
    Audio::ToggleMuteMusic();
    EXPECT_NEAR(Run(2).left, 0.8, 0.01);
}

// A race begins again right behind its finish, where its track gave way to a short one, or while the player
// wants no music, or is away.
TEST_F(AudioTest, TheTrackThatWasAskedForLastIsTheOneThatPlays) {
    struct Case {
        const char* what;
        int ticksSinceTheOther;
        bool muted, away;
    };
    for (const Case& c : {Case{"it fades out", 15, false, false},
                          {"it has faded out", 25, false, false},
                          {"it fades out, muted", 15, true, false},
                          {"it has faded out, muted", 25, true, false},
                          {"muted and away", 15, true, true}}) {
        Audio::PlayMusic("left");
        Run(25);
        if (c.muted) Audio::ToggleMuteMusic();
        Audio::PlayMusic("right", 1, false);
        Run(c.ticksSinceTheOther);
        if (c.away) Audio::PauseEverything();
        for (int i = 0; i < 2; ++i) Audio::PlayMusic("left");  // the second changes nothing
        if (c.away) Audio::UnPauseEverything();
        if (c.muted) {
            EXPECT_EQ(Run(25).left, 0) << c.what;
            Audio::ToggleMuteMusic();
        }
        Run(25);
        const Loudness heard = Run(1);
        EXPECT_NEAR(heard.left, 0.3, 0.01) << c.what;
        EXPECT_EQ(heard.right, 0) << c.what;
        Audio::StopAllMusic();
        Run(1);
    }
}

TEST_F(AudioTest, MusicReturnsWithTheApplication) {
    struct Case {
        const char* what;
        int pauses;
        bool muted;
    };
    for (const Case& c :
         {Case{"left once", 1, false}, {"left twice", 2, false}, {"left while muted", 1, true}}) {
        Audio::PlayMusic("left", 0.3);
        Run(25);
        Audio::PlayMusic("right", 0.3);
        Audio::Loop("both", 1000);
        Run(5);
        if (c.muted) Audio::ToggleMuteMusic();
        for (int i = 0; i < c.pauses; ++i) Audio::PauseEverything();
        Run(1);
        EXPECT_EQ(Run(1).right, 0) << c.what;
        Audio::UnPauseEverything();
        Audio::UnPauseEverything();
        if (c.muted) {
            EXPECT_EQ(Run(30).right, 0) << c.what;
            Audio::ToggleMuteMusic();
        }
        const Loudness back = Run(25);
        EXPECT_EQ(back.left, 0) << c.what;  // neither the old track nor the effect
        EXPECT_NEAR(back.right, 0.3, 0.01) << c.what;
        Audio::StopAllMusic();
        Run(1);
    }
}

TEST_F(AudioTest, ThePitchFollowsTheRateWithoutGapsOrClicks) {
    Audio::StartPitchControlSound("both", 1);
    Run(1);
    for (auto [rate, hertz] :
         std::initializer_list<std::pair<double, double>>{{0.5, 220.5}, {1, 441}, {3.7, 1631.7}, {0, 0}}) {
        Audio::SetSoundPitch("both", rate);
        const std::vector<float> second = SoundDevice::Record(Mixer::rate);
        int waves = 0;
        double steepest = 0;
        for (size_t i = 2; i < second.size(); i += 2) {
            waves += second[i - 2] < 0 && second[i] >= 0;
            steepest = std::max(steepest, double(std::abs(second[i] - second[i - 2])));
        }
        EXPECT_NEAR(waves, hertz, 1) << rate;
        EXPECT_LT(steepest, amplitude * hertz * 2 * std::numbers::pi / Mixer::rate * 1.02 + 1e-9) << rate;
    }
    Audio::ToggleMuteSFX();
    Run(1);
    EXPECT_EQ(Run(1).left, 0);
    Audio::ToggleMuteSFX();
}

TEST_F(AudioTest, LoopsAreFoundByNameAndEndByThemselves) {
    Audio::Loop("left", 4, 0, 1, false);  // 4000 frames: 5.4 ticks
    Audio::Loop("left", 1000);            // plays already
    Audio::SetSoundVolume("left", 0.25);
    Run(2);
    EXPECT_NEAR(Run(1).left, 0.25, 0.01);
    Run(4);
    EXPECT_TRUE(std::ranges::none_of(Audio::activeSounds, &ActiveSoundEffectItem::active));

    Audio::ToggleMuteSFX();
    Audio::Loop("left", 1000);
    Audio::ToggleMuteSFX();
    EXPECT_EQ(Run(2).left, 0);

    Audio::OneShot("both", 0.75);
    const Loudness right = Run(1);
    EXPECT_NEAR(right.left, 0.25, 0.01);
    EXPECT_NEAR(right.right, 1, 0.01);
    Audio::OneShot("no such sound");
}

TEST_F(AudioTest, MutingSilencesEveryEffectUntilItIsWantedAgain) {
    Audio::soundDefs[0].nativeSound = MakeTone(true, false, 100);  // 13.6 ticks
    Audio::OneShot("left");
    Audio::Loop("right", 1000);
    Run(2);
    Audio::ToggleMuteSFX();
    Run(1);  // the last of them, without a click
    Audio::OneShot("both");
    const Loudness muted = Run(2);
    EXPECT_EQ(muted.left + muted.right, 0);
    Audio::ToggleMuteSFX();
    Run(1);
    const Loudness back = Run(1);
    EXPECT_NEAR(back.left, 1, 0.01);
    EXPECT_NEAR(back.right, 1, 0.01);
    EXPECT_EQ(Run(10).left, 0);  // it went on meanwhile
}

TEST_F(AudioTest, EqualSoundsThatStartTogetherAreOne) {
    for (int i = 0; i < 8; ++i) Audio::OneShot("both", 0, 0.3);
    Audio::OneShot("both", -1, 0.6);
    const Loudness together = Run(1);
    EXPECT_NEAR(together.left, 0.6, 0.01);
    EXPECT_NEAR(together.right, 0.3, 0.01);
    Run(2);

    // One that comes later is heard beside the first.
    Audio::soundDefs[2].nativeSound = MakeTone(true, true, 40);
    Audio::OneShot("both", 0, 0.3);
    SoundDevice::Record(3000);
    Audio::OneShot("both", 0, 0.3);
    EXPECT_NEAR(Run(1).left, 0.6, 0.01);
}

TEST_F(AudioTest, ManySoundsAtOnceAreTurnedDownAndNotBent) {
    Audio::OneShot("both");
    const std::vector<float> alone = SoundDevice::Record(1000);
    EXPECT_NEAR(Measure(alone).left, 1, 0.001);  // quiet sounds stay as they are

    for (int i = 0; i < 8; ++i) Audio::Loop("both", 1, 0, 1, false);
    const std::vector<float> crowd = SoundDevice::Record(1000);
    const float loudest = *std::ranges::max_element(crowd);
    EXPECT_LT(loudest, 0.96);
    EXPECT_GT(loudest, 0.9);
    for (size_t i = 0; i < crowd.size(); ++i)
        EXPECT_NEAR(crowd[i] / loudest, alone[i] / amplitude, 0.05) << i;

    Run(30);
    Audio::OneShot("both");
    EXPECT_NEAR(Run(1).left, 1, 0.01);
}

TEST_F(AudioTest, WhatIsFarOffTheScreenIsHeardLess) {
    GameObj go;
    Game::camera.x = 5000;
    Game::camera.y = 300;
    for (const auto& [x, y, left, right] : {std::tuple{5400, 500, 1., 1.},
                                            {5000, 500, 1., 0.},
                                            {5800, 500, 0., 1.},
                                            {4500, 500, 0.5, 0.},
                                            {5400, -200, 0.5, 0.5},
                                            {7800, 500, 0., 0.},
                                            {0, 0, 0., 0.}}) {
        go.xpos = x;
        go.ypos = y;
        go.SFX_OneShot("both");
        const Loudness heard = Run(1);
        EXPECT_NEAR(heard.left, left, 0.01) << x << ' ' << y;
        EXPECT_NEAR(heard.right, right, 0.01) << x << ' ' << y;
        Run(2);
    }
    Game::camera.Reset();
}

// Music is decoded while it plays. It must sound like the same file decoded at once, also where it begins
// again.
TEST(Music, LoopsWithoutAGap) {
    const auto file = FindFile(EmbeddedSounds(), "sfx_fire_loop.ogg").bytes;
    const auto decoded = SoundClip::FromOgg(file);
    ASSERT_TRUE(decoded);
    const auto streamed = std::make_shared<SoundClip>();
    streamed->music = file;

    Mixer one, other;
    one.Play(decoded, 3, 1, 0);
    other.Play(streamed, 3, 1, 0);
    std::vector<float> expected(decoded->Frames() * 5), heard(expected.size());  // two and a half times
    one.Mix(expected);
    other.Mix(heard);
    double difference = 0;
    for (size_t i = 0; i < heard.size(); ++i)
        difference = std::max(difference, double(std::abs(heard[i] - expected[i])));
    EXPECT_LT(difference, 0.001);
}

TEST_F(AudioTest, StartsTheMusicThatWasAskedForWhileThePlayerWasAway) {
    Audio::PlayMusic("left");
    Run(30);
    Audio::PauseEverything();
    Audio::PlayMusic("right");
    EXPECT_EQ(Run(30).right, 0);
    Audio::UnPauseEverything();
    const Loudness loudness = Run(30);
    EXPECT_EQ(loudness.left, 0);
    EXPECT_NEAR(loudness.right, 0.3, 0.01);
}

TEST_F(AudioTest, IsSilentWhileThePlayerIsAway) {
    Audio::OneShot("left");
    Audio::OneShot("right", 0, 0.5);
    Audio::PauseEverything();
    Run(1);  // the last of them, without a click
    EXPECT_EQ(Run(1).left + Run(1).right, 0);
    Audio::OneShot("both");
    Audio::Loop("left", 1000);
    Audio::StartPitchControlSound("right", 1);
    EXPECT_EQ(Run(1).left + Run(1).right, 0);
    Audio::UnPauseEverything();
    EXPECT_EQ(Run(1).left + Run(1).right, 0);
    Audio::OneShot("both");
    EXPECT_NEAR(Run(1).left, 1, 0.01);
}

TEST_F(AudioTest, MutesTheSlotsOfOneKind) {
    Audio::PlayMusic("left");
    Audio::Loop("right", 1000);
    Audio::MuteAll(true);
    EXPECT_EQ(Run(30).left, 0);
    EXPECT_NEAR(Run(1).right, 1, 0.01);
    Audio::UnMuteAll(true);
    EXPECT_NEAR(Run(2).left, 0.3, 0.01);
}

TEST_F(AudioTest, StartsAnEngineAgainUntilItIsStopped) {
    PitchControl engine(MakeTone(true, true));
    engine.SetVolume(0.5);
    engine.StartAgain();
    EXPECT_NEAR(Run(3).left, 0.5, 0.01);
    engine.Stop();
    engine.StartAgain();
    EXPECT_EQ(Run(3).left, 0);
}

TEST_F(AudioTest, AnEngineThatIsStartedAgainGoesOnWhereItWas) {
    auto silentAtFirst = std::make_shared<SoundClip>();
    silentAtFirst->samples.assign(10 * framesPerTick * 2, int16_t(amplitude * 32767));
    std::fill_n(silentAtFirst->samples.begin(), 4 * framesPerTick * 2, int16_t(0));
    PitchControl engine(silentAtFirst);
    engine.SetVolume(1);
    Run(5);
    engine.StartAgain();
    EXPECT_NEAR(Run(3).left, 1, 0.01);
}

TEST_F(AudioTest, PlaysThePlayersOwnFileInPlaceOfTheMusic) {
    const TemporaryFolder folder;
    const auto choose = [&](const std::string& bytes) {
        Files::Write(folder / "song.mp3", bytes);
        FileDialog::user = [&](const std::string&) { return folder / "song.mp3"; };
        bool done = false;
        Audio::PlayLocalFile([&] { done = true; });
        ASSERT_TRUE(PassFramesUntil([&] { return done; }));
    };
    Audio::PlayMusic("left");
    choose("These are the words of a song.");
    EXPECT_FALSE(Audio::playingLocalFile);
    EXPECT_NEAR(Run(30).left, 0.3, 0.01);

    choose(MakeMpegFile());
    Audio::PlayMusic("right");
    Audio::PauseEverything();
    Audio::UnPauseEverything();
    const Loudness own = Run(60);  // ten times its length
    EXPECT_GT(own.left, 0.1);
    EXPECT_EQ(own.left, own.right);

    Audio::DontPlayLocalAnyMore();
    Audio::PlayMusic("right");
    EXPECT_EQ(Run(30).left, 0);
    EXPECT_NEAR(Run(1).right, 0.3, 0.01);
}
