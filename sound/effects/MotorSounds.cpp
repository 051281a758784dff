// Engine, nitro and the knee on the road.
#include "Recipes.h"

#include <algorithm>

namespace {

// One working cycle (two turns of the crank) lasts 40 ms at rate 1: 3,000 rpm.
// The game plays the loop at rates 2 to 4, so it hears 6,000 to 12,000 rpm, and every
// resonance below stands at a third of the pitch that it has in the middle of that range.
constexpr double cycleSeconds = 0.04;
constexpr int cycles = 200;

// An inline four with crank pins at right angles fires unevenly. That gives the growl.
constexpr double firing[4] = {0, 0.375, 0.625, 0.75};
constexpr double cylinderForce[4] = {1, 0.8, 0.92, 0.7};

// Adds to an endless loop: what passes the end goes on at the start.
void AddRound(Samples& loop, const Samples& sound, double seconds, double gain) {
    const size_t start = ToFrames(seconds);
    for (size_t i = 0; i < sound.size(); ++i) loop[(start + i) % loop.size()] += float(sound[i] * gain);
}

// Gas leaving one cylinder: a steep push, a slower pull, and hiss while it rushes.
Samples ExhaustPulse(Noise& noise) {
    const double width = noise.Between(0.0034, 0.0042);
    const double hiss = noise.Between(0.7, 1.1);
    Filter soft(3200, 0.7);
    return Make(0.03, [&](double t) {
        const double push = Strike(t, 0.0003, width * 2.2);
        const double pull = 0.35 * Strike(t - 0.004, 0.004, 0.016) * (t > 0.004);
        return push * (1 + hiss * soft.Low(noise.Next())) - pull;
    });
}

// Air gulped by one cylinder: a short roar behind the tank.
Samples IntakeGulp(Noise& noise) {
    Filter throat(230, 2.2);
    return Make(0.018, [&](double t) { return throat.Band(noise.Next()) * Strike(t, 0.004, 0.016); });
}

Samples ValveTick(Noise& noise) {
    Filter lid(2300, 3);
    return Make(0.004, [&](double t) { return lid.Band(noise.Next()) * Decay(t, 0.003); });
}

Samples Strokes(Samples (*stroke)(Noise&), double offset, double unevenness, uint32_t seed) {
    Noise noise(seed);
    Samples loop(ToFrames(cycleSeconds * cycles));
    for (int cycle = 0; cycle < cycles; ++cycle)
        for (int cylinder = 0; cylinder < 4; ++cylinder) {
            const double early = noise.Between(-0.00012, 0.00012);
            const double at = (cycle + firing[cylinder] + offset) * cycleSeconds + early + 0.001;
            const double force = cylinderForce[cylinder] * (1 + noise.Between(-unevenness, unevenness));
            AddRound(loop, stroke(noise), at, force);
        }
    return loop;
}

// The pipe throws the pulses back upside down. Half a cycle long, it strengthens
// just those overtones that the uneven firing makes.
struct ExhaustPipe {
    Delay pipe{0.03};
    Equaliser wall = Equaliser::LowPass(900);

    double Next(double x) {
        const double y = x - 0.3 * wall.Next(pipe.Read(cycleSeconds / 2 * sampleRate));
        pipe.Write(y);
        return y;
    }
};

void ShapeExhaust(Stereo& loop) {
    ApplyBoth(loop, ExhaustPipe());
    for (const Equaliser& band :
         {Equaliser::HighPass(22), Equaliser::Peak(76, 1.6, -4), Equaliser::Peak(200, 0.7, 6),
          Equaliser::Peak(430, 1.8, 2), Equaliser::HighShelf(600, 5), Equaliser::Peak(900, 0.9, 3),
          Equaliser::Peak(2100, 1.5, 4)})
        ApplyBoth(loop, band);
}

// The road and the fairing throw the sound back a little later on each side.
void AddReflections(Stereo& loop) {
    Delay left(0.05), right(0.05);
    for (size_t i = 0; i < loop.Frames(); ++i) {
        left.Write(loop.left[i]);
        right.Write(loop.right[i]);
        loop.left[i] += float(0.3 * right.Read(0.0131 * sampleRate));
        loop.right[i] += float(0.3 * left.Read(0.0193 * sampleRate));
    }
}

// Played four times as fast, anything above 5.5 kHz would fold back as a whistle.
void KeepBelowFold(Stereo& loop) {
    for (double q : {0.51, 0.6, 0.9, 2.56}) ApplyBoth(loop, Equaliser::LowPass(4600, q));
}

}  // namespace

