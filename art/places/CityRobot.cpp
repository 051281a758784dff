/*
 * Paints the robot from back to front: flag, legs, arms, chest, head. The order matters because
 * the parts hide one another's ends: the fist closes over the staff, the shoulders over the arms,
 * the chin over the chest. Limbs are pipes with plates laid on top, often a light plate and then a
 * darker lower part. Several mirrored pairs are written once, for positive x, and flipped by a
 * factor of -1.
 */
#include "art/places/CityLights.h"
#include "art/places/CityMachines.h"

using namespace Brushes;
using namespace CityLights;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t white = 0xfff4e6, whiteShade = 0xb3a6dc, blue = 0x3f7be8, blueShade = 0x2b4aa0;
constexpr uint32_t steel = 0x9d90d0, joint = 0x3a2f66, gold = 0xffc24a;

void Limb(Canvas& canvas, const Points& points, double width) {
    Pipe(canvas, points, width, steel, joint, 5);
}

void DrawFlag(Canvas& canvas) {
    // At the height of the raised fist, -368, the staff stands at x = 134, within the fist's
    // radius of 19 around 128. Move one and the other must follow.
    Beam(canvas, {{124, -250}, {146, -500}}, 7, steel, 4.5);
    const Points flag{{22, -486}, {70, -498}, {144, -488}, {138, -410}, {70, -420}, {28, -408}};
    Shape(canvas, flag, white, 5);
    Inside(canvas, flag, [&] {
        // Six columns of 21 and four rows of 23 reach 148 and -406, just past the cloth at 144 and
        // -408, and Inside trims them. Odd rows start at column 1; the white squares are bare
        // cloth.
        for (int row = 0; row < 4; ++row)
            for (int column = row % 2; column < 6; column += 2)
                Box(canvas, 22 + column * 21.0, -498 + row * 23.0, 21, 23, Palette::ink);
    });
}

void DrawLegs(Canvas& canvas) {
    Limb(canvas, {{-38, -190}, {-48, -60}}, 26), Limb(canvas, {{38, -190}, {48, -60}}, 26);
    for (const double side : {-1.0, 1.0}) {
        const auto at = [side](double x, double y) { return Point{x * side, y}; };
        Shape(canvas, {at(22, -20), at(26, -110), at(74, -110), at(84, -20)}, white, 5);
        Shape(canvas, {at(22, -20), at(24, -56), at(80, -56), at(84, -20)}, whiteShade);
        Shape(canvas, {at(14, 0), at(20, -28), at(88, -28), at(104, 0)}, blue, 5);
        Shape(canvas, {at(14, 0), at(16, -10), at(97, -10), at(104, 0)}, blueShade);
        Shape(canvas, {at(24, -122), at(30, -150), at(66, -150), at(72, -122), at(48, -104)}, gold, 4.5);
    }
    // The hip comes last, as it covers the tops of both limbs, which begin inside it at -190.
    Shape(canvas, {{-56, -186}, {-44, -226}, {44, -226}, {56, -186}, {18, -162}, {-18, -162}}, blue, 5);
    Shape(canvas, {{-54, -190}, {54, -190}, {18, -162}, {-18, -162}}, blueShade);
}

// One on the hip, one in the air.
void DrawArms(Canvas& canvas) {
    // The upper end at -310 stays bare here, since a shoulder from DrawChest comes over it.
    Limb(canvas, {{-84, -310}, {-128, -262}, {-94, -216}}, 24);
    Shape(canvas, {{-142, -286}, {-108, -300}, {-84, -238}, {-112, -216}, {-140, -240}}, white, 5);
    Shape(canvas, {{-140, -240}, {-92, -258}, {-84, -238}, {-112, -216}}, whiteShade);
    Disc(canvas, -90, -214, 17, gold, 5);
    Limb(canvas, {{84, -310}, {118, -292}, {124, -340}}, 24);
    Shape(canvas, {{104, -284}, {100, -350}, {146, -358}, {148, -286}, {126, -270}}, white, 5);
    Shape(canvas, {{104, -284}, {102, -310}, {148, -314}, {148, -286}, {126, -270}}, whiteShade);
    Disc(canvas, 128, -368, 19, gold, 5);
}

// The chest, with a heart that shines.
void DrawChest(Canvas& canvas) {
    const Points chest{{-84, -324}, {-66, -346}, {66, -346}, {84, -324}, {58, -226}, {-58, -226}};
    TwoTone(canvas, chest, {{-99, -262}, {99, -262}, {99, -200}, {-99, -200}}, white, whiteShade);
    Shape(canvas, {{-70, -336}, {-18, -336}, {-26, -296}, {-76, -306}}, blue, 3.5);
    Shape(canvas, {{70, -336}, {18, -336}, {26, -296}, {76, -306}}, blue, 3.5);
    Disc(canvas, 0, -280, 22, joint, 4), Disc(canvas, 0, -280, 16, cyan),
        Disc(canvas, -3, -283, 7, Palette::paper);
    for (const double side : {-1.0, 1.0}) {
        const auto at = [side](double x, double y) { return Point{x * side, y}; };
        Shape(canvas, {at(66, -318), at(70, -356), at(104, -364), at(124, -336), at(114, -302), at(84, -296)},
              blue, 5);
        // The shade repeats the outline's corners at 114 and 84, so a change to one polygon needs
        // the same in the other.
        Shape(canvas, {at(67, -318), at(122, -326), at(114, -302), at(84, -296)}, blueShade);
    }
}

// Two horns and one bright slit for the eyes.
void DrawHead(Canvas& canvas) {
    // The horns' roots at -402 and -392 lie below the top of the head at -410, so the head is
    // painted over them.
    for (const double side : {-1.0, 1.0})
        Shape(canvas, {{side * 12, -402}, {side * 52, -440}, {side * 24, -392}}, gold, 4.5);
    TwoTone(canvas, {{-34, -352}, {-38, -386}, {-24, -410}, {24, -410}, {38, -386}, {34, -352}, {0, -340}},
            {{-60, -364}, {60, -364}, {60, -330}, {-60, -330}}, white, whiteShade);
    // The slit leaves a dark rim of 6 at the sides and 4 above and below.
    Box(canvas, -28, -390, 56, 17, joint, 3), Box(canvas, -22, -386, 44, 9, cyan);
    Shape(canvas, {{-7, -410}, {-5, -424}, {5, -424}, {7, -410}}, blue, 4);
}

}  // namespace

void CityMachines::DrawRobot(Canvas& canvas) {
    Contact(canvas, 116);
    DrawFlag(canvas);
    DrawLegs(canvas);
    DrawArms(canvas);
    DrawChest(canvas);
    DrawHead(canvas);
}
