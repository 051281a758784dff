// What sounds begin with: noise and waves. Each call of Next gives one sample.
#pragma once
#include <cstdint>

#include "synth/Samples.h"

// Repeatable noise: the same seed always gives the same sound.
class Noise {
public:
    explicit Noise(uint32_t seed) : state(seed * 2654435761u + 88172645u) {}

    // From -1 to 1.
    double Next() {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return double(state) / 2147483648.0 - 1;
    }

    double Between(double low, double high) { return Mix(low, high, Next() * 0.5 + 0.5); }

private:
    uint32_t state;
};

class Sine {
public:
    // The phase runs from 0 to 1.
    explicit Sine(double startPhase = 0) : phase(startPhase) {}

    double Next(double hz) {
        phase += hz / sampleRate;
        phase -= std::floor(phase);
        return std::sin(2 * pi * phase);
    }

private:
    double phase;
};

// Sawtooth and pulse wave with rounded steps, so that high notes don't alias.
class Wave {
public:
    explicit Wave(double startPhase = 0) : phase(startPhase) {}

    double Saw(double hz) {
        const double step = Advance(hz);
        return 2 * phase - 1 - RoundedStep(phase, step);
    }

    double Pulse(double hz, double width) {
        const double step = Advance(hz);
        const double sinceFall = phase + 1 - width - std::floor(phase + 1 - width);
        return (phase < width ? 1 : -1) + RoundedStep(phase, step) - RoundedStep(sinceFall, step);
    }

private:
    double Advance(double hz) {
        const double step = hz / sampleRate;
        phase += step;
        phase -= std::floor(phase);
        return step;
    }

    static double RoundedStep(double sinceStep, double step) {
        if (sinceStep < step) {
            const double x = sinceStep / step;
            return x + x - x * x - 1;
        }
        if (sinceStep > 1 - step) {
            const double x = (sinceStep - 1) / step;
            return x * x + x + x + 1;
        }
        return 0;
    }

    double phase;
};
