/*
 * Dresses a finished pose: joints go in, and out comes a model of lofted skins with liveries that
 * pick a dye from u round the skin and v along it. Build makes the torso first, then an arm and a
 * leg for each side, then leaves the helmet to its own module. Knees and elbows must already be
 * found in the pose, because the limbs take their bend from them.
 */
#include "art/bikes/RiderModel.h"

#include "art/bikes/Dyes.h"
#include "art/bikes/Helmet.h"

using namespace Skins;

namespace {

// Torso, sleeves, legs and boots share Suit, so they flow together without a seam; gloves and knee
// sliders have other numbers and get a line wherever they touch it.
enum Figure { Suit = 20, Gloves, Slider };

// How far a place lies beside the upper side of a skin: 0 on it, 1 at the flanks, 2 underneath.
double Aside(const Spot& spot) {
    // Rings start at their upper side, so u 0 and 1 are the same place: u 0.25 and 0.75 both give
    // 1, u 0.5 gives 2.
    return std::min(spot.u, 1 - spot.u) * 4;
}

// Light shoulders that end in a V on the spine.
Dye BackDesign(const Spot& spot) {
    // Taking off 0.30 per step aside slants the border: the light part starts at v 0.34 on the
    // spine but at 0.64 on the flanks. Its first 0.035 is the ink edge.
    const double aside = Aside(spot), rise = spot.v - aside * 0.30;
    if (aside < 1.2 && rise > 0.34 && rise < 0.90) return rise < 0.375 ? Dyes::ink : Dyes::paper;
    if (aside > 0.74 && spot.v < 0.62) return Dyes::leather;
    // A crease starts with no width at 0.30 aside and widens outward, to about 0.011 either way at
    // the flank.
    for (double fold : {0.20, 0.27})  // where the leather creases at the waist
        if (aside > 0.30 && std::abs(spot.v - fold - aside * 0.05) < (aside - 0.30) * 0.016) return Dyes::ink;
    return paint;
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
    // Chosen so that the curve passes through the chest halfway: a quarter of hips and neck plus
    // half of `bow` is exactly `chest`.
    const Vector3 bow = pose.chest * 2 - (pose.hips + pose.neck) * 0.5;
    const auto spine = [&](double at) { return Mix(Mix(pose.hips, bow, at), Mix(bow, pose.neck, at), at); };
    const Vector3 hipLine = Unit(pose.hipJoints[1] - pose.hipJoints[0]),
                  shoulderLine = Unit(pose.shoulders[1] - pose.shoulders[0]);
    std::vector<Ring> rings;
    Vector3 across, up, along;
    const auto aim = [&](double at) {
        const Vector3 line = Mix(hipLine, shoulderLine, at);
        along = Unit(spine(at + 0.02) - spine(at - 0.02));
        // Without its share along the spine, `across` stands square to it. `up` then points out of
        // the back, which puts u 0 on the spine, where BackDesign expects it.
        across = Unit(line - along * Dot(line, along)), up = Cross(along, across);
    };
    for (int i = 0; i <= steps; ++i) {
        // Rings are evenly spaced, so v is a share of the whole run from -0.16 to 1.10: v 0.5 is
        // `at` 0.47, not 0.5.
        const double at = ribs[0].at + (ribs[std::size(ribs) - 1].at - ribs[0].at) * i / steps;
        size_t k = 1;
        while (ribs[k].at < at && k + 1 < std::size(ribs)) ++k;
        const Rib &a = ribs[k - 1], &b = ribs[k];
        const double t = (at - a.at) / (b.at - a.at);
        aim(at);
        rings.push_back(
            Oval(spine(at), across, up, a.wide + (b.wide - a.wide) * t, a.deep + (b.deep - a.deep) * t, 2.1));
    }
    model.Add(Loft(rings), BackDesign, Suit);

    // Turns the shared axes back to the upper spine; after the loop they still belong to the last
    // ring, at 1.10.
    aim(0.9);
    model.Add(Tube({{spine(0.66) + up * 0.100, 0.030, 0.020},
                    {spine(0.80) + up * 0.115, 0.070, 0.045},
                    {spine(1.00) + up * 0.105, 0.078, 0.055}},
                   across, 2.4),
              paint, Suit);
}

void AddArm(Model& model, const RiderPose& pose, size_t k) {
    const Vector3 shoulder = pose.shoulders[k], elbow = pose.elbows[k], hand = pose.hands[k];
    constexpr Girth sleeve[] = {{0, 0.070, 0.070},    {0.10, 0.084, 0.084}, {0.35, 0.077, 0.075},
                                {0.85, 0.061, 0.059}, {1.05, 0.063, 0.061}, {1.3, 0.061, 0.058},
                                {2, 0.040, 0.042}};
    // Here v runs from shoulder to hand with the elbow at 0.5, so the light band is on the upper
    // arm.
    const auto design = [](const Spot& spot) {
        if (spot.v > 0.18 && spot.v < 0.30) return Dyes::paper;
        if (spot.v >= 0.30 && spot.v < 0.335) return Dyes::ink;
        return paint;
    };
    // The elbow's offset from the straight line tells Limb which way the arm bends. It must not be
    // zero; Joint leaves some bend even in a stretched arm.
    model.Add(Limb(shoulder, elbow, hand, elbow - Mix(shoulder, hand, 0.5), sleeve), design, Suit);
    const Vector3 along = Unit(hand - elbow);
    const auto glove = [](const Spot& spot) {
        // Nine fingers' widths go round the glove, and the first 13 percent of each is a dark gap.
        const double finger = spot.u * 9 - std::floor(spot.u * 9);
        const bool gap = finger < 0.13 && spot.v > 0.66 && spot.v < 0.88;
        return gap || spot.v < 0.30 ? Dyes::ink : Dyes::paper;
    };
    model.Add(Tube({{hand - along * 0.115, 0.058, 0.058},
                    {hand - along * 0.050, 0.046, 0.046},
                    {hand - along * 0.012, 0.056, 0.050},
                    {hand + along * 0.030, 0.057, 0.050}},
                   {0, 1, 0.1}, 3),
              glove, Gloves);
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
    model.Add(Limb(hip, knee, ankle, outside, leg), design, Suit);
    // Limb rounds the knee off, so its middle line misses the joint. 0.055 is a quarter of Limb's
    // `curve` of 0.22 and gives the point where that line really passes; change both together.
    const Vector3 cap = knee + (hip + ankle - knee * 2) * 0.055;  // the bend is round
    model.Add(Ball(cap + Unit(outside) * 0.034 + Vector3{side * 0.042, 0, 0}, {0.050, 0.058, 0.058}),
              Dyes::gold, Slider);
    const Vector3 toes = Unit(pose.toes[k]), down{0, -1, 0};
    const auto boot = [](const Spot& spot) {
        // More than 1.3 aside is the sole, the far end of v the toe cap.
        return Aside(spot) > 1.3 || spot.v > 0.80 ? Dyes::leather : Dyes::paper;
    };
    model.Add(Tube({{ankle - toes * 0.03 + down * 0.030, 0.040, 0.050},
                    {ankle + toes * 0.05 + down * 0.045, 0.044, 0.044},
                    {ankle + toes * 0.17 + down * 0.060, 0.042, 0.026}},
                   Cross({0, 1, 0}, toes), 2.8),
              boot, Suit);
}

}  // namespace

Model RiderModel::Build(const RiderPose& pose) {
    Model model;
    AddTorso(model, pose);
    for (size_t k : {0, 1}) {
        AddArm(model, pose, k);
        AddLeg(model, pose, k);
    }
    Helmet::Add(model, pose);
    return model;
}
