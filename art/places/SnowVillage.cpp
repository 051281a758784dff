/*
 * Paints six separate pictures of what stands at the pass, each by a function that takes just a
 * canvas and keeps nothing between calls. The ground lies at y = 0 and height is negative, so a
 * roof or a tip has a large minus value. Shapes go down from back to front and later ones cover
 * earlier ones, which makes the order of the calls part of the picture. Four of the six end with a
 * drift, laid last to cover the hard lower edges.
 */
#include "art/places/SnowVillage.h"

#include "art/places/Buildings.h"
#include "art/places/SnowNature.h"

using Brushes::Disc;
using Brushes::Shape;
using Nature::Tones;
using Strokes::Curve;
using Strokes::Points;

using SnowNature::Drift;
using SnowNature::shade;
using SnowNature::snow;
using SnowNature::stone;
using SnowNature::wood;

namespace {

constexpr Tones iron{0x7f86a8, 0x474a72};
constexpr uint32_t ice = 0x9fe0f0;

}  // namespace

void SnowVillage::DrawHut(Canvas& canvas) {
    // The hut is the common house in other colours: wood tones go where plaster would be, snow and
    // its shade where the tiles would be.
    const Buildings::House house{.front = 210,
                                 .side = 140,
                                 .wall = 120,
                                 .roof = 96,
                                 .plaster = wood.lit,
                                 .plasterDark = wood.dark,
                                 .tiles = snow,
                                 .tilesDark = shade,
                                 .eaves = 34};
    const double left = house.Left(), right = house.Right();
    Buildings::DrawHouse(canvas, house, [&] {
        Strokes::Inside(canvas, house.Gable(), [&] {
            // The rectangle is as wide as the front, 210, and as tall as wall and roof together,
            // 120 + 96 = 216; the clip trims it to the gable. These numbers are written out again,
            // so they must follow a change of the house.
            Buildings::Boards(canvas, {left, -216, 210, 216}, 20, 0x7c4848);
        });
        Shape(canvas, {{left + 24, 0}, {left + 24, -78}, {left + 72, -78}, {left + 72, 0}}, 0x2a8fa0, 5);
        Disc(canvas, left + 62, -38, 4, Palette::gold);
        Buildings::Window(canvas, left + 104, -32, 72, 56, snow, 0xffd75a);
        Buildings::Window(canvas, left + 86, -130, 38, 34, snow, 0xffd75a);
        // A window in the side wall: its edges rise 5 units over a width of 52, close to the slant
        // of 0.1 per unit that the icicles follow.
        Shape(canvas, {{right + 40, -44}, {right + 40, -92}, {right + 92, -97}, {right + 92, -49}}, 0xffb84a,
              4);
    });
    // Icicles under the eaves, a smoking chimney under its own cap of snow.
    for (double x = right + 40; x < right + 166; x += 21)
        Shape(canvas,
              {{x, -96 - (x - right) * 0.1},
               {x + 11, -97 - (x - right) * 0.1},
               {x + 5, -70 - (x - right) * 0.1}},
              ice, 2);
    // The foot of the chimney is cut aslant, from -206 to -200, to sit on the slope of the roof.
    // The cap runs from x = 46 to 96 and so overhangs the stone, which runs from 54 to 88.
    Shape(canvas, {{54, -206}, {54, -258}, {88, -260}, {88, -200}}, stone.lit, 5);
    Curve(canvas, {{46, -256}, {52, -276}, {70, -282}, {90, -276}, {96, -256}}, snow, 4);
    Drift(canvas, 58, 26, left + 8);
    Drift(canvas, 66, 30, right + 120);
}

