#include "art/bikes/RiderModel.h"

#include "art/bikes/Dyes.h"

using namespace Skins;

namespace {

enum Figure { Suit = 20, Hump, Helmet, Boots, Gloves, Pucks };

// From the seat to the neck along the bent back; hips and shoulders may turn against each other.
void AddTorso(Model& model, const RiderPose& pose) {
    struct Rib {
        double at, wide, deep;
    };
    constexpr Rib ribs[] = {{-0.16, 0.07, 0.05},  {-0.12, 0.13, 0.09},  {0.0, 0.168, 0.125},
                            {0.22, 0.160, 0.118}, {0.42, 0.168, 0.115}, {0.65, 0.195, 0.120},
                            {0.84, 0.205, 0.112}, {0.97, 0.175, 0.095}, {1.06, 0.09, 0.075},
                            {1.10, 0.05, 0.05}};
    const auto spine = [&](double at) {
        const double t = at;
        const Vector3 a = pose.hips, b = pose.chest * 2 - (pose.hips + pose.neck) * 0.5, c = pose.neck;
        return a * ((1 - t) * (1 - t)) + b * (2 * t * (1 - t)) + c * (t * t);
    };
    const Vector3 hipLine = Unit(pose.hipJoints[1] - pose.hipJoints[0]),
                  shoulderLine = Unit(pose.shoulders[1] - pose.shoulders[0]);
    std::vector<Ring> rings;
    constexpr int steps = 40;
    for (int i = 0; i <= steps; ++i) {
        const double at = ribs[0].at + (ribs[std::size(ribs) - 1].at - ribs[0].at) * i / steps;
        size_t k = 1;
        while (ribs[k].at < at && k + 1 < std::size(ribs)) ++k;
        const Rib &a = ribs[k - 1], &b = ribs[k];
        const double t = (at - a.at) / (b.at - a.at);
        const Vector3 along = Unit(spine(at + 0.02) - spine(at - 0.02)),
                      line = Mix(hipLine, shoulderLine, at);
        const Vector3 across = Unit(line - along * Dot(line, along));
        rings.push_back(Oval(spine(at), across, Cross(along, across), a.wide + (b.wide - a.wide) * t,
                             a.deep + (b.deep - a.deep) * t, 2.4));
    }
    // A broad V from the shoulders to the spine.
    const auto back = [](const Spot& spot) {
        const double aside = std::min(spot.u, 1 - spot.u) * 4;  // 0 on the spine, 1 at the flank
        const double rise = spot.v - aside * 0.30;
        if (rise > 0.43 && rise < 0.47) return Dyes::ink;
        if (rise >= 0.47 && rise < 0.60) return Dyes::paper;
        if (aside > 0.74 && spot.v < 0.62) return Dyes::leather;
        return paint;
    };
    model.push_back({Loft(rings), back, Suit});
    const Vector3 along = Unit(pose.neck - pose.chest),
                  across = Unit(shoulderLine - along * Dot(shoulderLine, along)), up = Cross(along, across);
    model.push_back({Tube({{pose.chest + along * 0.02 + up * 0.09, 0.03, 0.02},
                           {pose.chest + along * 0.12 + up * 0.115, 0.07, 0.045},
                           {pose.neck + along * 0.0 + up * 0.105, 0.075, 0.05}},
                          across, 2.4),
                     Plain(Dyes::leather), Hump});
}

void AddHelmet(Model& model, const RiderPose& pose) {
    Skin shell = Ball({}, {0.158, 0.170, 0.188});
    shell.Move([](Vector3 p) {
        if (p.y < 0 && p.z > 0) p.z += 0.10 * -p.y;  // chin bar
        if (p.z < 0 && p.y > -0.05)
            p.z -= 0.35 * (p.y + 0.05) * std::max(0.0, 1 - std::abs(p.x) * 8) * 0.6;  // tail of the shell
        if (p.y < -0.10) p.y = -0.10 + (p.y + 0.10) * 0.45;                           // open below
        return p;
    });
    shell.rest = shell.points;
    const auto design = [](const Spot& spot) {
        const auto [x, y, z] = spot.rest;
        const double side = std::abs(x);
        if (y < -0.095) return Dyes::ink;
        if (z > 0.02 && y > -0.045 && y < 0.062 && z > 0.09 - side)
            return y > 0.052 || y < -0.035 ? Dyes::ink : Dyes::visor;
        if (side < 0.020) return Dyes::ink;
        if (side < 0.058) return Dyes::paper;
        if (y < -0.055 - z * 0.2) return Dyes::paper;
        return paint;
    };
    shell.Move(
        [&](Vector3 p) { return TurnZ(TurnY(TurnX(p, pose.nod), pose.look), -pose.roll) + pose.head; });
    model.push_back({shell, design, Helmet, 0.12, 0.955});
}

void AddArm(Model& model, const RiderPose& pose, size_t k) {
    const Vector3 shoulder = pose.shoulders[k], elbow = pose.elbows[k], hand = pose.hands[k];
    const Vector3 outside = elbow - Mix(shoulder, hand, 0.5);
    constexpr Girth sleeve[] = {{0, 0.082, 0.082},    {0.35, 0.076, 0.074}, {0.85, 0.060, 0.058},
                                {1.05, 0.062, 0.060}, {1.3, 0.060, 0.058},  {2, 0.040, 0.042}};
    const auto design = [](const Spot& spot) {
        if (spot.v > 0.18 && spot.v < 0.30) return Dyes::paper;
        if (spot.v >= 0.30 && spot.v < 0.335) return Dyes::ink;
        return paint;
    };
    model.push_back({Limb(shoulder, elbow, hand, outside, sleeve), design, Suit});
    const Vector3 along = Unit(hand - elbow);
    model.push_back({Tube({{hand - along * 0.115, 0.052, 0.052},
                           {hand - along * 0.05, 0.045, 0.045},
                           {hand + along * 0.015, 0.052, 0.046}},
                          {0, 1, 0}, 2.6),
                     [](const Spot& spot) { return spot.v < 0.34 ? Dyes::paper : Dyes::leather; }, Gloves});
}

void AddLeg(Model& model, const RiderPose& pose, size_t k) {
    const double side = k ? 1 : -1;
    const Vector3 hip = pose.hipJoints[k], knee = pose.knees[k], ankle = pose.ankles[k];
    const Vector3 outside = knee - Mix(hip, ankle, 0.5);
    constexpr Girth leg[] = {{0, 0.105, 0.110},    {0.4, 0.096, 0.094},  {0.85, 0.072, 0.070},
                             {1.05, 0.072, 0.068}, {1.35, 0.070, 0.062}, {2, 0.044, 0.046}};
    const auto design = [](const Spot& spot) {
        if (spot.v > 0.60) return spot.v < 0.64 ? Dyes::ink : spot.v < 0.72 ? Dyes::paper : Dyes::leather;
        if (spot.v > 0.40 && spot.v < 0.60 && std::min(spot.u, 1 - spot.u) < 0.17) return Dyes::leather;
        return paint;
    };
    model.push_back({Limb(hip, knee, ankle, outside, leg), design, Suit});
    const Vector3 puck = knee + Unit(outside) * 0.045 + Vector3{side * 0.03, -0.02, 0};
    model.push_back({Ball(puck, {0.045, 0.055, 0.055}), Plain(Dyes::gold), Pucks});
    model.push_back({Tube({{ankle + Vector3{0, -0.02, -0.045}, 0.040, 0.040},
                           {ankle + Vector3{side * 0.005, -0.045, 0.04}, 0.045, 0.042},
                           {ankle + Vector3{side * 0.015, -0.055, 0.16}, 0.042, 0.028}},
                          {1, 0, 0}, 2.6),
                     Plain(Dyes::leather), Boots});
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
