// Three lorries on one chassis.
#include "art/traffic/Fittings.h"
#include "art/traffic/Vehicles.h"

using namespace Fittings;
using namespace Skins;
using namespace Solids;

namespace {

constexpr Axle rear{.z = 0.75, .radius = 0.38, .reach = 0.88, .width = 0.36, .lugs = true},
    front{.z = 3.90, .radius = 0.38, .reach = 0.86, .width = 0.22};
// The height of the load floor and the place of the cab's rear wall. The loads are set out from
// them, so they follow when either changes.
constexpr double bed = 0.95, cabBack = 3.25;

Dye CabDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    // Only the front arch is asked for: the rear one ends at 0.75 + 0.46 = 1.21, far behind the
    // cab.
    if (y < 0.50 || IsWheelArch(spot.rest, front)) return Dyes::ink;
    // The side windows need the range of z; the middle has no such limit, which gives both the
    // rear wall and the front their glass.
    if (Within(y, 1.50, 1.98) && (Within(z, 3.55, 4.30) || std::abs(x) < 0.5)) return Dyes::window;
    return Within(y, 1.16, 1.30) ? Dyes::paper : paint;
}

// Uses only figures below `Load`, so each lorry can number its cargo from there without running
// into the chassis.
Model Chassis() {
    Model model;
    AddAxle(model, rear);
    AddAxle(model, front);
    model.Add(Block({-0.45, 0.42, 0.10}, {0.45, bed - 0.1, 3.5}), Dyes::ink, Frame);
    model.Add(Block({-0.88, bed - 0.14, 0}, {0.88, bed, cabBack - 0.05}), paint, Body);
    model.Add(Hull({{cabBack, {{0.50, 2.16}, {0.76, 2.10}, {0.84, 1.40}, {0.84, 0.44}}},
                    {4.25, {{0.50, 2.16}, {0.76, 2.10}, {0.84, 1.40}, {0.84, 0.44}}},
                    {4.60, {{0.48, 1.50}, {0.72, 1.46}, {0.80, 1.20}, {0.80, 0.46}}}}),
              CabDesign, Cabin);
    model.Add(Drum({-0.66, 0.58, 1.7}, {-0.66, 0.58, 2.7}, 0.20), Dyes::metal, Chrome);  // the diesel tank
    const auto stripes = [](const Spot& spot) { return Chevrons(spot.rest, Dyes::lamp, Dyes::paper); };
    model.Add(Block({-0.50, 0.50, -0.02}, {0.50, 0.76, 0.04}), stripes, Frame).glowing = true;
    AddTailLamps(model, {0.70, 0.66, 0}, 0.15, 0.11);
    return model;
}

void AddTrunk(Model& model, double x, double y, double radius, double end, int figure) {
    const auto design = [=](const Spot& spot) {
        // As a share of the radius, the rings keep their proportions on thick and thin trunks.
        const double fromPith = std::hypot(spot.rest.x - x, spot.rest.y - y) / radius;
        // The sawn face is the thin slice at `end`; everything further forward, and the outermost
        // 14 percent of the face, is bark.
        if (spot.rest.z > end + 0.005 || fromPith > 0.86) return Dyes::brown;
        return Within(fromPith, 0.46, 0.58) || fromPith < 0.14 ? Dyes::wood : Dyes::lampCore;
    };
    model.Add(Drum({x, y, end}, {x, y, cabBack - 0.15}, radius), design, figure).shade = -1;
}

}  // namespace

