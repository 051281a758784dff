#include "art/places/Canyon.h"

#include "art/places/CanyonBuildings.h"
#include "art/places/CanyonHorizon.h"
#include "art/places/CanyonNature.h"
#include "art/places/Figures.h"

using namespace CanyonHorizon;
using Palette::Mix;

void Canyon::DrawNoon(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place);
    Horizon::Sun(canvas, place, {1010, -206}, 44);
    for (const auto& [x, y, width, seed] : {std::tuple{120.0, -268.0, 260.0, 1},
                                            {470.0, -226.0, 190.0, 2},
                                            {800.0, -330.0, 280.0, 3},
                                            {1250.0, -190.0, 230.0, 4},
                                            {1480.0, -290.0, 300.0, 5},
                                            {1880.0, -214.0, 240.0, 6},
                                            {300.0, -420.0, 320.0, 7},
                                            {1200.0, -440.0, 340.0, 8}})
        Horizon::Cloud(canvas, place, {x, y}, width, seed);
    for (const auto& [x, y, span] :
         {std::tuple{930.0, -232.0, 36.0}, {1002.0, -196.0, 44.0}, {1072.0, -244.0, 28.0}})
        Figures::Glider(canvas, {x, y}, span, place.nearShade);
    DrawSkyline(canvas, place);
}

void Canyon::DrawSunset(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place, {-250, -150, -70});
    Horizon::Stars(canvas, 90, -210, 4);
    const Point sun{windowX + 2, -52};
    Horizon::Around(canvas, [&] { DrawBeams(canvas, sun, place.sun); });
    Horizon::Sun(canvas, place, sun, 66);
    const Point moon{1470, -126};
    Brushes::Disc(canvas, moon.x, moon.y, 54, place.sun, 0, 0.25);
    Brushes::Disc(canvas, moon.x, moon.y, 42, Mix(place.sun, Palette::paper, 0.5));
    for (const auto& [x, y, width, seed] : {std::tuple{60.0, -236.0, 320.0, 1},
                                            {480.0, -178.0, 260.0, 2},
                                            {820.0, -262.0, 320.0, 3},
                                            {1120.0, -160.0, 260.0, 4},
                                            {1560.0, -240.0, 340.0, 5},
                                            {1900.0, -170.0, 280.0, 6},
                                            {700.0, -410.0, 300.0, 7}})
        Horizon::Cloud(canvas, place, {x, y}, width, seed);
    DrawSkyline(canvas, place);
    DrawCoyote(canvas, {moon.x + 4, -83}, place.nearShade);
}

std::span<const Picture> Canyon::Pictures() {
    using namespace CanyonNature;
    using namespace CanyonBuildings;
    static constexpr Picture pictures[]{Large<DrawMitten, 130>,
                                        Large<DrawSpire, 130>,
                                        DrawArch,
                                        Large<DrawHoodoos, 130>,
                                        Large<DrawSaguaro, 130>,
                                        Large<DrawPricklyPear, 130>,
                                        DrawJoshuaTree,
                                        DrawAgave,
                                        Large<DrawBoulders, 130>,
                                        DrawPole,
                                        DrawWaterTower,
                                        DrawDiner,
                                        DrawTruck,
                                        DrawSkull};
    return pictures;
}
