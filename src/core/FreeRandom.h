// Random numbers for everyday variety: sparks, rivals' moods, which crash is heard. Every run has its own,
// unless a script asks for known ones.
#pragma once
#include <cstdint>

class FreeRandom {
public:
    static void SetSeed(uint32_t seed);

    // From 0 up to but not including 1.
    static double GetNumber();
};