Model Vehicles::Tanker() {
    constexpr double axis = 1.72;
    const auto design = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        const double diamond = std::abs(x + 0.12) + std::abs(y - axis);
        // The limit on z keeps the warning diamond on the rear end. Its bands count outwards: a
        // dot to 0.1, gold, an ink frame from 0.25 to 0.29, and gold again to 0.34.
        if (z < 0.3 && diamond < 0.34)
            return Within(diamond, 0.25, 0.29) || diamond < 0.1 ? Dyes::ink : Dyes::gold;
        return Within(y, axis - 0.22, axis + 0.22) ? paint : Dyes::metal;
    };
    std::vector<Ring> rings;
    // The sizes grow quickly from 0.2 to 1.0, which rounds the rear end, and then stay the same
    // along the tank. At full size its underside is at 1.72 - 0.78 = 0.94, just below the bed.
    for (auto [z, size] :
         {std::array{-0.08, 0.2}, {-0.04, 0.6}, {0.06, 0.9}, {0.22, 1.0}, {0.3, 1.0}, {3.1, 1.0}})
        rings.push_back(Oval({0, axis, z}, across, up, 0.88 * size, 0.78 * size));
    Model model = Chassis();
    model.Add(Loft(rings), design, Load).shine = 0.96;
    for (const double z : {0.8, 2.2})
        model.Add(Drum({0, 2.4, z}, {0, 2.66, z}, 0.24), paint, Load + 1);  // the hatches
    for (const double x : {0.36, 0.62})
        model.Add(Rod({x, bed, -0.13}, {x, 2.55, -0.10}, 0.022), Dyes::carbon, Chrome);
    // Six rungs, from 1.15 to 2.45; the rails end a little higher, at 2.55.
    for (double y = 1.15; y < 2.5; y += 0.26)
        model.Add(Rod({0.36, y, -0.12}, {0.62, y, -0.12}, 0.018), Dyes::carbon, Chrome);
    return model;
}

Model Vehicles::Logger() {
    constexpr double radius = 0.27;
    Model model = Chassis();
    int figure = Load;
    // Rows from the bottom up, with heights in radii. Two trunks straight above each other would
    // touch at a distance of 2; the narrower rows lie in the hollows, where the square root of 3
    // would do. The steps of 1.95 and 1.70 press them together slightly.
    for (const auto& [count, height] : {std::pair{3, 1.0}, {3, 2.95}, {2, 4.65}, {1, 6.35}})
        for (int i = 0; i < count; ++i, ++figure)
            AddTrunk(model, (i - (count - 1) / 2.0) * 2 * radius, bed + radius * height,
                     radius - 0.012 * (figure % 3), -0.05 * (figure * 7 % 4), figure);
    // Their inner sides at 0.81 just meet the outer trunks, 0.54 + 0.27.
    for (const double z : {0.25, 1.6, 2.9})
        model.AddPair(Block({0.81, bed, z}, {0.90, 2.30, z + 0.1}), paint, Body);  // the stakes
    return model;
}

Model Vehicles::Plough() {
    constexpr double rim = 2.15;
    const auto hopper = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        // The hopper's rear face is at 0.1, so up to 0.11 it gets the chevrons. Further forward
        // come ribs at 0.7, 1.4, 2.1 and 2.8, which stop below the painted rim.
        if (y > rim - 0.14 || z > 0.11) return y < rim - 0.14 && std::fmod(z, 0.7) < 0.04 ? Dyes::ink : paint;
        return Chevrons(spot.rest, Dyes::gold, Dyes::ink);
    };
    Model model = Chassis();
    model.Add(Panel({{-0.45, bed, 0.1},
                     {-0.90, rim - 0.3, 0.1},
                     {-0.90, rim, 0.1},
                     {0.90, rim, 0.1},
                     {0.90, rim - 0.3, 0.1},
                     {0.45, bed, 0.1}},
                    forward * 3),
              hopper, Load);
    // Its middle is just below the rim, so the upper half heaps up while the hopper hides the
    // rest.
    model.Add(Ball({0, rim - 0.05, 1.5}, {0.80, 0.55, 1.25}), Dyes::paper, Load + 1);  // snow on the grit
    for (const double x : {-0.76, 0.76}) AddBeacon(model, {x, rim, 0.2});
    model.Add(
        Panel({{-1.10, 0.05, 4.7}, {-1.15, 1.05, 4.8}, {1.15, 0.85, 5.2}, {1.10, 0.05, 5.1}}, forward * 0.08),
        Dyes::orange, Load + 2);
    return model;
}
