/*
 * Models the obstacles that stay whole, from blocks, turned shapes and rough stones. Their
 * markings are not separate parts but functions that give a colour for a spot on the surface,
 * mostly from where it lies in the model. Measures in such a function therefore have to agree with
 * those of the part that it covers. The number given with each part is its figure.
 */
#include "art/Dice.h"
#include "art/obstacles/Obstacles.h"
#include "art/traffic/Fittings.h"

using namespace Skins;
using namespace Solids;

namespace {

// A stone with flat faces, `size` from its middle to its sides.
Skin Stone(Vector3 foot, Vector3 size, int seed) {
    constexpr int corners = 7;
    // The seed sets both the dice and the turn of the corners, so one seed always gives the same
    // stone.
    Dice dice(seed);
    std::vector<Ring> rings;
    // Height and girth of each ring as shares of `size`. The stone is widest at 0.55 and ends near
    // 2.0, so it stands about twice size.y high: some 2.1 for the big one.
    for (auto [height, girth] : {std::array{0.0, 0.8}, {0.55, 1.0}, {1.4, 0.9}, {2.0, 0.45}}) {
        Ring& ring = rings.emplace_back();
        for (int i = 0; i < corners; ++i) {
            const Vector3 way =
                TurnY(forward, 360.0 * i / corners + seed * 20) * (girth * dice.Between(0.85, 1.1));
            const double y = height * dice.Between(0.88, 1.08);
            ring.push_back(foot + Vector3{way.x * size.x, y * size.y, way.z * size.z});
        }
    }
    return Loft(rings, true);
}

// A cross of lamps: this lane is closed.
Dye BoardDesign(const Spot& spot) {
    // The board spans 1.40 to 3.30, so its middle is at 2.35. Move the board and this must follow.
    // The chevrons fill the border from 0.74 out to 0.95.
    const double x = std::abs(spot.rest.x), y = spot.rest.y - 2.35;
    if (x > 0.74 || std::abs(y) > 0.74) return Fittings::Chevrons(spot.rest, Dyes::lamp, Dyes::paper);
    constexpr double pitch = 0.26;
    // Taking x and y without their signs folds the four arms into one, with lamps at 0, 0.26 and
    // 0.52 along the diagonal. A spot at x = 0.30, y = -0.25 rounds to the lamp at 0.26 and is
    // 0.04 away: its bright core. The limit of 2 keeps a fourth lamp from being cut off by the
    // border.
    const double step = std::min(std::round(x / pitch), 2.0) * pitch;
    const double fromLamp = std::hypot(x - step, std::abs(y) - step);
    return fromLamp < 0.06 ? Dyes::lampCore : fromLamp < 0.135 ? Dyes::gold : Dyes::ink;
}

}  // namespace

Model Obstacles::Cone() {
    const auto design = [](const Spot& spot) {
        return Within(spot.rest.y, 0.36, 0.54) || Within(spot.rest.y, 0.70, 0.86) ? Dyes::paper
                                                                                  : Dyes::orange;
    };
    Model model;
    model.Add(Block({-0.36, 0, -0.36}, {0.36, 0.08, 0.36}), Dyes::orange, 1);
    // Starts at 0.08, the top of the foot, so the two meet without a gap.
    model.Add(Turned({0, 0, 0}, {{0.08, 0.28}, {1.05, 0.06}}), design, 2).shade = 0.45;
    return model;
}

Model Obstacles::RoadWorks() {
    Model model;
    Fittings::AddAxle(model, {.z = 0.5, .radius = 0.30, .reach = 1.02, .width = 0.2, .hub = Dyes::gold});
    const auto stripes = [](const Spot& spot) {
        return Fittings::Chevrons(spot.rest, Dyes::lamp, Dyes::paper);
    };
    model.Add(Block({-1.0, 0.40, -0.05}, {1.0, 1.15, 0}), stripes, Fittings::Body).glowing = true;
    model.Add(Block({-0.8, 0.30, 0}, {0.8, 1.0, 1.3}), Dyes::orange, Fittings::Frame);
    model.AddPair(Block({0.45, 1.0, 0.05}, {0.58, 1.6, 0.15}), Dyes::darkMetal, Fittings::Chrome);
    model.Add(Block({-0.95, 1.40, -0.05}, {0.95, 3.30, 0.05}), BoardDesign, Fittings::Load).glowing = true;
    for (const double x : {-0.75, 0.75}) Fittings::AddBeacon(model, {x, 3.30, 0});
    return model;
}

Model Obstacles::Boulder() {
    const auto strata = [](const Spot& spot) {
        constexpr Dye stone{0xf0a26a}, band{0xd8683f};
        // The layers slope: at x = 1 the lower band begins at a height of 0.25 instead of 0.55.
        // All four stones share this measure, so the bands run through them as through one rock.
        const double layer = spot.rest.y + spot.rest.x * 0.3;
        return Within(layer, 0.55, 0.80) || Within(layer, 1.35, 1.48) ? band : stone;
    };
    Model model;
    model.Add(Stone({0, 0, 0.3}, {0.95, 1.05, 0.8}, 3), strata, 1).shade = 0.42;
    model.Add(Stone({-0.78, 0, -0.45}, {0.30, 0.24, 0.3}, 5), strata, 2).shade = 0.42;
    model.Add(Stone({0.72, 0, -0.50}, {0.36, 0.30, 0.3}, 8), strata, 3).shade = 0.42;
    model.Add(Stone({0.15, 0, -0.75}, {0.16, 0.11, 0.15}, 2), strata, 4).shade = 0.42;
    return model;
}
