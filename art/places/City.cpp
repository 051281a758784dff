/*
 * Paints the city's backdrop at dusk and at night, and lists the pictures that stand beside its
 * road. Both views work from back to front: sky, stars, sun or moon, clouds, town, ground. They
 * share Clouds and Town, so moving a sight or a cloud moves it in both; what differs is the
 * place's colours, the share of lit windows and the extras around the town.
 */
#include "art/places/City.h"

#include "art/Figures.h"
#include "art/places/CityHorizon.h"
#include "art/places/CityMachines.h"
#include "art/places/CityStreet.h"
#include "art/places/CityTowers.h"

using namespace CityHorizon;
using Horizon::Around;
using Palette::Mix;

namespace {

void Clouds(Canvas& canvas, const Place& place) {
    Horizon::Clouds(canvas, place,
                    {{70, -262, 280, 1},
                     {470, -216, 230, 2},
                     {880, -286, 300, 3},
                     {1220, -224, 250, 4},
                     {1580, -280, 310, 5},
                     {1880, -212, 220, 6},
                     {680, -420, 320, 7},
                     {1500, -430, 320, 8}});
}

// Four rows of houses with the sights between them.
void Town(Canvas& canvas, const Place& place, double lit) {
    const uint32_t steel = Mix(place.near, place.cloud, 0.5);
    // The rearmost row leans toward the haze colour and has a window share of 0, which also keeps
    // signs off its houses. The middle row gets 0.35 of the light, about 0.15 at dusk where the
    // front gets 0.42.
    const Tones haze{Mix(place.far, place.haze, 0.42), Mix(place.farShade, place.haze, 0.34),
                     Mix(place.far, place.haze, 0.55), 0};
    const Tones far{place.far, place.farShade, Mix(place.far, place.haze, 0.3), lit * 0.35};
    const Tones near{place.near, place.nearShade, steel, lit};
    const Tones sight{Mix(place.near, place.cloud, 0.22), place.near, steel, lit};
    DrawHouses(canvas, {26, 92, 40, 3}, haze);
    Around(canvas, [&] {
        DrawPagoda(canvas, 1960, sight);
        DrawDowntown(canvas, 700, near, 3);
        DrawDowntown(canvas, 1480, near, 6);
        DrawNeedle(canvas, 800, sight);
    });
    DrawHouses(canvas, {16, 104, 48, 5}, far);
    Around(canvas, [&] {
        DrawBridge(canvas, 60, sight);
        DrawBigWheel(canvas, 1040, sight);
        DrawHarbour(canvas, 1260, sight);
        DrawTwins(canvas, 1700, sight);
    });
    DrawHouses(canvas, {8, 58, 56, 8}, near);
}

}  // namespace

void City::DrawDusk(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place);
    Horizon::Stars(canvas, 60, -230, 9);
    Horizon::Sun(canvas, place, {290, -92}, 92);
    // The bars run from 180 to 400 while the sun spans 198 to 382, so the clip cuts them to its
    // round edge. It must repeat the sun's centre and radius, and be lifted before the clouds are
    // drawn.
    canvas.Save();
    canvas.Circle(290, -92, 92);
    canvas.Clip();
    for (int i = 0; i < 5; ++i)
        Figures::Box(canvas, 180, -84 + i * 17.0, 220, 3 + i * 1.8, Mix(place.sky[3], place.sky[2], 0.2));
    canvas.Restore();
    Clouds(canvas, place);
    Town(canvas, place, 0.42);
    Horizon::Ground(canvas, place);
}

void City::DrawNight(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place, {-240, -150, -74});
    Horizon::Stars(canvas, 170, -120, 12);
    Horizon::Sun(canvas, place, {800, -150}, 72);
    // These spots need no clip because they lie well inside the disc. The first is about 36 from
    // the centre and 14 in radius, so it reaches 50 of 72.
    for (const auto& [x, y, radius] :
         {std::tuple{772.0, -172.0, 14.0}, {826.0, -134.0, 19.0}, {790.0, -112.0, 8.0}})
        Brushes::Disc(canvas, x, y, radius, Mix(place.sun, place.sky[3], 0.22));
    Clouds(canvas, place);
    // The beams come before the town, which hides their feet; the dragon comes after it and flies
    // in front of the houses.
    Around(canvas,
           [&] { DrawSearchlights(canvas, 1180, place.sun), DrawSearchlights(canvas, 330, place.sun); });
    Town(canvas, place, 0.55);
    Around(canvas, [&] { DrawDragon(canvas, 1510, -116); });
    Horizon::Ground(canvas, place);
}

std::span<const Picture> City::Pictures() {
    using namespace CityMachines;
    using namespace CityStreet;
    using namespace CityTowers;
    // The table is static, so the returned span stays valid after the call. A picture put in the
    // middle shifts the frames of those behind it.
    static constexpr Picture pictures[]{Large<DrawGlassTower, 170>,
                                        Large<DrawDecoTower, 170>,
                                        Large<DrawScreenTower, 170>,
                                        DrawSkyTrain,
                                        DrawTram,
                                        DrawCrane,
                                        DrawLamp,
                                        DrawBoulevardPalm,
                                        DrawNoodleSign,
                                        DrawFlamingoSign,
                                        DrawVendingMachines,
                                        DrawNoodleCart,
                                        DrawScooter,
                                        DrawPlanter,
                                        DrawRobot};
    return pictures;
}
