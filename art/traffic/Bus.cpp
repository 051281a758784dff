/*
 * Builds a double-decker from one hull, whose windows, sign and engine slots are painted on rather
 * than modelled. The livery picks a dye by place, with x across, y up and z forward from the rear
 * end. Underside, wheel arches and roof are settled first for the whole length; only then does the
 * rear end go its own way. Wheels and fittings are added to the same model afterwards.
 */
#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

using namespace Fittings;
using namespace Skins;
using namespace Solids;

namespace {

constexpr Axle rear{.z = 1.10, .radius = 0.38, .reach = 0.88, .width = 0.26},
    front{.z = 4.10, .radius = 0.38, .reach = 0.88, .width = 0.26};

bool IsDeck(double y) {
    return Within(y, 1.30, 1.80) || Within(y, 2.42, 2.90);
}

// The heads of those on the last bench, against the light.
bool IsPassenger(double x, double y) {
    // Folding x twice gives two figures, with middles at -0.30 and 0.30. The factor 0.7 widens the
    // shoulders to 0.15 / 0.7 = 0.21 on either side.
    const double aside = std::abs(std::abs(x) - 0.30);
    return std::hypot(aside, y - 2.66) < 0.105 || std::hypot(aside * 0.7, y - 2.42) < 0.15;
}

Dye RearDesign(double x, double y) {
    const double side = std::abs(x);
    if (IsDeck(y) && side < 0.62) {
        if (y < 2) return Glass({x, y, 0}, 1.4);
        return IsPassenger(x, y) ? Dyes::carbon : Dyes::headlight;
    }
    if (Within(y, 1.98, 2.24) && side < 0.46) {  // where it goes
        const bool lit = Within(y, 2.05, 2.17) && side < 0.39 && !Within(x, -0.20, -0.12);
        return lit ? Dyes::amber : Dyes::ink;
    }
    if (Within(y, 0.80, 1.12) && side < 0.42 && IsStripe(y, 0.055)) return Dyes::ink;  // the engine's slots
    return Within(y, 1.92, 2.30) ? Dyes::paper : paint;
}

Dye BodyDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    if (y < 0.38 || IsWheelArch(spot.rest, rear) || IsWheelArch(spot.rest, front)) return Dyes::ink;
    if (y > 3.02) return Dyes::paper;
    if (z < 0.10) return RearDesign(x, y);
    // Each 0.75 of length holds 0.63 of glass and 0.12 of pillar, so the first pane runs from 0.40
    // to 1.03. The test z > 0.40 must stay: before it fmod is negative and would count as glass.
    if (IsDeck(y) && z > 0.40 && std::fmod(z - 0.40, 0.75) < 0.63) return Dyes::window;
    return Within(y, 1.92, 2.30) ? Dyes::paper : paint;
}

}  // namespace

Model Vehicles::Bus() {
    const std::vector<std::array<double, 2>> end{{0.40, 3.12}, {0.66, 3.06}, {0.76, 2.85},
                                                 {0.80, 1.20}, {0.78, 0.34}, {0.40, 0.32}},
        middle{{0.44, 3.20}, {0.72, 3.14}, {0.84, 2.90}, {0.89, 1.20}, {0.87, 0.30}, {0.40, 0.28}};
    Model model;
    model.Add(Hull({{0, end}, {0.22, middle}, {0.5, middle}, {4.6, middle}, {4.85, middle}, {5.05, end}}),
              BodyDesign, Body);
    AddAxle(model, rear);
    AddAxle(model, front);
    AddBumper(model, 0.86, 0.44, Dyes::darkMetal);
    AddTailLamps(model, {0.63, 0.90, 0}, 0.10, 0.23);
    AddNumberPlate(model, {0, 0.64, -0.01});
    return model;
}
