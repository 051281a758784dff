// Listens to the finished sounds as a player hears them: decoded from the files inside the game.
#include <gtest/gtest.h>

#include <algorithm>
#include <numeric>

#include "SoundTable.h"
#include "platform/EmbeddedFiles.h"
#include "studio/Loudness.h"
#include "studio/OggFile.h"

namespace {

Stereo Decode(const Sound& sound) {
    return DecodeOgg(FindFile(EmbeddedSounds(), std::string(sound.name) + ".ogg").bytes);
}

// How far the sound leaps from its last frame to its first, measured in the steps that it usually takes.
double GetSeamJump(const Samples& side) {
    double squares = 0;
    for (size_t i = 1; i < side.size(); ++i) squares += std::pow(side[i] - side[i - 1], 2);
    return std::fabs(side.front() - side.back()) / std::sqrt(squares / double(side.size()));
}

const Sound& Find(std::string_view name) {
    return *std::ranges::find(GetSounds(), name, &Sound::name);
}

double GetEnergy(const Stereo& sound, double from, double to) {
    double energy = 0;
    for (size_t i = ToFrames(from); i < std::min(ToFrames(to), sound.Frames()); ++i)
        energy += std::pow(sound.left[i], 2) + std::pow(sound.right[i], 2);
    return energy;
}

// In dB, of the thirtieth of a second that is the loudest: a blow is as loud as its first moment.
double GetLoudestBlow(const Stereo& sound) {
    constexpr double moment = 1 / 30.0;
    double most = 0;
    for (double at = 0; at < sound.Seconds(); at += moment / 4)
        most = std::max(most, GetEnergy(sound, at, at + moment));
    return 10 * std::log10(most / 2 / double(ToFrames(moment)));
}

}  // namespace

TEST(SoundFiles, AreAllInTheGameAndNothingElse) {
    EXPECT_EQ(EmbeddedSounds().size(), GetSounds().size());
    for (const Sound& sound : GetSounds()) EXPECT_NO_THROW(Decode(sound)) << sound.name;
}

TEST(SoundFiles, AreAsLoudAsTheirPlaceInTheMixWants) {
    for (const Sound& sound : GetSounds()) {
        const Stereo recording = Decode(sound);
        EXPECT_NEAR(sound.Measure(recording), sound.lufs, 1) << sound.name;
        EXPECT_LT(GetPeakDb(recording), -1) << sound.name;
    }
}

TEST(SoundFiles, LoopWithoutAClick) {
    for (const Sound& sound : GetSounds()) {
        if (!sound.isLoop) continue;
        const Stereo recording = Decode(sound);
        EXPECT_LT(GetSeamJump(recording.left), 3) << sound.name;
        EXPECT_LT(GetSeamJump(recording.right), 3) << sound.name;
    }
}

TEST(SoundFiles, SwingAroundTheirMiddle) {
    for (const Sound& sound : GetSounds()) {
        const Stereo recording = Decode(sound);
        for (const Samples* side : {&recording.left, &recording.right}) {
            const double offset = std::accumulate(side->begin(), side->end(), 0.0) / double(side->size());
            EXPECT_LT(std::fabs(offset), 0.001) << sound.name;
        }
    }
}

// The tunes at the end of a race fade in during a third of a second, and 2 seconds later so does the next
// music.
TEST(SoundFiles, SayAllThatMattersBeforeTheNextMusic) {
    for (const char* name : {"stinger_win", "stinger_fail"}) {
        const Stereo tune = Decode(Find(name));
        const double all = GetEnergy(tune, 0, tune.Seconds());
        EXPECT_LT(GetEnergy(tune, 0, 0.3) / all, 0.1) << name;
        EXPECT_LT(GetEnergy(tune, 2, tune.Seconds()) / all, 0.05) << name;
        EXPECT_LT(tune.Seconds(), 2.5) << name;
    }
}

TEST(SoundFiles, MakeTheCrashTheLoudestBlowOnTheRoad) {
    const double crash = GetLoudestBlow(Decode(Find("sfx_explode_01")));
    for (const Sound& sound : GetSounds()) {
        if (!sound.name.starts_with("car_impact") && !sound.name.starts_with("sfx_hit")) continue;
        EXPECT_LT(GetLoudestBlow(Decode(sound)), crash - 2) << sound.name;
    }
}
