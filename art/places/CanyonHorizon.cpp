/*
 * Builds the distant landscape out of mesas, buttes, a rock window and a railway, and adds sun
 * beams and a coyote for the sunset. Mesa and Butte turn a width and a height into a list of
 * steps, which Rock draws; Window and Railway paint their own shapes. DrawSkyline mixes the
 * palette into tones for three depths and paints from the farthest to the nearest, with dunes and
 * ground last. The beams and the coyote are separate, since the caller needs the first behind the
 * skyline and the second in front of it.
 */
#include "art/places/CanyonHorizon.h"

#include <cmath>
#include <numbers>

#include "art/Dice.h"
#include "art/Figures.h"
#include "art/places/CanyonRock.h"

using Horizon::Around;
using Palette::Mix;

namespace {

// The fourth argument of DrawRock is 0 here, where the rocks beside the road pass 5.
void Rock(Canvas& canvas, double x, const std::vector<RockStep>& steps, const RockTones& tones, int seed) {
    Around(canvas, [&] { DrawRock(canvas, x, steps, tones, 0, seed); });
}

// A long table of rock.
void Mesa(Canvas& canvas, double x, double width, double height, const RockTones& tones, int seed) {
    // One seed feeds both these dice and DrawRock. The braces below are evaluated from left to
    // right, so the rolls come in a fixed order, and one more call of `in` would change the shape
    // from there upwards.
    Dice dice(seed);
    const double w = width / 2, h = height;
    // Turns a share of the half width into a distance, give or take 0.04 of it. With a width of
    // 150, w is 75 and in(0.5) lies between 34.5 and 40.5.
    const auto in = [&](double share) { return w * (share + dice.Between(-0.04, 0.04)); };
    // Each step is a height with the left and right edge there, from the foot up. Two steps at one
    // height, as at 0.42 and 0.86, make a ledge. The foot starts at -3, under the ground line, so
    // that no gap shows there.
    Rock(canvas, x,
         {{-3, -w * 1.1, w * 1.1},
          {h * 0.36, -in(0.86), in(0.88)},
          {h * 0.42, -in(0.84), in(0.84)},
          {h * 0.42, -in(0.78), in(0.8)},
          {h * 0.86, -in(0.74), in(0.76)},
          {h * 0.86, -in(0.66), in(0.55)},
          {h, -in(0.62), in(0.5)}},
         tones, seed);
}

// A tower on a skirt of rubble.
void Butte(Canvas& canvas, double x, double width, double height, const RockTones& tones, int seed) {
    Dice dice(seed);
    const double w = width / 2, h = height;
    // The rolls are a little wilder than for a mesa, 0.05 instead of 0.04.
    const auto in = [&](double share) { return w * (share + dice.Between(-0.05, 0.05)); };
    // The skirt spreads beyond the given width: for a width of 150 it runs from -90 to 93.75.
    // Above it three ledges, at 0.34, 0.7 and 0.94 of the height, narrow the tower.
    Rock(canvas, x,
         {{-3, -w * 1.2, w * 1.25},
          {h * 0.24, -in(0.72), in(0.76)},
          {h * 0.34, -in(0.62), in(0.66)},
          {h * 0.34, -in(0.5), in(0.54)},
          {h * 0.7, -in(0.46), in(0.5)},
          {h * 0.7, -in(0.4), in(0.44)},
          {h * 0.94, -in(0.38), in(0.4)},
          {h * 0.94, -in(0.3), in(0.26)},
          {h, -in(0.24), in(0.2)}},
         tones, seed);
}

// The great window, 340 wide and 190 high; one sees far through it.
void Window(Canvas& canvas, double x, const RockTones& tones) {
    // One line runs over the outside from left to right and comes back along the inner curve. The
    // opening is thus not part of the shape and is left unpainted, so what was drawn earlier stays
    // visible in it.
    const Strokes::Points outline{
        {-196, 4},   {-176, -62}, {-158, -70}, {-150, -132}, {-128, -142}, {-118, -172}, {-70, -188},
        {-16, -184}, {10, -194},  {74, -190},  {112, -172},  {122, -150},  {142, -142},  {150, -84},
        {172, -74},  {204, 4},    {96, 4},     {90, -56},    {98, -88},    {78, -122},   {36, -142},
        {-14, -146}, {-58, -130}, {-86, -98},  {-82, -60},   {-92, 4}};
    Around(canvas, [&] {
        canvas.Translate(x, 0);
        Brushes::Shape(canvas, outline, tones.lit);
        Strokes::Inside(canvas, outline, [&] {
            // The shaded right side. It runs out to 240 and down to 9, past the outline, and is
            // trimmed by Inside.
            Brushes::Shape(canvas,
                           {{46, -200},
                            {34, -170},
                            {56, -150},
                            {48, -130},
                            {110, -110},
                            {112, -60},
                            {128, -40},
                            {120, 9},
                            {240, 9},
                            {240, -200}},
                           tones.shade);
            // The underside of the span. It follows the inner curve closely, so a change to the
            // opening needs a change here as well.
            Brushes::Shape(canvas,
                           {{-92, 9},
                            {-96, -60},
                            {-98, -104},
                            {-64, -140},
                            {-16, -157},
                            {40, -152},
                            {86, -128},
                            {40, -138},
                            {-14, -142},
                            {-56, -126},
                            {-82, -96},
                            {-78, -60},
                            {-86, 9}},
                           tones.deep);
            // Each row gives the left end, the right end and the height of a lit ledge on the left
            // flank. The lower edge stops 8 short, so the strip runs out in a slant.
            for (const auto& [from, to, high] : {std::array{-200.0, -104.0, 112.0},
                                                 {-200.0, -112.0, 84.0},
                                                 {-200.0, -90.0, 38.0},
                                                 {-130.0, -40.0, 163.0}})
                Brushes::Shape(canvas, {{from, -high - 6}, {to, -high - 5}, {to - 8, -high}, {from, -high}},
                               tones.cap, 0, 0.8);
            for (const double high : {126.0, 96.0, 44.0})
                Brushes::Shape(canvas, {{130, -high - 3}, {210, -high - 6}, {210, -high}}, tones.deep);
            Brushes::Shape(canvas,
                           {{-128, -146},
                            {-120, -176},
                            {-70, -192},
                            {-16, -188},
                            {10, -198},
                            {44, -196},
                            {38, -184},
                            {8, -184},
                            {-18, -174},
                            {-66, -178},
                            {-106, -164}},
                           tones.cap);
        });
    });
}

// A long freight train on a trestle between two mesas.
void Railway(Canvas& canvas, double x, const Place& place, uint32_t timber, uint32_t wagon) {
    constexpr double length = 330, deck = 62;
    Around(canvas, [&] {
        canvas.Translate(x, 0);
        // Thirteen trestles, from 8 to 320. Two legs spread from one point under the deck to 7 on
        // either side and end at y 4, below the ground line; a tie joins them at half height.
        for (double leg = 8; leg < length; leg += 26) {
            Figures::Beam(canvas, {{leg, -deck}, {leg - 7, 4}}, 3, timber);
            Figures::Beam(canvas, {{leg, -deck}, {leg + 7, 4}}, 3, timber);
            Figures::Beam(canvas, {{leg - 4, -deck * 0.5}, {leg + 4, -deck * 0.5}}, 2, timber);
        }
        Figures::Box(canvas, -20, -deck - 2, length + 40, 5, timber);
        // Wagons are 22 long and set 25 apart, which leaves gaps of 3. Their colours repeat in
        // threes: timber, green, then `wagon`.
        for (int i = 0; i < 8; ++i)
            Figures::Box(canvas, 70 + i * 25, -deck - 15, 22, 12,
                         i % 3 == 1 ? 0x1f6a5cu
                         : i % 3    ? wagon
                                    : timber);
        Brushes::Shape(canvas,
                       {{28, -deck - 3},
                        {28, -deck - 11},
                        {32, -deck - 13},
                        {34, -deck - 22},
                        {39, -deck - 22},
                        {39, -deck - 13},
                        {52, -deck - 13},
                        {52, -deck - 20},
                        {66, -deck - 20},
                        {66, -deck - 3}},
                       timber);
        // The smoke trails to the right, over the wagons, since the engine is at the left end.
        // From the first puff to the last the width grows from 30 to 66 while the opacity falls
        // from 0.95 to 0.59.
        for (int i = 0; i < 4; ++i)
            Brushes::Shape(canvas, Brushes::Slab(36 + i * 26, -deck - 36 - i * 9, 30 + i * 12, 8 + i, 1.4),
                           place.cloud, 0, 0.95 - i * 0.12);
    });
}

}  // namespace

