// People and animals: a buzz from the throat, shaped by the mouth.
#include "Recipes.h"

#include <array>

#include "effects/Materials.h"
#include "studio/Rooms.h"
#include "synth/Filters.h"

namespace {

// The resonances of the mouth; the first two make the vowel.
using Vowel = std::array<double, 4>;

constexpr Vowel ah = {780, 1250, 2650, 3600};
constexpr Vowel oh = {520, 920, 2500, 3500};
constexpr Vowel eh = {620, 1750, 2600, 3700};
constexpr Vowel cowShut = {190, 520, 1300, 2300};
constexpr Vowel cowOpen = {420, 860, 1700, 2700};

// Buzz and breath pass side by side through four resonances, whose sum is the voice. The waves and
// filters carry their state from one sample to the next, so Next must be called once for each
// sample, in order, and each cry needs a Voice of its own.
class Voice {
public:
    explicit Voice(uint32_t seed) : noise(seed) {}

    // `roughness` makes every wave of the throat differ from the last.
    double Next(double hz, const Vowel& from, const Vowel& to, double opening, double breath,
                double roughness) {
        // Smoothed noise drifts slowly instead of hissing. It is also much weaker, hence the
        // factor 14 below: with roughness 0.1 and a shake of 0.05 the pitch rises by 7 percent.
        shake += 0.004 * (noise.Next() - shake);
        const double buzz = cords.Pulse(hz * (1 + 14 * roughness * shake), 0.18);
        // Breath joins after the soft filter, so it keeps the brightness that the buzz loses.
        const double source = soft.Low(buzz) + breath * noise.Next();
        double sum = 0;
        for (size_t i = 0; i < 4; ++i) {
            mouth[i].Tune(Mix(from[i], to[i], opening), 6 + 2 * double(i));
            sum += mouth[i].Band(source) * loudness[i];
        }
        return sum;
    }

private:
    static constexpr std::array<double, 4> loudness = {1, 0.7, 0.45, 0.3};
    Noise noise;
    Wave cords;
    double shake = 0;
    Filter soft{2400, 0.6};
    std::array<Filter, 4> mouth;
};

// The result is exactly as long as the voice, so the echo is heard under it and is cut by the fade
// at the end.
Stereo InOpenAir(const Samples& voice, double roomSeconds, double room) {
    Stereo sound(voice.size());
    Add(sound, voice, 0, 1);
    Add(sound, Reverb(sound, roomSeconds, 3500, 0.04), 0, room);
    FadeEnds(sound, 0.002, 0.1);
    return sound;
}

}  // namespace

Stereo CowMoo() {
    Voice cow(600);
    const double length = 1.7;
    const Samples moo = Make(length, [&](double t) {
        const double way = t / length;
        // The pitch starts at 118 Hz, peaks near 170 Hz a little after a third of the way, and
        // sinks to 92 Hz. The mouth starts to open at 0.12 of the way, is fully open from 0.37 to
        // 0.6, and shuts at the end.
        const double hz = 118 + 62 * std::sin(pi * std::pow(way, 0.7)) - 26 * way;
        const double opening = std::clamp((way - 0.12) * 4, 0.0, 1.0) * std::clamp((1 - way) * 2.5, 0.0, 1.0);
        return cow.Next(hz, cowShut, cowOpen, opening, 0.07, 0.05) * Plateau(t, 0.1, 0.4, length) *
               (0.35 + 0.65 * opening);
    });
    return InOpenAir(moo, 0.8, 0.06);
}

// Falls away from the listener: lower, duller and fainter.
Stereo FallingScream(int variant) {
    constexpr std::array<double, 4> pitch = {390, 330, 450, 300};
    constexpr std::array<Vowel, 4> vowels = {ah, oh, eh, ah};
    // Variants count from 1, and the fifth takes the pitch and vowel of the first again, but with
    // another seed and 0.6 s more length.
    const size_t which = size_t(variant - 1) % 4;
    const double length = 1.5 + 0.15 * variant;
    Voice man(uint32_t(610 + variant));
    Sine tremble;
    Filter distance;
    const Samples scream = Make(length, [&](double t) {
        const double way = t / length;
        // The pitch leaps from 0.85 to about 1.15 times its base within 0.12 s, then drops ever
        // faster to 0.65: 390 Hz ends near 254 Hz.
        const double hz = pitch[which] * (0.85 + 0.3 * std::min(1.0, t / 0.12) - 0.5 * way * way) *
                          (1 + 0.02 * tremble.Next(7));
        distance.Tune(7000 - 5400 * way, 0.7);
        const double voice = man.Next(hz, eh, vowels[which], std::min(1.0, t / 0.15), 0.12, 0.1);
        return distance.Low(std::tanh(3 * voice)) * Plateau(t, 0.03, length * 0.6, length);
    });
    return InOpenAir(scream, 1.6, 0.12);
}

Stereo FallingAway() {
    Stereo sound = Whoosh(1.4, 1800, 220, 620);
    Add(sound, Thump(48, 0.3), 1.05, 0.5);
    FadeEnds(sound, 0.01, 0.1);
    return sound;
}

Stereo ManGrunt() {
    Voice man(630);
    const Samples grunt = Make(0.4, [&](double t) {
        return std::tanh(2 * man.Next(210 - 230 * t, ah, oh, t / 0.4, 0.2, 0.15)) * Strike(t, 0.015, 0.42);
    });
    Stereo sound = InOpenAir(grunt, 0.6, 0.05);
    // Added after the echo was made, so the blow itself stays dry.
    Add(sound, Thump(80, 0.12), 0, 0.5);
    return sound;
}

Stereo BirdSquawk() {
    Voice bird(640);
    const Samples squawk = Make(0.55, [&](double t) {
        // Two cries in one: the clock starts again at 0.24 s. The first lasts 0.19 s, which leaves
        // a gap of 0.05 s before the longer second one.
        const double call = t < 0.24 ? t : t - 0.24;
        const double hz = 950 + 500 * std::sin(pi * std::min(1.0, call / 0.2));
        return std::tanh(3 * bird.Next(hz, {1500, 2900, 4300, 6000}, {2100, 3400, 4800, 6600}, call / 0.3,
                                       0.25, 0.3)) *
               Plateau(call, 0.012, 0.08, t < 0.24 ? 0.19 : 0.3);
    });
    return InOpenAir(squawk, 0.8, 0.06);
}

Stereo BirdWings() {
    Stereo sound(ToFrames(1.1));
    // Beats of 0.1 s follow each other every 0.105 s, higher and fainter as the bird gets away:
    // the ninth starts at 0.86 s with gain 0.2.
    for (int beat = 0; beat < 9; ++beat)
        Add(sound, Whoosh(0.1, 500 + 40 * beat, 1500, uint32_t(650 + beat)), 0.02 + beat * 0.105,
            1 - 0.1 * beat);
    return sound;
}
