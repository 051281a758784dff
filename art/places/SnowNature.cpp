/*
 * Draws the natural things of the winter roadside: firs, a frozen fall, a rock, a bare tree,
 * blocks of ice and a bush. Each is built around x 0 on the ground at y 0, in the order body,
 * shading, snow, because the snow has to lie on top. Most end with `Drift`, which heaps snow over
 * the foot and hides where the thing meets the ground, so it must stay the last call.
 */
#include "art/places/SnowNature.h"

#include "art/places/Nature.h"

using Brushes::Shape;
using Nature::Tones;
using Strokes::Curve;
using Strokes::Points;

namespace {

constexpr Tones fir{0x2f7f8c, 0x1c4a70}, pine{0x3f8f86, 0x245a70}, ice{0x9fe0f0, 0x4fa3d0};

}  // namespace

// `reach` is the distance to either side of x, `height` that of the crest, which lies left of the
// middle. A reach of 66 and a height of 22 give a bank from -66 to 66 with its top point at
// (-13.2, -22). The ends lie 4 below the ground so that no gap is left under what it covers.
void SnowNature::Drift(Canvas& canvas, double reach, double height, double x) {
    const Points bank{{x - reach, 4},
                      {x - reach * 0.7, -height * 0.5},
                      {x - reach * 0.2, -height},
                      {x + reach * 0.3, -height * 0.8},
                      {x + reach * 0.75, -height * 0.4},
                      {x + reach, 4}};
    Curve(canvas, bank, snow, 4);
    // The shaded foot rises to about a third of the height in the middle and less at the ends. It
    // goes down to 9, past the bank's own edge at 4, and the clip cuts it off there.
    Strokes::InsideCurve(canvas, bank, [&] {
        Shape(canvas,
              {{x - reach, 9},
               {x - reach, -height * 0.15},
               {x, -height * 0.32},
               {x + reach, -height * 0.1},
               {x + reach, 9}},
              shade);
    });
}

void SnowNature::DrawFir(Canvas& canvas) {
    Nature::Fir(canvas, {.height = 500, .width = 290, .tiers = 6, .snow = snow}, fir, wood, 4);
    Drift(canvas, 66, 22);
}

void SnowNature::DrawSlimFir(Canvas& canvas) {
    Nature::Fir(canvas, {.height = 430, .width = 170, .tiers = 7, .snow = snow}, pine, wood, 9);
    Drift(canvas, 44, 18);
}

void SnowNature::DrawFrozenFall(Canvas& canvas) {
    Strokes::Contact(canvas, 200);
    const Points cliff{{-196, 2},    {-186, -96}, {-158, -120}, {-150, -226}, {-118, -252},
                       {-108, -352}, {-64, -392}, {6, -380},    {34, -340},   {70, -330},
                       {96, -232},   {136, -214}, {150, -104},  {182, -84},   {196, 2}};
    Strokes::TwoTone(canvas, cliff,
                     {{60, 4}, {44, -120}, {72, -190}, {40, -260}, {56, -420}, {220, -420}, {220, 4}},
                     stone.lit, stone.dark);
    // Clefts and ice may run past the cliff, as the clip trims them: the upper ice begins at -400
    // although the rock ends at -392.
    Strokes::Inside(canvas, cliff, [&] {
        for (const Points& cleft : {Points{{-200, 4}, {-180, -60}, {-140, -92}, {-120, 4}},
                                    {{-152, -226}, {-116, -200}, {-126, -128}, {-160, -112}},
                                    {{-110, -350}, {-76, -330}, {-88, -262}, {-120, -250}}})
            Shape(canvas, cleft, stone.dark);
        // Two steps of ice, the upper one narrow.
        Shape(canvas, {{-64, -400}, {14, -392}, {12, -300}, {24, -226}, {-74, -226}, {-62, -300}}, ice.lit);
        // The lower step begins at -226, where the upper one ends, and is wider there: 140 against
        // 98.
        Shape(canvas, {{-92, -226}, {48, -226}, {56, -120}, {76, 4}, {-108, 4}, {-90, -120}}, ice.lit);
        // Each entry is an icicle, 17 wide at `top` and running to a point at `foot`. The first
        // goes from -50 to -33 at -400 down to (-41, -262). The snowy ones after it are 13 wide
        // and lie on top.
        for (const auto& [x, top, foot] : {std::tuple{-50.0, -400.0, -262.0},
                                           {-14.0, -400.0, -244.0},
                                           {-78.0, -214.0, -60.0},
                                           {-34.0, -214.0, -20.0},
                                           {8.0, -214.0, -90.0},
                                           {34.0, -210.0, -14.0}})
            Shape(canvas, {{x, top}, {x + 17, top}, {x + 9, foot}}, ice.dark);
        for (const auto& [x, top, foot] : {std::tuple{-32.0, -396.0, -300.0},
                                           {-58.0, -214.0, -110.0},
                                           {-10.0, -214.0, -60.0},
                                           {22.0, -214.0, -130.0}})
            Shape(canvas, {{x, top}, {x + 13, top}, {x + 7, foot}}, snow);
    });
    // The ledges are drawn outside the clip so that snow can hang over the rock's edge. This one
    // also hides the joint of the two steps at -226 and the upper ends of the lower icicles at
    // -214.
    Curve(canvas,
          {{-100, -212},
           {-70, -234},
           {-20, -240},
           {36, -234},
           {58, -212},
           {30, -206},
           {4, -214},
           {-24, -204},
           {-54, -214},
           {-80, -204}},
          snow, 4);
    Curve(canvas,
          {{-118, -346},
           {-100, -384},
           {-62, -412},
           {4, -402},
           {44, -356},
           {78, -340},
           {66, -318},
           {34, -326},
           {12, -352},
           {-14, -344},
           {-40, -358},
           {-72, -338},
           {-96, -340}},
          snow, 5);
    Curve(canvas, {{-164, -112}, {-150, -136}, {-128, -130}, {-116, -108}, {-140, -104}}, snow, 4);
    Curve(canvas, {{90, -224}, {104, -244}, {134, -230}, {146, -206}, {116, -204}}, snow, 4);
    // The two drifts overlap between -32 and 20, so the foot of the ice is covered without a gap.
    Drift(canvas, 84, 40, -64);
    Drift(canvas, 92, 30, 60);
}

