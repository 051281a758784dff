/*
 * Draws the rocks and plants that stand beside the road, each around its own origin with the
 * ground at y 0 and heights negative. The mitten, the spire and the hoodoo columns pass a list of
 * steps to DrawRock, where heights count upwards as positive numbers; the arch and the boulders
 * are built from polygons, and the plants from pipes, ovals and stars. Each picture begins with
 * its contact on the ground and is painted from back to front, so branches and stalks come before
 * the stem that covers their joints.
 */
#include "art/places/CanyonNature.h"

#include <array>
#include <cmath>
#include <numbers>

#include "art/Figures.h"
#include "art/places/CanyonRock.h"

using namespace Brushes;
using namespace Figures;
using namespace Strokes;

namespace {

constexpr double pi = std::numbers::pi;
// In order: lit, shade, cap and deep. The drawing functions get a canvas and no Place, so this
// rock looks the same at noon and at sunset.
constexpr RockTones stone{0xe57b45, 0x8a3a5e, 0xffc07a, 0x6b2a52};
constexpr uint32_t leaf = 0x4fae6b, leafShade = 0x1f6f66, leafLight = 0x9bd77c;
constexpr uint32_t blossom = 0xff7fb0;

}  // namespace

// A mitten of stone: broad hand and a thumb beside it.
void CanyonNature::DrawMitten(Canvas& canvas) {
    Contact(canvas, 202.5, 2.5);
    // The thumb goes first, so that the hand covers the place where their feet overlap, from x
    // -150 to -32. Edges are counted from the x given here: the thumb's foot runs from -192 to
    // -32.
    DrawRock(canvas, -122,
             std::vector<RockStep>{{0, -70, 90},
                                   {70, -42, 60},
                                   {70, -30, 48},
                                   {190, -24, 40},
                                   {190, -18, 34},
                                   {262, -15, 27},
                                   {268, -9, 22},
                                   {290, -4, 14}},
             stone, 5, 4);
    // Steps go upwards, and a height given twice is a ledge: at 96 the left edge jumps from -112
    // to -92.
    DrawRock(canvas, 40,
             std::vector<RockStep>{{0, -190, 160},
                                   {58, -130, 118},
                                   {96, -112, 104},
                                   {96, -92, 90},
                                   {250, -84, 82},
                                   {250, -76, 74},
                                   {372, -70, 66},
                                   {372, -58, 52},
                                   {398, -50, 40}},
             stone, 5, 11);
}

// A needle that reaches over the screen's edge.
void CanyonNature::DrawSpire(Canvas& canvas) {
    Contact(canvas, 90, 2);
    // The rock does not narrow all the way up: between 250 and 330 it swells from 26 to 31 on the
    // right and from 25 to 34 on the left, which gives it a heavy head.
    DrawRock(canvas, 0,
             std::vector<RockStep>{{0, -84, 88},
                                   {64, -52, 56},
                                   {112, -44, 46},
                                   {112, -33, 36},
                                   {250, -30, 33},
                                   {250, -25, 26},
                                   {330, -34, 31},
                                   {360, -30, 36},
                                   {430, -24, 26},
                                   {430, -18, 20},
                                   {500, -13, 9}},
             stone, 5, 23);
}

