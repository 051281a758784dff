/*
 * Builds the obstacles that fall apart when hit, and throws their parts about. Each builder adds
 * many small solids, since a solid is the least thing that can fly on its own. The burst then
 * takes such a model with the share of time that has passed and works out every part's place
 * afresh. Nothing is kept between two pictures: the same model and age give the same result.
 */
#include "art/Dice.h"
#include "art/bikes/Dyes.h"
#include "art/bikes/Solids.h"
#include "art/obstacles/Obstacles.h"

using namespace Skins;
using namespace Solids;

namespace {

// Gives every part a figure of its own: each has its outline, also in the air.
Part& AddPiece(Model& model, Skin skin, Livery livery) {
    // Numbers count from 1, as the size is read before the part is added: the third part gets 2 +
    // 1 = 3. Callers set shine, shade or glowing on the part that comes back.
    return model.Add(std::move(skin), std::move(livery), int(model.parts.size()) + 1);
}

Part& AddPiece(Model& model, Skin skin, Dye dye) {
    return AddPiece(model, std::move(skin), [dye](const Spot&) { return dye; });
}

// Slats on three sides, heaped with fruit.
void AddCrate(Model& model, Vector3 foot, Livery fruit, double radius) {
    constexpr double half = 0.42;
    for (const double y : {0.02, 0.27})
        AddPiece(model, Block(foot + Vector3{-half, y, -0.3}, foot + Vector3{half, y + 0.22, 0.3}),
                 Dyes::wood);
    // As many as fit side by side: int(0.42 / 0.2) = 2 melons, int(0.42 / 0.135) = 3 oranges. The
    // upper row has one fewer, so there are 3 melons and 5 oranges. A radius above 0.42 would
    // leave the crate empty.
    const int count = int(half / radius);
    for (int row = 0; row < 2; ++row)
        for (int i = 0; i < count - row; ++i) {
            // Each row is centred: two melons lie at x = -0.2 and 0.2. Heights start from 0.49,
            // the top of the upper slat. Rows are 1.6 radii apart instead of 2, so that the upper
            // fruit sinks into the gaps.
            const Vector3 at{(i - (count - row - 1) / 2.0) * 2 * radius, 0.49 + radius * (0.7 + 1.6 * row),
                             -0.1};
            AddPiece(model, Ball(foot + at, {radius, radius, radius}), fruit).shine = 0.95;
        }
}

Vector3 MiddleOf(const Skin& skin) {
    // The plain mean of the points, so it leans towards where they are dense. The skin must have
    // at least one point, as the sum is divided by their number.
    Vector3 sum;
    for (Vector3 point : skin.points) sum = sum + point;
    return sum * (1.0 / double(skin.points.size()));
}

}  // namespace

Model Obstacles::FruitStall() {
    const auto melon = [](const Spot& spot) { return IsStripe(spot.v, 0.11) ? Dyes::green : Dye{0x2f8f4a}; };
    Model model;
    AddCrate(model, {-0.46, 0, -0.2}, melon, 0.2);
    AddCrate(
        model, {0.46, 0, -0.2}, [](const Spot&) { return Dyes::orange; }, 0.135);
    for (const double x : {-0.92, 0.92}) AddPiece(model, Rod({x, 0, 0.2}, {x, 1.75, 0.2}, 0.035), Dyes::wood);
    for (int i = 0; i < 6; ++i) {  // the awning
        // Six strips of 0.34 run from -1.02 to 1.02. The middle point of each front edge hangs
        // 0.12 lower and gives the awning its scallops.
        const double left = -1.02 + i * 0.34, right = left + 0.34;
        const Skin cloth = Panel({{left, 1.58, -0.4},
                                  {left + 0.17, 1.46, -0.42},
                                  {right, 1.58, -0.4},
                                  {right, 2.05, 0.3},
                                  {left, 2.05, 0.3}},
                                 forward * 0.02);
        AddPiece(model, cloth, i % 2 ? Dyes::paper : Dyes::green);
    }
    return model;
}

Model Obstacles::Trestle() {
    const auto stripes = [](const Spot& spot) {
        // Measured over the whole model and not for each board, so the slanting stripes run on
        // across the joint at x = 0.
        return IsStripe(spot.rest.x + spot.rest.y, 0.26) ? Dyes::orange : Dyes::paper;
    };
    Model model;
    for (const double side : {-1.0, 1.0}) {
        const double x = side * 0.75;
        AddPiece(model, Block({x - 0.05, 0.1, 0.03}, {x + 0.05, 1.50, 0.11}), Dyes::metal);
        AddPiece(model, Block({x - 0.16, 0, -0.25}, {x + 0.16, 0.12, 0.35}), Dyes::carbon);
        AddPiece(model, Ball({x, 1.62, 0.05}, {0.15, 0.15, 0.07}), Dyes::gold).glowing = true;
        // Each bar is two boards that meet at x = 0, so that it breaks in the middle.
        for (const double y : {0.42, 0.98})
            AddPiece(model, Block({0, y, -0.02}, {side * 1.0, y + 0.36, 0.03}), stripes).glowing = true;
    }
    return model;
}

