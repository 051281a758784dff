/*
 * Draws a lighthouse, a white house, a windmill and a lifeguard hut as roadside pictures. All
 * stand on y = 0 and grow towards negative y. Most solid parts go through TwoTone, which takes an
 * outline and a second polygon for the shaded right side; that polygon runs well past the outline,
 * so only its left edge shapes the picture. Parts are layered from back to front, and many joints
 * are hidden by whatever is drawn next.
 */
#include "art/places/CoastBuildings.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Figures.h"

using namespace Brushes;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t wall = 0xfff6e4, wallShade = 0xb4b6dd;
constexpr uint32_t blue = 0x2f7fd6, blueShade = 0x234f9e;
constexpr uint32_t wood = 0xd19a63, woodShade = 0x85536a;

// A wall with its right side in the shade.
void Cube(Canvas& canvas, double x, double width, double height) {
    // The shade starts at 74 % of the width: a wall from -150 that is 196 wide turns dark at about
    // -5. The extra 9 carries the shade past the outline.
    TwoTone(canvas, {{x, 0}, {x, -height}, {x + width, -height}, {x + width, 0}},
            {{x + width * 0.74, 9},
             {x + width * 0.74, -height - 9},
             {x + width + 9, -height - 9},
             {x + width + 9, 9}},
            wall, wallShade);
}

// The point is the window's centre. The dark opening, 24 wide, covers the middle of the blue box,
// 52 wide, and leaves a shutter of 14 on either side.
void Window(Canvas& canvas, double x, double y) {
    Box(canvas, x - 26, y - 20, 52, 40, blue, 4);
    Box(canvas, x - 12, y - 20, 24, 40, 0x2a2350);
    Box(canvas, x - 26, y - 20, 52, 6, blueShade);
}

}  // namespace

void CoastBuildings::DrawLighthouse(Canvas& canvas) {
    Contact(canvas, 104);
    const Points tower{{-52, 0}, {-30, -404}, {30, -404}, {52, 0}};
    // The edge moves from 12 at the foot to 8 at the top, following the taper of the tower.
    const auto shade = [](double low, double high) {
        return Points{{12, low}, {8, high}, {99, high}, {99, low}};
    };
    TwoTone(canvas, tower, shade(9, -420), wall, wallShade);
    Inside(canvas, tower, [&] {
        // Runs for y = -64, -186 and -308, which gives three bands 58 high. The small windows
        // below are placed to fall within these bands.
        for (double y = -64; y > -400; y -= 122) {
            Box(canvas, -99, y - 58, 198, 58, 0x2b86c9);
            // The band covers the tower's shade, so it needs a darker right part of its own along
            // nearly the same edge.
            Shape(canvas, {{11, y}, {10, y - 58}, {99, y - 58}, {99, y}}, 0x254f97);
        }
    });
    for (const double y : {-100.0, -222.0, -342.0}) Box(canvas, -9, y - 14, 16, 26, 0x2a2350, 4);
    Box(canvas, -24, -474, 48, 62, 0xffe27a, 5);
    Box(canvas, 4, -474, 20, 62, 0xffb43c);
    Box(canvas, -3, -474, 6, 62, Palette::ink);
    TwoTone(canvas, {{-36, -472}, {-24, -500}, {0, -514}, {24, -500}, {36, -472}},
            {{8, -460}, {4, -520}, {60, -520}, {60, -460}}, blue, blueShade);
    // The gallery hides the joint between lantern and tower, so it follows both.
    Box(canvas, -46, -418, 92, 13, 0x3a2f6a, 5);
    // Steps of 21 from -42 reach 42 exactly, so there are five posts and the last stands at the
    // rail's end.
    for (double x = -42; x <= 42; x += 21) Beam(canvas, {{x, -418}, {x, -436}}, 4, Palette::ink);
    Beam(canvas, {{-42, -438}, {42, -438}}, 4, Palette::ink);
    // The keeper's house and the rock under it.
    Cube(canvas, 40, 78, 62);
    TwoTone(canvas, {{32, -60}, {54, -96}, {106, -96}, {128, -60}},
            {{96, -50}, {90, -110}, {140, -110}, {140, -50}}, 0xf09a5a, 0xb0566a);
    Box(canvas, 56, -40, 20, 40, blue, 4);
    Shape(canvas, {{-104, 2}, {-96, -32}, {-70, -46}, {-44, -30}, {-30, 2}}, 0xd9b49a, 5);
    Shape(canvas, {{-64, 2}, {-60, -22}, {-44, -30}, {-30, 2}}, 0x8a6488);
}

