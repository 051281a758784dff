/*
 * Builds the four fast machines in two ways. The Racer takes the finished model of another bike,
 * stretches it to the given front axle and fills in the Machine itself; the others are put
 * together in a Workshop and closed with Finish. Both ways give a model and the points that seat a
 * rider, and these must agree, since the rider is posed from the points and not from the model.
 * The colour functions test places on the whole machine, so one pattern can run on across several
 * parts.
 */
#include <cmath>

#include "art/bikes/BikeModel.h"
#include "art/side/bikes/Machines.h"

// The bike of the road race, on a longer swing arm.
Machine Machines::Racer(Axle front) {
    const double stretch = front.z / BikeModel::frontAxle.z;
    // Stretches lengths from 0, the place of the rear axle, and lowers everything by 0.03. Heights
    // and widths are not scaled, and the height of the front axle is not used.
    const auto fit = [stretch](Vector3 p) { return Vector3{p.x, p.y - 0.03, p.z * stretch}; };
    Model model = BikeModel::BuildWithoutWheels();
    model.Move(fit);
    // The grip and the peg go through the same fit as the model, or hands and feet would miss
    // them. The seat point is already given in its final place, and the peg is raised by 0.06
    // after the fit.
    return {model, {{0, 0.96, 0.30}, fit(BikeModel::grip), fit(BikeModel::peg) + Vector3{0, 0.06, 0}, 56}};
}

// High beaks at both ends; he stands on the pegs.
Machine Machines::Scrambler(Axle front) {
    Workshop shop;
    shop.SwingArm({0.66, 0.46}, {0.50, 0.82});
    shop.Engine({0.86, 0.46}, {12});
    shop.Rod({{0.62, 0.80}, {0.64, 0.34}, {1.02, 0.32}, {1.16, 0.56}, {1.26, 1.00}}, 0.026, 0.07, Dyes::ink);
    shop.Fork(front, {1.30, 1.14}, Dyes::gold);
    shop.Pod({{-0.26, 1.04, 0.014}, {0.05, 0.97, 0.035}, {0.40, 0.90, 0.06}}, 0.09, paint);
    shop.Pod({{0.22, 0.98, 0.025}, {0.62, 0.95, 0.045}, {1.02, 1.02, 0.04}}, 0.09, Dyes::leather);
    shop.Rod({{0.56, 0.66}, {0.26, 0.75}}, 0.03, 0.12, Dyes::darkMetal);
    // Starts at 0.28, a little ahead of where the thinner pipe ends at 0.26, so that no gap shows
    // between them.
    shop.Rod({{0.28, 0.74}, {-0.08, 0.84}}, 0.056, 0.12, Dyes::metal);
    shop.Plate({{0.12, 0.93}, {0.62, 0.89}, {0.56, 0.68}, {0.34, 0.72}}, 0.19, Dyes::paper);
    shop.Plate({{0.68, 0.90}, {1.08, 1.04}, {1.30, 0.94}, {1.10, 0.66}}, 0.14, [](const Spot& spot) {
        // A slanted line that climbs 0.3 for each unit forward: at 0.9 forward it covers the
        // heights 0.802 to 0.858, at 1.1 forward 0.862 to 0.918.
        return std::abs(spot.rest.y - spot.rest.z * 0.3 - 0.56) < 0.028 ? Dyes::ink : paint;
    });
    shop.Pod({{1.34, 0.83, 0.03}, {1.58, 0.90, 0.04}, {1.92, 0.84, 0.014}}, 0.07, paint);
    shop.Plate({{1.34, 1.20}, {1.40, 1.21}, {1.52, 0.95}, {1.42, 0.93}}, 0.13, Dyes::paper);
    shop.Rod({{1.30, 1.12}, {1.20, 1.24}}, 0.022, 0.22, Dyes::ink);
    return shop.Finish({{0, 1.20, 0.46}, {0.34, 1.25, 1.18}, {0.20, 0.48, 0.64}, 50});
}

