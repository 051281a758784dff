/*
 * Holds the pictures that line the forest road and hands them out as one table. Each drawing
 * function takes just a canvas and paints around its own origin, with the ground at y = 0 and
 * negative y upward, so a caller can place the canvas first and then call any entry. Inside a
 * function the order of calls is the order of layers, from the back to the front. The functions
 * are local to this unit and are reached from outside through Pictures. Random details come from a
 * Dice with a fixed seed made within the call, so no picture depends on which one was drawn before
 * it.
 */
#include <cmath>
#include <numbers>

#include "art/places/Animals.h"
#include "art/places/Buildings.h"
#include "art/places/Dice.h"
#include "art/places/Forest.h"
#include "art/places/Nature.h"

using Brushes::Disc;
using Brushes::Shape;
using Nature::Tones;
using Palette::Mix;
using Palette::paper;
using Strokes::Curve;

namespace {

// Lit tone first, dark tone second. The right-hand side of things takes the dark one throughout,
// so a new picture should be shaded on its right to match.
constexpr Tones crimson{0xcf4458, 0x7c2450}, amber{0xf2902f, 0xa8433c}, gold{0xfbc93d, 0xc9762b},
    cedar{0x2f7f72, 0x174a58}, wood{0x85503f, 0x4a2a40}, bark{0xfff4dc, 0xcdb9c4}, stone{0x9c98b0, 0x5f5a7c},
    moss{0x8fae4a, 0x4d7a4c}, vermilion{0xe56a35, 0x97354a};

// Leaves that have fallen around the foot.
void Litter(Canvas& canvas, double reach, uint32_t colour, int seed) {
    // The seed is the caller's, and each picture passes its own, which keeps their litter from
    // looking alike. A reach of 110 gives int(12.2) = 12 leaves, of which numbers 0, 3, 6 and 9
    // are mixed with paper to look paler.
    Dice dice(seed);
    for (int i = 0; i < int(reach / 9); ++i) {
        // The factor falls to 0 at either end of the reach, so the outermost leaves lie close to y
        // = 0 and the pile is deepest in the middle. Positive y is nearer to the viewer, hence the
        // wider range on that side.
        const double x = dice.Between(-reach, reach), y = dice.Between(-3, 9) * (1 - std::abs(x) / reach);
        Shape(canvas, {{x - 9, y}, {x, y - 5}, {x + 9, y - 1}, {x + 1, y + 4}},
              i % 3 ? colour : Mix(colour, paper, 0.35));
    }
}

// The foliage is a list of puffs from which the crown is put together, running roughly from the
// lowest up to the top at -394. It has to follow branches and trunk so that it hides their upper
// ends, and the litter comes last to lie over the foot.
void DrawMaple(Canvas& canvas) {
    Strokes::Contact(canvas, 170);
    Nature::Branch(canvas, {-8, -110}, {-128, -240}, 34, wood.lit);
    Nature::Branch(canvas, {8, -120}, {130, -262}, 34, wood.dark);
    Nature::Trunk(canvas, 240, 52, wood, 8);
    Nature::Foliage(canvas,
                    {{-160, -224, 52},
                     {-96, -204, 44},
                     {162, -244, 54},
                     {96, -216, 46},
                     {-112, -276, 72},
                     {112, -292, 74},
                     {0, -262, 66},
                     {-52, -336, 80},
                     {66, -352, 78},
                     {8, -394, 62}},
                    crimson, 13);
    Litter(canvas, 150, crimson.lit, 3);
}

// Tall and narrow: the highest puff sits at -448 while no centre is further than 64 from the
// middle. The shadow of 90 and the litter of 110 are kept smaller than the maple's to match.
void DrawGinkgo(Canvas& canvas) {
    Strokes::Contact(canvas, 90);
    Nature::Trunk(canvas, 190, 34, wood);
    Nature::Foliage(canvas,
                    {{-62, -156, 44},
                     {64, -164, 44},
                     {0, -176, 60},
                     {-54, -226, 60},
                     {56, -238, 58},
                     {0, -292, 66},
                     {-36, -346, 50},
                     {38, -354, 46},
                     {0, -406, 46},
                     {4, -448, 28}},
                    gold, 21);
    Litter(canvas, 110, gold.lit, 4);
}

// The single branch goes to the right and is therefore dark. Its end at (92, -212) lies among the
// right-hand puffs, which are drawn later and hide it.
void DrawOak(Canvas& canvas) {
    Strokes::Contact(canvas, 130);
    Nature::Branch(canvas, {4, -120}, {92, -212}, 28, wood.dark);
    Nature::Trunk(canvas, 200, 50, wood, -10);
    Nature::Foliage(canvas,
                    {{-112, -180, 54},
                     {118, -196, 52},
                     {-10, -196, 58},
                     {-70, -240, 72},
                     {70, -248, 70},
                     {-110, -258, 44},
                     {-12, -304, 70},
                     {56, -314, 50}},
                    amber, 34);
    Litter(canvas, 130, amber.lit, 5);
}

void DrawCedar(Canvas& canvas) {
    Nature::Fir(canvas, {.height = 510, .width = 210, .tiers = 8}, cedar, wood, 7);
}

// Three trunks stand under one shared crown. Each trunk is drawn in its own translated frame,
// while shadow, foliage and litter use the frame of the whole group.
void DrawBirches(Canvas& canvas) {
    Strokes::Contact(canvas, 110);
    Dice dice(15);
    for (const double x : {-62.0, 4.0, 64.0}) {
        canvas.Save();
        canvas.Translate(x, 0);
        // Height and slant both grow with x: the left trunk is 275.2 high and slants by -15.5, the
        // right one 325.6 high and slants by 16. The group thus fans outward and rises to the
        // right.
        Nature::Trunk(canvas, 300 + x * 0.4, 22, bark, x * 0.25);
        // The step is random but at least 24, so the marks, about 12 tall, never touch one
        // another, and a trunk carries between five and nine of them.
        for (double y = 26; y < 220; y += dice.Between(24, 46)) {
            // Moves the mark sideways in proportion to its height. On the left trunk a mark at
            // height 200 shifts by -15.5 * 200 / 300, about -10.3, and so stays on the slanting
            // bark.
            const double at = x * 0.25 * y / 300;
            Shape(canvas, {{at - 10, -y}, {at + 4, -y - 3}, {at - 8, -y - 9}}, Palette::ink);
        }
        canvas.Restore();
    }
    Nature::Foliage(canvas,
                    {{-104, -236, 42},
                     {104, -250, 40},
                     {-58, -272, 52},
                     {56, -284, 52},
                     {0, -256, 46},
                     {-74, -322, 44},
                     {70, -334, 42},
                     {-8, -348, 54},
                     {10, -394, 34}},
                    {0xffb53a, 0xc25a35}, 26);
    Litter(canvas, 130, 0xffb53a, 6);
}

// The old bridge over the brook, roofed against the snow.
void DrawCoveredBridge(Canvas& canvas) {
    // Front, side, wall and roof set the size of the whole body. The board area and the row of
    // posts below repeat or assume these numbers and have to be adjusted along with them.
    const Buildings::House house{.front = 200,
                                 .side = 230,
                                 .wall = 150,
                                 .roof = 78,
                                 .plaster = 0xb4574a,
                                 .plasterDark = 0x74344c,
                                 .tiles = 0x6f6a8c,
                                 .tilesDark = 0x413a5e,
                                 .eaves = 26};
    const double left = house.Left(), right = house.Right();
    // The details are passed as a callback that captures house, left and right by reference, so it
    // can be used just for the duration of this call.
    Buildings::DrawHouse(canvas, house, [&] {
        Strokes::Inside(canvas, house.Gable(), [&] {
            Buildings::Boards(canvas, {left, -240, 200, 240}, 22, 0x93404a, true);
        });
        for (double x = right + 24; x < right + 220; x += 30) {
            // The long side recedes, so its foot rises by one unit in ten: the post at offset 84
            // stands at -8.4. The windows use the same y and climb with the posts.
            const double y = -(x - right) * 0.1;
            Shape(canvas, {{x, y - 4}, {x, y - 92}, {x + 4, y - 92}, {x + 4, y - 4}}, 0x5a2844);
            Shape(canvas, {{x, y - 104}, {x, y - 130}, {x + 20, y - 132}, {x + 20, y - 106}}, Palette::ink);
        }
        // Inset by 34 on both sides, with the upper corners cut off between -104 and -134. The
        // floor below starts from the same two bottom corners and must keep to them.
        const Strokes::Points mouth{{left + 34, 2},     {left + 34, -104},  {left + 62, -134},
                                    {right - 62, -134}, {right - 34, -104}, {right - 34, 2}};
        Shape(canvas, mouth, 0x2a1a3e, 6);
        // Daylight at its other end.
        Shape(canvas, {{left + 84, 0}, {left + 84, -62}, {right - 84, -62}, {right - 84, 0}}, 0xffd58a);
        Shape(canvas, {{left + 34, 2}, {left + 84, -8}, {right - 84, -8}, {right - 34, 2}}, 0x8a5a4a);
        // The plate hangs between -156 and -184, above the wall's 150 and so within the gable,
        // clear of the mouth that ends at -134.
        Shape(canvas, {{left + 78, -156}, {right - 78, -156}, {right - 78, -184}, {left + 78, -184}}, paper,
              4);
    });
}

// Built from the ground up: posts, lower beam, plaque, upper beam, roof, then the rope in front.
// The beams run across the posts and hide where they meet.
void DrawGate(Canvas& canvas) {
    Strokes::Contact(canvas, 34, -128);
    Strokes::Contact(canvas, 34, 128);
    for (const double side : {-1.0, 1.0}) {
        const Strokes::Points post{
            {side * 142 - 17, 2}, {side * 126 - 14, -300}, {side * 126 + 14, -300}, {side * 142 + 17, 2}};
        Strokes::TwoTone(
            canvas, post,
            {{side * 142 + 3, 2}, {side * 126 + 3, -300}, {side * 126 + 40, -300}, {side * 142 + 40, 2}},
            vermilion.lit, vermilion.dark);
        // The dark foot is a plain box 60 wide, much wider than the post. The clip gives it the
        // post's slanting sides, so the slant need not be worked out again here.
        Strokes::Inside(canvas, post, [&] {
            Shape(
                canvas,
                {{side * 142 - 30, 4}, {side * 142 - 30, -34}, {side * 142 + 30, -34}, {side * 142 + 30, 4}},
                Palette::ink);
        });
    }
    Strokes::TwoTone(canvas, {{-172, -222}, {172, -222}, {172, -246}, {-172, -246}},
                     {{-180, -220}, {-180, -231}, {180, -231}, {180, -220}}, vermilion.lit, vermilion.dark);
    Shape(canvas, {{-16, -244}, {16, -244}, {16, -290}, {-16, -290}}, Palette::gold, 4);
    // The ends are lifted to -330 while the middle stays at -312, an upward sweep of 18. The
    // underside at -286 is straight.
    Strokes::TwoTone(canvas,
                     {{-206, -330}, {-110, -312}, {110, -312}, {206, -330}, {196, -286}, {-196, -286}},
                     {{-210, -284}, {-210, -300}, {210, -300}, {210, -284}}, vermilion.lit, vermilion.dark);
    // Follows the beam's sweep, with its tips at -346 and its middle at -326. The middle of its
    // lower edge, -308, reaches 4 below the beam's top, so no gap shows between them.
    Shape(canvas,
          {{-214, -346},
           {-110, -326},
           {110, -326},
           {214, -346},
           {208, -326},
           {110, -308},
           {-110, -308},
           {-208, -326}},
          0x3f2c50, 5);
    // The straw rope and its paper streamers.
    Brushes::Pipe(canvas,
                  std::array<Point, 5>{{{-124, -206}, {-60, -186}, {0, -180}, {60, -186}, {124, -206}}}, 13,
                  0xf7d98a, 0xc9954a, 4);
    // Four strips spaced 52 apart, symmetrical about the middle. The outline steps sideways at
    // -156 and -146, which makes the folded zigzag, and ends in a point at -124.
    for (const double x : {-78.0, -26.0, 26.0, 78.0})
        Shape(canvas,
              {{x - 9, -176},
               {x + 9, -176},
               {x + 2, -156},
               {x + 14, -156},
               {x - 2, -124},
               {x - 2, -146},
               {x - 14, -146}},
              paper, 3);
}

void DrawStoneLantern(Canvas& canvas) {
    Strokes::Contact(canvas, 62);
    // The shade begins a fifth of the half-width right of the middle and runs on to twice the
    // half-width, well past the block, so it reaches the right edge whatever the taper.
    const auto part = [&](double foot, double top, double low, double high, Tones tones) {
        Strokes::TwoTone(canvas, {{-low, foot}, {-high, top}, {high, top}, {low, foot}},
                         {{low * 0.2, foot}, {high * 0.2, top}, {high * 2, top}, {low * 2, foot}}, tones.lit,
                         tones.dark);
    };
    // The blocks go from the bottom to the top. Neighbours share an edge or overlap by a few
    // units: the shaft ends at -116 while the block above it begins at -112.
    part(2, -24, 54, 44, stone);
    part(-24, -116, 19, 15, stone);
    part(-112, -134, 30, 46, stone);
    part(-134, -182, 34, 34, stone);
    // The lit window leaves a stone frame: 14 on either side of the box's half-width of 34, and 8
    // above and below. The dark bar splits it in two.
    Shape(canvas, {{-20, -142}, {-20, -174}, {20, -174}, {20, -142}}, 0xffe27a, 4);
    Shape(canvas, {{-3, -142}, {-3, -174}, {3, -174}, {3, -142}}, stone.dark);
    Strokes::TwoTone(
        canvas,
        {{-74, -186}, {-62, -198}, {-20, -228}, {20, -228}, {62, -198}, {74, -186}, {56, -178}, {-56, -178}},
        {{-80, -176}, {-80, -194}, {80, -194}, {80, -176}}, moss.lit, stone.dark);
    part(-226, -252, 10, 5, stone);
}

// Poles first, then the cord from pole to pole, then five lanterns over the cord.
void DrawPaperLanterns(Canvas& canvas) {
    for (const double x : {-168.0, 168.0}) {
        Strokes::Contact(canvas, 26, x);
        Strokes::TwoTone(canvas, {{x - 9, 2}, {x - 8, -262}, {x + 8, -262}, {x + 9, 2}},
                         {{x + 2, 2}, {x + 2, -270}, {x + 20, -270}, {x + 20, 2}}, wood.lit, wood.dark);
    }
    // Both control points are at -206, but the curve gets just three quarters of the way to them:
    // its middle is at -250 + 0.75 * 44 = -217.
    canvas.MoveTo(-168, -250);
    canvas.CurveTo(-80, -206, 80, -206, 168, -250);
    canvas.SetColour(Palette::ink);
    canvas.Stroke(5);
    for (int i = 0; i < 5; ++i) {
        // Places the lanterns at -116, -58, 0, 58 and 116 and lifts each by 7 per step from the
        // middle, so the row follows the cord. A change to the cord's curve calls for new numbers
        // here.
        const double x = -116 + i * 58, y = -214 + std::abs(i - 2) * -7.0;
        // Three colours go round in turn, so the five lanterns get 0, 1, 2, 0, 1. The u suffix
        // gives the array unsigned elements to match uint32_t.
        const uint32_t paperColour = std::array{0xffd54au, 0xff9a4au, 0xfff0c4u}[size_t(i) % 3];
        const Strokes::Points skin{{x - 14, y},      {x + 14, y},      {x + 25, y + 30},
                                   {x + 14, y + 60}, {x - 14, y + 60}, {x - 25, y + 30}};
        Curve(canvas, skin, paperColour, 5);
        Strokes::InsideCurve(canvas, skin, [&] {
            // Bands reach 40 to each side although the skin bulges to 25 at most, and this one
            // goes on to 70 below a bottom at 60; the clip cuts them to the round shape.
            Shape(canvas, {{x - 40, y + 40}, {x + 40, y + 40}, {x + 40, y + 70}, {x - 40, y + 70}},
                  Mix(paperColour, 0xc2402f, 0.45));
            for (const double line : {14.0, 28.0})
                Shape(
                    canvas,
                    {{x - 40, y + line}, {x + 40, y + line}, {x + 40, y + line + 3}, {x - 40, y + line + 3}},
                    Mix(paperColour, 0xc2402f, 0.45));
        });
        Shape(canvas, {{x - 11, y - 3}, {x + 11, y - 3}, {x + 11, y + 5}, {x - 11, y + 5}}, Palette::ink);
        Shape(canvas, {{x - 11, y + 56}, {x + 11, y + 56}, {x + 11, y + 64}, {x - 11, y + 64}}, Palette::ink);
    }
}

void DrawLog(Canvas& canvas) {
    Strokes::Contact(canvas, 140);
    const Strokes::Points log{{-104, 0}, {-104, -76}, {128, -66}, {138, -4}};
    Strokes::TwoTone(canvas, log, {{-110, 4}, {-110, -30}, {140, -26}, {140, 4}}, wood.lit, wood.dark);
    // The moss hangs over the top edge in uneven lobes. Its upper points lie above the log so that
    // the clip alone decides where the moss meets that edge.
    Strokes::Inside(canvas, log, [&] {
        Curve(canvas, {{-40, -90}, {120, -86}, {100, -54}, {60, -62}, {30, -46}, {0, -60}, {-30, -56}},
              moss.lit);
    });
    // The cut end is laid over the log's left edge at -104 and bulges out to -138, which hides the
    // straight edge of the body. The growth rings are stroked on top of it.
    Curve(canvas, {{-104, 0}, {-134, -14}, {-138, -52}, {-108, -78}, {-82, -58}, {-80, -18}}, 0xe0a56a, 5);
    for (const double radius : {22.0, 10.0}) {
        canvas.Circle(-109, -38, radius);
        canvas.SetColour(wood.lit);
        canvas.Stroke(5);
    }
    for (const auto& [x, y, size] :
         {std::tuple{26.0, -62.0, 1.25}, {66.0, -62.0, 0.9}, {-18.0, -66.0, 0.8}}) {
        canvas.Save();
        // Position first, then size: the foot stays where the entry puts it, and the cap's top
        // lands at -62 - 54 * 1.25 = -129.5 for the largest. Restore keeps the next one from
        // adding to this.
        canvas.Translate(x, y);
        canvas.Scale(size, size);
        Shape(canvas, {{-7, 2}, {-5, -26}, {5, -26}, {7, 2}}, paper, 4);
        Curve(canvas, {{-30, -22}, {-22, -44}, {0, -54}, {22, -44}, {30, -22}, {0, -18}}, amber.lit, 4);
        Disc(canvas, -10, -38, 5, paper);
        Disc(canvas, 10, -32, 4, paper);
        canvas.Restore();
    }
}

void DrawRock(Canvas& canvas) {
    Nature::Rock(canvas, 270, 170, stone, 6, moss.lit);
    Litter(canvas, 120, amber.lit, 9);
}

void DrawBush(Canvas& canvas) {
    Nature::Bush(canvas, 250, 140, amber, 12);
}

void DrawFern(Canvas& canvas) {
    Nature::Tuft(canvas, 230, 120, {0xc8a83a, 0x6f6f3f}, 3);
}

void DrawPumpkins(Canvas& canvas) {
    Strokes::Contact(canvas, 120);
    // The upper pumpkin comes first so that the three on the ground cover its lower part. The last
    // one stands 2 lower than its neighbours, which brings it to the front.
    for (const auto& [x, y, size] :
         {std::tuple{0.0, -74.0, 0.9}, {-66.0, 0.0, 1.1}, {64.0, 0.0, 1.2}, {0.0, 2.0, 0.85}}) {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size, size);
        Curve(canvas,
              {{-24, 0},
               {-54, -14},
               {-58, -50},
               {-32, -72},
               {0, -74},
               {32, -72},
               {58, -50},
               {54, -14},
               {24, 0}},
              0xf5922e, 5);
        // Takes the same nine points as the rind so that the clip and the painted shape agree;
        // edit both lists together.
        Strokes::InsideCurve(canvas,
                             {{-24, 0},
                              {-54, -14},
                              {-58, -50},
                              {-32, -72},
                              {0, -74},
                              {32, -72},
                              {58, -50},
                              {54, -14},
                              {24, 0}},
                             [&] {
                                 Shape(canvas, {{-70, 4}, {-70, -20}, {70, -20}, {70, 4}}, 0xc05a32);
                                 // Each rib is a thin lens, 6 wide at half height. Its ends are
                                 // drawn toward the middle: the one at 34 starts at 13.6 on top
                                 // and ends at 17 below, which makes the body look round.
                                 for (const double rib : {-34.0, 0.0, 34.0})
                                     Curve(canvas,
                                           {{rib * 0.4, -76}, {rib + 3, -40}, {rib * 0.5, 2}, {rib - 3, -40}},
                                           0xc05a32);
                                 // The highlight comes after the ribs and lies over the upper end
                                 // of the left one.
                                 Curve(canvas, {{-40, -66}, {-10, -74}, {-14, -60}, {-42, -50}}, 0xffc36a);
                             });
        Shape(canvas, {{-7, -70}, {-4, -90}, {10, -94}, {7, -70}}, moss.dark, 4);
        canvas.Restore();
    }
}

// The position in this table is the picture's index, so a new entry in the middle shifts those
// behind it. The entries must fit the type Picture and be known at compile time.
constexpr Picture pictures[]{DrawMaple,         DrawGinkgo,        DrawOak,      DrawCedar,
                             DrawBirches,       DrawCoveredBridge, DrawGate,     DrawStoneLantern,
                             DrawPaperLanterns, DrawLog,           DrawRock,     DrawBush,
                             DrawFern,          DrawPumpkins,      Animals::Stag};

}  // namespace

// Returns a view, not a copy. The table has static storage, so the view stays valid for the whole
// run, and its length follows the number of entries.
std::span<const Picture> Forest::Pictures() {
    return pictures;
}
