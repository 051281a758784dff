/*
 * Builds the outer panels of the bike as hulls drawn through cross-sections, with x to the side, y
 * up and z forward, and adds them to the caller's model. A panel takes either a single dye or a
 * design, a function that picks the dye from a spot's place on the skin at rest. Stripes and gills
 * are therefore only painted, and move with the panel in any pose.
 */
#include "art/bikes/Bodywork.h"

#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

enum Figure { Fairing = 10, Mudguard, Screen, Tank, Seat, Tail, Lamps };

// The first match wins, so the ink below 0.335 cuts off the stripes that would run on downward.
// `slash` is z read along a slant: at y 0.8 a place with z 0.87 has 0.87 - 0.2 * 0.75 = 0.72,
// where the paper stripe begins.
Dye FairingDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    const double side = std::abs(x), slash = z - (y - 0.6) * 0.75;  // stripes run parallel to the cut edge
    if (y < 0.335) return Dyes::ink;
    if (z > 1.40 && side < 0.052 && y < 0.80) return Dyes::ink;  // the air intake
    for (double gill : {0.93, 1.00, 1.07})
        if (slash > gill && slash < gill + 0.030 && y > 0.58 && y < 0.76) return Dyes::ink;
    if (slash > 0.72 && slash < 0.84) return Dyes::paper;
    if (slash >= 0.84 && slash < 0.870) return Dyes::ink;
    return paint;
}

// Nose and side panels, cut off aslant in front of the knees.
void AddFairing(Model& model) {
    // The number after a section's points makes it lean: z shifts by that number times (y - 0.6).
    // With 0.75 the rear edge at y 0.9 lies at 0.64 + 0.3 * 0.75 = 0.865. FairingDesign repeats
    // this 0.75, so change both together or the stripes no longer follow the edge.
    const Section shell[] = {
        {0.64,
         {{0.10, 0.900}, {0.180, 0.885}, {0.215, 0.760}, {0.200, 0.500}, {0.15, 0.27}, {0.05, 0.240}},
         0.75},
        {0.86,
         {{0.11, 0.960}, {0.245, 0.920}, {0.275, 0.790}, {0.230, 0.520}, {0.15, 0.30}, {0.05, 0.270}},
         0.55},
        {1.12,
         {{0.10, 1.020}, {0.240, 0.970}, {0.265, 0.850}, {0.205, 0.620}, {0.13, 0.47}, {0.05, 0.450}},
         0.25},
        {1.38,
         {{0.08, 1.000}, {0.190, 0.955}, {0.210, 0.860}, {0.155, 0.740}, {0.10, 0.68}, {0.04, 0.670}},
         0},
        {1.66,
         {{0.02, 0.890}, {0.080, 0.875}, {0.105, 0.815}, {0.070, 0.755}, {0.04, 0.74}, {0.02, 0.735}},
         -0.35}};
    model.Add(Hull(shell), FairingDesign, Fairing);
    // Two slanted eyes stand out of the nose.
    const Section lamps[] = {{1.37, {{0.05, 0.930}, {0.206, 0.934}, {0.222, 0.880}, {0.05, 0.86}}},
                             {1.50, {{0.05, 0.900}, {0.180, 0.925}, {0.200, 0.825}, {0.05, 0.83}}, -0.17},
                             {1.665, {{0.02, 0.850}, {0.076, 0.876}, {0.112, 0.800}, {0.02, 0.80}}, -0.35}};
    const auto bulb = [](const Spot& spot) {
        if (std::abs(spot.rest.x) < 0.058) return Dyes::ink;
        return spot.rest.z > 1.46 ? Dyes::paper : Dyes::headlight;
    };
    model.Add(Hull(lamps), bulb, Lamps).glowing = true;
    // The screen's flanks stand steep in the nose, so that they meet it in a clean line.
    const Section screen[] = {{1.00, {{0.05, 1.140}, {0.115, 1.105}, {0.160, 0.99}, {0.165, 0.86}}},
                              {1.12, {{0.05, 1.155}, {0.115, 1.120}, {0.160, 1.00}, {0.165, 0.86}}},
                              {1.28, {{0.04, 1.075}, {0.090, 1.050}, {0.125, 0.97}, {0.130, 0.86}}},
                              {1.42, {{0.01, 0.950}, {0.020, 0.940}, {0.030, 0.90}, {0.035, 0.84}}}};
    model.Add(Hull(screen), Dyes::glass, Screen).shine = 0.95;
    const Section mudguard[] = {{1.12, {{0.03, 0.560}, {0.060, 0.55}, {0.072, 0.49}}},
                                {1.32, {{0.03, 0.665}, {0.066, 0.65}, {0.080, 0.57}}},
                                {1.52, {{0.03, 0.660}, {0.060, 0.65}, {0.074, 0.57}}},
                                {1.63, {{0.01, 0.615}, {0.030, 0.61}, {0.045, 0.57}}}};
    model.Add(Hull(mudguard), paint, Mudguard);
}

