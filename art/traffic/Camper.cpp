/*
 * Builds a camper van with a spare wheel behind and two surfboards on a roof rack. The hull's
 * livery works upwards from the dark underside through paint, a thin ink line and paper, and cuts
 * the windows out of the paper. Rack and boards take their height from the same constant as the
 * top of the hull's middle section.
 */
#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

using namespace Fittings;
using namespace Skins;
using namespace Solids;

namespace {

constexpr Axle rear{.z = 0.70}, front{.z = 2.80};
// Only the hull's middle section uses this. The sections before and after it have tops of their
// own, 1.84 and 1.82, to be changed along with it.
constexpr double roof = 1.86;

// Paint below the waist, paper above it.
Dye BodyDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    if (y < 0.34 || IsWheelArch(spot.rest, rear) || IsWheelArch(spot.rest, front)) return Dyes::ink;
    if (y < 1.08) return paint;
    if (y < 1.11) return Dyes::ink;
    if (!Within(y, 1.22, 1.60)) return Dyes::paper;
    if (z < 0.20) return std::abs(x) < 0.48 ? Glass(spot.rest, 1.3) : Dyes::paper;
    // A pane of 0.56 and a post of 0.12 make up each 0.68. The first pane runs from 0.45 to 1.01,
    // and the corner behind it stays paper.
    return z > 0.45 && std::fmod(z - 0.45, 0.68) < 0.56 ? Dyes::window : Dyes::paper;
}

// It leans against the rack, its tail in the air.
void AddSurfBoard(Model& model, double x, double tilt, Dye colour, Dye stripe, int figure) {
    const auto design = [=](const Spot& spot) { return std::abs(spot.rest.x) < 0.06 ? stripe : colour; };
    Model board;
    board.Add(Ball({0, 0, 0}, {0.27, 0.035, 1.15}), design, figure);
    // The board is shaped around the origin in a model of its own, so the move turns it about its
    // own middle and leaves the van alone. It must be turned before it is shifted. At 24 degrees
    // its ends lie 1.15 * sin 24 = 0.47 above and below the middle.
    board.Move([=](Vector3 p) { return TurnZ(TurnX(p, -24), tilt) + Vector3{x, roof + 0.42, 1.05}; });
    model.Add(board);
}

}  // namespace

Model Vehicles::Camper() {
    Model model;
    model.Add(
        Hull({{0.02, {{0.30, 1.70}, {0.54, 1.64}, {0.66, 1.15}, {0.70, 0.70}, {0.66, 0.32}, {0.3, 0.30}}},
              {0.30, {{0.36, 1.84}, {0.64, 1.75}, {0.78, 1.15}, {0.81, 0.70}, {0.76, 0.27}, {0.3, 0.25}}},
              {1.70, {{0.36, roof}, {0.66, 1.77}, {0.79, 1.15}, {0.82, 0.70}, {0.77, 0.27}, {0.3, 0.25}}},
              {3.10, {{0.36, 1.82}, {0.64, 1.73}, {0.78, 1.15}, {0.81, 0.70}, {0.76, 0.27}, {0.3, 0.25}}},
              {3.45, {{0.28, 1.30}, {0.50, 1.26}, {0.64, 1.05}, {0.68, 0.70}, {0.62, 0.34}, {0.3, 0.32}}}}),
        BodyDesign, Body);
    AddAxle(model, rear);
    AddAxle(model, front);
    AddBumper(model, 0.80, 0.40, Dyes::paper);
    AddTailLamps(model, {0.54, 0.76, 0.02}, 0.08, 0.15);
    const auto cover = [](const Spot& spot) {
        return Within(std::hypot(spot.rest.x, spot.rest.y - 0.80), 0.10, 0.19) ? Dyes::gold : Dyes::paper;
    };
    model.Add(Drum({0, 0.80, -0.14}, {0, 0.80, 0.04}, 0.28), cover, Load);  // the spare wheel
    // The posts start below `roof` because the hull has already curved down to about 1.82 at this
    // distance from the middle.
    model.AddPair(Rod({0.50, roof - 0.06, 1.5}, {0.50, roof + 0.52, 1.5}, 0.022), Dyes::metal, Chrome);
    model.Add(Rod({-0.58, roof + 0.52, 1.5}, {0.58, roof + 0.52, 1.5}, 0.022), Dyes::metal, Chrome);
    // Each board has its own figure number, or the two would flow into each other and into the
    // spare wheel.
    AddSurfBoard(model, -0.28, 8, Dyes::gold, Dyes::orange, Load + 1);
    AddSurfBoard(model, 0.28, -8, Dyes::glass, Dyes::paper, Load + 2);
    return model;
}
