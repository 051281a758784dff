#include "core/FreeRandom.h"

#include <random>

namespace {

std::mt19937& Source() {
    static std::mt19937 source{std::random_device{}()};
    return source;
}

}  // namespace

void FreeRandom::SetSeed(uint32_t seed) {
    Source().seed(seed);
}

double FreeRandom::GetNumber() {
    return double(Source()()) / 4294967296.0;
}
