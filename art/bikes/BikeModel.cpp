/*
 * Assembles the bike from parts, each with a shape, a dye and a figure number. In its coordinates
 * x runs to the right, y up and z towards the nose. Build adds wheels, swing arm, exhaust, engine
 * and steering in turn and then the bodywork, and both wheels get the same spin.
 * BuildWithoutWheels makes the whole bike and takes parts out again by figure number. Shapes given
 * to AddPair are written with their coordinates on the right side.
 */
#include "art/bikes/BikeModel.h"

#include "art/bikes/Bodywork.h"
#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

// The choice of number has an effect: BuildWithoutWheels removes whatever is filed under Tyres,
// Rims or Brakes.
enum Figure { Tyres = 1, Rims, Frame, Engine, Exhaust, Brakes, Bars };

constexpr Vector3 across{1, 0, 0}, forward{0, 0, 1};

// Grooves that sweep from the middle outward and back, in turn to the left and to the right.
Livery Tread(double spin) {
    // Captured by value, because the returned function outlives this call.
    return [spin](const Spot& spot) {
        constexpr int grooves = 11;
        const double aside = std::abs(spot.u - 0.5) * 2;  // 0 in the middle, 1 at the rim
        // Counts grooves, and only the fraction matters, so spin 1 looks like spin 0. At v 0.1 and
        // u 0.65, aside is 0.3 and turn 0.77, which is rubber. With spin 0.3 it is 1.07, and the
        // fraction 0.07 lies within the groove's width of 0.20.
        const double turn = spot.v * grooves + spin + (spot.u < 0.5 ? 0.5 : 0) - aside * 1.1;
        const bool groove = turn - std::floor(turn) < 0.26 - aside * 0.2;
        // The limits leave a plain rib in the middle and plain shoulders.
        return groove && aside > 0.06 && aside < 0.56 ? Dyes::tread : Dyes::rubber;
    };
}

// `round` is the radius of the tyre's cross section.
void AddWheel(Model& model, Vector3 axle, double radius, double round, double spin) {
    std::vector<std::array<double, 2>> tyre;
    // The arc runs past 90 degrees on both sides, so the tyre curls in towards the rim. Each point
    // holds the distance sideways and the distance from the axle.
    for (int degrees = -125; degrees <= 125; degrees += 10) {
        const double angle = degrees * std::numbers::pi / 180;
        tyre.push_back({round * std::sin(angle), radius - round + round * std::cos(angle)});
    }
    Part& rubber = model.Add(Wheel(axle, tyre), Tread(spin), Tyres);
    rubber.shade = 0;
    rubber.turning = true;

    // The ring has to overlap the tyre's edge. On the rear wheel the tyre ends 0.149 from the axle
    // and the ring spans 0.127 to 0.171, so no gap shows.
    const double rim = radius - round * 1.55, width = round * 0.85;
    const std::array<double, 2> ring[] = {
        {-width, rim + 0.02}, {-width, rim - 0.024}, {width, rim - 0.024}, {width, rim + 0.02}};
    model.Add(Wheel(axle, ring), Dyes::gold, Rims).shade = -0.2;
    for (int spoke = 0; spoke < 5; ++spoke) {
        // Eleven grooves lie about 33 degrees apart, so the spokes turn as far as the tread does.
        const double angle = 72 * spoke + 20 + spin * 33;
        const Vector3 tip = TurnX({width * 0.8, rim, 0}, angle);
        model.AddPair(Tube({{axle + across * (width * 0.4), 0.030, 0.02}, {axle + tip, 0.018, 0.014}},
                           TurnX(forward, angle), 3, false),
                      Dyes::gold, Rims);
    }
}

// The arm that carries the rear wheel; on its left the chain.
void AddSwingArm(Model& model) {
    // The arm keeps to x = 0.150 beside the tyre, whose half width is 0.112, and draws inward only
    // towards its front end.
    model.AddPair(Tube({{{0.150, 0.325, -0.07}, 0.018, 0.036},
                        {{0.150, 0.335, 0.06}, 0.020, 0.046},
                        {{0.145, 0.400, 0.26}, 0.024, 0.070},
                        {{0.110, 0.450, 0.52}, 0.030, 0.060}},
                       across, 4),
                  Dyes::metal, Frame);
    model.AddPair(
        Tube({{{0.155, 0.325, 0}, 0.026, 0.026}, {{0.185, 0.325, 0}, 0.022, 0.022}}, forward, 2, false),
        Dyes::ink, Frame);
    const std::array<double, 2> sprocket[] = {
        {-0.135, 0.115}, {-0.135, 0.06}, {-0.122, 0.06}, {-0.122, 0.115}};
    // Filed under Rims, so it goes when the wheels go, while the chain stays with the frame.
    model.Add(Wheel(BikeModel::rearAxle, sprocket), Dyes::gold, Rims);
    // The two runs leave the sprocket at its outer radius of 0.115, above and below the axle, and
    // close up to 0.050 at the front. A sprocket of another size needs the same change here.
    for (double run : {-1.0, 1.0})
        model.Add(Tube({{{-0.130, 0.325 + run * 0.115, 0}, 0.012, 0.015},
                        {{-0.130, 0.440 + run * 0.050, 0.50}, 0.012, 0.015}},
                       across, 4),
                  Dyes::ink, Frame);
}

