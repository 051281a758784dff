#include "art/bikes/RiderModel.h"

#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

enum Figure { Suit = 20, Helmet, Gloves, Sliders };

// How far a place lies beside the upper side of a skin: 0 on it, 1 at the flanks, 2 underneath.
double Aside(const Spot& spot) {
    return std::min(spot.u, 1 - spot.u) * 4;
}

// From the seat to the neck along the bent back; hips and shoulders may turn against each other.
void AddTorso(Model& model, const RiderPose& pose) {
    struct Rib {
        double at, wide, deep;  // `at` runs from 0 at the hips to 1 at the neck
    };
    constexpr Rib ribs[] = {{-0.16, 0.07, 0.05},  {-0.12, 0.13, 0.09},  {0.0, 0.168, 0.125},
                            {0.22, 0.150, 0.112}, {0.42, 0.165, 0.115}, {0.65, 0.198, 0.120},
                            {0.84, 0.212, 0.112}, {0.97, 0.178, 0.095}, {1.06, 0.09, 0.075},
                            {1.10, 0.05, 0.05}};
    constexpr int steps = 40;
    const Vector3 bow = pose.chest * 2 - (pose.hips + pose.neck) * 0.5;
    const auto spine = [&](double at) { return Mix(Mix(pose.hips, bow, at), Mix(bow, pose.neck, at), at); };
    const Vector3 hipLine = Unit(pose.hipJoints[1] - pose.hipJoints[0]),
                  shoulderLine = Unit(pose.shoulders[1] - pose.shoulders[0]);
    std::vector<Ring> rings;
    Vector3 across, up, along;
    const auto aim = [&](double at) {
        const Vector3 line = Mix(hipLine, shoulderLine, at);
        along = Unit(spine(at + 0.02) - spine(at - 0.02));
        across = Unit(line - along * Dot(line, along)), up = Cross(along, across);
    };
    for (int i = 0; i <= steps; ++i) {
        const double at = ribs[0].at + (ribs[std::size(ribs) - 1].at - ribs[0].at) * i / steps;
        size_t k = 1;
        while (ribs[k].at < at && k + 1 < std::size(ribs)) ++k;
        const Rib &a = ribs[k - 1], &b = ribs[k];
        const double t = (at - a.at) / (b.at - a.at);
        aim(at);
        rings.push_back(
            Oval(spine(at), across, up, a.wide + (b.wide - a.wide) * t, a.deep + (b.deep - a.deep) * t, 2.1));
    }
    // A broad V from the shoulders to the spine.
    const auto back = [](const Spot& spot) {
        const double aside = Aside(spot), rise = spot.v - aside * 0.30;
        if (aside < 1.2 && rise > 0.34 && rise < 0.375) return Dyes::ink;
        if (aside < 1.2 && rise >= 0.375 && rise < 0.53) return Dyes::paper;
        if (aside > 0.74 && spot.v < 0.62) return Dyes::leather;
        for (double fold : {0.20, 0.27})  // where the leather creases at the waist
            if (aside > 0.30 && std::abs(spot.v - fold - aside * 0.05) < (aside - 0.30) * 0.016)
                return Dyes::ink;
        return paint;
    };
    model.push_back({Loft(rings), back, Suit});

    aim(0.9);
    model.push_back({Tube({{spine(0.66) + up * 0.10, 0.03, 0.02},
                           {spine(0.80) + up * 0.115, 0.07, 0.045},
                           {spine(1.0) + up * 0.105, 0.078, 0.055}},
                          across, 2.4),
                     Plain(paint), Suit});
}

