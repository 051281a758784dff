// What takes away from a sound, or colours it. Each call takes one sample and gives one.
#pragma once
#include "synth/Samples.h"

// Low, band and high pass in one; its cutoff may move at every sample.
class Filter {
public:
    Filter() = default;
    Filter(double hz, double resonance) { Tune(hz, resonance); }

    void Tune(double hz, double resonance) {
        const double g = std::tan(pi * std::min(hz, 0.45 * sampleRate) / sampleRate);
        damping = 1 / resonance;
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    double Low(double x) {
        Run(x);
        return low;
    }
    double Band(double x) {
        Run(x);
        return band * damping;
    }
    double High(double x) {
        Run(x);
        return x - damping * band - low;
    }

private:
    void Run(double x) {
        const double v3 = x - state2;
        band = a1 * state1 + a2 * v3;
        low = state2 + a2 * state1 + a3 * v3;
        state1 = 2 * band - state1;
        state2 = 2 * low - state2;
    }

    double damping = 1, a1 = 0, a2 = 0, a3 = 0;
    double state1 = 0, state2 = 0, band = 0, low = 0;
};

// One band of a fixed equaliser.
class Equaliser {
public:
    static Equaliser LowPass(double hz, double q = 0.7071);
    static Equaliser HighPass(double hz, double q = 0.7071);
    static Equaliser Peak(double hz, double q, double db);
    static Equaliser HighShelf(double hz, double db);

    double Next(double x) {
        const double y = b0 * x + z1;
        z1 = b1 * x - a1 * y + z2;
        z2 = b2 * x - a2 * y;
        return y;
    }

private:
    // Factors of the last three samples that came in (`in`) and went out (`out`).
    Equaliser(const double (&in)[3], const double (&out)[3]);

    double b0, b1, b2, a1, a2;
    double z1 = 0, z2 = 0;
};