void SnowNature::DrawRock(Canvas& canvas) {
    Nature::Rock(canvas, 270, 170, stone, 11, snow);
    Drift(canvas, 60, 22, -76);
}

void SnowNature::DrawBareTree(Canvas& canvas) {
    Strokes::Contact(canvas, 60);
    struct Limb {
        Point from, to;
        double width;
    };
    // The smaller limbs begin on larger ones: (-56, -186) lies on the first, which runs from (0,
    // -120) to (-96, -232). If a limb is moved, its twigs must move too.
    constexpr Limb limbs[]{
        {{0, -120}, {-96, -232}, 20},   {{2, -150}, {92, -252}, 20},     {{0, -200}, {-40, -330}, 17},
        {{2, -210}, {46, -346}, 16},    {{-56, -186}, {-116, -196}, 11}, {{56, -210}, {118, -216}, 11},
        {{-20, -268}, {-76, -306}, 10}, {{26, -284}, {80, -318}, 10},    {{1, -232}, {4, -352}, 15},
        {{-70, -202}, {-92, -262}, 9},  {{66, -222}, {84, -284}, 9}};
    // All branches come before the trunk, which then covers their inner ends.
    for (const auto& [from, to, width] : limbs) Nature::Branch(canvas, from, to, width, wood.dark);
    Nature::Trunk(canvas, 250, 34, wood);
    // The snow starts 30 percent along the limb, is raised by 0.45 of its width and is 0.6 as
    // thick. The first limb, 20 wide, gets a stroke of 12 from (-28.8, -162.6) to (-96, -237.4).
    for (const auto& [from, to, width] : limbs) {  // snow along the upper sides
        const double lift = width * 0.45;
        canvas.MoveTo(from.x + (to.x - from.x) * 0.3, from.y + (to.y - from.y) * 0.3 - lift);
        canvas.LineTo(to.x, to.y - lift * 0.6);
        canvas.SetColour(snow);
        // Keeps the round cap to this stroke, so that it doesn't carry over to later ones.
        canvas.Save();
        canvas.SetCap(Canvas::Cap::Round);
        canvas.Stroke(width * 0.6);
        canvas.Restore();
    }
    Drift(canvas, 62, 26);
}

void SnowNature::DrawIceBlocks(Canvas& canvas) {
    Strokes::Contact(canvas, 120);
    // `lean` shifts the upper points only, so the foot stays in place: x -62, width 70, height 130
    // and lean -22 give a foot from -97 to -27 and a tip at (-84, -130).
    const auto shard = [&](double x, double width, double height, double lean) {
        const Points outline{{x - width / 2, 2},
                             {x - width * 0.42 + lean, -height * 0.76},
                             {x + lean, -height},
                             {x + width * 0.4 + lean, -height * 0.7},
                             {x + width / 2, 2}};
        Strokes::TwoTone(canvas, outline,
                         {{x + width * 0.05, 4},
                          {x + lean * 0.8, -height * 0.7},
                          {x + lean, -height},
                          {x + width + lean, -height},
                          {x + width, 4}},
                         ice.lit, ice.dark);
        Strokes::Inside(canvas, outline, [&] {
            // Covers what lies left of the tip and above about 0.7 of the height. On the tall
            // block, 190 high, the snow ends near -133.
            Shape(canvas,
                  {{x - width + lean, -height * 0.7},
                   {x + lean, -height * 0.72},
                   {x + lean, -height * 1.1},
                   {x - width, -height * 1.1}},
                  snow);
        });
    };
    // The outer blocks lean away from the middle and come first, so the tall one stands in front
    // of them.
    shard(-62, 70, 130, -22);
    shard(66, 66, 116, 24);
    shard(0, 88, 190, 4);
    Drift(canvas, 118, 30);
}

void SnowNature::DrawBush(Canvas& canvas) {
    Nature::Bush(canvas, 240, 120, pine, 5);
    // The points go from left to right over the top and back along the lower edge, where heights
    // between -60 and -84 take turns and make the snow hang in lobes.
    const Points cap{{-112, -62}, {-96, -96}, {-50, -126}, {-4, -120}, {40, -122}, {88, -98},  {112, -62},
                     {84, -74},   {60, -60},  {30, -80},   {0, -64},   {-34, -84}, {-66, -64}, {-88, -76}};
    Curve(canvas, cap, snow, 5);
}
