#pragma once
#include "synth/Samples.h"

// Follows a target smoothly, so that nothing clicks when it leaps. Starts at its first target.
class Glide {
public:
    double Next(double target, double seconds) {
        now = started ? Mix(target, now, std::exp(-1 / (seconds * sampleRate))) : target;
        started = true;
        return now;
    }

private:
    double now = 0;
    bool started = false;
};
