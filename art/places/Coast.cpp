#include "art/places/Coast.h"

#include "art/places/Horizon.h"

void Coast::DrawDay(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place);
    Horizon::Sun(canvas, place, {640, -160}, 56);
    Horizon::Hills(canvas, place.far, 30, 90, 5, 1);
    Horizon::Hills(canvas, place.near, 4, 50, 7, 2);
    Horizon::Ground(canvas, place);
}

void Coast::DrawSunset(Canvas& canvas, const Place& place) {
    DrawDay(canvas, place);
}

std::span<const Picture> Coast::Pictures() {
    return {};
}
