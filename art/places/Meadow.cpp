/*
 * Paints a morning and an evening backdrop and lists the standing and moving pictures of the
 * place. Both painters work from back to front: sky, sun, clouds, distant range, nearer mountains,
 * mist, then three rows of hills with landmarks among them, and the ground. Later shapes cover
 * earlier ones, so moving a call changes what stands in front. Landmarks are wrapped in Around to
 * continue over the seam, while the Horizon brushes are called directly. The two lists share one
 * windmill: step 0 stands in the first, steps 1 to 3 in the second.
 */
#include "art/places/Meadow.h"

#include "art/places/Animals.h"
#include "art/places/Horizon.h"
#include "art/places/Landmarks.h"
#include "art/places/MeadowFarm.h"
#include "art/places/MeadowNature.h"

using Horizon::Around;
using Horizon::Range;
using Palette::Mix;
using Palette::paper;

void Meadow::DrawMorning(Canvas& canvas, const Place& place) {
    // The back range is blended with the sky's third colour, the nearer one keeps the plain `far`
    // tones; this sets the two apart.
    const uint32_t distant = Mix(place.far, place.sky[2], 0.55),
                   distantShade = Mix(place.farShade, place.sky[2], 0.5);
    Horizon::Sky(canvas, place, {-250, -160, -80});
    // Rays and sun must share one centre, so change both lines together. The rays begin at 84,
    // clear of the disc's radius of 46, and end at 900, within the half turn of 1024.
    Horizon::Rays(canvas, {560, -178}, 84, 900, 22, place.sun, 0.1);
    Horizon::Sun(canvas, place, {560, -178}, 46);
    Horizon::Clouds(canvas, place,
                    {{120, -300, 260, 1},
                     {900, -236, 230, 2},
                     {1240, -300, 300, 3},
                     {1560, -226, 200, 4},
                     {1890, -330, 260, 5},
                     {560, -350, 220, 6}});
    Range(canvas,
          {{60, 420, 118, 0.4},
           {480, 380, 104, 0.4},
           {760, 420, 128, 0.42},
           {1130, 460, 112, 0.4},
           {1420, 400, 126, 0.4},
           {1800, 440, 120, 0.4}},
          distant, distantShade, paper, 20);
    // The horn that gives the valley its name, and its lesser neighbours.
    Range(canvas,
          {{420, 300, 118, 0.36},
           {40, 330, 128, 0.36},
           {930, 360, 150, 0.36},
           {1090, 380, 186, 0.36},
           {1520, 340, 122, 0.34},
           {1700, 400, 164, 0.36}},
          place.far, place.farShade, paper, 40);
    // Drawn after its neighbours to stand in front of them, and higher than the tallest, 232
    // against 186. The lean moves its top by 0.16 of half the width, 32 units. Named fields must
    // keep the order of the struct.
    Horizon::Peak(canvas, {.x = 230,
                           .width = 400,
                           .height = 232,
                           .lit = place.far,
                           .dark = place.farShade,
                           .cap = paper,
                           .capShare = 0.4,
                           .seed = 7,
                           .lean = 0.16});
    // After the mountains and before the hills, so that it veils the feet of the former and leaves
    // the latter clear.
    Horizon::Mist(canvas, place.haze, -34, 34);

    // Named because more than one call needs the same ridge: the hills, their grove and, for
    // `back`, the feet of the wind wheels. The back ridge is the higher one, so it shows above the
    // middle one.
    const Horizon::Ridge back{26, 74, 6, 3}, middle{10, 50, 8, 5};
    const uint32_t hill = Mix(place.near, place.haze, 0.3);
    Horizon::Hills(canvas, hill, back);
    Horizon::Grove(canvas, Mix(place.nearShade, place.haze, 0.25), back, 15, 0.5, 8, true);
    const Landmarks::Tones walls{paper, 0xd9c3c4, 0xd9704a, 0x9c4a52, 0};
    // A mound and its landmark belong together: the village's foot at -60 sits 2 units inside a
    // hill 62 high, the castle's at -90 inside one of 92. Change one height and the other must
    // follow.
    Horizon::Mound(canvas, 640, 360, 62, place.near);
    Around(canvas, [&] { Landmarks::Village(canvas, {640, -60}, 0.95, walls); });
    Horizon::Mound(canvas, 1780, 300, 92, place.nearShade, 0.36);
    Around(canvas, [&] {
        Landmarks::Castle(canvas, {1780, -90}, 0.9, {paper, 0xcdb9c4, 0x4f7fb0, 0x34548c, 0});
    });
    // Five wheels, 58 units apart, take their feet from the ridge; the minus turns a height into a
    // y. Masts alternate between 92 and 76. The angles run from 0 to 2, less than the third of a
    // turn (2.09) after which a wheel looks the same, so no two match.
    for (int i = 0; i < 5; ++i)
        Around(canvas, [&] {
            Landmarks::WindWheel(canvas, {1240.0 + i * 58, -back.Height(1240.0 + i * 58)}, 92 - i % 2 * 16,
                                 paper, i * 0.5);
        });
    Around(canvas, [&] { Landmarks::Balloon(canvas, {1560, -196}, 0.9, Palette::gold, 0xef7d3a); });
    Around(canvas, [&] { Landmarks::Balloon(canvas, {1640, -150}, 0.5, 0x3f8fd0, paper); });
    // Follows the landmarks so that this ridge can hide their feet. The balloons stay clear: the
    // lower basket ends at y = -125, the ridge at -50.
    Horizon::Hills(canvas, place.near, middle);
    Horizon::Grove(canvas, place.nearShade, middle, 18, 0.6, 9);
    Horizon::Hills(canvas, Mix(place.near, place.ground, 0.6), {2, 20, 5, 12});
    Horizon::RoundTrees(canvas, place.nearShade, 2, 12, 4);
    Horizon::Ground(canvas, place);
}

