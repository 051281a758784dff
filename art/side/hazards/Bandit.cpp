/*
 * Paints a gunman who faces left, from shared parts: legs, trunk, hat and gun arm. A pose number
 * selects standing, firing, recoiling or lying knocked over, and a second picture runs through a
 * cycle of strides. The parts are placed in one body frame with its feet near the origin, so they
 * fit together only with matching offsets. The far leg is drawn first, then the near one, the
 * trunk, and the arm in front.
 */
#include <cmath>
#include <numbers>

#include "art/side/Props.h"
#include "art/side/hazards/Hazards.h"
#include "core/PointMath.h"

using namespace Brushes;
using namespace Figures;
using namespace Props;
using Palette::gold, Palette::ink, Palette::paper;
using std::numbers::pi;
using Strokes::Points;

namespace {

constexpr Tones poncho{0xb65cff, 0x7a36c4}, jeans{0x3f5fc4, 0x2b3a8a};
constexpr uint32_t skin = 0xf2b083;

// Angles are from straight down, toward the left. `facing` is where the toe points: -1 left, 1 right.
void Leg(Canvas& canvas, double thigh, double shin, double facing, uint32_t colour) {
    // The angles are both measured from straight down, so the shin doesn't add to the thigh. With
    // both at 0 the ankle is at -29 + 14 + 11 = -4, and the boot's sole, 5 lower, rests at 1.
    const Point hip{6, -29}, knee = hip + Rotated({0, 14}, thigh), ankle = knee + Rotated({0, 11}, shin);
    Beam(canvas, {hip, knee, ankle}, 7, colour, line);
    At(canvas, ankle, shin * 0.6, 1, [&] {
        // The boot is drawn with its toe to the right; a scale of -1 mirrors it about the ankle.
        canvas.Scale(facing, 1);
        Solid(canvas, {{-4, -4}, {4, -4}, {4, 1}, {10, 3}, {10, 5}, {-4, 5}}, oldWood, 1.5);
    });
}

void Hat(Canvas& canvas, Point at, double tilt) {
    At(canvas, at, tilt, 1, [&] {
        Solid(canvas, {{-8, 0}, {-6, -11}, {0, -9}, {6, -11}, {8, 0}}, iron, 2);
        Box(canvas, -7.5, -4, 15, 3, gold);
        Solid(canvas, {{-19, -4}, {-11, -1}, {11, -1}, {19, -4}, {14, 2.5}, {-14, 2.5}}, iron, 1);
    });
}

// `flutter` lifts the poncho's hem and the ends of the scarf.
void Trunk(Canvas& canvas, double flutter, bool startled) {
    // Only the side corners rise with the flutter, as -y is up; the hem's middle stays at -23.
    const Points cloth{{0, -53}, {13, -53}, {22, -31 - flutter}, {7, -23}, {-8, -31 - flutter}};
    Solid(canvas, cloth, poncho, 4);
    // The bands run slightly past the cloth on both sides and are trimmed by it, so they reach the
    // edge at any flutter.
    Strokes::Inside(canvas, cloth, [&] {
        Beam(canvas, {{-9, -37 - flutter}, {7, -29}, {23, -37 - flutter}}, 2.4, gold);
        Beam(canvas, {{-9, -42 - flutter}, {7, -34}, {23, -42 - flutter}}, 1.2, paper);
    });
    Shape(canvas, {{12, -57}, {22, -60 - flutter}, {19, -55}, {22, -51 - flutter}}, red.dark, 1.1);
    Disc(canvas, 5, -60, 8, skin, line);
    Solid(canvas, {{-4, -59}, {13, -58}, {12, -52}, {1, -46}}, red, 1.5, 1.2);
    // The white must come before the pupil, or it would cover it. A startled face has no brow.
    if (startled) Disc(canvas, 1, -63, 2.8, paper, 0.8);
    Disc(canvas, 0.5, -62.5, 1.2, ink);
    if (!startled) Beam(canvas, {{-2, -63.5}, {4, -65.5}}, 1.2, ink);
}

// Raised by an angle about the shoulder.
void GunArm(Canvas& canvas, double raised) {
    // The arm turns about the shoulder. Unraised, the muzzle lies 29 to the left of it, at x =
    // -35.
    At(canvas, {6, -46}, raised, 1, [&] {
        Beam(canvas, {{0, 0}, {-5, 6}, {-12, 6}}, 5, cream.lit, 1.2);
        Solid(canvas,
              {{-29, 0}, {-13, -0.5}, {-11, 9}, {-15, 9}, {-16, 5.5}, {-21, 5.5}, {-21, 3.4}, {-29, 3.4}},
              metal, 1, 1.1);
        Disc(canvas, -13, 6, 2.8, skin, 1);
    });
}

void KnockedOver(Canvas& canvas) {
    // One turn about a point tips the whole figure over, so the parts keep their upright
    // coordinates. The hat is put at -82 instead of about -67, flown off the head. The stars are
    // placed outside this turn, in the picture's own coordinates.
    At(canvas, {-14, -14}, 0.9, 1, [&] {
        Leg(canvas, 1.2, 0.6, -1, jeans.dark);
        Leg(canvas, 0.4, -0.5, -1, jeans.lit);
        Beam(canvas, {{10, -48}, {22, -52}, {28, -62}}, 5, cream.dark, 1.2);
        Trunk(canvas, 5, true);
        GunArm(canvas, 0.8);
        Hat(canvas, {2, -82}, -0.5);
    });
    for (const Point at : {Point{18, -74}, {56, -40}}) Star(canvas, at, 5, gold, 1);
}

}  // namespace

