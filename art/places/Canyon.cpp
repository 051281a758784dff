/*
 * Paints the canyon's backdrop at noon and at sunset, and lists the pictures that stand beside its
 * road. Both backdrops are built from back to front: sky, lights and clouds first, then the
 * skyline over them, so the rocks hide whatever reaches below their tops. A figure that stands
 * before the rocks has to come after the skyline, as the coyote does.
 */
#include "art/places/Canyon.h"

#include "art/Figures.h"
#include "art/places/CanyonBuildings.h"
#include "art/places/CanyonHorizon.h"
#include "art/places/CanyonNature.h"

using namespace CanyonHorizon;
using Palette::Mix;

void Canyon::DrawNoon(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place);
    Horizon::Sun(canvas, place, {1010, -206}, 44);
    Horizon::Clouds(canvas, place,
                    {{120, -268, 260, 1},
                     {470, -226, 190, 2},
                     {800, -330, 280, 3},
                     {1250, -190, 230, 4},
                     {1480, -290, 300, 5},
                     {1880, -214, 240, 6},
                     {300, -420, 320, 7},
                     {1200, -440, 340, 8}});
    // The middle glider at (1002, -196) crosses the sun at (1010, -206), so the gliders must come
    // after the sun.
    for (const auto& [x, y, span] :
         {std::tuple{930.0, -232.0, 36.0}, {1002.0, -196.0, 44.0}, {1072.0, -244.0, 28.0}})
        Figures::Glider(canvas, {x, y}, span, place.nearShade);
    DrawSkyline(canvas, place);
}

void Canyon::DrawSunset(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place, {-250, -150, -70});
    Horizon::Stars(canvas, 90, -210, 4);
    // windowX ties the sun to the opening in the rock: 210 + 2 puts it at 212, between the
    // opening's feet at 118 and 306. The beams go first because they meet at this point and the
    // sun covers the place where they join.
    const Point sun{windowX + 2, -52};
    Horizon::Around(canvas, [&] { DrawBeams(canvas, sun, place.sun); });
    Horizon::Sun(canvas, place, sun, 66);
    const Point moon{1470, -126};
    Brushes::Disc(canvas, moon.x, moon.y, 54, place.sun, 0, 0.25);
    Brushes::Disc(canvas, moon.x, moon.y, 42, Mix(place.sun, Palette::paper, 0.5));
    Horizon::Clouds(canvas, place,
                    {{60, -236, 320, 1},
                     {480, -178, 260, 2},
                     {820, -262, 320, 3},
                     {1120, -160, 260, 4},
                     {1560, -240, 340, 5},
                     {1900, -170, 280, 6},
                     {700, -410, 300, 7}});
    DrawSkyline(canvas, place);
    // The feet at y -83 rest on the near mesa at x 1480, which is 84 high, and the body rises in
    // front of the moon at y -126. Moon, mesa and coyote have to be moved together.
    DrawCoyote(canvas, {moon.x + 4, -83}, place.nearShade);
}

std::span<const Picture> Canyon::Pictures() {
    using namespace CanyonNature;
    using namespace CanyonBuildings;
    // The returned span merely points at this array, so the array must be static to outlive the
    // call. An entry put in the middle shifts the index of those after it: DrawMitten is 0 and
    // DrawSkull is 13.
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
