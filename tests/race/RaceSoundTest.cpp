// Rides a whole race by script and searches what was heard for each of its sounds.
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <numeric>
#include <sstream>

#include "TemporaryFolder.h"
#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"
#include "platform/Mixer.h"
#include "platform/VorbisStream.h"

namespace {

using Samples = std::vector<float>;  // of both sides together

constexpr size_t frame = Mixer::rate / 30;  // of the display: sounds begin with one
// The share of its own strength at which the music is expected in the mix, both where it is looked
// for and where it is subtracted.
constexpr float musicVolume = 0.3f;

Samples MixSides(std::span<const int16_t> stereo) {
    Samples mixed(stereo.size() / 2);
    // The two values add up as int, so they can't overflow, and the result stays within -1 and 1:
    // 16384 on both sides gives 0.5.
    for (size_t i = 0; i < mixed.size(); ++i) mixed[i] = float(stereo[2 * i] + stereo[2 * i + 1]) / 65536;
    return mixed;
}

Samples Decode(const std::string& name) {
    VorbisStream stream(FindFile(EmbeddedSounds(), name + ".ogg").bytes);
    std::vector<int16_t> stereo(stream.Frames() * 2);
    // What is still to be filled. A read returns frames of two samples, hence the doubled step; a
    // stream that ends early leaves silence behind it.
    std::span<int16_t> rest = stereo;
    while (const size_t frames = rest.empty() ? 0 : stream.Read(rest)) rest = rest.subspan(frames * 2);
    return MixSides(stereo);
}

float Multiply(std::span<const float> a, std::span<const float> b) {
    return std::inner_product(a.begin(), a.end(), b.begin(), 0.f);
}

float GetEnergy(std::span<const float> part) {
    return Multiply(part, part);
}

// Without the lows, in which all loud sounds are alike.
Samples Sharpen(const Samples& sound) {
    Samples sharp(sound.size());
    // The second difference: a steady slope such as 1, 2, 3 gives 3 - 4 + 1 = 0, while a zigzag of
    // 1, -1, 1 gives 4. The first two samples have too few before them and stay 0.
    for (size_t i = 2; i < sound.size(); ++i) sharp[i] = sound[i] - 2 * sound[i - 1] + sound[i - 2];
    return sharp;
}

// How loud one sound is within another, both sharpened; 0 when it isn't there.
float GetVolume(std::span<const float> heard, std::span<const float> sound) {
    const size_t length = std::min(heard.size(), sound.size());
    // Unrelated sounds multiply to about nothing, so with 0.3 of the sound in the mix the product
    // is near 0.3 of its energy, and the quotient near 0.3. The sound must not be silent here, or
    // this divides by zero.
    return Multiply(heard.first(length), sound.first(length)) / GetEnergy(sound.first(length));
}

class RaceSound : public testing::Test {
protected:
    // Three long bends, and oaks close to the left of them.
    static constexpr const char* level = R"(<data><level id="1"><road>
        <block btype="width" z="0" dist="10000" params="width_width=1000"/>
        <block btype="bend" z="1000" dist="2000" params="bend_curve=500"/>
        <block btype="bend" z="4000" dist="1500" params="bend_curve=-800"/>
        <block btype="bend" z="6000" dist="1000" params="bend_curve=250"/>
        <block btype="surface" z="0" dist="10000" params="surface_type=meadow"/>
        <block btype="edge" z="0" dist="10000" params="edge_side=both,edge_type=meadow"/>
        <block btype="billboard" z="0" dist="3000"
               params="bb_type=oak,bb_side=left,bb_freq=20,bb_scale=1,bb_x0=500,bb_x1=500"/>
        <block btype="levelinfo" z="0" dist="10000" params="levelinfo_background=1,level_time_1=70,level_time_2=70"/>
        <obj type="obj_checkpoint_start" x="0" z="250"/><obj type="obj_checkpoint_end" x="0" z="9000"/>
    </road></level></data>)";