void CanyonHorizon::DrawSkyline(Canvas& canvas, const Place& place) {
    // `haze` is the share of haze in the lit colour; the shade takes a little less, so some
    // contrast is left at a distance. At 0.46 the four mixing shares are 0.46, 0.391, 0.73 and
    // 0.07; at 0 they are 0, 0, 0.5 and 0.3. Keep it at 0.6 or below, because beyond that the
    // share of ink in the last tone turns negative.
    const auto depth = [&](uint32_t lit, uint32_t shade, double haze) {
        return RockTones{Mix(lit, place.haze, haze), Mix(shade, place.haze, haze * 0.85),
                         Mix(lit, place.haze, 0.5 + haze / 2), Mix(shade, Palette::ink, 0.3 - haze / 2)};
    };
    // The farthest and the middle rocks share the far colours and differ by haze alone; the near
    // ones have colours of their own.
    const RockTones farthest = depth(place.far, place.farShade, 0.46),
                    middle = depth(place.far, place.farShade, 0),
                    near = depth(place.near, place.nearShade, 0);

    for (const auto& [x, width, height, seed] : {std::tuple{40.0, 420.0, 52.0, 1},
                                                 {380.0, 300.0, 70.0, 2},
                                                 {700.0, 380.0, 46.0, 3},
                                                 {980.0, 260.0, 78.0, 4},
                                                 {1240.0, 420.0, 60.0, 5},
                                                 {1570.0, 280.0, 84.0, 6},
                                                 {1830.0, 360.0, 58.0, 7}})
        Mesa(canvas, x, width, height, farthest, seed);
    for (const auto& [x, width, height, seed] : {std::tuple{300.0, 90.0, 96.0, 11},
                                                 {590.0, 120.0, 118.0, 12},
                                                 {930.0, 80.0, 130.0, 13},
                                                 {1350.0, 110.0, 104.0, 15},
                                                 {1560.0, 60.0, 128.0, 16},
                                                 {1960.0, 120.0, 112.0, 17}})
        Butte(canvas, x, width, height, middle, seed);
    Mesa(canvas, 1120, 250, 92, middle, 18);
    Mesa(canvas, 1745, 300, 76, middle, 19);
    // Comes after the middle mesa at 1120, so its left end lies over that rock, and before the
    // near mesa at 1480, which hides its right end at 1530.
    Railway(canvas, 1180, place, near.deep, near.shade);
    Mesa(canvas, 1480, 150, 84, near, 20);
    // The three sisters.
    Butte(canvas, 676, 150, 168, near, 21);
    Butte(canvas, 792, 96, 132, near, 22);
    Butte(canvas, 878, 130, 188, near, 23);
    // Sky, sun and the rocks painted up to here show through the opening, roughly from x 118 to
    // 306. A rock meant to be seen in it must be drawn before this line.
    Window(canvas, windowX, near);
    Butte(canvas, 1660, 84, 176, near, 24);
    Butte(canvas, 1726, 60, 120, near, 25);
    Mesa(canvas, 1900, 190, 104, near, 26);

    // Low dunes hide where the rocks meet the plain.
    Horizon::Hills(canvas, Mix(place.ground, place.haze, 0.35), {2, 16, 5, 31});
    // The nearer dunes take the plain's own band colour without haze, so they must lie over the
    // hazy ones.
    Horizon::Hills(canvas, place.groundBand, {0, 9, 9, 32});
    Horizon::Ground(canvas, place);
}

