#pragma once
#include "synth/Filters.h"

// A valve of a guitar amplifier, driven until it distorts.
class Overdrive {
public:
    explicit Overdrive(double drive) : gain(drive) {}

    double Next(double x);

private:
    double gain, lastIn = 0;
    // These, too, run four times a sample: their 4,200 Hz means 16,800 Hz here.
    Equaliser down1 = Equaliser::LowPass(4200, 0.54);
    Equaliser down2 = Equaliser::LowPass(4200, 1.31);
};
