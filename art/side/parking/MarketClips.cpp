// A market square from above: lawns, hedges, houses, stalls and a fountain. The origin is the middle.
#include "art/Clip.h"
#include "art/Dice.h"
#include "art/side/parking/Overhead.h"
#include "core/PointMath.h"

using namespace Hardware;
using namespace Overhead;
using Brushes::Disc, Brushes::Shape, Figures::Beam, Figures::Box;
using Palette::gold, Palette::ink, Palette::Mix, Palette::paper, Palette::signal, Palette::skyBlue;

namespace {

constexpr uint32_t pink = 0xff7fb0, blue = 0x3f7bff;
constexpr Rectangle tile{-101, -101, 202, 202};  // laid 200 apart, so that no seam shows

void Flowers(Canvas& canvas, const Rectangle& bed, int count) {
    // The count is also the seed: another count scatters the whole bed anew instead of adding a
    // flower, and beds of the same count share one pattern.
    Dice dice(count);
    for (int i = 0; i < count; ++i) {
        // Values in braces are evaluated from left to right, so x takes its number from the dice
        // before y.
        const Point at{dice.Between(bed.x, bed.Right()), dice.Between(bed.y, bed.Bottom())};
        Figures::Star(canvas, at, 4.5, i % 3 ? paper : pink);
        Disc(canvas, at.x, at.y, 1.4, gold);
    }
}

void DrawLawn(Canvas& canvas, int) {
    Box(canvas, tile.x, tile.y, tile.width, tile.height, lawn);
    // Stripes of 50 repeat every 100, so the pattern runs on into a tile laid 200 further.
    for (double x : {-100.0, 0.0}) Box(canvas, x, tile.y, 50, tile.height, Mix(lawn, leaf, 0.22));
    // The bed ends 10 before the tile's nominal edge. With stars of 4.5, no flower is cut by a
    // neighbour.
    Flowers(canvas, {-90, -90, 180, 180}, 7);
}

void DrawPaving(Canvas& canvas, int) {
    Dice dice(3);
    Box(canvas, tile.x, tile.y, tile.width, tile.height, Mix(paving, wood, 0.45));
    // Five by five slabs of 38 in cells of 40. The last slab ends at 99, where the next tile
    // starts, so the overlap touches nothing but the joint.
    for (double y = -100; y < 100; y += 40)
        for (double x = -100; x < 100; x += 40)
            Box(canvas, x + 1, y + 1, 38, 38, Mix(paving, wood, dice.Chance(0.25) ? 0.2 : 0));
}

// 200 long, along the edge of the asphalt.
void DrawKerb(Canvas& canvas, int) {
    Box(canvas, -101, -7, 202, 14, ink);
    Box(canvas, -101, -5, 202, 10, paper);
    // The 50 of one blue and one pale piece goes four times into 200, so the rhythm holds from
    // kerb to kerb.
    for (double x = -100; x < 100; x += 50) Box(canvas, x, -5, 25, 10, skyBlue);
}

void DrawHedge(Canvas& canvas, int) {
    // Crowns of radius 21 stand 28 apart and overlap by 14. Going from left to right, each later
    // one covers part of the shadow of the one before; odd ones sit 3 lower to break the line.
    for (int i = 0; i < 7; ++i) Crown(canvas, {-84.0 + i * 28, i % 2 * 3.0}, 21, leaf, green);
}

// 280 x 60, between two rows of spaces.
void DrawIsland(Canvas& canvas, int) {
    // CastShadow works with square corners while the island's are cut, so its box is taken 6
    // smaller on each side.
    CastShadow(canvas, {-134, -24, 268, 48}, 9);
    Shape(canvas, Chamfered({-140, -30, 280, 60}, 16), paper, line);
    Shape(canvas, Chamfered({-133, -23, 266, 46}, 12), lawn, 1.2);
    Flowers(canvas, {-120, -15, 240, 30}, 26);
    // After the flowers, so that a crown hides those that fall below it.
    for (double x : {-104.0, 104.0}) Crown(canvas, {x, -2}, 17, leaf, green);
}

// The colours are template arguments, which leaves the plain signature of canvas and frame that
// the clip table needs. The house, stall and people do likewise.
template <uint32_t colour, uint32_t top>
void DrawTree(Canvas& canvas, int) {
    Crown(canvas, {}, 54, colour, top);
}

// A hipped roof of 240 x 160.
template <uint32_t tiles>
void DrawHouse(Canvas& canvas, int) {
    constexpr Rectangle eaves{-120, -80, 240, 160};
    CastShadow(canvas, eaves, 22);
    // The whole roof gets the plain colour, which remains on the upper slope. The left hip is then
    // lightened and the right hip and lower slope are darkened, to suit a sun at the upper left.
    Shape(canvas, Chamfered(eaves, 0), tiles, 3);
    Shape(canvas, {{-120, -80}, {-56, 0}, {-120, 80}}, Mix(tiles, paper, 0.3));
    Shape(canvas, {{120, -80}, {56, 0}, {-56, 0}, {-120, 80}, {120, 80}}, Shade(tiles));
    // Rows of tiles on both slopes. The hips move out 64 over a height of 80, or 0.8 per unit, so
    // each row ends on them: at y = 65 it starts at -108 and is 216 long.
    for (double y = 13; y < 78; y += 13)
        for (double side : {-1.0, 1.0})
            Box(canvas, -56 - y * 0.8, side * y, 112 + y * 1.6, 1.5, ink, 0, 0.25);
    for (double side : {-1.0, 1.0})
        Beam(canvas, {{side * 119, -79}, {side * 56, 0}, {side * 119, 79}}, 2, ink);
    // After the hips, to cover their meeting points at the ridge's ends.
    Beam(canvas, {{-56, 0}, {56, 0}}, 4, Shine(tiles), 1.5);
    for (double x : {-52.0, 18.0}) {
        Box(canvas, x, 30, 34, 26, 0x2a2a5e, 2);
        Shape(canvas, Brushes::Slab(x + 4, 32, 8, 22, 0.5), 0x8fd8e8);
    }
    CastShadow(canvas, {24, -46, 22, 22}, 10);
    Block(canvas, {24, -46, 22, 22}, paving, 1, 2);
    Disc(canvas, 35, -35, 5, ink);
}

// An awning, with crates of fruit below it.
template <uint32_t colour>
void DrawStall(Canvas& canvas, int) {
    // Indexed by crate, so it needs an entry for each of the four.
    constexpr uint32_t fruit[]{orange, green, signal, gold};
    CastShadow(canvas, {-56, -40, 112, 64}, 12);
    for (int crate = 0; crate < 4; ++crate) {
        const double x = -52 + crate * 27;
        Box(canvas, x, 22, 23, 24, wood, 1.5);
        // Two rows of three: i / 3 is a whole-number division and gives the row, i % 3 the column.
        for (int i = 0; i < 6; ++i)
            Disc(canvas, x + 5 + i % 3 * 6.5, 33 + i / 3 * 7.0, 3.4, fruit[crate], 0.8);
    }
    // Outlined discs go below the awning, and plain cloth discs later fill them from above. So ink
    // shows just around the scallops' lower edge. Seven stripes of 16 make up the awning's 112.
    for (int stripe = 0; stripe < 7; ++stripe) Disc(canvas, -48 + stripe * 16, 21, 8, ink, 2);
    Box(canvas, -56, -40, 112, 62, ink, 2);
    for (int stripe = 0; stripe < 7; ++stripe) {
        const uint32_t cloth = stripe % 2 ? paper : colour;
        Box(canvas, -56 + stripe * 16, -40, 16, 30, cloth);
        Box(canvas, -56 + stripe * 16, -10, 16, 32, Mix(cloth, ink, 0.18));
        Disc(canvas, -48 + stripe * 16, 21, 8, Mix(cloth, ink, 0.18));
    }
}

void DrawParasol(Canvas& canvas, int) {
    Disc(canvas, 9, 9, 32, ink, 0, 0.35);
    Around(canvas, 3, [&](int) { Block(canvas, {28, -8, 15, 16}, wood, 3, 1.5); });
    Disc(canvas, 0, 0, 32, paper, 2);
    // Eighths of a turn with equal gaps: i = 1 runs from 0.25 to 0.375. The paper disc shows in
    // between.
    for (int i = 0; i < 4; ++i) Slice(canvas, {}, 32, i / 4.0, (i + 0.5) / 4, orange);
    Disc(canvas, 0, 0, 3.5, gold, 1.5);
}

// Of radius 90.
void DrawFountain(Canvas& canvas, int) {
    Disc(canvas, 8, 8, 90, ink, 0, 0.4);
    Disc(canvas, 0, 0, 90, paper, 3);
    Around(canvas, 16, [&](int) { Beam(canvas, {{76, 0}, {89, 0}}, 1.5, Shade(paving)); });
    Disc(canvas, 0, 0, 75, Shade(skyBlue), 2);
    // Smaller by 5 and moved by 3 both ways, so the darker water shows mostly at the upper left,
    // as the rim's shadow. The far side reaches about 74.2 and stays inside the 75.
    Disc(canvas, 3, 3, 70, skyBlue);
    Around(canvas, 8, [&](int) {
        Shape(canvas, {{22, 0}, {50, -4}, {56, 0}, {50, 4}}, paper);
        Disc(canvas, 58, 0, 8, paper, 0, 0.5);
        Disc(canvas, 56, 22, 2.5, paper);
    });
    // Covers the inner ends of the jets, which start at 22.
    Ball(canvas, {}, 24, paving, 2);
    Ball(canvas, {}, 10, gold, 1.5);
}

template <int seed>
void DrawPeople(Canvas& canvas, int) {
    constexpr uint32_t coats[]{pink, blue, gold, green, violet}, hairs[]{0x4a2a24, gold, orange};
    // The seed sets the distances, the turn of the group and the coats. It must not be negative,
    // since it indexes the coats: seed 3 gives green, violet and pink.
    Dice dice(seed);
    // Steps of 2.1 are about a third of a turn. Taking 1.5, nearly a quarter, from the angle makes
    // each one face the middle: somebody at angle 0, on the right, looks left.
    for (int i = 0; i < 3; ++i)
        Walker(canvas, Rotated({dice.Between(16, 26), 0}, seed + i * 2.1), seed + i * 2.1 - 1.5,
               coats[(seed + i) % 5], hairs[i]);
}

void DrawZebra(Canvas& canvas, int) {
    for (double x = -98; x < 100; x += 36) Box(canvas, x, -30, 18, 60, paper, 0, 0.7);
}

void DrawDashes(Canvas& canvas, int) {
    // The gaps of 25 at the ends add up to the middle gap of 50 when pieces lie 200 apart.
    for (double x : {-75.0, 25.0}) Box(canvas, x, -2, 50, 4, gold, 0, 0.8);
}

constexpr Clip clips[] = {
    {"lot_lawn", 1, DrawLawn},
    {"lot_paving", 1, DrawPaving},
    {"lot_kerb", 1, DrawKerb},
    {"lot_hedge", 1, DrawHedge},
    {"lot_island", 1, DrawIsland},
    {"lot_linden", 1, DrawTree<leaf, green>},
    {"lot_cherry", 1, DrawTree<pink, 0xffc8dc>},
    {"lot_house_orange", 1, DrawHouse<0xf08a4c>},
    {"lot_house_teal", 1, DrawHouse<0x3bbfb0>},
    {"lot_stall_blue", 1, DrawStall<blue>},
    {"lot_stall_pink", 1, DrawStall<pink>},
    {"lot_parasol", 1, DrawParasol},
    {"lot_fountain", 1, DrawFountain},
    {"lot_people1", 1, DrawPeople<1>},
    {"lot_people2", 1, DrawPeople<3>},
    {"lot_zebra", 1, DrawZebra},
    {"lot_dashes", 1, DrawDashes},
};

}  // namespace

std::span<const Clip> MarketClips() {
    return clips;
}
