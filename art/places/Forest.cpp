#include "art/places/Forest.h"

#include "art/places/Horizon.h"

void Forest::DrawAfternoon(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place);
    Horizon::Sun(canvas, place, {640, -160}, 56);
    Horizon::Hills(canvas, place.far, 30, 90, 5, 1);
    Horizon::Hills(canvas, place.near, 4, 50, 7, 2);
    Horizon::Ground(canvas, place);
}

void Forest::DrawDawn(Canvas& canvas, const Place& place) {
    DrawAfternoon(canvas, place);
}

std::span<const Picture> Forest::Pictures() {
    return {};
}
