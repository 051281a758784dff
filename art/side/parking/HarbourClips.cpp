// A ferry port from above: water, quay, containers and ships. The origin is the middle.
#include "art/Clip.h"
#include "art/Dice.h"
#include "art/side/Props.h"
#include "art/side/parking/Overhead.h"

using namespace Hardware;
using namespace Overhead;
using Brushes::Disc, Brushes::Shape, Figures::Beam, Figures::Box;
using Palette::gold, Palette::ink, Palette::Mix, Palette::paper, Palette::skyBlue;

namespace {

constexpr uint32_t sea = 0x1590d8, navy = 0x2b4bb8, glass = 0x2a2a5e;

// Laid 200 apart.
void DrawWater(Canvas& canvas, int) {
    Dice dice(7);
    // One unit past the spacing on every side, so that neighbours overlap by two and no gap opens
    // between them.
    Box(canvas, -101, -101, 202, 202, sea);
    for (int row = 0; row < 8; ++row) {
        // A strip ends at 35 + 55 = 90 at most, which keeps it from being cut at the tile's edge.
        // Rows 0, 3 and 6 are thin crests; of the others, odd rows lean to navy and even ones to
        // skyBlue.
        const Point at{dice.Between(-95, 35), -92.0 + row * 25};
        const bool crest = row % 3 == 0;
        Shape(canvas, Brushes::Slab(at.x, at.y, dice.Between(25, 55), crest ? 3 : 7, 1),
              crest ? paper : Mix(sea, row % 2 ? navy : skyBlue, 0.5));
    }
}

// 200 long, with the water below it.
void DrawQuay(Canvas& canvas, int) {
    // Painted first: the quay ends at y 12 and hides the top of this strip, so what stays visible,
    // from 12 to 26, reads as its shadow on the water.
    Box(canvas, -101, 10, 202, 16, ink, 0, 0.35);
    for (double x : {-50.0, 50.0}) {
        Disc(canvas, x, 15, 10, darkSteel, 2);
        Disc(canvas, x, 15, 4, ink);
    }
    Box(canvas, -101, -12, 202, 24, ink);
    // Four units less high than the ink below it, which leaves a line of 2 along both long edges.
    // The short ends get none, so pieces laid end to end join without a stroke.
    Box(canvas, -101, -10, 202, 20, lightSteel);
    Warning(canvas, {-100, -10, 200, 7}, gold, 20);
    Ball(canvas, {0, 3}, 6, orange, 1.5);
}

// 200 x 80.
void DrawContainer(Canvas& canvas, uint32_t colour, std::string_view cargo) {
    constexpr Rectangle box{-99, -39, 198, 78};
    CastShadow(canvas, box, 14);
    Block(canvas, box, colour, 1);
    // Fifteen ribs from -86 to 86, clear of the corner pieces, which begin at 89.
    for (double x = -86; x < 90; x += 12) Box(canvas, x, -31, 4, 62, Shade(colour));
    for (double x : {-98.0, 89.0})
        for (double y : {-38.0, 29.0}) Box(canvas, x, y, 9, 9, lightSteel, 1);
    // Goes over the ribs to give the word a plain ground. Nothing here fits the text to these 94
    // units, so a longer cargo needs a smaller size.
    Shape(canvas, Brushes::Slab(-50, -14, 94, 28), paper, 1.5);
    Brushes::Write(canvas, Brushes::DisplayFont(), cargo, -1, 8,
                   {.size = 19, .colour = ink, .align = Brushes::Align::Centre});
}

void DrawDrums(Canvas& canvas, int) {
    CastShadow(canvas, {-30, -30, 60, 60}, 8);
    Box(canvas, -30, -30, 60, 60, wood, 2);
    for (int i = 0; i < 4; ++i) {
        // i % 2 picks the column and i < 2 the row, so the gold drum, i = 2, stands at the lower
        // left.
        const Point at{i % 2 ? 14.0 : -14.0, i < 2 ? -14.0 : 14.0};
        const uint32_t paint = i == 2 ? gold : skyBlue;
        Disc(canvas, at.x, at.y, 13, Shade(paint), 1.5);
        Disc(canvas, at.x, at.y, 10, paint);
        Disc(canvas, at.x + 4, at.y - 4, 2.2, ink);
    }
}

// A hull with its bow at the bottom.
Strokes::Points Hull(double half, double stern, double shoulder, double bow) {
    // Halfway along the bow the hull is still 0.72 of its half width, where a straight line would
    // leave 0.5; that rounds the bow. Hull(130, -230, 160, 320) passes through (93.6, 240).
    const double between = (shoulder + bow) / 2;
    return {{-half, stern}, {half, stern},           {half, shoulder}, {half * 0.72, between},
            {0, bow},       {-half * 0.72, between}, {-half, shoulder}};
}

// Its ramp and car deck, 200 wide, reach from 290 above the origin to 40 below it.
void DrawFerry(Canvas& canvas, int) {
    Props::At(canvas, {20, 20}, 0, 1, [&] { Shape(canvas, Hull(130, -230, 160, 320), ink, 0, 0.4); });
    Shape(canvas, Hull(130, -230, 160, 320), navy, 3.5);
    // Shares the stern line with the navy hull but is 9 narrower on each side and 16 shorter at
    // the bow, so navy remains as a rim.
    Shape(canvas, Hull(121, -230, 157, 304), paper, 1.5);
    Box(canvas, -100, -230, 200, 270, 0x3f6f78, 2);
    Box(canvas, -100, -230, 9, 270, ink, 0, 0.3);
    // The lines part the deck into lanes of about 65, 70 and 65, wide enough for vehicles of 46.
    for (double x : {-35.0, 35.0}) Box(canvas, x - 1.5, -210, 3, 245, gold);
    // Reaches down to -228, two units over the deck, to cover the joint.
    Box(canvas, -100, -290, 200, 62, midSteel, 2.5);
    for (double y = -282; y < -232; y += 10) Box(canvas, -84, y, 168, 3, darkSteel);
    for (double x : {-100.0, 88.0}) Warning(canvas, {x, -290, 12, 62}, gold, 14);
    for (double x : {-111.0, 111.0})
        for (double y : {-170.0, -90.0, -10.0}) {
            Disc(canvas, x, y, 8, orange, 1.5);
            Disc(canvas, x, y, 3.5, paper, 1);
        }
    CastShadow(canvas, {-96, 46, 192, 140}, 12);
    // The block that follows ends at 180 and this shape at 196, so just a band of glass stays in
    // view on the bow side. The boat's cabin is made in the same way.
    Shape(canvas, Chamfered({-96, 46, 192, 150}, 22), glass, line);
    Block(canvas, {-96, 46, 192, 134}, lightSteel, 14);
    for (double x : {-68.0, -34.0}) {  // lifeboats
        Figures::Oval(canvas, {x, 108}, 26, 84, orange, 2);
        Box(canvas, x - 5, 86, 10, 44, paper, 1);
    }
    CastShadow(canvas, {16, 66, 56, 84}, 10);
    Shape(canvas, Chamfered({16, 66, 56, 84}, 14), gold, line);
    Shape(canvas, Chamfered({25, 75, 38, 66}, 9), ink);
    for (double y : {91.0, 106.0, 121.0}) Box(canvas, 29, y, 30, 4, darkSteel);
    // Angles are in radians: 3 is nearly half a turn, so this figure looks toward the bow.
    Walker(canvas, {-14, 240}, 3, orange, paper);
}

void DrawBoat(Canvas& canvas, int) {
    Props::At(canvas, {8, 8}, 0, 1, [&] { Shape(canvas, Hull(30, -66, 14, 76), ink, 0, 0.35); });
    Shape(canvas, Hull(30, -66, 14, 76), paper, line);
    Shape(canvas, Hull(23, -59, 12, 62), wood, 1.2);
    for (double x = -15; x < 20; x += 10) Box(canvas, x, -58, 1, 80, Shade(wood));
    Shape(canvas, Chamfered({-18, -18, 36, 46}, 6), glass, 1.5);
    Block(canvas, {-18, -22, 36, 38}, orange, 4, 1.5);
    Block(canvas, {-8, -74, 16, 14}, darkSteel, 2, 1.5);
}

void DrawGulls(Canvas& canvas, int) {
    // The shadow comes before its bird. Its shift of 16 and 18 is large against a wingspan of 42,
    // which makes the gulls seem to fly high.
    for (Point at : {Point{0, 0}, Point{-38, 26}, Point{30, 40}})
        for (bool shadow : {true, false}) {
            const double x = at.x + (shadow ? 16 : 0), y = at.y + (shadow ? 18 : 0);
            Shape(canvas,
                  {{x, y - 8},
                   {x + 3, y - 2},
                   {x + 10, y - 6},
                   {x + 21, y + 2},
                   {x + 3, y + 3},
                   {x, y + 10},
                   {x - 3, y + 3},
                   {x - 21, y + 2},
                   {x - 10, y - 6},
                   {x - 3, y - 2}},
                  shadow ? ink : paper, shadow ? 0 : 1.2, shadow ? 0.25 : 1);
        }
}

// Name, number of frames, picture. A picture takes a canvas and a frame number, so the containers,
// which need a colour and a word as well, are wrapped in lambdas.
constexpr Clip clips[] = {
    {"lot_water", 1, DrawWater},
    {"lot_quay", 1, DrawQuay},
    {"lot_container_teal", 1, [](Canvas& canvas, int) { DrawContainer(canvas, skyBlue, "NITRO"); }},
    {"lot_container_gold", 1, [](Canvas& canvas, int) { DrawContainer(canvas, gold, "LEMONS"); }},
    {"lot_container_violet", 1, [](Canvas& canvas, int) { DrawContainer(canvas, violet, "TYRES"); }},
    {"lot_drums", 1, DrawDrums},
    {"lot_ferry", 1, DrawFerry},
    {"lot_boat", 1, DrawBoat},
    {"lot_gulls", 1, DrawGulls},
};

}  // namespace

// The table has static storage, so the span stays valid after the return.
std::span<const Clip> HarbourClips() {
    return clips;
}
