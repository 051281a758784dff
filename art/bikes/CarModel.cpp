#include "art/bikes/CarModel.h"

#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

enum Figure { Body = 1, Cabin, Tyres, Chrome, Lamps, Luggage, Straps };

constexpr double rearWheel = 0.62, frontWheel = 2.75, wheelHeight = 0.29;

void AddBody(Model& model) {
    const auto paintwork = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        for (double wheel : {rearWheel, frontWheel})
            if (std::abs(x) > 0.6 && std::hypot(z - wheel, y - wheelHeight) < 0.37) return Dyes::ink;
        if (y < 0.30) return Dyes::ink;
        if (std::abs(x) > 0.6 && y > 0.60 && y < 0.66) return Dyes::paper;
        return paint;
    };
    model.push_back(
        {Hull({{0.03, {{0.30, 0.90}, {0.60, 0.87}, {0.73, 0.64}, {0.76, 0.44}, {0.70, 0.26}, {0.30, 0.24}}},
               {0.22, {{0.34, 0.94}, {0.68, 0.91}, {0.79, 0.64}, {0.81, 0.44}, {0.74, 0.23}, {0.30, 0.20}}},
               {2.40, {{0.34, 0.94}, {0.69, 0.91}, {0.80, 0.64}, {0.82, 0.44}, {0.75, 0.23}, {0.30, 0.20}}},
               {3.10, {{0.30, 0.88}, {0.62, 0.84}, {0.77, 0.62}, {0.79, 0.44}, {0.72, 0.25}, {0.30, 0.22}}},
               {3.32, {{0.25, 0.76}, {0.52, 0.72}, {0.68, 0.58}, {0.70, 0.44}, {0.62, 0.30}, {0.25, 0.28}}}}),
         paintwork, Body});
    const auto windows = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        const double side = std::abs(x);
        if (y > 1.36) return Dyes::paper;
        if (z < 0.60 && y > 0.99 && y < 1.31 && side < 0.55 - (y - 0.99) * 0.28) {
            const double streak = x + (y - 1) * 0.6;
            return streak > -0.30 && streak < -0.14 ? Dyes::glass : Dyes::window;
        }
        if (side > 0.5 && y > 0.98 && y < 1.30 && z > 0.62 && z < 2.10 && (z < 1.22 || z > 1.30))
            return Dyes::window;
        return paint;
    };
    model.push_back({Hull({{0.10, {{0.30, 0.95}, {0.50, 0.945}, {0.62, 0.93}, {0.66, 0.90}}},
                           {0.46, {{0.34, 1.40}, {0.48, 1.37}, {0.56, 1.29}, {0.69, 0.90}}},
                           {1.20, {{0.36, 1.45}, {0.51, 1.42}, {0.59, 1.32}, {0.70, 0.90}}},
                           {1.75, {{0.35, 1.42}, {0.50, 1.39}, {0.58, 1.30}, {0.70, 0.90}}},
                           {2.35, {{0.30, 0.96}, {0.50, 0.955}, {0.62, 0.94}, {0.68, 0.90}}}}),
                     windows, Cabin});
}

void AddWheels(Model& model) {
    for (double side : {-1.0, 1.0}) {
        for (double z : {rearWheel, frontWheel}) {
            const Vector3 axle{side * 0.71, wheelHeight, z};
            const std::array<double, 2> tyre[] = {{-0.085, 0.16}, {-0.085, 0.265}, {-0.05, 0.29},
                                                  {0.05, 0.29},   {0.085, 0.265},  {0.085, 0.16}};
            model.push_back(
                {.skin = Wheel(axle, tyre), .livery = Plain(Dyes::rubber), .figure = Tyres, .shade = 0});
            model.push_back({Ball(axle, {0.09, 0.17, 0.17}), Plain(Dyes::metal), Chrome});
        }
    }
}

void AddRear(Model& model) {
    model.push_back({Tube({{{-0.80, 0.44, 0.16}, 0.05, 0.03},
                           {{-0.72, 0.44, -0.03}, 0.05, 0.035},
                           {{0, 0.44, -0.07}, 0.05, 0.035},
                           {{0.72, 0.44, -0.03}, 0.05, 0.035},
                           {{0.80, 0.44, 0.16}, 0.05, 0.03}},
                          {0, 1, 0}, 3),
                     Plain(Dyes::metal), Chrome});
    model.push_back(
        {Tube({{{0.42, 0.22, 0.20}, 0.035, 0.035}, {{0.42, 0.22, -0.06}, 0.035, 0.035}}, {1, 0, 0}, 2, false),
         Plain(Dyes::darkMetal), Chrome});
    model.push_back(
        {.skin = Panel({{-0.23, 0.72, 0.0}, {0.23, 0.72, 0.0}, {0.23, 0.58, -0.01}, {-0.23, 0.58, -0.01}},
                       {0, 0, 0.05}),
         .livery = Plain(Dyes::paper),
         .figure = Lamps,
         .glowing = true});
    for (double side : {-1.0, 1.0}) {
        model.push_back(
            {.skin = Ball({side * 0.60, 0.68, 0.06}, {0.085, 0.125, 0.09}),
             .livery = [](const Spot& spot) { return spot.rest.y > 0.725 ? Dyes::amber : Dyes::lamp; },
             .figure = Lamps,
             .shine = 0.9,
             .glowing = true});
    }
}

// A rack with two suitcases and a rolled-up tent, held by a strap.
void AddLuggage(Model& model) {
    for (double z : {0.66, 1.40})
        model.push_back({Tube({{{-0.56, 1.38, z}, 0.016, 0.016},
                               {{-0.50, 1.475, z}, 0.016, 0.016},
                               {{0.50, 1.475, z}, 0.016, 0.016},
                               {{0.56, 1.38, z}, 0.016, 0.016}},
                              {0, 0, 1}),
                         Plain(Dyes::metal), Chrome});
    const auto box = [&](double left, double right, double height, double back, double front, Dye colour,
                         Dye band) {
        model.push_back({Panel({{left, 1.49, back},
                                {left, 1.49 + height, back},
                                {right, 1.49 + height, back},
                                {right, 1.49, back}},
                               {0, 0, front - back}),
                         [=](const Spot& spot) {
                             const double across = (spot.rest.x - left) / (right - left);
                             return (across > 0.18 && across < 0.26) || (across > 0.74 && across < 0.82)
                                        ? band
                                        : colour;
                         },
                         Luggage});
    };
    box(-0.44, 0.16, 0.24, 0.62, 1.30, Dyes::gold, Dyes::brown);
    box(0.19, 0.45, 0.17, 0.66, 1.35, Dyes::teal, Dyes::paper);
    model.push_back(
        {Tube({{{-0.34, 1.79, 0.95}, 0.07, 0.07}, {{0.10, 1.79, 0.95}, 0.07, 0.07}}, {0, 0, 1}, 2, false),
         [](const Spot& spot) {
             return std::abs(spot.v - 0.5) > 0.28 && std::abs(spot.v - 0.5) < 0.38 ? Dyes::ink : Dyes::paper;
         },
         Straps});
}

}  // namespace

Model CarModel::Build() {
    Model model;
    AddBody(model);
    AddWheels(model);
    AddRear(model);
    AddLuggage(model);
    for (Part& part : model) part.skin.Move([](Vector3 p) { return p - Vector3{0, 0, rearWheel}; });
    return model;
}
