#include "art/bikes/BikeModel.h"

#include "art/bikes/Bodywork.h"
#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

enum Figure { Tyres = 1, Rims, Arm, Engine, Exhaust, Brakes, Bars };

struct WheelSize {
    Vector3 axle;
    double radius, round;  // of the whole tyre and of its cross section
};
constexpr WheelSize rear{BikeModel::rearAxle, 0.325, BikeModel::tyreRound},
    front{BikeModel::frontAxle, 0.31, 0.064};

// Grooves that sweep from the middle outward and back, in turn to the left and to the right.
Livery Tread(double spin) {
    return [spin](const Spot& spot) {
        constexpr int grooves = 11;
        const double aside = std::abs(spot.u - 0.5) * 2;  // 0 in the middle, 1 at the rim
        const double turn = spot.v * grooves + spin + (spot.u < 0.5 ? 0.5 : 0) - aside * 1.1;
        const bool groove = turn - std::floor(turn) < 0.26 - aside * 0.2;
        if (groove && aside > 0.06 && aside < 0.56) return Dyes::tread;
        return Dyes::rubber;
    };
}

void AddWheel(Model& model, const WheelSize& size, double spin, bool turning) {
    std::vector<std::array<double, 2>> tyre;
    for (int degrees = -125; degrees <= 125; degrees += 10) {
        const double angle = degrees * M_PI / 180;
        tyre.push_back(
            {size.round * std::sin(angle), size.radius - size.round + size.round * std::cos(angle)});
    }
    model.push_back({.skin = Wheel(size.axle, tyre),
                     .livery = Tread(spin),
                     .figure = Tyres,
                     .shade = 0,
                     .turning = turning});

    const double radius = size.radius - size.round * 1.55, width = size.round * 0.85;
    const std::array<double, 2> rim[] = {
        {-width, radius + 0.02}, {-width, radius - 0.024}, {width, radius - 0.024}, {width, radius + 0.02}};
    model.push_back(
        {.skin = Wheel(size.axle, rim), .livery = Plain(Dyes::gold), .figure = Rims, .shade = -0.2});
    for (int spoke = 0; spoke < 5; ++spoke) {
        const double angle = 72 * spoke + 20 + spin * 33;
        for (double side : {-1.0, 1.0}) {
            const Station stations[] = {
                {size.axle + Vector3{side * width * 0.4, 0, 0}, 0.030, 0.02},
                {size.axle + TurnX({side * width * 0.8, radius, 0}, angle), 0.018, 0.014}};
            model.push_back(
                {Tube(stations, TurnX({0, 0, 1}, angle), 3, false), Plain(Dyes::gold), Rims, -0.2});
        }
    }
}

