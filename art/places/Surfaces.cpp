/*
 * Paints the square textures for roads and verges, with colours mostly taken or mixed from the
 * place that is passed in. A road is built as asphalt, tyre marks, then water, ice or light, then
 * painted lines, and at last drifts where the verge creeps in; a verge is a banded ground with
 * scattered marks. Whatever leaves the texture at the bottom is drawn again one size higher, so
 * the picture repeats without a seam. Scattered things come from dice with a fixed seed for each
 * layer.
 */
#include "art/places/Surfaces.h"

#include <cmath>

#include "art/Dice.h"
#include "art/Figures.h"

using Figures::Box;
using Palette::Mix;
using Surfaces::size;

namespace {

// `count` light and as many dark bands over a part of the width.
void Bands(Canvas& canvas, double x, double width, uint32_t light, uint32_t dark, int count = 8) {
    for (int i = 0; i < count * 2; ++i) {
        // Both edges are rounded by the same formula, so the bottom of one band is the top of the
        // next, without gap or overlap. With a count of 10 the edges fall on 0, 26, 51 and 77.
        const double top = std::round(i * size / count / 2), bottom = std::round((i + 1) * size / count / 2);
        Box(canvas, x, top, width, bottom - top, i % 2 ? dark : light);
    }
}

// A long thin mark with pointed ends; what reaches over an edge of the texture comes in on the other side.
struct Streak {
    // x is the middle of the mark and width its full width; y is the upper end, from which the
    // length runs down.
    double x, y, width, length;
};
// Expects y within the texture and a length of at most one size; a longer mark would overlap its
// own copy and show double where it is translucent.
void Draw(Canvas& canvas, const Streak& streak, uint32_t colour, double alpha = 1) {
    const auto& [x, y, width, length] = streak;
    // A mark can leave on the left or right but lengthwise just at the bottom, since y is its top.
    // One at y = 210 with length 420 ends at 630, and its copy at -302 fills rows 0 to 118.
    for (const double across : {-size, 0.0, size})
        for (const double along : {0.0, -size}) {
            const double left = x + across, top = y + along, w = width / 2;
            if (left + w < 0 || left - w > size || top > size || top + length < 0) continue;
            Brushes::Shape(canvas,
                           {{left, top},
                            {left + w * 0.7, top + length * 0.16},
                            {left + w, top + length * 0.5},
                            {left + w * 0.7, top + length * 0.84},
                            {left, top + length},
                            {left - w * 0.7, top + length * 0.84},
                            {left - w, top + length * 0.5},
                            {left - w * 0.7, top + length * 0.16}},
                           colour, 0, alpha);
        }
}

// The two wheels of a rider who braked late.
void TyreMarks(Canvas& canvas, const Place& place) {
    // Seven of the ten lie between the two lane lines, at about 171 and 341, so the middle lane
    // looks the most used.
    for (const Streak& mark : {Streak{178, 20, 11, 400},
                               {196, 180, 9, 330},
                               {232, 300, 12, 380},
                               {247, 60, 8, 300},
                               {262, 210, 14, 420},
                               {291, 30, 9, 260},
                               {318, 330, 12, 340},
                               {366, 90, 8, 400},
                               {120, 250, 7, 360},
                               {412, 200, 7, 340}})
        Draw(canvas, mark, place.roadMark);
    for (const Streak& shine :
         {Streak{92, 40, 6, 420}, {214, 150, 5, 380}, {340, 10, 5, 400}, {440, 260, 6, 420}})
        Draw(canvas, shine, Mix(place.road, place.line, 0.13));
}

void Asphalt(Canvas& canvas, const Place& place) {
    // The default count gives sixteen bands of 32 units.
    Bands(canvas, 0, size, place.road, place.roadBand);
}

// Kerbs, edge lines and lanes.
void Lines(Canvas& canvas, const Place& place) {
    constexpr int kerbs = 10;  // a pair in 51 rows; shorter ones flicker

    for (const bool right : {false, true}) {
        // Turns an offset from the left edge into the same offset from the right one: 24 with a
        // width of 4 becomes 512 - 24 - 4 = 484. The width is needed because a box is placed by
        // its left side.
        const auto left = [&](double from, double width) { return right ? size - from - width : from; };
        Bands(canvas, left(0, 24), 24, place.kerb, place.kerbLight, kerbs);
        Box(canvas, left(24, 4), 0, 4, size, place.roadMark);
        Box(canvas, left(36, 7), 0, 7, size, place.line);
    }
    // The dashes repeat every 128 units, a quarter of the texture, so the rhythm goes on across
    // the seam. Subtracting 3.5 centres the line of 7 on the third.
    for (const double x : {size / 3, size * 2 / 3})
        for (double y = 0; y < size; y += 128) Box(canvas, x - 3.5, y, 7, 52, place.line);
}

// Water, ice or light that lies on the road: three slabs with straight ends, since the nearest rows are as
// tall as a wheel and would show every slanted edge as steps.
struct Pool {
    // As with a streak, x is the middle and y the upper end.
    double x, y, width, length;
};
void Draw(Canvas& canvas, const Pool& pool, uint32_t colour, uint32_t light) {
    // Slabs are given as shares of the pool's width about its middle and of its length from the
    // top. The shining ones come last, to lie on the others.
    constexpr struct {
        double left, right, top, bottom;
        bool shines;
    } slabs[] = {{-0.28, 0.36, 0, 0.3, false},
                 {-0.5, 0.5, 0.2, 0.72, false},
                 {-0.38, 0.2, 0.6, 1, false},
                 {-0.34, -0.1, 0.3, 0.58, true},
                 {0.0, 0.3, 0.4, 0.64, true}};
    // Copies are made lengthwise only, so a pool must keep half its width away from the sides.
    // Rounding puts every edge on a whole row: for y = 40 and length 24 the second slab covers
    // rows 45 to 56. The body slabs overlap, so rounding opens no gap between them.
    for (const double along : {0.0, -size})
        for (const auto& [left, right, top, bottom, shines] : slabs)
            Box(canvas, pool.x + left * pool.width, std::round(pool.y + along + top * pool.length),
                (right - left) * pool.width, std::round((bottom - top) * pool.length),
                shines ? light : colour);
}

// Tongues of the verge that creep over the kerbs here and there.
void Drifts(Canvas& canvas, uint32_t colour, uint32_t shade, double reach, int seed) {
    Dice dice(seed);
    for (const double edge : {0.0, size})
        for (double y = dice.Between(0, 60); y < size - 40; y += dice.Between(170, 260)) {
            // The tongue is centred on the edge of the texture and half of it falls outside, hence
            // the doubling. Its tip reaches 0.56 of the width inwards: with a reach of 46 that is
            // 26 to 52 units, past the kerb of 24.
            const double width = reach * dice.Between(0.5, 1) * 2, length = dice.Between(70, 130);
            for (const double along : {0.0, -size}) {
                // Each copy gets its own saved state, or the shifts would add up.
                canvas.Save();
                canvas.Translate(edge, y + along);
                Brushes::Shape(canvas,
                               {{0, 0},
                                {width * 0.56, length * 0.4},
                                {width * 0.5, length * 0.66},
                                {0, length},
                                {-width * 0.5, length * 0.6},
                                {-width * 0.56, length * 0.4}},
                               shade);
                // The second shape is smaller and starts 8 units lower, so a rim of the shade
                // stays visible around it.
                Brushes::Shape(canvas,
                               {{0, 8},
                                {width * 0.44, length * 0.4},
                                {width * 0.38, length * 0.62},
                                {0, length * 0.92},
                                {-width * 0.38, length * 0.6},
                                {-width * 0.44, length * 0.4}},
                               colour);
                canvas.Restore();
            }
        }
}

// A verge in two bands, worn along the road's edge.
void Verge(Canvas& canvas, const Place& place, uint32_t worn) {
    Bands(canvas, 0, size, place.ground, place.groundBand);
    // Both edges are worn, since either of them can lie against the road.
    for (const double edge : {0.0, size - 12}) Box(canvas, edge, 0, 12, size, worn);
}

// Marks scattered over the verge, none near the road.
void Scatter(Canvas& canvas, int count, double width, double length, uint32_t colour, int seed,
             double alpha = 1) {
    // The margin of 40 applies to the middle of a mark, so a wide one reaches closer to the edge.
    // Sizes grow by up to 1.2, so a base length above 426 could exceed the texture.
    Dice dice(seed);
    // The values stand in braces, which are evaluated from left to right; that fixes which throw
    // of the dice becomes which value.
    for (int i = 0; i < count; ++i)
        Draw(canvas,
             {dice.Between(40, size - 40), dice.Between(0, size), width * dice.Between(0.6, 1.2),
              length * dice.Between(0.6, 1.2)},
             colour, alpha);
}

}  // namespace

