/*
 * Paints what stands on the pavement, on y = 0 with height as negative y. Parts are laid from back
 * to front, so that a later one hides the loose end of an earlier one: the counter hides the
 * cook's waist, the planter's box its stems. Both signs share SignBoard, which must run before
 * their neon because its board is filled. Light falling on the ground is painted too, in layers of
 * low opacity.
 */
#include "art/places/CityStreet.h"

#include "art/Dice.h"
#include "art/places/CityLights.h"
#include "art/places/Palm.h"

using namespace Brushes;
using namespace CityLights;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr uint32_t steelLit = 0x9d90d0, steelShade = 0x4c3f86, board = 0x1f1448;
constexpr Nature::Tones leaf{0x25a69a, 0x165f7a}, bark{0x8a5aa8, 0x4a2f6e};

// The post and the dark board of an upright sign.
void SignBoard(Canvas& canvas, double width, double height, uint32_t frame) {
    Contact(canvas, 30);
    AboveGround(canvas, [&] { Pipe(canvas, Points{{0, 20}, {0, -height}}, 15, steelLit, steelShade, 5); });
    // The board reaches from 10 above the post's top down to -96, so it is height - 86 tall: 264
    // for a sign of 350. The height must therefore exceed 86, and the neon figures have to fit
    // between -half and half.
    const double top = -height - 10, low = -96, half = width / 2;
    Box(canvas, -half, top, width, low - top, board, 5.5);
    // The first corner comes again at the end to close the frame, 9 in from the board's edge.
    Tube(canvas,
         {{-half + 9, top + 9},
          {half - 9, top + 9},
          {half - 9, low - 9},
          {-half + 9, low - 9},
          {-half + 9, top + 9}},
         frame, 6);
}

}  // namespace

void CityStreet::DrawLamp(Canvas& canvas) {
    Contact(canvas, 26);
    // The narrow cone lies over the wide one, so the light grows stronger towards the middle. On
    // the ground a cone reaches 92 * spread to both sides of x = 120, which makes its pool 184 *
    // spread wide: 184, then about 114.
    for (const double spread : {1.0, 0.62}) {
        Shape(canvas, {{92, -398}, {148, -398}, {120 + 92 * spread, 0}, {120 - 92 * spread, 0}}, 0xffedb0, 0,
              0.05);
        Oval(canvas, {120, 0}, 184 * spread, 22 * spread, 0xffedb0, 0, 0.22);
    }
    Shape(canvas, {{-15, 0}, {-10, -56}, {10, -56}, {15, 0}}, steelShade, 5);
    Pipe(canvas, Smooth({{0, -50}, {0, -340}, {10, -392}, {44, -414}, {124, -416}}), 12, steelLit, steelShade,
         5);
    Shape(canvas, {{74, -424}, {162, -424}, {150, -404}, {88, -404}}, steelShade, 5);
    Shape(canvas, {{88, -404}, {150, -404}, {144, -394}, {96, -394}}, 0xfff3b8, 3);
    Shape(canvas, {{-8, -270}, {-62, -262}, {-62, -176}, {-50, -188}, {-38, -174}, {-24, -186}, {-8, -172}},
          pink, 4.5);
    Disc(canvas, -36, -226, 15, 0xffd25e);
}

void CityStreet::DrawBoulevardPalm(Canvas& canvas) {
    DrawPalm(canvas, 410, -34, leaf, bark, 6);
    // The rings follow DrawPalm so that they lie on the trunk, 30 apart.
    Tube(canvas, {{-15, -40}, {13, -48}}, amber, 5), Tube(canvas, {{-15, -70}, {12, -78}}, amber, 5);
    Tube(canvas, {{-15, -100}, {11, -108}}, amber, 5);
}