// The shell, looking along z: a jutting chin, a swept tail and a wide visor.
Skin HelmetShell() {
    Skin shell = Ball({}, {0.156, 0.168, 0.186});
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

Dye HelmetDesign(const Spot& spot) {
    const auto [x, y, z] = spot.rest;
    const double side = std::abs(x);
    const double low = y + 0.052 - side * 0.10, high = 0.072 - side * 0.12 - y, back = z + 0.005 + y * 0.3;
    const double inside = std::min({low, high, back});  // of the visor
    if (inside > 0.010) return Dyes::visor;
    if (inside > 0) return Dyes::ink;
    if (y < -0.112 - 0.10 * z) return Dyes::ink;
    if (z > 0.1 && y < -0.07 && side < 0.05) return Dyes::ink;
    if (side < 0.020) return Dyes::ink;
    if (side < 0.060) return Dyes::paper;
    if (y < -0.050 - z * 0.28 && z < 0.12) return Dyes::paper;
    return paint;
}

void AddHelmet(Model& model, const RiderPose& pose) {
    Skin shell = HelmetShell();
    shell.Move(
        [&](Vector3 p) { return TurnZ(TurnY(TurnX(p, pose.nod), pose.look), -pose.roll) + pose.head; });
    model.push_back({.skin = shell, .livery = HelmetDesign, .figure = Helmet, .shine = 0.955});
}

void AddArm(Model& model, const RiderPose& pose, size_t k) {
    const Vector3 shoulder = pose.shoulders[k], elbow = pose.elbows[k], hand = pose.hands[k];
    constexpr Girth sleeve[] = {{0, 0.084, 0.084},    {0.35, 0.077, 0.075}, {0.85, 0.061, 0.059},
                                {1.05, 0.063, 0.061}, {1.3, 0.061, 0.058},  {2, 0.040, 0.042}};
    const auto design = [](const Spot& spot) {
        if (spot.v > 0.18 && spot.v < 0.30) return Dyes::paper;
        if (spot.v >= 0.30 && spot.v < 0.335) return Dyes::ink;
        return paint;
    };
    model.push_back({Limb(shoulder, elbow, hand, elbow - Mix(shoulder, hand, 0.5), sleeve), design, Suit});
    const Vector3 along = Unit(hand - elbow);
    const auto glove = [](const Spot& spot) { return spot.v < 0.30 ? Dyes::ink : Dyes::paper; };
    model.push_back({Tube({{hand - along * 0.115, 0.058, 0.058},
                           {hand - along * 0.050, 0.046, 0.046},
                           {hand - along * 0.012, 0.056, 0.050},
                           {hand + along * 0.030, 0.057, 0.050}},
                          {0, 1, 0.1}, 3),
                     glove, Gloves});
}

void AddLeg(Model& model, const RiderPose& pose, size_t k) {
    const double side = k ? 1 : -1;
    const Vector3 hip = pose.hipJoints[k], knee = pose.knees[k], ankle = pose.ankles[k];
    const Vector3 outside = knee - Mix(hip, ankle, 0.5);
    constexpr Girth leg[] = {{0, 0.105, 0.112},    {0.4, 0.097, 0.096},  {0.85, 0.074, 0.072},
                             {1.05, 0.074, 0.070}, {1.35, 0.072, 0.064}, {2, 0.044, 0.046}};
    const auto design = [](const Spot& spot) {
        if (spot.v > 0.60) return spot.v < 0.635 ? Dyes::ink : Dyes::paper;
        return paint;
    };
    model.push_back({Limb(hip, knee, ankle, outside, leg), design, Suit});
    const Vector3 cap = knee + (hip + ankle - knee * 2) * 0.055;  // the bend is round
    model.push_back({Ball(cap + Unit(outside) * 0.034 + Vector3{side * 0.042, 0, 0}, {0.050, 0.058, 0.058}),
                     Plain(Dyes::gold), Sliders});
    const Vector3 toes = Unit(pose.toes[k]), down{0, -1, 0};
    const auto boot = [](const Spot& spot) {
        return Aside(spot) > 1.3 || spot.v > 0.80 ? Dyes::leather : Dyes::paper;
    };
    model.push_back({Tube({{ankle - toes * 0.030 + down * 0.030, 0.040, 0.050},
                           {ankle + toes * 0.05 + down * 0.045, 0.044, 0.044},
                           {ankle + toes * 0.17 + down * 0.060, 0.042, 0.026}},
                          Cross({0, 1, 0}, toes), 2.8),
                     boot, Suit});
}

}  // namespace

Model RiderModel::Build(const RiderPose& pose) {
    Model model;
    AddTorso(model, pose);
    AddHelmet(model, pose);
    for (size_t k : {0, 1}) {
        AddArm(model, pose, k);
        AddLeg(model, pose, k);
    }
    return model;
}