// The arm that carries the rear wheel; on its left the chain.
void AddSwingArm(Model& model) {
    for (double side : {-1.0, 1.0}) {
        model.push_back({Tube({{{side * 0.150, 0.325, -0.07}, 0.018, 0.036},
                               {{side * 0.150, 0.335, 0.06}, 0.020, 0.046},
                               {{side * 0.145, 0.40, 0.26}, 0.024, 0.070},
                               {{side * 0.11, 0.45, 0.52}, 0.03, 0.06}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::metal), Arm});
        model.push_back(
            {Tube({{{side * 0.155, 0.325, 0}, 0.026, 0.026}, {{side * 0.185, 0.325, 0}, 0.022, 0.022}},
                  {0, 0, 1}, 2, false),
             Plain(Dyes::ink), Arm});
    }
    const std::array<double, 2> sprocket[] = {
        {-0.135, 0.115}, {-0.135, 0.06}, {-0.122, 0.06}, {-0.122, 0.115}};
    model.push_back({Wheel(rear.axle, sprocket), Plain(Dyes::gold), Rims});
    for (double run : {-1.0, 1.0})
        model.push_back({Tube({{{-0.130, 0.325 + run * 0.115, 0}, 0.012, 0.015},
                               {{-0.130, 0.44 + run * 0.05, 0.50}, 0.012, 0.015}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::ink), Arm});
}

void AddExhaust(Model& model) {
    const Vector3 mouth = BikeModel::exhaustMouth;
    const auto can = [](const Spot& spot) {
        return spot.v > 0.86 ? Dyes::gold : spot.v > 0.80 ? Dyes::ink : Dyes::metal;
    };
    model.push_back({.skin = Tube({{{0.14, 0.36, 0.42}, 0.045, 0.045},
                                   {{0.205, 0.43, 0.24}, 0.06, 0.07},
                                   {{0.225, 0.50, 0.06}, 0.068, 0.082},
                                   {mouth, 0.062, 0.076}},
                                  {1, 0, 0}, 3, false),
                     .livery = can,
                     .figure = Exhaust,
                     .shine = 0.93});
    model.push_back({Tube({{mouth, 0.043, 0.055}, {mouth + Vector3{0.001, 0.004, -0.012}, 0.043, 0.055}},
                          {1, 0, 0}, 3, false),
                     Plain(Dyes::ink), Exhaust});
}

// Engine, frame, mudguard and foot pegs: everything that fills the middle.
void AddEngine(Model& model) {
    model.push_back({Hull({{0.16, {{0.05, 0.72}, {0.10, 0.70}, {0.10, 0.50}, {0.04, 0.44}}},
                           {0.34, {{0.05, 0.80}, {0.12, 0.76}, {0.13, 0.36}, {0.05, 0.28}}},
                           {0.95, {{0.05, 0.88}, {0.13, 0.80}, {0.13, 0.34}, {0.05, 0.28}}}}),
                     Plain(Dyes::leather), Engine});
    model.push_back({Tube({{{0, 0.60, 0.30}, 0.10, 0.014},
                           {{0, 0.685, 0.08}, 0.105, 0.014},
                           {{0, 0.665, -0.10}, 0.09, 0.012}},
                          {1, 0, 0}, 4),
                     Plain(Dyes::carbon), Engine});
    for (double side : {-1.0, 1.0}) {
        model.push_back({Tube({{{side * 0.10, 0.90, 1.02}, 0.025, 0.05},
                               {{side * 0.150, 0.74, 0.66}, 0.022, 0.065},
                               {{side * 0.145, 0.50, 0.46}, 0.022, 0.06}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::metal), Arm});
        const Vector3 peg{side * BikeModel::peg.x, BikeModel::peg.y, BikeModel::peg.z};
        model.push_back({Tube({{{side * 0.11, 0.50, 0.30}, 0.016, 0.03},
                               {peg - Vector3{side * 0.04, 0, 0}, 0.014, 0.022}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::darkMetal), Engine});
        model.push_back({Tube({{peg - Vector3{side * 0.05, 0, 0}, 0.014, 0.014},
                               {peg + Vector3{side * 0.05, 0, 0}, 0.014, 0.014}},
                              {0, 0, 1}),
                         Plain(Dyes::darkMetal), Engine});
    }
}

// Fork, brake discs and handlebars.
void AddSteering(Model& model) {
    const std::array<double, 2> disc[] = {{-0.004, 0.150}, {-0.004, 0.085}, {0.004, 0.085}, {0.004, 0.150}};
    for (double side : {-1.0, 1.0}) {
        model.push_back({Wheel(front.axle + Vector3{side * 0.068, 0, 0}, disc), Plain(Dyes::metal), Brakes});
        model.push_back(
            {Tube({{{side * 0.10, 0.31, 1.42}, 0.024, 0.030}, {{side * 0.11, 0.85, 1.20}, 0.030, 0.030}},
                  {1, 0, 0}),
             Plain(Dyes::gold), Arm});
        model.push_back(
            {Tube({{{side * 0.18, 0.955, 1.02}, 0.018, 0.018}, {{side * 0.40, 0.918, 0.895}, 0.021, 0.021}},
                  {0, 1, 0}),
             Plain(Dyes::leather), Bars});
    }
}

}  // namespace

Model BikeModel::Build(double spin) {
    Model model;
    AddWheel(model, rear, spin, true);
    AddWheel(model, front, spin, false);
    AddSwingArm(model);
    AddExhaust(model);
    AddEngine(model);
    AddSteering(model);
    Bodywork::Add(model);
    return model;
}
