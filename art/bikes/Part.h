// One part of a model: a skin and what is painted on it.
#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "art/bikes/Skin.h"

// A printing colour. Tinted ones take the paint of the bike or car.
struct Dye {
    uint32_t colour = 0;
    bool tinted = false;

    bool operator==(const Dye&) const = default;
};
constexpr Dye paint{0xffffff, true};

// A place on a skin, by both its addresses.
struct Spot {
    double u, v;
    Vector3 rest;
};
using Livery = std::function<Dye(const Spot&)>;

struct Part {
    Skin skin;
    Livery livery;
    int figure = 0;        // parts of one figure flow into each other: no line where they meet
    double shade = 0.27;   // less light than this is shadow
    double shine = 2;      // more light than this is a glint
    bool glowing = false;  // no shadow falls on it
    bool turning = false;  // the wheel that is drawn again while it rolls
};

using Model = std::vector<Part>;

inline Livery Plain(Dye dye) {
    return [dye](const Spot&) { return dye; };
}
inline Livery Plain(uint32_t colour) {
    return Plain(Dye{colour});
}
