/*
 * Builds the family car in two stages: an empty car of body, cabin and fittings, and the same car
 * with luggage on its roof. Body and cabin are separate hulls with separate liveries, which choose
 * dyes by place, with z running forward from the rear end. The luggage is stacked by fixed
 * heights, from the rack's bars up to the cases and the roll on top, so a change to one height
 * moves the next.
 */
#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

using namespace Fittings;
using namespace Skins;
using namespace Solids;

namespace {

constexpr Axle rear{.z = 0.62}, front{.z = 2.75};
// This is the top of the rack's bars, 1.475 + 0.016, and not of the cabin, which ends at 1.45. The
// suitcases stand on it.
constexpr double roof = 1.49;

Dye BodyDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    // The arches come before the paper strip, which would otherwise run on across them.
    if (y < 0.32 || IsWheelArch(spot.rest, rear) || IsWheelArch(spot.rest, front)) return Dyes::ink;
    return std::abs(x) > 0.6 && Within(y, 0.60, 0.66) ? Dyes::paper : paint;
}

Dye CabinDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    const double side = std::abs(x);
    if (y > 1.36) return Dyes::paper;
    // The rear window narrows upwards: its half width is 0.55 at height 0.99 and 0.55 - 0.32 *
    // 0.28 = 0.46 at 1.31.
    if (z < 0.60 && y > 0.99 && y < 1.31 && side < 0.55 - (y - 0.99) * 0.28) return Glass(spot.rest, 1);
    const bool pillar = z > 1.22 && z < 1.30;
    // The pillar cuts the side glass into two panes, from 0.62 to 1.22 and from 1.30 to 2.10.
    if (side > 0.5 && y > 0.98 && y < 1.30 && z > 0.62 && z < 2.10 && !pillar) return Dyes::window;
    return paint;
}

void AddBody(Model& model) {
    const Section body[] = {
        {0.03, {{0.30, 0.90}, {0.60, 0.87}, {0.73, 0.64}, {0.76, 0.44}, {0.70, 0.26}, {0.30, 0.24}}},
        {0.22, {{0.34, 0.94}, {0.68, 0.91}, {0.79, 0.64}, {0.81, 0.44}, {0.74, 0.23}, {0.30, 0.20}}},
        {2.40, {{0.34, 0.94}, {0.69, 0.91}, {0.80, 0.64}, {0.82, 0.44}, {0.75, 0.23}, {0.30, 0.20}}},
        {3.10, {{0.30, 0.88}, {0.62, 0.84}, {0.77, 0.62}, {0.79, 0.44}, {0.72, 0.25}, {0.30, 0.22}}},
        {3.32, {{0.25, 0.76}, {0.52, 0.72}, {0.68, 0.58}, {0.70, 0.44}, {0.62, 0.30}, {0.25, 0.28}}}};
    model.Add(Hull(body), BodyDesign, Body);
    const Section cabin[] = {{0.10, {{0.30, 0.95}, {0.50, 0.945}, {0.62, 0.93}, {0.66, 0.90}}},
                             {0.46, {{0.34, 1.40}, {0.48, 1.370}, {0.56, 1.29}, {0.69, 0.90}}},
                             {1.20, {{0.36, 1.45}, {0.51, 1.420}, {0.59, 1.32}, {0.70, 0.90}}},
                             {1.75, {{0.35, 1.42}, {0.50, 1.390}, {0.58, 1.30}, {0.70, 0.90}}},
                             {2.35, {{0.30, 0.96}, {0.50, 0.955}, {0.62, 0.94}, {0.68, 0.90}}}};
    model.Add(Hull(cabin), CabinDesign, Cabin);
}

// A suitcase with two straps, given by its left, right, upper, rear and front sides.
void AddSuitcase(Model& model, double left, double right, double top, double back, double nose, Dye colour,
                 Dye strap) {
    const auto design = [=](const Spot& spot) {
        // The distance from the middle is a share of the case's width, so one test finds both
        // straps on a case of any size. Between -0.44 and 0.16 the middle is -0.14, and the straps
        // lie 0.144 to 0.192 to either side of it. `right` must differ from `left`, as the width
        // is a divisor.
        const double place = std::abs((spot.rest.x - left) / (right - left) - 0.5);
        return place > 0.24 && place < 0.32 ? strap : colour;
    };
    model.Add(Block({left, roof, back}, {right, top, nose}), design, Load);
}

void AddLuggage(Model& model) {
    // One bar across the roof for each z, with its ends bent down to the cabin's edge.
    for (double z : {0.66, 1.40})
        model.Add(Tube({{{-0.56, 1.380, z}, 0.016, 0.016},
                        {{-0.50, 1.475, z}, 0.016, 0.016},
                        {{0.50, 1.475, z}, 0.016, 0.016},
                        {{0.56, 1.380, z}, 0.016, 0.016}},
                       forward),
                  Dyes::metal, Chrome);
    AddSuitcase(model, -0.44, 0.16, roof + 0.24, 0.62, 1.30, Dyes::gold, Dyes::brown);
    AddSuitcase(model, 0.19, 0.45, roof + 0.17, 0.66, 1.35, Dyes::teal, Dyes::paper);
    const auto rolled = [](const Spot& spot) {
        // Measured from the middle of v, one test gives two bands: 0.12 to 0.22 and 0.78 to 0.88.
        const double place = std::abs(spot.v - 0.5);
        return place > 0.28 && place < 0.38 ? Dyes::ink : Dyes::paper;
    };
    // The roll's underside is at 1.79 - 0.07 = 1.72, so it sinks 0.01 into the larger case, whose
    // top is at 1.73.
    model.Add(Tube({{{-0.34, 1.79, 0.95}, 0.07, 0.07}, {{0.10, 1.79, 0.95}, 0.07, 0.07}}, forward, 2, false),
              rolled, Load + 1);
}

}  // namespace

Model Vehicles::EmptyCar() {
    Model model;
    AddBody(model);
    AddAxle(model, rear);
    AddAxle(model, front);
    AddBumper(model, 0.80, 0.44, Dyes::metal);
    model.Add(Drum({0.42, 0.22, 0.20}, {0.42, 0.22, -0.06}, 0.035), Dyes::darkMetal, Chrome);
    AddNumberPlate(model, {0, 0.65, 0.02});
    AddTailLamps(model, {0.58, 0.68, 0.04}, 0.09, 0.125);
    return model;
}

Model Vehicles::Car() {
    // Starting from the empty car keeps both alike, so a change to the body also shows in the
    // wrecks built from it.
    Model model = EmptyCar();
    AddLuggage(model);
    return model;
}
