/*
 * Assembles a car from hulls, tubes, balls and panels, with z running forward from near its rear
 * end. Build adds all parts first and then shifts the whole model until the rear axle stands above
 * the origin. The designs still read the unshifted places from `rest`, so they can use the same
 * wheel positions that placed the wheels.
 */
#include "art/bikes/CarModel.h"

#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

enum Figure { Body = 1, Cabin, Tyres, Chrome, Lamps, Luggage, Tent };

// `roof` is the top of the luggage rack, not of the cabin: the bars lie at 1.475 with a radius of
// 0.016 and so reach 1.491, while the cabin ends at 1.45.
constexpr double rearWheel = 0.62, frontWheel = 2.75, wheelHeight = 0.29, roof = 1.49;
constexpr Vector3 across{1, 0, 0}, up{0, 1, 0}, forward{0, 0, 1};

// The wheel arches are only painted: ink reaches 0.37 from the axle, 0.08 beyond the tyre. They
// are tested before the stripe and rise to 0.29 + 0.37 = 0.66, its upper edge, so the stripe
// breaks off above each wheel.
Dye BodyDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    const bool flank = std::abs(x) > 0.6;
    for (double wheel : {rearWheel, frontWheel})
        if (flank && std::hypot(z - wheel, y - wheelHeight) < 0.37) return Dyes::ink;
    if (y < 0.32) return Dyes::ink;
    return flank && y > 0.60 && y < 0.66 ? Dyes::paper : paint;
}

Dye CabinDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    // `streak` gives the glint in the rear window its slant: it covers x from -0.30 to -0.14 at y
    // 1.0, and from -0.48 to -0.32 at y 1.3.
    const double side = std::abs(x), streak = x + (y - 1) * 0.6;
    if (y > 1.36) return Dyes::paper;
    if (z < 0.60 && y > 0.99 && y < 1.31 && side < 0.55 - (y - 0.99) * 0.28)
        return streak > -0.30 && streak < -0.14 ? Dyes::glass : Dyes::window;
    const bool pillar = z > 1.22 && z < 1.30;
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

void AddWheels(Model& model) {
    const std::array<double, 2> tyre[] = {{-0.085, 0.16}, {-0.085, 0.265}, {-0.05, 0.29},
                                          {0.05, 0.29},   {0.085, 0.265},  {0.085, 0.16}};
    for (double z : {rearWheel, frontWheel}) {
        const Vector3 axle{0.71, wheelHeight, z};
        model.AddPair(Wheel(axle, tyre), Dyes::rubber, Tyres);
        // The hub reaches 0.71 + 0.09 = 0.80 to the side, just beyond the tyre's 0.795, and its
        // radius of 0.17 covers the tyre's opening of 0.16.
        model.AddPair(Ball(axle, {0.09, 0.17, 0.17}), Dyes::metal, Chrome);
    }
}

// Bumper, exhaust pipe, number plate and lamps.
void AddRear(Model& model) {
    model.Add(Tube({{{-0.80, 0.44, 0.16}, 0.05, 0.030},
                    {{-0.72, 0.44, -0.03}, 0.05, 0.035},
                    {{0, 0.44, -0.07}, 0.05, 0.035},
                    {{0.72, 0.44, -0.03}, 0.05, 0.035},
                    {{0.80, 0.44, 0.16}, 0.05, 0.030}},
                   up, 3),
              Dyes::metal, Chrome);
    model.Add(
        Tube({{{0.42, 0.22, 0.20}, 0.035, 0.035}, {{0.42, 0.22, -0.06}, 0.035, 0.035}}, across, 2, false),
        Dyes::darkMetal, Chrome);
    // The thickness points forward, from z 0 to 0.05, and so ends inside the body, which begins at
    // 0.03. The plate can't seem to float behind the car.
    model
        .Add(Panel({{-0.23, 0.72, 0}, {0.23, 0.72, 0}, {0.23, 0.58, -0.01}, {-0.23, 0.58, -0.01}},
                   forward * 0.05),
             Dyes::paper, Lamps)
        .glowing = true;
    const auto lamp = [](const Spot& spot) { return spot.rest.y > 0.725 ? Dyes::amber : Dyes::lamp; };
    for (double x : {-0.60, 0.60}) {
        Part& glass = model.Add(Ball({x, 0.68, 0.06}, {0.085, 0.125, 0.09}), lamp, Lamps);
        glass.shine = 0.9;
        glass.glowing = true;
    }
}

// A suitcase with two straps, given by its left, right, upper, rear and front sides.
void AddSuitcase(Model& model, double left, double right, double top, double back, double front, Dye colour,
                 Dye strap) {
    const auto design = [=](const Spot& spot) {
        // 0 in the middle and 0.5 at either side, so one test finds both straps. With left -0.44
        // and right 0.16, x 0.02 gives 0.46 / 0.60 - 0.5 = 0.27, which is strap. The two sides
        // must differ, as their distance divides.
        const double place = std::abs((spot.rest.x - left) / (right - left) - 0.5);
        return place > 0.24 && place < 0.32 ? strap : colour;
    };
    model.Add(Panel({{left, roof, back}, {left, top, back}, {right, top, back}, {right, roof, back}},
                    forward * (front - back)),
              design, Luggage);
}

void AddLuggage(Model& model) {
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
        const double place = std::abs(spot.v - 0.5);
        return place > 0.28 && place < 0.38 ? Dyes::ink : Dyes::paper;
    };
    // The roll's underside, at 1.79 - 0.07 = 1.72, sinks 0.01 into the first suitcase, whose top
    // is at 1.73.
    model.Add(Tube({{{-0.34, 1.79, 0.95}, 0.07, 0.07}, {{0.10, 1.79, 0.95}, 0.07, 0.07}}, forward, 2, false),
              rolled, Tent);
}

}  // namespace

Model CarModel::Build() {
    Model model;
    AddBody(model);
    AddWheels(model);
    AddRear(model);
    AddLuggage(model);
    // Comes last so that it takes every part along: the rear axle goes from z 0.62 to 0, the front
    // one from 2.75 to 2.13.
    model.Move([](Vector3 p) { return p - forward * rearWheel; });
    return model;
}