// A long tank, a hump behind the saddle, and nothing that isn't needed.
Machine Machines::CafeRacer(Axle front) {
    Workshop shop;
    const auto striped = [](const Spot& spot) {
        // Tank and hump share this test, so the line from 0.853 to 0.897 goes on at the same
        // height behind the saddle. Raising one of the two pods alone would shift the line on it.
        return std::abs(spot.rest.y - 0.875) < 0.022 ? Dyes::ink : paint;
    };
    shop.SwingArm({0.52, 0.38}, {0.26, 0.76});
    shop.Engine({0.78, 0.38}, {16});
    shop.Rod({{-0.10, 0.76}, {1.20, 0.78}}, 0.024, 0.08, Dyes::ink);
    shop.Rod({{0.42, 0.76}, {0.54, 0.28}, {1.02, 0.27}, {1.22, 0.86}}, 0.024, 0.08, Dyes::ink);
    shop.Rod({{0.96, 0.62}, {1.08, 0.48}, {0.98, 0.25}, {0.50, 0.25}}, 0.028, 0.15, Dyes::metal);
    // Picks up where the thinner pipe before it ends, at 0.50 forward and 0.25 high.
    shop.Rod({{0.50, 0.25}, {-0.10, 0.42}}, 0.05, 0.19, Dyes::metal);
    shop.Pod({{0.60, 0.85, 0.07}, {0.86, 0.89, 0.11}, {1.10, 0.89, 0.10}}, 0.14, striped);
    shop.Pod({{-0.14, 0.84, 0.06}, {0.04, 0.87, 0.10}}, 0.12, striped);
    shop.Pod({{0.14, 0.81, 0.035}, {0.52, 0.81, 0.035}}, 0.12, Dyes::brown);
    shop.Fork(front, {1.26, 0.96}, Dyes::darkMetal);
    shop.Mudguard(front, 0.35, -55, 25, 0.022, Dyes::metal);
    shop.Lamp({1.46, 0.90}, 0.10);
    shop.Plate({{1.30, 1.00}, {1.30, 1.15}, {1.48, 1.00}}, 0.09, Dyes::glass);
    return shop.Finish({{0, 0.94, 0.28}, {0.30, 0.94, 1.16}, {0.20, 0.46, 0.36}, 62});
}

// A firework on wheels: he lies on it.
Machine Machines::Rocket(Axle front) {
    Workshop shop;
    const auto bands = [](const Spot& spot) {
        // The order of the tests matters: the ink ring covers 1.58 to 1.62 only because the nose
        // has already been dealt with here.
        if (spot.rest.z > 1.62) return paint;
        if (spot.rest.z > 1.58) return Dyes::ink;
        // Squares of one eleventh. At 1.30 forward and 0.78 high the cut numbers are 14 and 8, an
        // even sum, so ink; at 1.40 forward they are 15 and 8, odd, so paper. Cutting toward 0
        // would make a double square around 0, but the chequer is used only from 1.27 to 1.46.
        const bool chequer = (int(spot.rest.z * 11) + int(spot.rest.y * 11)) % 2 == 0;
        if (spot.rest.z > 1.27 && spot.rest.z < 1.46) return chequer ? Dyes::ink : Dyes::paper;
        return spot.rest.z < 0.12 ? paint : Dyes::paper;
    };
    shop.Rod({Workshop::rearAxle, {0.50, 0.66}}, 0.036, 0.12, Dyes::metal);
    shop.Rod({Workshop::rearAxle, {0.70, 0.40}, {1.10, 0.62}}, 0.028, 0.12, Dyes::darkMetal);
    shop.Fork(front, {1.46, 0.74}, Dyes::gold);
    shop.Pod(
        {{-0.10, 0.78, 0.14}, {0.50, 0.78, 0.19}, {1.30, 0.78, 0.18}, {1.72, 0.78, 0.12}, {2.02, 0.78, 0.02}},
        0.12, bands);
    shop.Plate({{-0.42, 0.94}, {-0.14, 0.86}, {-0.14, 0.70}, {-0.42, 0.62}}, 0.13, Dyes::carbon);
    shop.Plate({{-0.34, 1.32}, {-0.14, 1.30}, {0.26, 0.92}, {-0.10, 0.90}}, 0.02, paint);
    shop.Plate({{1.32, 0.94}, {1.34, 1.14}, {1.66, 0.89}}, 0.08, Dyes::glass);
    // The peg, at 0.16 forward, is behind the seat at 0.46, and the grip is far ahead at 1.40,
    // which stretches him out along the body.
    return shop.Finish({{0, 1.06, 0.46}, {0.26, 0.92, 1.40}, {0.22, 0.62, 0.16}, 76});
}
