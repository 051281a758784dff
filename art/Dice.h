// Chance that falls the same way every time: a drawing made twice is the same drawing.
#pragma once
#include <cstdint>

class Dice {
public:
    explicit Dice(int seed) : state(uint32_t(seed) * 2654435761u + 12345u) { Next(); }

    // From 0 up to, but not including, 1.
    double Next() {
        state = state * 1664525u + 1013904223u;
        return (state >> 8) / 16777216.0;
    }
    double Between(double low, double high) { return low + (high - low) * Next(); }
    int Below(int count) { return int(Next() * count); }
    bool Chance(double share) { return Next() < share; }

private:
    uint32_t state;
};
