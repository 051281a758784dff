/*
 * Builds the rally car from two hulls, a rear wing on fins, a roof scoop and mud flaps. Its
 * colours belong to the liveries: neither hull asks for `paint`, which here goes to the scoop
 * alone. Both liveries test the dark and dirty places before the decoration, so the stripes never
 * cover arches or dirt. The blue of the roof continues the stripe that runs up the middle of the
 * body.
 */
#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

using namespace Fittings;
using namespace Skins;
using namespace Solids;

namespace {

constexpr Axle rear{.z = 0.66, .radius = 0.31, .reach = 0.90, .width = 0.26, .hub = Dyes::gold, .lugs = true},
    front{.z = 2.80, .radius = 0.31, .reach = 0.90, .width = 0.26, .hub = Dyes::gold};
constexpr Dye blue{0x3f7bff};

// Blue and gold sweep over the paper; below them the dirt of the stage.
Dye BodyDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    if (y < 0.34 || IsWheelArch(spot.rest, rear) || IsWheelArch(spot.rest, front)) return Dyes::ink;
    // The wave moves the dirt's upper edge between 0.41 and 0.49.
    if (y < 0.45 + 0.04 * std::sin((x + z) * 14)) return Dyes::wood;
    // One number drives the stripes, blue from 0 to 0.5 and gold on to 0.7. On the flank it grows
    // with z and height, so the bands lean back: at height 0.6 blue runs from z 1.4 to 1.9 and
    // gold to 2.1. Elsewhere it grows from the middle outwards: blue from 0.03 to 0.22, gold to
    // 0.30, with a narrow paper line between the two blues.
    const double sweep = std::abs(x) > 0.66 ? z + y * 1.5 - 2.3 : std::abs(x) * 2.6 - 0.08;
    if (Within(sweep, 0, 0.5)) return blue;
    return Within(sweep, 0.5, 0.7) ? Dyes::gold : Dyes::paper;
}

Dye CabinDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    const double side = std::abs(x);
    // 0.22 is where the blue ends on the body too.
    if (y > 1.27) return side < 0.22 ? blue : Dyes::paper;
    // Each step up takes 0.3 of its height off the window's half width, from 0.54 at the bottom.
    if (y > 0.97 && z < 1.0 && side < 0.54 - (y - 0.97) * 0.3) return Glass(spot.rest, 1);
    return y > 0.97 && side > 0.5 && Within(z, 1.05, 2.15) ? Dyes::window : Dyes::paper;
}

}  // namespace

Model Vehicles::Rally() {
    Model model;
    model.Add(Hull({{0.02, {{0.30, 0.88}, {0.64, 0.86}, {0.78, 0.66}, {0.80, 0.44}, {0.72, 0.30}}},
                    {0.30, {{0.34, 0.92}, {0.72, 0.90}, {0.88, 0.68}, {0.88, 0.44}, {0.78, 0.26}}},
                    {1.70, {{0.34, 0.92}, {0.70, 0.90}, {0.80, 0.66}, {0.82, 0.44}, {0.76, 0.26}}},
                    {3.00, {{0.32, 0.84}, {0.68, 0.82}, {0.86, 0.64}, {0.87, 0.44}, {0.76, 0.26}}},
                    {3.45, {{0.25, 0.66}, {0.56, 0.64}, {0.70, 0.54}, {0.72, 0.42}, {0.64, 0.28}}}}),
              BodyDesign, Body);
    model.Add(Hull({{0.30, {{0.30, 0.93}, {0.50, 0.925}, {0.62, 0.91}, {0.66, 0.88}}},
                    {0.90, {{0.34, 1.33}, {0.48, 1.310}, {0.56, 1.24}, {0.69, 0.88}}},
                    {1.80, {{0.35, 1.35}, {0.50, 1.330}, {0.58, 1.25}, {0.70, 0.88}}},
                    {2.45, {{0.30, 0.92}, {0.50, 0.915}, {0.62, 0.90}, {0.68, 0.86}}}}),
              CabinDesign, Cabin);
    AddAxle(model, rear);
    AddAxle(model, front);
    model.Add(Block({-0.16, 1.34, 1.3}, {0.16, 1.45, 1.7}), paint, Load);  // the scoop on the roof
    // The four points give the wing's upper side, higher at the rear, and the negative depth
    // thickens it downwards.
    model.Add(Panel({{-0.84, 1.56, -0.08}, {0.84, 1.56, -0.08}, {0.84, 1.42, 0.30}, {-0.84, 1.42, 0.30}},
                    up * -0.11),
              blue, Load + 1);
    // The fins lean outwards from 0.70 at the tail to 0.82 at the wing, whose ends are at 0.84.
    model.AddPair(Panel({{0.82, 1.66, -0.12}, {0.82, 1.48, 0.40}, {0.70, 0.88, 0.50}, {0.70, 0.88, 0.16}},
                        across * 0.06),
                  Dyes::gold, Load + 2);
    model.AddPair(Block({0.62, 0.08, 0.20}, {0.92, 0.42, 0.23}), Dyes::lamp, Load + 3);  // mud flaps
    model.AddPair(Drum({0.16, 0.30, -0.10}, {0.16, 0.30, 0.2}, 0.06), Dyes::darkMetal, Chrome);
    AddTailLamps(model, {0.54, 0.71, 0.03}, 0.19, 0.085);
    return model;
}