// The pylon stands around x = -70 and the cabin hangs around x = 90, clear of the ground, so the
// contact shadow and the drift are placed under the pylon alone.
void SnowVillage::DrawCableCar(Canvas& canvas) {
    Strokes::Contact(canvas, 66, -70);
    // The side mirrors one set of offsets about x = -70. The outer edge is 50 units away at the
    // foot and 18 at the top, so the left leg leans from -120 to -88.
    for (const double side : {-1.0, 1.0})
        Shape(canvas,
              {{-70 + side * 50, 2}, {-70 + side * 36, 2}, {-70 + side * 8, -470}, {-70 + side * 18, -470}},
              side < 0 ? iron.lit : iron.dark, 5);
    for (int i = 0; i < 6; ++i) {
        // Each brace climbs 72 units from the left leg to the right one. The half width shrinks by
        // 5.2 a step, so b of one brace is a of the next: 42, 36.8, 31.6 and so on, as the legs
        // draw together.
        const double low = -20 - i * 72, high = low - 72, a = 42 - i * 5.2, b = a - 5.2;
        Shape(canvas, {{-70 - a, low}, {-70 - a + 9, low}, {-70 + b, high}, {-70 + b - 9, high}}, iron.lit,
              3);
    }
    // The cable rises 40 units over 372. At x = 82 it passes at about -482, just where the cabin's
    // hanger begins, so a new slope or a shifted cabin needs the other adjusted too.
    canvas.MoveTo(-196, -452);
    canvas.LineTo(176, -492);
    canvas.SetColour(Palette::ink);
    canvas.Stroke(8);
    Shape(canvas, {{-116, -462}, {-24, -472}, {-24, -488}, {-116, -478}}, iron.dark, 5);
    Curve(canvas, {{-112, -480}, {-90, -494}, {-50, -498}, {-28, -488}}, snow, 4);
    // The cabin.
    Shape(canvas, {{76, -484}, {88, -486}, {100, -400}, {88, -400}}, iron.dark, 4);
    // One outline serves both to fill the cabin and to clip what is painted on it, so the two
    // can't drift apart.
    const Points cabin{{18, -392},  {34, -404},  {146, -404}, {162, -392},
                       {162, -286}, {144, -268}, {36, -268},  {18, -286}};
    Shape(canvas, cabin, Palette::gold, 5);
    Strokes::Inside(canvas, cabin, [&] {
        // The bands run from 0 to 200 while the cabin runs from 18 to 162; the clip trims them,
        // slanted corners included.
        Shape(canvas, {{0, -312}, {200, -312}, {200, -250}, {0, -250}}, 0xd98a24);
        Shape(canvas, {{0, -330}, {200, -330}, {200, -318}, {0, -318}}, snow);
        for (const double x : {30.0, 74.0, 118.0}) {
            Shape(canvas, {{x, -340}, {x, -386}, {x + 34, -386}, {x + 34, -340}}, 0x2f5f94);
            Shape(canvas, {{x, -362}, {x, -386}, {x + 20, -386}}, ice);
        }
    });
    Curve(canvas, {{20, -398}, {34, -414}, {90, -420}, {146, -414}, {160, -398}}, snow, 4);
    Drift(canvas, 74, 24, -70);
}

void SnowVillage::DrawSnowman(Canvas& canvas) {
    Strokes::Contact(canvas, 84);
    // A ball is a disc with a shaded belly whose upper edge sags to 0.6 of the radius below the
    // centre. The clip keeps the shade inside the ball, and Save and Restore keep that clip from
    // cutting everything drawn afterwards.
    const auto ball = [&](double y, double radius) {
        Disc(canvas, 0, y, radius, snow, 5);
        canvas.Save();
        canvas.Circle(0, y, radius);
        canvas.Clip();
        Curve(canvas,
              {{-radius * 1.2, y + radius * 0.25},
               {0, y + radius * 0.6},
               {radius * 1.2, y + radius * 0.25},
               {radius * 1.2, y + radius * 1.2},
               {-radius * 1.2, y + radius * 1.2}},
              shade);
        canvas.Restore();
    };
    // The arms go first, since they start inside the upper ball, about 47 units from its centre
    // with a radius of 50, and the snow then covers their ends.
    Nature::Branch(canvas, {46, -140}, {118, -196}, 11, wood.lit);
    Nature::Branch(canvas, {-46, -140}, {-112, -118}, 11, wood.lit);
    ball(-62, 66);
    ball(-148, 50);
    for (const double y : {-170.0, -146.0, -122.0}) Disc(canvas, 0, y, 5.5, Palette::ink);
    // The helmet is the whole head: a disc with a stripe, then a patch of snow over both that
    // leaves an opening for the face. Eyes and nose must come after that patch.
    Disc(canvas, 0, -222, 42, 0x2a9fd0, 5);
    Shape(canvas, {{-8, -262}, {8, -262}, {8, -186}, {-8, -186}}, Palette::gold);
    Curve(canvas, {{-32, -232}, {0, -240}, {32, -232}, {32, -206}, {0, -198}, {-32, -206}}, snow, 4);
    Disc(canvas, -12, -222, 4.5, Palette::ink);
    Disc(canvas, 14, -222, 4.5, Palette::ink);
    Shape(canvas, {{-4, -218}, {-2, -206}, {-34, -206}}, 0xff9a2e, 3);
    // The scarf lies over the lower rim of the helmet, which ends at -180. Its loose end starts at
    // -170, above the lower edge of the wrap at -166, so no gap shows.
    Shape(canvas, {{-40, -184}, {40, -184}, {44, -166}, {-44, -166}}, Palette::gold, 4);
    Shape(canvas, {{18, -170}, {40, -170}, {50, -118}, {26, -114}}, Palette::gold, 4);
}

