// The scale of the speedometer: its dial is painted by it, and its needles turn on it.
#pragma once

struct SpeedDial {
    static constexpr double sweep = 120;    // degrees, from the top to either end
    static constexpr int lastNumber = 400;  // km/h, at the end: nitro drives the fastest bike nearly there

    // The tuning gives the needle's angle at rest and at this speed. Only nitro turns it further.
    static constexpr double tunedSpeed = 3;  // segments a tick …
    static constexpr int tunedNumber = 300;  // … which the dial calls so many km/h

    // In degrees from the top.
    static constexpr double GetAngle(double number) { return (2 * number / lastNumber - 1) * sweep; }
};