Model Obstacles::HayBales() {
    constexpr double half = 0.34, height = 0.48;
    Model model;
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 3 - row; ++i) {
            // Rows of three, two and one, each centred: x is -0.68, 0, 0.68, then -0.34 and 0.34,
            // then 0. The half added to the row gives the middle of a bale: 0.24, 0.72, 1.20.
            const Vector3 at{(i - (2 - row) / 2.0) * 2 * half, height * (row + 0.5), 0};
            const auto design = [=](const Spot& spot) {
                // Taken from the bale's own middle, so the two brown bands sit alike on each. The
                // lambda copies `at`, because the livery outlives this turn of the loop.
                const Vector3 place = spot.rest - at;
                if (Within(std::abs(place.x), 0.15, 0.19)) return Dyes::brown;
                const bool isStalk =
                    std::sin(place.y * 70) > 0.6 && std::sin(place.x * 16 + place.y * 31) > 0.2;
                return isStalk ? Dyes::wood : Dyes::straw;
            };
            // A hundredth short at either end, which leaves a gap of 0.02 between neighbours.
            const Vector3 end = across * (half - 0.01);
            AddPiece(model,
                     Tube({{at - end, 0.3, height / 2}, {at + end, 0.3, height / 2}}, forward, 5, false),
                     design);
        }
    return model;
}

Model Obstacles::Snowman() {
    Model model;
    // The balls overlap: the lowest reaches up to about 1.05, and the next starts at about 0.85.
    // The first entry names std::array so that the compiler can tell the type of the list.
    for (auto [y, radius] : {std::array{0.50, 0.60}, {1.25, 0.44}, {1.86, 0.31}})
        AddPiece(model, Ball({0, y, 0}, {radius, radius * 0.92, radius}), Dyes::paper).shade = 0.12;
    AddPiece(model, Turned({0, 1.54, 0}, {{0, 0.36}, {0.07, 0.38}, {0.14, 0.31}}), Dyes::lamp);  // the scarf
    AddPiece(model, Block({0.14, 1.12, -0.46}, {0.30, 1.58, -0.42}), Dyes::lamp);
    AddPiece(model, Turned({0, 2.06, 0}, {{0, 0.30}, {0.40, 0.21}}), Dyes::teal);  // a bucket for a hat
    AddPiece(model, Tube({{{0, 1.84, -0.28}, 0.06, 0.06}, {{-0.2, 1.82, -0.6}, 0.012, 0.012}}, up),
             Dyes::orange);
    for (const Vector3 coal :
         {Vector3{-0.11, 1.96, -0.27}, {0.11, 1.96, -0.27}, {0, 1.32, -0.44}, {0, 1.10, -0.42}})
        AddPiece(model, Ball(coal, {0.04, 0.04, 0.04}), Dyes::ink);
    for (const double side : {-1.0, 1.0})
        AddPiece(model, Rod({side * 0.38, 1.35, 0}, {side * 0.88, 1.62 + side * 0.16, 0}, 0.03), Dyes::brown);
    return model;
}

// The pieces tumble outward and upward, and dwindle as if they were left behind.
Model Obstacles::Burst(Model whole, double age) {
    // The root makes the flight fast at first and slower later: at age 0.1 a part has gone 0.32 of
    // its way and still has 0.93 of its size. At age 1 it is down to 0.28.
    const double flown = std::sqrt(age), size = 1 - 0.72 * age;
    // A fixed seed gives each part the same throws in every picture, so its flight is smooth. That
    // holds while the parts and the calls to the dice keep their order.
    Dice dice(4);
    for (Part& part : whole.parts) {
        // Must be read before the move below, which changes the points it is taken from.
        const Vector3 middle = MiddleOf(part.skin);
        const double aside = middle.x * 0.5 + dice.Between(-0.6, 0.6), rise = dice.Between(0.3, 1.3);
        const double roll = dice.Between(-170, 170) * flown, pitch = dice.Between(-70, 70) * flown;
        // Parts already off centre go further out to their side, and high ones rise less: with its
        // middle at 2 and a throw of 0.3, a part sinks by 0.2 in the end.
        const Vector3 place = middle + Vector3{aside, rise - middle.y * 0.25, 0} * flown;
        // Turned and shrunk about its own middle, then set down at its new place. Without taking
        // the middle off first, it would swing round the model's origin.
        part.skin.Move([&](Vector3 p) { return place + TurnZ(TurnX(p - middle, pitch), roll) * size; });
    }
    return whole;
}