void SnowVillage::DrawWoodpile(Canvas& canvas) {
    Strokes::Contact(canvas, 140);
    for (const double x : {-128.0, 120.0})
        Shape(canvas, {{x, 2}, {x, -126}, {x + 12, -126}, {x + 12, 2}}, wood.dark, 4);
    for (int row = 0; row < 4; ++row)
        for (int i = 0; i < 8 - row % 2; ++i) {
            // Odd rows hold 7 logs instead of 8 and shift by 14.5, half the spacing of 29, so they
            // rest in the hollows: row 0 starts at -101, row 1 at -86.5. Neighbours in two rows
            // lie about 28.9 apart, just over the log's diameter of 28.
            const double x = -101 + i * 29 + row % 2 * 14.5, y = -14 - row * 25;
            Disc(canvas, x, y, 14, 0xe0a56a, 3.5);
            Disc(canvas, x, y, 6, wood.lit);
        }
    // The cap of snow hides the post tops at -126 and hangs down to about the upper edge of the
    // top logs, at -103.
    const Points cap{{-150, -108}, {-140, -134}, {-80, -146}, {0, -152},  {86, -146},
                     {142, -132},  {150, -108},  {110, -104}, {70, -112}, {20, -102},
                     {-30, -112},  {-80, -102},  {-120, -110}};
    Curve(canvas, cap, snow, 5);
}

void SnowVillage::DrawSkis(Canvas& canvas) {
    Strokes::Contact(canvas, 50);
    // The first tuple settles the type for the bare braces after it, so their values must convert
    // to two doubles and an unsigned colour.
    for (const auto& [x, lean, colour] : {std::tuple{-30.0, -14.0, 0x2ab0c8u},
                                          {-4.0, 8.0, 0x2ab0c8u},
                                          {30.0, -10.0, 0xff9a2eu},
                                          {52.0, 14.0, 0xff9a2eu}}) {
        Shape(canvas, {{x - 8, 0}, {x + lean - 8, -200}, {x + lean, -222}, {x + lean + 8, -200}, {x + 8, 0}},
              colour, 4);
        // The snow-coloured band follows the lean, which is complete at a height of 200: at 120
        // its share is 0.6, at 142 about 0.7. With x = -30 and lean = -14 the lower edge centres
        // on -38.4.
        Shape(canvas,
              {{x + lean * 0.6 - 8, -120},
               {x + lean * 0.7 - 8, -142},
               {x + lean * 0.7 + 8, -142},
               {x + lean * 0.6 + 8, -120}},
              snow);
    }
    Drift(canvas, 82, 34);
}

void SnowVillage::DrawCairn(Canvas& canvas) {
    Strokes::Contact(canvas, 80);
    // The cord is stroked before the flags, so that they hang in front of it.
    canvas.MoveTo(-176, 2);
    canvas.CurveTo(-120, -70, -50, -180, 0, -262);
    canvas.CurveTo(50, -180, 120, -70, 176, 2);
    canvas.SetColour(Palette::ink);
    canvas.Stroke(5);
    constexpr uint32_t flags[]{0x3f8fe0, 0xf6f7ff, 0xffb03a, 0x4fb47a, Palette::gold};
    // The loop count must match the number of colours. The pairs step outwards by 22 units and
    // down by 32, from x = 24 to 112 on either side.
    for (int i = 0; i < 5; ++i)
        for (const double side : {-1.0, 1.0}) {
            const double x = side * (24 + i * 22), y = -226 + i * 32;
            Shape(canvas,
                  {{x - 11, y + side * 5},
                   {x + 11, y - side * 5 + side * 10},
                   {x + 9, y + 32},
                   {x - 13, y + 27}},
                  flags[i], 3.5);
        }
    // The pole ends at -150, inside the top stone that reaches up to -154, so the stones painted
    // next hide its foot.
    Shape(canvas, {{-6, -150}, {-4, -268}, {4, -268}, {6, -150}}, wood.lit, 4);
    // Stones are listed from the bottom up, and each sinks 4 units into the one below: the first
    // reaches -50 and the second starts at -46.
    for (const auto& [x, y, width, height] : {std::tuple{0.0, 0.0, 150.0, 50.0},
                                              {-6.0, -46.0, 118.0, 44.0},
                                              {6.0, -86.0, 88.0, 38.0},
                                              {-2.0, -120.0, 58.0, 34.0}}) {
        const Points block{{x - width / 2, y},
                           {x - width * 0.46, y - height * 0.7},
                           {x - width * 0.3, y - height},
                           {x + width * 0.32, y - height},
                           {x + width * 0.48, y - height * 0.6},
                           {x + width / 2, y}};
        Strokes::TwoTone(canvas, block,
                         {{x - width, y + 4},
                          {x - width, y - height * 0.4},
                          {x + width, y - height * 0.3},
                          {x + width, y + 4}},
                         stone.lit, stone.dark);
        // The snow starts at about 0.7 of the stone's height and is drawn far past its top; the
        // clip gives it the stone's own outline.
        Strokes::Inside(canvas, block, [&] {
            Shape(canvas,
                  {{x - width, y - height * 0.74},
                   {x - width * 0.1, y - height * 0.66},
                   {x + width, y - height * 0.74},
                   {x + width, y - height * 2},
                   {x - width, y - height * 2}},
                  snow);
        });
    }
    Drift(canvas, 96, 20);
}