void Hazards::DrawBandit(Canvas& canvas, int pose) {
    constexpr int firing = 1, recoiling = 2, falling = 3;
    if (pose == falling) return KnockedOver(canvas);
    Leg(canvas, -0.4, -0.1, -1, jeans.dark);
    Leg(canvas, 0.55, 0.05, -1, jeans.lit);
    // The pose also serves as an amount: 0, 1 or 2 lifts the hem and the hat by as much, and tilts
    // the hat by -0.08, 0 or 0.08. Renumbering the poses would change these too.
    Trunk(canvas, pose, false);
    Hat(canvas, {5, -67.0 - pose}, 0.08 * pose - 0.08);
    GunArm(canvas, pose == recoiling ? 0.55 : 0);
    if (pose == firing) {
        // Set at the muzzle: the shoulder at (6, -46) plus the barrel's end at -29, and about 2
        // down to the barrel's middle.
        At(canvas, {-35, -44}, 0, 1, [&] {
            Shape(canvas, MakeLump(3, 14, 13, 0.45), gold, 1.2);
            Disc(canvas, 2, 0, 3.5, paper);
        });
    }
    if (pose == recoiling) At(canvas, {-27, -54}, 0, 1, [&] { Billow(canvas, 2, 6, paper, 1); });
}

void Hazards::DrawRunningBandit(Canvas& canvas, int stride) {
    // One full turn over all strides, so the stride after the last would match the first and the
    // cycle closes.
    const double phase = 2 * pi * stride / banditStrides;
    const auto leg = [&](double at, uint32_t colour) {
        const double thigh = -0.25 - 0.85 * std::sin(at);
        // The shin trails the thigh by 0.1 to 1.5, never less than zero, so the knee can't bend
        // the wrong way for a run to the right. At phase 0 the thigh is at -0.25 and the shin at
        // 1.25.
        Leg(canvas, thigh, thigh + 0.8 + 0.7 * std::cos(at), 1, colour);
    };
    // The absolute sine lifts the body twice in a cycle, once for each leg, from 1 up to -2. It
    // moves everything drawn after it.
    canvas.Translate(0, 1 - 3 * std::abs(std::sin(phase)));
    // Half a turn apart, the legs swing opposite each other.
    leg(phase + pi, jeans.dark);
    leg(phase, jeans.lit);
    Trunk(canvas, 3 + 2 * std::sin(2 * phase), false);
    Hat(canvas, {5, -67}, 0.08 * std::sin(2 * phase));
    GunArm(canvas, 0);
}

void Hazards::DrawBullet(Canvas& canvas, int) {
    // The streak trails to the right of a bullet that points left; the case is drawn afterwards
    // and covers where it starts.
    Shape(canvas, {{6, -3.5}, {34, 0}, {6, 3.5}}, paper, 0, 0.75);
    Solid(canvas, {{-10, 0}, {-7, -3.4}, {-2, -4.5}, {8, -4.5}, {8, 4.5}, {-2, 4.5}, {-7, 3.4}}, yellow, 1.6);
    Box(canvas, 2, -4.5, 2.5, 9, red.lit);
}
