/*
 * Paints the winter pass behind the road by day and by night, and lists the pictures for its
 * roadside. Both backdrops go strictly from far to near: sky and lights, two ranges of peaks,
 * mist, hills with their groves, buildings, firs and ground. Whatever comes later covers the feet
 * of what came before, so a call moved up or down changes what is hidden. Most colours are mixed
 * from the `Place` passed in, and the heights are negative y above the horizon.
 */
#include "art/places/Snow.h"

#include "art/places/Horizon.h"
#include "art/places/Landmarks.h"
#include "art/places/SnowNature.h"
#include "art/places/SnowVillage.h"

using Horizon::Around;
using Horizon::Range;
using Horizon::Ridge;
using Palette::Mix;

void Snow::DrawDay(Canvas& canvas, const Place& place) {
    constexpr uint32_t white = 0xffffff;
    // The farther range takes half its colour from the sky's third band, so it looks paler than
    // the nearer one in plain `far`.
    const uint32_t distant = Mix(place.far, place.sky[2], 0.5),
                   distantShade = Mix(place.farShade, place.sky[2], 0.5);
    const Point sun{560, -184};
    Horizon::Sky(canvas, place, {-260, -170, -84});
    // Ice in the air draws a ring around the sun.
    for (const double radius : {118.0, 126.0}) {
        canvas.Circle(sun.x, sun.y, radius);
        canvas.SetColour(white, 0.3);
        canvas.Stroke(radius > 120 ? 3 : 9);
    }
    // A bright spot on either side of the sun, at its height. With radius 11 around 122 it spans
    // both rings.
    for (const double side : {-122.0, 122.0}) Brushes::Disc(canvas, sun.x + side, sun.y, 11, white, 0, 0.7);
    Horizon::Sun(canvas, place, sun, 40);
    Horizon::Clouds(canvas, place, {{960, -250, 260, 52}, {1300, -330, 300, 53}, {1960, -290, 260, 55}});
    Range(canvas,
          {{30, 460, 146, 0.8},
           {520, 420, 124, 0.8},
           {800, 440, 150, 0.8},
           {1290, 520, 158, 0.8},
           {1700, 460, 150, 0.8}},
          distant, distantShade, white, 100);
    Range(canvas,
          {{110, 380, 176, 0.62},
           {420, 340, 150, 0.6},
           {900, 360, 160, 0.6},
           {1060, 460, 226, 0.62},
           {1230, 330, 168, 0.6},
           {1560, 360, 150, 0.6},
           {1850, 440, 206, 0.62}},
          place.far, place.farShade, white, 120);
    Horizon::Peak(canvas, {.x = 262,
                           .width = 420,
                           .height = 236,
                           .lit = place.far,
                           .dark = place.farShade,
                           .cap = white,
                           .capShare = 0.62,
                           .seed = 133,
                           .lean = -0.14});
    // The mist goes over the feet of the peaks but comes before the landmarks, which stay clear of
    // it.
    Horizon::Mist(canvas, place.haze, -38, 36);
    Around(canvas, [&] {
        Landmarks::Observatory(canvas, {1062, -222}, 0.8, white, place.far);
        // The upper end lies beside the observatory and the lower end, (1410, -44), beside the hut
        // drawn further down at (1404, -38). Move one and the other has to follow.
        Landmarks::CableRailway(canvas, {1068, -216}, {1410, -44}, 3, place.nearShade, 0xffb52e);
    });

    // Hills and grove get the same ridge, so that the trees stand on the line of the hills they
    // belong to.
    const Ridge back{28, 82, 5, 61}, middle{8, 50, 7, 62};
    const uint32_t drift = Mix(place.ground, place.far, 0.34);
    Horizon::Hills(canvas, drift, back);
    Horizon::Grove(canvas, Mix(place.near, place.haze, 0.25), back, 17, 0.6, 91, true);
    const Landmarks::Tones houses{0xc98a6a, 0x8a5a5f, white, 0xb4cdf0, 0xffd75a};
    // The mound has to come before its village, which is set at -56, just under the mound's 58, so
    // that no gap shows beneath the houses.
    Horizon::Mound(canvas, 690, 320, 58, Mix(place.ground, place.far, 0.2));
    Around(canvas, [&] {
        Landmarks::Village(canvas, {690, -56}, 0.95, houses);
        Landmarks::Waterfall(canvas, {1630, -14}, 1.2, place.far, place.farShade, 0xdff6ff);
        Landmarks::Hut(canvas, {1404, -38}, 1.3, houses);
    });
    // The nearer hills come after the buildings, so they can cover their feet.
    Horizon::Hills(canvas, Mix(place.ground, place.far, 0.14), middle);
    Horizon::Grove(canvas, place.near, middle, 22, 0.55, 92, true);
    Horizon::Firs(canvas, place.nearShade, 3, 40, 93);
    Horizon::Ground(canvas, place);
}