    // The bikes are wide, so that nobody passes another without a touch.
    static constexpr const char* script = R"(seed 3
        var col_maxd 1200
        data Levels_Data.xml level.xml
        until screen title
        race 1
        frames 30
        sound race.wav
        trace race.txt bike nitro
        ride on
        frames 400
        ride off
        down UP
        down LEFT
        until bike 80 900
        up LEFT
        ride on
        until bike 90
        frames 45
    )";

    // Runs before each test, so each rides its own race. A failed assertion in here keeps the
    // test's body from running on empty results.
    void SetUp() override {
        const TemporaryFolder folder;
        Files::Write(folder / "script.txt", script);
        Files::Write(folder / "level.xml", level);
        const std::string command =
            "cd " + folder.path + " && " + Files::ProgramFolder() + "pilot script.txt";
        ASSERT_EQ(std::system(command.c_str()), 0);

        constexpr size_t header = 44;
        const std::string file = Files::Read(folder / "race.wav").value();
        std::vector<int16_t> stereo((file.size() - header) / 2);
        std::copy_n(file.data() + header, stereo.size() * 2, reinterpret_cast<char*>(stereo.data()));
        // Measured before the sides are mixed, which could hide a peak that only one of them has.
        // The int in the lambda lets -32768 become 32768.
        loudest = std::abs(*std::ranges::max_element(stereo, {}, [](int x) { return std::abs(x); }));
        heard = MixSides(stereo);
        sharp = Sharpen(heard);

        std::istringstream trace(Files::Read(folder / "race.txt").value());
        double nitro = 0, nitroBefore = 0;
        int bike = 0, bikeBefore = 0, tick = 0;
        for (std::string line; std::getline(trace, line); ++tick, bikeBefore = bike, nitroBefore = nitro) {
            ASSERT_EQ(std::sscanf(line.c_str(), "bike=%d nitro=%lf", &bike, &nitro), 2);
            if (bike == 80 && bikeBefore != bike) crashes.push_back(tick / 2);
            if (nitroBefore == 1 && nitro < 1) ignitions.push_back((tick - 1) / 2);
        }
    }

    // The display frames in which a sound began at full volume.
    std::vector<int> FindStarts(const std::string& name) const {
        constexpr size_t enough = Mixer::rate / 5;
        Samples sound = Sharpen(Decode(name));
        sound.resize(std::min(sound.size(), enough));
        std::vector<int> starts;
        // The bound leaves a full stretch to compare after each start. Volumes between 0.75 and
        // 1.25 pass, so the same sound at half volume isn't listed.
        for (size_t at = 0; at + enough < sharp.size(); at += frame)
            if (std::abs(GetVolume(std::span(sharp).subspan(at), sound) - 1) < 0.25)
                starts.push_back(int(at / frame));
        return starts;
    }

    // The race music, from where the recording begins.
    Samples FindMusic() const {
        const Samples track = Decode("music_ingame1"), sharpTrack = Sharpen(track);
        const std::span<const float> begin = std::span(sharp).first(Mixer::rate);
        size_t best = 0;
        float loudestMatch = 0;
        // The first second heard is laid against the track in steps of a sixtieth of a second, up
        // to five seconds in, so the track has to be longer than that. Without a positive match,
        // best stays 0 and the music is taken from its beginning.
        for (size_t at = 0; at < 5 * Mixer::rate; at += frame / 2) {
            const float volume = GetVolume(begin, std::span(sharpTrack).subspan(at));
            if (volume > loudestMatch) loudestMatch = volume, best = at;
        }
        return {track.begin() + std::ptrdiff_t(best), track.end()};
    }

    int loudest = 0;
    Samples heard, sharp;
    std::vector<int> crashes, ignitions;  // when the game had them, in display frames
};

}  // namespace

TEST_F(RaceSound, HasEveryEventAndNoClipping) {
    EXPECT_LT(loudest, 32700);
    EXPECT_GT(heard.size(), 60 * Mixer::rate);
    EXPECT_GE(crashes.size(), 1);
    EXPECT_GE(ignitions.size(), 1);
    // The lists have to be equal, so a sound that is missing, doubled or one display frame late
    // fails.
    EXPECT_EQ(FindStarts("sfx_explode_01"), crashes);
    EXPECT_EQ(FindStarts("sfx_start_turbo"), ignitions);
}

TEST_F(RaceSound, NeverLosesItsMusicNorDrownsAHitInIt) {
    const Samples music = FindMusic(), sharpMusic = Sharpen(music);
    // Second by second, so that a gap can't hide in an average. Volumes from 0.15 to 0.45 pass,
    // and an unfinished last second is left out.
    for (size_t at = 0; at + Mixer::rate < heard.size(); at += Mixer::rate)
        EXPECT_NEAR(GetVolume(std::span(sharp).subspan(at, Mixer::rate), std::span(sharpMusic).subspan(at)),
                    musicVolume, 0.15)
            << at / Mixer::rate << " s";

    // What isn't music, compared with it, in dB, over a third of a second.
    const auto getLead = [&](int moment) {
        constexpr size_t length = 10 * frame;
        const size_t at = size_t(moment) * frame;
        Samples others(length), tune(length);
        for (size_t i = 0; i < length; ++i) {
            tune[i] = musicVolume * music[at + i];
            others[i] = heard[at + i] - tune[i];
        }
        // A lead of 6 dB is about four times the energy, as 10 * log10(4) is 6.02.
        return 10 * std::log10(GetEnergy(others) / GetEnergy(tune));
    };
    for (int crash : crashes) EXPECT_GT(getLead(crash), 6);

    std::vector<int> contacts;
    for (int i = 0; i < 5; ++i)
        std::ranges::copy(FindStarts("car_impact_" + std::to_string(i)), std::back_inserter(contacts));
    // Each contact is measured again 20 frames later, over 10 frames, so 30 have to follow it in
    // the recording.
    std::erase_if(contacts, [&](int contact) { return size_t(contact + 30) * frame > heard.size(); });
    ASSERT_FALSE(contacts.empty());
    std::vector<double> after;
    for (int contact : contacts) {
        EXPECT_GT(getLead(contact), 6);
        after.push_back(getLead(contact + 20));
    }
    // Below 0 dB the music is the louder one again; one such contact is enough.
    EXPECT_LT(std::ranges::min(after), 0);  // some are followed by the next contact, or by nitro
}