// A short can high on the right, its golden mouth to the camera.
void AddExhaust(Model& model) {
    const Vector3 mouth = BikeModel::exhaustMouth;
    const auto can = [](const Spot& spot) {
        // The tube ends at the mouth, so the last 14 percent of its length are gold, behind a
        // narrow dark band.
        return spot.v > 0.86 ? Dyes::gold : spot.v > 0.80 ? Dyes::ink : Dyes::metal;
    };
    model
        .Add(Tube({{{0.140, 0.36, 0.42}, 0.045, 0.045},
                   {{0.205, 0.43, 0.24}, 0.060, 0.070},
                   {{0.225, 0.50, 0.06}, 0.068, 0.082},
                   {mouth, 0.062, 0.076}},
                  across, 3, false),
             can, Exhaust)
        .shine = 0.93;
    // The dark opening sticks out 0.012 behind the can, or the can's end would hide it. Being
    // narrower, it leaves a golden ring. FindMarkers uses the same mouth, so the smoke's place
    // moves along with it.
    model.Add(Tube({{mouth, 0.043, 0.055}, {mouth + Vector3{0.001, 0.004, -0.012}, 0.043, 0.055}}, across, 3,
                   false),
              Dyes::ink, Exhaust);
}

// Engine, frame, mudguard and foot pegs: everything that fills the middle.
void AddEngine(Model& model) {
    model.Add(Hull({{0.16, {{0.05, 0.72}, {0.10, 0.70}, {0.10, 0.50}, {0.04, 0.44}}},
                    {0.34, {{0.05, 0.80}, {0.12, 0.76}, {0.13, 0.36}, {0.05, 0.28}}},
                    {0.95, {{0.05, 0.88}, {0.13, 0.80}, {0.13, 0.34}, {0.05, 0.28}}}}),
              Dyes::leather, Engine);
    // The mudguard's points lie 0.41, 0.37 and 0.35 from the rear axle, close over a tyre of
    // radius 0.325. A larger tyre would come through.
    model.Add(Tube({{{0, 0.600, 0.30}, 0.100, 0.014},
                    {{0, 0.685, 0.08}, 0.105, 0.014},
                    {{0, 0.665, -0.10}, 0.090, 0.012}},
                   across, 4),
              Dyes::carbon, Engine);
    model.AddPair(Tube({{{0.100, 0.90, 1.02}, 0.025, 0.050},
                        {{0.150, 0.74, 0.66}, 0.022, 0.065},
                        {{0.145, 0.50, 0.46}, 0.022, 0.060}},
                       across, 4),
                  Dyes::metal, Frame);
    const Vector3 peg = BikeModel::peg;
    model.AddPair(Tube({{{0.11, 0.50, 0.30}, 0.016, 0.030}, {peg - across * 0.04, 0.014, 0.022}}, across, 4),
                  Dyes::darkMetal, Engine);
    model.AddPair(Tube({{peg - across * 0.05, 0.014, 0.014}, {peg + across * 0.05, 0.014, 0.014}}, forward),
                  Dyes::darkMetal, Engine);
}

// Fork, brake discs and handlebars.
void AddSteering(Model& model) {
    const std::array<double, 2> disc[] = {{-0.004, 0.150}, {-0.004, 0.085}, {0.004, 0.085}, {0.004, 0.150}};
    // At 0.068 the discs stand just outside the front tyre's half width of 0.064.
    model.AddPair(Wheel(BikeModel::frontAxle + across * 0.068, disc), Dyes::metal, Brakes);
    // The fork starts at the height and z of the front axle and leans back by about 22 degrees.
    model.AddPair(Tube({{{0.10, 0.31, 1.42}, 0.024, 0.030}, {{0.11, 0.85, 1.20}, 0.030, 0.030}}, across),
                  Dyes::gold, Frame);
    model.AddPair(
        Tube({{{0.18, 0.955, 1.02}, 0.018, 0.018}, {{0.40, 0.918, 0.895}, 0.021, 0.021}}, {0, 1, 0}),
        Dyes::leather, Bars);
}

}  // namespace

Model BikeModel::Build(double spin) {
    Model model;
    // The radius of each wheel equals the height of its axle, 0.325 and 0.31, which puts both
    // tyres' feet at y = 0. Change them together.
    AddWheel(model, rearAxle, 0.325, tyreRound, spin);
    AddWheel(model, frontAxle, 0.31, 0.064, spin);
    AddSwingArm(model);
    AddExhaust(model);
    AddEngine(model);
    AddSteering(model);
    Bodywork::Add(model);
    return model;
}

Model BikeModel::BuildWithoutWheels() {
    // Any spin would do, since all that turns is removed below.
    Model model = Build(0);
    std::erase_if(model.parts, [](const Part& part) {
        return part.figure == Tyres || part.figure == Rims || part.figure == Brakes;
    });
    return model;
}
