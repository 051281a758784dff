// A number that stands for all that was added to it, in this order.
#pragma once
#include <cstddef>
#include <cstdint>

class Fingerprint {
public:
    template <class Number>
    Fingerprint& Add(Number number) {
        const auto* bytes = reinterpret_cast<const unsigned char*>(&number);
        for (size_t i = 0; i < sizeof number; ++i) value = (value ^ bytes[i]) * 1099511628211u;  // FNV-1a
        return *this;
    }

    uint64_t value = 14695981039346656037u;
};