void Surfaces::DrawRoad(Canvas& canvas, const Place& place) {
    Asphalt(canvas, place);
    TyreMarks(canvas, place);
    Lines(canvas, place);
}

void Surfaces::DrawDustyRoad(Canvas& canvas, const Place& place) {
    DrawRoad(canvas, place);
    // The drifts take the ground colour of the same place, so they look like part of the verge,
    // and they come last to cover kerbs and lines.
    Drifts(canvas, place.ground, place.groundMark, 46, 3);
}

void Surfaces::DrawWetRoad(Canvas& canvas, const Place& place) {
    Asphalt(canvas, place);
    TyreMarks(canvas, place);
    // Water and its gleam are blends of the road with two of the sky's colours, so puddles change
    // with the hour of the place.
    const uint32_t water = Mix(place.road, place.sky[1], 0.5), light = Mix(place.road, place.sky[2], 0.7);
    for (const Pool& puddle : {Pool{110, 40, 110, 24},
                               {404, 150, 130, 30},
                               {250, 262, 90, 20},
                               {96, 352, 100, 26},
                               {420, 440, 100, 22}})
        Draw(canvas, puddle, water, light);
    // The lines follow the puddles, so they stay readable where water crosses them.
    Lines(canvas, place);
}

void Surfaces::DrawIcyRoad(Canvas& canvas, const Place& place) {
    Asphalt(canvas, place);
    TyreMarks(canvas, place);
    // The sheets take their body from the sky but their gleam from the snowy ground.
    const uint32_t ice = Mix(place.road, place.sky[2], 0.4), light = Mix(place.road, place.ground, 0.7);
    for (const Pool& sheet :
         {Pool{126, 90, 120, 28}, {392, 214, 130, 32}, {292, 330, 80, 20}, {110, 450, 96, 24}})
        Draw(canvas, sheet, ice, light);
    Lines(canvas, place);
    Drifts(canvas, place.ground, place.groundMark, 52, 6);
}

