// What the device does to the game: when the player turns to another application, everything holds still and
// is silent until he comes back.
#pragma once

class MobileSpecific {
public:
    // Follows the window's focus from now on.
    static void Init();
};
