// Listens to the finished sounds as a player hears them: decoded from the files inside the game.
#include <gtest/gtest.h>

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