// A window that the wind has cut: the sky shows through.
void CanyonNature::DrawArch(Canvas& canvas) {
    // Two contacts, since the arch touches the ground twice: 58 about -178 and 68 about 164 match
    // its legs, which run from -232 to -116 and from 100 to 230. A single wide one would darken
    // the gap.
    Contact(canvas, 58, -178);
    Contact(canvas, 68, 164);
    // The line climbs over the outside and returns along the inner curve, so the opening stays
    // outside the shape and nothing is painted there.
    const Points outline{{-232, 0},   {-214, -80}, {-206, -86}, {-196, -190}, {-168, -268}, {-150, -276},
                         {-96, -318}, {-20, -334}, {36, -328},  {60, -340},   {128, -318},  {150, -288},
                         {176, -276}, {196, -200}, {202, -96},  {214, -88},   {230, 0},     {100, 0},
                         {112, -78},  {96, -150},  {58, -208},  {2, -232},    {-56, -218},  {-102, -164},
                         {-122, -84}, {-116, 0}};
    Shape(canvas, outline, stone.lit, 5);
    // Shade, underside and ledges overshoot the stone. Inside trims them at the outer edge and
    // also keeps them out of the opening, which the shade would otherwise enter near the right
    // leg.
    Inside(canvas, outline, [&] {
        Shape(canvas,
              {{40, -360}, {26, -300}, {62, -262}, {50, -200}, {90, -170}, {100, 10}, {260, 10}, {260, -360}},
              stone.shade);
        // The underside of the span.
        Shape(canvas,
              {{-116, 10},
               {-138, -84},
               {-116, -176},
               {-62, -238},
               {4, -254},
               {66, -226},
               {90, -180},
               {60, -200},
               {2, -226},
               {-56, -212},
               {-100, -160},
               {-112, 10}},
              stone.deep);
        // Left end, right end and height of the lit ledges. They start beyond the left edge and
        // taper by 12 at the right.
        for (const auto& [left, right, high] : {std::array{-240.0, -150.0, 236.0},
                                                {-240.0, -168.0, 150.0},
                                                {-230.0, -140.0, 128.0},
                                                {-240.0, -160.0, 52.0}})
            Shape(canvas, {{left, -high - 12}, {right, -high - 9}, {right - 12, -high}, {left, -high}},
                  stone.cap, 0, .8);
        Shape(canvas,
              {{-180, -290},
               {-96, -322},
               {-20, -340},
               {34, -334},
               {28, -318},
               {-22, -320},
               {-92, -303},
               {-150, -262},
               {-172, -256}},
              stone.cap);
        for (double high : {262.0, 176.0, 70.0})
            Shape(canvas, {{130, -high - 6}, {240, -high - 12}, {240, -high}}, stone.deep);
        Shape(canvas, {{-70, -330}, {-58, -330}, {-66, -268}}, stone.shade);
        Shape(canvas, {{-8, -340}, {2, -340}, {-2, -290}}, stone.shade);
    });
}

// Columns that the rain left under their hats of harder stone.
void CanyonNature::DrawHoodoos(Canvas& canvas) {
    Contact(canvas, 132.5, 2.5);
    const auto column = [&](double x, double wide, double high, int seed) {
        // The shaft ends at 0.74 of `high` and the hat takes over from there, so `high` sets the
        // scale and is not the final height. For 330 the neck is at 244.2, the hat starts at 238.2
        // and, being 42 thick, ends at about 280.
        const double neck = high * 0.74;
        DrawRock(canvas, x,
                 std::vector<RockStep>{{0, -wide * 0.95, wide},
                                       {high * .14, -wide * .62, wide * .66},
                                       {high * .3, -wide * .66, wide * .6},
                                       {high * .36, -wide * .46, wide * .5},
                                       {high * .56, -wide * .56, wide * .54},
                                       {high * .6, -wide * .4, wide * .42},
                                       {neck, -wide * .34, wide * .36}},
                 stone, 5, seed);
        // The hat starts 6 below the top of the neck, so no gap can show between them. Its brim
        // reaches 1.15 times `wide` to either side, farther than the column's foot.
        const double brim = wide * 1.15, low = -neck + 6, thick = wide * 0.75;
        // The first list is the hat and the second the region in shade, which runs far past the
        // hat to the right and below.
        TwoTone(canvas,
                {{x - wide * .45, low},
                 {x - brim, low - thick * .3},
                 {x - brim * .94, low - thick * .62},
                 {x - brim * .4, low - thick},
                 {x + brim * .5, low - thick * .92},
                 {x + brim, low - thick * .55},
                 {x + brim * .9, low - thick * .25},
                 {x + wide * .5, low}},
                {{x - brim * 2, low - thick * .22},
                 {x + brim * .1, low - thick * .3},
                 {x + brim * .42, low - thick * 2},
                 {x + brim * 2, low - thick * 2},
                 {x + brim * 2, low + 9},
                 {x - brim * 2, low + 9}},
                0xffc988, 0xb5566a);
    };
    column(76, 50, 210, 5);
    column(-84, 46, 254, 8);
    // The tallest column comes last, because it stands in front and overlaps the feet of both
    // others.
    column(6, 56, 330, 3);
}

void CanyonNature::DrawSaguaro(Canvas& canvas) {
    Contact(canvas, 56);
    // Both arms start at x 0, inside the trunk, and come before it so that it covers their joints.
    Pipe(canvas, Points{{0, -96}, {-52, -104}, {-66, -126}, {-66, -206}}, 32, leaf, leafShade, 5);
    Pipe(canvas, Points{{0, -140}, {50, -148}, {64, -170}, {64, -262}}, 32, leaf, leafShade, 5);
    AboveGround(canvas, [&] { Pipe(canvas, Points{{0, 40}, {0, -300}}, 50, leaf, leafShade, 5); });
    // Six dashes to a side, from 30 to 250 in steps of 44, each 22 long with a gap of 22. The left
    // row is light and the right one dark, as the light comes from the left.
    for (double x : {-14.0, 10.0})
        for (double high = 30; high < 290; high += 44)
            Beam(canvas, {{x, -high}, {x, -high - 22}}, 5, x < 0 ? leafLight : 0x15565a);
    // The flowers sit just beyond the rounded tips. The trunk ends at -300 and half its width is
    // 25, which makes -325, and its flowers are at -330. Longer arms need their flowers moved too.
    for (const Point& at : {Point{-8, -330}, {10, -330}, {-66, -226}, {64, -282}})
        Disc(canvas, at.x, at.y, 9, Palette::paper, 4), Disc(canvas, at.x, at.y, 4, Palette::gold);
}

