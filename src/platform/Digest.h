// Many numbers in one, to see at a glance whether any of them has changed. Several times as fast as a
// Fingerprint, since it takes eight bytes a step.
#pragma once
#include <bit>
#include <cstdint>

struct Digest {
    uint64_t value = 1;

    void Add(uint64_t number) {
        value = (value ^ number) * 0x9e3779b97f4a7c15;
        value ^= value >> 32;
    }
    void Add(double number) { Add(std::bit_cast<uint64_t>(number)); }
};