void AddTankAndSeat(Model& model) {
    const Section tank[] = {{0.38, {{0.05, 0.86}, {0.11, 0.84}, {0.120, 0.74}, {0.05, 0.72}}},
                            {0.58, {{0.07, 0.98}, {0.15, 0.93}, {0.165, 0.80}, {0.06, 0.76}}},
                            {0.95, {{0.08, 1.03}, {0.17, 0.97}, {0.180, 0.84}, {0.06, 0.78}}}};
    model.Add(Hull(tank), paint, Tank);
    // The seat starts at z 0.46, inside the tank that begins at 0.38, so the two overlap instead
    // of leaving a gap.
    const Section seat[] = {{0.46, {{0.06, 0.870}, {0.12, 0.855}, {0.140, 0.82}, {0.06, 0.80}}},
                            {0.10, {{0.05, 0.925}, {0.11, 0.905}, {0.135, 0.86}, {0.05, 0.84}}}};
    model.Add(Hull(seat), Dyes::leather, Seat);
}

// A wedge that rises behind the rider and ends in an overhanging shield of light.
void AddTail(Model& model) {
    // Shared by the wedge's last section and `lay`, so that the panels stay on the end face when
    // it is moved or tilted.
    constexpr double end = -0.10, overhang = -0.55;
    const Section wedge[] = {
        {0.40, {{0.050, 0.840}, {0.125, 0.825}, {0.150, 0.775}, {0.12, 0.730}, {0.05, 0.720}}},
        {0.18, {{0.060, 0.905}, {0.130, 0.885}, {0.168, 0.835}, {0.11, 0.800}, {0.05, 0.795}}, -0.2},
        {0.07, {{0.055, 0.985}, {0.115, 0.967}, {0.154, 0.920}, {0.08, 0.888}, {0.04, 0.885}}, -0.4},
        {end, {{0.040, 1.066}, {0.092, 1.052}, {0.132, 1.008}, {0.06, 0.956}, {0.03, 0.953}}, overhang}};
    const auto design = [](const Spot& spot) {
        const double side = std::abs(spot.rest.x);
        // `u` runs around the section and starts anew on the top, so the upper side takes in both
        // ends of its range.
        const bool above = spot.u < 0.1 || spot.u > 0.8, below = spot.u > 0.3 && spot.u < 0.6;
        if (above && side < 0.09) return side < 0.018 ? Dyes::ink : Dyes::paper;
        return below ? Dyes::carbon : paint;
    };
    model.Add(Hull(wedge), design, Tail);

    // Flat panels one on the other, each given by the right half of its outline.
    const auto lay = [&](double out, std::initializer_list<std::array<double, 2>> half, Dye colour) {
        std::vector<Vector3> corners;
        // Follows the leaning end face: y 1.05 with `out` 0.006 gives z = -0.10 - 0.55 * 0.45 -
        // 0.006 = -0.3535.
        for (auto [x, y] : half) corners.push_back({x, y, end + overhang * (y - 0.6) - out});
        // Mirrors the corners in reverse, down the right half and back up the left, so that the
        // outline doesn't cross itself.
        for (size_t i = half.size(); i-- > 0;) corners.push_back({-corners[i].x, corners[i].y, corners[i].z});
        model.Add(Panel(corners, {0, 0, 0.012}), colour, Tail).glowing = true;
    };
    // Each panel lies 0.006 farther out than the one before. On one plane the later ones would
    // vanish, since Exposure keeps what it drew first at equal nearness.
    lay(0.006, {{0.090, 1.050}, {0.120, 1.008}, {0.050, 0.964}}, Dyes::ink);
    lay(0.012, {{0.080, 1.040}, {0.102, 1.008}, {0.044, 0.974}}, Dyes::lamp);
    lay(0.018, {{0.056, 1.027}, {0.070, 1.007}, {0.048, 0.993}}, Dyes::lampCore);
}

}  // namespace

void Bodywork::Add(Model& model) {
    AddFairing(model);
    AddTankAndSeat(model);
    AddTail(model);
}
