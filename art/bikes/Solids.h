// Plain bodies for lorries, loads and what lies on the road. In metres, like all skins.
#pragma once
#include "art/bikes/Skin.h"

namespace Solids {

constexpr Vector3 across{1, 0, 0}, up{0, 1, 0}, forward{0, 0, 1};

// A box between two opposite corners.
Skin Block(Vector3 from, Vector3 to);

// A cylinder with flat ends, and a bar with round ones.
Skin Drum(Vector3 from, Vector3 to, double radius);
Skin Rod(Vector3 from, Vector3 to, double radius);

// A body that is round about an upright axis through `foot`; the profile gives (height, radius).
Skin Turned(Vector3 foot, std::initializer_list<std::array<double, 2>> profile);

// True on every other stripe of that width, counted along `place`.
bool IsStripe(double place, double width);

// True where the value lies between the two.
constexpr bool Within(double value, double low, double high) {
    return value > low && value < high;
}

}  // namespace Solids
