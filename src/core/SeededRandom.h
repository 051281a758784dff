// Random numbers that repeat: from one seed, always the same ones. Roads and missions are built with them.
//
// There is one state for the whole game. Whoever sets a seed draws all its numbers at once.
#pragma once
#include <cstdint>

class SeededRandom {
public:
    static void SetSeed(uint32_t newSeed) { seed = newSeed; }

    // The next number, from 0 up to but not including 1.
    static double GetNumber() { return GetInt() / double(modulus); }

    static uint32_t GetInt() {
        seed = uint32_t(uint64_t(seed) * 16807 % modulus);
        return seed;
    }

    inline static uint32_t seed = 1;

private:
    static constexpr uint32_t modulus = 2147483647;
};
