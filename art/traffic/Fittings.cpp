/*
 * Adds the fittings that the vehicles share to a model, and answers the questions their liveries
 * ask about arches, glass and stripes. The adding functions place solids around a given point and
 * paint them relative to that point, so the same design fits wherever it is put. Lamps, number
 * plates and beacons also mark their part as glowing. The designs capture by value because a model
 * keeps them after the function has returned.
 */
#include "art/traffic/Fittings.h"

using namespace Skins;
using namespace Solids;

void Fittings::AddAxle(Model& model, const Axle& axle) {
    const double half = axle.width / 2, radius = axle.radius;
    const std::array<double, 2> tyre[] = {{-half, radius * 0.55}, {-half, radius * 0.91},
                                          {-half * 0.6, radius},  {half * 0.6, radius},
                                          {half, radius * 0.91},  {half, radius * 0.55}};
    for (const double side : {-1.0, 1.0}) {
        // The hub is as high as the wheel's radius, so the tyre just touches the road at 0. With
        // the default reach and width the middle is at 0.80 - 0.085 = 0.715, and the tyre spans
        // 0.63 to 0.80.
        const Vector3 centre{side * (axle.reach - half), radius, axle.z};
        const auto tread = [=](const Spot& spot) {
            const Vector3 place = spot.rest - centre;
            const bool onTread = axle.lugs && std::hypot(place.y, place.z) > radius * 0.86;
            // Shifting v by the distance from the tyre's middle slants the lugs, mirrored on its
            // two halves.
            return onTread && IsStripe(spot.v + std::abs(place.x) * 0.35, 1 / 32.0) ? Dyes::ink
                                                                                    : Dyes::rubber;
        };
        model.Add(Wheel(centre, tyre), tread, Tyres);
        // The hub is wider than the opening in the tyre, 0.6 against 0.55 of the radius, so no gap
        // shows between them, and it stands 0.005 proud of the flank.
        model.Add(Ball(centre, {half + 0.005, radius * 0.6, radius * 0.6}), axle.hub, Chrome);
    }
}

bool Fittings::IsWheelArch(Vector3 place, const Axle& axle) {
    // The limit on x keeps the cut-out on the flanks; without it a dark disc would also show on
    // the rear end of a vehicle whose axle is close to it.
    return std::abs(place.x) > 0.6 &&
           std::hypot(place.z - axle.z, place.y - axle.radius) < axle.radius + 0.08;
}

void Fittings::AddTailLamps(Model& model, Vector3 at, double halfWidth, double halfHeight) {
    const auto design = [=](const Spot& spot) {
        // The edge lies above the middle, which leaves the lower 68 percent red. Only the height
        // counts, so one design serves both sides.
        return spot.rest.y > at.y + halfHeight * 0.36 ? Dyes::amber : Dyes::lamp;
    };
    for (const double x : {-at.x, at.x}) {
        const Skin glass = Tube({{{x, at.y, at.z - 0.04}, halfWidth, halfHeight},
                                 {{x, at.y, at.z + 0.10}, halfWidth, halfHeight}},
                                across, 3, false);
        model.Add(glass, design, Lamps).glowing = true;
    }
}

void Fittings::AddNumberPlate(Model& model, Vector3 at) {
    const auto design = [=](const Spot& spot) {
        const Vector3 place = spot.rest - at;
        const bool lettered = std::abs(place.y) < 0.03 && std::abs(place.x) < 0.175;
        // Adding 0.175 starts the pattern at the left edge of the lettering, from where it runs to
        // 0.35.
        return lettered && IsStripe(place.x + 0.175, 0.05) ? Dyes::carbon : Dyes::paper;
    };
    const Vector3 half{0.23, 0.075, 0.025};
    model.Add(Block(at - half, at + half), design, Lamps).glowing = true;
}

void Fittings::AddBumper(Model& model, double halfWidth, double y, Dye dye) {
    // The ends reach forward to 0.16 and so wrap around the corners. `halfWidth` must exceed 0.08,
    // or the points change their order.
    model.Add(Tube({{{-halfWidth, y, 0.16}, 0.055, 0.030},
                    {{0.08 - halfWidth, y, -0.03}, 0.055, 0.035},
                    {{0, y, -0.07}, 0.055, 0.035},
                    {{halfWidth - 0.08, y, -0.03}, 0.055, 0.035},
                    {{halfWidth, y, 0.16}, 0.055, 0.030}},
                   up, 3),
              dye, Chrome);
}

void Fittings::AddBeacon(Model& model, Vector3 foot) {
    const auto design = [=](const Spot& spot) {
        const Vector3 place = spot.rest - foot;
        if (place.y < 0.05) return Dyes::carbon;
        return std::hypot(place.x, place.y - 0.14) < 0.05 ? Dyes::lampCore : Dyes::amber;
    };
    model.Add(Turned(foot, {{0, 0.11}, {0.18, 0.10}, {0.24, 0.06}}), design, Lamps).glowing = true;
}

Dye Fittings::Glass(Vector3 place, double middle) {
    // The streak shifts left by 0.6 of the height gained: at `middle` it spans -0.30 to -0.14, and
    // 0.1 higher -0.36 to -0.20.
    return Within(place.x + (place.y - middle) * 0.6, -0.30, -0.14) ? Dyes::glass : Dyes::window;
}

Dye Fittings::Chevrons(Vector3 place, Dye one, Dye other) {
    // Along a stripe |x| + y stays the same, so it falls by as much as it moves outwards.
    return IsStripe(std::abs(place.x) + place.y, 0.19) ? one : other;
}
