#include "art/side/terrain/Backdrops.h"

#include "art/Figures.h"
#include "art/places/Horizon.h"
#include "art/places/Landmarks.h"
#include "art/side/terrain/Asphalt.h"
#include "art/side/terrain/Lands.h"

using Backdrops::size;
using Figures::Box;
using Palette::Mix;

namespace {

// What a high jump sees. The sun's rays reach into it, so it lies behind the horizon's own sky.
void DrawDeepSky(Canvas& canvas, const Place& place) {
    constexpr double deepFrom = -560, fade = 96;
    const uint32_t deep = Mix(place.sky[0], 0x2a2a9a, 0.3);
    Box(canvas, 0, -Backdrops::horizon, size, Backdrops::horizon + deepFrom, deep);
    Brushes::FadeIn(canvas, {0, deepFrom, size, 1}, place.sky[0], fade,
                    {.pitch = 16, .start = 0.1, .end = 1.1});
}

void DrawHighClouds(Canvas& canvas, const Place& place) {
    Horizon::Clouds(canvas, place,
                    {{520, -390, 260, 17},
                     {1700, -370, 280, 19},
                     {260, -560, 300, 11},
                     {820, -640, 240, 12},
                     {1380, -570, 280, 13},
                     {1840, -700, 320, 14},
                     {520, -860, 340, 15},
                     {1240, -920, 260, 16}});
    for (const Point flock : {Point{180, -400}, {1040, -450}, {1560, -660}})
        Landmarks::Birds(canvas, flock, 1, 5, place.cloud);
}

// Ridge before ridge, down into the valley. They hide the plain, which has the colour of a track's cover.
void DrawValley(Canvas& canvas, const Land& land) {
    const Place& place = land.stage.place;
    const bool wooded = land.top == Land::Top::Grass || land.top == Land::Top::Snow;
    for (int row = 0; row < 8; ++row) {
        const uint32_t colour = Mix(place.near, Mix(place.nearShade, Palette::ink, 0.2), (row + 1) / 8.0);
        const Horizon::Ridge ridge{8, 26 + row * 5.0, 7 - row % 3, 30 + row};
        canvas.Save();
        canvas.Translate(0, 22 + row * (34 + row * 6));
        if (wooded)
            Horizon::Grove(canvas, Mix(colour, place.haze, 0.16), ridge, 14 + row * 4, 0.5, row, true);
        Horizon::Hills(canvas, colour, ridge);
        Box(canvas, 0, -1, size, size, colour);
        canvas.Restore();
    }
}

void DrawLand(Canvas& canvas, const Land& land) {
    const Place& place = land.stage.place;
    Box(canvas, 0, 0, size, size, place.sky[0]);
    canvas.Translate(0, Backdrops::horizon);
    DrawDeepSky(canvas, place);
    land.stage.backdrop(canvas, place);
    DrawHighClouds(canvas, place);
    DrawValley(canvas, land);
    // A veil of haze keeps it all behind what can be touched.
    Box(canvas, 0, -Backdrops::horizon, size, size, place.sky[2], 0, 0.22);
}

}  // namespace

void Backdrops::Draw(Canvas& canvas, int frame) {
    canvas.Save();
    canvas.Rect(0, 0, size, size);
    canvas.Clip();
    if (frame < int(lands.size()))
        DrawLand(canvas, lands[frame]);
    else
        Asphalt::Draw(canvas, size);
    canvas.Restore();
}
