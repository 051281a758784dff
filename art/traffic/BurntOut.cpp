/*
 * Turns a finished vehicle into its burnt-out wreck: each part keeps its old livery as the base
 * for soot, ash and rust, loses its glow, and then sags and leans with the whole shape.
 */
#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

namespace {

constexpr Dye soot{0x4b3a66}, ash{0x9a8fb0}, rust{0xd9692e};

// Flames have licked up the sides in tongues; glass and lamps are holes.
Dye Scorch(Dye was, Vector3 place) {
    if (was == Dyes::window || was == Dyes::glass || was == Dyes::lamp || was == Dyes::ink) return Dyes::ink;
    if (was == Dyes::rubber) return was;
    const double along = place.x + place.z;
    // The two waves add at most 0.25 either way, so the rust ends somewhere between heights 0.53
    // and 1.03.
    const double tongues = place.y + 0.16 * std::sin(along * 7) + 0.09 * std::sin(along * 17 + 1);
    if (tongues < 0.78) return rust;
    return tongues < 1.0 || tongues > 1.5 ? soot : ash;
}

}  // namespace

Model Vehicles::BurntOut(Model vehicle) {
    for (Part& part : vehicle.parts) {
        // The capture copies the old livery before the new one replaces it.
        part.livery = [was = part.livery](const Spot& spot) { return Scorch(was(spot), spot.rest); };
        part.glowing = false;
    }
    vehicle.Move([](Vector3 p) {
        p.y -= 0.10 * std::max(p.y - 0.9, 0.0) * (1.4 + std::sin(p.z * 3 + p.x * 2));  // the roof has sagged
        p = TurnZ(p, 6) - Solids::up * 0.04;
        // Leaning and sinking push low points under the road; they are held at height 0.
        return Vector3{p.x, std::max(p.y, 0.0), p.z};
    });
    return vehicle;
}
