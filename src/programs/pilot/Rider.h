// Rides the player's bike in place of the script's keys.
#pragma once

class Rider {
public:
    // From now on, in every race; or no more.
    static void TakeOver(bool on);

    // Presses the keys and tilts the device for the next display frame.
    static void Act();
};