void CoastBuildings::DrawWhiteHouse(Canvas& canvas) {
    Contact(canvas, 196);
    // The height of the main wall below, 214, repeats this number. Change both, or the dome floats
    // or sinks.
    const double top = -214;
    Box(canvas, -92, top - 24, 92, 24, wall, 5);
    const Points dome{{-90, top - 24}, {-86, top - 56}, {-66, top - 84}, {-46, top - 92},
                      {-26, top - 84}, {-6, top - 56},  {-2, top - 24}};
    TwoTone(canvas, dome, {{-36, top}, {-26, top - 50}, {-42, top - 99}, {20, top - 99}, {20, top}}, blue,
            blueShade);
    Shape(canvas, {{-78, top - 50}, {-60, top - 78}, {-54, top - 74}, {-68, top - 46}}, 0x7fc0f5);
    Disc(canvas, -46, top - 98, 7, Palette::gold, 4);
    Cube(canvas, -150, 196, 214);
    // The wing starts at 36, inside the main wall that ends at 46, and is drawn later, so it
    // stands in front without a gap.
    Cube(canvas, 36, 140, 136);
    Box(canvas, 30, -148, 152, 14, wall, 5);
    Window(canvas, -104, -160), Window(canvas, -34, -160);
    // 128 is the window's right edge and 26 half its width.
    Window(canvas, 128 - 26, -88);
    // The blue door, up three steps.
    Curve(canvas, {{-114, -18}, {-114, -74}, {-104, -94}, {-88, -100}, {-72, -94}, {-62, -74}, {-62, -18}},
          blue, 5);
    Box(canvas, -114, -40, 52, 26, blue), Box(canvas, -90, -96, 4, 82, blueShade);
    Disc(canvas, -78, -50, 4, Palette::gold);
    Box(canvas, -128, -18, 80, 10, wall, 4), Box(canvas, -138, -8, 100, 8, wallShade, 4);
    // Bougainvillea climbs the corner.
    Dice dice(3);
    // All the dark discs come before the coloured ones, so that no outline cuts across a
    // neighbouring flower.
    for (int i = 0; i < 26; ++i) {
        const double t = i / 25.0, x = 34 + std::sin(t * 5) * 26 + dice.Between(-16, 16), y = -12 - t * 150;
        Disc(canvas, x, y, 13 - t * 3, Palette::ink);
    }
    // The same seed repeats the same offsets and puts each flower on its dark disc. Both loops
    // must therefore take one number from the dice per turn.
    dice = Dice(3);
    for (int i = 0; i < 26; ++i) {
        const double t = i / 25.0, x = 34 + std::sin(t * 5) * 26 + dice.Between(-16, 16), y = -12 - t * 150;
        // The radius is 3 less than the dark disc's, which leaves a rim. Of four in a row, the
        // last is a green leaf: 3 is green, 4 pale pink, 5 strong pink.
        Disc(canvas, x, y, 10 - t * 3, i % 4 == 3 ? 0x2f8f74 : i % 2 ? 0xf050a8 : 0xff8fc8);
    }
    for (const double x : {96.0, 150.0}) {
        Shape(canvas, {{x - 14, -26}, {x + 14, -26}, {x + 10, 0}, {x - 10, 0}}, 0xe08a55, 4);
        Disc(canvas, x, -36, 15, 0x3fb074, 4);
    }
}

