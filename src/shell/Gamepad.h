// The gamepad's stick. Its buttons come as keys.
#pragma once

class Gamepad {
public:
    static void InitOnce();  // follows it from now on
    static double GetStick() { return stick; }

private:
    inline static double stick = 0;  // -1 is all the way to the left, 1 to the right
};
