#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

using namespace Fittings;
using namespace Skins;
using namespace Solids;

namespace {

constexpr Axle rear{.z = 0.80, .radius = 0.32}, front{.z = 3.20, .radius = 0.32};

// The firm's sign on paper, its middle at (0, 0).
Dye Parcel(double x, double y) {
    const double fromMiddle = std::max(std::abs(x), std::abs(y));
    if (fromMiddle > 0.23) return Dyes::paper;
    if (fromMiddle > 0.20 || Within(y, 0.07, 0.095)) return Dyes::ink;
    return std::abs(x) < 0.045 && y > -0.04 ? Dyes::brown : Dyes::gold;
}

// A paper band runs around the box; two doors close it.
Dye BoxDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    if (IsWheelArch(spot.rest, rear)) return Dyes::ink;
    const bool isDoor = z < 0.01;
    if (isDoor && (std::abs(x) < 0.014 || Within(std::abs(x), 0.70, 0.725) || Within(y, 2.17, 2.195)))
        return Dyes::ink;
    if (!Within(y, 1.30, 1.92)) return paint;
    const Dye parcel = Parcel(isDoor ? x + 0.36 : z - 1.3, y - 1.61);
    const bool isSpeedLine = isDoor && Within(x, 0.08, 0.62 - (1.8 - y) * 0.5) && Within(y, 1.44, 1.80) &&
                             IsStripe(y - 1.44, 0.072);
    return isSpeedLine ? Dyes::carbon : parcel;
}

Dye CabDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    if (y < 0.40 || IsWheelArch(spot.rest, front)) return Dyes::ink;
    return Within(y, 1.12, 1.56) && Within(z, 2.72, 3.35) ? Dyes::window : Dyes::paper;
}

}  // namespace

Model Vehicles::Van() {
    Model model;
    model.Add(Block({-0.82, 0.52, 0}, {0.82, 2.30, 2.55}), BoxDesign, Body);
    model.Add(Hull({{2.55, {{0.40, 1.74}, {0.70, 1.68}, {0.78, 1.05}, {0.78, 0.32}}},
                    {3.20, {{0.40, 1.70}, {0.68, 1.64}, {0.78, 1.05}, {0.78, 0.32}}},
                    {3.60, {{0.40, 1.12}, {0.66, 1.08}, {0.76, 0.90}, {0.76, 0.32}}},
                    {3.85, {{0.36, 0.95}, {0.60, 0.92}, {0.70, 0.78}, {0.70, 0.36}}}}),
              CabDesign, Cabin);
    model.Add(Block({-0.55, 0.28, 0.10}, {0.55, 0.52, 2.60}), Dyes::ink, Frame);
    AddAxle(model, rear);
    AddAxle(model, front);
    AddBumper(model, 0.82, 0.46, Dyes::darkMetal);
    AddTailLamps(model, {0.66, 0.82, 0}, 0.10, 0.19);
    AddNumberPlate(model, {0.27, 0.72, -0.01});
    model.AddPair(Rod({0.09, 0.94, -0.03}, {0.09, 1.16, -0.03}, 0.022), Dyes::metal, Chrome);
    model.AddPair(Block({0.84, 1.20, 3.20}, {0.98, 1.48, 3.25}), Dyes::carbon, Chrome);  // mirrors
    return model;
}