void CoastBuildings::DrawWindmill(Canvas& canvas) {
    Contact(canvas, 92);
    TwoTone(canvas, {{-84, 0}, {-64, -232}, {64, -232}, {84, 0}}, {{22, 9}, {18, -250}, {99, -250}, {99, 9}},
            wall, wallShade);
    TwoTone(canvas, {{-78, -226}, {-40, -290}, {0, -322}, {40, -290}, {78, -226}},
            {{16, -216}, {2, -330}, {99, -330}, {99, -216}}, 0xe9b45c, 0xa0665e);
    Box(canvas, -52, -74, 40, 74, blue, 5), Box(canvas, -34, -74, 4, 74, blueShade);
    Box(canvas, 22, -128, 24, 30, 0x2a2350, 4);
    const Point hub{-6, -232};
    constexpr int arms = 8;
    // Gives a point at a distance from the hub, with step counted in arms. The added quarter turns
    // arm 0 by 11.25 degrees, so no arm is quite level or upright.
    const auto at = [&](double step, double reach) {
        const double angle = 2 * std::numbers::pi * (step + 0.25) / arms;
        return Point{hub.x + std::cos(angle) * reach, hub.y + std::sin(angle) * reach};
    };
    for (int i = 0; i < arms; ++i) {
        // The cloth spreads 0.62 of the way to the next arm, about 28 of 45 degrees, and leaves a
        // gap. The number of arms must stay even for the two colours to alternate all the way
        // round.
        Shape(canvas, {at(i, 40), at(i, 142), at(i + 0.62, 104)}, i % 2 ? Palette::paper : 0xffd97a, 4.5);
        Shape(canvas, {at(i + 0.22, 66), at(i + 0.62, 104), at(i, 40)}, i % 2 ? 0xd0c3d8 : 0xf0a84e);
        // The spar reaches 152, past the cloth's 142, so its tip shows.
        Beam(canvas, {hub, at(i, 152)}, 6, woodShade, 2);
    }
    // Comes last to cover the point where the spars meet.
    Disc(canvas, hub.x, hub.y, 13, wood, 5);
}

void CoastBuildings::DrawLifeguard(Canvas& canvas) {
    Contact(canvas, 92);
    // The feet stand at 72 and the tops at 60, so the legs splay outwards.
    for (const double x : {-60.0, 60.0})
        Beam(canvas, {{x * 1.2, 0}, {x, -120}}, 11, x < 0 ? wood : woodShade, 5);
    Beam(canvas, {{-62, -30}, {58, -110}}, 7, wood, 4),
        Beam(canvas, {{62, -30}, {-58, -110}}, 7, woodShade, 4);
    // The platform spans -128 to -115 and hides the leg tops at -120.
    Box(canvas, -92, -128, 184, 13, wood, 5);
    TwoTone(canvas, {{-66, -128}, {-66, -214}, {66, -214}, {66, -128}},
            {{30, -120}, {30, -220}, {90, -220}, {90, -120}}, 0x2fc0bd, 0x197f92);
    Box(canvas, -46, -200, 56, 44, 0x2a2350, 4);
    Shape(canvas, {{-46, -200}, {-20, -200}, {-46, -172}}, 0x8fe4ea);
    TwoTone(canvas, {{-86, -208}, {-62, -244}, {70, -244}, {92, -208}},
            {{40, -200}, {34, -250}, {120, -250}, {120, -200}}, 0xffd24a, 0xe08a3c);
    Disc(canvas, 38, -160, 20, Palette::paper, 5);
    // Four marks, a quarter turn apart. With radius 6 at distance 14 they reach from 8 to 20,
    // exactly the width of the ring.
    for (const double angle : {0.0, 1.57, 3.14, 4.71})
        Disc(canvas, 38 + std::cos(angle) * 14, -160 + std::sin(angle) * 14, 6, 0xff9a3c);
    // The middle has the colour of the hut's shaded wall, so it reads as a hole. It works because
    // the shade begins at x = 30, where this disc starts.
    Disc(canvas, 38, -160, 8, 0x197f92, 4);
    Beam(canvas, {{-62, -244}, {-62, -306}}, 5, wood, 4);
    Shape(canvas, {{-58, -306}, {-10, -296}, {-58, -276}}, 0xffd24a, 4.5);
}