void CanyonNature::DrawPricklyPear(Canvas& canvas) {
    Contact(canvas, 76, 2);
    struct Pad {
        double x, y, across, high, turn;
    };
    // Later pads cover earlier ones, so the lower pads are listed first and those growing from
    // them follow. A row holds the centre, the width, the height and the turn.
    for (const Pad& pad : {Pad{-56, -40, 50, 74, -.7},
                           {58, -42, 50, 78, .7},
                           {2, -42, 66, 92, 0},
                           {-40, -98, 48, 70, -.45},
                           {36, -104, 52, 74, .4},
                           {-4, -138, 44, 62, -.1},
                           {66, -142, 38, 50, .5}}) {
        // Everything on a pad is placed in shares of its size, in its own turned coordinates. Save
        // and Restore must enclose each pad, or the moves and turns would add up from one to the
        // next.
        canvas.Save();
        canvas.Translate(pad.x, pad.y);
        canvas.Rotate(pad.turn);
        Oval(canvas, {0, 0}, pad.across, pad.high, leafShade, 5);
        // The smaller, lighter oval is shifted up and to the left, which leaves a crescent of
        // shade at the lower right. For the pad of 66 by 92 it is 52.8 by 75.4.
        Oval(canvas, {-pad.across * .09, -pad.high * .07}, pad.across * .8, pad.high * .82, leaf);
        for (double t : {-.2, .12})
            for (double u : {-.18, .1}) Disc(canvas, pad.across * t, pad.high * u, 3.4, leafLight);
        // Two flowers near the upper rim: 0.46 of the height, where the edge is at 0.5.
        for (double t : {-.3, .3}) Oval(canvas, {pad.across * t, -pad.high * .46}, 14, 18, blossom, 4);
        canvas.Restore();
    }
}

// A tuft of blades on each arm, like green fireworks.
void CanyonNature::DrawJoshuaTree(Canvas& canvas) {
    Contact(canvas, 42, 2);
    constexpr uint32_t bark = 0xb0694f, barkShade = 0x6b3550;
    const auto arm = [&](std::initializer_list<Point> points, double width) {
        // The span looks into the list written at the call, which lives until that call ends. It
        // may be used for drawing at once but must not be kept.
        Pipe(canvas, std::span(points.begin(), points.size()), width, bark, barkShade, 5);
    };
    // The twigs come first, then the thick branches they grow from, then the trunk. The twig at
    // (62, -150), for one, starts on the bend of the right branch at (60, -150), which hides its
    // end.
    arm({{-46, -124}, {-52, -190}}, 17);
    arm({{62, -150}, {108, -152}}, 15);
    arm({{4, -110}, {60, -150}, {84, -206}}, 20);
    arm({{0, -80}, {-52, -126}, {-92, -150}}, 20);
    AboveGround(canvas, [&] { arm({{0, 30}, {2, -120}, {-6, -180}, {12, -246}}, 28); });
    const auto tuft = [&](double x, double y, double reach, double turn) {
        std::vector<Point> blades, inner;
        constexpr int count = 13;
        // Goes round once in 26 points, long and short in turn, which gives 13 blades. With no
        // turn the first one points straight up.
        for (int i = 0; i < count * 2; ++i) {
            const double angle = turn - pi * 0.5 + pi * 2 * i / (count * 2);
            // The sine varies the long blades by up to a tenth, so the star looks grown. For a
            // reach of 50 the tips lie between 45 and 55 and the notches at 25.
            const double far = i % 2 ? reach * .5 : reach * (1 + .1 * std::sin(i * 2.4));
            blades.push_back({x + std::cos(angle) * far, y + std::sin(angle) * far});
            // The same star at 0.62 of the size, moved left and up, so the dark one shows as shade
            // below and to the right.
            inner.push_back({x - reach * .14 + std::cos(angle) * far * .62,
                             y - reach * .2 + std::sin(angle) * far * .62});
        }
        Shape(canvas, blades, leafShade, 4.5);
        Shape(canvas, inner, leaf);
    };
    // Each tuft sits at the end of an arm, a little beyond it, and is drawn last to cover the
    // blunt tip: the trunk ends at (12, -246) and its tuft is at (14, -264). Arms and tufts must
    // be moved together.
    tuft(-100, -156, 42, .2), tuft(116, -154, 38, .5), tuft(-54, -208, 40, .1);
    tuft(90, -226, 44, .3), tuft(14, -264, 50, 0);
}

