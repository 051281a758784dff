/*
 * Fills a loop with softened noise about one period long, then reads it round and round. Each pass
 * through Next dulls and weakens a sample before putting it back, so that hz * ringSeconds rounds
 * leave a thousandth.
 */
#include "synth/PluckedString.h"

PluckedString::PluckedString(double hz, double ringSeconds, double brightness, Noise& pick)
    : loss(std::pow(10, -3 / (hz * ringSeconds))), softness(0.5 * (1 - brightness)) {
    const double period = sampleRate / hz - softness;
    // Taking 0.1 off first keeps part between 0.1 and 1.1: a period of 100.05 gives 99 and 1.05.
    const auto whole = size_t(period - 0.1);
    const double part = period - double(whole);
    tuning = (1 - part) / (1 + part);

    Samples burst(whole);
    double soft = 0;
    for (float& x : burst) {
        soft = Mix(soft, pick.Next(), 0.25 + 0.75 * brightness);
        x = float(soft);
    }
    // Picked at a seventh of its length, a string lacks every seventh harmonic.
    loop.resize(whole);
    for (size_t i = 0; i < whole; ++i) loop[i] = burst[i] - burst[(i + whole / 7) % whole];
}

double PluckedString::Next() {
    const double x = loop[at];
    const double softened = loss * Mix(x, last, softness);
    last = x;
    const double tuned = tuning * (softened - tuningOut) + tuningIn;
    tuningIn = softened;
    tuningOut = tuned;
    loop[at] = float(tuned);
    at = at + 1 == loop.size() ? 0 : at + 1;
    return x;
}