void CityStreet::DrawNoodleSign(Canvas& canvas) {
    SignBoard(canvas, 128, 350, cyan);
    Tube(canvas, {{-42, -238}, {42, -238}, {32, -206}, {14, -192}, {-14, -192}, {-32, -206}, {-42, -238}},
         amber);
    // The sticks and the steam start at -244 and -254, just clear of the bowl's rim at -238.
    Tube(canvas, {{-8, -244}, {40, -300}}, pink, 6), Tube(canvas, {{8, -244}, {46, -280}}, pink, 6);
    for (const double x : {-34.0, -12.0})
        Tube(canvas, Smooth({{x, -254}, {x + 8, -272}, {x - 4, -290}, {x + 4, -310}}), cyan, 5);
    for (const double y : {-164.0, -138.0}) Tube(canvas, {{-26, y - 8}, {0, y + 8}, {26, y - 8}}, pink, 7);
}

void CityStreet::DrawFlamingoSign(Canvas& canvas) {
    SignBoard(canvas, 130, 380, cyan);
    // Neck and body both start at (-4, -252), and the body ends there too, so the strokes join
    // into one bird. The beak takes over where the neck stops, at (-22, -350).
    Tube(canvas,
         Smooth({{-4, -252}, {-30, -276}, {-32, -304}, {2, -322}, {14, -346}, {-4, -362}, {-22, -350}}), pink,
         9);
    Tube(canvas, {{-22, -350}, {-38, -336}, {-32, -328}}, amber, 7);
    Tube(canvas,
         Smooth({{-4, -252}, {-30, -240}, {-12, -218}, {24, -222}, {46, -252}, {20, -268}, {-4, -252}}), pink,
         9);
    Tube(canvas, {{6, -218}, {6, -130}, {-8, -126}}, amber, 6);
    Tube(canvas, {{18, -218}, {34, -184}, {8, -170}}, amber, 6);
}

void CityStreet::DrawVendingMachines(Canvas& canvas) {
    Contact(canvas, 92);
    // The first entry is spelt out as a tuple to give the list its type; the bare braces after it
    // convert to that.
    for (const auto& [x, colour, shade] :
         {std::tuple{-84.0, 0x22b9c8u, 0x14708fu}, {4.0, 0xf2f0ffu, 0x9f95d8u}}) {
        Box(canvas, x, -172, 80, 172, colour, 5);
        Box(canvas, x + 66, -172, 14, 172, shade);
        Box(canvas, x + 8, -160, 52, 92, 0xfff6d0, 3);
        // The position gives the seed, 6 and 94, so the two machines roll their stock separately.
        Dice dice(int(x) + 90);
        // Four cans every 12 end at x + 56 in a window from x + 8 to x + 60, 4 clear on both
        // sides. The u suffixes give the colours one type, without which std::array could not
        // deduce its own.
        for (int row = 0; row < 3; ++row)
            for (int can = 0; can < 4; ++can)
                Box(canvas, x + 12 + can * 12, -154 + row * 29, 8, 20,
                    std::array{pink, 0x2f7fd6u, 0x3fb074u, amber}[size_t(dice.Below(4))]);
        Box(canvas, x + 8, -50, 52, 26, 0x2a2060, 3);
        Disc(canvas, x + 72, -96, 5, lime);
    }
    Shape(canvas, {{-80, 2}, {80, 2}, {104, 12}, {-104, 12}}, 0xfff6d0, 0, 0.3);
}