void CanyonHorizon::DrawBeams(Canvas& canvas, Point sun, uint32_t colour) {
    constexpr int count = 15;
    for (int i = 0; i < count; ++i) {
        // Fifteen beams fan over the upper half, from 1.02 to 1.98 times pi, since y grows
        // downwards; number 7 points straight up. `count` must be at least 2, or the division
        // fails.
        const double angle = std::numbers::pi * (1.02 + 0.96 * i / (count - 1));
        // Long and short beams take turns, and both outermost ones are long.
        const double reach = i % 2 ? 330 : 560;
        const auto at = [&](double turn, double share) {
            return Point{sun.x + std::cos(angle + turn) * reach * share,
                         sun.y + std::sin(angle + turn) * reach * share};
        };
        // A beam is a kite: it starts at the sun, is widest at 0.7 of its reach and ends in a
        // point. A long one has its shoulders at 392, about 21.5 to either side.
        Brushes::Shape(canvas, {sun, at(-0.055, 0.7), at(0, 1), at(0.055, 0.7)}, colour, 0, 0.16);
    }
}

void CanyonHorizon::DrawCoyote(Canvas& canvas, Point foot, uint32_t colour) {
    canvas.Save();
    // The shape is drawn around the feet, so `foot` is where it sits. It reaches 70 up, with the
    // muzzle raised to the left, and dips 2 below the foot to leave no gap above the rock.
    canvas.Translate(foot.x, foot.y);
    Brushes::Shape(canvas,
                   {{-16, 2},   {-15, -2},  {-9, -4},   {-8, -20},  {-12, -31}, {-10, -41}, {-15, -50},
                    {-25, -58}, {-19, -58}, {-27, -67}, {-24, -70}, {-12, -62}, {-3, -60},  {9, -64},
                    {3, -52},   {5, -42},   {13, -30},  {20, -16},  {21, -5},   {34, -4},   {48, -13},
                    {46, -4},   {36, 2},    {-1, 2},    {2, -9},    {-4, -15},  {-5, 2}},
                   colour);
    canvas.Restore();
}
