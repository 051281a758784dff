#include "synth/Overdrive.h"

// Works at four times the sample rate: the new overtones would fold back as harsh whistles otherwise.
double Overdrive::Next(double x) {
    double y = 0;
    for (int i = 1; i <= 4; ++i) {
        const double pushed = gain * Mix(lastIn, x, i / 4.0);
        // The offset makes both halves of the wave differ, which adds the even harmonics of a valve.
        y = down2.Next(down1.Next(std::tanh(pushed + 0.25) - 0.245));
    }
    lastIn = x;
    return y;
}
