// The scale of the speedometer: its dial is painted by it, and its needles turn on it.
#pragma once

struct SpeedDial {
    static constexpr double sweep = 120;    // degrees, from the top to either end
    static constexpr double fullSpeed = 3;  // segments a tick, at the end …
    static constexpr int lastNumber = 300;  // … where it says so many km/h
};
