// What the player wants in this tick: from the keys, a gamepad, the fingers on the screen and the way the
// device is held.
#pragma once

struct PlayerControls {
    bool accelerate = false, brake = false, nitro = false, handsUp = false;
    double lean = 0;  // -1 is all the way to the left, 1 to the right

    static PlayerControls Read();
};
