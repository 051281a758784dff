// The keys that act for as long as they are held.
#pragma once
#include "shell/KeyReader.h"

struct HeldKeys {
    static bool Shift() { return KeyReader::Down(KeyReader::KEY_SHIFT); }
    static bool Control() { return KeyReader::Down(KeyReader::KEY_CONTROL); }

    // -1, 0 or 1. The second key wins.
    static int GetDirection(int back, int forward) {
        if (KeyReader::Down(forward)) return 1;
        return KeyReader::Down(back) ? -1 : 0;
    }
};
