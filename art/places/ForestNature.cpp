/*
 * Paints the plants, rocks and logs of an autumn wood, each standing on y = 0 with negative y
 * upward. Trees are layered from the back: ground shadow, branches, trunk, foliage, then fallen
 * leaves over the foot. Scattered details take their positions from a Dice built on a fixed seed
 * inside the call, so no state passes from one picture to the next. Repeated items such as
 * mushrooms and pumpkins are drawn once in local coordinates and placed by translating and scaling
 * the canvas between Save and Restore.
 */
#include "art/places/ForestNature.h"

#include <cmath>

#include "art/Dice.h"
#include "art/places/Nature.h"

using Brushes::Disc;
using Brushes::Shape;
using Nature::Tones;
using Palette::Mix;
using Palette::paper;
using Strokes::Curve;

namespace {

// Each pair is the lit tone followed by the dark one. Single parts also borrow one half, such as
// moss.dark for the pumpkin stems.
constexpr Tones crimson{0xcf4458, 0x7c2450}, amber{0xf2902f, 0xa8433c}, gold{0xfbc93d, 0xc9762b},
    cedar{0x2f7f72, 0x174a58}, bark{0xfff4dc, 0xcdb9c4}, moss{0x8fae4a, 0x4d7a4c};

// Leaves that have fallen around the foot.
void Litter(Canvas& canvas, double reach, uint32_t colour, int seed) {
    // The number of leaves follows the reach: 150 / 9 is cut to 16, and a reach below 9 gives
    // none. The loop throws x before y for each leaf, so another throw in between would move the
    // leaves after it.
    Dice dice(seed);
    for (int i = 0; i < int(reach / 9); ++i) {
        // The spread in depth shrinks toward the rim. At x = 75 with a reach of 150 the range of
        // -3 to 9 is halved to -1.5 to 4.5, which leaves the litter in a flat, pointed oval.
        const double x = dice.Between(-reach, reach), y = dice.Between(-3, 9) * (1 - std::abs(x) / reach);
        Shape(canvas, {{x - 9, y}, {x, y - 5}, {x + 9, y - 1}, {x + 1, y + 4}},
              i % 3 ? colour : Mix(colour, paper, 0.35));
    }
}

}  // namespace