void Snow::DrawNight(Canvas& canvas, const Place& place) {
    constexpr uint32_t green = 0x4dffa6, teal = 0x35d6c8, violet = 0xa66bff;
    // Snow by moonlight: the white takes a quarter of the colour of the far peaks and so doesn't
    // glare against the dark sky.
    const uint32_t white = 0xe8f0ff, moonlit = Mix(white, place.far, 0.25);
    Horizon::Sky(canvas, place, {-290, -190, -84});
    Horizon::Stars(canvas, 150, -120, 7);
    // Four layers on the same line. From violet to the pale green the fourth argument falls from
    // 210 to 26 while the fifth rises from 0.34 to 0.75, and the later layers lie over the earlier
    // ones.
    Horizon::Aurora(canvas, violet, -186, 210, 0.34, 3);
    Horizon::Aurora(canvas, teal, -186, 150, 0.42, 3);
    Horizon::Aurora(canvas, green, -186, 92, 0.6, 3);
    Horizon::Aurora(canvas, 0xd4ffd9, -186, 26, 0.75, 3);
    // The moon is a faint wide disc under a solid one of radius 32.
    Brushes::Disc(canvas, 640, -206, 58, place.sun, 0, 0.14);
    Brushes::Disc(canvas, 640, -206, 32, place.sun);
    // The patches need no clip, as they stay within the moon: the second is about 13 from its
    // centre and 9 in radius, so it reaches 22 of 32.
    for (const auto& [x, y, radius] :
         {std::tuple{630.0, -216.0, 7.0}, {652.0, -200.0, 9.0}, {634.0, -192.0, 4.0}})
        Brushes::Disc(canvas, x, y, radius, Mix(place.sun, place.far, 0.3));
    Range(canvas,
          {{60, 460, 140, 0.7},
           {560, 420, 116, 0.7},
           {930, 460, 150, 0.7},
           {1330, 480, 142, 0.7},
           {1760, 460, 146, 0.7}},
          Mix(place.far, place.sky[2], 0.45), Mix(place.farShade, place.sky[2], 0.4),
          Mix(moonlit, place.sky[2], 0.4), 150);
    Range(canvas,
          {{330, 430, 196, 0.56},
           {150, 330, 150, 0.56},
           {820, 340, 150, 0.56},
           {1180, 460, 210, 0.56},
           {1010, 320, 140, 0.5},
           {1540, 400, 176, 0.56},
           {1930, 380, 166, 0.56}},
          place.far, place.farShade, moonlit, 170);
    Horizon::Mist(canvas, place.haze, -30, 34);
    Around(canvas, [&] {
        Landmarks::CableRailway(canvas, {1186, -204}, {1490, -53}, 3, place.nearShade, 0xffc94a);
    });

    const Ridge back{24, 76, 5, 71}, middle{8, 48, 7, 72};
    Horizon::Hills(canvas, Mix(place.ground, place.near, 0.55), back);
    Horizon::Grove(canvas, Mix(place.near, place.ground, 0.15), back, 17, 0.6, 94, true);
    const Landmarks::Tones houses{0x6a5590, 0x45386e, moonlit, place.far, 0xffd75a};
    Horizon::Mound(canvas, 480, 340, 56, Mix(place.ground, place.near, 0.3));
    // This mound carries the castle, at -98 on a height of 100, in the same way as the one before
    // carries the village.
    Horizon::Mound(canvas, 1720, 280, 100, Mix(place.near, place.ground, 0.2), 0.34);
    Around(canvas, [&] {
        Landmarks::Village(canvas, {480, -54}, 1, houses);
        Landmarks::Castle(canvas, {1720, -98}, 0.86, houses);
        // The height is asked of the ridge, so this hut stays on the hill if the ridge changes.
        // The next hut is placed by hand at the foot of the cable railway, (1490, -53), and must
        // be moved along with it.
        Landmarks::Hut(canvas, {960, -back.Height(960)}, 1.4, houses);
        Landmarks::Hut(canvas, {1490, -49}, 1.3, houses);
    });
    Horizon::Hills(canvas, Mix(place.ground, place.near, 0.22), middle);
    Horizon::Grove(canvas, place.near, middle, 22, 0.55, 95, true);
    Horizon::Firs(canvas, place.nearShade, 3, 40, 96);
    Horizon::Ground(canvas, place);
}

std::span<const Picture> Snow::Pictures() {
    using namespace SnowNature;
    using namespace SnowVillage;
    // The place in the array is the frame within this list. In objects_gen eight roadside pictures
    // come first, so the fir is frame 8 and the bush 20. `Large` with 130 scales by 1.3: the fir,
    // 500 high, comes out at 650. Being static, the array outlives the call, as the span needs.
    static constexpr Picture pictures[]{Large<DrawFir, 130>,
                                        Large<DrawSlimFir, 130>,
                                        Large<DrawHut, 130>,
                                        DrawCableCar,
                                        Large<DrawFrozenFall, 130>,
                                        DrawSnowman,
                                        Large<DrawRock, 130>,
                                        DrawBareTree,
                                        DrawWoodpile,
                                        DrawSkis,
                                        DrawCairn,
                                        DrawIceBlocks,
                                        Large<DrawBush, 130>};
    return pictures;
}
