#include "art/places/Canyon.h"

#include "art/places/CanyonBuildings.h"
#include "art/places/CanyonNature.h"
#include "art/places/Horizon.h"

void Canyon::DrawNoon(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place);
    Horizon::Sun(canvas, place, {640, -160}, 56);
    Horizon::Hills(canvas, place.far, 30, 90, 5, 1);
    Horizon::Hills(canvas, place.near, 4, 50, 7, 2);
    Horizon::Ground(canvas, place);
}

void Canyon::DrawSunset(Canvas& canvas, const Place& place) {
    DrawNoon(canvas, place);
}

std::span<const Picture> Canyon::Pictures() {
    using namespace CanyonNature;
    using namespace CanyonBuildings;
    static constexpr Picture pictures[]{DrawMitten,      DrawSpire,      DrawArch,  DrawHoodoos,  DrawSaguaro,
                                        DrawPricklyPear, DrawJoshuaTree, DrawAgave, DrawBoulders, DrawPole,
                                        DrawWaterTower,  DrawDiner,      DrawTruck, DrawSkull};
    return pictures;
}
