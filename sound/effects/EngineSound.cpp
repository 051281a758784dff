#include "Recipes.h"
#include "synth/Delay.h"
#include "synth/Filters.h"
#include "synth/Oscillators.h"

namespace {

// One working cycle (two turns of the crank) lasts 40 ms at rate 1: 3,000 rpm.
// The game plays the loop at rates 2 to 4, so it hears 6,000 to 12,000 rpm, and every
// resonance below stands at a third of the pitch that it has in the middle of that range.
constexpr double cycleSeconds = 0.04;
constexpr int cycles = 200;

// An inline four with crank pins at right angles fires unevenly. That gives the growl.
constexpr double firing[4] = {0, 0.375, 0.625, 0.75};
constexpr double cylinderForce[4] = {1, 0.8, 0.92, 0.7};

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

Samples RepeatStroke(Samples (*stroke)(Noise&), double offset, double unevenness, uint32_t seed) {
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
    const Samples exhaust = RepeatStroke(ExhaustPulse, 0, 0.1, 1);
    const Samples intake = RepeatStroke(IntakeGulp, 0.5, 0.2, 2);
    const Samples otherIntake = RepeatStroke(IntakeGulp, 0.5, 0.2, 3);
    const Samples valves = RepeatStroke(ValveTick, 0.3, 0.3, 4);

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
