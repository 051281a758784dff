/*
 * Builds single drum strokes from sines, filtered noise and clusters of square waves. Each
 * function sets up its sources and filters, then gives Make a formula for the sample at time t.
 * The sources and filters carry state from one sample to the next, so each stroke gets fresh ones,
 * and the seed decides what differs between strokes.
 */
#include "music/DrumSounds.h"

#include <array>

#include "synth/Filters.h"
#include "synth/Oscillators.h"

namespace {

// Six square waves that share no common pitch sound like thin metal.
class Metal {
public:
    // Call once per sample, because each call moves all six waves on. Dividing by six keeps the
    // sum within the range of one wave. At 540 Hz the partials run from 540 to about 1449 Hz.
    double Next(double hz) {
        constexpr std::array<double, 6> ratios = {1, 1.342, 1.231, 1.617, 1.953, 2.683};
        double sum = 0;
        for (size_t i = 0; i < ratios.size(); ++i) sum += waves[i].Pulse(hz * ratios[i], 0.5);
        return sum / 6;
    }

private:
    std::array<Wave, 6> waves;
};

Samples Hat(uint32_t seed, double seconds) {
    Noise noise(seed);
    Metal metal;
    const double hz = 540 * noise.Between(0.98, 1.02);
    Filter thin(7600, 0.9), thinner(6800, 0.7);
    return Make(seconds, [&](double t) {
        const double sizzle = 0.8 * noise.Next() + 1.2 * metal.Next(hz);
        // Two high-pass filters in a row cut the low end more steeply than one. The envelope gets
        // the sound's own length, so short and long hats share this code.
        return thinner.High(thin.High(sizzle)) * Strike(t, 0.0005, seconds);
    });
}

}  // namespace

Samples Kick(uint32_t seed) {
    Noise noise(seed);
    Sine body;
    Filter beater(3400, 0.9);
    return Make(0.42, [&](double t) {
        // The pitch drops from 300 Hz at the start to about 91 Hz after 50 ms, then settles at 48
        // Hz. The fast term gives the punch, the slower one the fall.
        const double hz = 48 + 210 * std::exp(-t * 46) + 42 * std::exp(-t * 13);
        const double skin = body.Next(hz) * Strike(t, 0.0008, 0.38);
        return std::tanh(2.4 * skin + 1.2 * beater.Band(noise.Next()) * Decay(t, 0.016));
    });
}

Samples SoftKick(uint32_t seed) {
    Noise noise(seed);
    Sine body;
    Filter felt(900, 0.8);
    return Make(0.35, [&](double t) {
        const double skin = body.Next(50 + 110 * std::exp(-t * 38)) * Strike(t, 0.002, 0.33);
        return std::tanh(1.3 * skin + 0.5 * felt.Band(noise.Next()) * Decay(t, 0.03));
    });
}

Samples Snare(uint32_t seed) {
    Noise noise(seed);
    Sine low, high;
    Filter wires(2100, 0.6), air(5200, 0.7);
    const double hz = 186 * noise.Between(0.985, 1.015);
    return Make(0.45, [&](double t) {
        const double drop = 1 + 0.4 * std::exp(-t * 55);
        const double skin =
            low.Next(hz * drop) * Decay(t, 0.19) + 0.55 * high.Next(1.76 * hz * drop) * Decay(t, 0.1);
        // Drawn once, so that both filters shape the same noise.
        const double hiss = noise.Next();
        const double rattle = 1.5 * wires.Band(hiss) * Decay(t, 0.28) + 0.35 * air.High(hiss) * Decay(t, 0.2);
        return std::tanh(1.7 * skin + 1.7 * rattle * std::min(1.0, t / 0.0006));
    });
}

// Several hands, never quite together.
Samples Clap(uint32_t seed) {
    Noise noise(seed);
    Filter hands(1250, 1.3);
    return Make(0.35, [&](double t) {
        // The tail starts 30 ms in, after hands at 0, 11 and 21 ms. Until each one starts, Decay
        // gets a negative time, so the gaps depend on what it returns there.
        double force = 0.8 * Decay(t - 0.03, 0.26);
        for (double hand : {0.0, 0.011, 0.021}) force += Decay(t - hand, 0.014);
        return hands.Band(noise.Next()) * force;
    });
}

Samples ClosedHat(uint32_t seed) {
    return Hat(seed, 0.07);
}

Samples OpenHat(uint32_t seed) {
    return Hat(seed, 0.4);
}

// The tip of the stick on thick metal: a clear ping over a wash.
Samples Ride(uint32_t seed) {
    Noise noise(seed);
    Metal metal;
    Sine ping;
    Filter thin(5200, 0.8);
    return Make(0.9, [&](double t) {
        const double wash = thin.High(metal.Next(627) + 0.4 * noise.Next());
        return wash * (0.35 * Strike(t, 0.001, 0.85) + Decay(t, 0.05)) +
               0.12 * ping.Next(3170) * Decay(t, 0.25);
    });
}

Samples Shaker(uint32_t seed) {
    Noise noise(seed);
    Filter beads(6200, 1.1);
    return Make(0.09, [&](double t) { return beads.Band(noise.Next()) * Strike(t, 0.018, 0.07); });
}

Samples Tom(double hz, uint32_t seed) {
    Noise noise(seed);
    Sine skin;
    Filter slap(1400, 0.8);
    return Make(0.5, [&](double t) {
        const double tone = skin.Next(hz * (1 + 0.7 * std::exp(-t * 24))) * Decay(t, 0.45);
        return std::tanh(1.7 * tone + 0.5 * slap.Band(noise.Next()) * Decay(t, 0.05));
    });
}

Stereo CrashCymbal(uint32_t seed) {
    Stereo cymbal(ToFrames(2.4));
    for (Samples* side : {&cymbal.left, &cymbal.right}) {
        // The left side gets seed + 1 and the right side seed, so their noises differ and the
        // cymbal sounds wide.
        Noise noise(seed + (side == &cymbal.left));
        Metal metal;
        Filter thin(3600, 0.6), soft;
        *side = Make(2.4, [&](double t) {
            // The low-pass falls from 15500 Hz towards 4500 Hz, so the crash darkens as it fades.
            soft.Tune(4500 + 11000 * Decay(t, 1.2), 0.6);
            return soft.Low(thin.High(noise.Next() + 0.8 * metal.Next(418))) * Strike(t, 0.002, 2.3);
        });
    }
    return cymbal;
}
