#pragma once
#include "synth/Oscillators.h"

// A plucked string: a burst of noise that runs round a loop and loses its highs.
class PluckedString {
public:
    // Brightness from 0 (thumb) to 1 (hard pick).
    PluckedString(double hz, double ringSeconds, double brightness, Noise& pick);

    double Next();

private:
    double loss, softness, tuning;
    Samples loop;
    size_t at = 0;
    double last = 0, tuningIn = 0, tuningOut = 0;
};
