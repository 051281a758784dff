// The mouse as levels and the editor read it. Buttons count only while `active`, which a level switches on
// when it has started and off when it stops.
#pragma once
#include <functional>
#include "core/Point.h"

class MouseControl {
public:
    static void InitOnce();
    static void Reset();  // forgets the button

    // Where it is in the design area, held inside that.
    static Point GetDesignPlace();

    // Who hears of the wheel: steps, positive away from the user. None by default.
    static void SetWheelHandler(std::function<void(int)> handler);

    inline static double x = 0, y = 0;  // in pixels of the screen
    inline static bool buttonPressed = false, buttonReleased = false;
    inline static bool active = false;

    // Dormant: nothing in the game calls these.
    static void ResetDxDy() { dx = dy = 0; }
    inline static double dx = 0, dy = 0;  // its last move
};
