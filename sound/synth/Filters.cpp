/*
 * Turns a corner frequency, a sharpness and a gain in decibels into the five factors that
 * Equaliser::Next uses. Each maker takes a Corner, lists its factors for the samples in and out,
 * and leaves the scaling to the constructor.
 */
#include "synth/Filters.h"

namespace {

struct Corner {
    double cosine, alpha;
    Corner(double hz, double q)
        : cosine(std::cos(2 * pi * hz / sampleRate)), alpha(std::sin(2 * pi * hz / sampleRate) / (2 * q)) {}
};

}  // namespace

// Dividing by out[0] makes the newest output's own factor 1, so Next needs no division.
Equaliser::Equaliser(const double (&in)[3], const double (&out)[3])
    : b0(in[0] / out[0]), b1(in[1] / out[0]), b2(in[2] / out[0]), a1(out[1] / out[0]), a2(out[2] / out[0]) {}

Equaliser Equaliser::LowPass(double hz, double q) {
    const Corner c(hz, q);
    // Both lists add up to 2 * b, so a steady signal passes unchanged.
    const double b = 1 - c.cosine;
    return {{b / 2, b, b / 2}, {1 + c.alpha, -2 * c.cosine, 1 - c.alpha}};
}

Equaliser Equaliser::HighPass(double hz, double q) {
    const Corner c(hz, q);
    const double b = 1 + c.cosine;
    return {{b / 2, -b, b / 2}, {1 + c.alpha, -2 * c.cosine, 1 - c.alpha}};
}

Equaliser Equaliser::Peak(double hz, double q, double db) {
    const Corner c(hz, q);
    // The peak's gain is a * a: 12 dB makes a about 2, so the centre comes out about 4 times as
    // strong.
    const double a = std::pow(10, db / 40);
    return {{1 + c.alpha * a, -2 * c.cosine, 1 - c.alpha * a},
            {1 + c.alpha / a, -2 * c.cosine, 1 - c.alpha / a}};
}

Equaliser Equaliser::HighShelf(double hz, double db) {
    const Corner c(hz, 0.7071);
    const double a = std::pow(10, db / 40), s = 2 * std::sqrt(a) * c.alpha, k = c.cosine;
    return {{a * (a + 1 + (a - 1) * k + s), -2 * a * (a - 1 + (a + 1) * k), a * (a + 1 + (a - 1) * k - s)},
            {a + 1 - (a - 1) * k + s, 2 * (a - 1 - (a + 1) * k), a + 1 - (a - 1) * k - s}};
}
