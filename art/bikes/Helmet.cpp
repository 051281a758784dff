#include "art/bikes/Helmet.h"

#include "art/bikes/Dyes.h"

namespace {

constexpr int figure = 30;

// Looking along z: a jutting chin and a swept tail.
Skin Shell() {
    Skin shell = Skins::Ball({}, {0.156, 0.168, 0.186});
    shell.Move([](Vector3 p) {
        const double middle = std::max(0.0, 1 - std::abs(p.x) * 7);
        if (p.z > 0 && p.y < 0.03) p.z += 0.22 * (0.03 - p.y) * (1 - std::abs(p.x) * 3);
        if (p.z < 0 && p.y > -0.04) p.z -= 0.28 * (p.y + 0.04) * middle;
        const double rim = -0.115 - 0.10 * p.z;  // open below, higher at the neck
        if (p.y < rim) p.y = rim + (p.y - rim) * 0.35;
        return p;
    });
    shell.rest = shell.points;
    return shell;
}

// A wide visor, and stripes that make the turn of the head visible from behind.
Dye Design(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    const double side = std::abs(x);
    const double low = y + 0.052 - side * 0.10, high = 0.072 - side * 0.12 - y, back = z + 0.005 + y * 0.3;
    const double inside = std::min({low, high, back});  // of the visor
    if (inside > 0.010) {
        const double glint = x * 0.9 + y * 0.45;
        return glint > 0.045 && glint < 0.075 ? Dyes::glass : Dyes::visor;
    }
    if (inside > 0) return Dyes::ink;
    if (y < -0.112 - 0.10 * z) return Dyes::ink;
    if (z > 0.1 && y < -0.04) return side < 0.045 && y < -0.078 ? Dyes::ink : paint;
    if (side < 0.020) return Dyes::ink;
    if (side < 0.060) return Dyes::paper;
    if (y < -0.050 - z * 0.28 && z < 0.12) return Dyes::paper;
    return paint;
}

}  // namespace

void Helmet::Add(Model& model, const RiderPose& pose) {
    Skin shell = Shell();
    shell.Move(
        [&](Vector3 p) { return TurnZ(TurnY(TurnX(p, pose.nod), pose.look), -pose.roll) + pose.head; });
    model.Add(std::move(shell), Design, figure).shine = 0.955;
}
