#include "art/bikes/BikeModel.h"

#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

enum Figure { Tyres = 1, Wheels, Frame, Engine, Tail, Seat, Fairing, Tank, Screen, Lamps, Exhaust, Grips };

// The round back of a tyre, from one rim to the other.
Skin Tyre(Vector3 axle, double radius, double round) {
    std::vector<std::array<double, 2>> profile;
    for (int angle = -125; angle <= 125; angle += 10)
        profile.push_back(
            {round * std::sin(angle * M_PI / 180), radius - round + round * std::cos(angle * M_PI / 180)});
    return Wheel(axle, profile);
}

// Grooves that sweep from the middle outward and back, in turn to the left and to the right.
Livery Tread(double spin) {
    return [spin](const Spot& spot) {
        constexpr int grooves = 11;
        const double aside = std::abs(spot.u - 0.5) * 2;  // 0 in the middle, 1 at the rim
        const bool left = spot.u < 0.5;
        const double turn = spot.v * grooves + spin + (left ? 0.5 : 0) - aside * 1.1;
        const double along = turn - std::floor(turn);
        if (aside > 0.06 && aside < 0.56 && along < 0.26 - aside * 0.2) return Dyes::tread;
        return Dyes::rubber;
    };
}

void AddWheel(Model& model, Vector3 axle, double radius, double round, double spin, bool rear) {
    model.push_back({Tyre(axle, radius, round), Tread(spin), Tyres, 0.0, 2, rear});
    const double rim = radius - round * 1.55, width = round * 0.85;
    const std::array<double, 2> ring[] = {
        {-width, rim + 0.02}, {-width, rim - 0.022}, {width, rim - 0.022}, {width, rim + 0.02}};
    model.push_back({Wheel(axle, ring), Plain(Dyes::gold), Wheels, -0.2});
    for (int k = 0; k < 5; ++k) {
        const Vector3 tip = TurnX({0, rim, 0}, 72 * k + 20 + spin * 33);
        for (double side : {-1.0, 1.0})
            model.push_back({Tube({{axle + Vector3{side * width * 0.4, 0, 0}, 0.028, 0.02},
                                   {axle + tip + Vector3{side * width * 0.8, 0, 0}, 0.016, 0.014}},
                                  Unit(TurnX({0, 0, 1}, 72 * k + 20)), 3, false),
                             Plain(Dyes::gold), Wheels, -0.2});
    }
    model.push_back({Tube({{axle - Vector3{round * 1.25, 0, 0}, 0.032, 0.032},
                           {axle + Vector3{round * 1.25, 0, 0}, 0.032, 0.032}},
                          {0, 0, 1}, 2, false),
                     Plain(Dyes::darkMetal), Frame});
}

