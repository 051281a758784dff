/*
 * Builds a machine's solid parts from places in the side plane. Each method turns its places into
 * 3D stations or points, makes a skin from them and adds it to the model with a livery or dye. The
 * larger assemblies, such as the engine and fork, are made from the simpler rods, pods and balls.
 * All parts draw their numbers from one running counter, so the order of calls decides the
 * numbering.
 */
#include "art/side/bikes/Workshop.h"

#include <vector>

namespace {

constexpr Vector3 across{1, 0, 0};

Vector3 At(Workshop::Place place, double out = 0) {
    return {out, place.y, place.z};
}

// Runs from `from` at share 0 to `to` at share 1. Place holds z before y, so the two results must
// stay in that order.
Workshop::Place Between(Workshop::Place from, Workshop::Place to, double share) {
    return {from.z + (to.z - from.z) * share, from.y + (to.y - from.y) * share};
}

Livery Plain(Dye dye) {
    return [dye](const Spot&) { return dye; };
}

}  // namespace

Part& Workshop::Add(Skin skin, Livery livery) {
    return model.Add(std::move(skin), std::move(livery), ++figure);
}

void Workshop::Pod(std::initializer_list<Rib> ribs, double halfWidth, Livery livery) {
    std::vector<Skins::Station> stations;
    for (const Rib& rib : ribs) stations.push_back({{0, rib.y, rib.z}, halfWidth, rib.halfHeight});
    Add(Skins::Tube(stations, across, 2.6), std::move(livery));
}

void Workshop::Pod(std::initializer_list<Rib> ribs, double halfWidth, Dye dye) {
    Pod(ribs, halfWidth, Plain(dye));
}

void Workshop::Rod(std::initializer_list<Place> places, double radius, double out, Dye dye) {
    std::vector<Skins::Station> stations;
    for (Place place : places) stations.push_back({At(place, out), radius, radius});
    // Goes around Add because the part is a pair; both sides share a single figure number.
    model.AddPair(Skins::Tube(stations, across), dye, ++figure);
}

void Workshop::Plate(std::initializer_list<Place> corners, double out, Livery livery) {
    std::vector<Vector3> points;
    for (Place corner : corners) points.push_back(At(corner, out));
    // The corners lie at x = out, and the depth of -2 * out carries the panel to x = -out, so it
    // straddles the middle. With out = 0.1 it spans 0.1 to -0.1.
    Add(Skins::Panel(points, across * (-2 * out)), std::move(livery)).glowing = true;
}

void Workshop::Plate(std::initializer_list<Place> corners, double out, Dye dye) {
    Plate(corners, out, Plain(dye));
}

void Workshop::Ball(Place centre, double radius, double out, Dye dye) {
    Add(Skins::Ball(At(centre, out), {radius * 0.6, radius, radius}), Plain(dye));
}

void Workshop::Lamp(Place centre, double radius, Dye dye) {
    // Captured by value, since the livery is handed to the part and may be called after this
    // method has returned. What lies ahead of the centre takes the dye, the rest is metal.
    const auto glass = [=](const Spot& spot) { return spot.rest.z > centre.z ? dye : Dyes::metal; };
    Add(Skins::Ball(At(centre), {radius, radius, radius}), glass).glowing = true;
}

void Workshop::Mudguard(Place axle, double radius, double from, double to, double halfHeight, Dye dye) {
    constexpr int steps = 8;
    std::vector<Skins::Station> stations;
    for (int i = 0; i <= steps; ++i) {
        const double thickness = halfHeight * (i == 0 || i == steps ? 0.6 : 1);
        // Nine stations divide the arc evenly: from -40 to 80 degrees, i = 4 stands at 20. The two
        // end stations are thinned to 0.6 so that the guard tapers.
        const Vector3 spoke = TurnX({0, radius, 0}, from + (to - from) * i / steps);
        stations.push_back({At(axle) + spoke, 0.07, thickness});
    }
    Add(Skins::Tube(stations, across, 2.6), Plain(dye));
}

void Workshop::Engine(Place crank, std::initializer_list<double> cylinders) {
    Pod({{crank.z - 0.14, crank.y, 0.10}, {crank.z + 0.12, crank.y, 0.12}}, 0.11, Dyes::darkMetal);
    Ball(crank, 0.075, 0.11, Dyes::metal);
    // Cuts the length into bands of a seventh and darkens the odd ones: v = 0.5 gives int(3.5) =
    // 3, so carbon.
    const auto fins = [](const Spot& spot) { return int(spot.v * 7) % 2 ? Dyes::carbon : Dyes::metal; };
    for (double angle : cylinders) {
        const Vector3 up = TurnX({0, 1, 0}, angle);
        Add(Skins::Tube({{At(crank) + up * 0.08, 0.08, 0.07}, {At(crank) + up * 0.34, 0.09, 0.09}}, across, 4,
                        false),
            fins);
    }
}

void Workshop::Fork(Place axle, Place head, Dye legs) {
    // The upper tube starts at 0.4 of the way and the lower one ends at 0.45. This overlap leaves
    // no gap between the tones, and the lower tube is the thicker, so it sleeves the upper.
    Rod({Between(axle, head, 0.4), head}, 0.024, 0.10, Dyes::metal);
    Rod({axle, Between(axle, head, 0.45)}, 0.034, 0.10, legs);
}

void Workshop::SwingArm(Place pivot, Place springTop) {
    // The spring's foot sits a quarter of the way along the arm, and at 0.09 it runs inside the
    // arm's 0.13.
    Rod({Between(rearAxle, pivot, 0.25), springTop}, 0.032, 0.09, Dyes::gold);
    Rod({rearAxle, pivot}, 0.036, 0.13, Dyes::metal);
}