// Agave in flower: the one time in its life.
void CanyonNature::DrawAgave(Canvas& canvas) {
    Contact(canvas, 65, 1);
    // The list is walked twice: the stalks go behind the stem, the blossoms in front of it.
    constexpr struct {
        double x, y, size;
    } flowers[] = {{-34, -150, 17}, {36, -170, 17}, {-28, -194, 15}, {26, -212, 13}, {0, -240, 15}};
    for (const auto& [x, y, size] : flowers) Beam(canvas, {{2, y + 18}, {x, y + 4}}, 7, Palette::ink);
    Pipe(canvas, Points{{0, -20}, {4, -140}, {0, -236}}, 9, 0xb7c95a, 0x6f8f4c, 4);
    for (const auto& [x, y, size] : flowers) {
        Oval(canvas, {x, y}, size * 2.1, size * 1.3, 0xf09a2c, 4);
        Oval(canvas, {x - 2, y - size * .25}, size * 1.7, size * .8, Palette::gold);
    }
    for (int i = 0; i < 11; ++i) {
        // i from 0 to 4 gives the left blades from the outside in, then 5 to 10 gives 10 down to
        // 5. So the upright blade, number 5, comes last and stands before its neighbours.
        const int order = i < 5 ? i : 10 - (i - 5);  // the outer blades first
        // The angles run from 0.04 to 0.96 times pi, almost flat on either side. The upright blade
        // gets the full 76 and the flattest about 66.
        const double angle = pi * (0.04 + 0.092 * order), reach = 76 - 10 * std::abs(std::cos(angle));
        const Point tip{-std::cos(angle) * reach * 1.05, -std::sin(angle) * reach - 4};
        // `side` is at right angles to the blade and 11 long, half of its width at the middle.
        const Point side{std::sin(angle) * 11, -std::cos(angle) * 11};
        // The middle is lifted above the straight line to the tip, so the blade bows upwards: a
        // tip at y -80 has its middle at -48 and not at -40.
        const Point mid{tip.x * .5, tip.y * .55 - 4};
        Shape(canvas,
              {{side.x * .6, side.y * .6},
               {mid.x + side.x, mid.y + side.y},
               tip,
               {mid.x - side.x, mid.y - side.y},
               {-side.x * .6, -side.y * .6}},
              order < 6 ? 0x6cc0a0 : 0x2f8583, 4);
        // The shaded half shares the tip and one edge with the blade. Its inner edge lies a tenth
        // of `side` off the centre.
        Shape(canvas,
              {{0, -4}, {mid.x - side.x * .1, mid.y - side.y * .1}, tip, {mid.x - side.x, mid.y - side.y}},
              order < 6 ? 0x2f8583 : 0x1f5d6b);
    }
}

void CanyonNature::DrawBoulders(Canvas& canvas) {
    Contact(canvas, 120, 2);
    const auto boulder = [&](double x, double w, double h) {
        // Maps shares to points: u from -0.5 to 0.5 across the foot, v from 0 at the ground to 1
        // at the top. For the large boulder at(.14, 1) is about (57, -128).
        const auto at = [&](double u, double v) { return Point{x + u * w, -v * h}; };
        Shape(canvas, {at(-.5, 0), at(-.49, .42), at(-.24, .93), at(.14, 1), at(.43, .62), at(.5, 0)},
              stone.lit, 5);
        // Shade and cap reuse corners of the outline and meet along the edge from (.1, .6) to
        // (.14, 1). A corner must be changed in each list that names it, or gaps open between the
        // faces.
        Shape(canvas, {at(.1, .6), at(.14, 1), at(.43, .62), at(.5, 0), at(.02, 0)}, stone.shade);
        Shape(canvas, {at(-.49, .42), at(-.24, .93), at(.14, 1), at(.1, .6), at(-.2, .55)}, stone.cap);
        Shape(canvas, {at(-.34, .0), at(-.3, .3), at(-.22, .0)}, stone.shade);
    };
    boulder(34, 164, 128);
    // The small boulder comes second because it lies in front, over the left foot of the large one
    // from x -48 to -26.
    boulder(-72, 92, 66);
    Shape(canvas, {{88, 0}, {80, -26}, {92, -18}, {98, -40}, {106, -20}, {120, -30}, {112, 0}}, leafLight, 4);
}
