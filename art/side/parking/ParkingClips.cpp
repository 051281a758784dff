// The parking lot from above: the player's car, bays, cones, and the signs of success and mishap.
#include <cmath>

#include "art/Clip.h"
#include "art/side/mechanisms/Hardware.h"
#include "art/side/parking/CarsFromAbove.h"
#include "art/side/parking/Overhead.h"

using namespace Hardware;
using Brushes::Disc, Brushes::Shape, Figures::Beam;
using Palette::gold, Palette::ink, Palette::paper, Palette::signal, Palette::skyBlue;

namespace {

// The kinds serve both as frame counts in the table below and as the range that the pictures
// expect.
constexpr int coneFrames = 15, confettiKinds = 5, starKinds = 3, puffKinds = 3;
// Leaves a vehicle of 46 x 100 a margin of 7 at the sides and 8 at the ends.
constexpr Rectangle bay{-30, -58, 60, 116};

void DrawBay(Canvas& canvas, int) {
    constexpr double arm = 17;
    Shape(canvas, Chamfered(bay, 0), green, 0, 0.7);
    // Clips the dots to the bay, so none spill over its edge.
    Strokes::Inside(canvas, Chamfered(bay, 0), [&] {
        Brushes::Halftone(canvas, bay, Shine(green), {.pitch = 8, .start = 0.15, .end = 0.55, .alpha = 0.7});
    });
    // A bracket on each corner. copysign gives the arm the sign of the coordinate, so taking it
    // away leads toward the middle: from (-30, -58) the arms reach x = -13 and y = -32.5.
    for (double x : {bay.x, bay.Right()})
        for (double y : {bay.y, bay.Bottom()})
            Beam(canvas, {{x - std::copysign(arm, x), y}, {x, y}, {x, y - std::copysign(arm * 1.5, y)}}, 4,
                 green, 1.6);
    Brushes::Write(canvas, Brushes::DisplayFont(), "P", -3, 16,
                   {.size = 48, .align = Brushes::Align::Centre, .ink = 2});
}

// The paint of any space, open toward the bottom. Neighbours stand 70 apart.
void DrawBayLines(Canvas& canvas, int) {
    // At 70 apart, the line at 35 falls on the neighbour's at -35, so two spaces share one line.
    const Point paint[]{{-35, 60}, {-35, -62}, {35, -62}, {35, 60}};
    canvas.Polyline(paint);
    canvas.SetColour(Palette::Mix(paper, darkSteel, 0.25));
    canvas.Stroke(3.5);
}

void DrawLaneArrow(Canvas& canvas, int) {
    Shape(canvas, {{0, -40}, {18, -10}, {6, -10}, {6, 40}, {-6, 40}, {-6, -10}, {-18, -10}}, paper, 0, 0.55);
}

// One dash of a lane's line. It lies along x, the way in which the editor turns a row of them.
void DrawLaneDash(Canvas& canvas, int) {
    Shape(canvas, Chamfered({-50, -3, 100, 6}, 1), paper, 0, 0.55);
}

// It falls upward: its foot is seen ever more from the edge, and its tip moves out.
void DrawCone(Canvas& canvas, int frame) {
    // Runs from 0 to 1.45, short of a quarter turn (1.57), so the foot never shrinks to nothing.
    // The division needs at least two frames.
    const double fall = 1.45 * frame / (coneFrames - 1);
    // The visible length grows with the sine while the foot flattens with the cosine: frame 0
    // gives 0 and 1, frame 14 about 25.8 and 0.12.
    const double length = 26 * std::sin(fall), flat = std::cos(fall);
    // Moves the cone down as it lengthens upward, to keep the picture near its origin.
    canvas.Translate(0, length * 0.35);
    Shape(canvas, Chamfered({-11, -11 * flat - 1, 22, 22 * flat + 2}, 3 * flat), Shade(orange), 2);
    constexpr int rings = 24;
    // The body is a stack of 25 discs from foot to tip. Every ink disc is laid before the first
    // coloured one; in a single pass each ring would leave its outline on the one below.
    for (bool outline : {true, false})
        for (int i = 0; i <= rings; ++i) {
            const double up = double(i) / rings, radius = 8.5 - 6 * up;
            // The pale band takes rings 9 to 15.
            const uint32_t colour = up > 0.35 && up < 0.65 ? paper : orange;
            canvas.Save();
            canvas.Translate(0, -length * up);
            // The rings stop flattening at 0.3, although the foot goes on to 0.12, so the lying
            // cone keeps some roundness.
            canvas.Scale(1, std::max(flat, 0.3));
            Disc(canvas, 0, 0, outline ? radius + 1.5 : radius, outline ? ink : colour);
            canvas.Restore();
        }
    // The dot on the tip is seen from above, so it goes once the cone has tipped by more than 60
    // degrees: frame 10 still has it, frame 11 does not.
    if (flat > 0.5) Disc(canvas, 0, -length, 1.3, ink);
}

void DrawToken(Canvas& canvas, int) {
    Ball(canvas, {}, 14, gold, 2);
    Figures::Star(canvas, {}, 9, paper, 1.2);
}

// Only the editor shows it.
void DrawBlocker(Canvas& canvas, int) {
    Warning(canvas, {-50, -10, 100, 20}, violet);
}

// A crown of 42. MarketClips.cpp has its own DrawTree; the unnamed namespaces keep the two apart.
void DrawTree(Canvas& canvas, int) {
    Overhead::Crown(canvas, {}, 42, Overhead::leaf, green);
}

void DrawNextBayArrow(Canvas& canvas, int) {
    Strokes::TwoTone(canvas, {{0, -20}, {15, 2}, {6, 0}, {6, 19}, {-6, 19}, {-6, 0}, {-15, 2}},
                     {{0, -20}, {16, 2}, {16, 20}, {0, 20}}, green, Shade(green), line);
}

void DrawParkedPopup(Canvas& canvas, int) {
    // The same slab, 6 to the right and down, serves as a hard shadow. It must come before the
    // green one.
    Shape(canvas, Brushes::Slab(-101, -25, 196, 62), ink, 3);
    Shape(canvas, Brushes::Slab(-107, -31, 196, 62), green, 3);
    Shape(canvas, Brushes::Slab(-107, 23, 196, 8), ink, 0, 0.3);
    Brushes::Write(canvas, Brushes::DisplayFont(), "PARKED!", -4, 12,
                   {.size = 40, .align = Brushes::Align::Centre, .ink = 2.5, .drop = 3});
    Figures::Star(canvas, {-98, -30}, 15, gold, line);
    Figures::Star(canvas, {94, 30}, 11, gold, line);
}

void DrawConfetti(Canvas& canvas, int kind) {
    // Sized by confettiKinds, and kind indexes it, so a new kind needs a colour here.
    constexpr uint32_t colours[confettiKinds]{gold, signal, skyBlue, paper, green};
    // Odd kinds, signal and paper, are strips; even ones are stars.
    if (kind % 2) return Shape(canvas, Brushes::Slab(-12, -6, 20, 12), colours[kind], 1.5);
    Figures::Star(canvas, {}, 13, colours[kind], 1.5);
}

void DrawCrashStar(Canvas& canvas, int kind) {
    // The valleys are a fixed 0.55 of the radius, so the three bursts have the same shape and nest
    // spike on spike. Each kind adds a spike: 7, 8, then 9.
    const auto burst = [kind](double radius) {
        return Toothed({.count = 7 + kind,
                        .root = radius * 0.55,
                        .tip = radius,
                        .riseEnds = 0.5,
                        .fallBegins = 0.5,
                        .fallEnds = 1});
    };
    // One radian per kind, so the stars differ in their turn as well.
    canvas.Rotate(kind);
    Shape(canvas, burst(34), orange, line);
    Shape(canvas, burst(25), gold);
    Shape(canvas, burst(14), paper);
}

void DrawPuff(Canvas& canvas, int kind) {
    // Three to five lobes; odd ones have a radius of 6 instead of 7.5, for an uneven edge.
    Around(canvas, 3 + kind, [&](int i) { Disc(canvas, 6, 0, 7.5 - i % 2 * 1.5, lightSteel); });
    Disc(canvas, -1, -1, 6, paper);
}

// The number is how many frames a clip has, and the picture gets the frame as its last argument,
// be it damage, wheel step or kind. Raise a count only along with the picture that has to handle
// it.
constexpr Clip clips[] = {
    {"parking_car", CarsFromAbove::damageSteps, CarsFromAbove::DrawPlayer},
    {"PlayerWheel", CarsFromAbove::wheelSteps, CarsFromAbove::DrawPlayerWheels},
    {"PlayerCarShadow", 1, CarsFromAbove::DrawPlayerShadow},
    {"PlayerLights", 2, CarsFromAbove::DrawPlayerLights},
    {"parking_trailer", 1, CarsFromAbove::DrawTrailer},
    {"parking_bay", 1, DrawBay},
    {"parking_lines", 1, DrawBayLines},
    {"parking_arrow", 1, DrawLaneArrow},
    {"parking_dash", 1, DrawLaneDash},
    {"parking_cone", coneFrames, DrawCone},
    {"parking_pickup", 1, DrawToken},
    {"parking_blocker", 1, DrawBlocker},
    {"parking_tree", 1, DrawTree},
    {"NextBayArrow", 1, DrawNextBayArrow},
    {"ParkedPopup", 1, DrawParkedPopup},
    {"ParkedPopupParticle", confettiKinds, DrawConfetti},
    {"CrashStar", starKinds, DrawCrashStar},
    {"smoke_particles", puffKinds, DrawPuff},
};

}  // namespace

std::span<const Clip> ParkingClips() {
    return clips;
}