Stereo EngineLoop() {
    const Samples exhaust = Strokes(ExhaustPulse, 0, 0.1, 1);
    const Samples intake = Strokes(IntakeGulp, 0.5, 0.2, 2);
    const Samples otherIntake = Strokes(IntakeGulp, 0.5, 0.2, 3);
    const Samples valves = Strokes(ValveTick, 0.3, 0.3, 4);

    Stereo loop(exhaust.size());
    loop.left = loop.right = exhaust;
    ApplyToLoop(loop, ShapeExhaust);
    Sine gears;
    for (size_t i = 0; i < loop.Frames(); ++i) {
        // The primary gears sing at 21 teeth a turn; the loop holds a whole number of their waves.
        const double whine = 0.035 * gears.Next(21 * 2 / cycleSeconds);
        loop.left[i] = float(std::tanh(loop.left[i] + 2.4 * intake[i] + 0.6 * valves[i] + whine));
        loop.right[i] = float(std::tanh(loop.right[i] + 2.4 * otherIntake[i] + 0.6 * valves[i] + whine));
    }
    ApplyToLoop(loop, AddReflections);
    ApplyToLoop(loop, KeepBelowFold);
    return loop;
}

// Hard plastic dragged over asphalt: rough hiss that never stands still, with grit and sparks in it.
Stereo KneeScrapeLoop() {
    const double length = 4;
    Stereo loop(ToFrames(length));
    for (Samples* side : {&loop.left, &loop.right}) {
        Noise noise(side == &loop.left ? 11 : 12);
        Samples grit(loop.Frames()), roughness(loop.Frames());
        for (int i = 0; i < 2600; ++i) {
            Filter stone(noise.Between(900, 5200), noise.Between(2, 9));
            const double force = std::pow(noise.Between(0, 1), 3);
            AddRound(grit, Make(0.012, [&](double t) { return stone.Band(noise.Next()) * Decay(t, 0.01); }),
                     noise.Between(0, length), force * 5);
        }
        for (int i = 0; i < 90; ++i) {
            const double width = noise.Between(0.03, 0.16);
            AddRound(roughness, Make(width, [&](double t) { return std::pow(std::sin(pi * t / width), 2); }),
                     noise.Between(0, length), noise.Between(0.2, 0.9));
        }
        for (size_t i = 0; i < loop.Frames(); ++i)
            (*side)[i] = float(noise.Next() * (0.35 + 0.65 * std::min(1.5f, roughness[i])) + grit[i]);
    }
    ApplyToLoop(loop, [](Stereo& track) {
        for (const Equaliser& band :
             {Equaliser::HighPass(260), Equaliser::LowPass(5200), Equaliser::Peak(640, 1.6, 8),
              Equaliser::Peak(1450, 2.5, 9), Equaliser::Peak(2900, 2, 5), Equaliser::LowPass(7500)})
            ApplyBoth(track, band);
    });
    return loop;
}

namespace {

// Burning gas: hiss whose pitch rises to `topHz` while the flame catches, with a flutter in it.
Stereo Flame(double seconds, double topHz, uint32_t seed) {
    Stereo jet(ToFrames(seconds));
    for (Samples* side : {&jet.left, &jet.right}) {
        Noise noise(seed + (side == &jet.left));
        Filter mouth, throat;
        Sine flutter;
        *side = Make(seconds, [&](double t) {
            const double rise = 1 - std::exp(-t * 5);
            mouth.Tune(200 + topHz * rise, 1.1);
            throat.Tune(90 + 260 * rise, 1.6);
            const double air = noise.Next();
            const double body = mouth.Band(air) + 1.8 * throat.Band(air);
            return std::tanh(2.2 * body * (1 + 0.35 * flutter.Next(31 + 12 * rise))) *
                   Plateau(t, 0.05, seconds * 0.65, seconds);
        });
    }
    return jet;
}

Samples IgnitionThump() {
    Sine body;
    return Make(
        0.5, [&](double t) { return std::tanh(2 * body.Next(42 + 130 * Decay(t, 0.12)) * Decay(t, 0.42)); });
}

// The turbine runs up and fades away above everything else.
Samples TurbineWhistle(double seconds, double topHz) {
    Sine main, upper;
    return Make(seconds, [&](double t) {
        const double hz = topHz * (0.35 + 0.65 * (1 - std::exp(-t * 3.5)));
        return (main.Next(hz) + 0.4 * upper.Next(hz * 1.505)) * Strike(t, 0.25, seconds * 0.9);
    });
}

}  // namespace

Stereo NitroStart() {
    Stereo sound(ToFrames(2.4));
    Add(sound, IgnitionThump(), 0, 0.8);
    Add(sound, Flame(2.3, 2400, 21), 0.03, 0.9);
    Add(sound, TurbineWhistle(2.3, 1900), 0.02, 0.12);
    Add(sound, Reverb(sound, 1.1, 4000), 0, 0.25);
    FadeEnds(sound, 0.001, 0.4);
    return sound;
}

Stereo NitroBoost() {
    Stereo sound(ToFrames(1.5));
    Add(sound, IgnitionThump(), 0, 0.7);
    Add(sound, Flame(1.3, 3400, 25), 0, 0.8);
    Add(sound, TurbineWhistle(1.3, 2600), 0, 0.1);
    FadeEnds(sound, 0.001, 0.3);
    return sound;
}