// The arm that carries the rear wheel, the chain and its wheel on the left.
void AddSwingArm(Model& model) {
    for (double side : {-1.0, 1.0}) {
        model.push_back({Tube({{{side * 0.150, 0.325, -0.07}, 0.018, 0.034},
                               {{side * 0.150, 0.335, 0.06}, 0.020, 0.042},
                               {{side * 0.145, 0.40, 0.26}, 0.024, 0.062},
                               {{side * 0.11, 0.45, 0.52}, 0.03, 0.06}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::metal), Frame});
    }
    const std::array<double, 2> sprocket[] = {
        {-0.135, 0.115}, {-0.135, 0.06}, {-0.122, 0.06}, {-0.122, 0.115}};
    model.push_back({Wheel(BikeModel::rearAxle, sprocket), Plain(Dyes::gold), Wheels});
    for (double top : {-1.0, 1.0})
        model.push_back({Tube({{{-0.128, 0.325 + top * 0.115, 0}, 0.012, 0.014},
                               {{-0.128, 0.44 + top * 0.05, 0.50}, 0.012, 0.014}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::ink), Frame});
}

void AddExhaust(Model& model) {
    const Vector3 mouth = BikeModel::exhaustMouth;
    model.push_back({Tube({{{0.14, 0.36, 0.42}, 0.045, 0.045},
                           {{0.205, 0.43, 0.24}, 0.06, 0.07},
                           {{0.225, 0.50, 0.06}, 0.068, 0.082},
                           {mouth, 0.062, 0.076}},
                          {1, 0, 0}, 3, false),
                     [](const Spot& spot) {
                         return spot.v > 0.86 ? Dyes::gold : spot.v > 0.80 ? Dyes::ink : Dyes::metal;
                     },
                     Exhaust, 0.12, 0.93});
    model.push_back({Tube({{mouth + Vector3{0, 0.001, -0.001}, 0.043, 0.055},
                           {mouth + Vector3{0.001, 0.004, -0.012}, 0.043, 0.055}},
                          {1, 0, 0}, 3, false),
                     Plain(Dyes::ink), Exhaust});
}

// Engine, frame spars and everything dark that fills the middle.
void AddEngine(Model& model) {
    model.push_back({Hull({{0.16, {{0.05, 0.72}, {0.10, 0.70}, {0.10, 0.50}, {0.04, 0.44}}},
                           {0.34, {{0.05, 0.80}, {0.12, 0.76}, {0.13, 0.36}, {0.05, 0.28}}},
                           {0.90, {{0.05, 0.88}, {0.13, 0.80}, {0.13, 0.32}, {0.05, 0.26}}}}),
                     Plain(Dyes::leather), Engine});
    model.push_back({Tube({{{0, 0.60, 0.30}, 0.10, 0.014},
                           {{0, 0.685, 0.08}, 0.105, 0.014},
                           {{0, 0.665, -0.10}, 0.09, 0.012}},
                          {1, 0, 0}, 4),
                     Plain(Dyes::carbon), Engine});
    for (double side : {-1.0, 1.0}) {
        const Vector3 peg{side * BikeModel::peg.x, BikeModel::peg.y, BikeModel::peg.z};
        model.push_back({Tube({{{side * 0.11, 0.50, 0.30}, 0.016, 0.03},
                               {peg - Vector3{side * 0.04, 0, 0}, 0.014, 0.022}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::darkMetal), Frame});
        model.push_back({Tube({{peg - Vector3{side * 0.05, 0, 0}, 0.014, 0.014},
                               {peg + Vector3{side * 0.05, 0, 0}, 0.014, 0.014}},
                              {0, 0, 1}),
                         Plain(Dyes::darkMetal), Frame});
    }
}

// The seat cowl, a sharp wedge that rises behind the rider, and the lamp in its end.
void AddTail(Model& model) {
    const auto cowl = [](const Spot& spot) {
        const double side = std::abs(spot.rest.x);
        return side < 0.016 ? Dyes::ink : side < 0.045 ? Dyes::paper : paint;
    };
    model.push_back(
        {Hull({{0.40, {{0.05, 0.84}, {0.125, 0.825}, {0.150, 0.775}, {0.12, 0.73}, {0.05, 0.72}}},
               {0.12, {{0.05, 0.905}, {0.125, 0.885}, {0.168, 0.83}, {0.11, 0.785}, {0.05, 0.78}}},
               {-0.12, {{0.045, 0.985}, {0.11, 0.96}, {0.160, 0.900}, {0.09, 0.865}, {0.04, 0.86}}},
               {-0.34, {{0.03, 1.055}, {0.08, 1.030}, {0.138, 0.968}, {0.07, 0.932}, {0.03, 0.928}}}}),
         cowl, Tail});
    const std::vector<std::array<double, 2>> rim{
        {0.02, 1.043}, {0.072, 1.018}, {0.122, 0.966}, {0.065, 0.938}, {0.02, 0.935}};
    model.push_back({Hull({{-0.335, rim}, {-0.348, rim}}), Plain(Dyes::ink), Tail});
    for (double side : {-1.0, 1.0}) {
        // A bar that follows the upper rim, like an arrow head.
        const auto bar = [&](double z, double in) {
            return Panel({{0, 1.034 - in, z},
                          {side * 0.070, 1.008 - in, z},
                          {side * (0.114 - in), 0.966 - in * 0.2, z},
                          {side * (0.086 - in * 0.4), 0.953 + in * 0.6, z},
                          {side * 0.054, 0.976 + in, z},
                          {0, 0.990 + in, z}},
                         {0, 0, -0.006});
        };
        model.push_back({bar(-0.35, 0), Plain(Dyes::lamp), Tail, -2});
        model.push_back({bar(-0.358, 0.010), Plain(Dyes::lampCore), Tail, -2});
    }
    model.push_back({Hull({{0.46, {{0.06, 0.87}, {0.12, 0.855}, {0.14, 0.82}, {0.06, 0.80}}},
                           {0.10, {{0.05, 0.925}, {0.11, 0.905}, {0.135, 0.86}, {0.05, 0.84}}}}),
                     Plain(Dyes::leather), Seat});
}

// Nose and side panels with a bold slash, cut off aslant in front of the knees.
void AddFairing(Model& model) {
    const auto sides = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        const double slash = z - (y - 0.6) * 0.75;
        if (y < 0.335 || (slash > 0.98 && slash < 1.08 && y > 0.60 && y < 0.74)) return Dyes::ink;
        if (slash > 0.72 && slash < 0.84) return Dyes::paper;
        if (slash >= 0.84 && slash < 0.875) return Dyes::ink;
        return paint;
    };
    model.push_back(
        {Hull({{0.64,
                {{0.10, 0.90}, {0.18, 0.885}, {0.215, 0.76}, {0.20, 0.50}, {0.15, 0.27}, {0.05, 0.24}},
                0.75},
               {0.86,
                {{0.11, 0.96}, {0.245, 0.92}, {0.275, 0.79}, {0.23, 0.52}, {0.15, 0.30}, {0.05, 0.27}},
                0.55},
               {1.12,
                {{0.10, 1.02}, {0.24, 0.97}, {0.265, 0.85}, {0.205, 0.62}, {0.13, 0.47}, {0.05, 0.45}},
                0.25},
               {1.38,
                {{0.08, 1.00}, {0.19, 0.955}, {0.21, 0.86}, {0.155, 0.74}, {0.10, 0.68}, {0.04, 0.67}},
                0},
               {1.64,
                {{0.03, 0.875}, {0.10, 0.865}, {0.125, 0.815}, {0.09, 0.765}, {0.05, 0.745}, {0.02, 0.74}},
                -0.3}}),
         sides, Fairing});
    for (double side : {-1.0, 1.0}) {
        model.push_back({Panel({{side * 0.05, 0.860, 1.590},
                                {side * 0.185, 0.915, 1.44},
                                {side * 0.165, 0.865, 1.50},
                                {side * 0.06, 0.825, 1.60}},
                               {0, 0.010, 0.03}),
                         Plain(Dyes::headlight), Lamps, -2});
        model.push_back(
            {Tube({{{side * 0.10, 0.31, 1.42}, 0.024, 0.030}, {{side * 0.11, 0.85, 1.20}, 0.030, 0.030}},
                  {1, 0, 0}),
             Plain(Dyes::gold), Frame});
        model.push_back(
            {Tube({{{side * 0.18, 0.955, 1.02}, 0.018, 0.018}, {{side * 0.42, 0.915, 0.89}, 0.021, 0.021}},
                  {0, 1, 0}),
             Plain(Dyes::leather), Grips});
        model.push_back({Tube({{{side * 0.10, 0.90, 1.02}, 0.025, 0.05},
                               {{side * 0.150, 0.74, 0.66}, 0.022, 0.06},
                               {{side * 0.145, 0.50, 0.46}, 0.022, 0.055}},
                              {1, 0, 0}, 4),
                         Plain(Dyes::metal), Frame});
    }
    model.push_back({Tube({{{0, 0.52, 1.16}, 0.072, 0.012},
                           {{0, 0.655, 1.33}, 0.078, 0.012},
                           {{0, 0.64, 1.54}, 0.07, 0.012},
                           {{0, 0.55, 1.66}, 0.04, 0.01}},
                          {1, 0, 0}, 4),
                     Plain(paint), Fairing});
    model.push_back({Hull({{1.00, {{0.05, 1.13}, {0.12, 1.09}, {0.185, 0.99}, {0.05, 0.98}}},
                           {1.12, {{0.05, 1.15}, {0.12, 1.11}, {0.20, 0.99}, {0.05, 0.97}}},
                           {1.50, {{0.04, 0.965}, {0.09, 0.955}, {0.14, 0.92}, {0.04, 0.90}}}}),
                     Plain(Dyes::glass), Screen, 0.12, 0.95});
    model.push_back({Hull({{0.38, {{0.05, 0.86}, {0.11, 0.84}, {0.12, 0.74}, {0.05, 0.72}}},
                           {0.58, {{0.07, 0.98}, {0.15, 0.93}, {0.165, 0.80}, {0.06, 0.76}}},
                           {0.95, {{0.08, 1.03}, {0.17, 0.97}, {0.18, 0.84}, {0.06, 0.78}}}}),
                     Plain(paint), Tank});
}

}  // namespace

Model BikeModel::Build(double spin) {
    Model model;
    AddWheel(model, rearAxle, 0.325, tyreRound, spin, true);
    AddWheel(model, frontAxle, 0.31, 0.064, spin, false);
    AddSwingArm(model);
    AddEngine(model);
    AddExhaust(model);
    AddTail(model);
    AddFairing(model);
    return model;
}