void Meadow::DrawEvening(Canvas& canvas, const Place& place) {
    const uint32_t distant = Mix(place.far, place.sky[2], 0.5),
                   distantShade = Mix(place.farShade, place.sky[2], 0.42);
    // Takes the place of white paper on the snow and on the chapel's walls in the evening light.
    const uint32_t rose = Mix(paper, place.sky[2], 0.3);
    // The disc has a radius of 82, so its lower edge lies 18 units below the horizon, where the
    // ground covers it.
    const Point sun{500, -64};
    Horizon::Sky(canvas, place, {-290, -180, -84});
    Horizon::Rays(canvas, sun, 130, 900, 26, place.sun, 0.13);
    Horizon::Sun(canvas, place, sun, 82);
    Horizon::Clouds(canvas, place,
                    {{250, -246, 330, 11},
                     {700, -206, 260, 12},
                     {1060, -300, 340, 13},
                     {1420, -236, 280, 14},
                     {1800, -280, 360, 15},
                     {560, -330, 300, 16}});
    Range(canvas,
          {{20, 420, 116, 0.4},
           {290, 300, 84, 0.4},
           {760, 400, 112, 0.42},
           {1010, 420, 134, 0.4},
           {1330, 460, 118, 0.4},
           {1660, 440, 138, 0.4}},
          distant, distantShade, rose, 60);
    // Neither range has a summit near x = 500: this one leaves 120 to 830 free, the one behind it
    // 290 to 760. The low sun stands in that gap.
    Range(canvas,
          {{120, 360, 150, 0.38},
           {830, 330, 152, 0.38},
           {1180, 420, 196, 0.38},
           {1480, 330, 126, 0.34},
           {1860, 420, 178, 0.38}},
          place.far, place.farShade, rose, 80);
    Horizon::Mist(canvas, place.haze, -30, 34);

    const Horizon::Ridge back{18, 66, 5, 21}, middle{8, 46, 7, 22};
    const uint32_t hill = Mix(place.near, place.haze, 0.4), shade = Mix(place.nearShade, place.haze, 0.18);
    Horizon::Hills(canvas, hill, back);
    Horizon::Grove(canvas, Mix(place.nearShade, place.haze, 0.35), back, 15, 0.45, 8, true);
    // An old mill against the sun, a row of poplars, a chapel on its rock.
    Horizon::Mound(canvas, 330, 330, 74, shade, 0.2);
    Around(canvas, [&] {
        Landmarks::Mill(canvas, {330, -72}, 1.15, place.nearShade, Mix(place.nearShade, Palette::ink, 0.35));
    });
    // Nine poplars from x = 900 to 1116, rooted 4 units inside the back ridge. Heights repeat as
    // 62, 53 and 44, and each tree is widest, 16 units, at 40% of its height.
    for (int i = 0; i < 9; ++i)
        Around(canvas, [&] {
            const double x = 900 + i * 27, foot = -back.Height(x) + 4, high = 62 - i % 3 * 9;
            Strokes::Curve(
                canvas, {{x, foot}, {x - 8, foot - high * 0.4}, {x, foot - high}, {x + 8, foot - high * 0.4}},
                place.nearShade);
        });
    Horizon::Mound(canvas, 1440, 260, 106, shade, 0.3);
    // The village at a smaller scale, with its foot 2 units inside the mound. Unlike in the
    // morning, a window colour is given, so the windows are drawn.
    Around(canvas, [&] {
        Landmarks::Village(canvas, {1440, -104}, 0.62, {rose, 0xc98a94, 0x7d4a78, 0x533566, Palette::gold});
    });
    Around(canvas, [&] { Landmarks::Balloon(canvas, {1690, -206}, 1, 0x4a8fb0, paper); });
    Around(canvas, [&] { Landmarks::Balloon(canvas, {1610, -150}, 0.55, Palette::gold, 0xef7d3a); });
    // Seven birds make three ranks behind the leader, trailing to x = 811 and spreading 21 units
    // up and down.
    Around(canvas, [&] { Landmarks::Birds(canvas, {760, -170}, 1, 7, place.farShade); });
    Horizon::Hills(canvas, place.near, middle);
    Horizon::Grove(canvas, place.nearShade, middle, 18, 0.55, 19);
    Horizon::Hills(canvas, Mix(place.near, place.ground, 0.6), {2, 18, 5, 12});
    Horizon::RoundTrees(canvas, place.nearShade, 2, 11, 14);
    Horizon::Ground(canvas, place);
}

std::span<const Picture> Meadow::Pictures() {
    using namespace MeadowFarm;
    using namespace MeadowNature;
    // Static, because the returned span only points at the array, which must outlive the call.
    static constexpr Picture pictures[]{Large<DrawLinden, 130>,
                                        Large<DrawFir, 130>,
                                        Large<DrawPoplar, 130>,
                                        Large<DrawBirches, 130>,
                                        Step<DrawWindmill, 0>,
                                        Large<DrawChalet, 130>,
                                        Animals::Cow,
                                        Animals::Sheep,
                                        DrawHayCart,
                                        DrawRoundBale,
                                        Large<DrawFence, 130>,
                                        Large<DrawFlowers, 130>,
                                        DrawRock,
                                        Large<DrawBush, 130>,
                                        DrawSignpost,
                                        DrawWell};
    return pictures;
}

std::span<const Picture> Meadow::MovingPictures() {
    using MeadowFarm::DrawWindmill;
    // The windmill's steps after the standing one. A change to its number of steps has to be made
    // here too.
    static constexpr Picture pictures[]{Step<DrawWindmill, 1>, Step<DrawWindmill, 2>, Step<DrawWindmill, 3>};
    return pictures;
}