void CityStreet::DrawNoodleCart(Canvas& canvas) {
    Contact(canvas, 122);
    Box(canvas, -100, -176, 200, 130, 0x3a2766, 5);
    Box(canvas, -92, -160, 184, 68, 0xffd98a);
    // The cook and his steam.
    Disc(canvas, -34, -124, 15, 0xf0b48a, 4),
        Shape(canvas, {{-52, -130}, {-48, -152}, {-20, -152}, {-16, -130}}, Palette::paper, 4);
    Shape(canvas, {{-62, -92}, {-54, -108}, {-14, -108}, {-6, -92}}, 0x2f7fd6, 4);
    Shape(canvas, {{26, -92}, {22, -112}, {70, -112}, {66, -92}}, 0x9d90d0, 4);
    for (const double x : {36.0, 54.0})
        Beam(canvas, Smooth({{x, -118}, {x + 7, -130}, {x - 3, -142}, {x + 5, -154}}), 5, Palette::paper);
    // The counter follows the cook and the pot, which both end at -92, just under its top at -94.
    Box(canvas, -114, -94, 228, 15, 0xd19a63, 5);
    Box(canvas, -100, -78, 200, 52, 0x27898f, 5);
    for (const double x : {-100.0, -40.0, 20.0}) Box(canvas, x, -78, 30, 52, 0x1d6275);
    const Points roof{{-132, -168}, {-104, -210}, {104, -210}, {132, -168}};
    Shape(canvas, roof, pink, 5);
    Inside(canvas, roof, [&] {
        // Stripes widen from 26 at the top to 33 at the eaves, as the roof does: 4 * 26 = 104 and
        // 4 * 33 = 132 are its half widths. Steps of 2 leave the pink showing in between.
        for (int i = -4; i < 5; i += 2)
            Shape(canvas, {{i * 26.0, -212}, {i * 26.0 + 26, -212}, {i * 33.0 + 33, -166}, {i * 33.0, -166}},
                  Palette::paper);
        Box(canvas, -140, -178, 280, 14, Palette::ink, 0, 0.25);
    });
    for (const double x : {-112.0, 112.0}) {
        Beam(canvas, {{x, -166}, {x, -152}}, 4, Palette::ink);
        Oval(canvas, {x, -134}, 32, 38, amber, 4.5);
        Box(canvas, x - 14, -140, 28, 5, 0xffe9a8);
    }
    for (const double x : {-66.0, 66.0})
        Disc(canvas, x, -20, 21, 0x2f2145, 4), Disc(canvas, x, -20, 9, 0xd19a63);
}

void CityStreet::DrawScooter(Canvas& canvas) {
    Contact(canvas, 80);
    for (const double x : {-48.0, 58.0})
        Disc(canvas, x, -20, 20, 0x2a2048, 4.5), Disc(canvas, x, -20, 8, steelLit);
    Beam(canvas, {{56, -24}, {36, -112}, {20, -122}}, 8, steelLit, 4.5);
    Curve(canvas,
          {{-82, -46}, {-70, -72}, {-30, -78}, {-6, -62}, {0, -28}, {-26, -18}, {-34, -40}, {-54, -46}},
          0x8ee06a, 5);
    Shape(canvas, {{-10, -30}, {24, -30}, {28, -98}, {42, -102}, {52, -44}, {34, -14}, {-16, -14}}, 0x8ee06a,
          5);
    // The shade shares the corners (-16, -14), (52, -44) and (34, -14) with the body above; shift
    // them together.
    Shape(canvas, {{-16, -14}, {-12, -24}, {28, -24}, {36, -60}, {49, -58}, {52, -44}, {34, -14}}, 0x3f9a6a);
    Shape(canvas, {{-80, -74}, {-74, -88}, {-16, -86}, {-8, -72}}, 0x4a3486, 4.5);
    Disc(canvas, 48, -100, 10, 0xfff3b8, 4.5);
}

void CityStreet::DrawPlanter(Canvas& canvas) {
    Contact(canvas, 100);
    // The outer plants come first, so the largest stands in front of them.
    for (const auto& [x, size] : {std::pair{-54.0, 0.9}, {50.0, 0.95}, {0.0, 1.15}}) {
        canvas.Save();
        // Moving before scaling keeps the plant's foot at (x, -44) whatever its size: the tip at
        // 82 rises 82 * 1.15 = 94 above it in the middle. Restore undoes both, or the next plant
        // would start from here.
        canvas.Translate(x, -44);
        canvas.Scale(size, size);
        Shape(canvas,
              {{-20, 0},
               {-50, -34},
               {-22, -28},
               {-34, -66},
               {-8, -40},
               {0, -82},
               {10, -40},
               {34, -64},
               {24, -28},
               {50, -32},
               {20, 0}},
              leaf.dark, 4.5);
        Shape(canvas, {{-10, 0}, {-38, -32}, {-12, -24}, {-24, -56}, {-4, -34}, {0, -70}, {4, -34}, {8, 0}},
              leaf.lit);
        canvas.Restore();
    }
    // The box's top at -46 hides the plants' feet at -44, so it has to come after them.
    Box(canvas, -92, -46, 184, 46, steelLit, 5);
    Box(canvas, -92, -24, 184, 24, steelShade);
    Tube(canvas, {{-84, -27}, {84, -27}}, cyan, 6);
}
