/*
 * Builds boxes, drums, rods and turned bodies by handing their corners, ends or rings to the
 * builders in Skins.
 */
#include "art/bikes/Solids.h"

namespace {

Skin Straight(Vector3 from, Vector3 to, double radius, bool roundEnds) {
    // A tube needs an `across` that does not run along it, so one that lies mostly along x is
    // given `forward` instead.
    const bool liesAcross = std::abs(Unit(to - from).x) > 0.7;
    return Skins::Tube({{from, radius, radius}, {to, radius, radius}},
                       liesAcross ? Solids::forward : Solids::across, 2, roundEnds);
}

}  // namespace

Skin Solids::Block(Vector3 from, Vector3 to) {
    return Skins::Panel({from, {from.x, to.y, from.z}, {to.x, to.y, from.z}, {to.x, from.y, from.z}},
                        forward * (to.z - from.z));
}

Skin Solids::Drum(Vector3 from, Vector3 to, double radius) {
    return Straight(from, to, radius, false);
}

Skin Solids::Rod(Vector3 from, Vector3 to, double radius) {
    return Straight(from, to, radius, true);
}

Skin Solids::Turned(Vector3 foot, std::initializer_list<std::array<double, 2>> profile) {
    std::vector<Ring> rings;
    for (auto [height, radius] : profile)
        rings.push_back(Skins::Oval(foot + up * height, across, forward, radius, radius));
    return Skins::Loft(rings);
}

bool Solids::IsStripe(double place, double width) {
    // Rounding down keeps the stripes even below 0: with width 1, -0.5 gives -1 and false, while
    // cutting off the fraction would give 0 and double the stripe there.
    return int(std::floor(place / width)) % 2 == 0;
}
