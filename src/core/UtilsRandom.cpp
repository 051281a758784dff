// Random numbers in ranges, from either source.
#include <numbers>

#include "core/FreeRandom.h"
#include "core/SeededRandom.h"
#include "core/Utils.h"

namespace {

double Between(double a, double b, double random) {
    return random * (b - a) + a;
}

int BetweenWhole(int a, int b, double random) {
    return ToInt(a + double(ToInt(random * (double(b) - a + 1))));
}

}  // namespace

double Utils::RandBetweenFloat(double a, double b) {
    return Between(a, b, FreeRandom::GetNumber());
}

int Utils::RandBetweenInt(int a, int b) {
    return BetweenWhole(a, b, FreeRandom::GetNumber());
}

bool Utils::RandBool() {
    return RandBetweenInt(0, 99) < 50;
}

double Utils::RandCircle() {
    return RandBetweenFloat(0, 2 * std::numbers::pi);
}

Point Utils::RandCirclePosition(double radius) {
    const double angle = RandCircle();
    return {std::cos(angle) * RandBetweenFloat(0, radius), std::sin(angle) * RandBetweenFloat(0, radius)};
}

void Utils::RandSetSeed(int seed) {
    SeededRandom::SetSeed(uint32_t(seed));
}

double Utils::RandBetweenFloat_Seeded(double a, double b) {
    return Between(a, b, SeededRandom::GetNumber());
}

int Utils::RandBetweenInt_Seeded(int a, int b) {
    return BetweenWhole(a, b, SeededRandom::GetNumber());
}

// Marsaglia's xorshift.
double Utils::fastRandom() {
    fastRandomState ^= fastRandomState << 13;
    fastRandomState ^= fastRandomState >> 17;
    fastRandomState ^= fastRandomState << 5;
    return fastRandomState / 4294967296.0;
}
