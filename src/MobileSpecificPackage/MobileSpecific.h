// What the device does to the game: when the player turns to another application, everything holds still and
// is silent until he comes back.
#pragma once
#include <functional>

class MobileSpecific {
public:
    // Follows the window's focus from now on.
    static void Init();

    // Who is called for the device's back key, in place of the one before. On a desktop, Escape is that key,
    // and so are a gamepad's Back and B.
    static void SetBackCB(std::function<void()> callback);
};
