/*
 * Models what lifts a bike off the road. The ramps share one wedge that differs only in its
 * measures, and the two taller ones get a pair of pennants at the far end, where z equals the
 * wedge's length. Those measures are passed separately to both helpers, so they have to be changed
 * together.
 */
#include "art/bikes/Dyes.h"
#include "art/bikes/Solids.h"
#include "art/obstacles/Obstacles.h"

using namespace Skins;
using namespace Solids;

namespace {

constexpr Dye blue{Palette::skyBlue};

// A wedge whose deck carries arrows that point ahead.
Model Wedge(double halfWidth, double length, double height) {
    const auto design = [=](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        // A pale edge, 0.14 wide along the sides and 0.12 at the lip.
        if (std::abs(x) > halfWidth - 0.14 || z > length - 0.12) return Dyes::paper;
        // Along a stripe z falls as x moves away from the middle, so the bend is furthest ahead at
        // x = 0 and forms the arrow's tip.
        return IsStripe(z + std::abs(x) * 0.7, length / 4.5) ? blue : Dyes::gold;
    };
    Model model;
    // A triangle on the left side, drawn out across the whole width: it rises from z = 0 and drops
    // sheer at the end.
    model.Add(Panel({{-halfWidth, 0, 0}, {-halfWidth, height, length}, {-halfWidth, 0, length}},
                    across * (2 * halfWidth)),
              design, 1);
    return model;
}

// On both upper corners: they show a ramp long before its deck does.
void AddPennants(Model& model, double x, double z, double top) {
    model.AddPair(Rod({x, 0, z}, {x, top, z}, 0.04), Dyes::paper, 2);
    // Taken after the poles are added, so that the loop below repaints the cloths alone.
    const size_t first = model.parts.size();
    model.AddPair(Panel({{x, top, z}, {x + 0.42, top - 0.15, z}, {x + 0.50, top - 1.2, z}, {x, top - 1.6, z}},
                        forward * 0.02),
                  blue, 3);
    for (size_t i = first; i < model.parts.size(); ++i) {
        model.parts[i].livery = [](const Spot& spot) {
            return IsStripe(spot.rest.y - std::abs(spot.rest.x) * 0.6, 0.36) ? blue : Dyes::gold;
        };
        model.parts[i].glowing = true;
    }
}

}  // namespace

Model Obstacles::Hump() {
    const auto design = [](const Spot& spot) {
        return IsStripe(spot.rest.x, 0.4) ? Dyes::gold : Dyes::carbon;
    };
    Model model;
    model.Add(Tube({{{-1.45, 0, 0}, 0.45, 0.24}, {{1.45, 0, 0}, 0.45, 0.24}}, forward), design, 1);
    // The tube lies with its axis on the ground. Pressing all that is below up to y = 0 leaves a
    // rounded top with a flat foot.
    model.Move([](Vector3 p) { return Vector3{p.x, std::max(p.y, 0.0), p.z}; });
    return model;
}

Model Obstacles::Ramp() {
    Model model = Wedge(1.15, 2.0, 0.85);
    AddPennants(model, 1.2, 2.0, 3.2);
    return model;
}

Model Obstacles::BigRamp() {
    Model model = Wedge(1.3, 2.6, 1.6);
    AddPennants(model, 1.35, 2.6, 4.2);
    return model;
}

Model Obstacles::ApexJump() {
    return Wedge(1.6, 1.6, 0.4);
}