void ForestNature::DrawMaple(Canvas& canvas) {
    Strokes::Contact(canvas, 170);
    // The left branch takes the lit tone and the right one the dark tone. Both start well below
    // the trunk's height of 240 and are drawn first, so the trunk covers their joints.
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

void ForestNature::DrawGinkgo(Canvas& canvas) {
    Strokes::Contact(canvas, 90);
    // No branches here: the crown is narrow, with its centres within 64 of the middle, and starts
    // low enough to cover the top of the trunk.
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

void ForestNature::DrawOak(Canvas& canvas) {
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

void ForestNature::DrawCedar(Canvas& canvas) {
    Nature::Fir(canvas, {.height = 510, .width = 210, .tiers = 8}, cedar, wood, 7);
}

void ForestNature::DrawBirches(Canvas& canvas) {
    Strokes::Contact(canvas, 110);
    // One Dice serves the three trunks, so their marks differ. Building it inside the loop would
    // give them the same pattern.
    Dice dice(15);
    for (const double x : {-62.0, 4.0, 64.0}) {
        canvas.Save();
        canvas.Translate(x, 0);
        Nature::Trunk(canvas, 300 + x * 0.4, 22, bark, x * 0.25);
        // Marks start 26 above the ground and stop below 220, which ends them under the top of the
        // shortest trunk, 300 - 62 * 0.4 = 275.2 high.
        for (double y = 26; y < 220; y += dice.Between(24, 46)) {
            // Follows the slant handed to Trunk: for x = 64 that is 16, so a mark at height 150
            // shifts by 8. Without it the marks would drift off the bark.
            const double at = x * 0.25 * y / 300;
            Shape(canvas, {{at - 10, -y}, {at + 4, -y - 3}, {at - 8, -y - 9}}, Palette::ink);
        }
        canvas.Restore();
    }
    // Comes after Restore, so these positions are measured from the middle of the group and one
    // crown spans the three trunks.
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

void ForestNature::DrawLog(Canvas& canvas) {
    Strokes::Contact(canvas, 140);
    const Strokes::Points log{{-104, 0}, {-104, -76}, {128, -66}, {138, -4}};
    Strokes::TwoTone(canvas, log, {{-110, 4}, {-110, -30}, {140, -26}, {140, 4}}, wood.lit, wood.dark);
    Strokes::Inside(canvas, log, [&] {
        // The upper points at -90 and -86 lie above the log, whose top runs from -76 to -66; the
        // clip turns them into a clean upper edge of moss.
        Curve(canvas, {{-40, -90}, {120, -86}, {100, -54}, {60, -62}, {30, -46}, {0, -60}, {-30, -56}},
              moss.lit);
    });
    Curve(canvas, {{-104, 0}, {-134, -14}, {-138, -52}, {-108, -78}, {-82, -58}, {-80, -18}}, 0xe0a56a, 5);
    for (const double radius : {22.0, 10.0}) {
        canvas.Circle(-109, -38, radius);
        canvas.SetColour(wood.lit);
        canvas.Stroke(5);
    }
    // Each entry is a foot position and a size; the first one names the tuple type for the rest.
    // The feet lie a few units below the log's top edge, so the stems seem to grow out of the
    // wood.
    for (const auto& [x, y, size] :
         {std::tuple{26.0, -62.0, 1.25}, {66.0, -62.0, 0.9}, {-18.0, -66.0, 0.8}}) {
        canvas.Save();
        // Translate has to come before Scale, otherwise the foot position would be scaled as well.
        canvas.Translate(x, y);
        canvas.Scale(size, size);
        Shape(canvas, {{-7, 2}, {-5, -26}, {5, -26}, {7, 2}}, paper, 4);
        Curve(canvas, {{-30, -22}, {-22, -44}, {0, -54}, {22, -44}, {30, -22}, {0, -18}}, amber.lit, 4);
        Disc(canvas, -10, -38, 5, paper);
        Disc(canvas, 10, -32, 4, paper);
        canvas.Restore();
    }
}

void ForestNature::DrawRock(Canvas& canvas) {
    Nature::Rock(canvas, 270, 170, stone, 6, moss.lit);
    Litter(canvas, 120, amber.lit, 9);
}

void ForestNature::DrawBush(Canvas& canvas) {
    Nature::Bush(canvas, 250, 140, amber, 12);
}

void ForestNature::DrawFern(Canvas& canvas) {
    Nature::Tuft(canvas, 230, 120, {0xc8a83a, 0x6f6f3f}, 3);
}

void ForestNature::DrawPumpkins(Canvas& canvas) {
    Strokes::Contact(canvas, 120);
    // Ordered from back to front. The small one at the end reaches up to 2 - 74 * 0.85, about -61,
    // and covers the gap between its two larger neighbours.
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
        // These points repeat the outline above and must change together with it, or shade and
        // ribs would no longer end at the rind.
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
                                 for (const double rib : {-34.0, 0.0, 34.0})
                                     Curve(canvas,
                                           {{rib * 0.4, -76}, {rib + 3, -40}, {rib * 0.5, 2}, {rib - 3, -40}},
                                           0xc05a32);
                                 Curve(canvas, {{-40, -66}, {-10, -74}, {-14, -60}, {-42, -50}}, 0xffc36a);
                             });
        // Stays outside the clip because the stem rises to -94, above the body's top at -74.
        Shape(canvas, {{-7, -70}, {-4, -90}, {10, -94}, {7, -70}}, moss.dark, 4);
        canvas.Restore();
    }
}