void Surfaces::DrawCityRoad(Canvas& canvas, const Place& place) {
    Asphalt(canvas, place);
    TyreMarks(canvas, place);
    // Signs and lamps that shine on the asphalt.
    constexpr uint32_t lights[]{0xff5aa8, Palette::skyBlue, 0x9a6bff};
    // The third value picks one of the three colours above and must stay from 0 to 2. Each colour
    // is used twice, weakly for the slabs and more strongly for the gleam.
    for (const auto& [x, y, light] : {std::tuple{84.0, 20.0, 0},
                                      {420.0, 96.0, 1},
                                      {250.0, 176.0, 2},
                                      {96.0, 262.0, 1},
                                      {430.0, 340.0, 0},
                                      {118.0, 430.0, 2}})
        Draw(canvas, Pool{x, y, 74, 26}, Mix(place.road, lights[light], 0.22),
             Mix(place.road, lights[light], 0.55));
    Lines(canvas, place);
}

void Surfaces::DrawGrass(Canvas& canvas, const Place& place) {
    Verge(canvas, place, Mix(place.groundMark, 0x8a4b3a, 0.3));
    // Layers go from broad to narrow: long patches near the ground colour, paler ones, then short
    // marks in the full mark colour.
    Scatter(canvas, 9, 46, 330, Mix(place.ground, place.groundMark, 0.42), 11);
    Scatter(canvas, 7, 30, 260, Mix(place.ground, Palette::paper, 0.2), 12);
    Scatter(canvas, 12, 10, 110, place.groundMark, 13);
}

void Surfaces::DrawSand(Canvas& canvas, const Place& place) {
    Verge(canvas, place, place.groundMark);
    Scatter(canvas, 8, 54, 360, Mix(place.ground, place.groundMark, 0.4), 21);
    Scatter(canvas, 7, 34, 300, Mix(place.ground, Palette::paper, 0.22), 22);
    Scatter(canvas, 5, 14, 60, Mix(place.groundMark, Palette::ink, 0.2), 23);
}

void Surfaces::DrawLeaves(Canvas& canvas, const Place& place) {
    Verge(canvas, place, Mix(place.groundMark, place.ground, 0.3));
    Scatter(canvas, 8, 60, 320, Mix(place.ground, place.groundMark, 0.5), 31);
    Scatter(canvas, 6, 44, 260, Mix(place.ground, Palette::ink, 0.14), 32);
    Scatter(canvas, 5, 34, 180, Mix(place.groundMark, Palette::gold, 0.3), 33);
}

void Surfaces::DrawSnow(Canvas& canvas, const Place& place) {
    Verge(canvas, place, place.groundMark);
    Scatter(canvas, 7, 70, 380, Mix(place.ground, place.groundMark, 0.5), 41);
    Scatter(canvas, 6, 40, 300, Mix(place.ground, 0xffffff, 0.6), 42);
    // Straight lines over the whole length meet themselves at the seam.
    for (const double x : {196.0, 222.0})
        Box(canvas, x, 0, 7, size, place.groundMark);  // where a sledge went
}

void Surfaces::DrawPavement(Canvas& canvas, const Place& place) {
    Verge(canvas, place, place.groundMark);
    for (const double x : {96.0, 256.0, 416.0}) Box(canvas, x - 3, 0, 6, size, place.groundMark);
    // Joints every 128 units divide the texture into four, so the slabs keep their length where it
    // repeats.
    for (double y = 0; y < size; y += 128) Box(canvas, 0, y, size, 4, place.groundMark);
    Scatter(canvas, 5, 40, 260, Mix(place.ground, place.groundMark, 0.4), 51);
    Scatter(canvas, 4, 20, 220, Mix(place.ground, place.kerb, 0.22), 52);
}
