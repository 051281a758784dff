/*
 * Builds a tractor with its farmer, from bare wheels, a frame, a bonnet and mudguards. There is no
 * hull and so no arch to paint; instead the guards curve around the rear wheels and take their
 * middle from the rear axle. The driver, the beacon on its pole and the warning triangle are
 * placed by fixed coordinates and have to be moved by hand if the seat or the frame changes.
 */
#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

using namespace Fittings;
using namespace Skins;
using namespace Solids;

namespace {

constexpr Axle rear{.z = 0.70, .radius = 0.70, .reach = 0.90, .width = 0.40, .hub = Dyes::gold, .lugs = true},
    front{.z = 2.45, .radius = 0.36, .reach = 0.72, .width = 0.20, .hub = Dyes::gold};

void AddMudguards(Model& model) {
    std::vector<Ring> rings;
    // Steps of 8 from -62 end exactly at 50, which gives 15 rings.
    for (int degrees = -62; degrees <= 50; degrees += 8) {
        const auto at = [&](double x, double radius) {
            // The turn is about the origin, so it has to come before the shift to the hub.
            return TurnX({x, radius, 0}, degrees) + Vector3{0, rear.radius, rear.z};
        };
        // The section lies 0.07 outside the tyre's radius of 0.70, and its sides at 0.44 and 0.92
        // take in the tyre, which spans 0.50 to 0.90.
        rings.push_back({at(0.44, 0.77), at(0.44, 0.82), at(0.92, 0.82), at(0.92, 0.77)});
    }
    model.AddPair(Loft(rings, true), paint, Cabin);
}

// In dungarees and a straw hat, in no hurry.
void AddFarmer(Model& model) {
    const auto clothes = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        // The braces form an X that crosses at height 1.68; 0.1 above or below it they are 0.055
        // from the middle.
        const bool isBrace = std::abs(std::abs(x) - std::abs(y - 1.68) * 0.55) < 0.04;
        return y < 1.52 || isBrace ? Dyes::window : Dyes::paper;
    };
    model.Add(Tube({{{0, 1.36, 0.62}, 0.29, 0.20}, {{0, 1.78, 0.68}, 0.28, 0.17}}, across, 2.6), clothes,
              Load);
    model.AddPair(Rod({0.28, 1.82, 0.70}, {0.40, 1.58, 0.92}, 0.075), Dyes::paper, Load + 1);
    model.Add(Ball({0, 2.06, 0.70}, {0.14, 0.16, 0.14}), Dyes::skin, Load + 2);
    const auto hat = [](const Spot& spot) {
        // The band begins 0.09 above the hat's foot, where the brim has drawn in to the crown.
        return Within(spot.rest.y, 2.19, 2.25) ? Dyes::brown : Dyes::straw;
    };
    model.Add(Turned({0, 2.10, 0.70}, {{0, 0.40}, {0.03, 0.39}, {0.09, 0.17}, {0.25, 0.14}, {0.28, 0.07}}),
              hat, Load + 3);
}

// The triangle that all slow vehicles carry.
void AddWarning(Model& model) {
    const auto design = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        // The amber has nearly the slope of the triangle's sides but its tip at 1.12 instead of
        // 1.25, so a red border of even width remains. At height 0.79 the amber is 0.33 * 0.6 =
        // 0.198 wide on either side.
        return y > 0.79 && std::abs(x) < (1.12 - y) * 0.6 ? Dyes::amber : Dyes::lamp;
    };
    model
        .Add(Panel({{-0.32, 0.72, 0.18}, {0, 1.25, 0.18}, {0.32, 0.72, 0.18}}, forward * 0.03), design, Lamps)
        .glowing = true;
}

}  // namespace

Model Vehicles::Tractor() {
    Model model;
    AddAxle(model, rear);
    AddAxle(model, front);
    AddMudguards(model);
    // The ends reach past the tyres' inner sides at 0.50, so the axle vanishes into the wheels.
    model.Add(Drum({-0.6, rear.radius, rear.z}, {0.6, rear.radius, rear.z}, 0.13), Dyes::carbon, Frame);
    model.Add(Block({-0.24, 0.42, 0.35}, {0.24, 0.80, 2.60}), Dyes::carbon, Frame);
    model.Add(Block({-0.44, 0.80, 0.30}, {0.44, 1.22, 1.30}), paint, Body);
    const auto bonnet = [](const Spot& spot) {
        return Within(spot.rest.y, 0.95, 1.20) && spot.rest.z > 1.7 && IsStripe(spot.rest.z, 0.09) ? Dyes::ink
                                                                                                   : paint;
    };
    // The bonnet starts where the block behind it ends, and shares its figure so that the two flow
    // together.
    model.Add(Tube({{{0, 1.10, 1.30}, 0.34, 0.36}, {{0, 1.08, 2.80}, 0.32, 0.32}}, across, 4, false), bonnet,
              Body);
    // At 0.40 it stands just clear of the bonnet, which is about 0.33 wide on this side.
    model.Add(Rod({-0.40, 1.20, 1.90}, {-0.40, 2.45, 1.90}, 0.05), Dyes::darkMetal, Chrome);  // the exhaust
    model.Add(Rod({0.62, 1.45, 0.55}, {0.62, 2.10, 0.55}, 0.022), Dyes::darkMetal, Chrome);
    // The foot is the upper end of the pole above; move both together.
    AddBeacon(model, {0.62, 2.10, 0.55});
    AddTailLamps(model, {0.68, 1.36, 0.12}, 0.09, 0.09);
    AddWarning(model);
    AddFarmer(model);
    return model;
}
